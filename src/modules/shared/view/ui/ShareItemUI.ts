import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemGridHBox } from '#ui/items/parts';
import { claimButtons } from '#ui/rewards/claimButtons';
import type { InviteRow } from '../../InviteConfig';

export class ShareItemUI extends layout(
  { width: 584, height: 136 },
  data<InviteRow>(),
  image('', look.row),
  itemGridHBox('item', { type: 2, x: 17, centerY: 0, width: 89, height: 84 }),
  label('lblName', { font: 'KaiTi', x: 115, y: 28, width: 290, height: 30 }),
  goalBar('bar', { x: 115, y: 77, width: 230 }),
  claimButtons({ right: 20, centerY: 0 }),
) {}
