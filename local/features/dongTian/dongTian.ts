import { numberPairsOf } from '#core/resources/rows';
import { MoneyType } from '#data/bag/MoneyType';
import { DAY, SECOND } from '#local/Clock';
import type { Answers, Feature } from '#local/Feature';
import { listOf, money } from '#local/goods';
import type { Player } from '#local/Player';
import { personOf } from '#local/people';
import { ADType, RechargeType } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { RedID } from '#tables/RedID';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';
import { Estate, neighbours } from './Estate';
import { artwork } from './pictures';
import { base, bowls, fatigue, hires, texts, treasures, WAGE, workers } from './rows';
import type { Slot } from './Slot';
import { situations } from './situations';

const HUB = 1;
const RED_HIRE = 900043;
const BOWL_REDS = [RedID.v9000411, RedID.v9000412, RedID.v9000413];
/** In seconds. */
const SPECIAL_LASTS = 600;
const EXPLORATION_RESTS = 30;
const NEARBY = 4;
const LIMITS = numberPairsOf(base.sendNumber);

type Bowl = Estate['home']['bowls'][number];

const estateOf = (player: Player) => new Estate(player);
const recordsOf = (player: Player, slots: readonly Slot[]) => slots.map(slot => slot.record(player));
const nextWorker = (player: Player) => workers[estateOf(player).home.workers];
const isFull = ({ schedule, isClaimed }: Bowl) => schedule >= 100 && !isClaimed;

function slotOf(player: Player, { userId, index }: { userId: string; index: number }): Slot {
  return estateOf(player).home.lands.get(userId)?.[index - 1] ?? player.refuse('该宝物不存在');
}

function bowlOf(player: Player, id: number): Bowl {
  return estateOf(player).home.bowls.find(bowl => bowl.id === id) ?? player.refuse('该聚宝盆不存在');
}

const hireOf = (player: Player, id: number) => hires.find(row => row.id === id) ?? player.refuse('该商品不存在');

/** The treasures at which nobody works. */
const untouched = (player: Player) => estateOf(player).ownLand.filter(({ leader }) => !leader);

function tellRefresh(player: Player): void {
  const { ownLand, today } = estateOf(player);
  player.send('DongtianRefresh_C', {
    list: recordsOf(player, ownLand),
    refreshNum: today.videos,
    rnum: today.refreshes,
  });
}

function tellLands(player: Player): void {
  const estate = estateOf(player);
  const { round, readyAt } = estate.home.exploration;
  const lands = neighbours.map((_, place) => {
    const { userId, nickName: name, head } = neighbours[(place + round) % neighbours.length]!;
    const slots = estate.land(userId);
    const items = slots.map(({ treasure }) => ({
      tid: treasure?.templateId,
      num: treasure?.count,
      level: treasure?.level,
    }));
    const fuwaNum = slots.reduce((sum, slot) => sum + (slot.crewOf(player.role.userId)?.workers ?? 0), 0);
    return { userId, name, head, items, fuwaNum };
  });
  const remainTime = player.clock.secondsUntil(readyAt);
  player.send('DongtianExplore_C', { nearby: lands.slice(0, NEARBY), daoyou: lands.slice(NEARBY), remainTime });
}

function hireManager(player: Player, days: number): void {
  const { manager } = estateOf(player).home;
  manager.isUsed = true;
  manager.until = Math.max(manager.until, player.clock.seconds) + (days * DAY) / SECOND;
  player.send('DongtianAutoTime_C', { autoTime: manager.until });
}

function checkDispatch(player: Player, slot: Slot, count: number): void {
  const estate = estateOf(player);
  const { userId } = player.role;
  const { treasure, robber, landId } = slot;
  if (!treasure) player.refuse('该宝物已被采走');
  if (count < 1 || count > estate.idle + (slot.crewOf(userId)?.workers ?? 0)) player.refuse('闲置福娃不足');
  if (count > (LIMITS.get(treasure.level) ?? 0)) player.refuse('超出派遣上限');
  if (landId === userId) return;
  if (treasure.specialUntil) player.refuse('该物品为特殊物品，仅限主人采集');
  if (robber && robber.userId !== userId) player.refuse('已有其他道友在抢夺');
  if (estate.jobs.some(job => job !== slot && job.landId === landId)) player.refuse(texts[7020701]);
}

const landAnswers: Answers = {
  DongtianMain_S(player, request) {
    const estate = estateOf(player);
    const { userId, nickName: name } = request.userId === '0' ? player.role : personOf(player, request.userId);
    const { home, today } = estate;
    const { until: autoTime, isAuto, isUsed, orders: items, nextSearch } = home.manager;
    estate.sight.landId = userId;
    player.send('DongtianMain_C', {
      ...{ userId, name, list: recordsOf(player, estate.land(userId)), totalNum: home.workers, freeNum: estate.idle },
      ...{ refreshNum: today.videos, rnum: today.refreshes, energy: today.energy },
      ...{ autoTime, isAuto, isUsed, items, nextTime: isAuto ? nextSearch : 0 },
      showJuBao: Number(home.bowls.some(({ isClaimed }) => !isClaimed)),
    });
  },

  DongtianClose_S(player, { type }) {
    if (type === 0) estateOf(player).sight.landId = undefined;
  },

  DongtianRefresh_S(player) {
    const estate = estateOf(player);
    if (estate.today.refreshes <= 0) player.refuse('刷新次数不足');
    if (!untouched(player).length) player.refuse('所有宝物都在采集中');
    player.pay(money(MoneyType.diamonds, base.refreshTreasureConsume));
    estate.today.refreshes--;
    for (const slot of untouched(player)) estate.grow(slot);
    tellRefresh(player);
  },

  DongtianLog_S: player => player.send('DongtianLog_C', { list: estateOf(player).home.log }),
  DongtianExplore_S: tellLands,

  DongtianExploreRef_S(player) {
    const { exploration } = estateOf(player).home;
    if (exploration.readyAt > player.clock.now) player.refuse('请稍后再试');
    exploration.readyAt = player.clock.now + EXPLORATION_RESTS * SECOND;
    exploration.round++;
    tellLands(player);
  },
};

const workerAnswers: Answers = {
  DongtianWufa_S(player) {
    const { jobs, home, idle } = estateOf(player);
    player.send('DongtianWufa_C', { list: recordsOf(player, jobs), totalNum: home.workers, freeNum: idle });
  },

  DongtianEmploy_S(player) {
    const estate = estateOf(player);
    player.pay((nextWorker(player) ?? player.refuse('可雇佣数量已满')).hireConsume);
    estate.home.workers++;
    player.send('DongtianEmploy_C', { totalNum: estate.home.workers, freeNum: estate.idle });
  },

  DongtianRemainTime_S(player, { userId, index, fuwaNum }) {
    const slot = slotOf(player, { userId, index });
    const remainTime = slot.treasure ? estateOf(player).plan(slot, fuwaNum).until - player.clock.seconds : 0;
    player.send('DongtianRemainTime_C', { userId, index, fuwaNum, remainTime });
  },

  DongtianDispatch_S(player, request) {
    const [estate, slot] = [estateOf(player), slotOf(player, request)];
    checkDispatch(player, slot, request.fuwaNum);
    estate.send(slot, request.fuwaNum);
    player.send('DongtianDispatch_C', { freeNum: estate.idle });
    estate.tell(slot);
  },

  DongtianRecall_S(player, request) {
    const [estate, slot] = [estateOf(player), slotOf(player, request)];
    if (!slot.crewOf(player.role.userId)) player.refuse('此处没有你的福娃');
    slot.place(player.role.userId, undefined);
    estate.tell(slot);
    estate.tellIdle();
  },

  // The clock decides, not the client.
  DongtianFinish_S: player => estateOf(player).run(),
};

const paidAnswers: Answers = {
  DongtianAutoAct_S(player) {
    if (estateOf(player).home.manager.isUsed) player.refuse('每个玩家只能试用一次');
    hireManager(player, base.autoCollectionDay);
  },

  DongtianAuto_S(player, { items }) {
    const { manager } = estateOf(player).home;
    if (manager.until <= player.clock.seconds) player.refuse('总管的雇佣已到期');
    Object.assign(manager, { isAuto: true, orders: items, nextSearch: 0 });
    player.send('DongtianAuto_C');
  },

  DongtianStop_S(player) {
    estateOf(player).home.manager.isAuto = false;
    player.send('DongtianStop_C');
  },

  JuBaoPenMain_S(player) {
    const juBaoPen = estateOf(player).home.bowls.map(bowl => {
      const { id, rmb, show, schedule, rew, isBought, isClaimed } = bowl;
      const state = isClaimed ? 2 : Number(isFull(bowl));
      return { id, rmb, show, schedule, state, type: rmb ? 2 : 1, reward: listOf(rew), isBuy: Number(isBought) };
    });
    player.send('JuBaoPenMain_C', { juBaoPen });
  },

  JuBaoPenGet_S(player, { id }) {
    const bowl = bowlOf(player, id);
    if (!isFull(bowl)) player.refuse('没有可以领取的奖励');
    bowl.isClaimed = true;
    player.send('JuBaoPenGet_C', { reward: player.grant(bowl.rew) });
  },
};

/** The home land, its manager and its treasure bowl. */
export const dongTian: Feature = {
  ...artwork,
  tables: {
    dongTianBase: [base],
    dongTianFuWa: workers,
    dongTianFatigueValue: fatigue,
    dongTianTreasure: treasures,
    dongTianRecharge: hires,
    dongTianJuBaoPen: bowls,
    consumables: [
      {
        ...MATERIAL,
        id: WAGE,
        name: '琉璃珠',
        icon: 'pearl_water',
        quality: 4,
        describe: '福娃最爱之物，雇佣福娃所用。',
      },
    ],
    ...supplies([[WAGE, 10]]),
  },
  texts,
  situations,
  firstItems: [[WAGE, 45]],
  answers: { ...landAnswers, ...workerAnswers, ...paidAnswers },
  // It marks a manager who stands idle.
  entrance(player) {
    const { isAuto, until } = estateOf(player).home.manager;
    return { dtTime: isAuto ? 0 : until };
  },
  refresh: player => estateOf(player).run(),
  hubCounters: { [FunctionConst.FUNCTION_DONG_TIAN]: { hub: HUB, data: player => [estateOf(player).idle] } },

  redPoints: {
    nodes: [
      { id: RedID.v90004, parent: RedID.v9 },
      { id: RED_HIRE, parent: RedID.v90004 },
      { id: RedID.v900041, parent: RedID.v90004 },
      ...BOWL_REDS.map(id => ({ id, parent: RedID.v900041 })),
    ],
    needs: { [RedID.v900041]: FunctionConst.FUNCTION_DONG_TIAN_JBP },
    lit(player) {
      const next = nextWorker(player);
      const full = estateOf(player).home.bowls.map((bowl, place) => isFull(bowl) && BOWL_REDS[place]!);
      return [!!next && player.canPay(next.hireConsume) && RED_HIRE, ...full];
    },
  },

  ads: {
    [ADType.DONGTIAN_REF]: {
      mayWatch: player => estateOf(player).today.videos > 0 && untouched(player).length > 0,
      grant(player) {
        const estate = estateOf(player);
        const slots = untouched(player).filter(({ treasure }) => !treasure?.specialUntil);
        estate.today.videos--;
        for (const slot of slots) estate.grow(slot);
        slots[0]?.fill({ ...estate.treasure(5), specialUntil: player.clock.seconds + SPECIAL_LASTS });
        tellRefresh(player);
      },
    },
  },

  offers: {
    [RechargeType.DONG_TIAN]: {
      price: (player, { typeId }) => hireOf(player, typeId).rmb,
      grant: (player, { typeId }) => hireManager(player, hireOf(player, typeId).days),
    },
    [RechargeType.JU_BAO]: {
      price(player, { typeId }) {
        const { isBought, rmb } = bowlOf(player, typeId);
        return isBought || !rmb ? player.refuse('该聚宝盆已开启') : rmb;
      },
      grant: (player, { typeId }) => void (bowlOf(player, typeId).isBought = true),
    },
  },
};
