import { MiningConfig } from '#data/contests/MiningConfig';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import type { InvestInfoVO } from '#proto';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RewardState } from '#ui/rewards/RewardState';

interface FundKind {
  /** Its function and its window. */
  readonly ids: readonly number[];
  /** Writes a goal of its track. */
  readonly label: (goal: number) => string | undefined;
}

export const TIAN_DAO_FUND = 7005;

const counted = (unit: string) => (goal: number) => goal + unit;
const adventureStage = (id: number) => AdventureConfig.getInstance().dic.get(id)?.nume;
const towerStage = (id: number) => XiangMoTaData.getInstance().kaDic.get(id)?.nume;
const mineStage = (id: number) => MiningConfig.getInstance().copyDic.get(id)?.nume;

/** By the fund's id. */
export const FUNDS: ReadonlyMap<number, FundKind> = new Map<number, FundKind>([
  [7001, { ids: [F.FUNCTION_LEVEL_FUND, UI.UI_LEVEL_FUND], label: counted('级') }],
  [7002, { ids: [F.FUNCTION_GOD_STONE_FUND, UI.UI_GOD_STONE_FUND], label: counted('级') }],
  [7003, { ids: [F.FUNCTION_MAOXIAN_FUND, UI.UI_MAOXIAN_FUND], label: adventureStage }],
  [7004, { ids: [F.FUNCTION_XIANGMOTA_FUND, UI.UI_XIANGMOTA_FUND], label: towerStage }],
  [TIAN_DAO_FUND, { ids: [F.FUNCTION_TIAN_DAO_FUND, UI.UI_TIAN_DAO_FUND], label: counted('次') }],
  [7006, { ids: [F.FUNCTION_TALENT_INVEST, UI.UI_TALENT_INVEST], label: counted('次') }],
  [7007, { ids: [F.FUNCTION_GONG_FA_INVEST, UI.UI_GONG_FA_INVEST], label: counted('阶') }],
  [7008, { ids: [F.FUNCTION_MINING_SITE_INVEST, UI.UI_MINING_SITE_INVEST], label: mineStage }],
]);

export const fundOpenedBy = (id: number) => [...FUNDS].find(([, { ids }]) => ids.includes(id))?.[0] ?? 0;

/** The goal at the top of the list: two above the first that can be claimed, else the first that lies ahead. */
export function firstInSight(goals: readonly Pick<InvestInfoVO, 'freeState' | 'rechangeState'>[]): number {
  const claimable = goals.findIndex(goal => [goal.freeState, goal.rechangeState].includes(RewardState.CLAIMABLE));
  const ahead = goals.findIndex(goal => goal.freeState === RewardState.LOCKED);
  return Math.max(0, claimable < 0 ? ahead : claimable - 2);
}
