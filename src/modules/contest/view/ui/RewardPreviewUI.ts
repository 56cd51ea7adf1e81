import { button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { countdown } from '#ui/text/parts';
import { contestLook } from './contestLook';
import { PlaceRewardItemUI } from './PlaceRewardItemUI';

export class RewardPreviewUI extends layoutOf(Dialog)(
  { width: 629, height: 916 },
  image('', look.dialog),
  label('lblTitle', contestLook.dialogTitle),
  button('btnClose', look.close),
  countdown('lblTime', { centerX: 0, y: 84, width: 400, align: 'center', color: '#2c925b' }),
  image(
    '',
    { ...contestLook.heads, centerX: 0, y: 120, width: 566 },
    label('lblHead', { text: '排名', x: 58, centerY: 0 }),
    label('', { text: '奖励', x: 270, centerY: 0 }),
  ),
  list('list', { cell: PlaceRewardItemUI, centerX: 0, y: 166, width: 566, height: 610, spaceY: 6, vScrollBarSkin: '' }),
  label('lblNote', { centerX: 0, y: 786 }),
  tabPlus('tab', { skin: 'common/tab_plus1.png', stateNum: 2, labelStateNum: 2, space: 8, centerX: 0, bottom: 28 }),
) {}
