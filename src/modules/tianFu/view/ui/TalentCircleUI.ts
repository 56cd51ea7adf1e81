/*
 * Lays out a talent's circle with the logo centred in it (14 + 56 + 14 = 84) and a wider text
 * plate hanging below its bounds.
 */
import { box, image, label, layout } from '#engine';

export class TalentCircleUI extends layout(
  { width: 84, height: 84 },
  box(
    'face',
    { width: 84, height: 84 },
    image('', { skin: 'tianFu/img_quan.png', width: 84, height: 84 }),
    image('logo', { x: 14, y: 14, width: 56, height: 56 }),
  ),
  image('', { skin: 'common/img_numBg2.png', sizeGrid: '0,16,0,16', centerX: 0, y: 84, width: 124, height: 28 }),
  label('txt_sx', { centerX: 0, y: 89, width: 116, fontSize: 18, align: 'center' }),
) {}
