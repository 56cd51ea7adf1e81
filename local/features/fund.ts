import { GOLD, INK, JADE, PAPER } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RewardState } from '#ui/rewards/RewardState';
import { stoneOf } from './godStone/stone';
import { techniquesOf } from './jianFa/jianFa';
import { lastMineStage } from './mining/mining';
import { ladderLine, ladderStop } from './offer/offer';
import { WARES, type Ware } from './offer/wares';
import { talentsOf } from './tianFu/tianFu';
import { bestTowerStage } from './xiangMoTa/xiangMoTa';

interface Fund {
  readonly id: number;
  readonly name: string;
  readonly rmb: number;
  readonly ware: Ware;
  readonly goals: readonly number[];
  readonly progress: (player: Player) => number;
  /** Its function, the level that opens it, and its red point in the hub. */
  readonly entry: readonly [functionId: number, level: number, red: number];
}

/** A grown role has some behind it. */
export const insightsOf = ({ role, deeds }: Player) => (role.isGrown ? 60 : 0) + deeds.total('TiandaoGanwu_S');
const talentCount = (player: Player) => [...talentsOf(player).reached.values()].reduce((sum, count) => sum + count);

// biome-ignore format: a table
const FUNDS: readonly Fund[] = [
  { id: 7001, name: '等级基金', rmb: 98, ware: WARES.power, goals: [10, 15, 20, 25, 30, 35, 40, 45, 50], progress: ({ role }) => role.level, entry: [F.FUNCTION_LEVEL_FUND, 5, 140005] },
  { id: 7002, name: '藏兵阁基金', rmb: 68, ware: WARES.speed, goals: [2, 4, 6, 8, 10, 15, 20, 25], progress: player => stoneOf(player).level, entry: [F.FUNCTION_GOD_STONE_FUND, 5, 140007] },
  { id: 7003, name: '冒险基金', rmb: 68, ware: WARES.saddle, goals: [2, 4, 8, 12, 16, 24, 32], progress: ({ role }) => role.xChapter, entry: [F.FUNCTION_MAOXIAN_FUND, 8, 140006] },
  { id: 7004, name: '降魔塔基金', rmb: 98, ware: WARES.call, goals: [103, 105, 205, 305, 405, 605, 805], progress: bestTowerStage, entry: [F.FUNCTION_XIANGMOTA_FUND, 15, 140008] },
  { id: 7005, name: '天道基金', rmb: 128, ware: WARES.heaven, goals: [10, 30, 50, 80, 120, 200], progress: insightsOf, entry: [F.FUNCTION_TIAN_DAO_FUND, 29, 140009] },
  { id: 7006, name: '天赋基金', rmb: 68, ware: WARES.talent, goals: [3, 6, 10, 15, 20, 25], progress: talentCount, entry: [F.FUNCTION_TALENT_INVEST, 10, 140010] },
  { id: 7007, name: '功法基金', rmb: 30, ware: WARES.practice, goals: [1, 2, 3, 4, 5, 6], progress: player => techniquesOf(player).stage, entry: [F.FUNCTION_GONG_FA_INVEST, 16, 140011] },
  { id: 7008, name: '矿场基金', rmb: 68, ware: WARES.stone, goals: [101, 102, 103, 201, 203, 301], progress: lastMineStage, entry: [F.FUNCTION_MINING_SITE_INVEST, 22, 140012] },
];

const fundOf = (player: Player, id: number) => FUNDS.find(fund => fund.id === id) ?? player.refuse('基金不存在');

/** How many goals have paid their free and their paid reward. A grown role has claimed the first. */
const holdingOf = ({ store, role }: Player, { id }: Fund) =>
  store.part(`fund ${id}`, () => ({ isBought: false, free: +role.isGrown, paid: 0 }));

const reachedIn = (player: Player, { goals, progress }: Fund) => goals.filter(goal => goal <= progress(player)).length;

function goalsOf(player: Player, fund: Fund) {
  const { isBought, free, paid } = holdingOf(player, fund);
  const reached = reachedIn(player, fund);
  const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;
  const stateAt = (place: number, claimed: number, due: number) =>
    place < claimed ? CLAIMED : place < due ? CLAIMABLE : LOCKED;
  const { item, perYuan } = fund.ware;
  return fund.goals.map((condition, place) => ({
    id: place + 1,
    typeId: fund.id,
    condition,
    free: listOf(`240004,${20 + 10 * place}`),
    recharge: listOf(`240004,${(5 + place) * fund.rmb}|${item},${perYuan * (20 + 4 * place)}|240002,50000`),
    freeState: stateAt(place, free, reached),
    rechangeState: stateAt(place, paid, isBought ? reached : 0),
  }));
}

function canClaim(player: Player, fund: Fund): boolean {
  const { isBought, free, paid } = holdingOf(player, fund);
  return reachedIn(player, fund) > (isBought ? Math.min(free, paid) : free);
}

function onSale(player: Player, id: number): Fund {
  const fund = fundOf(player, id);
  return holdingOf(player, fund).isBought ? player.refuse('基金已购买') : fund;
}

const picturesOf = ({ id, name, ware }: Fund): FrameRequest[] => [
  { name: `fund/title${id}.png`, kind: 'title', text: name },
  { name: `fund/char${id}.png`, kind: 'title', text: '一次投入 十倍返还', height: 50 },
  { name: `res/ui/fund/${id}.png`, kind: 'headline', text: ' ', width: 590, height: 220, time: 'dawn', ...ware.motif },
];

/** Funds: bought once, they pay along the goals of one kind of progress. */
export const fund: Feature = {
  tables: {
    openFunction: FUNDS.map(({ name, entry: [id, level] }) => ({ id, remarks: name, type: 1, parameter: level })),
    allRecharge: FUNDS.map(({ id, rmb, name }) => ({ id, type: RechargeType.INVEST, rmb, name, name0: '基金' })),
  },
  pictures: [
    ...FUNDS.flatMap(picturesOf),
    { name: 'fund/hasbuy.png', kind: 'seal', text: '已购买' },
    { name: 'fund/img_circle.png', paint: ladderStop(JADE) },
    { name: 'fund/img_circle2.png', paint: ladderStop(INK), width: 80, height: 80 },
    { name: 'fund/img_line.png', paint: ladderLine(PAPER), width: 12, height: 12 },
    { name: 'fund/img_lineFill.png', paint: ladderLine(GOLD), width: 12, height: 12 },
  ],
  redPoints: { nodes: [], lit: player => FUNDS.map(one => canClaim(player, one) && one.entry[2]) },
  offers: {
    [RechargeType.INVEST]: {
      price: (player, { typeId }) => onSale(player, typeId).rmb,
      grant: (player, { typeId }) => void (holdingOf(player, onSale(player, typeId)).isBought = true),
    },
  },
  situations: {
    fundsBought: {
      about: 'All funds are bought',
      window: FunctionUIConst.UI_LEVEL_FUND,
      arrange(player) {
        for (const holding of FUNDS.map(one => holdingOf(player, one))) {
          Object.assign(holding, { isBought: true, paid: holding.free });
        }
      },
    },
  },
  answers: {
    InvestMain_S(player, { typeId }) {
      const fund = fundOf(player, typeId);
      const standing = { state: +holdingOf(player, fund).isBought, progress: fund.progress(player) };
      player.send('InvestMain_C', {
        typeId,
        list: { ...standing, typeId, consume: fund.rmb, list: goalsOf(player, fund) },
      });
    },

    InvestGet_S(player, { typeId }) {
      const fund = fundOf(player, typeId);
      if (!canClaim(player, fund)) player.refuse('没有可以领取的奖励');
      const due = goalsOf(player, fund).flatMap(({ free, freeState, recharge, rechangeState }) => [
        ...(freeState === RewardState.CLAIMABLE ? free : []),
        ...(rechangeState === RewardState.CLAIMABLE ? recharge : []),
      ]);
      const holding = holdingOf(player, fund);
      holding.free = Math.max(holding.free, reachedIn(player, fund));
      if (holding.isBought) holding.paid = reachedIn(player, fund);
      player.send('InvestGet_C', { typeId, list: player.grant(due) });
    },
  },
};
