import { button, data, image, label, layout, list } from '#engine';
import { PlaceRewardItemUI } from '#modules/contest/view/ui/PlaceRewardItemUI';
import type { LunDaoScoreGift_C } from '#proto';
import { look } from '#ui/controls/look';
import { groupBox } from '../groupBox';

export class LunDaoRewardUI extends layout(
  { width: 614, height: 962 },
  data<LunDaoScoreGift_C>(),
  image('', { ...look.inset, left: 8, right: 8, top: 66, bottom: 100 }),
  list('list', { cell: PlaceRewardItemUI, centerX: 0, y: 76, width: 566, height: 776, spaceY: 6, vScrollBarSkin: '' }),
  label('', { text: '*仅能获得自身最高名次的奖励', right: 20, y: 22, fontSize: 21, color: '#b5541c' }),
  groupBox({ x: 16, y: 14 }),
  label('lblMine', { x: 30, bottom: 38 }),
  button('btnGet', { ...look.mainButton, label: '领 取', right: 24, bottom: 22, disabled: true }),
) {}
