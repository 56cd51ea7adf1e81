/*
 * Turns the end of a drag into a request on the dispatcher, chosen by where the item came from and
 * where it lands: on another cell, on the body or on the scene. It changes no record itself and
 * leaves that to those who hear the event. A drop that fits none of these cases is ignored.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagType } from '#data/bag/BagType';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import { BagEvent } from '#tables/BagEvent';
import type { DragDropEvent } from '#ui/controls/DragDropEvent';
import { BaseGrid } from './BaseGrid';

const { BACKPACK, STORAGE } = BagType;

/** What is asked for when an item goes from a cell of one container to a cell of another. */
const MOVES = [
  { from: BACKPACK, to: BACKPACK, event: BagEvent.BAG_ITEM_MOVE },
  { from: STORAGE, to: STORAGE, event: BagEvent.WAREHOUSE_ITEM_MOVE },
  { from: BACKPACK, to: STORAGE, event: BagEvent.BAG_ITEM_TO_WAREHOUSE },
  { from: STORAGE, to: BACKPACK, event: BagEvent.WAREHOUSE_ITEM_TO_BAG },
] as const;

function moveTo(target: ItemGridVO, { fromType, gridID, id, num, itemVO }: ItemGridVO): void {
  const move = MOVES.find(({ from, to }) => from === fromType && to === target.fromType);
  // Within one container a drop on the same cell is no move; across containers equal numbers are
  // different cells.
  if (!move || (move.from === move.to && gridID === target.gridID)) return;
  // Records count cells from 0 and the request counts from 1: `gridID` 4 is sent as 5.
  DispatchManager.dispatchEventN(move.event, { id, num, itemVO, targetGridId: target.gridID + 1 });
}

/** Asks for what the drop of a cell's item means there. */
export function dropItem({ data, dropTarget, dropKind }: DragDropEvent): void {
  const source = data as ItemGridVO;
  const item = source.itemVO;
  if (!item) return;
  if (dropTarget instanceof BaseGrid) {
    if (dropTarget.dataSource) moveTo(dropTarget.dataSource, source);
  } else if (dropKind === 'body') {
    DispatchManager.dispatchEventN(BagEvent.BAG_EQUIP_USE, item);
  } else if (dropKind === 'scene' && source.fromType === BACKPACK) {
    DispatchManager.dispatchEventN(BagEvent.BAG_ITEM_SELL, item);
  }
}
