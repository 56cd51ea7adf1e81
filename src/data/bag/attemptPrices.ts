import type { Cell } from '#core/resources/rows';
import { entriesOf } from '#core/resources/rows';

export type AttemptPrice = readonly [attempt: number, price: number];

/** Reads lists of "attempt,price|attempt,price", one after the other. What is no pair of numbers is left out. */
export function attemptPrices(...lists: readonly Cell[]): AttemptPrice[] {
  return lists
    .flatMap(entriesOf)
    .map(entry => entry.map(Number))
    .filter((pair): pair is [number, number] => pair.length === 2 && !pair.some(Number.isNaN));
}

/** An attempt that is not listed costs as much as the nearest one before it, else as the first that is listed. */
export function priceOfAttempt(prices: readonly AttemptPrice[], attempt: number): number {
  const [nearest = prices[0]] = prices.filter(([listed]) => listed <= attempt).sort(([a], [b]) => b - a);
  return nearest?.[1] ?? 0;
}
