import { button, Dialog, data, hbox, htmlText, image, label, layoutOf } from '#engine';
import type { HiddenWeaponResetMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { diamond } from './anQiParts';

export class AnQiResetPanelUI extends layoutOf(Dialog)(
  { width: 560, height: 400 },
  data<HiddenWeaponResetMain_C>(),
  image('', look.dialog),
  image('', { skin: 'common/img_tips.png', centerX: 0, y: 12 }),
  label('', { text: '重置将返还', centerX: 0, y: 104 }),
  htmlText('txt_desc', { x: 30, y: 146, width: 500, align: 'center' }),
  label('', { text: '是否确定重置', centerX: 0, y: 202 }),
  hbox('moneyBox', { centerX: 0, y: 252, align: 'middle' }, image('icon', diamond), label('txt_num', {})),
  button('btn_no', { ...look.sideButton, label: '取 消', centerX: -110, bottom: 34 }),
  button('btn_yes', { ...look.mainButton, label: '确 定', centerX: 110, bottom: 34 }),
  button('btn_close', look.close),
) {}
