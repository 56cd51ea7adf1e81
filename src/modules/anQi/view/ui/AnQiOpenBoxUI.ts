import { hbox, image, label, layout } from '#engine';
import { countdown } from '#ui/text/parts';
import { diamond, onPlate, plate } from './anQiParts';

export class AnQiOpenBoxUI extends layout(
  { width: 184, height: 188 },
  image('bx', { centerX: 0, width: 124, height: 124 }),
  image('qualityBg', { ...plate, x: 112, y: 90 }, label('txt_num', onPlate)),
  image('bg', { skin: 'anQi/img_gxBg.png', sizeGrid: '12,12,12,12', x: 4, y: 124, width: 176, height: 64 }),
  countdown('txt_time', { x: 4, width: 176, align: 'center', fontSize: 21 }),
  hbox('needBox', { centerX: 0, align: 'middle' }, image('icon', diamond), label('txt_need', { fontSize: 21 })),
) {}
