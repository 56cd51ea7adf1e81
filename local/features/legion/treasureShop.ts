/*
 * Sells one discounted bundle a day to guild members and builds the messages for its window. The
 * price follows from the cuts of the player's mates plus the player's own, and only that own cut
 * and the purchase flag are stored, in a record kept under the player's day. Bargaining and buying
 * both enter through the check of membership and opening hours, and a bargain has to come before
 * the purchase. Two situations move the clock to show the shop closed or open.
 */
import { MINUTE } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { sizeOf } from '../../samples/looks';
import { SHOP_PAUSE_MINUTES } from './guildRows';
import { matesOf, membership, ownGuild } from './guilds';

const BUNDLE = { goods: '230202,5|230103,10|230102,200', price: 1280 };
const SHOPKEEPER = {
  id: 103_406,
  body: { woman: true, garb: 'robe', cloth: 'amber', weapon: 'fan', headgear: 'flower' },
} as const;

const closingOf = ({ clock }: Player) => clock.endOfDay() - SHOP_PAUSE_MINUTES * MINUTE;
/**
 * The comparison is strict, so the shop counts as closed from the very millisecond that closingOf
 * returns.
 */
const isOpen = (player: Player) => player.clock.now < closingOf(player);
const dealOf = (player: Player) => player.today.part('treasureShop', () => ({ cut: 0, isBought: false }));

/** Every other mate has bargained. */
function cutsOf(player: Player) {
  // Mates at odd places cut nothing. Three mates give 48, 0 and 66, so with an own cut of 50
  // priceOf comes to 1280 - 114 - 50 = 1116.
  const mates = matesOf(player).map(({ person, offline }, index) => ({
    name: person.nickName,
    num: index % 2 ? 0 : 48 + 9 * index,
    time: offline,
  }));
  return [...mates, { name: player.role.nickName, num: dealOf(player).cut, time: 0 }];
}

const priceOf = (player: Player) => cutsOf(player).reduce((price, { num }) => price - num, BUNDLE.price);

function tellOffer(player: Player): void {
  const { cut, isBought } = dealOf(player);
  // A purchase outranks a cut here, because a bought deal has a cut as well.
  const desc = isBought
    ? '多谢惠顾，明日还有好货。'
    : cut
      ? '便宜这么多，还犹豫什么呢？'
      : '今日新到的宝贝，道友来砍一刀？';
  const items = listOf(BUNDLE.goods);
  player.send('GuildTreasureShopMain_C', {
    oPrice: BUNDLE.price,
    price: priceOf(player),
    desc,
    items,
    vo: cutsOf(player),
    isBuy: isBought,
    isBargain: cut > 0,
  });
}

function openDeal(player: Player) {
  membership(player);
  return isOpen(player) ? dealOf(player) : player.refuse('藏宝阁已打烊');
}

/** The guild's treasure shop: one bundle a day, for which each member bargains once. */
export const cangBaoGe: Feature = {
  tables: { clothHeight: [sizeOf(SHOPKEEPER.id, SHOPKEEPER.body)] },
  bodies: { [SHOPKEEPER.id]: SHOPKEEPER.body },
  pictures: [
    { name: 'cangBaoGe/img_shop.png', place: 'hall', time: 'dusk' },
    { name: 'cangBaoGe/img_cutPrice.png', kind: 'fightButton', width: 230, height: 56, states: 1 },
    { name: 'cangBaoGe/img_dao.png', shape: 'meat-cleaver', material: 'steel' },
    { name: 'cangBaoGe/img_cut.png', kind: 'halo', width: 230, height: 60 },
  ],
  redPoints: {
    nodes: [],
    lit: player => [!!ownGuild(player) && isOpen(player) && !dealOf(player).cut && RedID.v130001],
  },

  situations: {
    cangBaoGeClosed: {
      about: 'The last minutes of the day: the treasure shop is closed',
      window: UI.UI_LEGION_MAIN,
      // The lower bound of 0 keeps the clock from being turned back when the shop has already
      // closed.
      arrange: player => player.clock.advance(Math.max(closingOf(player) - player.clock.now, 0)),
    },
    cangBaoGeOpen: {
      about: 'The treasure shop is open, at whatever hour',
      window: UI.UI_CANG_BAO_GE,
      // Once the shop is closed, at most the pause is left of the day, so advancing by the whole
      // pause reaches the next day, when it is open again.
      arrange: player => void (isOpen(player) || player.clock.advance(SHOP_PAUSE_MINUTES * MINUTE)),
    },
  },

  answers: {
    GuildTreasureShopMain_S: tellOffer,
    GuildTreasureShopClose_S() {},

    GuildTreasureShopBargain_S(player) {
      const deal = openDeal(player);
      if (deal.cut) player.refuse('今日已砍过价');
      // The cut doubles as the sign that the player has bargained, so the range must stay above
      // zero.
      deal.cut = player.chance.between(40, 120);
      player.send('GuildTreasureShopBargain_C', { num: deal.cut });
      tellOffer(player);
    },

    GuildTreasureShopBuy_S(player) {
      const deal = openDeal(player);
      // If a cut exists, the condition can only have held because of the purchase, which is why
      // the cut alone picks the message.
      if (!deal.cut || deal.isBought) player.refuse(deal.cut ? '今日已购买' : '请先砍价');
      // The price is computed and paid before the deal is marked, so a payment that throws leaves
      // the bundle unsold.
      player.pay({ templateId: ClientConst.DIAMOND_BIND, count: priceOf(player) });
      deal.isBought = true;
      player.grant(BUNDLE.goods);
      player.send('GuildTreasureShopBuy_C');
    },
  },
};
