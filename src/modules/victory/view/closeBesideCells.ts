import type { Dialog, PointerInfo } from '#engine';
import type { ItemGridHBox } from '#ui/items/ItemGridHBox';
import { Arrivals } from '#ui/layers/Arrivals';

/** A row of rewards takes the pointer in order to scroll. Its empty part must close the window like any other spot. */
export function closeBesideCells(window: Dialog, row: ItemGridHBox): void {
  row.on('click', window, ({ target }: PointerInfo) => {
    if (!row.cells.some(cell => cell.contains(target)) && !Arrivals.isNew(window)) window.close();
  });
}
