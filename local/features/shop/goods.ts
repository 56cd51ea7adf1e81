/*
 * Holds the rows that the shops start with: market items, ways to get them, page names and goods.
 * The page entries are written as short tuples and flattened into `malConfig`, where the third and
 * second fields decide how a row is paid for. `costOf` turns such a row back into the list of
 * things to pay, which the hunt market and the ordinary pages both use.
 */
import type { MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { type Given, money } from '#local/goods';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { MATERIAL } from '../items/consumables';

/** How often goods are sold. */
const NO_LIMIT = 0;
export const DAILY = 1;
const WEEKLY = 2;
const FOR_EVER = 3;

/** Pages. */
export const HUNT_SHOP = 8;
/**
 * Page numbers also enter the goods ids, so changing one renumbers all goods of that page.
 */
export const MINING_SHOP = 10;

/**
 * These three are items and currencies at once: page 1 sells them for diamonds, and the hunt and
 * mining pages take them as the coin of their rows.
 */
const TALLY = 232001;
const CRYSTAL = 232002;
const ORE = 232003;

/** What the hunt market and the mining market take. */
export const consumables = [
  {
    id: TALLY,
    name: '猎场符',
    icon: 'arrowhead_amber',
    quality: 4,
    describe: '猎户之间通行的信物，可在猎场集市换取物资。',
  },
  {
    id: CRYSTAL,
    name: '矿晶',
    icon: 'crystal-growth_frost',
    quality: 4,
    describe: '矿脉深处的结晶，可在矿场集市换取物资。',
  },
  { id: ORE, name: '赤铜矿', icon: 'ore_bronze', quality: 3, describe: '寻常的矿石，可在矿场集市换取物资。' },
].map(item => ({ ...MATERIAL, ...item }));

/**
 * One source row per item above, all leading to the shop window; an item added to `consumables`
 * gets its row without further work.
 */
export const itemGet = consumables.map(({ id }) => {
  const way = {
    text: '集市购买',
    text2: '前往',
    boundary: `2_${FunctionUIConst.UI_SHOP}`,
    funcId: FunctionConst.FUNCTION_SHOP,
  };
  return { uId: id, id, order: 9, ...way };
});

/**
 * `pageID` has to equal the key of the page in `pages`.
 */
export const mallPage = [
  { pageID: 1, tagID: 1, pageName: '集市' },
  { pageID: HUNT_SHOP, tagID: 1, pageName: '猎场集市' },
  { pageID: MINING_SHOP, tagID: 1, pageName: '矿场集市' },
];

/** Each page: what is sold, for how much of a `MoneyType` or an item, and how often. */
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
    ['222000,1', MoneyType.diamonds, 500, NO_LIMIT, 0],
    [`${TALLY},100`, MoneyType.diamonds, 100, DAILY, 10],
    [`${CRYSTAL},50`, MoneyType.diamonds, 100, DAILY, 10],
    [`${ORE},200`, MoneyType.diamonds, 100, DAILY, 10],
    ['231901,10', MoneyType.diamonds, 50, NO_LIMIT, 0],
  ],
  3: [
    ['240002,5000', MoneyType.free, 0, DAILY, 1],
    ['230201,5', MoneyType.contribution, 100, DAILY, 5],
    ['230206,1', MoneyType.contribution, 2000, WEEKLY, 1],
    ['230102,20', MoneyType.contribution, 150, DAILY, 5],
    ['230103,2', MoneyType.contribution, 200, DAILY, 3],
    ['230106,5', MoneyType.contribution, 180, DAILY, 5],
    ['230110,1', MoneyType.contribution, 120, DAILY, 2],
    ['230202,1', MoneyType.contribution, 300, WEEKLY, 10],
    ['230203,20', MoneyType.contribution, 160, DAILY, 5],
    ['230204,5', MoneyType.contribution, 240, WEEKLY, 10],
    ['230205,5', MoneyType.contribution, 260, WEEKLY, 10],
    ['230301,2', MoneyType.contribution, 80, NO_LIMIT, 0],
  ],
  [HUNT_SHOP]: [
    ['240002,5000', MoneyType.free, 0, DAILY, 1],
    ['230102,20', TALLY, 100, DAILY, 5],
    ['230103,2', TALLY, 120, DAILY, 3],
    ['230106,10', TALLY, 80, DAILY, 5],
    ['230110,1', TALLY, 60, DAILY, 2],
    ['230201,20', TALLY, 40, NO_LIMIT, 0],
    ['230202,5', TALLY, 200, DAILY, 3],
    ['230203,30', TALLY, 90, NO_LIMIT, 0],
    ['230204,10', TALLY, 150, DAILY, 5],
    ['230205,10', TALLY, 180, DAILY, 5],
    ['230206,1', TALLY, 600, DAILY, 1],
    ['230301,3', TALLY, 70, DAILY, 10],
  ],
  [MINING_SHOP]: [
    [`${ORE},20`, MoneyType.free, 0, DAILY, 1],
    ['230201,10', ORE, 50, NO_LIMIT, 0],
    ['230106,5', ORE, 120, DAILY, 10],
    ['230203,20', ORE, 200, DAILY, 5],
    ['230202,2', CRYSTAL, 30, WEEKLY, 20],
    ['230204,5', CRYSTAL, 60, DAILY, 5],
    ['230205,5', CRYSTAL, 80, DAILY, 5],
    ['230206,1', CRYSTAL, 400, FOR_EVER, 1],
    ['230102,10', MoneyType.coins, 20000, DAILY, 3],
  ],
};

/**
 * Integer keys come out in ascending order, whatever their order in the source, so the pages are
 * listed as 1, 3, 8, 10.
 */
export const malConfig = Object.entries(pages).flatMap(([page, goods]) =>
  goods.map(([props, coin, price, limiteType, limitNum], index): MallGoods => {
    // Object keys are strings; without the conversion the comparisons by `===` with a page number
    // would fail. The id is built from it as well: the fifth row of page 10 has index 4 and
    // becomes 10005. Today's hunt offers are stored by these ids, so rows are better appended than
    // inserted.
    const pageID = Number(page);
    // The coin column holds either a `MoneyType` or an item id. Whatever is greater than `free` is
    // taken as an item: 232002 becomes `props` with `exchange` 232002. A money type used here must
    // therefore not be greater than `free`.
    const currency = coin > MoneyType.free ? { coinType: MoneyType.props, exchange: coin } : { coinType: coin };
    return {
      goodID: pageID * 1000 + index + 1,
      pageID,
      tagID: 1,
      index,
      props,
      ...currency,
      price,
      limiteType,
      limitNum,
    };
  }),
);

/**
 * For one piece; the caller passes the number separately. Row 10005 costs 30 of item 232002.
 * `hasFreeGoods` counts on an empty list for free goods.
 */
export function costOf({ coinType, exchange, price }: MallGoods): Given[] {
  return exchange ? [{ templateId: exchange, count: price }] : money(coinType, price);
}
