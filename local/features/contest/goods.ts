import type { MallGoods } from '#data/bag/MallConfig';
import { BY_EARNINGS } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { money } from '#local/goods';
import { ClientConst } from '#tables/ClientConst';
import { DAILY } from '../shop/goods';

/** What the contests pay. */
export const JADE = 240004;
export const HONOUR = 240009;
export const COIN = ClientConst.COIN;

export const diamonds = (count: number) => money(MoneyType.diamonds, count);

/** The goods of a contest's shop, all limited by the day. Those with `earned` unlock with what the contest has paid. */
export function shopPage(
  pageID: number,
  exchange: number,
  goods: readonly (readonly [props: string, price: number, limitNum: number, earned?: number])[],
): MallGoods[] {
  return goods.map(([props, price, limitNum, earned], index) => ({
    ...{ goodID: pageID * 1000 + index + 1, pageID, tagID: 1, index, props },
    ...{ coinType: MoneyType.props, exchange, price, limiteType: DAILY, limitNum },
    ...(earned && { condType: BY_EARNINGS, condParm: earned }),
  }));
}

/** A row of "itemGet" that sends the player to a contest. */
export const wonAt = (id: number, text: string, window: number) => ({
  ...{ uId: id, id, order: 1, text, text2: '前往' },
  ...{ boundary: `2_${window}`, funcId: Math.floor(window / 100), notOpen: '尚未开启' },
});
