import { CangBaoGeItemUI } from './ui/CangBaoGeItemUI';

/** What a member has cut off the price. */
export class CangBaoGeItem extends CangBaoGeItemUI {
  protected override onData(): void {
    const { place, name, num } = this.dataSource;
    this.txt_now.text = `${place}.${name}`;
    this.txt_val.text = num;
  }
}
