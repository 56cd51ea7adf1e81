import { LegionFightRankGiftItemGridUI } from './ui/LegionFightRankGiftItemGridUI';

/** A list cell of 90 pixels with one item, for the rewards of a ranking. */
export class LegionFightRankGiftItemGrid extends LegionFightRankGiftItemGridUI {
  protected override onData(): void {
    if (this.dataSource) this.itemGrid.showItem(this.dataSource, { type: 1 });
  }
}
