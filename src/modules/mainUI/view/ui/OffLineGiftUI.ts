import { button, Dialog, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class OffLineGiftUI extends layoutOf(Dialog)(
  { width: 546, height: 334 },
  image('', { skin: 'res/bg/img_offLineGetBg.png', width: 546, height: 334 }),
  image('', { skin: 'mainUI/img_lxsy.png', centerX: 0, y: 10 }),
  itemGridHBox('_list', { x: 35, y: 100, width: 560, height: 104, scaleX: 0.85, scaleY: 0.85, align: 'center' }),
  label('txt_time', { color: '#e74444', fontSize: 22, centerX: 0, y: 202 }),
  button('btn_yes', { ...look.mainButton, name: 'yes', label: '确 定', centerX: 0, bottom: 30 }),
) {}
