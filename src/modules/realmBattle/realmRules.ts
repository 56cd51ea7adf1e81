import { entriesOf } from '#core/resources/rows';
import { TongJingConfig } from '#data/contests/TongJingConfig';
import type { RealmBattleMain_C, RealmBattleVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';

/** In this group all three bodies fight. */
export const HIGHEST_GROUP = 6;
export const GROUPS = [1, 2, 3, 4, 5, HIGHEST_GROUP];
/** The values of `zan`. With any other, homage is still to be paid. */
export const Homage = { NO_LIST: 0, PAID: 1 };
export const TASK_WINDOW = 7060503;

export const realmBase = () => TongJingConfig.getInstance().realmBattleBase;
export const emblemOf = (group: number) => `realmBattle/img_${group}.png`;

/** Most players of this contest are of other servers. */
export const idAcrossServers = (userId: string) => (GlobalFlags.crossLookOther ? userId : '');

/** The diamonds that the next paid refresh costs. Without a price there is no refresh left, not even a free one. */
export function nextRefreshPrice({ buyRefresh }: RealmBattleMain_C): number | undefined {
  const price = entriesOf(realmBase().payResetNum)[buyRefresh]?.[1];
  return price === undefined ? undefined : Number(price);
}

/** A rival, with the score that a win over him brings. */
export interface Rival {
  readonly vo: RealmBattleVO;
  readonly winScore: number;
}

const SCORED_BY_POSITION = 3;

export function rivalsOf({ clist }: RealmBattleMain_C): Rival[] {
  const { winScore } = TongJingConfig.getInstance();
  return clist.map((vo, index) => ({
    vo,
    winScore: index < SCORED_BY_POSITION ? (winScore.get(index + 1) ?? 0) : vo.score,
  }));
}
