import { button, Dialog, hbox, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { priceButton } from '#ui/controls/parts';
import { ItemGridRender84 } from '#ui/items/ItemGridRender84';
import { mhtml } from '#ui/text/parts';

const heading = { x: 44, font: 'KaiTi', fontSize: 26, color: '#8a5a1e' };
const badge = { color: '#ffe08a', stroke: 4, strokeColor: '#a3281c' };
const ground = { skin: look.inset.skin, sizeGrid: look.inset.sizeGrid, x: 44, width: 532, height: 202 };
const items = { cell: ItemGridRender84, x: 72, width: 476, repeatX: 5, spaceX: 14, spaceY: 10, vScrollBarSkin: '' };

export class YingHaoJjFuLiUI extends layoutOf(Dialog)(
  { width: 620, height: 780 },
  image('', look.dialog),
  image('imgTitle', { x: 310, y: 32, anchorX: 0.5, anchorY: 0.5, scaleX: 0.8, scaleY: 0.8 }),
  button('btnClose', look.close),
  label('', { ...heading, text: '购买后所有等级奖励预览', y: 92 }),
  hbox(
    '',
    { right: 44, y: 88, space: 4, align: 'middle' },
    label('', { ...badge, text: '超值', fontSize: 24 }),
    label('txt_value', { ...badge, fontSize: 32 }),
  ),
  image('', { ...ground, y: 130 }),
  list('_list1', { ...items, y: 142, height: 180 }),
  label('', { ...heading, text: '购买后当前等级奖励', y: 346 }),
  image('', { ...ground, y: 384 }),
  list('_list2', { ...items, y: 396, height: 180 }),
  mhtml('txt_tip', { x: 0, width: 620, y: 610, align: 'center' }),
  priceButton('btn_buy', { centerX: 0, y: 672, width: 180, height: 60 }),
  image('imgBought', { skin: 'common/img_hasBuy.png', centerX: 0, y: 660 }),
) {}
