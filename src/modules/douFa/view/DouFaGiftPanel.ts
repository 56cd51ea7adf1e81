import { TimeUtil } from '#core/text/TimeUtil';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { RewardPreview } from '#modules/contest/view/RewardPreview';

/** The duel is settled so long after midnight. */
const SETTLING_SECONDS = 60;

/** What the places of the duel get. */
export class DouFaGiftPanel extends RewardPreview {
  constructor() {
    super('douFa/lab1.png,douFa/lab2.png', 1);
    this.lblTime.format = seconds => `倒计时：${TimeUtil.getTime9(seconds)}`;
    this.lblTime.endHandler = () => this.onTabChange();
  }

  protected override secondsLeft(isDaily: boolean): number {
    return super.secondsLeft(isDaily) + SETTLING_SECONDS;
  }

  protected override showRewards(isDaily: boolean): void {
    this.list.array = DouFaConfig.getInstance().rankDic.map(({ ranking, prop, prop2 }) => ({
      places: ranking,
      items: ItemConfig.getInstance().getItemVoList1(isDaily ? prop : prop2),
    }));
  }
}
