/*
 * Rewards a role for what it has paid, on three pages that count the total, the days and today's
 * sum, each with a free item per day. PAGES ties a page's numbers to its free item and task list,
 * and the answers, red points and activities all work from it. The sums themselves come from
 * rechargeOf. One request shows a page, the other claims a step or the free item from it.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { countRecharge, rechargeOf } from '#local/purchases';
import { TaskList } from '#local/TaskList';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { banner } from './banner';
import { entryNodes, entryPictures, haoLiTag } from './entries';

/**
 * Translates the state names of the task list into the numbers sent to the client.
 */
const STATES = { open: 0, done: 1, claimed: 2 };
/**
 * Steps are numbered from 1, so 0 is free to stand for the free item in a claim.
 */
const FREE_ITEM = 0;
/**
 * Shared by the three pages and taken by step position, so the list must be at least as long as
 * the longest page, which has six steps. Pages with five leave the last row unused.
 */
const REWARDS = [
  '240004,30|230102,20',
  '240004,100|230102,50|230103,2',
  '240004,200|230103,5|230201,100',
  '240004,400|230103,10|230202,20|230204,20',
  '240004,800|230103,20|230205,20|230206,2',
  '240004,1600|230103,40|230206,6|230302,2',
];

/** A page of steps, each of which needs more of one of the role's totals. */
function page(counts: 'total' | 'days' | 'today', needs: readonly number[], title: (need: number) => string) {
  // Reads the sum anew at each call. The window's number and the steps use this same function, so
  // they can't disagree.
  const count = (player: Player) => rechargeOf(player)[counts];
  // On the total page the third need, 98, becomes step 3 with the third reward row.
  const rows = needs.map((need, place) => ({
    id: place + 1,
    need,
    name: title(need),
    reward: REWARDS[place]!,
    counts: count,
  }));
  // Only the page for today's sum is marked as daily. The name differs from page to page.
  return { count, steps: new TaskList(`recharge ${counts}`, rows, { daily: counts === 'today' }) };
}

/**
 * The type is the number a request names and the key in the set of free items taken, while red is
 * the node the page lights.
 */
const PAGES = [
  {
    type: 1,
    actType: 4,
    red: 1401,
    free: '240004,20',
    ...page('total', [6, 30, 98, 198, 648, 2000], need => `累计充值${need}元`),
  },
  { type: 2, actType: 5, red: 1402, free: '230102,10', ...page('days', [1, 2, 3, 5, 7], need => `累计充值${need}天`) },
  {
    type: 3,
    actType: 8,
    red: 1403,
    free: '240002,10000',
    ...page('today', [6, 30, 68, 128, 328], need => `今日充值${need}元`),
  },
];

const pageOf = (player: Player, type: number) => PAGES.find(one => one.type === type) ?? player.refuse('活动不存在');

/** The pages whose free item the role has taken today. */
const takenOf = (player: Player) => player.today.part('rechargeFreeItems', () => new Set<number>());

/**
 * An unknown type would be marked as taken before pageOf refuses it, so callers look the page up
 * first, as AccRechargeGet_S does.
 */
function takeFreeItem(player: Player, type: number) {
  if (takenOf(player).has(type)) player.refuse('奖励已领取');
  takenOf(player).add(type);
  return player.grant(pageOf(player, type).free);
}

const TAB_WORDS = { imgHaoli: '豪礼', imgJiJin: '基金', imgLeiChong: '累充', imgLeiTian: '累天', imgEveryDay: '每日' };

/** The hub of the paid features, and the rewards for what the role has paid. */
export const rechargeGift: Feature = {
  tables: { haoLiTag },
  pictures: [
    { name: 'rechargeGift/img_di.png', kind: 'card', grid: '10,10,10,10' },
    ...entryPictures,
    ...Object.entries(TAB_WORDS).map(
      ([name, text]) => ({ name: `rechargeGift/${name}.png`, kind: 'caption', text }) as const,
    ),
    { name: 'rechargeGift/imgTitle.png', kind: 'title', text: '充值豪礼' },
    {
      name: 'res/ui/rechargeGift/top_1.png',
      width: 590,
      height: 190,
      paint: banner,
      text: '累计充值\n积少成多，豪礼相赠',
      place: 'heaven',
      time: 'day',
    },
    {
      name: 'res/ui/rechargeGift/top_2.png',
      width: 590,
      height: 190,
      paint: banner,
      text: '累天充值\n日积月累，福缘深厚',
      place: 'lake',
      time: 'day',
    },
    {
      name: 'res/ui/rechargeGift/top_3.png',
      width: 590,
      height: 190,
      paint: banner,
      text: '每日充值\n今日之礼，今日领取',
      place: 'blossoms',
      time: 'dawn',
    },
  ],

  redPoints: {
    nodes: [{ id: 14 }, ...[1400, 1401, 1402, 1403, 1405].map(id => ({ id, parent: 14 })), ...entryNodes],
    // A page yields its node id while a step can be claimed or today's free item is still there,
    // and false otherwise.
    lit: player => PAGES.map(({ type, steps, red }) => (steps.canClaim(player) || !takenOf(player).has(type)) && red),
  },

  activities: {
    [FunctionConst.FUNCTION_RECHARGE_GIFT]: () => PAGES.map(({ type: actId, actType }) => ({ actId, actType })),
  },

  situations: {
    rechargeGiftPaid: {
      about: 'Steps in every state',
      window: FunctionUIConst.UI_RECHARGE_TOTAL,
      arrange(player) {
        // The payment has to come before the claim. 128 covers the steps at 6, 30 and 98, and
        // claiming the first of them adds the claimed state.
        countRecharge(player, 128);
        PAGES[0]!.steps.claim(player, 1);
      },
    },
  },

  answers: {
    AccRechargeMain_S(player, { type }) {
      const { steps, count, free } = pageOf(player, type);
      // The free item is stored as a list string, but the message takes a single item, hence the
      // first entry. Its state is 1 once taken today, else 0.
      player.send('AccRechargeMain_C', {
        type,
        time: player.clock.secondsUntil(player.clock.endOfDay()),
        num: count(player),
        free: listOf(free)[0],
        freeState: Number(takenOf(player).has(type)),
        rechargeVO: steps.of(player).map(({ id, need: cond, name, reward, state }) => ({
          id,
          cond,
          name,
          reward: listOf(reward),
          state: STATES[state],
        })),
      });
    },

    AccRechargeGet_S(player, { type, id }) {
      const { steps } = pageOf(player, type);
      const reward = id === FREE_ITEM ? takeFreeItem(player, type) : steps.claim(player, id);
      player.send('AccRechargeGet_C', { type, id, reward });
    },
  },
};
