import { Price } from '#ui/controls/PriceButton';
import { TeHuiItemUI } from './ui/TeHuiItemUI';

/** One pack of the offer. */
export class TeHuiItem extends TeHuiItemUI {
  constructor() {
    super();
    this.imgSoldOut.skin = 'common/img_hasBuy.png';
  }

  protected override onData(): void {
    const { name, reward, rmb, isBuy } = this.dataSource;
    this.showPack({ title: name, rewards: reward, price: Price.cash(rmb), isSoldOut: isBuy === 1 });
  }
}
