import { PackKindItemUI } from './ui/PackKindItemUI';

/** A kind of packs, for which an item stands. */
export class PackKindItem extends PackKindItemUI {
  protected override onData(): void {
    const { propsId, name } = this.dataSource;
    this.item.showCount = false;
    this.item.showItem(`${propsId}`, { showTip: false });
    this.txt_name.text = name;
  }
}
