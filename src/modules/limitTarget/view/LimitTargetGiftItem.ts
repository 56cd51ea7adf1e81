import { green, red } from '#core/text/wording';
import { Price } from '#ui/controls/PriceButton';
import { isFree } from '../targetRules';
import { LimitTargetGiftItemUI } from './ui/LimitTargetGiftItemUI';

/** A gift of an event, and how many of it are left today. */
export class LimitTargetGiftItem extends LimitTargetGiftItemUI {
  constructor() {
    super();
    // Below the count, which stays.
    Object.assign(this.imgSoldOut, { skin: 'limitTarget/img_ygm.png', right: 38, centerY: 24 });
  }

  protected override onData(): void {
    const gift = this.dataSource;
    const { name: title, rewards, rmb, remainNum } = gift;
    const isSoldOut = remainNum <= 0;
    this.showPack({ title, rewards, price: isFree(gift) ? { label: '免 费' } : Price.cash(rmb), isSoldOut });
    this.txt_limit.text = `每日限购:${(isSoldOut ? red : green)(remainNum)}`;
  }
}
