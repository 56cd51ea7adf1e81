import { data, image, label, layout } from '#engine';
import type { ArcaneVO } from '#proto';
import { artPicture } from '#ui/items/parts';

export class CheckInfoMiFaItemUI extends layout(
  { width: 128, height: 136 },
  data<ArcaneVO>(),
  artPicture('art', { scaleX: 0.8, scaleY: 0.8 }),
  image('', { skin: 'common/img_numBg2.png', sizeGrid: '0,16,0,16', centerX: 0, bottom: 0, width: 76, height: 26 }),
  label('txt_lv', { centerX: 0, bottom: 4, fontSize: 18, color: '#fbf9fa' }),
) {}
