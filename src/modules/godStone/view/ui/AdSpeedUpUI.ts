import { button, Dialog, hbox, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';

export class AdSpeedUpUI extends layoutOf(Dialog)(
  { width: 660, height: 411, centerX: 0, centerY: 0 },
  image('', look.dialog),
  image('', { skin: 'godStone/img_jiasu.png', centerX: 0, y: 12 }),
  button('btnClose', look.close),
  image('', { skin: 'godStone/img_hourglass.png', centerX: 0, y: 90, width: 110, height: 110 }),
  label('lblDes', { x: 40, y: 214, width: 580, align: 'center', wordWrap: true }),
  hbox(
    '',
    { centerX: -140, y: 274, space: 6, align: 'middle' },
    image('imgMoney', { skin: 'common/img_iconStone.png' }),
    label('lblMoney', {}),
  ),
  button('btnBuy', { ...look.sideButton, label: '直接获取', labelSize: 28, centerX: -140, y: 316 }),
  button(
    'btnAdFree',
    { ...look.mainButton, label: '免费获取', labelSize: 28, centerX: 140, y: 316 },
    image('', { skin: 'common/img_video.png', x: -18, centerY: 0 }),
  ),
) {}
