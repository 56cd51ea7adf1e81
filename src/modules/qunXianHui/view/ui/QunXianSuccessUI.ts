import { data, image, label, layout, list } from '#engine';
import type { QxhMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { RewardItemUI } from './RewardItemUI';

export class QunXianSuccessUI extends layout(
  { width: 614, height: 974 },
  data<QxhMain_C>(),
  image('', { ...look.inset, left: 8, right: 8, top: 8, bottom: 52 }),
  list('list', { cell: RewardItemUI, x: 16, y: 16, width: 582, height: 898, spaceY: 6, vScrollBarSkin: '' }),
  label('', { text: '首次达到指定名次可领取对应奖励', centerX: 0, bottom: 14, fontSize: 21 }),
) {}
