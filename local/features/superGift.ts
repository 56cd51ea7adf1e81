/*
 * Sells two families of daily packs, one spread over four tabs and one without tabs, built from
 * the same grades. Each family is a PackList, and the listing, the free claim, the paid offer and
 * the red point all read that list, so the bought and left counts have one source. Free packs are
 * claimed by an answer through takeFree, while paid packs go through the price and grant of an
 * offer. Both ways end in packs.buy.
 */
import { fill, roundBox, wash } from '#local/art/brushes';
import { clear } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Kinds } from '#local/Kinds';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { goodsFor, WARES, type Ware } from './offer/wares';
import { banner } from './rechargeGift/banner';

const Type = { free: 1, paid: 2 };
const HUB_ENTRY = 140002;
const GRADES = [
  { rmb: 0, quota: 1, grade: '免费' },
  { rmb: 6, quota: 2, grade: '小份' },
  { rmb: 30, quota: 3, grade: '中份' },
  { rmb: 68, quota: 3, grade: '大份' },
  { rmb: 128, quota: 5, grade: '至尊' },
];
/**
 * The order of the entries numbers the tabs: the packs and the tab pictures both count from it, so
 * 坐骑 is tab 3 in each.
 */
const TABS = { 砸石: WARES.stone, 侠客: WARES.call, 坐骑: WARES.saddle, 神兵: WARES.treasure };
/**
 * Each ware takes the grade at its own place, from free for the first to 128 for the fifth, so
 * this list must not grow longer than GRADES.
 */
const HELPS = [WARES.pill, WARES.quench, WARES.practice, WARES.armour, WARES.speed];

function packOf(id: number, ware: Ware, { rmb, quota, grade }: (typeof GRADES)[number], tab?: number) {
  // A price of 0 marks the free grade and skips goodsFor. Rounding up keeps the amount whole, so
  // 0.4 per yuan would give 1.
  const goods = rmb ? goodsFor(ware, rmb) : `${ware.item},${Math.ceil(ware.perYuan)}|240002,5000`;
  return { id, tab, rmb, quota, goods, name: grade + ware.name, type: rmb ? Type.paid : Type.free, daily: true };
}

/**
 * Ids leave room for ten grades in a tab: the fourth grade of the third tab has tab 2 and place 3,
 * which gives 4100 + 20 + 3 = 4123.
 */
const valuePacks = new PackList(
  'valuePacks',
  Object.values(TABS).flatMap((ware, tab) =>
    GRADES.map((grade, place) => packOf(4100 + 10 * tab + place, ware, grade, tab + 1)),
  ),
);
const xxzlPacks = new PackList(
  'xxzlPacks',
  HELPS.map((ware, place) => packOf(17001 + place, ware, GRADES[place]!)),
);

type Packs = typeof valuePacks;

const hasFree = (player: Player, packs: Packs) => packs.of(player).some(({ rmb, left }) => !rmb && left > 0);

const listing = (player: Player, packs: Packs) => ({
  time: player.clock.secondsUntil(player.clock.endOfDay()),
  packs: packs.of(player).map(({ id, type, tab, rmb, name, quota, bought, goods }) => {
    // Tabs start at 1 so that this truthiness test drops the field only for packs that have no
    // tab.
    return { id, type, rmb, name, quota, num: bought, reward: listOf(goods), ...(tab && { tab }) };
  }),
});

function takeFree(player: Player, packs: Packs, id: number) {
  // The refusal has to end the call here, since the buy below would otherwise go on to hand out a
  // pack that costs money.
  if (packs.onSale(player, id).rmb) player.refuse('该礼包需要购买');
  return { id, reward: packs.buy(player, id).given };
}

const sale = (packs: Packs): Kinds['offers'] => ({
  price: (player, { typeId }) => packs.onSale(player, typeId).rmb,
  grant: (player, { typeId }) => packs.buy(player, typeId),
});

/** Under the name of a pack. */
const strip =
  (colour: string): Painter =>
  (ink, { width, height }) =>
    fill(ink, roundBox(0, 0, width, height, 6), wash(ink, [0, 0, width, 0], clear(colour, 0.75), clear(colour, 0)));

const STRIP = { width: 320, height: 36 };
const BANNER = { paint: banner, width: 590, height: 150 };

/** The value packs on their four tabs, and the packs that help the cultivation along. */
export const superGift: Feature = {
  tables: {
    allRecharge: [
      { id: 4100, type: RechargeType.VALUE_PACK, rmb: 6, name: '超值礼包', name0: '超值礼包' },
      { id: 17000, type: RechargeType.XXZL_GIFT, rmb: 6, name: '修仙助力', name0: '修仙助力' },
    ],
  },
  pictures: [
    ...Object.keys(TABS).map(
      (text, tab): FrameRequest => ({ name: `superGift/tab${tab + 1}.png`, kind: 'caption', text }),
    ),
    { name: 'superGift/img_title1.png', kind: 'title', text: '超值礼包' },
    { name: 'superGift/img_title2.png', kind: 'title', text: '修仙助力' },
    { name: 'superGift/img_itemTitleBg.png', paint: strip('#e9c476') },
    { name: 'superGift/img_zise.png', paint: strip('#c3a2e8'), ...STRIP },
    { name: 'superGift/img_green.png', paint: strip('#8fd3a8'), ...STRIP },
    { name: 'superGift/img_free.png', kind: 'title', text: '免 费' },
    {
      name: 'res/ui/superGift/banner1.png',
      ...BANNER,
      place: 'temple',
      time: 'dusk',
      text: '日日超值\n免费好礼，每日可领',
    },
    {
      name: 'res/ui/superGift/banner2.png',
      ...BANNER,
      place: 'peaks',
      time: 'dawn',
      text: '仙途有助\n灵丹妙药，助君登仙',
    },
  ],
  redPoints: {
    nodes: [],
    // An entry is either false or the id of the point to light.
    lit: player => [hasFree(player, valuePacks) && HUB_ENTRY, hasFree(player, xxzlPacks) && RedID.v25],
  },
  offers: { [RechargeType.VALUE_PACK]: sale(valuePacks), [RechargeType.XXZL_GIFT]: sale(xxzlPacks) },
  situations: {
    superGiftSoldOut: {
      about: 'All value packs and helping packs are sold out',
      window: FunctionUIConst.UI_SUPER_GIFT,
      arrange(player) {
        for (const packs of [valuePacks, xxzlPacks]) packs.sellOut(player);
      },
    },
  },
  answers: {
    ValuePackMain_S: player => player.send('ValuePackMain_C', listing(player, valuePacks)),
    ValuePackFree_S: (player, { id }) => player.send('ValuePackFree_C', takeFree(player, valuePacks, id)),
    XxzlPackMain_S: player => player.send('XxzlPackMain_C', listing(player, xxzlPacks)),
    XxzlPackFree_S: (player, { id }) => player.send('XxzlPackFree_C', takeFree(player, xxzlPacks, id)),
  },
};
