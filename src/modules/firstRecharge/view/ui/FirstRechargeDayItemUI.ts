import { data, image, layout } from '#engine';
import type { FirstRechargeRewardVO } from '#proto';
import { itemGridHBox } from '#ui/items/parts';

export class FirstRechargeDayItemUI extends layout(
  { width: 331, height: 93 },
  data<FirstRechargeRewardVO>(),
  image('imgDay', { centerY: 0, width: 60, height: 84 }),
  itemGridHBox('itemBox', { type: 2, space: 5, x: 68, width: 263, height: 93, valign: 'middle' }),
) {}
