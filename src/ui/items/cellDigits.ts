/** The characters in which cells write numbers. */
export const cellDigits = { skin: 'itemRes/font_count.png', chars: '0123456789./万亿级阶' };
