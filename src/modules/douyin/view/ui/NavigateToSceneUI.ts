import { box, button, Dialog, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

const step = (number: string, text: string, y: number) =>
  box(
    '',
    { x: 30, y, width: 560, height: 40 },
    image('', { skin: 'navigateToScene/img_step.png', width: 40, height: 40 }),
    label('', { text: number, width: 40, align: 'center', centerY: 0, color: '#fbf9fa' }),
    label('', { text, x: 52, centerY: 0, fontSize: 25 }),
  );

export class NavigateToSceneUI extends layoutOf(Dialog)(
  { width: 620, height: 860 },
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '侧边栏进入领取奖励', centerX: 0, y: 16 }),
  step('1', '点击侧边栏图标', 80),
  image('', { skin: 'navigateToScene/1.jpg', x: 30, y: 128, width: 274, height: 160 }),
  image('', { skin: 'navigateToScene/2.jpg', x: 316, y: 128, width: 274, height: 160 }),
  step('2', '点击Corwystan', 304),
  image('', { skin: 'navigateToScene/3.jpg', x: 30, y: 352, width: 560, height: 160 }),
  step('3', '领取奖励', 528),
  box(
    '',
    { x: 30, y: 576, width: 560, height: 130 },
    image('', look.inset),
    itemGridHBox('itemBox', { type: 2, space: 16, align: 'center', left: 10, right: 10, y: 23, height: 84 }),
  ),
  button('btn_get', { ...look.mainButton, centerX: 0, bottom: 44, labelSize: 28, visible: false }),
  image('imgClaimed', { skin: 'common/img_hasGet.png', centerX: 0, bottom: 40, visible: false }),
  button('', look.close),
) {}
