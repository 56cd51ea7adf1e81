import type { LegionFightGiftVO } from '#proto';
import { Price } from '#ui/controls/PriceButton';
import { GiftKind, isSoldOut } from '../warRules';
import { LegionFightGiftItemUI } from './ui/LegionFightGiftItemUI';

function priceOf({ type, rmb }: LegionFightGiftVO): Price {
  if (type === GiftKind.VIDEO) return Price.video;
  if (type === GiftKind.DIAMONDS) return Price.money(rmb);
  return type === GiftKind.MONEY && rmb ? Price.cash(rmb) : { ...Price.free, label: '免 费' };
}

/** One of the war's daily packs. */
export class LegionFightGiftItem extends LegionFightGiftItemUI {
  protected override onData(): void {
    const gift = this.dataSource;
    const limit = `每日限购:${gift.num - gift.hasBuy}`;
    this.showPack({ title: gift.name, rewards: gift.reward, price: priceOf(gift), limit, isSoldOut: isSoldOut(gift) });
  }
}
