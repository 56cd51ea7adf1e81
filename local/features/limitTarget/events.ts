/*
 * Defines the limited-time events and builds their task lists and gift packs once, when the module
 * loads. Each plan names a kind of progress, its thresholds and the ware it pays in; EVENTS joins
 * it with the shared missions, its rungs and its gifts. The built lists serve all players, and a
 * player is passed in whenever progress is read. Ids are computed from the type of the event, and
 * other code reads the type back out of a gift's id.
 */
import type { Deed } from '#local/Deeds';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { taskRow } from '#local/samples/goals';
import { TaskList, type TaskState } from '#local/TaskList';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { insightsOf } from '../fund';
import { mountsOf } from '../horse/horse';
import { techniquesOf } from '../jianFa/jianFa';
import { stepsOf } from '../jianFa/techniqueRows';
import { goodsFor, WARES, type Ware } from '../offer/wares';
import { rosterOf } from '../pets/roster';

interface Plan {
  readonly type: number;
  readonly name: string;
  readonly ware: Ware;
  /** So many days after the role's first it begins. */
  readonly begins: number;
  /** The window in which its progress is made. */
  readonly window: number;
  /**
   * Must ascend: the first is the entry to the ranking, and the last scales the made-up scores of
   * the other people.
   */
  readonly thresholds: readonly number[];
  readonly progress: (player: Player) => number;
}

export const DURATION = 3;

/**
 * A sum over the heroes, 0 without any: level 10 with 2 stars adds 90,000 + 60,000 = 150,000.
 */
const heroPower = (player: Player) =>
  rosterOf(player).heroes.reduce((sum, { level, star }) => sum + 9000 * level + 30_000 * star, 0);
/**
 * The best mount counts, not the sum: stage 2 at level 3 gives 9000. At least one mount is needed,
 * since Math.max of nothing is negative infinity.
 */
const mountPower = (player: Player) =>
  Math.max(...mountsOf(player).map(({ stage, level }) => 3000 * stage + 1000 * level));
const techniqueLevel = (player: Player) => stepsOf(techniquesOf(player).stage, techniquesOf(player).level);

// biome-ignore format: a table
const PLANS: readonly Plan[] = [
  { type: 1, name: '天道参悟', ware: WARES.heaven, begins: 0, window: UI.UI_TIAN_DAO, thresholds: [10, 30, 50, 80, 120, 200, 300], progress: insightsOf },
  { type: 2, name: '闯关先锋', ware: WARES.power, begins: -2, window: UI.UI_MAO_XIAN, thresholds: [2, 4, 8, 16, 24, 32], progress: ({ role }) => role.xChapter },
  { type: 3, name: '群侠争锋', ware: WARES.call, begins: -1, window: UI.UI_PET, thresholds: [200_000, 500_000, 1_200_000, 2_000_000, 4_000_000], progress: heroPower },
  { type: 6, name: '功法大成', ware: WARES.practice, begins: 0, window: UI.UI_GONGFA, thresholds: [1, 2, 4, 6, 9], progress: techniqueLevel },
  { type: 4, name: '神骏奔腾', ware: WARES.saddle, begins: 2, window: UI.UI_HORSE, thresholds: [4000, 6000, 8000, 10_000, 12_000], progress: mountPower },
  { type: 5, name: '百炼宝甲', ware: WARES.armour, begins: -4, window: UI.UI_BAO_JIA, thresholds: [10, 30, 60, 100, 200], progress: ({ deeds }) => deeds.total('BaojiaGet_S') },
];

/**
 * Every event gets its own copy of these. Where atFirst is given, it sets the state a mission
 * starts in, so the first begins as claimed and the third as ready to claim.
 */
const MISSIONS: readonly { name: string; counts: Deed; need: number; window?: number; atFirst?: TaskState }[] = [
  { name: '登录1天', counts: 'playedDay', need: 1, window: UI.UI_DAILY_TASK, atFirst: 'claimed' },
  { name: '砸开神石100次', counts: 'dug', need: 100 },
  { name: '战斗胜利3次', counts: 'won', need: 3, window: UI.UI_MAO_XIAN, atFirst: 'done' },
  { name: '战斗胜利20次', counts: 'won', need: 20, window: UI.UI_MAO_XIAN },
  { name: '累计充值30元', counts: 'recharged', need: 30, window: UI.UI_RECHARGE },
];
const GIFTS = [0, 6, 30, 68];

/**
 * Used for both the table rows and the task lists, so the two agree: type 4 at place 2 is 310042.
 * The place has one digit, which leaves room for ten missions per event.
 */
const missionId = (type: number, place: number) => 310_000 + 10 * type + place;

export const taskKu = PLANS.flatMap(({ type }) =>
  MISSIONS.map((mission, place) => taskRow({ ...mission, id: missionId(type, place) })),
);

export const EVENTS = PLANS.map(plan => {
  const { type, ware, progress } = plan;
  // Turns a worth in yuan into an amount of the ware, rounded up so that a fraction still gives a
  // whole item.
  const share = (yuan: number) => `${ware.item},${Math.ceil(ware.perYuan * yuan)}`;
  const missions = MISSIONS.map((mission, place) => ({
    ...mission,
    id: missionId(type, place),
    reward: share(2 + place),
  }));
  const rungs = plan.thresholds.map((need, place) => {
    // The worth climbs by 3 yuan a rung: the third pays 9 yuan of the ware and 150 of item 240004.
    const reward = `${share(3 + 3 * place)}|240004,${50 * (place + 1)}`;
    // Applies to the first rung of types 1, 2 and 3; other rungs start open.
    const atFirst: TaskState = !place && type <= 3 ? 'claimed' : 'open';
    return { id: place + 1, need, counts: progress, reward, atFirst };
  });
  const gifts = GIFTS.map((rmb, place) => {
    const name = rmb ? `${['', '小份', '中份', '大份'][place]}${ware.name}` : '每日免费礼包';
    return {
      id: 26_000 + 10 * type + place,
      name,
      rmb,
      quota: place + 1,
      daily: true,
      goods: goodsFor(ware, rmb || 1),
    };
  });
  return {
    ...plan,
    missions: new TaskList(`target missions ${type}`, missions),
    rungs: new TaskList(`target rungs ${type}`, rungs),
    gifts: new PackList(`target gifts ${type}`, gifts),
  };
});

export type TargetEvent = (typeof EVENTS)[number];
