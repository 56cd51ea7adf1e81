import { ConvertUtil } from '#core/text/ConvertUtil';
import { image, label, layout, part } from '#engine';
import type { ItemLike } from '#ui/items/ItemGrid';
import { RewardCell } from './RewardCell';

export interface TrackStep {
  /** The points that it takes. */
  readonly goal: number;
  /** A `RewardState`. */
  readonly state: number;
  readonly item?: ItemLike;
  /** A picture in place of the item. */
  readonly chest?: string;
}

/** One reward of a track, above its place on the bar. */
export class TrackStop extends layout(
  { width: 90, height: 124, anchorX: 0.5, mouseThrough: true },
  part(RewardCell)('reward', { type: 6, sway: 30, centerX: 0, y: 12 }),
  image('imgGoal', { skin: 'common/img_numBg3.png', sizeGrid: '0,16,0,16', centerX: 0, y: 93, height: 29 }),
  label('txt_goal', { centerX: 0, y: 96, fontSize: 19 }),
) {
  show({ goal, state, item, chest }: TrackStep, isReached: boolean): void {
    if (chest) this.reward.showChest(chest, state);
    else this.reward.show(item, state);
    this.txt_goal.text = ConvertUtil.tranWanAndYi(goal);
    this.txt_goal.color = isReached ? '#ffe08a' : '#fbf9fa';
    this.imgGoal.width = Math.max(this.txt_goal.textWidth + 24, 52);
  }
}
