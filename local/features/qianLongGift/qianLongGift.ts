/*
 * Sells three packs through one paid offer and answers the window that lists them. A payment and
 * the prepared situations both end in the same purchase step, which books the pack and then sets a
 * flag in the state of recruiting. Opening the window marks today's visit, and the red point reads
 * that mark together with what is left of the packs.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { dusk, goldFrame } from '../pets/artwork';
import { itemOf } from '../pets/heroes';
import { tableOf } from '../pets/recruiting';
import { templateOf } from '../pets/roster';

const HERO = 112;

/**
 * Goods are item and count, with bars between the entries: 240004,680 means 680 of item 240004.
 * The figure and first item of pack 1 are looked up by hero, so that hero must stay in the roster.
 */
const packs = new PackList('dragonGifts', [
  {
    id: 1,
    rmb: 68,
    quota: 1,
    showResId: `${templateOf(HERO)!.resourceId},1`,
    goods: `${itemOf(HERO)},1|240004,680|230103,30|230203,300`,
  },
  { id: 2, rmb: 128, quota: 1, showResId: '1003,2', goods: '240004,1280|230204,100|230103,60|230205,60' },
  { id: 3, rmb: 198, quota: 1, showResId: '109,3', goods: '240004,1980|230103,100|230203,900|230205,100' },
]);

/**
 * The mark lives in the state of the current day, so a new day starts unseen and the red point can
 * light again.
 */
const visitOf = ({ today }: Player) => today.part('dragonGiftVisit', () => ({ isSeen: false }));

/**
 * Payments and situations must both come through here, or the pack would be booked without the
 * flag that recruiting reads.
 */
function buy(player: Player, id: number): void {
  packs.buy(player, id);
  tableOf(player).isBuyGift = 1;
}

/**
 * Packs with nothing left are skipped, so a repeated call buys nothing twice. With lastId 2, packs
 * 1 and 2 are bought and pack 3 stays on sale.
 */
function buyUpTo(player: Player, lastId: number): void {
  for (const { id, left } of packs.of(player)) if (id <= lastId && left) buy(player, id);
}

/** Three packs. The first holds the hero whom any of them adds to the targets of recruiting. */
export const qianLongGift: Feature = {
  tables: {
    allRecharge: [{ id: 260002, type: RechargeType.DRAGON_GIFT, rmb: 68, name: '潜龙礼包', name0: '潜龙礼包' }],
  },
  pictures: [
    { name: 'res/bg/img_qianLongGiftBg.png', kind: 'backdrop', place: 'heaven', time: 'night' },
    { name: 'qianLongGift/img_title1.png', kind: 'title', text: '潜龙礼包', height: 90 },
    { name: 'qianLongGift/img_desc1.png', kind: 'title', text: '潜龙在渊 一朝腾空', height: 42 },
    { name: 'qianLongGift/img_skillDesc1.png', kind: 'title', text: '购买后 天人侠客可设为指定侠客', height: 38 },
    { name: 'qianLongGift/img_xg.png', kind: 'ribbon', text: '限购一次', width: 120, height: 34 },
    { name: 'qianLongGift/img_jd.png', kind: 'pedestal' },
    { name: 'qianLongGift/img_k.png', paint: goldFrame },
    { name: 'qianLongGift/img_shade.png', paint: dusk },
  ],
  redPoints: {
    nodes: [],
    lit: player => [!visitOf(player).isSeen && packs.of(player).some(({ left }) => left) && RedID.v38],
  },
  offers: {
    [RechargeType.DRAGON_GIFT]: {
      price: (player, { typeId }) => packs.onSale(player, typeId).rmb,
      grant: (player, { typeId }) => buy(player, typeId),
    },
  },
  situations: {
    qianLongGiftMount: {
      about: 'The second offer, which shows a mount',
      window: FunctionUIConst.UI_QIAN_LONG_GIFT,
      arrange: player => buyUpTo(player, 1),
    },
    qianLongGiftTreasure: {
      about: 'The third offer, which shows a treasure',
      window: FunctionUIConst.UI_QIAN_LONG_GIFT,
      arrange: player => buyUpTo(player, 2),
    },
  },
  answers: {
    DragonGiftMain_S(player) {
      visitOf(player).isSeen = true;
      const list = packs.of(player).map(({ id, rmb, showResId, goods, bought }) => {
        return { awardId: id, rmb, showResId, reward: listOf(goods), isBuy: bought };
      });
      player.send('DragonGiftMain_C', { list });
    },
  },
};
