import { cashText } from '#data/bag/cashPrice';
import type { SpecialOfferGiftVO } from '#proto';
import { TeHuiTipPanelUI } from './ui/TeHuiTipPanelUI';

/** Reminds who buys one pack of what all of them would cost. */
export class TeHuiTipPanel extends TeHuiTipPanelUI {
  constructor(private readonly buy: (entry: SpecialOfferGiftVO) => void) {
    super();
  }

  showInfo(entry: SpecialOfferGiftVO, bundle: SpecialOfferGiftVO): void {
    this.txt_offer.text = `购买界面上所有礼包只需要${cashText(bundle.rmb)}元`;
    this.btn_one.label = cashText(entry.rmb);
    this.btn_all.label = cashText(bundle.rmb);
    this.btn_one.clickHandler = () => this.#answer(entry);
    this.btn_all.clickHandler = () => this.#answer(bundle);
  }

  #answer(entry: SpecialOfferGiftVO): void {
    this.close();
    this.buy(entry);
  }
}
