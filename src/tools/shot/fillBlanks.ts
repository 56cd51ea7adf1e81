import { ItemGridVO } from '#data/items/ItemGridVO';
import { type DisplayNode, HtmlText, Label, List } from '#engine';
import { ItemGrid } from '#ui/items/ItemGrid';
import { ItemGridHBox } from '#ui/items/ItemGridHBox';

/** Enough to fill a list that has a size; others get a few rows. */
const MANY = 40;
const FEW = 3;

function fillList(list: List): void {
  const { repeatX, repeatY, hasWidth, hasHeight } = list;
  const count = !repeatY && hasWidth && hasHeight ? MANY : (repeatX || 1) * (repeatY || FEW);
  list.array = Array.from({ length: count }, () => null);
  for (const cell of list.cells) {
    fill(cell, '');
    fillBlanks(cell);
  }
}

/** List cells with one item have a record of their size. */
function blankItem({ parent }: ItemGrid): ItemGridVO {
  const { itemGridVO = new ItemGridVO() } = parent as { itemGridVO?: ItemGridVO };
  return Object.assign(itemGridVO, { showItemLock: false });
}

function fill(control: unknown, name: string): void {
  if (control instanceof ItemGrid) control.dataSource ??= blankItem(control);
  else if (control instanceof ItemGridHBox) control.dataSource = Array.from({ length: FEW }, () => null);
  else if (control instanceof List && !control.array.length) fillList(control);
  else if ((control instanceof Label || control instanceof HtmlText) && !control.text) control.text = name;
}

/** Shows where texts, rows and items of a layout are going to be: texts bear their names, the others are blank. */
export function fillBlanks(view: DisplayNode): void {
  for (const [name, control] of Object.entries(view)) fill(control, name);
}
