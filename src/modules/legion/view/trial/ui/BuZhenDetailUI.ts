import { Dialog, layoutOf, list } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { mhtml } from '#ui/text/parts';
import { BuZhenDetailItemUI } from './BuZhenDetailItemUI';

export class BuZhenDetailUI extends layoutOf(Dialog)(
  { width: 580, height: 610 },
  ...darkPopup('结阵详情'),
  mhtml('lblTop', { x: 28, y: 72, width: 524, fontSize: 21, color: '#ffe08a', wordWrap: true, leading: 6 }),
  columnHeads({ y: 138, width: 540 }, { 玩家: 110, 结阵情况: 290, 结阵时间: 450 }),
  list('list', { cell: BuZhenDetailItemUI, x: 20, y: 186, width: 540, height: 404, vScrollBarSkin: '' }),
) {}
