/*
 * Shows one item by putting it in a record that the cell keeps for itself and handing that record
 * to its inner grid.
 */
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { data, layout } from '#engine';
import { itemGrid } from './parts';

/** A list cell with one item. */
export class ItemGridRender84 extends layout(
  { width: 84, height: 84 },
  data<ItemVO | null | undefined>(),
  itemGrid('itemGrid'),
) {
  readonly itemGridVO = Object.assign(new ItemGridVO(), { type: 2 });

  protected override onData(): void {
    if (!this.dataSource) return;
    // The record is used again for each item, so the old count goes first.
    this.itemGridVO.num = 0;
    this.itemGridVO.itemVO = this.dataSource;
    this.itemGrid.dataSource = this.itemGridVO;
  }
}
