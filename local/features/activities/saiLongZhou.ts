/*
 * Runs a race in which oars are spent on strokes, strokes give points, and each 100 points reach
 * one more of 20 stages with a reward. For the race itself only the points are stored; level,
 * progress and fullness are worked out from them on each call. Oars come from daily tasks, packs,
 * supplies and digging, and the last are handed over only when the main window is requested. Once
 * the boat has arrived, strokes and paid packs are refused.
 */
import { ripple, twinkle } from '#local/art/effects';
import { CLOUD, GOLD, INK } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList } from '#local/TaskList';
import { StageState } from '#modules/saiLongZhou/raceRules';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';
import { CASH, DailyPacks, DIAMONDS, FREE } from './DailyPacks';
import { dragonBoat, flat, river, saucer } from './painters';
import { endOf, mustRun, secondsLeft, whileRunning } from './season';

const OAR = 233204;
const ROW = `${OAR},1`;
/**
 * The whole race takes 20 times 100 points. At 15 to 25 a stroke that means between 80 and 134
 * oars.
 */
const STAGE_POINTS = 100;
const STAGES = 20;
const DIGS_AN_OAR = 20;
const OARS_A_DAY = 5;

const SMALL = ['230102,20', '240002,20000', '230201,10', '230203,20', '230103,2', '230205,3', '230202,2'];
const BIG: Readonly<Record<number, string | undefined>> = {
  5: '240004,200',
  10: '230204,10',
  15: '230206,1',
  20: '230402,1',
};
/**
 * Has to name each state that a stage can have, as stageVOs looks it up here without a fallback.
 */
const STATES = { open: StageState.AHEAD, done: StageState.CLAIMABLE, claimed: StageState.CLAIMED };

/**
 * A grown role starts at 240 points, which is level 2 with 40 of the next 100.
 */
const raceOf = ({ store, role }: Player) => store.part('saiLongZhou', () => ({ points: role.isGrown ? 240 : 0 }));
/**
 * Rounds down, so 499 points are still level 4. It also serves as the counter of the stages, where
 * stage 5 needs level 5.
 */
const levelOf = (player: Player) => Math.floor(raceOf(player).points / STAGE_POINTS);
const isFull = (player: Player) => levelOf(player) >= STAGES;

const stages = new TaskList(
  'saiLongZhouStages',
  Array.from({ length: STAGES }, (_, index) => {
    const id = index + 1;
    // SMALL is run through again and again by index, and a big stage uses up its turn: stage 5
    // gives 240004,200 in place of SMALL[4], and stage 8 starts over with SMALL[0]. The remainder
    // stays in range, which the exclamation mark relies on.
    const reward = BIG[id] ?? SMALL[index % SMALL.length]!;
    return { id, need: id, counts: levelOf, reward, atFirst: index ? undefined : ('claimed' as const) };
  }),
);

const stageVOs = (player: Player) =>
  stages.of(player).map(({ id, state, reward }) => {
    return { id, lv: id, state: STATES[state], reward: listOf(reward), bigRew: Number(id in BIG) };
  });

const GOALS = [
  goal(320501, 'days', 1, `${OAR},2`, 'claimed'),
  goal(320502, 'buy', 1, `${OAR},3|240002,5000`),
  goal(320503, 'dig', 20, `${OAR},3|230102,10`, 'done'),
  goal(320504, 'win', 3, `${OAR},3|230201,5`),
  goal(320505, 'spend', 20_000, `${OAR},5|240004,20`),
  goal(320506, 'dig', 200, `${OAR},10|230103,1`),
];
const tasks = new TaskList('saiLongZhouTasks', GOALS, { daily: true });

const packs = new DailyPacks(320511, [
  ['启航礼包', CASH, 6, 3, `240003,60|${OAR},6`],
  ['每日香粽', FREE, 0, 1, `${OAR},2`],
  ['击鼓礼包', DIAMONDS, 100, 3, `${OAR},5|240002,10000`],
  ['破浪礼包', CASH, 30, 2, `240003,300|${OAR},30|230103,3`],
  ['争先礼包', CASH, 68, 1, `240003,680|${OAR},60|230202,5`],
  ['夺标礼包', DIAMONDS, 400, 1, `${OAR},20|230204,2`],
]);

/**
 * Oars are of no use past the last stage, so rowing and paying for packs both go through here.
 * Call it before payment is taken.
 */
function mustHaveWay(player: Player): void {
  if (isFull(player)) player.refuse('进度已满');
}

const giveOars = (player: Player, count: number) =>
  player.send('DragonBoatRacingPop_C', { reward: player.grant(ROW, count)[0] });

/** Hands over the oars that today's digging has turned up, and tells how many it has in all. */
function collectOars(player: Player): number {
  const found = player.today.part('saiLongZhouOars', () => ({ count: 0 }));
  // 65 digs make 3 oars, and from 100 digs on the number stays at 5.
  const count = Math.min(Math.floor(player.deeds.today('dug') / DIGS_AN_OAR), OARS_A_DAY);
  // Leaves if nothing new is due or the season is over. With 3 due and 1 handed over, the line
  // below gives 2.
  if (count <= found.count || !secondsLeft(player)) return found.count;
  giveOars(player, count - found.count);
  // Stored only after the grant: should that fail, the oars remain due.
  return (found.count = count);
}

const progressOf = (player: Player) => raceOf(player).points % STAGE_POINTS;

/** The dragon-boat race. */
export const saiLongZhou: Feature = {
  tables: {
    consumables: [
      { ...MATERIAL, id: OAR, name: '龙舟桨', icon: 'paddles_wood', quality: 4, describe: '赛龙舟时划桨所用。' },
    ],
    ...supplies([[OAR, 25]]),
    taskKu: GOALS.map(({ taskKu }) => taskKu),
    allRecharge: packs.recharges(RechargeType.DRAGON_BOAT_RACING_GIFT, '赛龙舟'),
  },
  firstItems: [[OAR, 24]],
  pictures: [
    { name: 'res/bg/img_saiLongZhouBg.jpg', paint: river },
    { name: 'res/bg/img_qingLianBg.png', kind: 'dialog' },
    { name: 'saiLongZhou/img_yi.png', kind: 'greySeal', text: '已售罄' },
    { name: 'saiLongZhou/img_ywc.png', kind: 'jadeSeal', text: '已完成' },
    { name: 'saiLongZhou/img_itemDi.png', kind: 'card', grid: '10,10,10,10' },
    { name: 'saiLongZhou/img_zhou.png', paint: dragonBoat },
    { name: 'saiLongZhou/img_yuan.png', paint: saucer },
    { name: 'saiLongZhou/img_jdBg.png', paint: flat(INK.dark) },
    { name: 'saiLongZhou/img_jd.png', paint: flat(GOLD.base) },
    { name: 'saiLongZhou/img_title.png', kind: 'fire', text: '赛龙舟' },
    { name: 'saiLongZhou/img_t1.png', kind: 'title', text: '龙舟礼包', height: 40 },
    { name: 'saiLongZhou/img_t2.png', kind: 'title', text: '龙舟任务', height: 40 },
    { name: 'saiLongZhou/img_ylq.png', kind: 'ribbon', text: '已领取' },
    { name: 'saiLongZhou/img_jt.png', kind: 'arrow' },
    { name: 'saiLongZhou/btn_task.png', kind: 'emblem', shape: 'scroll', material: 'indigo', text: '任务' },
    { name: 'saiLongZhou/btn_gift.png', kind: 'emblem', shape: 'present', material: 'cinnabar', text: '礼包' },
    { name: 'saiLongZhou/btn_hua.png', kind: 'emblem', shape: 'paddles', material: 'gold', text: '划桨' },
  ],
  movies: {
    'res/animation/huaEff.json': () => ({ effect: twinkle, size: [170, 170], tone: GOLD }),
    'res/animation/longZhouEff.json': () => ({ effect: ripple, size: [180, 180], tone: CLOUD }),
  },
  redPoints: {
    nodes: [3100, 3101, 3102, 'saiLongZhouStages'].map(id => ({ id, parent: 31 })),
    lit: whileRunning(player => [
      tasks.canClaim(player) && 3100,
      packs.hasFree(player) && 3101,
      !isFull(player) && player.canPay(ROW) && 3102,
      stages.canClaim(player) && 'saiLongZhouStages',
    ]),
  },
  situations: {
    saiLongZhouFull: {
      about: 'The boat has reached the last stage',
      window: FunctionUIConst.UI_SLZ,
      arrange: player => void (raceOf(player).points = STAGES * STAGE_POINTS),
    },
    saiLongZhouPop: {
      about: 'An oar has been found',
      push: player => giveOars(player, 1),
    },
  },
  offers: {
    [RechargeType.DRAGON_BOAT_RACING_GIFT]: {
      // Checked when the price is asked, before payment. The grant has no such check, so a pack
      // already paid for is still handed over if the boat has arrived in the meantime.
      price(player, request) {
        mustHaveWay(player);
        return packs.offer.price(player, request);
      },
      grant: packs.offer.grant,
    },
  },
  answers: {
    DragonBoatRacingMain_S(player) {
      // The fields are worked out before send runs, so when oars are found, the
      // DragonBoatRacingPop_C of collectOars goes out ahead of this message.
      player.send('DragonBoatRacingMain_C', {
        time: endOf(player),
        num1: collectOars(player),
        num2: OARS_A_DAY,
        integral: progressOf(player),
        integra2: STAGE_POINTS,
        lv: levelOf(player),
        vos: stageVOs(player),
        need: listOf(ROW)[0],
      });
    },

    DragonBoatRacingRow_S(player) {
      mustRun(player);
      mustHaveWay(player);
      // Both refusals come before this, so no oar is lost on a race that cannot go on.
      player.pay(ROW);
      const before = levelOf(player);
      const integra3 = player.chance.between(15, 25);
      raceOf(player).points += integra3;
      const lv = levelOf(player);
      // Stages count from 1 and the list from 0, so the slice holds just the stage newly reached.
      // From 490 to 510 points, before is 4 and lv is 5, and slice(4, 5) is stage 5. If the level
      // stays the same, the slice is empty.
      const vos = stageVOs(player).slice(before, lv);
      player.send('DragonBoatRacingRow_C', { integra1: progressOf(player), integra2: STAGE_POINTS, integra3, lv, vos });
    },

    DragonBoatRacingGet_S: player => player.send('DragonBoatRacingGet_C', { reward: stages.claimAll(player) }),

    DragonBoatRacingTaskMain_S: player =>
      player.send('DragonBoatRacingTaskMain_C', { mvos: tasks.of(player).map(task => missionVO(task)) }),

    DragonBoatRacingTaskGet_S(player, { id }) {
      mustRun(player);
      player.send('DragonBoatRacingTaskGet_C', { id, reward: tasks.claim(player, id) });
    },

    DragonBoatRacingPackMain_S(player) {
      const canBuy = Number(!isFull(player));
      player.send('DragonBoatRacingPackMain_C', { packs: packs.vos(player).map(pack => ({ ...pack, canBuy })) });
    },

    DragonBoatRacingPackGet_S(player, { id }) {
      // The free pack may be taken even when the boat has arrived. The others are refused before
      // take is reached.
      if (packs.onSale(player, id).type !== FREE) mustHaveWay(player);
      packs.take(player, id);
      player.send('DragonBoatRacingPackGet_C', { id });
    },
  },
};
