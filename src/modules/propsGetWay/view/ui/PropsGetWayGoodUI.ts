import { button, image, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';

/** Goods of a shop, with their price. */
export class PropsGetWayGoodUI extends layout(
  { width: 282, height: 104 },
  image('imgBg', { skin: 'common/img_hengBg2.png', sizeGrid: '10,10,10,10', left: 0, right: 0, top: 0, bottom: 0 }),
  itemGrid('item', { x: 10, centerY: 0, width: 84, height: 84 }),
  label('txtName', { x: 104, y: 12, width: 168 }),
  image('imgIcon', { skin: 'common/img_iconStone.png', x: 102, y: 56, width: 32, height: 32 }),
  label('txtPrice', { text: '100', x: 138, y: 57, width: 64 }),
  button('btnBuy', {
    skin: 'common/btn_simple1.png',
    label: '购买',
    labelSize: 20,
    labelColors: '#fefeff',
    right: 10,
    y: 54,
  }),
  image('imgSellAll', { skin: 'common/img_hasSell.png', right: 8, bottom: 8, visible: false }),
) {}
