import { RadomGiftItemUI } from './ui/RadomGiftItemUI';

/** One of the things in a gift. */
export class RadomGiftItem extends RadomGiftItemUI {
  constructor() {
    super();
    this.item.isDragEnable = false;
  }

  protected override onData(): void {
    this.item.dataSource = this.dataSource;
  }
}
