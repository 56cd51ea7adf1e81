import { RewardState } from '#ui/rewards/RewardState';
import { LegionXieLiItemUI } from './ui/LegionXieLiItemUI';

/** A number of members to reach, and its reward. */
export class LegionXieLiItem extends LegionXieLiItemUI {
  protected override onData(): void {
    const { askNum, num, reward, state } = this.dataSource;
    this.showTask({ title: `帮派互助人数达到${askNum}`, rewards: reward, done: num, needed: askNum, state });
    this.bar.show(num, askNum, `${num}/${askNum}`);
    this.btn_go.visible = false;
    this.txt_wdc.visible = state === RewardState.LOCKED;
  }
}
