import { ItemConfig } from '#data/items/ItemConfig';
import type { DisplayNode } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { type Cost, type Entry, isActivatable, isOwned, LookStatus, statusOf } from '../clothRules';
import type { ClothPageUI } from './ui/ClothPageUI';

interface MarkedCell {
  readonly imgMask: DisplayNode;
  readonly gou: DisplayNode;
  readonly kjh?: DisplayNode;
}

/** Whether a look is locked, can be activated or is worn. */
export function showMarks(cell: MarkedCell, entry: Entry): void {
  cell.imgMask.visible = statusOf(entry) === LookStatus.LOCKED;
  cell.gou.visible = statusOf(entry) === LookStatus.WORN;
  if (cell.kjh) cell.kjh.visible = isActivatable(entry);
}

export function showOwned(page: ClothPageUI, entries: readonly Entry[]): void {
  page.txt_has.text = `已拥有：${entries.filter(isOwned).length}/${entries.length}`;
}

/** The one button that the chosen look has, if any. It is activated here only when it has a cost. */
export function showActions(page: ClothPageUI, entry: Entry | undefined, cost?: Cost): void {
  const status = entry && statusOf(entry);
  page.btn_hh.visible = status === LookStatus.OWNED;
  page.btn_use.visible = status === LookStatus.WORN;
  page.btn_jh.visible = page.needBox.visible = !!cost && !!entry && !isOwned(entry);
  showCost(page, cost);
}

export function showCost({ needBox }: ClothPageUI, cost: Cost | undefined): void {
  if (cost && needBox.visible) needBox.showCost(cost.tempId, cost.count, ItemConfig.getNumByTempId(cost.tempId));
}

export function showTabReds({ btnTab }: ClothPageUI, lit: readonly boolean[]): void {
  for (const [index, tab] of btnTab.items.entries()) RedPointUtil.showRedOn(tab, !!lit[index]);
}
