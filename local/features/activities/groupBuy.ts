/*
 * Sells packs whose extra rewards open as the number of buyers grows, and gives away one free gift
 * a day. The number of buyers is a fixed count of others plus the player's own purchases, so a
 * purchase can itself open the next goal. Each pack has its own list of goals, and its rewards can
 * be claimed only after the pack was bought. The window and the red point both apply that
 * condition.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { ActType } from '#modules/CycleAct/ActType';
import { RechargeType } from '#tables/Enumerations';
import { isListed } from './cycleAct';
import { saucer } from './painters';
import { mustRun, secondsLeft, whileRunning } from './season';

const GOALS = [10, 20, 30, 40];
const STATUE = { open: 0, done: 1, claimed: 2 };

/** Each with the number of the others who have bought it, and what is added at each goal. */
const PACKS = [
  {
    name: '同心礼包',
    rmb: 6,
    others: 9,
    goods: '240003,60|230102,60|240002,30000',
    adds: '230102,20|230201,10|240004,30|230103,3',
  },
  {
    name: '聚义礼包',
    rmb: 30,
    others: 26,
    goods: '240003,300|230103,10|230202,5|230203,30',
    adds: '230103,2|230202,3|230204,5|240004,150',
  },
  {
    name: '众志礼包',
    rmb: 98,
    others: 3,
    goods: '240003,980|230206,1|230204,20|230205,20',
    adds: '230205,10|240004,200|230202,10|230206,1',
  },
].map((pack, index) => {
  const id = 320101 + index;
  // The constant packs is declared further down and is itself built from these rows, so counts may
  // run only after the module has loaded, not while the task lists are being built.
  const counts = (player: Player) => buyersOf(player, id);
  const rewards = pack.adds.split('|');
  // Goals and additions are paired by position, so each pack needs four additions. For the first
  // pack, 20 buyers open 230201,10.
  const steps = GOALS.map((need, place) => ({ id: need, need, counts, reward: rewards[place]! }));
  return { ...pack, id, quota: 2, steps: new TaskList(`groupBuy${id}`, steps) };
});
const packs = new PackList('groupBuy', PACKS);
/**
 * Its need is met from the start, so it only waits to be claimed.
 */
const gift = new TaskList('groupBuyGift', [{ id: 0, counts: () => 1, need: 1, reward: '240004,20' }], { daily: true });

/**
 * The id must be one of the packs. With 9 others, one purchase makes 10 and reaches the first
 * goal; with 26 others, even two make 28, short of 30.
 */
function buyersOf(player: Player, id: number): number {
  const { others, bought } = packs.of(player).find(pack => pack.id === id)!;
  return others + bought;
}

/** What was added to a pack is for those who have bought it. */
const stepsOf = (player: Player, pack: ReturnType<typeof packs.of>[number]) =>
  pack.steps.of(player).map(({ need, reward, state }) => {
    // Goals that the others have already reached are shown as open until the player owns the pack.
    return { contion: need, prop: listOf(reward)[0], statue: pack.bought ? STATUE[state] : STATUE.open };
  });

const canClaim = (player: Player) =>
  gift.canClaim(player) || packs.of(player).some(pack => pack.bought && pack.steps.canClaim(player));

/** The group buy. */
export const groupBuy: Feature = {
  tables: {
    allRecharge: PACKS.map(({ id, name, rmb }) => ({ id, name, rmb, type: RechargeType.GROUP_BUY, name0: '团购' })),
  },
  texts: {
    7000404:
      "购买的道友越多，加赠越丰厚。<br/>购买礼包后，团购人数每达成一档，<br/>即可<font color='#ffe08a'>免费领取</font>该档奖励。",
  },
  pictures: [
    { name: 'groupBuy/img_timeBg.png', kind: 'dark' },
    { name: 'groupBuy/img_ban.png', kind: 'fire', text: '全服团购' },
    { name: 'groupBuy/img_yuan.png', paint: saucer },
    { name: 'groupBuy/img_dacheng.png', kind: 'redFill' },
  ],
  redPoints: {
    nodes: [{ id: 3001, parent: 30 }],
    lit: whileRunning(player => [isListed(player, ActType.GROUP_BUY) && canClaim(player) && 3001]),
  },
  offers: {
    [RechargeType.GROUP_BUY]: {
      price(player, { typeId }) {
        mustRun(player);
        return packs.onSale(player, typeId).rmb;
      },
      grant: (player, { typeId }) => packs.buy(player, typeId),
    },
  },
  answers: {
    GroupBuyMain_S(player) {
      const vos = packs.of(player).map(pack => {
        const { id, name, rmb, goods, left } = pack;
        const total = buyersOf(player, id);
        return { id, name, price: rmb, props: listOf(goods), reach: stepsOf(player, pack), total, count: left };
      });
      const [free] = listOf(gift.of(player)[0]!.reward);
      player.send('GroupBuyMain_C', {
        vos,
        free,
        isGetFree: Number(!gift.canClaim(player)),
        time: secondsLeft(player),
      });
    },

    GroupBuyGet_S(player, { id }) {
      mustRun(player);
      const pack = packs.of(player).find(one => one.id === id);
      if (pack && !pack.bought) player.refuse('购买礼包后才能领取');
      // All goals reached are claimed in one go. An id that belongs to no pack is passed to the
      // gift, whose id is 0.
      if (pack) pack.steps.claimAll(player);
      else gift.claim(player, id);
      player.send('GroupBuyGet_C', { id });
    },
  },
};
