/*
 * Runs a raffle event around one item, the compass, which is earned from tasks and packs or bought
 * as a supply and used up by draws. The raffle, the task list and the packs each do their own
 * part, and the handlers fetch their results and send them on. The same three objects fill the
 * client tables and light the red points, which go out when the season ends.
 */
import { JADE } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList } from '#local/TaskList';
import { RechargeType } from '#tables/Enumerations';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';
import { CASH, DailyPacks, DIAMONDS, FREE } from './DailyPacks';
import { pointer, wheel } from './painters';
import { Raffle } from './Raffle';
import { mustRun, periodOf, whileRunning } from './season';

const COMPASS = 233203;

/**
 * The second numbers add up to 10,000, so 50 stands for 0.5 percent, and a change to one needs a
 * counterweight in another. The ten prizes match the ten fields that wheel paints.
 */
const raffle = new Raffle(
  'qingLian',
  COMPASS,
  [
    ['230402,1', 50, 1],
    ['230102,20', 1900],
    ['230201,5', 1500],
    ['230103,2', 900],
    ['240002,10000', 1900],
    ['230206,1', 250, 3],
    ['230203,10', 1400],
    ['230202,2', 700],
    ['230205,2', 800],
    ['240004,50', 600],
  ],
  ['230103,3', '230201,20', '230204,5', '240004,300', '230402,1'],
);

/**
 * Claims are made by id, so ids have to differ even where the kind repeats, as with 'dig' at 20
 * and at 200. Together the goals yield 19 compasses.
 */
const GOALS = [
  goal(320301, 'days', 1, `${COMPASS},1|240002,5000`, 'claimed'),
  goal(320302, 'buy', 1, `${COMPASS},1|230201,5`),
  goal(320303, 'dig', 20, `${COMPASS},2|230102,10`, 'done'),
  goal(320304, 'win', 3, `${COMPASS},2|230103,1`),
  goal(320305, 'spend', 20_000, `${COMPASS},2|240004,20`),
  goal(320306, 'mail', 1, `${COMPASS},1|230203,10`),
  goal(320307, 'dig', 200, `${COMPASS},5|230202,2`),
  goal(320308, 'win', 10, `${COMPASS},5|230205,3`),
];
/**
 * Daily, so the same goals can be earned again on the next day. That is why ZaoHuaTask_S counts
 * down to the end of the day.
 */
const tasks = new TaskList('qingLianTasks', GOALS, { daily: true });

/**
 * Cash packs contain 240003 at ten times their price, as in 68 and 680, while the free and the
 * diamond packs contain none. A changed price needs the matching amount.
 */
const packs = new DailyPacks(320311, [
  ['寻宝礼包', CASH, 6, 3, `240003,60|${COMPASS},3`],
  ['每日罗盘', FREE, 0, 1, `${COMPASS},1`],
  ['问莲礼包', DIAMONDS, 200, 2, `${COMPASS},4|240002,20000`],
  ['濯缨礼包', CASH, 30, 2, `240003,300|${COMPASS},12|230103,5`],
  ['青莲礼包', CASH, 68, 1, `240003,680|${COMPASS},25|230202,10|230204,5`],
  ['造化礼包', CASH, 128, 0, `240003,1280|${COMPASS},50|230206,1|230205,10`],
  ['剑仙礼包', CASH, 328, 1, `240003,3280|${COMPASS},130|230206,3|230103,20`],
  ['太白礼包', CASH, 648, 1, `240003,6480|${COMPASS},260|230206,6|230202,50`],
]);

/** The raffle event. */
export const qingLian: Feature = {
  tables: {
    zaoHuaBase: raffle.baseRows,
    zaoHuaRew: raffle.prizeRows.map(row => ({ ...row, openDay: '1,9999' })),
    consumables: [
      { ...MATERIAL, id: COMPASS, name: '探宝罗盘', icon: 'compass_jade', quality: 5, describe: '转动青莲宝盘所用。' },
    ],
    ...supplies([[COMPASS, 60]]),
    taskKu: GOALS.map(({ taskKu }) => taskKu),
    allRecharge: packs.recharges(RechargeType.QING_LIAN, '青莲剑会'),
  },
  firstItems: [[COMPASS, 16]],
  texts: {
    7071201:
      '1、每次抽奖消耗1个探宝罗盘，罗盘可由任务和礼包获得。<br/>2、限量奖品抽完即止；保底进度满时必得大奖。<br/>3、累计抽奖达到指定次数，可领取额外奖励。<br/>4、任务与礼包每日0点重置。',
  },
  pictures: [
    { name: 'qingLian/img_yi.png', kind: 'greySeal', text: '已售罄' },
    { name: 'res/bg/img_qingLianLake.jpg', place: 'lake', time: 'night' },
    { name: 'qingLian/img_title.png', kind: 'heal', text: '青莲剑会' },
    { name: 'qingLian/img_wheel.png', paint: wheel(JADE) },
    { name: 'qingLian/img_zhen.png', paint: pointer },
    { name: 'qingLian/img_lotus.png', shape: 'lotus', material: 'blossom' },
    { name: 'qingLian/btn_gl.png', kind: 'emblem', shape: 'rolling-dices', material: 'bone', text: '概率' },
    ...['探宝', '任务', '礼包'].map(
      (text, index) => ({ name: `qingLian/lb${index + 1}.png`, kind: 'caption', text }) as const,
    ),
  ],
  redPoints: {
    nodes: [190002, 190003, 190004].map(id => ({ id, parent: 19 })),
    lit: whileRunning(player => [
      raffle.canClaim(player) && 190002,
      tasks.canClaim(player) && 190003,
      packs.hasFree(player) && 190004,
    ]),
  },
  offers: { [RechargeType.QING_LIAN]: packs.offer },
  answers: {
    // The raffle's state is spread first, so rewardVO and time would win over fields of the same
    // name in it.
    ZaoHuaRaffleMain_S: player =>
      player.send('ZaoHuaRaffleMain_C', {
        ...raffle.state(player),
        rewardVO: raffle.track(player),
        time: periodOf(player),
      }),
    ZaoHuaRaffle_S: (player, { num }) => player.send('ZaoHuaRaffle_C', raffle.draw(player, num)),
    ZaoHuaNumRewardGet_S: (player, { num }) => player.send('ZaoHuaNumRewardGet_C', raffle.claim(player, num)),

    ZaoHuaTask_S(player) {
      // A number of seconds, not the sentence that periodOf makes for the other messages: this
      // list runs out with the day and not with the season.
      const time = player.clock.secondsUntil(player.clock.endOfDay());
      player.send('ZaoHuaTask_C', { time, mvos: tasks.of(player).map(task => missionVO(task)) });
    },

    ZaoHuaTaskGet_S(player, { id }) {
      // Refuses before claim runs, so a task finished in time but claimed after the season gives
      // nothing.
      mustRun(player);
      player.send('ZaoHuaTaskGet_C', { id, reward: tasks.claim(player, id) });
    },

    ZaoHuaPack_S: player => player.send('ZaoHuaPack_C', { packs: packs.vos(player), time: periodOf(player) }),
    ZaoHuaPackGet_S: (player, { id }) => player.send('ZaoHuaPackGet_C', { id, reward: packs.take(player, id) }),
  },
};
