import { TimeUtil } from '#core/text/TimeUtil';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { DoufaRankingVO } from '#proto';

const WHOLE = 10_000;
const CRUSH_LEVEL = 10;
const PODIUM = 3;
const LEAST_ROWS = 6;

/** A place of the ranking. Nobody holds one without a `userId`. */
export type DuelPlace = Partial<DoufaRankingVO> & { readonly ranking: number };

export const isHeld = (place: DuelPlace) => Object.hasOwn(place, 'userId');

export const fightItem = () => ItemConfig.getInstance().getItemVoByStr(DouFaConfig.getInstance().obj.fightConsume);
export const refreshItem = () => ItemConfig.getInstance().getItemVoByStr(DouFaConfig.getInstance().obj.refreshConsume);
export const heldOf = ({ tempId }: ItemVO) => ItemConfig.getNumByTempId(tempId, true);

/** Whether the role is so much stronger that the fight is offered as a sure thing. */
export function crushes(rivalPower: number): boolean {
  const { power, level } = GameData.roleVO;
  return level >= CRUSH_LEVEL && (power - rivalPower) / rivalPower >= DouFaConfig.getInstance().obj.cond / WHOLE;
}

/** The places below the podium. Empty ones fill a short list. */
export function placesBelowPodium(ranking: readonly DoufaRankingVO[]): DuelPlace[] {
  const places: DuelPlace[] = ranking.filter(place => place.ranking > PODIUM);
  while (places.length < LEAST_ROWS) places.push({ ranking: PODIUM + 1 + places.length });
  return places;
}

/** When a fight took place. */
export function logTimeText(then: Date, now: Date): string {
  const daysAgo = TimeUtil.getDateGapDay(then.getTime(), now.getTime()) - 1;
  if (daysAgo > 0) return daysAgo === 1 ? '昨天' : '前天';
  return [then.getHours(), then.getMinutes()].map(figure => `${figure}`.padStart(2, '0')).join(':');
}
