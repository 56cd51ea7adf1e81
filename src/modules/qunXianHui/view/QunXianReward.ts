import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { RewardPreview } from '#modules/contest/view/RewardPreview';

/** What the places of the ladder get. */
export class QunXianReward extends RewardPreview {
  constructor() {
    super('qunXianHui/lab1.png,qunXianHui/lab2.png', 1);
  }

  protected override showRewards(isDaily: boolean): void {
    const rewards = QunXianHuiConfig.getInstance().getRankRewards();
    this.list.array = rewards.map(({ ranking, propItems, prop2Items }) => ({
      places: ranking,
      medalsForRanges: true,
      items: isDaily ? propItems : prop2Items,
    }));
  }
}
