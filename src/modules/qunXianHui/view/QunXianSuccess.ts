import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { stateOfFirstReach } from '../ladderRules';
import type { QunXianHuiModule } from '../QunXianHuiModule';
import { RewardItem } from './RewardItem';
import { QunXianSuccessUI } from './ui/QunXianSuccessUI';

/** The rewards for the best place that the role has ever had. */
export class QunXianSuccess extends QunXianSuccessUI {
  constructor(module: QunXianHuiModule) {
    super();
    this.list.cell = RewardItem;
    this.list.onButton(
      row => row.btnGet,
      ({ reward }) => module.claim(reward),
    );
  }

  protected override onData(): void {
    const rewards = QunXianHuiConfig.getInstance().getRankRewards();
    this.list.array = rewards.map(reward => ({ reward, state: stateOfFirstReach(reward, this.dataSource) }));
  }
}
