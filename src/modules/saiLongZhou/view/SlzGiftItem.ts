import { priceOfPack } from '#ui/rewards/DailyPackRow';
import { isUsedUp } from '../raceRules';
import { SlzGiftItemUI } from './ui/SlzListPanelUI';

/** A pack. With a quota of 0 it is sold out. */
export class SlzGiftItem extends SlzGiftItemUI {
  protected override onData(): void {
    const pack = this.dataSource;
    this.showPack({
      title: pack.name,
      rewards: pack.reward,
      price: priceOfPack(pack),
      limit: `每日限购:${pack.quota - pack.num}`,
      isSoldOut: isUsedUp(pack),
    });
  }
}
