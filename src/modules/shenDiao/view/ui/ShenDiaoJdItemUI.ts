import { data, image, label, layout } from '#engine';
import { rewardCell } from '#ui/rewards/parts';
import type { TrackEntry } from '../../milestoneRules';

const bar = { y: 37, height: 14 };

export class ShenDiaoJdItemUI extends layout(
  { width: 120, height: 112 },
  data<TrackEntry>(),
  image('jdBg', { ...bar, skin: 'shenDiao/img_jdBg.png', width: 120 }),
  image('jd0', { ...bar, skin: 'shenDiao/img_jd.png', width: 28 }),
  image('jd', { ...bar, skin: 'shenDiao/img_jd.png', width: 120 }),
  rewardCell('itemBox2', { type: 6, sway: 30, x: 24, y: 7 }),
  label('txt_num2', { x: 24, width: 75, y: 85, align: 'center' }),
) {}
