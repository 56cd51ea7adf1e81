import type { JsczPackShopVO, JsczPackVO } from '#proto';

/** A tier without a quota never is. */
export const isSoldOut = ({ quota, num }: JsczPackShopVO) => quota > 0 && num >= quota;

/** A new list: the types of which nothing is left come last. */
export function inStockOrder(packs: readonly JsczPackVO[]): JsczPackVO[] {
  const rankOf = ({ list }: JsczPackVO) => Number(list.every(isSoldOut));
  return [...packs].sort((a, b) => rankOf(a) - rankOf(b));
}

/** Until one minute after the next midnight, when the server has surely reset the quotas. */
export const secondsToReset = (now: Date) =>
  3600 * (23 - now.getHours()) + 60 * (60 - now.getMinutes()) + (60 - now.getSeconds());
