/*
 * Joins the goods, the hunt market and bought attempts into one feature. Listing and ordinary
 * buying go through a `PackList` made from the server's rows, so pages of other features are
 * handled alike. A purchase finds its row, checks whether earnings have unlocked it, and then
 * takes one of two ways: hunt goods by today's offers, everything else by the pack list. The red
 * points use the same stock and gift checks.
 */
import { BY_EARNINGS, type MallGoods } from '#data/bag/MallConfig';
import type { Feature } from '#local/Feature';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { buyAttempts } from './attempts';
import { consumables, costOf, DAILY, HUNT_SHOP, itemGet, MINING_SHOP, malConfig, mallPage } from './goods';
import { buyHunted, HUNT_GIFT, huntAnswers, isGiftWaiting } from './huntMarket';

/**
 * Read from the server and not from the imported `malConfig`, which holds only this feature's own
 * pages.
 */
const goodsOf = ({ server }: Player) => server.rows<MallGoods>('malConfig');

function packOf(goods: MallGoods) {
  const { goodID: id, pageID, props, limitNum: quota, limiteType } = goods;
  return { id, pageID, goods: props, price: costOf(goods), quota, daily: limiteType === DAILY };
}

/**
 * Built anew on each call, so nothing about a player may be kept in the list object itself.
 */
const packsOf = (player: Player) => new PackList('shop', goodsOf(player).map(packOf));

/**
 * A page for which no feature has registered earnings counts as 0.
 */
const earningsIn = (player: Player, page: number) => player.server.kinds('mallEarnings').get(page)?.(player) ?? 0;

/** The goods of a page that are not sold out. */
export const goodsOnSale = (player: Player, page: number) =>
  packsOf(player)
    .of(player)
    .filter(({ pageID, left }) => pageID === page && left > 0);

/**
 * Free means an empty price list, not a price of 0 in the row.
 */
export const hasFreeGoods = (player: Player, page: number) =>
  goodsOnSale(player, page).some(({ price }) => !price.length);

/** Shops in which goods are bought for a currency. Any feature may add a page of "malConfig". */
export const shop: Feature = {
  tables: { malConfig, mallPage, consumables, itemGet, huntingStoreBase: [{ rew: HUNT_GIFT }] },
  keys: { malConfig: ['goodID'] },
  texts: { 8000026: '已达到购买上限' },
  pictures: [
    { name: 'res/icon/activity/title/shop.png', kind: 'title', text: '商 店' },
    ...['购 买', '使 用', '集 市', '猎场集市', '矿场集市'].map((text, place) => {
      return { name: `shop/img_title${place ? place + 1 : ''}.png`, kind: 'title', text } as const;
    }),
    ...['集市', '猎场集市', '矿场集市'].map(
      (text, place) => ({ name: `shop/lb${place + 1}.png`, kind: 'caption', text }) as const,
    ),
    { name: 'shop/img_head.png', kind: 'headline', text: ' ', place: 'temple', time: 'dusk' },
    { name: 'shop/img_huntHead.png', kind: 'headline', text: ' ', place: 'forest', time: 'dawn' },
    { name: 'shop/img_titleBg.png', kind: 'band' },
    { name: 'shop/imgTip.png', kind: 'darkTitle', text: '天材地宝，仙玉可得', height: 28 },
  ],

  redPoints: {
    nodes: [{ id: 41 }, { id: 4101, parent: 41 }, { id: 4102, parent: 41 }],
    needs: { 4101: FunctionConst.FUNCTION_HUNTING_MARKET, 4102: FunctionConst.FUNCTION_MINING_SITE },
    // Each entry is a node's id when lit and `false` otherwise. Their parent, 41, isn't listed
    // here.
    lit: player => [isGiftWaiting(player) && 4101, hasFreeGoods(player, MINING_SHOP) && 4102],
  },

  situations: {
    shopSoldOut: {
      about: 'All that has a limit is sold out',
      window: FunctionUIConst.UI_SHOP,
      arrange: player => packsOf(player).sellOut(player),
    },
  },

  answers: {
    ...huntAnswers,
    MallBuyNum_S: buyAttempts,

    MallLabel_S(player, { label, type }) {
      const sold = packsOf(player)
        .of(player)
        .filter(({ pageID }) => pageID === label);
      const goods = sold.map(({ id, bought }) => ({ id, buyNum: bought }));
      player.send('MallLabel_C', { label, type, goods, typeArgs: earningsIn(player, label) });
    },

    MallBuy_S(player, { id, num }) {
      const row = goodsOf(player).find(({ goodID }) => goodID === id) ?? player.refuse('商品不存在');
      // Such a row has to carry `condParm`: a comparison with undefined is false and would leave
      // the goods unlocked.
      if (row.condType === BY_EARNINGS && earningsIn(player, row.pageID) < row.condParm!) player.refuse('商品尚未解锁');
      // Hunt goods need their own way because their price and limit depend on the drawn offer.
      // Both ways return the total bought, not just this purchase.
      const buyNum =
        row.pageID === HUNT_SHOP ? buyHunted(player, row, num) : packsOf(player).buy(player, id, num).bought;
      player.send('MallBuy_C', { id, buyNum, num });
    },
  },
};
