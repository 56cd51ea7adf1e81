import type { MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';

/** No market shows this page. */
const BACK_ROOM = 99;

/** Rows by which the source window of some items sells them for diamonds. The goods bear the item's id. */
export function supplies(prices: readonly (readonly [templateId: number, price: number])[]) {
  const terms = { pageID: BACK_ROOM, tagID: 1, coinType: MoneyType.diamonds, limiteType: 0, limitNum: 0 };
  return {
    malConfig: prices.map(
      ([id, price], index): MallGoods => ({ ...terms, goodID: id, index, props: `${id},1`, price }),
    ),
    itemGet: prices.map(([id]) => ({ uId: id, id, order: 9, goodsId: id, text: '仙玉购买', text2: '购买' })),
  };
}
