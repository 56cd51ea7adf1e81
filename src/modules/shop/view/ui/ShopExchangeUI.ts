import type { MallGoods } from '#data/bag/MallConfig';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';

export class ShopExchangeUI extends layout(
  { width: 174, height: 36 },
  data<Pick<MallGoods, 'coinType' | 'exchange'>>(),
  image('', { ...look.moneyPlate, left: 10, right: 0, centerY: 0 }),
  image('icon', { skin: 'common/img_iconStone.png', centerY: 0, width: 42, height: 42 }),
  label('lblNum', { color: '#fbf9fa', left: 42, right: 32, centerY: 0, align: 'center' }),
  image('btnAdd', { skin: 'common/img_add.png', right: 2, centerY: 0, width: 30, height: 30 }),
) {}
