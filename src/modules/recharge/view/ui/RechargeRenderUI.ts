import { box, button, data, hbox, image, label, layout } from '#engine';
import type { RechargeVO } from '#proto';
import { mhtml } from '#ui/text/parts';

/** A product, with the type of the list that it came in. */
export interface Product {
  readonly rechargeType: number;
  readonly vo: RechargeVO;
}

const line = { font: 'KaiTi', align: 'center', mouseEnabled: false } as const;
const badge = { font: 'KaiTi', fontSize: 18, color: '#fff6d8', centerY: -1 } as const;

export class RechargeRenderUI extends layout(
  { width: 200, height: 260, mouseThrough: true },
  data<Product>(),
  button(
    'imgBg',
    { skin: 'recharge/itemBg.png', stateNum: 1, x: 31, y: 34, width: 169, height: 226 },
    hbox(
      'boxRmb',
      { centerX: 0, y: 183, space: 4, align: 'middle', visible: false, mouseEnabled: false },
      image('', { skin: 'recharge/img_douZuan.png', width: 30, height: 30 }),
      label('lblRmb', { font: 'KaiTi', fontSize: 30, color: '#fefeff' }),
    ),
  ),
  image('iconType', { centerX: 14, y: 35, width: 160, height: 160, mouseEnabled: false }),
  label('txtName', { ...line, x: 43, y: 54, width: 147 }),
  image('', { skin: 'itemRes/img_lvBg.png', sizeGrid: '8,10,8,10', x: 74, y: 176, width: 82, height: 28 }),
  label('txtNum', { ...line, x: 74, y: 178, width: 82, color: '#fbf9fa' }),
  label('txtRmb', { ...line, x: 42, y: 217, width: 147, fontSize: 29, color: '#fefeff' }),
  box(
    'imgFirst',
    { x: 23, y: 18, width: 108, height: 30, mouseEnabled: false },
    image('', { skin: 'recharge/img_doubleBg.png', width: 108, height: 30 }),
    mhtml('', { ...badge, text: '首次双倍', centerX: 0 }),
  ),
  box(
    'imgTokenFirst',
    { x: 23, y: 18, width: 160, height: 30, mouseEnabled: false, visible: false },
    image('', { skin: 'recharge/img_extraBg.png', width: 160, height: 30 }),
    mhtml('', { ...badge, text: '首充赠', x: 14 }),
    mhtml('htmlTokenFirst', { ...badge, x: 70 }),
  ),
) {}
