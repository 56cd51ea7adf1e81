/*
 * Runs a market whose offers are drawn for each player and kept for the day. The first look draws
 * them, and a refresh replaces them in the same stored object. A purchase works on the stored
 * offer, so its count and discount hold until the next draw. A daily gift is claimed separately.
 */
import type { MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import type { Answers } from '#local/Feature';
import { isCount, money } from '#local/goods';
import type { Player } from '#local/Player';
import type { MallGoodsVO } from '#proto';
import { costOf, HUNT_SHOP } from './goods';

export const HUNT_GIFT = '232001,50';

const ON_OFFER = 9;
const SHARES = [100, 30, 100, 50, 75, 100, 65, 90];
/** In diamonds, for each refresh of a day. */
const REFRESHES = [0, 20, 50];

/** What is free is always on offer, and never more often than its limit for the day. */
function drawOffers({ server, chance }: Player, before: readonly MallGoodsVO[] = []): MallGoodsVO[] {
  const page = server.rows<MallGoods>('malConfig').filter(({ pageID }) => pageID === HUNT_SHOP);
  const free = page.filter(({ coinType }) => coinType === MoneyType.free);
  const paid = chance.some(
    page.filter(goods => !free.includes(goods)),
    ON_OFFER - free.length,
  );
  // Free goods come first and the place sets the percentage. With one free row, eight paid ones
  // follow at places 1 to 8, and the last wraps round to the first share, 100. Paid goods start
  // again from 0 bought.
  return [...free, ...paid].map(({ goodID, coinType }, place) => ({
    id: goodID,
    buyNum: (coinType === MoneyType.free && before.find(({ id }) => id === goodID)?.buyNum) || 0,
    per: SHARES[place % SHARES.length]!,
  }));
}

export const huntMarketOf = (player: Player) =>
  player.today.part('huntMarket', () => ({ offers: drawOffers(player), refreshes: 0 }));

export const isGiftWaiting = (player: Player) => !player.deeds.today('HuntingMarketFree_s');

function tellMarket(player: Player): void {
  const { offers, refreshes } = huntMarketOf(player);
  const totalNum = REFRESHES.length;
  const free = isGiftWaiting(player) ? 1 : 2;
  player.send('HuntingMarket_C', { goods: offers, remainNum: totalNum - refreshes, totalNum, golds: REFRESHES, free });
}

/** Sells at today's discount. Returns how many have been bought since the last refresh. */
export function buyHunted(player: Player, goods: MallGoods, num: number): number {
  const offer = huntMarketOf(player).offers.find(({ id }) => id === goods.goodID) ?? player.refuse('商品已下架');
  if (!isCount(num)) player.refuse('数量有误');
  if (goods.limitNum && offer.buyNum + num > goods.limitNum) player.refuse('已达到购买上限');
  // Rounded down per piece, before the number is applied: a price of 70 at 65 percent is 45.5, so
  // each costs 45.
  player.pay(costOf({ ...goods, price: Math.floor((goods.price * offer.per) / 100) }), num);
  offer.buyNum += num;
  player.grant(goods.props, num);
  player.deeds.add('bought', num);
  return offer.buyNum;
}

export const huntAnswers: Answers = {
  HuntingMarket_S: tellMarket,

  HuntingMarketFree_s(player) {
    if (!isGiftWaiting(player)) player.refuse('奖励已领取');
    player.grant(HUNT_GIFT);
    player.send('HuntingMarketFree_C');
  },

  HuntingMarketRefresh_s(player) {
    const market = huntMarketOf(player);
    // `??` lets the first refresh through at 0 diamonds. After three the list has no entry, and
    // the refusal comes before any payment.
    player.pay(money(MoneyType.diamonds, REFRESHES[market.refreshes] ?? player.refuse('今日刷新次数已用完')));
    // Changed in place, because the day's store holds this very object.
    Object.assign(market, { offers: drawOffers(player, market.offers), refreshes: market.refreshes + 1 });
    tellMarket(player);
  },
};
