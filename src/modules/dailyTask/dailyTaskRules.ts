import type { DailyTasksGet_C, DailyTasksMain_C } from '#proto';
import { MissionStatus } from '#tables/Enumerations';
import { RewardState } from '#ui/rewards/RewardState';

/** The types of `DailyTasksGet_S`. */
export const ClaimType = { CHESTS: 0, TASKS: 1 };

const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;

/** A claim takes all of its kind that can be claimed, and the points of tasks may open chests. */
export function applyClaim(day: DailyTasksMain_C, { type, activation }: DailyTasksGet_C): void {
  day.activation = activation;
  if (type === ClaimType.CHESTS) {
    for (const chest of day.aList) if (chest.state === CLAIMABLE) chest.state = CLAIMED;
    return;
  }
  for (const task of day.mvos) if (task.status === MissionStatus.COMPLETE) task.status = MissionStatus.DELIVERY;
  for (const chest of day.aList) if (chest.state === LOCKED && chest.activation <= activation) chest.state = CLAIMABLE;
}
