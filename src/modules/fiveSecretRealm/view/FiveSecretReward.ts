import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import { inClaimOrder, stateOfGoal } from '#ui/rewards/RewardState';
import type { FiveSecretRealmModule } from '../FiveSecretRealmModule';
import { FiveSecretRewardItem } from './FiveSecretRewardItem';
import { FiveSecretRewardUI } from './ui/FiveSecretRewardUI';

/** The rewards for clearing floors. */
export class FiveSecretReward extends FiveSecretRewardUI {
  constructor(module: FiveSecretRealmModule) {
    super();
    this.list.cell = FiveSecretRewardItem;
    this.list.onButton(
      row => row.btn_get,
      ({ floor }) => module.claim(floor.id),
    );
    this.list.onButton(
      row => row.btn_go,
      () => module.pointToFight(),
    );
  }

  showInfo(): void {
    const config = WuxinCopyConfig.getInstance();
    const { gkId = 0, getIds } = config.main_C ?? {};
    const rewards = config
      .getChapterRewards()
      .map(floor => ({ floor, state: stateOfGoal(floor.id <= gkId, !!getIds?.includes(floor.id)) }));
    this.list.array = inClaimOrder(rewards, ({ state }) => state);
  }
}
