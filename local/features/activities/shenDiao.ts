/*
 * Runs three prize wheels that share their prizes and milestones and differ in multiplier and head
 * start. Each request first gets its wheel from wheelOf, which joins the lasting record with that
 * of the day, and the other helpers turn this into what the client is shown. The records are live
 * objects, so a list built after a spin already reflects it. A rare reward has to be chosen before
 * a wheel can be spun.
 */
import { CINNABAR, GOLD, INDIGO, INK } from '#local/art/palette';
import { SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { beam, flat, pointer, saucer, wheel } from './painters';
import { endOf, mustRun, whileRunning } from './season';

const SPINS_A_DAY = 5;
const COOLDOWN = 8 * SECOND;
const RARE_GOAL = 30;
const CLAIMED = 2;

/** Each variant: its red point, by how much its prizes are multiplied, and the spins that a grown role has made. */
const VARIANTS = new Map<number, { red: number; times: number; headStart: number }>([
  [F.FUNCTION_SHENDIAO_OPEN, { red: 33, times: 1, headStart: 0 }],
  [F.FUNCTION_SHENDIAO_MERGE, { red: 34, times: 2, headStart: 12 }],
  [F.FUNCTION_SHENDIAO_CYCLE, { red: 35, times: 3, headStart: 28 }],
]);

/**
 * The odds add up to 10,000, so 100 is 1 percent while nothing is sold out. The index ties a row
 * to its counter in won, so rows must not change places once wins are stored.
 */
const SLOTS: readonly [goods: string, odds: number, limit?: number][] = [
  ['230206,1', 100, 1],
  ['230102,10', 1900],
  ['230201,5', 1500],
  ['240004,50', 300, 2],
  ['240002,10000', 1900],
  ['230103,1', 900],
  ['230204,1', 500, 3],
  ['230203,10', 1250],
  ['230202,1', 750],
  ['230205,1', 900],
];
const MILESTONES = new Map([
  [2, '230102,20'],
  [5, '230103,2'],
  [10, '230202,3'],
  [15, '230204,3'],
  [20, '240004,100'],
]);
const CANDIDATES = [
  '230402,1',
  '230206,2',
  '240004,500',
  '230103,20',
  '230202,20',
  '230204,20',
  '230205,20',
  '230106,20',
  '230102,300',
];

function wheelOf(player: Player, fid: number) {
  const { times, headStart } = VARIANTS.get(fid) ?? player.refuse('活动不存在');
  const spins = player.role.isGrown ? headStart : 0;
  // In a new record, milestones below half the head start count as claimed. With 12 spins these
  // are 2 and 5, which leaves 10 to be claimed; with 28 they are 2, 5 and 10, which leaves 15 and
  // 20. Without a head start nothing is chosen yet.
  const kept = player.store.part(`shenDiao${fid}`, () => ({
    spins,
    nextSpin: 0,
    chosen: spins ? CANDIDATES[0] : undefined,
    claimed: new Set([...MILESTONES.keys()].filter(num => num < spins / 2)),
    won: SLOTS.map(() => 0),
  }));
  // Only the spins left belong to the day. The cooldown sits in kept, so a new day does not cut it
  // short.
  return { times, kept, today: player.today.part(`shenDiao${fid}`, () => ({ left: SPINS_A_DAY })) };
}

type Wheel = ReturnType<typeof wheelOf>;

const slotsOf = ({ times, kept }: Wheel) =>
  SLOTS.map(([goods, odds, limit], index) => {
    // An unlimited prize has a limitNum of 0 as well, so isLimit has to be asked first. The limit
    // counts wins, not items: a doubled prize still takes off one.
    const stock = { isLimit: !!limit, limitNum: limit ? limit - kept.won[index]! : 0 };
    return { id: index + 1, index, item: listOf(goods, times)[0]!, odds, ...stock };
  });

function milestonesOf({ times, kept }: Wheel) {
  const ordinary = [...MILESTONES].map(([num, goods]) => ({ num, item: [], selItem: listOf(goods, times)[0] }));
  // Listed without times, so the rare rewards come in the same amounts on each wheel.
  const item = CANDIDATES.flatMap(goods => listOf(goods));
  const rare = { num: RARE_GOAL, item, selItem: kept.chosen ? listOf(kept.chosen)[0] : undefined };
  // The rare milestone has to stay last, as ShendiaoSetNumReward_S picks it with at(-1). State 0
  // covers both a milestone not reached and one that waits to be claimed.
  return [...ordinary, rare].map(one => ({ ...one, state: kept.claimed.has(one.num) ? CLAIMED : 0 }));
}

const countsOf = ({ clock }: Player, { kept, today }: Wheel) => ({
  tnum: kept.spins,
  gnum: today.left,
  remainTime: clock.secondsUntil(kept.nextSpin),
});

function isLit(player: Player, fid: number): boolean {
  const { kept, today } = wheelOf(player, fid);
  // A milestone reached but not claimed lights the point even when no spin is left.
  const waits = [...MILESTONES.keys(), RARE_GOAL].some(num => num <= kept.spins && !kept.claimed.has(num));
  return waits || (today.left > 0 && kept.nextSpin <= player.clock.now);
}

/** The blessing wheels. */
export const shenDiao: Feature = {
  pictures: [
    { name: 'res/bg/img_shenDiaoBg.png', kind: 'backdrop', place: 'peaks', time: 'dawn' },
    { name: 'shenDiao/img_title.png', kind: 'title', text: '神雕赐福', height: 42 },
    { name: 'shenDiao/img_title2.png', kind: 'title', text: '选择奖励' },
    { name: 'shenDiao/img_eagle.png', shape: 'eagle-emblem', material: 'gold' },
    { name: 'shenDiao/img_wheel.png', paint: wheel(INDIGO) },
    { name: 'shenDiao/img_select.png', paint: beam },
    { name: 'shenDiao/img_zhen.png', paint: pointer },
    { name: 'shenDiao/img_zhenBg.png', kind: 'emblem', shape: 'feather', material: 'gold' },
    { name: 'shenDiao/img_yd.png', paint: saucer },
    { name: 'shenDiao/img_di.png', paint: flat(CINNABAR.base) },
    { name: 'shenDiao/img_jdBg.png', paint: flat(INK.base) },
    { name: 'shenDiao/img_jd.png', paint: flat(GOLD.base) },
    { name: 'shenDiao/img_add.png', kind: 'plus' },
    { name: 'shenDiao/btn_gl.png', kind: 'emblem', shape: 'rolling-dices', material: 'bone', text: '概率' },
  ],
  redPoints: {
    nodes: [...VARIANTS].map(([fid, { red }]) => ({ id: `shenDiao${fid}`, parent: red })),
    lit: whileRunning(player => [...VARIANTS.keys()].map(fid => isLit(player, fid) && `shenDiao${fid}`)),
  },
  situations: {
    shenDiaoSpent: {
      about: 'No spin is left today, and no limited prize',
      window: FunctionUIConst.UI_SHENDIAO_MERGE,
      arrange(player) {
        const { kept, today } = wheelOf(player, F.FUNCTION_SHENDIAO_MERGE);
        today.left = 0;
        // The default of 0 stands in for prizes without a limit. For the others won now equals the
        // limit, so slotsOf reports none left.
        kept.won = SLOTS.map(([, , limit = 0]) => limit);
      },
    },
  },
  answers: {
    ShendiaoMain_S(player, { fid }) {
      const one = wheelOf(player, fid);
      const lists = { rewards: slotsOf(one), numList: milestonesOf(one) };
      player.send('ShendiaoMain_C', {
        fid,
        ...lists,
        ...countsOf(player, one),
        dayNum: SPINS_A_DAY,
        endTime: endOf(player),
      });
    },

    ShendiaoTurn_S(player, { fid }) {
      const one = wheelOf(player, fid);
      const { kept, today } = one;
      // This and the next three checks come before the first change, so a refused spin costs
      // nothing.
      mustRun(player);
      if (!kept.chosen) player.refuse('请先选择稀有奖励');
      if (!today.left) player.refuse('次数不足');
      if (kept.nextSpin > player.clock.now) player.refuse('冷却中，请稍后再试');
      // Sold-out prizes drop out and the rest share their odds: with 230206 gone, 1,900 counts out
      // of 9,900, about 19.2 percent. Seven prizes have no limit, so the list is never empty.
      const left = slotsOf(one).filter(({ isLimit, limitNum }) => !isLimit || limitNum);
      const { index, item } = player.chance.pick(left, ({ odds }) => odds);
      today.left--;
      kept.spins++;
      kept.won[index]!++;
      kept.nextSpin = player.clock.now + COOLDOWN;
      player.grant(item);
      // slotsOf runs again here so that the prize shows the stock left after this win.
      player.send('ShendiaoTurn_C', { fid, reward: slotsOf(one)[index], ...countsOf(player, one) });
    },

    ShendiaoSetNumReward_S(player, { fid, num, index }) {
      const one = wheelOf(player, fid);
      // The choice is locked from the 30th spin on, the same moment at which it can be claimed.
      if (num !== RARE_GOAL || one.kept.spins >= RARE_GOAL) player.refuse('该奖励不可更换');
      one.kept.chosen = CANDIDATES[index] ?? player.refuse('奖励不存在');
      player.send('ShendiaoSetNumReward_C', { fid, num, vo: milestonesOf(one).at(-1) });
    },

    ShendiaoGetNumReward_S(player, { fid, num }) {
      const one = wheelOf(player, fid);
      // An unknown num and a rare milestone with nothing chosen end in the same refusal, since
      // both leave selItem undefined.
      const reward = milestonesOf(one).find(milestone => milestone.num === num)?.selItem ?? player.refuse('奖励不存在');
      if (num > one.kept.spins) player.refuse('次数不足');
      if (one.kept.claimed.has(num)) player.refuse('奖励已领取');
      // Marked by its num, which isLit and milestonesOf look up, so the red point and the state
      // follow without further steps.
      one.kept.claimed.add(num);
      player.grant(reward);
      player.send('ShendiaoGetNumReward_C', { fid, num });
    },
  },
};
