import { box, button, Dialog, image, layoutOf } from '#engine';
import { movieBitmap } from '#ui/animation/parts';

/** How far the backdrop goes on above the screen. */
export const SKY = 502;

export class ZdfsTaskPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  box(
    'bg',
    { width: 720, height: 1560, centerY: 0 },
    image('', { skin: 'res/bg/img_zdfsBg5.jpg', y: -SKY, width: 720, height: SKY }),
    image('', { skin: 'res/bg/img_zdfsBg1.jpg', width: 720, height: 1560 }),
  ),
  box('infoBox', { width: 720, top: 200, bottom: 0 }),
  box(
    'zdBox',
    { centerX: 0, y: 170, width: 220, height: 220, visible: false },
    movieBitmap('eff', { x: 110, y: 110, alignCenter: true, mouseEnabled: false }),
    image('zd', { skin: 'zdfs/img_zd.png', width: 220, height: 220 }),
  ),
  box(
    'boxTop',
    { top: 0, width: 720, height: 130, mouseThrough: true },
    image('', { skin: 'zdfs/img_title.png', centerX: 0, y: 34 }),
    button('btn_back', { skin: 'zdfs/btn_back.png', x: 28, y: 36, width: 70, height: 70 }),
  ),
) {}
