/*
 * Lists the goods of a page and sells them for a currency or an item. The compact page entries
 * become rows of `malConfig`, and both answers read them back through the server's table.
 * Purchases are counted per role by `goodID`; the list shows that count and a purchase checks it
 * against the row's limit. Nothing is recorded or given until the payment has succeeded.
 */
import { MoneyType } from '#data/bag/MoneyType';
import { ClientConst } from '#tables/ClientConst';
import { bagOf } from '../Bag';
import type { Feature } from '../Feature';
import { stacksOf } from '../itemRows';
import type { Player } from '../Player';

interface Goods {
  readonly goodID: number;
  readonly pageID: number;
  readonly props: string;
  readonly coinType: number;
  readonly exchange?: number;
  readonly price: number;
  readonly limitNum: number;
}

/**
 * Goes with a number of 0 in the pages, and it is that 0 which turns off the limit check in
 * `MallBuy_S`.
 */
const NO_LIMIT = 0;
const DAILY = 1;
const WEEKLY = 2;
const FOR_EVER = 3;

/** Each page: what is sold, in which currency for how much, and how often. */
const pages: Readonly<
  Record<number, readonly [props: string, coin: number, price: number, kind: number, num: number][]>
> = {
  1: [
    ['230102,10', MoneyType.free, 0, DAILY, 1],
    ['230102,100', MoneyType.diamonds, 200, DAILY, 5],
    ['230103,10', MoneyType.diamonds, 150, DAILY, 10],
    ['230201,5', MoneyType.diamonds, 80, NO_LIMIT, 0],
    ['230202,1', MoneyType.diamonds, 120, WEEKLY, 20],
    ['230206,1', MoneyType.diamonds, 980, FOR_EVER, 1],
    ['230301,2', MoneyType.diamonds, 60, NO_LIMIT, 0],
    ['40003,5', MoneyType.diamonds, 50, NO_LIMIT, 0],
  ],
  2: [
    ['230103,5', MoneyType.honor, 200, DAILY, 5],
    ['230202,1', MoneyType.honor, 150, WEEKLY, 10],
  ],
  3: [
    ['230201,5', MoneyType.contribution, 100, DAILY, 5],
    ['230206,1', MoneyType.contribution, 2000, WEEKLY, 1],
  ],
};
const malConfig = Object.entries(pages).flatMap(([page, goods]) =>
  goods.map(([props, coinType, price, limiteType, limitNum], index) => {
    const pageID = Number(page);
    // Ids follow the position: the first row of page 2 gets 2 * 1000 + 0 + 1 = 2001. Purchases are
    // stored under these ids, so add rows at the end of a page; inserting one shifts the counts of
    // those after it.
    return { goodID: pageID * 1000 + index + 1, pageID, tagID: 1, index, props, coinType, price, limiteType, limitNum };
  }),
);

/**
 * `MoneyType.free` has no entry, which is how free goods skip payment. A currency with a price
 * needs one here.
 */
const CURRENCIES: Readonly<Record<number, number | undefined>> = {
  [MoneyType.coins]: ClientConst.COIN,
  [MoneyType.diamonds]: ClientConst.DIAMOND_BIND,
  [MoneyType.diamondFill]: ClientConst.DIAMOND,
  [MoneyType.contribution]: ClientConst.CONTRIBUTION,
  [MoneyType.honor]: ClientConst.HORNOR,
};

/** How often the role has bought each of the goods. */
const purchasesOf = (player: Player) => player.store.part('shop', () => new Map<number, number>());

const goodsOf = ({ server }: Player) => server.rows<Goods>('malConfig');

/** Shops in which goods are bought for a currency. */
export const shop: Feature = {
  tables: { malConfig },
  texts: { 8000026: '已达到购买上限' },

  answers: {
    MallLabel_S(player, { label, type }) {
      const bought = purchasesOf(player);
      const sold = goodsOf(player).filter(({ pageID }) => pageID === label);
      const goods = sold.map(({ goodID: id }) => ({ id, buyNum: bought.get(id) ?? 0 }));
      player.send('MallLabel_C', { label, type, goods });
    },

    MallBuy_S(player, { id, num }) {
      const goods = goodsOf(player).find(({ goodID }) => goodID === id);
      // The total after this purchase, so a limit of 5 with 3 bought admits 2 more but not 3.
      const buyNum = (purchasesOf(player).get(id) ?? 0) + num;
      if (!goods || num < 1 || (goods.limitNum && buyNum > goods.limitNum)) return player.refuse('已达到购买上限');
      // An item named in `exchange` takes precedence over the coin type.
      const currency = goods.exchange || CURRENCIES[goods.coinType];
      if (currency && !bagOf(player).take(currency, goods.price * num)) return player.refuse('余额不足');
      purchasesOf(player).set(id, buyNum);
      const [given] = stacksOf(goods.props);
      // Only the first stack of `props` is given, times `num`: three of '230102,100' cost 600
      // diamonds and bring 300 pieces.
      if (given) bagOf(player).add(given.templateId, given.count * num);
      player.send('MallBuy_C', { id, buyNum, tid: given?.templateId, num: (given?.count ?? 0) * num });
    },
  },
};
