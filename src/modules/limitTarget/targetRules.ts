import { NumberUtil } from '#core/text/NumberUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { LimitReachDataVO, LimitReachGiftVO, LimitReachTypeData_C, LimitReachTypeVO } from '#proto';
import { RewardState, stateOfGoal } from '#ui/rewards/RewardState';
import { PersonRankType } from '../common/PersonRankType';

/** An event of the list, and when it ends, in seconds. */
export interface TargetEvent {
  readonly vo: LimitReachTypeVO;
  readonly endTime: number;
}

/** A threshold on the ladder. The shares tell how full the bar is below and above it. */
export interface Rung {
  readonly vo: LimitReachDataVO;
  /** From below. */
  readonly index: number;
  readonly isHighest: boolean;
  readonly label: string;
  readonly isReached: boolean;
  /** A `RewardState`. */
  readonly state: number;
  readonly lower: number;
  readonly upper: number;
}

const FREE = 1;

/** An event ends at the midnight of its last day. */
export function eventOf(vo: LimitReachTypeVO): TargetEvent {
  const now = TimeUtil.getServerDate();
  const daysLeft = vo.openDay + vo.duration - vo.day;
  return { vo, endTime: new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysLeft).getTime() / 1000 };
}

export const progressName = (type: number) => PersonRankType.getInstance().getProgName(type) ?? '';

/** A progress as events of a type write it. */
export const progressText = (type: number, value: number | string) =>
  PersonRankType.getInstance().getHandler(type)?.(value) ?? `${value}`;

/** What it takes to reach the first, second and third place. */
export const conditionsOf = ({ type, rankRewards }: LimitReachTypeData_C) =>
  rankRewards.slice(0, 3).map(({ condition }) => progressName(type) + progressText(type, condition));

/** The lowest first. Between two thresholds each has half of the bar. */
export function rungsOf({ type, list, tnum }: Pick<LimitReachTypeData_C, 'type' | 'list' | 'tnum'>): Rung[] {
  const share = (from: number, to: number) => NumberUtil.format0_1((tnum - from) / (to - from));
  return list.map((vo, index) => {
    const [below, above] = [list[index - 1], list[index + 1]];
    const isReached = tnum >= vo.num;
    return {
      vo,
      index,
      isHighest: !above,
      label: progressText(type, vo.num),
      isReached,
      state: stateOfGoal(isReached, vo.state !== 0),
      lower: isReached ? 1 : share(below ? (below.num + vo.num) / 2 : 0, vo.num),
      upper: above ? share(vo.num, (vo.num + above.num) / 2) : 0,
    };
  });
}

/** Counted from the top: the row above the highest rung that is or was claimable. */
export function firstRungInSight(rungs: readonly Rung[]): number {
  const highest = Math.max(0, ...rungs.filter(({ state }) => state !== RewardState.LOCKED).map(({ index }) => index));
  return Math.max(0, rungs.length - highest - 2);
}

export const isFree = ({ type }: LimitReachGiftVO) => type === FREE;

/** A new list: paid gifts, free gifts, and those of which none is left. */
export function giftsInOrder(gifts: readonly LimitReachGiftVO[]): LimitReachGiftVO[] {
  const rankOf = ({ remainNum, type }: LimitReachGiftVO) => (remainNum > 0 ? Number(type !== 0) : 2);
  return [...gifts].sort((a, b) => rankOf(a) - rankOf(b));
}
