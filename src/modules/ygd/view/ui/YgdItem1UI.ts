import { data, image, label, layout } from '#engine';
import type { MissionVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemGridHBox } from '#ui/items/parts';
import { rowTitle } from '#ui/rewards/rowParts';

export class YgdItem1UI extends layout(
  { width: 680, height: 156 },
  data<MissionVO>(),
  image('', look.row),
  ...rowTitle,
  itemGridHBox('_list', { type: 2, sway: 30, space: 12, left: 22, right: 220, y: 56, height: 84 }),
  label('', { text: '当前进度', right: 24, width: 166, y: 52, align: 'center', fontSize: 21 }),
  goalBar('bar', { right: 24, y: 88, width: 166 }),
  image('ywc', { skin: 'common/img_hasComplete.png', right: 210, centerY: 0 }),
  movieBitmap('_eff', { x: 340, y: 78, alignCenter: true, source: 'res/animation/ygdEff2.json', mouseEnabled: false }),
) {}
