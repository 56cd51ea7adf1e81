import type { TombFloor } from '#data/contests/WuxinCopyConfig';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { claimButtons } from '#ui/rewards/claimButtons';

export class FiveSecretRewardItemUI extends layout(
  { width: 574, height: 128 },
  data<{ floor: TombFloor; state: number }>(),
  image('', look.row),
  image('', { skin: 'common/img_hw.png', x: 18, y: 14, width: 24, height: 24 }),
  label('lblName', { x: 48, y: 14 }),
  itemGridHBox('itemGrid', { type: 4, space: 10, x: 20, y: 50, width: 370, height: 66 }),
  claimButtons({ right: 20, centerY: 0 }),
) {}
