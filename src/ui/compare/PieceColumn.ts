import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { type DisplayNode, image, label, layout, Picture, vbox } from '#engine';
import { itemGrid } from '#ui/items/parts';
import { look } from '../controls/look';

/** A piece of equipment, as a column shows it. */
export interface PieceLook {
  readonly item: ItemVO;
  readonly power: number;
  /** The item's own unless said. */
  readonly name?: string;
  /** Rows, with a line between the groups that have any. The column takes them over, and destroys them in the end. */
  readonly groups: readonly (readonly DisplayNode[])[];
}

const RULE = { ...look.divider, width: 284, height: 8 };

/** One side of a comparison. */
export class PieceColumn extends layout(
  { width: 332, height: 300 },
  image('bg', { skin: 'common/img_itemBg.png', sizeGrid: '30,30,30,30', left: 0, right: 0, top: 0, bottom: 0 }),
  itemGrid('itemGrid', { x: 20, y: 20 }),
  label('lblName', { x: 128, y: 28, width: 190 }),
  vbox('rows', { x: 24, y: 130, space: 4 }),
) {
  /** Where the last row ends. */
  get contentHeight(): number {
    return this.rows.y + this.rows.height;
  }

  show({ item, name = item.name, groups }: PieceLook): void {
    this.itemGrid.showItem(item);
    this.lblName.text = name;
    ItemConfig.colorName(this.lblName, item.quality);
    for (const row of [...this.rows.children]) row.destroy();
    for (const group of groups.filter(rows => rows.length)) {
      for (const row of [Object.assign(new Picture(), RULE), ...group]) this.rows.addChild(row);
    }
  }
}
