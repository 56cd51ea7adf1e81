import { Dialog, image, label, layoutOf } from '#engine';
import { itemGridHBox } from '#ui/items/parts';

const text = { font: 'KaiTi', color: '#fbf9fa', centerX: 0 } as const;

export class GetTipsUI extends layoutOf(Dialog)(
  { width: 720, height: 216 },
  image('', { skin: 'res/bg/img_ewhdBg.png', y: -70, width: 720, height: 350 }),
  image('', { skin: 'res/bg/img_ewhd.png', x: 360, y: -20, anchorX: 0.5, anchorY: 0.5 }),
  label('lblTip', { ...text, fontSize: 25, y: 27, width: 640, align: 'center' }),
  itemGridHBox('itembox', { type: 1, onDark: true, centerX: 0, y: 72, width: 528, height: 136, align: 'center' }),
  label('lblCloseCountDown', { ...text, fontSize: 23, bottom: -34 }),
) {}
