import { cashText } from '#data/bag/cashPrice';
import { ZhuanSuGiftMoneyItemUI } from './ui/ZhuanSuGiftMoneyItemUI';

/** One of the prices of a pack. */
export class ZhuanSuGiftMoneyItem extends ZhuanSuGiftMoneyItemUI {
  protected override onData(): void {
    this._num1.text = cashText(this.dataSource.rmb);
    this.imgMask.visible = !this.dataSource.canBuy;
  }
}
