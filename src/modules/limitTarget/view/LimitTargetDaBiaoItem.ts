import { ClipUtil } from '#ui/controls/ClipUtil';
import { RewardCell } from '#ui/rewards/RewardCell';
import { LimitTargetDaBiaoItemUI } from './ui/LimitTargetDaBiaoItemUI';

/** From the other side of the row. */
const BESIDE_BAR = 364;
const SWAY = 30;

/** A threshold with its piece of the bar. The rewards stand left and right by turns. */
export class LimitTargetDaBiaoItem extends LimitTargetDaBiaoItemUI {
  readonly #cells: RewardCell[] = [];

  protected override onData(): void {
    const { index, isHighest, label, isReached, lower, upper } = this.dataSource;
    this.txt_goal.text = label;
    this.imgCircle.skin = `limitTarget/img_d${isReached ? 2 : 1}.png`;
    this.boxStart.visible = index === 0;
    this.upperGround.visible = !isHighest;
    ClipUtil.setRectMask(this.upperFill, this.upperFill, upper, 'bottom');
    ClipUtil.setRectMask(this.lowerFill, this.lowerFill, lower, 'bottom');
    this.rewards.left = index % 2 ? BESIDE_BAR : undefined;
    this.rewards.right = index % 2 ? undefined : BESIDE_BAR;
    this.#showRewards();
  }

  #showRewards(): void {
    const { vo, state } = this.dataSource;
    this.rewards.removeChildren();
    for (const [place, item] of vo.rewards.entries()) {
      const cell = (this.#cells[place] ??= Object.assign(new RewardCell(), { sway: SWAY }));
      this.rewards.addChild(cell).show(item, state);
    }
  }
}
