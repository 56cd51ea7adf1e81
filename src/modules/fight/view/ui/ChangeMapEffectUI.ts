import { image, layout } from '#engine';

const door = { width: 720, height: 1560 };

/** The doors stand beside the screen. Both meet where the left one has its right edge, with the seal on it. */
export class ChangeMapEffectUI extends layout(
  { width: 720, height: 1560 },
  image('imgRight', { ...door, x: 720 }),
  image(
    'imgLeft',
    { ...door, anchorX: 1 },
    image('imgCircle', { skin: 'res/bg/img_door3.png', x: 720, y: 775, pivotX: 197, pivotY: 197 }),
  ),
) {}
