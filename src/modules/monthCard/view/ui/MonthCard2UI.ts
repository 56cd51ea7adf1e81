import { box, button, Dialog, hbox, image, label, layoutOf, part } from '#engine';
import { look } from '#ui/controls/look';
import { countdown, fontImage, mhtml } from '#ui/text/parts';
import { darkPlate, posterClose, posterDress, priceDigits } from '../../../offer/view/ui/offerLook';
import { MonthCardBoxUI } from './MonthCardBoxUI';

const card = part(MonthCardBoxUI);
const half = { y: 12, width: 80, height: 110 } as const;
const halfPrice = { ...look.outlined, y: 122, width: 80, align: 'center', fontSize: 21 } as const;

export class MonthCard2UI extends layoutOf(Dialog)(
  { width: 680, height: 1130 },
  image('', { skin: 'res/ui/monthCard2/img_bg.jpg', x: 2, y: 2, width: 676, height: 620 }),
  ...posterDress(330),
  image('imgTitle', { x: 340, y: 66, anchorX: 0.5, anchorY: 0.5 }),
  hbox('cards', { centerX: 0, y: 130, space: 10 }, card('box1'), card('box2'), card('box3')),
  label('', { text: '购买后立即解锁以下权益', font: 'KaiTi', fontSize: 28, color: '#f7e6b5', centerX: 0, y: 420 }),
  box(
    'boxCard',
    { left: 30, right: 30, top: 464, bottom: 30 },
    image(
      '',
      { ...darkPlate, left: 0, right: 0, top: 0, bottom: 104 },
      mhtml('txt_desc', {
        x: 28,
        width: 564,
        top: 18,
        bottom: 16,
        leading: 12,
        color: '#fbf9fa',
        wordWrap: true,
        overflow: 'scroll',
      }),
    ),
    label('txt_days', { color: '#fbf9fa', x: 20, bottom: 34 }),
    image('imgGot', { skin: 'common/img_hasGet.png', centerX: 0, bottom: 4, visible: false }),
    button(
      'btnBuy',
      { ...look.mainButton, centerX: 0, bottom: 16, width: 200, height: 66, visible: false },
      fontImage('fontPrice', { ...priceDigits, centerX: 0, centerY: 0, scaleX: 1.2, scaleY: 1.2 }),
    ),
  ),
  image(
    'boxBundle',
    { ...darkPlate, left: 30, right: 30, bottom: 58, height: 158, visible: false },
    image('', { ...half, skin: 'monthCard2/img_small2.png', x: 26 }),
    label('txt_price1', { ...halfPrice, x: 26 }),
    label('', { text: '+', fontSize: 40, color: '#f7e6b5', x: 116, y: 40 }),
    image('', { ...half, skin: 'monthCard2/img_small3.png', x: 150 }),
    label('txt_price2', { ...halfPrice, x: 150 }),
    image('', { skin: 'monthCard2/img_sale.png', x: 250, y: 30 }),
    label('txt_listPrice', { x: 258, y: 88, color: '#e74444', strike: true }),
    button('btnBuyAll', {
      ...look.mainButton,
      skin: 'monthCard2/btn_all.png',
      right: 20,
      centerY: 0,
      width: 160,
      height: 60,
    }),
  ),
  countdown('txt_time', { width: 680, bottom: 22, align: 'center', color: '#fff60f' }),
  button('btnClose', posterClose),
) {}
