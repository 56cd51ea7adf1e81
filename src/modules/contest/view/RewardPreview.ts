import { TimeUtil } from '#core/text/TimeUtil';
import { secondsToMidnight } from '../periods';
import { PlaceRewardItem } from './PlaceRewardItem';
import { RewardPreviewUI } from './ui/RewardPreviewUI';

const FIRST_SHOWN = 1;

/** What a contest pays each day and each week, and how long it is until then. */
export abstract class RewardPreview extends RewardPreviewUI {
  /** The two tabs have pictures for labels. It always opens on the second. */
  constructor(
    labelSkin: string,
    private readonly dailyTab: number,
  ) {
    super();
    this.list.cell = PlaceRewardItem;
    this.lblTime.format = seconds => `倒计时 ${TimeUtil.getTime13(seconds)}`;
    this.tab.labelSkin = labelSkin;
    this.tab.selectHandler = () => this.onTabChange();
    this.on('enter', this, this.#open);
  }

  /** Fills the list. */
  protected abstract showRewards(isDaily: boolean): void;

  protected secondsLeft(isDaily: boolean): number {
    return secondsToMidnight(TimeUtil.getServerDate(), !isDaily);
  }

  protected onTabChange(): void {
    const isDaily = this.tab.selectedIndex === this.dailyTab;
    this.lblTitle.text = `${isDaily ? '每日' : '每周'}奖励预览`;
    this.lblTime.countDown(this.secondsLeft(isDaily));
    this.showRewards(isDaily);
    this.list.scrollTo(0);
  }

  #open(): void {
    this.tab.intSelectIndex = FIRST_SHOWN;
    this.onTabChange();
  }
}
