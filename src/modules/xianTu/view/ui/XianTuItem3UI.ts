import { data, image, label, layout } from '#engine';
import type { XianTuPackVO } from '#proto';
import { look } from '#ui/controls/look';
import { priceButton } from '#ui/controls/parts';
import { itemGridHBox } from '#ui/items/parts';

export class XianTuItem3UI extends layout(
  { width: 582, height: 243 },
  data<XianTuPackVO>(),
  image('', look.row),
  image('', { skin: 'xianTu/img_name.png', centerX: 0, y: 12, width: 300, height: 44 }),
  label('txt_name', { centerX: 0, y: 19, color: '#fbf9fa' }),
  image('', { skin: 'xianTu/img_zk.png', x: 16, y: 8, width: 92, height: 92 }),
  label('txt_discount', {
    x: 16,
    y: 38,
    width: 92,
    align: 'center',
    bold: true,
    color: '#fff3c4',
    stroke: 3,
    strokeColor: '#7a1d12',
  }),
  itemGridHBox('itemBox', { type: 2, space: 12, align: 'center', left: 110, right: 110, y: 72, height: 84 }),
  priceButton('btn_buy', { centerX: 0, bottom: 20 }),
  image('imgBought', { skin: 'xianTu/img_ygm.png', centerX: 0, bottom: 8, width: 130, height: 70 }),
) {}
