import { box, button, Dialog, image, layoutOf, list } from '#engine';
import { itemGridHBox } from '#ui/items/parts';
import { countdown, fontImage, mhtml } from '#ui/text/parts';
import { darkPlate, posterClose, posterDress, priceDigits } from './offerLook';
import { PackKindItemUI } from './PackKindItemUI';
import { PackPriceItemUI } from './PackPriceItemUI';

const strip = { centerX: 0, repeatY: 1, spaceX: 20, hScrollBarSkin: '' } as const;
const arrow = { skin: 'common/btn_page.png', y: 1016, width: 48, height: 48, anchorX: 0.5, visible: false } as const;
const line = { x: 50, width: 600, align: 'center' } as const;

export class PackShowcaseUI extends layoutOf(Dialog)(
  { width: 720, height: 1280, mouseThrough: true },
  box(
    '',
    { x: 10, y: 66, width: 700, height: 1148 },
    image('', { skin: 'common/blackBg.png', left: 2, right: 2, top: 2, bottom: 2 }),
    image('imgBody', { x: 2, y: 2, width: 696, height: 860 }),
    ...posterDress(420),
    image('img_title', { x: 350, y: 72, anchorX: 0.5, anchorY: 0.5 }),
    image('imgDesc', { x: 350, y: 530, anchorX: 0.5, anchorY: 0.5 }),
    list('_priceList', { ...strip, cell: PackPriceItemUI, y: 596, maxWidth: 664, height: 44 }),
    image('', { ...darkPlate, x: 30, y: 654, width: 640, height: 146 }),
    itemGridHBox('_list', { x: 46, y: 678, width: 608, height: 98, align: 'center' }),
    mhtml('txt_count', { ...line, y: 812, color: '#fbf9fa' }),
    image('ylq', { skin: 'common/img_hasGet.png', centerX: 0, y: 838, visible: false }),
    box(
      'btnBox',
      { centerX: 0, y: 848, width: 224, height: 72, visible: false },
      button('btn_buy', { skin: 'common/btn_1.png', width: 224, height: 72 }),
      fontImage('_num1', { ...priceDigits, centerX: 0, centerY: 0, scaleX: 1.2, scaleY: 1.2 }),
    ),
    countdown('txt_time', { ...line, y: 934, color: '#e74444' }),
    image('', { skin: 'common/img_line.png', centerX: 0, y: 976, width: 620 }),
    list('_typeList', { ...strip, cell: PackKindItemUI, y: 996, maxWidth: 564, height: 123 }),
    button('btn_left', { ...arrow, x: 40, scaleX: -1 }),
    button('btn_right', { ...arrow, x: 660 }),
    button('btn_close', posterClose),
  ),
) {}
