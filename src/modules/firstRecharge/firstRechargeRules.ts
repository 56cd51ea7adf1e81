import { GameData } from '#data/GameData';
import { FirstRechargeConfig, type FirstRechargeRow } from '#data/progress/FirstRechargeConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { TaskConfig } from '#data/progress/TaskConfig';
import type { FirstRechargeMain_C, FirstRechargeVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { RewardState } from '#ui/rewards/RewardState';

/** A tier as the table and the server know it. */
export interface Tier {
  readonly row: FirstRechargeRow;
  readonly vo: FirstRechargeVO;
}

/** The kind of open rule that asks for a main task. */
const BY_TASK = 2;
const FAR_AWAY = 9999;

export const isBought = ({ vo }: Tier) => vo.state !== 0;
export const canClaim = ({ vo }: Tier) => vo.reward.some(({ state }) => state === RewardState.CLAIMABLE);
export const isUsedUp = ({ vo }: Tier) => vo.reward.every(({ state }) => state === RewardState.CLAIMED);

/** Those that both know, in the order of their tabs. */
export function tiersOf({ RechargeVO }: FirstRechargeMain_C): Tier[] {
  const rows = [...FirstRechargeConfig.getInstance().list].sort((a, b) => a.order - b.order);
  return rows.flatMap(row => {
    const vo = RechargeVO.find(({ id }) => id === row.giftPackId);
    return vo ? { row, vo } : [];
  });
}

/** The first tier with something to claim, or to buy. */
export function tabToShow(tiers: readonly Tier[]): number {
  return [tiers.findIndex(canClaim), tiers.findIndex(tier => !isBought(tier))].find(place => place >= 0) ?? 0;
}

/** Another tier has to be bought first. */
export const isLocked = ({ row }: Tier, tiers: readonly Tier[]) =>
  tiers.some(other => other.vo.id === Number(row.unlock) && !isBought(other));

/** What a tier shows to the role's job. */
export function previewOf({ showResId }: FirstRechargeRow): { id: number; kind: number } {
  const pairs = `${showResId ?? ''}`.split('|');
  const [id = 0, kind = 0] = (pairs[GameData.roleVO.job - 1] ?? pairs[0]!).split(',').map(Number);
  return { id, kind };
}

/** How many main tasks lie between the player and the heroes. */
export function tasksUntilHeroes(): number {
  const rule = FuncOpenManager.getInstance().getDataById(FunctionConst.FUNCTION_PET);
  return rule?.type === BY_TASK ? Math.max(0, TaskConfig.getInstance().getTaskNum(rule.parameter)) : FAR_AWAY;
}
