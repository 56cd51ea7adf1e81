import { box, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { TabFrame4UI } from '#ui/frames/ui/TabFrame4UI';
import { offerPage } from '../../../offer/view/ui/offerLook';
import { ActivityTabUI } from './ActivityTabUI';

export class OpenServerActivityUI extends layoutOf(TabFrame4UI)(
  {},
  box(
    '',
    { ...offerPage, x: 68, y: 90 },
    box(
      '',
      { y: 10, width: 590, height: 136 },
      image('', look.inset),
      list('tabs', {
        cell: ActivityTabUI,
        x: 10,
        y: 10,
        width: 570,
        height: 116,
        repeatY: 1,
        spaceX: 6,
        hScrollBarSkin: '',
      }),
    ),
    image('', { skin: 'res/bg/img_activityHub.png', y: 156, width: 590, height: 690 }),
    label('', { text: '活动筹备中，敬请期待', font: 'KaiTi', fontSize: 34, centerX: 0, y: 640 }),
  ),
) {}
