import type { PortraitRow, WardrobeEntry } from '#data/roles/ClothConfig';
import { ClothHeadListGrid } from './ClothHeadListGrid';
import { ClothHeadListItemUI } from './ui/ClothHeadListItemUI';

const ROW_HEIGHT = 110;
const GAP = 10;

/** The heads or frames that are gained in one way, under a heading. */
export class ClothHeadListItem extends ClothHeadListItemUI {
  dataArr: readonly WardrobeEntry<PortraitRow>[] = [];

  constructor(title: string) {
    super();
    this.txt_name.text = title;
    this._list.cell = ClothHeadListGrid;
  }

  showInfo(entries: readonly WardrobeEntry<PortraitRow>[]): void {
    const { _list } = this;
    _list.array = this.dataArr = entries;
    _list.height = ROW_HEIGHT * Math.ceil(entries.length / _list.repeatX) + GAP;
    this.height = _list.y + _list.height + GAP;
  }

  /** How far to scroll to see an entry: in the first row, with the heading. */
  topOf(index: number): number {
    const row = Math.floor(index / this._list.repeatX);
    return this.y + (row > 0 ? this._list.y + row * ROW_HEIGHT : 0);
  }
}
