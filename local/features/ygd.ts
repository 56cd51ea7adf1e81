/*
 * Offers five rounds of digging missions and a list of packs beside them. All rounds read the same
 * running total of digs, each subtracting what the earlier rounds took, and roundOf picks the
 * first round with anything unclaimed. Claiming, notices, red points and the main message all go
 * through roundOf, so they agree on the current round. Packs are separate: paid ones go through
 * the offers, free ones through their own request.
 */
import { chase, twinkle } from '#local/art/effects';
import { GOLD } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { newlyDone } from '#local/newlyDone';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList } from '#local/TaskList';
import { MissionType, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const ROUNDS = 5;
const DAYS_LEFT = 3;

const GOALS = [
  goal(330201, 'dig', 30, '230102,10|240002,5000', 'claimed'),
  goal(330202, 'dig', 60, '230103,1|240002,8000', 'done'),
  goal(330203, 'dig', 100, '230201,5|240002,10000', 'done'),
  goal(330204, 'dig', 150, '230202,2|240004,20'),
  goal(330205, 'dig', 200, '230205,5|240004,50|230103,2'),
  goal(330206, 'dig', 260, '230204,3|240004,60'),
  goal(330207, 'dig', 320, '230206,1|240004,100|230103,3'),
];
/**
 * The last goal marks the length of a round, so it must have the largest need in the list.
 */
const LAST_NEED = GOALS.at(-1)!.need;

/** A round counts the digs that those before it have left over. */
const rounds = Array.from({ length: ROUNDS }, (_, round) => {
  // Digs beyond one round carry over to the next. If the last need is 320, then 700 digs count as
  // 60 in the third round, which starts after 640. The lower limit of zero keeps later rounds from
  // showing negative progress.
  const counts = (player: Player) => Math.max(0, player.deeds.total('dug') - round * LAST_NEED);
  // Each round has a list under its own name, so claims in one don't touch the same goals in
  // another. Only the first round takes over the goals' starting states; later ones start without.
  return new TaskList(
    `ygdRound${round}`,
    GOALS.map(task => ({ ...task, counts, atFirst: round ? undefined : task.atFirst })),
  );
});

/**
 * Finished but unclaimed missions keep a round open, so no reward is skipped.
 */
const isOver = (player: Player, round: (typeof rounds)[number]) =>
  round.of(player).every(({ state }) => state === 'claimed');
/**
 * When every round is over, the last one stays on show, and callers always get a round.
 */
const roundOf = (player: Player) => rounds.find(round => !isOver(player, round)) ?? rounds.at(-1)!;
/**
 * The rest of today plus three whole days, 259,200 seconds.
 */
const timeOf = ({ clock }: Player) => clock.secondsUntil(clock.endOfDay()) + DAYS_LEFT * 86_400;

/**
 * An rmb of 0 marks a free pack. The red point, the type sent to the client and the free request
 * all depend on that, so a free pack needs exactly 0.
 */
const PACKS = [
  { id: 330211, name: '结缘礼包', rmb: 0, quota: 1, goods: '230102,20' },
  { id: 330212, name: '善因礼包', rmb: 6, quota: 3, goods: '240003,60|230102,60' },
  { id: 330213, name: '善果礼包', rmb: 30, quota: 2, goods: '240003,300|230102,300|230103,5' },
  { id: 330214, name: '轮回礼包', rmb: 68, quota: 1, goods: '240003,680|230102,700|230202,10|230206,1' },
  { id: 330215, name: '宿缘礼包', rmb: 128, quota: 1, goods: '240003,1280|230102,1400|230103,20|230205,20' },
  { id: 330216, name: '天命礼包', rmb: 328, quota: 1, goods: '240003,3280|230102,3600|230202,50|230206,3' },
  { id: 330217, name: '圆满礼包', rmb: 648, quota: 1, goods: '240003,6480|230102,7200|230103,100|230206,6' },
];
const packs = new PackList('ygdPacks', PACKS);

function sendTasks(player: Player): void {
  const round = roundOf(player);
  const way = { type: 1, text: '前往集市', link: `2_${FunctionUIConst.UI_SHOP}` };
  // The round is looked up once, so the missions and the round number below belong together. That
  // number counts from one.
  const mvos = round.of(player).map(task => missionVO(task, MissionType.MISS_YGD));
  player.send('YinGuoDianTaskMain_C', {
    time: timeOf(player),
    mvos,
    num1: rounds.indexOf(round) + 1,
    num2: ROUNDS,
    ...way,
  });
}

/**
 * Runs on each refresh and sends one message per mission that newlyDone reports. Only the current
 * round is looked at.
 */
function tellOfDone(player: Player): void {
  const tasks = roundOf(player).of(player);
  for (const task of newlyDone(player, 'ygd', tasks, FunctionConst.FUNCTION_YGD)) {
    player.send('YinGuoDianPackCompleteTask_C', { mvos: missionVO(task, MissionType.MISS_YGD) });
  }
}

/** The hall of cause and effect. When all missions of a round are claimed, the next round begins. */
export const ygd: Feature = {
  tables: {
    taskKu: GOALS.map(({ taskKu }) => taskKu),
    allRecharge: PACKS.map(({ id, name, rmb }) => ({ id, name, rmb, type: RechargeType.YGD, name0: '因果殿' })),
  },
  pictures: [
    { name: 'res/bg/img_ygdBg.jpg', place: 'stars', time: 'night', width: 720, height: 1560 },
    {
      name: 'res/ui/ygd/img_task1.png',
      place: 'temple',
      time: 'night',
      text: '因果殿\n种因得果，砸石即得厚礼',
      shape: 'yin-yang',
      material: 'silver',
      width: 680,
      height: 220,
    },
    { name: 'res/bg/img_ygdGetBg.png', kind: 'tooltip', width: 710, height: 174 },
    { name: 'res/bg/img_ygdGx.png', kind: 'title', text: '任务完成' },
    { name: 'ygd/lb1.png', kind: 'caption', text: '任务' },
    { name: 'ygd/lb2.png', kind: 'caption', text: '礼包' },
    { name: 'ygd/img_czDi.png', kind: 'jadeRibbon' },
    { name: 'ygd/img_jt.png', kind: 'next' },
    { name: 'ygd/btn_exit.png', kind: 'back' },
    { name: 'ygd/btn_add.png', kind: 'add' },
    { name: 'ygd/img_money.png', kind: 'amount' },
    { name: 'ygd/img_down.png', kind: 'dark', width: 720, height: 110 },
  ],
  movies: {
    'res/animation/ygdEff2.json': () => ({ effect: chase, size: [680, 156], tone: GOLD }),
    'res/animation/ygdGetEff1.json': () => ({ effect: twinkle, size: [280, 160], tone: GOLD }),
  },
  redPoints: {
    nodes: [220001, 220002].map(id => ({ id, parent: 22 })),
    // Each entry is either a red point's id or a falsy value for an unlit one. The second point
    // lights only for a free pack that is still left, never for one that costs money.
    lit: player => [
      roundOf(player).canClaim(player) && 220001,
      packs.of(player).some(({ rmb, left }) => !rmb && left) && 220002,
    ],
  },
  refresh: tellOfDone,
  situations: {
    ygdNotice: {
      about: 'A mission of the hall has been finished',
      // Shows the notice with the second mission of the current round, without changing its state.
      push: player => player.send('YinGuoDianPackCompleteTask_C', { mvos: missionVO(roundOf(player).of(player)[1]!) }),
    },
    ygdAutomatic: {
      about: 'The hall hands out a reward by itself',
      // The reward is really granted here, not only shown.
      push: player => player.send('YinGuoDianTaskAutomatic_C', { reward: player.grant('230102,10') }),
    },
    ygdSoldOut: {
      about: 'No pack is left',
      window: FunctionUIConst.UI_YGD_DB,
      arrange: player => packs.sellOut(player),
    },
  },

  missionTypes: {
    [MissionType.MISS_YGD]: player => {
      // Claiming may finish the round. sendTasks looks the round up again afterwards, so the
      // player then sees the next round's missions at once.
      const given = roundOf(player).claimAll(player);
      sendTasks(player);
      return given;
    },
  },
  offers: {
    [RechargeType.YGD]: {
      // The price and the grant both start from the typeId, which is the pack's id in PACKS and in
      // the recharge table.
      price: (player, { typeId }) => packs.onSale(player, typeId).rmb,
      grant: (player, { typeId }) => packs.buy(player, typeId),
    },
  },
  answers: {
    YinGuoDianTaskMain_S: sendTasks,

    YinGuoDianPackMain_S(player) {
      // The client gets type 2 for packs that cost money and type 1 for free ones.
      const list = packs.of(player).map(({ id, name, rmb, quota, bought, goods }) => ({
        id,
        name,
        rmb,
        quota,
        type: rmb ? 2 : 1,
        num: bought,
        reward: listOf(goods),
      }));
      player.send('YinGuoDianPackMain_C', { time: timeOf(player), packs: list });
    },

    YinGuoDianPackFree_S(player, { id }) {
      // This request takes no payment, so a pack with a price must be turned away before buy is
      // reached.
      if (packs.onSale(player, id).rmb) player.refuse('该礼包需要购买');
      player.send('YinGuoDianPackFree_C', { id, reward: packs.buy(player, id).given });
    },
  },
};
