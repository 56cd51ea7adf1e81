import { TimeUtil } from '#core/text/TimeUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { ShopCoinItem } from '../../shop/view/ShopCoinItem';
import { SuperGiftItem } from './SuperGiftItem';
import type { DailyPack } from './ui/SuperGiftItemUI';
import { SuperGiftUI } from './ui/SuperGiftUI';

/** The player's diamonds, the packs, and the time until they begin anew. */
export class SuperGift extends SuperGiftUI {
  readonly purse = this.addChild(Object.assign(new ShopCoinItem(), { right: 10, y: 116 }));

  constructor(take: (pack: DailyPack) => void) {
    super();
    this.list.cell = SuperGiftItem;
    this.list.hold(({ id }) => id);
    this.list.onButton(row => row.btn_buy, take);
    this.txt_time.format = seconds => `距离刷新时间：${TimeUtil.getTime0(seconds)}`;
  }

  protected override onData(): void {
    this.purse.dataSource = { coinType: MoneyType.diamonds, exchange: 0 };
    this.list.array = this.dataSource.packs;
    this.txt_time.countTo(this.dataSource.endTime);
  }
}
