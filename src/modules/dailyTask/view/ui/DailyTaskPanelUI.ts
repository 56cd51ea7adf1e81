import { box, data, image, label, layoutOf, list } from '#engine';
import type { DailyTasksMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { TabFrame2UI } from '#ui/frames/ui/TabFrame2UI';
import { windowLook } from '#ui/frames/ui/windowLook';
import { itemGrid } from '#ui/items/parts';
import { rewardTrack } from '#ui/rewards/parts';
import { DailyTaskItemUI } from './DailyTaskItemUI';

export class DailyTaskPanelUI extends layoutOf(TabFrame2UI)(
  { height: 1060 },
  data<DailyTasksMain_C>(),
  box(
    '',
    { ...windowLook.content, height: 954 },
    image('', { skin: 'dailyTask/img_banner.png', x: 20, y: 14, width: 574, height: 130 }),
    box(
      '',
      { x: 20, y: 152, width: 574, height: 150 },
      image('', look.inset),
      itemGrid('gridPoints', { x: 14, y: 18 }),
      label('txt_points', { x: 8, y: 104, width: 88, align: 'center', fontSize: 26, bold: true, color: '#b5541c' }),
      rewardTrack('track', { x: 100, y: 8, width: 464 }),
    ),
    list('_list', { cell: DailyTaskItemUI, x: 20, y: 312, width: 574, height: 622, spaceY: 8, vScrollBarSkin: '' }),
  ),
) {}
