import type { ItemVO } from '#data/items/ItemVO';
import { data, layout } from '#engine';
import { itemGrid } from '../parts';

export class LegionFightRankGiftItemGridUI extends layout(
  { width: 90, height: 90 },
  data<ItemVO | null | undefined>(),
  itemGrid('itemGrid', { x: 3, y: 3, scaleX: 0.85, scaleY: 0.85 }),
) {}
