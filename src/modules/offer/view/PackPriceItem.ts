import { cashText } from '#data/bag/cashPrice';
import { PackPriceItemUI } from './ui/PackPriceItemUI';

/** One of the prices of a kind of packs. */
export class PackPriceItem extends PackPriceItemUI {
  protected override onData(): void {
    this._num1.text = cashText(this.dataSource.rmb);
    this.imgMask.visible = this.dataSource.isSoldOut;
  }
}
