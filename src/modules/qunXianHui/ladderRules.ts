import { lightGreen } from '#core/text/wording';
import { ItemConfig } from '#data/items/ItemConfig';
import type { RankReward } from '#data/progress/QunXianHuiConfig';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { ShowType, SWEEP } from '#modules/fight/FightResultVO';
import type { QxhMain_C, QxhRankingVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { stateOfGoal } from '#ui/rewards/RewardState';

/** The `type` of an entry that is a player, and of a fight that the role began. */
export const PLAYER = 1;
export const ATTACK = 1;

const SWEEPS = { least: 2, most: 5 };

export const ladderBase = () => QunXianHuiConfig.getInstance().qunxianBase;
export const ladderTicket = () => ItemConfig.getInstance().getItemVoByStr(ladderBase().fightConsume);

/** Robots have no details. */
export const idToLookAt = ({ type, userId }: { type: number; userId: string }) => (type === PLAYER ? userId : '');

export const byRanking = (entries: readonly QxhRankingVO[]) => [...entries].sort((a, b) => a.ranking - b.ranking);

/** How many sweeps the second button offers. */
export const sweepCount = (tickets: number) => Math.min(Math.max(tickets, SWEEPS.least), SWEEPS.most);

const lastPlaceOf = ({ rank }: RankReward) => rank.at(-1) ?? 0;

/** A best ranking of 0 is none. */
export function stateOfFirstReach(reward: RankReward, { topRanking, getIds }: QxhMain_C): number {
  return stateOfGoal(topRanking > 0 && topRanking <= lastPlaceOf(reward), getIds.includes(reward.id));
}

/** The place that brings the next reward. */
export function nextGoal(topRanking: number): number {
  const places = QunXianHuiConfig.getInstance().getRankRewards().map(lastPlaceOf);
  return places.filter(place => !topRanking || place < topRanking).at(-1) ?? places[0] ?? 0;
}

/** Sweeps end like a fight that was won. */
export function sweepResult(targetRank: QxhRankingVO, times: number): FightResultVO {
  const items = ItemConfig.getInstance().getItemVoList1(ladderBase().fightReward) ?? [];
  return {
    functionId: FunctionConst.FUNCTION_QUNXIANHUI,
    type: SWEEP,
    showType: ShowType.win,
    resultDes: `成功战胜对方${lightGreen(times)}次`,
    reward: items.map(({ tempId, num }) => ({ templateId: tempId, count: num * times, needNum: 0, bind: 0, rare: 0 })),
    targetRank,
  };
}
