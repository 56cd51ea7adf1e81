import { box, button, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { BodhiMain_C } from '#proto';
import { fontImage } from '#ui/text/parts';
import { darkPlate, posterClose, posterDress, priceDigits } from '../../../offer/view/ui/offerLook';
import { BodhiSlurryItemUI } from './BodhiSlurryItemUI';

const caption = { y: 14, width: 305, align: 'center', color: '#f7e6b5' } as const;
const figure = { y: 50, width: 305, align: 'center', color: '#fbf9fa' } as const;

export class BodhiSlurryUI extends layoutOf(Dialog)(
  { width: 720, height: 1210, mouseThrough: true },
  data<BodhiMain_C>(),
  box(
    '',
    { left: 24, right: 24, top: 20, bottom: 20 },
    image('', { skin: 'res/bg/bgBodhi.png', x: 2, y: 2, width: 668, height: 680 }),
    ...posterDress(340),
    image('', { skin: 'bodhiSlurry/img_title.png', centerX: 0, y: 18 }),
    image('iconBuy', { skin: 'bodhiSlurry/img_ygm.png', centerX: 0, y: 406, visible: false }),
    button(
      'btnRecharge',
      { skin: 'bodhiSlurry/btn_buy.png', centerX: 0, y: 394, width: 224, height: 72, visible: false },
      fontImage('fontPrice', { ...priceDigits, centerX: 0, centerY: 0, scaleX: 1.2, scaleY: 1.2 }),
    ),
    image(
      '',
      { ...darkPlate, x: 30, y: 486, width: 611, height: 94 },
      image('iconProp', { x: 24, centerY: 0, width: 64, height: 64 }),
      label('', { ...caption, text: '消耗总数' }),
      label('lblTotalNum', figure),
      label('', { ...caption, x: 296, text: '额外获取修为' }),
      label('lblGetExp', { ...figure, x: 296 }),
    ),
    list('list', { cell: BodhiSlurryItemUI, x: 30, top: 590, bottom: 22, width: 611, vScrollBarSkin: '' }),
    button('btnClose', posterClose),
  ),
) {}
