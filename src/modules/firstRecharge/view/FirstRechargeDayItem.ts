import { RewardState } from '#ui/rewards/RewardState';
import { FirstRechargeDayItemUI } from './ui/FirstRechargeDayItemUI';

const CELL = 84;
/** Room for three cells. More of them scroll. */
const MOST_WIDTH = 263;

/** What a tier pays on one day. */
export class FirstRechargeDayItem extends FirstRechargeDayItemUI {
  protected override onData(): void {
    const { day, reward, state } = this.dataSource;
    const { itemBox } = this;
    this.imgDay.skin = `firstRecharge/img_day${day}.png`;
    itemBox.width = Math.min(Math.max(0, reward.length * (CELL + itemBox.space) - itemBox.space), MOST_WIDTH);
    itemBox.rotationEff = state === RewardState.CLAIMABLE;
    itemBox.showGou = state === RewardState.CLAIMED;
    itemBox.dataSource = reward;
  }
}
