/** All that is no button lets the click through to the mask, which closes the window. */
export const inert = { mouseEnabled: false } as const;

export const ground = { skin: 'res/bg/img_fight_victoryBg.png', left: 0, right: 0, ...inert } as const;
export const title = { skin: 'res/bg/img_fight_success.png', centerX: 0, ...inert } as const;
export const words = { font: 'KaiTi', fontSize: 23, color: '#fbf9fa', align: 'center', centerX: 0, ...inert } as const;
export const closeTip = { ...words, text: '点击空白区域关闭', fontSize: 25 } as const;
/** Higher than its cells, whose names stand below them. */
export const rewards = {
  width: 582,
  height: 128,
  centerX: 0,
  align: 'center',
  valign: 'top',
  space: 24,
  showName: true,
  onDark: true,
} as const;
