import type { TrialAchievementRow } from '#data/guild/LegionConfig';
import { data, layoutOf } from '#engine';
import { TaskRow } from '#ui/rewards/TaskRow';

export interface Achievement extends TrialAchievementRow {
  /** The player's damage, up to what it takes. */
  readonly value: number;
  /** A `RewardState`. */
  readonly state: number;
}

export class AchievementItemUI extends layoutOf(TaskRow)({ width: 574 }, data<Achievement>()) {}
