import type { MallGoods } from '#data/bag/MallConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { box, button, data, hbox, image, label, layout } from '#engine';
import { filled, look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export interface ContestGoods {
  readonly pzVO: MallGoods;
  /** What it is paid with. */
  readonly currency: ItemVO;
  /** Enough has been earned to unlock it. */
  readonly canBuy: boolean;
}

export class LegionFightShopItemUI extends layout(
  { width: 186, height: 236 },
  data<ContestGoods>(),
  image('', { skin: 'common/img_shopItem.png', sizeGrid: '20,20,20,20', ...filled }),
  label('txt_name', { centerX: 0, y: 12, width: 152, align: 'center' }),
  itemGridHBox('_list', { type: 2, space: 2, align: 'center', x: 8, y: 46, width: 170, height: 84 }),
  label('txt_limit', { color: '#e74444', fontSize: 21, centerX: 0, y: 140 }),
  box(
    'buyBox',
    { centerX: 0, bottom: 12, width: 142, height: 50 },
    button('btn', { skin: 'common/btn_3.png', labelSize: 23, labelColors: '#fefeff', ...filled }),
    hbox(
      'needBox',
      { centerX: 0, centerY: 0, space: 4, mouseEnabled: false },
      image('icon', { width: 34, height: 34 }),
      label('txt_price', { color: '#fefeff', height: 34, valign: 'middle' }),
    ),
  ),
  image(
    'imgMask',
    { ...look.darkPlate, x: 10, y: 108, width: 166, height: 60, visible: false },
    label('txt_tip', {
      centerX: 0,
      centerY: 0,
      width: 158,
      align: 'center',
      leading: 2,
      fontSize: 20,
      color: '#ffe08a',
    }),
  ),
  image('ysx', { skin: 'common/img_hasSell.png', centerX: 0, bottom: 12, visible: false }),
) {}
