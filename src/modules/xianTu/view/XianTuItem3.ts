import { Price } from '#ui/controls/PriceButton';
import { XianTuItem3UI } from './ui/XianTuItem3UI';

const PackState = { ON_SALE: 0, BOUGHT: 2 };

/** A pack that is sold once for money. */
export class XianTuItem3 extends XianTuItem3UI {
  protected override onData(): void {
    const { name, discount, reward, rmb, state } = this.dataSource;
    this.txt_name.text = name;
    this.txt_discount.text = `${discount}%`;
    this.itemBox.dataSource = reward;
    this.btn_buy.showPrice(Price.cash(rmb));
    this.btn_buy.visible = state === PackState.ON_SALE;
    this.imgBought.visible = state === PackState.BOUGHT;
  }
}
