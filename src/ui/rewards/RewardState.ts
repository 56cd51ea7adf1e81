import { MissionStatus } from '#tables/Enumerations';

/** How far the player is with a reward. Most messages use the same numbers. */
export const RewardState = { LOCKED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;

/** Of a task with this `MissionStatus`. */
export function stateOfTask(status: number): number {
  if (status === MissionStatus.DELIVERY) return CLAIMED;
  return status === MissionStatus.COMPLETE ? CLAIMABLE : LOCKED;
}

/** Of a goal, where the server only says what has been claimed. */
export function stateOfGoal(isReached: boolean, isClaimed: boolean): number {
  if (isClaimed) return CLAIMED;
  return isReached ? CLAIMABLE : LOCKED;
}

const rankOf = (state: number) => (state === CLAIMABLE ? 0 : state === CLAIMED ? 2 : 1);

/** A new list: what can be claimed, what is still open, what has been claimed; each in the order that it had. */
export function inClaimOrder<Row>(rows: readonly Row[], stateOf: (row: Row) => number): Row[] {
  return [...rows].sort((a, b) => rankOf(stateOf(a)) - rankOf(stateOf(b)));
}
