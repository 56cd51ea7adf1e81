import { button, Dialog, image, label, layoutOf, panel } from '#engine';
import { look } from '#ui/controls/look';
import { fontImage, mhtml } from '#ui/text/parts';

export class PrivilegePopupUI extends layoutOf(Dialog)(
  { width: 620, height: 720 },
  image('', look.dialog),
  label('txt_title', { ...look.dialogTitle, centerX: 0, y: 22 }),
  image('bg', { x: 30, y: 76, width: 560, height: 220 }),
  image('', { ...look.inset, left: 30, right: 30, top: 308, bottom: 140 }),
  panel(
    'txtPanel',
    { x: 52, y: 324, width: 516, height: 240, vScrollBarSkin: '' },
    mhtml('txt_desc', { width: 516, wordWrap: true, leading: 12 }),
  ),
  label('txt_time', { text: '永久生效', color: '#8a4b1c', centerX: 0, y: 594 }),
  button(
    'btnBuy',
    { ...look.mainButton, centerX: 0, bottom: 30, visible: false },
    fontImage('rmb', {
      skin: 'common/font_rmb.png',
      chars: '0123456789.¥',
      gap: -4,
      centerX: 0,
      centerY: 0,
      mouseEnabled: false,
    }),
  ),
  image('ylq', { skin: 'common/img_hasGet.png', centerX: 0, bottom: 26, visible: false }),
  button('btnClose', look.close),
) {}
