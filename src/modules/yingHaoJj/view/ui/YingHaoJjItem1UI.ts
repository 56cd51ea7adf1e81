import { data, hbox, image, label, layout, panel } from '#engine';
import type { AssembleLvRewardVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { rewardCell } from '#ui/rewards/parts';

export interface LevelRow {
  readonly vo: AssembleLvRewardVO;
  readonly nowLv: number;
  readonly maxLv: number;
  claim(): void;
}

const line = { x: 38, width: 12, height: 49 };
const cell = { type: 6, sway: 30, y: 11 };

export class YingHaoJjItem1UI extends layout(
  { width: 582, height: 98 },
  data<LevelRow>(),
  image('', { ...look.row, left: 92, top: 2, bottom: 2 }),
  image('imgUp', line),
  image('imgDown', { ...line, y: 49 }),
  image('imgBadge', { x: 8, y: 13, width: 72, height: 72 }),
  label('txt_lv', {
    x: 8,
    width: 72,
    y: 38,
    align: 'center',
    fontSize: 20,
    ...look.outlined,
  }),
  movieBitmap('_eff', {
    x: 44,
    y: 49,
    alignCenter: true,
    visible: false,
  }),
  rewardCell('cellBasic', { ...cell, x: 112 }),
  rewardCell('cellAdvanced', { ...cell, x: 222 }),
  panel('panelSuper', { x: 324, width: 250, height: 98, hScrollBarSkin: '' }, hbox('boxSuper', { x: 4, y: 11 })),
) {}
