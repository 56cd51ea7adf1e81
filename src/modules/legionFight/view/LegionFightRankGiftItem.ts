/*
 * Shows the reward of a range of places as a grid of items and sets its own height to suit the
 * number of lines.
 */
import { LegionFightRankGiftItemGrid } from '#ui/items/LegionFightRankGiftItemGrid';
import { LegionFightRankGiftItemUI } from './ui/LegionFightRankGiftItemUI';

const PER_LINE = 6;
const LINE_HEIGHT = 100;

/** What some places earn. It is as high as its items need. */
export class LegionFightRankGiftItem extends LegionFightRankGiftItemUI {
  /**
   * Kept apart from height, which onData overwrites; adding to the current height would make a
   * reused row grow each time.
   */
  readonly #plainHeight = this.height;

  constructor() {
    super();
    this._list.cell = LegionFightRankGiftItemGrid;
  }

  protected override onData(): void {
    const { ranking, items } = this.dataSource;
    this.txt_title.text = `第${ranking.replace(',', '-')}名`;
    this._list.repeatX = Math.min(items.length, PER_LINE);
    this._list.array = items;
    // The plain height already covers one line: 13 items take 3 lines and add 200, while 6 or
    // fewer, even none, add nothing.
    this.height = this.#plainHeight + LINE_HEIGHT * Math.max(Math.ceil(items.length / PER_LINE) - 1, 0);
  }
}
