import { TimeUtil } from '#core/text/TimeUtil';
import { Price } from '#ui/controls/PriceButton';
import type { ToadBlessingModule } from '../ToadBlessingModule';
import { ToadBlessingItem } from './ToadBlessingItem';
import { ToadBlessingUI } from './ui/ToadBlessingUI';

/** The days of the toad's blessing, under the offer of their second rewards. */
export class ToadBlessing extends ToadBlessingUI {
  constructor(module: ToadBlessingModule) {
    super();
    this.list.cell = ToadBlessingItem;
    this.list.onButton(
      row => row.btnGet,
      ({ day }) => module.sign(day),
    );
    this.list.onButton(
      row => row.btnQiandao,
      ({ day }) => module.sign(day),
    );
    this.btnRecharge.clickHandler = () => module.buy();
  }

  protected override onData(): void {
    const { time, price, isBuy, vos } = this.dataSource;
    this.lblTime.text = `${TimeUtil.getTime10(time)}活动重置`;
    this.btnRecharge.showPrice(Price.cash(price));
    this.btnRecharge.visible = !isBuy;
    this.iconBuy.visible = !!isBuy;
    this.list.array = vos.map(day => ({ day, isBought: !!isBuy }));
  }
}
