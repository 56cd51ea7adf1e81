/** Where the player types a name or a code. */
export const field = {
  skin: 'common/img_numBg.png',
  sizeGrid: '8,10,8,10',
  height: 56,
  fontSize: 26,
  align: 'center',
} as const;
