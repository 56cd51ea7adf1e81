import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import { GuideID } from '#data/progress/GuideID';
import { BuyCountSetUI } from '#modules/common/view/ui/BuyCountSetUI';
import { followBag } from '#ui/items/followBag';
import { confirmCount } from '../confirmCount';
import { currencyOf, ownedOf, piecesOf, rangeOf, termsOf } from '../countRules';

/** Lets the player choose how many goods or attempts to buy, or how many items to use. */
export class BuyCountPanel extends BuyCountSetUI {
  constructor() {
    super();
    this.slider.changeHandler = count => this.#change(count);
    this.btnLess.clickHandler = () => this.#step(-1);
    this.btnMore.clickHandler = () => this.#step(1);
    this.btnBuy.clickHandler = () => confirmCount(this.dataSource, this.slider.value);
    GuideID.regiestUI(GuideID.ID88, this.btnBuy);
    // Who lacks the money can top it up from here, and then afford more.
    followBag(this, () => this.#showRange(this.slider.value));
  }

  protected override onData(): void {
    const item = this.dataSource;
    const { start } = rangeOf(item);
    this.lblName.text = item.name;
    ItemConfig.colorName(this.lblName, item.quality);
    this.txtDesc.text = item.describe;
    this.lblLimit.text = item.fromType === ItemSource.ATTEMPTS ? `购买上限:${item.needNum}` : '';
    this.btnBuy.label = this.#isUsing ? '使 用' : '购 买';
    this.cost.visible = !this.#isUsing;
    this.#showRange(start);
    if (this.#isUsing) this.lblCount.text = `数量:${start}`;
  }

  #showRange(count: number): void {
    const item = this.dataSource;
    const { most } = rangeOf(item);
    this.lblOwn.text = `拥有:${ownedOf(item)}`;
    Object.assign(this.slider, { disabled: most === 0, max: most, value: Math.min(count, most) });
  }

  get #isUsing(): boolean {
    return this.dataSource.fromType === ItemSource.USE;
  }

  #step(by: number): void {
    const { value, max } = this.slider;
    if (value + by >= 1 && value + by <= max) this.slider.value = value + by;
  }

  #change(count: number): void {
    if (count < 1 && this.slider.max >= 1) this.slider.value = 1;
    else this.#showCount(count);
  }

  #showCount(count: number): void {
    const item = this.dataSource;
    const terms = termsOf(item);
    this.lblCount.text = `数量：${count}`;
    this.item.showItem(item, { num: piecesOf(item, count) });
    this.btnLess.disabled = count <= 1;
    this.btnMore.disabled = count >= this.slider.max;
    if (!this.#isUsing) this.cost.showCost(currencyOf(terms), terms.price * count);
  }
}
