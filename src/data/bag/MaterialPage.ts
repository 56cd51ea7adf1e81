/*
 * Keeps a list of pooled grid cells in step with a list of materials. A full fill sorts, sizes and
 * assigns the cells and builds an index by item id; single changes then go through that index,
 * which the first refresh builds by filling.
 */
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';

const CELLS_PER_PAGE = 42;
const MOST_SORTED = 10_000;
const byRank = ArrayUtil.descendingAttr2<ItemVO>('order', 'quality');

function newCell(): ItemGridVO {
  return Object.assign(ObjectPool.getObject(ItemGridVO), { fromType: 1, type: 2, showNum: true });
}

/** The cells that show the materials of the backpack, in whole pages. */
export class MaterialPage {
  readonly cells: ItemGridVO[] = [];
  /** By the id of their item. */
  #byItem: Map<number, ItemGridVO> | undefined;

  /** Shows all materials anew. */
  fill(materials: ItemVO[]): void {
    // Sorts the caller's own list in place, so its order changes for other readers too.
    if (materials.length < MOST_SORTED) materials.sort(byRank);
    // 43 materials give 2 pages, so 84 cells; an empty list still gives 42.
    const count = Math.max(1, Math.ceil(materials.length / CELLS_PER_PAGE)) * CELLS_PER_PAGE;
    ObjectPool.disposeObjects(this.cells.splice(count));
    while (this.cells.length < count) this.cells.push(newCell());
    for (const [index, cell] of this.cells.entries()) cell.itemVO = materials[index];
    this.#byItem = new Map(materials.map((item, index) => [item.id, this.cells[index]!]));
  }

  /** Follows a material that has changed, come or gone. */
  refresh(item: ItemVO, materials: ItemVO[]): void {
    if (!this.#byItem) this.fill(materials);
    const cell = this.#byItem!.get(item.id);
    // A new item's cell goes behind the blank ones, unsorted until the next fill.
    if (item.num > 0) (cell ?? this.#append(item)).itemVO = item;
    else if (cell) this.#remove(cell, item);
  }

  #append(item: ItemVO): ItemGridVO {
    const cell = newCell();
    this.#byItem!.set(item.id, cell);
    this.cells.push(cell);
    return cell;
  }

  #remove(cell: ItemGridVO, { id }: ItemVO): void {
    this.#byItem!.delete(id);
    ArrayUtil.remove(this.cells, cell);
    ObjectPool.disposeObject(cell);
  }
}
