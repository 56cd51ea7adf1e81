import { isSoldOut, priceOf } from '../../offer/packRules';
import { SuperGiftItemUI } from './ui/SuperGiftItemUI';

/** A pack, and how many of it are left today. */
export class SuperGiftItem extends SuperGiftItemUI {
  constructor() {
    super();
    // The strip lies between the row's ground and its name.
    this.setChildIndex(this.imgStrip, 1);
  }

  protected override onData(): void {
    const pack = this.dataSource;
    const limit = `每日限购:${pack.quota - pack.num}`;
    this.showPack({ title: pack.name, rewards: pack.reward, price: priceOf(pack), limit, isSoldOut: isSoldOut(pack) });
  }
}
