/*
 * Lists the rewards of one group, by score or by place, and sets the state of the claim button.
 * New data and a pick in the group chooser both end in #showGroup, which takes the matching rows
 * from the configuration. The pick is kept in #group across new data and is reset when the view is
 * entered.
 */
import { numbersOf, textOf } from '#core/resources/rows';
import { PlaceRewardItem } from '#modules/contest/view/PlaceRewardItem';
import type { PlaceReward } from '#modules/contest/view/ui/PlaceRewardItemUI';
import { RewardState } from '#ui/rewards/RewardState';
import type { RankGiftRow } from '../../LunDaoConfig';
import { LunDaoConfig } from '../../LunDaoConfig';
import { GroupChooser } from '../GroupChooser';
import { LunDaoRewardUI } from '../ui/reward/LunDaoRewardUI';

const BY_SCORE = 1;
const NO_UPPER_END = 99_999;
const LAST_MEDAL = 2;

/**
 * Score rows become a range: 100 and 500 read `100~500`, and an end of 99,999 or more reads as
 * open. Place rows use the last number alone: up to 2 it is passed on as a place, while 4 reads
 * `4强`.
 */
function rewardOf({ rankingType, rankingParm, rankingRew: items }: RankGiftRow): PlaceReward {
  const numbers = numbersOf(rankingParm);
  const last = numbers.at(-1) ?? 0;
  if (Number(rankingType) === BY_SCORE)
    return { items, words: `${numbers[0]}~${last >= NO_UPPER_END ? '以上' : last}` };
  return last <= LAST_MEDAL ? { items, places: last } : { items, words: `${last}强` };
}

/** What scores or places bring in a group. */
export class LunDaoReward extends LunDaoRewardUI {
  readonly #groups = new GroupChooser(this.cmbGroup, grade => this.#choose(numbersOf(grade)[0] ?? 0));
  /** That which the player has chosen. Without it his own is shown. */
  #group = 0;

  constructor() {
    super();
    this.list.cell = PlaceRewardItem;
    this.on('enter', this, this.#begin);
  }

  protected override onData(): void {
    const { type, rank, state } = this.dataSource;
    // For the score type, the field `rank` carries the player's score.
    this.lblMine.text = type === BY_SCORE ? `我的积分：${rank}` : `我的排名：${rank || '暂未上榜'}`;
    this.btnGet.visible = state !== RewardState.CLAIMED;
    this.btnGet.disabled = state === RewardState.LOCKED;
    this.#showGroup();
  }

  /**
   * Without a group it stores 0, which hands the display back to the player's own group.
   */
  #begin(group = 0): void {
    this.#group = group;
    this.list.scrollTo(0);
  }

  #choose(group: number): void {
    this.#begin(group);
    this.#showGroup();
  }

  #showGroup(): void {
    const { type, groups } = this.dataSource;
    const group = this.#group || this.dataSource.group;
    const config = LunDaoConfig.getInstance();
    const stages = config.gradeOf(config.groupName(group));
    // Gift rows are matched by the text of their grade, not by group number, so both texts must be
    // written alike or the list stays empty.
    const rows = config.getRankGiftData(type).filter(({ grade }) => textOf(grade) === stages);
    this.#groups.show({ groups, group });
    this.list.array = rows.map(rewardOf);
  }
}
