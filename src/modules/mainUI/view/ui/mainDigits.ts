// The drawn characters of the main screen.

export const powerDigits = {
  skin: 'mainUI/font_power.png',
  chars: '0123456789.万亿',
  gap: -7,
  numGap: -15,
  pointGap: -24,
} as const;
export const smallDigits = {
  skin: 'mainUI/font_small.png',
  chars: '0123456789/.万亿级',
  gap: -4,
  numGap: -11,
  pointGap: -17,
} as const;
export const flyDigits = {
  skin: 'mainUI/font_fly.png',
  chars: '0123456789+-',
  gap: -4,
  visible: false,
  mouseEnabled: false,
} as const;
