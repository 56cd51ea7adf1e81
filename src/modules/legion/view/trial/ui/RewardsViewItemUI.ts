import { data, image, label, layout } from '#engine';
import type { GuildTrialTargetVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGrid, itemGridHBox } from '#ui/items/parts';

export class RewardsViewItemUI extends layout(
  { width: 574, height: 104 },
  data<GuildTrialTargetVO>(),
  image('', look.row),
  label('lblName', { x: 10, width: 140, align: 'center', centerY: 0 }),
  itemGridHBox('itembox', { type: 6, space: 8, align: 'center', x: 166, y: 14, width: 260, height: 76 }),
  itemGrid('item', { x: 464, y: 14, width: 75, height: 75 }),
) {}
