/*
 * Runs an event in which points are earned through tasks and packs, spent in a shop page of its
 * own and counted towards milestone rewards. The same constants feed the client tables and the
 * request handlers, so an id or a reward changes in both at once. Handlers that can hand out
 * points push a fresh state afterwards, since the balance and the milestones may both have moved.
 */
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList } from '#local/TaskList';
import { POINT_ITEM as POINTS, State } from '#modules/kfsd/kfsdRules';
import { RechargeType } from '#tables/Enumerations';
import { goodsOnSale } from '../shop/shop';
import { CASH, DailyPacks, FREE } from './DailyPacks';
import { mustRun, secondsLeft, whileRunning } from './season';

const HEAD_START = 150;

const GOALS = [
  goal(320401, 'days', 1, `${POINTS},${HEAD_START}|240002,5000`, 'claimed'),
  goal(320402, 'buy', 1, `${POINTS},50|230201,5`),
  goal(320403, 'dig', 30, `${POINTS},80|230102,10`, 'done'),
  goal(320404, 'win', 5, `${POINTS},80|230103,1`),
  goal(320405, 'spend', 50_000, `${POINTS},100|240004,30`),
  goal(320406, 'dig', 300, `${POINTS},120|230202,2`),
];
const tasks = new TaskList('kfsdTasks', GOALS);

/**
 * Counts points gained, not points held, so shopping does not set a milestone back. A grown role
 * gets 150 on top: with no gain recorded it is past the milestone at 100 and 50 short of the one
 * at 200.
 */
const earnedOf = ({ deeds, role }: Player) => deeds.total(`gained ${POINTS}`) + (role.isGrown ? HEAD_START : 0);

const milestones = new TaskList(
  'kfsdMilestones',
  ['230102,50', '230103,5', '230202,5', '240004,200', '230206,1'].map((reward, index) => {
    // The needs run from 100 to 500. Each doubles as the id, which is why OpenCeremonyGet_S can
    // pass the client's score straight to claim.
    const need = 100 * (index + 1);
    return { id: need, need, counts: earnedOf, reward, atFirst: index ? undefined : ('claimed' as const) };
  }),
);

const packs = new DailyPacks(320411, [
  ['开服贺礼', FREE, 0, 1, `${POINTS},10|230102,10`],
  ['盛典小礼', CASH, 6, 3, `240003,60|${POINTS},30|240002,20000`],
  ['盛典厚礼', CASH, 30, 2, `240003,300|${POINTS},150|230103,5`],
  ['盛典豪礼', CASH, 98, 1, `240003,980|${POINTS},500|230202,10|230204,10`],
]);

const GOODS: readonly [props: string, price: number, limiteType: number, limitNum: number][] = [
  ['230103,2|230102,5', 40, 1, 2],
  ['230206,1', 400, 3, 1],
  ['230202,2', 60, 2, 5],
  ['230204,2', 80, 1, 3],
  ['230102,10', 10, 0, 0],
];
const malConfig = GOODS.map(([props, price, limiteType, limitNum], index): MallGoods => {
  // Ids follow the order of the rows, 320421 to 320425, so a new row belongs at the end. Put in
  // the middle, it would shift the ids of those behind it.
  const place = { goodID: 320421 + index, pageID: MallConfig.KFSD, tagID: 1, index };
  return { ...place, props, price, limiteType, limitNum, coinType: MoneyType.props, exchange: POINTS };
});

/** Goods without a limit do not count: they would keep the red point lit until the last points are gone. */
const canExchange = (player: Player) =>
  goodsOnSale(player, MallConfig.KFSD).some(({ quota, price }) => quota > 0 && player.canPay(price));

function sendState(player: Player): void {
  const rewardVOs = milestones.of(player).map(({ need, reward, state }) => {
    // Only a claimed milestone is told apart here. One not yet reached goes out as ON_OFFER too,
    // with HistoricalScore in the same message to compare it with.
    return { score: need, reward: listOf(reward), state: state === 'claimed' ? State.TAKEN : State.ON_OFFER };
  });
  const points = { score: bagOf(player).balanceOf(POINTS), HistoricalScore: earnedOf(player) };
  player.send('OpenCeremonyMain_C', { time: secondsLeft(player), ...points, rewardVOs });
}

const sendTasks = (player: Player) =>
  player.send('OpenCeremonyTaskMain_C', { mvos: tasks.of(player).map(task => missionVO(task)) });

/** The celebration of a new server. The shop sells its goods. */
export const kfsd: Feature = {
  tables: {
    virtualItem: [
      {
        id: POINTS,
        name: '盛典积分',
        icon: 'firework-rocket_flame',
        quality: 5,
        type: 1,
        typeDescribe: '货币',
        describe: '完成开服盛典的任务所得，可在盛典中兑换物资。',
      },
    ],
    malConfig,
    taskKu: GOALS.map(({ taskKu }) => taskKu),
    allRecharge: packs.recharges(RechargeType.KFSD, '开服盛典'),
  },
  firstItems: [[POINTS, HEAD_START]],
  pictures: [
    { name: 'kfsd/img_yi.png', kind: 'greySeal', text: '已售罄' },
    { name: 'kfsd/img_ylq.png', kind: 'seal', text: '已领取' },
    { name: 'kfsd/img_ywc.png', kind: 'jadeSeal', text: '已完成' },
    { name: 'kfsd/img_title.png', kind: 'title', text: '开服盛典' },
    { name: 'kfsd/title.png', kind: 'title', text: '兑 换' },
    { name: 'kfsd/img_equals.png', kind: 'fire', text: '=' },
    {
      name: 'res/bg/img_kfsdBanner.png',
      place: 'blossoms',
      time: 'night',
      text: '普天同庆\n做任务得积分，好礼任你换',
      shape: 'lantern',
      material: 'cinnabar',
    },
    ...['兑换', '任务', '礼包'].map(
      (text, index) => ({ name: `kfsd/lb${index + 1}.png`, kind: 'caption', text }) as const,
    ),
  ],
  redPoints: {
    nodes: [160001, 160002, 160003, 'kfsdMilestones'].map(id => ({ id, parent: 16 })),
    lit: whileRunning(player => [
      canExchange(player) && 160001,
      tasks.canClaim(player) && 160002,
      packs.hasFree(player) && 160003,
      milestones.canClaim(player) && 'kfsdMilestones',
    ]),
  },
  offers: {
    [RechargeType.KFSD]: {
      price: packs.offer.price,
      // Wraps buy instead of passing on the ready-made grant, because each cash pack here contains
      // points and the client would go on showing the old balance. sendState has to come after
      // buy.
      grant(player, { typeId }) {
        packs.buy(player, typeId);
        sendState(player);
      },
    },
  },
  answers: {
    OpenCeremonyMain_S: sendState,
    OpenCeremonyTaskMain_S: sendTasks,

    OpenCeremonyTaskGet_S(player, { id }) {
      // Comes before claim, so that nothing is handed out or marked once the season is over.
      mustRun(player);
      player.send('OpenCeremonyTaskGet_C', { id, reward: tasks.claim(player, id) });
      sendState(player);
      sendTasks(player);
    },

    OpenCeremonyGet_S(player, { score }) {
      player.send('OpenCeremonyGet_C', { score, reward: milestones.claim(player, score) });
      sendState(player);
    },

    OpenCeremonyPackMain_S(player) {
      const list = packs.vos(player).map(({ id, rmb, name, reward, quota, num }) => {
        // With a quota of 3, a num of 2 is still on offer and 3 is taken. A quota of 0 would count
        // as taken from the start, so the packs of this event need at least 1.
        const state = num < quota ? State.ON_OFFER : State.TAKEN;
        return { id, rmb, name, reward, state, quota: `${quota}`, num: `${num}` };
      });
      player.send('OpenCeremonyPackMain_C', { packs: list });
    },

    OpenCeremonyPackFree_S(player, { id }) {
      player.send('OpenCeremonyPackFree_C', { id, reward: packs.take(player, id) });
      sendState(player);
    },
  },
};
