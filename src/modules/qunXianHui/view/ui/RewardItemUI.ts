import type { RankReward } from '#data/progress/QunXianHuiConfig';
import { button, data, image, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { placeMark } from '#ui/players/parts';

const stamp = { right: 36, centerY: 0, width: 104, height: 80 } as const;

export class RewardItemUI extends layout(
  { width: 582, height: 105 },
  data<{ readonly reward: RankReward; readonly state: number }>(),
  image('', look.row),
  placeMark('place', { x: 40, centerY: 0, medalsForRanges: true }),
  itemGridHBox('itemGrid', { type: 6, space: 10, x: 146, width: 260, y: 15, height: 76 }),
  button('btnGet', { ...contestLook.smallButton, label: '领 取', right: 16, centerY: 0 }),
  image('imgCompete', { ...stamp, skin: 'common/img_hasComplete.png' }),
  image('imgUnreach', { ...stamp, skin: 'common/img_hasNotReach.png' }),
) {}
