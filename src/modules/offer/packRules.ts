import { Price } from '#ui/controls/PriceButton';

/** A pack in a list, of which the player may buy some in each period. */
export interface ListedPack {
  readonly id: number;
  readonly type: number;
  readonly rmb: number;
  readonly quota: number;
  readonly num: number;
}

/** Packs of this type call for attention with a red point. */
const NOTABLE = 1;

export const isSoldOut = ({ num, quota }: ListedPack) => num >= quota;

/** A new list: what can still be had comes first. */
export function inSaleOrder<Pack extends ListedPack>(packs: readonly Pack[]): Pack[] {
  return [...packs].sort((a, b) => +isSoldOut(a) - +isSoldOut(b) || a.type - b.type || a.id - b.id);
}

export function priceOf({ rmb, type }: ListedPack): Price {
  return { label: rmb ? Price.cash(rmb).label : '免 费', isFree: type === NOTABLE };
}
