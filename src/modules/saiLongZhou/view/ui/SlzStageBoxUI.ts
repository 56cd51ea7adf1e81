import { box, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';

const light = { color: '#faf1dd', stroke: 3, strokeColor: '#1d2b2e', mouseEnabled: false };
const middle = { x: 75, y: 46, anchorX: 0.5, anchorY: 0.5 };

export class SlzStageBoxUI extends layout(
  { width: 150, height: 110 },
  image('bg', { ...middle, skin: 'saiLongZhou/img_yuan.png', width: 104, height: 104 }),
  image('icon', { ...middle, width: 69, height: 69 }),
  box('boxRing', { ...middle, width: 2, height: 2, mouseEnabled: false }),
  label('num', { ...light, right: 34, y: 56, fontSize: 19 }),
  image('imgPlate', { ...look.darkPlate, centerX: 0, y: 80, height: 26 }),
  label('txt_val', { centerX: 0, y: 82, fontSize: 19, mouseEnabled: false }),
  image('ylq', {
    ...middle,
    skin: 'saiLongZhou/img_ylq.png',
    width: 84,
    height: 30,
    rotation: -14,
    mouseEnabled: false,
  }),
) {}
