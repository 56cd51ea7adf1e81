import { OptionalGiftCellUI } from './ui/OptionalGiftCellUI';

/** A slot of a pack, or an item that may go into one. A click selects it, and opens no tooltip. */
export class OptionalGiftCell extends OptionalGiftCellUI {
  protected override onData(): void {
    const { item, isTicked } = this.dataSource;
    this.grid.showItem(item, { ticked: isTicked, showTip: false });
    this.imgEmpty.visible = !item;
  }
}
