import { data, image, label, layout } from '#engine';
import type { PropsVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

export class CangBaoGeGridUI extends layout(
  { width: 100, height: 112 },
  data<PropsVO>(),
  image('', { skin: 'res/bg/img_dz.png', y: 66, width: 100, height: 36 }),
  movieBitmap('_eff', {
    source: 'res/animation/cangBaoGeEff.json',
    autoPlay: true,
    alignCenter: true,
    x: 50,
    y: 44,
    mouseEnabled: false,
  }),
  itemGrid('grid', { x: 8, showCount: false }),
  image('numBg', { ...look.darkPlate, centerX: 0, y: 86, height: 26 }),
  label('txt_num', { fontSize: 19, color: '#fbf9fa', centerX: 0, y: 88 }),
) {}
