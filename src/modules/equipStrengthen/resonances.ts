import { NumberUtil } from '#core/text/NumberUtil';
import type { QuenchGradeRow } from '#data/items/EquipQuenchConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { AttributeEntry } from '#data/roles/AttrUtil';

/** A stage that has a resonance, and how far the player has come. */
export interface Resonance extends QuenchGradeRow {
  readonly currStage: number;
  readonly maxActivedStage: number;
}

export const isActivated = (row: Resonance) => row.quenchGrade <= row.maxActivedStage;

export const iconOf = ({ key }: AttributeEntry) => `res/icon/skill/${key}.png`;

/** "攻击+2.5%" */
export const bonusText = ({ key, value }: AttributeEntry) =>
  `${AttrConfig.getAttrName(key)}+${NumberUtil.performat(Number(value))}`;

/** Every attribute that a resonance has, with what the activated ones give of it. */
export function totalsOf(rows: readonly Resonance[]): AttributeEntry[] {
  const sums = new Map<string, number>();
  for (const row of rows) {
    for (const { key, value } of row.attrList ?? []) {
      sums.set(key, (sums.get(key) ?? 0) + (isActivated(row) ? Number(value) : 0));
    }
  }
  return [...sums].map(([key, value]) => ({ key, value }));
}

/** The row with which the list opens: where the player has something to do. */
export function firstRowOf(rows: readonly Resonance[]): number {
  const activated = rows.findIndex(row => row.quenchGrade >= row.maxActivedStage);
  const reached = rows.findIndex(row => row.quenchGrade >= row.currStage);
  return Math.max(0, Math.min(activated, reached));
}
