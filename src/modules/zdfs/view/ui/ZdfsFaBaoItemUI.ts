import { image, layout } from '#engine';

export class ZdfsFaBaoItemUI extends layout(
  { width: 91, height: 91 },
  image('bg', { skin: 'zdfs/img_1.png', width: 91, height: 91 }),
  image('img_icon', { centerX: 0, centerY: 0, scaleX: 0.6, scaleY: 0.6 }),
) {}
