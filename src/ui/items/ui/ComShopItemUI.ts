import type { MallGoods } from '#data/bag/MallConfig';
import { data, image, label, layout } from '#engine';
import { priceButton } from '#ui/controls/parts';
import { itemGrid } from '../parts';

export class ComShopItemUI extends layout(
  { width: 186, height: 236 },
  data<MallGoods>(),
  image('', { skin: 'common/img_shopItem.png', sizeGrid: '20,20,20,20', left: 0, right: 0, top: 0, bottom: 0 }),
  label('lblName', { centerX: 0, y: 12, width: 152, align: 'center' }),
  itemGrid('item', { centerX: 0, y: 46, width: 84, height: 84 }),
  label('lblXiangou', { color: '#e74444', x: 8, width: 170, align: 'center', y: 138 }),
  priceButton('btn', { labelSize: 23, centerX: 0, bottom: 12 }),
  image('imgSellAll', { skin: 'common/img_hasSell.png', centerX: 0, bottom: 12, visible: false }),
) {}
