/*
 * Runs the mine: a chain of stages fought in order, and miners who dig by the hour. Both halves
 * meet in the stored count of passed stages, which picks the next fight and, through that stage's
 * chapter, the mine being dug. A fight needs an attribute that was first drawn and then chosen,
 * and a win clears the draw. Yield is booked only when it is asked for, so the booking has to come
 * before a won stage, a new miner or the end of the day changes the rate.
 */
import { entriesOf } from '#core/resources/rows';
import { MoneyType } from '#data/bag/MoneyType';
import { Miner } from '#data/contests/MiningConfig';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { HOUR, midnightOf } from '#local/Clock';
import type { Feature, Situation } from '#local/Feature';
import { monsterFighter, personFighter, withBonuses } from '#local/fights/fighters';
import { money } from '#local/goods';
import type { Player } from '#local/Player';
import type { MsExtAttrVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { MATERIAL } from '../items/consumables';
import { hasCard, isCardRewardDue } from '../monthCard/cards';
import { supplies } from '../shop/supplies';
import { HALL } from '../tiaoZhan/modes';
import { pictures } from './artwork';
import { gather, shiftOf, wholeOf } from './digging';
import { COMPASS, guards, kCAtt, kCFuBen, kCMiner, kCProduce, mineMaps } from './mines';

const FUNCTION = FunctionConst.FUNCTION_MINING_SITE;
/**
 * One compass. The same string goes into kCBase and is charged for a redraw, so the table and the
 * price stay equal.
 */
const DRAW_COST = `${COMPASS},1`;
const REELS = 3;
const { MINING } = PrivilegeCardConfig;

/**
 * `passed` is a count and also the index in kCFuBen of the stage to fight next. `claimed` holds
 * stage ids, not indexes.
 */
const copyOf = (player: Player) =>
  player.store.part('mineCopy', () => ({
    passed: player.role.isGrown ? 3 : 0,
    free: 1,
    draw: [] as MsExtAttrVO[],
    claimed: new Set<number>(),
  }));

/**
 * The id of the last stage won: 6 passed gives index 5, which is stage 201. With none passed the
 * index is -1, nothing is found and the result is 0.
 */
export const lastMineStage = (player: Player) => kCFuBen[copyOf(player).passed - 1]?.id ?? 0;

/** After the last stage that one stays. */
const stageOf = (player: Player) => kCFuBen[copyOf(player).passed] ?? kCFuBen.at(-1)!;
/**
 * Books at the rate of the present mine and returns the live map of the shift, not a copy. Without
 * `until` it books up to now.
 */
const gathered = (player: Player, until?: number) => gather(player, stageOf(player).chapter, until);

function dueStages(player: Player) {
  const { passed, claimed } = copyOf(player);
  return kCFuBen.slice(0, passed).filter(({ id, checkpoint2 }) => checkpoint2 && !claimed.has(id));
}

/**
 * The ids 1 to 3 are the places of the reels, and MiningSiteChoose_S looks them up. An entry such
 * as `3,1000` gives quality 3 and the value `1000`, which stays a string.
 */
function drawAttributes({ chance }: Player): MsExtAttrVO[] {
  return chance.some(kCAtt, REELS).map(({ attKey, att }, place) => {
    const [quality, value = ''] = chance.pick(entriesOf(att));
    return { id: place + 1, key: attKey, quality: Number(quality), value, isChoose: 0 };
  });
}

const passed = (about: string, count: number): Situation => ({
  about,
  window: FunctionUIConst.UI_MINING_SITE,
  arrange: player => void (copyOf(player).passed = count),
});

/** The mine: its copy, and digging by the hour. */
export const mining: Feature = {
  tables: {
    kCBase: [{ attCsm: DRAW_COST, rewTime: 5 }],
    kCFuBen,
    kCProduce,
    kCMiner,
    kCAtt,
    map: mineMaps,
    monster: guards.map(({ row }) => row),
    monsterRefresh: guards.map(({ stage, row }) => ({ fid: FUNCTION, uId: stage, templateId: row.id, num: 1 })),
    consumables: [
      {
        ...MATERIAL,
        id: COMPASS,
        name: '寻脉罗盘',
        icon: 'compass_bronze',
        quality: 3,
        describe: '矿场副本中抽取加成所用。',
      },
    ],
    ...supplies([[COMPASS, 20]]),
  },
  firstItems: [[COMPASS, 30]],
  texts: { 7050801: '矿工每日0时收工，须重新派遣' },
  pictures,
  redPoints: {
    nodes: [
      { id: RedID.v80011, parent: 8 },
      { id: 800110, parent: RedID.v80011 },
      { id: 800111, parent: RedID.v80011 },
      { id: 8001100, parent: 800110 },
      { id: 8001101, parent: 800110 },
      { id: 8001110, parent: 800111 },
    ],
    lit: player => [
      !shiftOf(player).minerId && 8001100,
      isCardRewardDue(player, MINING) && 8001101,
      dueStages(player).length > 0 && 8001110,
    ],
  },
  hubCounters: { [FUNCTION]: { hub: HALL, data: player => stageOf(player).nume.split('-') } },

  situations: {
    miningFresh: passed('No stage of the mine is passed', 0),
    miningFive: passed('Five monsters at the end of the first mine', 4),
    miningLast: passed('The last mine', 12),
    miningDone: passed('All stages of the mine are passed', kCFuBen.length),
    miningAtWork: {
      about: 'A miner has been digging for three hours',
      window: FunctionUIConst.UI_MINING_DIG,
      arrange: player =>
        void Object.assign(shiftOf(player), { minerId: Miner.PAID, since: player.clock.now - 3 * HOUR }),
    },
  },

  newDay(player) {
    // Books only up to the midnight reckoned from the shift's start, however late this runs. It
    // must come before the miner is cleared, because the yield depends on his id.
    gathered(player, midnightOf(shiftOf(player).since, 1));
    shiftOf(player).minerId = 0;
  },

  fights: {
    [FUNCTION]: (player, { uid }) => {
      const copy = copyOf(player);
      const stage = kCFuBen[copy.passed] ?? player.refuse('已达最高关卡');
      if (uid !== `${stage.id}`) player.refuse('该关卡不可挑战');
      const chosen = copy.draw.find(({ isChoose }) => isChoose) ?? player.refuse('请先抽取属性');
      return {
        own: withBonuses(personFighter(player), [chosen]),
        opponents: guards.filter(one => one.stage === stage.id).map(({ row }) => monsterFighter(player, row.id)),
        rounds: stage.condition,
        settle({ isWin }) {
          if (!isWin) return undefined;
          // Must precede the new count. The fifth win moves the player from stage 105 to 201 and
          // so to the second mine, whose ore figure is 1200 instead of 600; hours already dug
          // would be booked at that rate. A lost fight returns earlier and keeps the draw and the
          // choice.
          gathered(player);
          Object.assign(copy, { passed: copy.passed + 1, free: 1, draw: [] });
          return { rewards: stage.checkpoint };
        },
      };
    },
  },

  answers: {
    // After the last stage, 305, the client is sent 306, one past the end, which tells it apart
    // from still standing before 305.
    MiningSiteMain_S(player) {
      const { free, draw } = copyOf(player);
      player.send('MiningSiteMain_C', {
        fbId: copyOf(player).passed < kCFuBen.length ? stageOf(player).id : kCFuBen.at(-1)!.id + 1,
        free,
        list: draw,
        getIds: dueStages(player).map(({ id }) => id),
      });
    },

    MiningSiteRefresh_S(player) {
      const copy = copyOf(player);
      if (copy.passed === kCFuBen.length) player.refuse('已达最高关卡');
      if (!copy.free) player.pay(DRAW_COST);
      // A redraw replaces the whole list, so an attribute already chosen is lost with it.
      Object.assign(copy, { free: 0, draw: drawAttributes(player) });
      player.send('MiningSiteRefresh_C', { list: copy.draw });
    },

    MiningSiteChoose_S(player, { id }) {
      const { draw } = copyOf(player);
      if (draw.some(({ isChoose }) => isChoose)) player.refuse('已选择加成');
      (draw.find(one => one.id === id) ?? player.refuse('请先抽取属性')).isChoose = 1;
      player.send('MiningSiteChoose_C', { list: draw });
    },

    MiningSitePropsGet_S(player, { fbId }) {
      const stage = dueStages(player).find(({ id }) => id === fbId) ?? player.refuse('没有可以领取的奖励');
      copyOf(player).claimed.add(fbId);
      // `checkpoint2` is surely set here, since dueStages drops the stages without one.
      player.send('MiningSitePropsGet_C', { fbId, props: player.grant(stage.checkpoint2!) });
    },

    NewMiningMain_S(player) {
      player.send('NewMiningMain_C', {
        id: stageOf(player).chapter,
        minerId: shiftOf(player).minerId,
        props: wholeOf(gathered(player)),
      });
    },

    MiningMiner_S(player, { minerId }) {
      const miner = kCMiner[minerId - 1];
      // An id of 0 finds no row. A miner at work can be replaced only by one with a higher id,
      // until the new day sets him back to 0.
      if (!miner || minerId <= shiftOf(player).minerId) return player.refuse('该矿工不可派遣');
      if (minerId === Miner.PRIVILEGED && !hasCard(player, MINING)) player.refuse('请先激活矿场特权');
      player.pay(money(MoneyType.diamonds, miner.csm ?? 0));
      // Books the former miner's hours at his own factors and moves the start to now. With the new
      // id set first, the time since the last booking would count for the new miner.
      gathered(player);
      shiftOf(player).minerId = minerId;
      player.send('MiningMiner_C', { minerId });
    },

    MiningGet_S(player) {
      const heap = gathered(player);
      const props = wholeOf(heap);
      if (!props.length) player.refuse('没有可以领取的奖励');
      // Leaves the fractions in the stored map: of 3.7 pieces 3 are granted and 0.7 goes on
      // growing. `props` is worked out before this, from the full counts.
      for (const [id, count] of heap) heap.set(id, count % 1);
      player.send('MiningGet_C', { props: player.grant(props) });
    },
  },
};
