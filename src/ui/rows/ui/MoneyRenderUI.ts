import { box, button, image, label, layout } from '#engine';

const add = { skin: 'common/img_add.png', stateNum: 1, right: 0, centerY: 0 } as const;

/** How much of a currency there is, and where to get more. */
export class MoneyRenderUI extends layout(
  { width: 185, height: 28 },
  image('imgBg', { skin: 'common/img_numBg2.png', sizeGrid: '0,16,0,16', left: 0, right: 0 }),
  image('imgMoney', { skin: 'common/img_iconGold.png', x: -4, centerY: 0, width: 36, height: 36 }),
  label('txtMoney', { left: 34, right: 30, centerY: 0, align: 'center', fontSize: 20, color: '#fbf9fa' }),
  box('box_tips', { left: 0, right: 0, top: 0, bottom: 0, visible: false }),
  button('btnGet', add),
  button('btnRecharge', { ...add, visible: false }),
) {}
