import { RewardState } from '#ui/rewards/RewardState';
import { RewardItemUI } from './ui/RewardItemUI';

/** The reward for reaching some places for the first time. */
export class RewardItem extends RewardItemUI {
  protected override onData(): void {
    const { reward, state } = this.dataSource;
    this.place.show(reward.ranking);
    this.itemGrid.dataSource = reward.prop3Items;
    this.btnGet.visible = state === RewardState.CLAIMABLE;
    this.imgCompete.visible = state === RewardState.CLAIMED;
    this.imgUnreach.visible = state === RewardState.LOCKED;
  }
}
