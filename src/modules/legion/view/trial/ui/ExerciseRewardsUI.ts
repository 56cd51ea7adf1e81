import { box, button, data, image, layout, panel } from '#engine';
import type { GuildTrialRewardList_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemList } from '#ui/items/parts';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { mhtml } from '#ui/text/parts';

export class ExerciseRewardsUI extends layout(
  { width: 614, height: 900 },
  data<GuildTrialRewardList_C>(),
  image('', { skin: 'legionExercise/img_rewardHead.png', x: 20, y: 14, width: 574, height: 120 }),
  button('btnTip', { skin: 'common/img_notice.png', stateNum: 1, right: 28, y: 22, width: 42, height: 42 }),
  columnHeads({ y: 144 }, { 累计奖励: 287 }),
  box('', { x: 20, y: 192, width: 574, height: 240 }, image('', look.inset)),
  itemList('itemList', {
    x: 40,
    y: 208,
    width: 534,
    height: 208,
    repeatX: 5,
    repeatY: 0,
    spaceX: 9,
    spaceY: 9,
    isDragEnable: false,
  }),
  image('imgKong', { skin: 'res/bg/img_kong.png', centerX: 0, y: 204, scaleX: 0.9, scaleY: 0.9, visible: false }),
  button('btnGet', { ...look.mainButton, label: '全部领取', labelSize: 28, centerX: 0, y: 444 }),
  mhtml('lblRewardView', { text: '<u>奖励预览</u>', color: '#2c925b', right: 32, y: 460 }),
  columnHeads({ y: 518 }, { 试炼战报: 287 }),
  box('', { x: 20, y: 566, width: 574, height: 316 }, image('', look.inset)),
  panel(
    'panel',
    { x: 38, y: 580, width: 538, height: 288, vScrollBarSkin: '' },
    mhtml('htmlRecord', { width: 538, fontSize: 21, wordWrap: true, leading: 10 }),
  ),
) {}
