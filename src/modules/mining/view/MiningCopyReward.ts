import { MiningConfig } from '#data/contests/MiningConfig';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { stateOfGoal } from '#ui/rewards/RewardState';
import { claimedLast, type StageGiftRow } from '#ui/rewards/StageGiftRow';
import type { MiningSiteModule } from '../MiningSiteModule';
import { MiningCopyRewardUI } from './ui/MiningCopyRewardUI';

/** The rewards for clearing stages. */
export class MiningCopyReward extends MiningCopyRewardUI {
  constructor(module: MiningSiteModule) {
    super();
    this._list.onButton(
      row => row.btn_get,
      ({ id }) => module.claim(id),
    );
    this._list.renderHandler = (row: StageGiftRow) => RedPointUtil.showRedOn(row.btn_get, !row.btn_get.disabled);
  }

  showInfo(): void {
    const { copys, mainMesg } = MiningConfig.getInstance();
    const gifts = copys.flatMap(({ id, mapId, nume, checkpoint2: rewards }) => {
      if (!rewards || !mainMesg) return [];
      // The server lists those that are still to be had.
      const isDue = mainMesg.getIds.includes(id);
      return { id, mapId, nume, rewards, state: stateOfGoal(id < mainMesg.fbId, id < mainMesg.fbId && !isDue) };
    });
    this._list.array = claimedLast(gifts);
  }
}
