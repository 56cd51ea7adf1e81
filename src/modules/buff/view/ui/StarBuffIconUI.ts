import { data, image, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';
import type { IconBuff } from '../../BuffTipData';

export class StarBuffIconUI extends layout(
  { width: 64, height: 64 },
  data<IconBuff>(),
  itemGrid('grid', { centerX: 0, y: 0, scaleX: 0.66, scaleY: 0.66, mouseEnabled: false }),
  image('', { skin: 'mainUI/star_bg.png', centerX: 0, y: 55, width: 60, height: 20 }),
  label('seconds', { centerX: 0, y: 56, fontSize: 16, color: '#dbd0b3' }),
) {}
