// The drawn characters of the treasure windows.

export const shardDigits = { skin: 'faBao/img_num.png', chars: '0123456789/' } as const;
export const oddsDigits = {
  skin: 'faBao/img_num2.png',
  chars: '0123456789/.万亿x%',
  gap: -4,
  numGap: -9,
  pointGap: -17,
} as const;
