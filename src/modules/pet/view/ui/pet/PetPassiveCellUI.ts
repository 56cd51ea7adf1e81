import type { ItemGridVO } from '#data/items/ItemGridVO';
import { data, layout, part } from '#engine';
import { ItemGrid80 } from '#ui/items/ItemGrid80';

/** Leaves room above the cell for the badge of its level. */
export class PetPassiveCellUI extends layout(
  { width: 80, height: 86 },
  data<ItemGridVO>(),
  part(ItemGrid80)('item', { y: 6 }),
) {}
