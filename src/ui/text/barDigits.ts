/** For a `fontImage` that tells how far a bar has got. */
export const barDigits = { skin: 'common/font_digit.png', chars: '0123456789/.万亿x%' } as const;
