import { lightGreen, red } from '#core/text/wording';
import type { LegionFightGiftVO, LegionFightSuccessVO } from '#proto';
import { RewardState, stateOfGoal } from '#ui/rewards/RewardState';

export const Phase = { SIGN_UP: 1, ATTACK: 2, REWARD: 3, OVER: 4 } as const;

/** The two tabs of the side windows. Of the records, the first is the bulletin of all guilds. */
export const Side = { PERSON: 1, GUILD: 2 } as const;

export const GiftKind = { FREE: 1, MONEY: 2, DIAMONDS: 3, VIDEO: 4 } as const;

/** The rounds of a war's fight. */
export const ROUNDS = 15;

export const signed = (change: number) => (change < 0 ? red(change) : lightGreen(`+${change}`));

/** Hundredths of a percent, cut to one decimal. */
export const percentOf = (value: number) => `${Math.trunc(value / 10) / 10}%`;

/** From 0 to 1. Without a maximum it is empty. */
export const shareOf = (value: string | number, most: string | number) =>
  Number(most) > 0 ? Math.min(Math.max(Number(value) / Number(most), 0), 1) : 0;

/** The war names a flag by its picture. */
export const flagOf = (flag: number) => (flag ? `res/ui/legion/flag/img_flag${flag}.png` : '');

export const isSoldOut = ({ hasBuy, num }: LegionFightGiftVO) => hasBuy >= num;

export const stateOfSuccess = ({ count, max, state }: LegionFightSuccessVO) =>
  stateOfGoal(count >= max, state === RewardState.CLAIMED);
