/*
 * Offers daily packs in six types, each with one or more price tiers. The packs are laid out once
 * from TYPES and TIERS, and a PackList keeps what a player has bought of them. The price, the
 * grant, the sold-out situation and the window's answer all go through that one list, so they
 * agree on quotas and ids.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { goodsFor, showcasePictures, WARES } from './offer/wares';

/** The prices of a type, each with its daily quota. The dearest has none. */
const TIERS = [
  { rmb: 6, quota: 1 },
  { rmb: 30, quota: 3 },
  { rmb: 68, quota: 3 },
  { rmb: 128, quota: 5 },
  { rmb: 328, quota: 0 },
];

/**
 * The number of tiers takes that many entries from the start of TIERS, so WARES.call with 5 is the
 * one type that reaches the tier without a quota. The type is the place in this list, and moving a
 * row changes its pack ids.
 */
const TYPES = [
  { ware: WARES.speed, tiers: 1 },
  { ware: WARES.call, tiers: 5 },
  { ware: WARES.stone, tiers: 4 },
  { ware: WARES.saddle, tiers: 3 },
  { ware: WARES.treasure, tiers: 3 },
  { ware: WARES.quench, tiers: 2 },
].map((row, place) => ({ ...row, type: place + 1 }));

const packs = new PackList(
  'jsczGifts',
  TYPES.flatMap(({ type, ware, tiers }) =>
    TIERS.slice(0, tiers).map((tier, place) => {
      // The fifth pack of type 2 gets 16000 + 20 + 4 = 16024. Ids stay unique while a type has at
      // most ten tiers, and they begin at 16010, clear of the recharge row 16000.
      const id = 16000 + 10 * type + place;
      return { ...tier, id, type, uiResId: place + 1, goods: goodsFor(ware, tier.rmb), daily: true };
    }),
  ),
);

/** Packs with daily quotas. */
export const jsczGift: Feature = {
  tables: { allRecharge: [{ id: 16000, type: RechargeType.JSCZ_GIFT, rmb: 6, name: '每日限购', name0: '每日限购' }] },
  pictures: [
    ...showcasePictures('res/ui/jsczGift', Object.fromEntries(TYPES.map(({ type, ware }) => [type, ware])), 'dawn'),
    { name: 'jsczGift/btn_an2.png', kind: 'priceButton', width: 224, height: 72 },
    { name: 'jsczGift/img_ylq.png', kind: 'seal', text: '已售罄' },
  ],
  offers: {
    [RechargeType.JSCZ_GIFT]: {
      price: (player, { typeId }) => packs.onSale(player, typeId).rmb,
      grant: (player, { typeId }) => packs.buy(player, typeId),
    },
  },
  situations: {
    jsczGiftSoldOut: {
      about: 'All daily packs with a quota are sold out',
      window: FunctionUIConst.UI_JSCZ,
      arrange: player => packs.sellOut(player),
    },
  },
  answers: {
    JsczPackMain_S(player) {
      const tiers = packs.of(player).map(({ id, type, uiResId, rmb, quota, bought, goods }) => {
        return { giftPackId: id, type, resId: type, uiResId, rmb, quota, num: bought, reward: listOf(goods) };
      });
      player.send('JsczPackMain_C', {
        packs: TYPES.map(({ type, ware }) => {
          // The packs arrive as one flat list and are sorted back under their types here.
          return { type, name: ware.name, propsId: ware.item, list: tiers.filter(tier => tier.type === type) };
        }),
      });
    },
  },
};
