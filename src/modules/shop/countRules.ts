import type { MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';

/** The most that is bought at once. */
const MOST = 999;

type Terms = Pick<MallGoods, 'coinType' | 'price' | 'exchange'>;

/** What one costs. Attempts need no goods: they cost diamonds. */
export const termsOf = (item: ItemVO): Terms => item.goodsVo ?? { coinType: MoneyType.diamonds, price: item.price };

export const currencyOf = ({ coinType, exchange }: Terms) => exchange || MoneyUtil.getTempId[coinType] || 0;

export const ownedOf = ({ para, tempId }: ItemVO) => Number(para) || ItemConfig.getNumByTempId(tempId);

export const piecesOf = (item: ItemVO, count: number) => (item.num || 1) * count;

/** How far the count goes, and where it starts. One can always be chosen: the button then tells what is missing. */
export function rangeOf(item: ItemVO): { most: number; start: number } {
  if (item.fromType === ItemSource.USE) return { most: ownedOf(item), start: ownedOf(item) };
  const terms = termsOf(item);
  const affordable =
    terms.price > 0 ? Math.floor(ItemConfig.getNumByTempId(currencyOf(terms), true) / terms.price) : MOST;
  // Of goods only their own limit holds: what the player can pay may grow while he looks at them.
  const limit = item.goodsVo ? item.goodsVo.limitNum - (item.goodsVo.buyNum ?? 0) : item.needNum;
  const isLimited = limit > 0;
  const most = Math.min(Math.max(affordable, 1), isLimited ? limit : MOST, MOST);
  return { most, start: isLimited && item.fromType === ItemSource.ATTEMPTS ? most : 1 };
}
