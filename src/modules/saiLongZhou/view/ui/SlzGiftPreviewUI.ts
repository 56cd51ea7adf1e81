import { Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import type { DragonBoatRacingVO } from '#proto';
import { itemGrid } from '#ui/items/parts';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { ornateHeading } from '#ui/text/headings';

const arrow = { skin: 'saiLongZhou/img_jt.png', width: 36, height: 36, anchorX: 0.5, anchorY: 0.5 };

export class SlzGiftPreviewItemUI extends layout(
  { width: 99, height: 127 },
  data<DragonBoatRacingVO>(),
  itemGrid('itemGrid'),
  label('txt_num', { centerX: 0, y: 101, fontSize: 21, color: '#faf1dd' }),
  image('ylq', { skin: 'saiLongZhou/img_ylq.png', centerX: 0, y: 34, width: 84, height: 30, mouseEnabled: false }),
) {}

const cell = SlzGiftPreviewItemUI;

export class SlzGiftPreviewUI extends layoutOf(Dialog)(
  { width: 630, height: 830 },
  ...darkPopup('奖励预览'),
  ornateHeading('大奖预览', 76),
  list('_list1', { cell, centerX: 0, y: 124, width: 495, height: 134, repeatY: 1, spaceX: 33, hScrollBarSkin: '' }),
  image('btn_left', { ...arrow, x: 40, y: 174, rotation: 180 }),
  image('btn_right', { ...arrow, x: 590, y: 174 }),
  ornateHeading('阶段奖励', 274),
  list('_list2', {
    cell,
    centerX: 0,
    y: 324,
    width: 557,
    height: 455,
    repeatX: 5,
    spaceX: 15,
    spaceY: 12,
    vScrollBarSkin: '',
  }),
  image('jt', { ...arrow, x: 315, y: 802, rotation: 90 }),
) {}
