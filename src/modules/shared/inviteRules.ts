import { stateOfGoal } from '#ui/rewards/RewardState';
import type { InviteRow } from './InviteConfig';

export const CLAIMED = 1;
const BY_LEVEL = 1;

/** A `RewardState`. */
export const stateOf = ({ currPeople, peopleCond, state }: InviteRow) =>
  stateOfGoal(currPeople >= peopleCond, state === CLAIMED);

export function conditionOf({ condType, peopleCond, parmCond }: InviteRow): string {
  return `邀请${peopleCond}名新用户并${condType === BY_LEVEL ? `达到${parmCond}级` : '充值'}`;
}
