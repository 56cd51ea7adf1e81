import { image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import type { ItemsLike } from '#ui/items/ItemGridHBox';
import { claimButtons, showClaim } from './claimButtons';
import { RewardState } from './RewardState';
import { rowItems, rowTitle } from './rowParts';

export interface TaskLook {
  /** Rich text. */
  readonly title: string;
  readonly rewards: ItemsLike;
  readonly done: number;
  readonly needed: number;
  /** A `RewardState`. */
  readonly state: number;
}

/** A task in a list: what it asks and gives, how far it is, and what the player can do. A base for rows' layouts. */
export class TaskRow extends layout(
  { width: 574, height: 140 },
  image('bg', look.row),
  ...rowTitle,
  rowItems,
  goalBar('bar', { right: 20, y: 24, width: 142 }),
  claimButtons({ right: 20, y: 64 }),
) {
  /** Pictures of the feature's own, in place of those that all rows share. */
  set groundSkin(skin: string) {
    this.bg.skin = skin;
  }
  set stampSkin(skin: string) {
    this.imgClaimed.skin = skin;
  }

  showTask({ title, rewards, done, needed, state }: TaskLook): void {
    const isClaimed = state === RewardState.CLAIMED;
    this.txt_title.text = title;
    this.itemBox.showGou = isClaimed;
    this.itemBox.dataSource = rewards;
    this.bar.show(done, needed);
    this.bar.visible = !isClaimed;
    showClaim(this, state);
  }
}
