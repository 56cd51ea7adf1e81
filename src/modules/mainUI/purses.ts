import { ReportConst } from '#modules/report/ReportConst';
import { ReportManager } from '#modules/report/ReportManager';
import type { ResourceVO } from '#proto';
import { ResourceType } from '#tables/Enumerations';

type Purse = 'goldCoin' | 'unBindGold' | 'diamond' | 'diamondFill' | 'honor' | 'contribution';

const PURSES: Readonly<Record<number, Purse | undefined>> = {
  [ResourceType.GOLD]: 'goldCoin',
  [ResourceType.GOLD_UNBIND]: 'unBindGold',
  [ResourceType.DIAMOND]: 'diamond',
  [ResourceType.DIAMOND_FILL]: 'diamondFill',
  [ResourceType.HONOR]: 'honor',
  [ResourceType.CONTRIBUTION]: 'contribution',
};

/** A change of what the role owns of a currency. */
export interface PurseChange {
  /** The role's field. */
  readonly purse: Purse;
  /** What it holds afterwards. */
  readonly amount: number;
  readonly change: number;
  /** The server's code for why it has changed. */
  readonly reason: number;
}

/** Nothing for an entry that cannot be used. */
export function changeOf({ type, needNum, changeValue, actionType }: ResourceVO): PurseChange | undefined {
  const [purse, amount] = [PURSES[type], Number(needNum)];
  if (!purse || Number.isNaN(amount) || !changeValue) return undefined;
  return { purse, amount: Math.max(amount, 0), change: Number(changeValue), reason: actionType };
}

export function reportDiamonds({ amount, change, reason }: PurseChange): void {
  const way = change > 0 ? 'get' : 'cost';
  ReportManager.event(`${way}_asset`, {
    [`${way}_change_reason`]: ReportConst.liuxiang[reason],
    [`${way}_change_amount`]: Math.abs(change),
    [`${way}_amount_after`]: amount,
  });
}
