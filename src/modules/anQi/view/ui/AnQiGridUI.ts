import { box, hbox, image, label, layout } from '#engine';
import { filled, look } from '#ui/controls/look';
import { diamond, onPlate, plate, veil } from './anQiParts';

export class AnQiGridUI extends layout(
  { width: 136, height: 122 },
  image('', { skin: 'anQi/img_grid.png', ...filled }),
  image('body', { centerX: 0, y: 8, width: 96, height: 96 }),
  image('qualityBg', { ...plate, right: 4, bottom: 5 }, label('txt_lv', onPlate)),
  image('ysz', { skin: 'anQi/img_ysz.png', x: 2, y: 4, width: 80, height: 26 }),
  image('fsysz', { skin: 'anQi/img_fsysz.png', x: 2, y: 4, width: 116, height: 26 }),
  box(
    'box',
    filled,
    image('', { skin: 'common/img_lock.png', centerX: 0, y: 20 }),
    image('', { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', x: 12, y: 78, width: 112, height: 34 }),
    hbox('needBox', { centerX: 0, y: 79, align: 'middle' }, image('', diamond), label('txt_need', { fontSize: 21 })),
  ),
  box(
    'imgMask',
    { ...filled, visible: false },
    image('', veil),
    image(
      'pinZhi',
      { ...look.darkPlate, left: 0, right: 0, centerY: 0, height: 34 },
      label('txt_tip', { ...look.outlined, text: '品质不符', centerX: 0, centerY: 0, fontSize: 21 }),
    ),
  ),
) {}
