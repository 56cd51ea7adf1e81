import type { ItemGridVO } from '#data/items/ItemGridVO';
import { data, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';

export class RadomGiftItemUI extends layout(
  { width: 110, height: 115 },
  data<ItemGridVO>(),
  itemGrid('item', { centerX: 0, width: 84, height: 84, showName: true }),
) {}
