import { DispatchManager } from '#core/schedule/DispatchManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { OptionalPropItemUI } from './ui/OptionalPropItemUI';

/** Raised when the player has chosen more or less of something. */
export const CHOICE_CHANGED = 'BagOptionalPropChange';

/** One of the things that a gift offers, with how many the player takes of it. */
export class OptionalPropItem extends OptionalPropItemUI {
  constructor() {
    super();
    this.btnDel.clickHandler = () => this.#change(-1);
    this.btnAdd.clickHandler = () => this.#change(1);
    this.btnmin.clickHandler = () => this.#change(Number.NEGATIVE_INFINITY);
    this.btnmax.clickHandler = () => this.#change(Number.POSITIVE_INFINITY);
  }

  protected override onData(): void {
    const option = this.dataSource;
    this.item.dataSource = ItemConfig.getInstance().getItemGridVO(option, 2);
    this.lblName.text = option.name;
    ItemConfig.colorName(this.lblName, option.quality);
    this.txtNum.text = option.needNum;
  }

  /** No more than the free choices, and no less than none. */
  #change(wanted: number): void {
    const option = this.dataSource;
    const free = ItemConfig.currOptionalTotal - ItemConfig.currOptionalUse;
    const change = Math.max(-option.needNum, Math.min(wanted, free));
    option.needNum += change;
    ItemConfig.currOptionalUse += change;
    this.txtNum.text = option.needNum;
    DispatchManager.dispatchEvent(CHOICE_CHANGED);
  }
}
