/*
 * Offers four single packs and one bundle of them all for a limited time. The end time and the set
 * of bought ids live in one stored part, which the message, the function entry and the purchase
 * checks all read through offerOf. A purchase passes onSale for its price and again on grant, then
 * marks what was bought before the goods are given.
 */
import { DAY, SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { goodsFor, WARES } from './offer/wares';

const PACKS = [
  { ware: WARES.stone, rmb: 6 },
  { ware: WARES.call, rmb: 18 },
  { ware: WARES.saddle, rmb: 30 },
  { ware: WARES.treasure, rmb: 68 },
].map(({ ware, rmb }, place) => ({
  awardId: 31001 + place,
  name: `特惠${ware.name}`,
  rmb,
  goods: goodsFor(ware, rmb),
}));

/**
 * It joins the goods of the four packs and costs 88, where they come to 6 + 18 + 30 + 68 = 122
 * singly.
 */
const BUNDLE = { awardId: 31000, name: '全部购买', rmb: 88, goods: PACKS.map(({ goods }) => goods).join('|') };
const ENTRIES = [...PACKS, BUNDLE];

/**
 * The three days run from the moment this part is first made, because the factory reads the clock
 * then.
 */
const offerOf = ({ store, clock }: Player) =>
  store.part('specialOffer', () => ({ until: clock.now + 3 * DAY, bought: new Set<number>() }));

/** The bundle can be had until something has been bought. */
function onSale(player: Player, id: number) {
  const { until, bought } = offerOf(player);
  const entry = ENTRIES.find(({ awardId }) => awardId === id) ?? player.refuse('商品不存在');
  if (until <= player.clock.now) player.refuse('活动已结束');
  // After 31002 is bought, that id and the bundle are refused while the other three packs stay on
  // sale.
  return bought.has(id) || (entry === BUNDLE && bought.size) ? player.refuse('已达到购买上限') : entry;
}

function tellOffer(player: Player): void {
  const { until, bought } = offerOf(player);
  const list = ENTRIES.map(entry => {
    const { awardId, name, rmb, goods } = entry;
    return { awardId, name, rmb, reward: listOf(goods), isBuy: +bought.has(awardId), isPack: +(entry === BUNDLE) };
  });
  player.send('SpecialOfferGiftMain_C', { time: Math.floor(until / SECOND), list });
}

/** The special offer of a role's first three days. */
export const teHuiGift: Feature = {
  tables: {
    allRecharge: [{ id: 31000, type: RechargeType.SPECIAL_OFFER_GIFT, rmb: 68, name: '特惠礼包', name0: '特惠礼包' }],
  },
  pictures: [
    { name: 'res/ui/teHuiGift/img_bg.jpg', place: 'heaven', time: 'dusk', shape: 'chest', material: 'cinnabar' },
    { name: 'teHuiGift/img_title.png', kind: 'title', text: '限时特惠', height: 84 },
    { name: 'teHuiGift/img_all.png', kind: 'title', text: '一键全购 更划算', height: 48 },
    { name: 'teHuiGift/btn_all.png', kind: 'fightButton' },
  ],
  functions: player => ({ [FunctionConst.FUNCTION_SPECIAL_OFFER_GIFT]: { until: offerOf(player).until } }),
  offers: {
    [RechargeType.SPECIAL_OFFER_GIFT]: {
      price: (player, { typeId }) => onSale(player, typeId).rmb,
      grant(player, { typeId }) {
        const entry = onSale(player, typeId);
        // Buying the bundle marks all five entries, so no single pack can follow it. The entry is
        // fetched before this, as onSale would refuse it once marked.
        for (const { awardId } of entry === BUNDLE ? ENTRIES : [entry]) offerOf(player).bought.add(awardId);
        player.grant(entry.goods);
      },
    },
  },
  situations: {
    teHuiGiftPushed: { about: 'The special offer comes up unasked', push: tellOffer },
    teHuiGiftEnding: {
      about: 'The special offer ends in a minute',
      window: FunctionUIConst.UI_SPECIAL_OFFER_GIFT,
      arrange: player => void (offerOf(player).until = player.clock.now + 60 * SECOND),
    },
  },
  answers: { SpecialOfferGiftMain_S: tellOffer },
};
