import { button, Dialog, image, label, layoutOf, panel, vbox } from '#engine';
import { look } from '#ui/controls/look';

export class AnQiTuJianPanelUI extends layoutOf(Dialog)(
  { width: 651, height: 1020 },
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '暗器图鉴', centerX: 0, y: 22 }),
  panel('infoBox', { x: 47, y: 84, width: 556, height: 900, vScrollBarSkin: '' }, vbox('sections', { space: 20 })),
  button('btn_close', look.close),
) {}
