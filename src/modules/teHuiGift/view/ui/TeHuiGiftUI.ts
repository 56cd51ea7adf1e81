import { box, button, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { SpecialOfferGiftMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { countdown } from '#ui/text/parts';
import { posterClose, posterDress } from '../../../offer/view/ui/offerLook';
import { TeHuiItemUI } from './TeHuiItemUI';

export class TeHuiGiftUI extends layoutOf(Dialog)(
  { width: 650, height: 1090 },
  data<SpecialOfferGiftMain_C>(),
  image('', { skin: 'res/ui/teHuiGift/img_bg.jpg', x: 2, y: 2, width: 646, height: 620 }),
  ...posterDress(300),
  image('', { skin: 'teHuiGift/img_title.png', centerX: 0, y: 20 }),
  countdown('txt_time', { ...look.outlined, y: 368, width: 650, align: 'center', fontSize: 23 }),
  list('list', { cell: TeHuiItemUI, x: 30, top: 408, bottom: 140, width: 590, spaceY: 8, vScrollBarSkin: '' }),
  box(
    'boxAll',
    { left: 30, right: 30, bottom: 24, height: 100, visible: false },
    image('', { skin: 'teHuiGift/img_all.png', x: 24, y: 6 }),
    label('txt_listPrice', { x: 30, y: 62, color: '#e74444', fontSize: 25, strike: true }),
    button('btn_all', {
      ...look.mainButton,
      skin: 'teHuiGift/btn_all.png',
      right: 14,
      centerY: 0,
      width: 224,
      height: 72,
    }),
  ),
  button('btn_close', posterClose),
) {}
