import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { OptionalGiftCellUI as cell } from './OptionalGiftCellUI';

export class OptionalGiftChoseUI extends layout(
  { width: 614, height: 740 },
  bandHeading('已选物品', 16),
  list('slotList', { cell, centerX: 0, y: 62, repeatY: 1, spaceX: 16 }),
  bandHeading('可选物品', 182),
  box(
    '',
    { x: 20, y: 228, width: 574, height: 244 },
    image('', look.inset),
    list('itemList', {
      cell,
      x: 14,
      y: 14,
      width: 546,
      height: 216,
      repeatX: 5,
      spaceX: 4,
      spaceY: 4,
      vScrollBarSkin: '',
    }),
  ),
  box(
    '',
    { x: 20, y: 484, width: 574, height: 160 },
    image('', look.inset),
    label('txt_name', { x: 20, y: 14, fontSize: 26 }),
    mhtml('txt_desc', { x: 20, y: 54, width: 534, height: 94, leading: 6, wordWrap: true, overflow: 'scroll' }),
  ),
  button('btn_cancel', { ...look.sideButton, label: '取 消', left: 90, bottom: 20 }),
  button('btn_ok', { ...look.mainButton, label: '确 定', right: 90, bottom: 20 }),
) {}
