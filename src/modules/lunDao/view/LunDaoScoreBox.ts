/*
 * Shows the player's own data from `GameData` and a track of at most six rewards, whose states
 * follow from the score and the list of claimed ids. Claiming is left to the page, which sets
 * `track.claimHandler`.
 */
import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import type { LunDaoMain_C } from '#proto';
import { stateOfGoal } from '#ui/rewards/RewardState';
import type { PointGiftRow } from '../LunDaoConfig';
import { LunDaoConfig } from '../LunDaoConfig';
import { LunDaoScoreBoxUI } from './ui/LunDaoScoreBoxUI';

const MOST_REWARDS = 6;

/** The role with its score, and the rewards that the score reaches. */
export class LunDaoScoreBox extends LunDaoScoreBoxUI {
  #giftData: readonly PointGiftRow[] | undefined;

  showInfo({ point, getList }: LunDaoMain_C): void {
    const { name, power, head, frame, headGrade: grade } = GameData.roleVO;
    this.#giftData ??= LunDaoConfig.getInstance().getPointGifts().slice(0, MOST_REWARDS);
    const steps = this.#giftData.map(({ id, score, scoreRew }) => {
      // With a score of 120, a reward at 100 counts as reached; its id in `getList` marks it as
      // claimed.
      return { goal: Number(score), item: scoreRew, state: stateOfGoal(point >= score, getList.includes(id)) };
    });
    this.head.show({ head, frame, grade });
    this.txt_name.text = name;
    this.power.text = inUnits(power);
    this.txt_point.text = `论道积分:${point}`;
    this.track.show(steps, point);
  }
}
