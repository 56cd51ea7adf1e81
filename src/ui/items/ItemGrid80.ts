import { ItemGrid } from './ItemGrid';

const TYPE = 3;

/** An item cell of 80 pixels for lists and reels, whatever size its record names. */
export class ItemGrid80 extends ItemGrid {
  constructor() {
    super();
    this.size(ItemGrid.SIZE[TYPE]!, ItemGrid.SIZE[TYPE]!);
  }

  protected override onData(): void {
    if (this.dataSource) this.dataSource.type = TYPE;
    super.onData();
  }
}
