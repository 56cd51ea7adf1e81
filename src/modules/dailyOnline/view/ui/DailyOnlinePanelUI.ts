import { box, button, Dialog, data, image, label, layoutOf } from '#engine';
import type { DailyOnlineMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class DailyOnlinePanelUI extends layoutOf(Dialog)(
  { width: 600, height: 520 },
  data<DailyOnlineMain_C>(),
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '在线奖励', centerX: 0, y: 16 }),
  image('', { skin: 'dailyOnline/img_banner.png', x: 26, y: 74, width: 548, height: 150 }),
  box(
    '',
    { x: 26, y: 238, width: 548, height: 124 },
    image('', look.inset),
    itemGridHBox('itemBox', { type: 2, space: 16, align: 'center', left: 10, right: 10, y: 20, height: 84 }),
  ),
  label('txt_hint', {
    text: '购买潜龙/龙腾卡可跳过广告',
    centerX: 0,
    y: 374,
    fontSize: 20,
    color: '#8a5a1e',
    visible: false,
  }),
  button(
    'btn_get',
    { ...look.mainButton, label: '领 取', centerX: 0, bottom: 36 },
    image('imgVideo', { skin: 'common/img_video.png', x: 16, centerY: -1, visible: false }),
  ),
) {}
