/*
 * Runs a timed event in which tokens become points, points become levels, and points past the top
 * level become boxes. The stored state is small: the score, what was bought, opened or claimed,
 * and two flags. Levels, boxes, activity and ranks are worked out from it anew for each message.
 * Deeds of the day yield tokens through refresh, AssembleLvUseItem_S turns them into points, and
 * the claim handlers pay out what the task lists report as done. Rank rewards open when the last
 * day has passed.
 */
import { MoneyType } from '#data/bag/MoneyType';
import { twinkle } from '#local/art/effects';
import { GOLD } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { listOf, money } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { TaskList, type TaskState } from '#local/TaskList';
import { ADType, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { MATERIAL } from '../items/consumables';
import {
  ACTIVITY_A_TASK,
  BOX_ITEMS,
  DAYS,
  GIFTS,
  GROUPS,
  LEVELS,
  POINTS_A_BOX,
  POINTS_A_LEVEL,
  POINTS_A_TOKEN,
  RANK_REWARDS,
  SOURCES,
  TASKS,
  THRESHOLDS,
  TIERS,
  TOKEN,
} from './eventRows';
import { rankingsOf, rewardOfRank } from './rankings';

type Tier = keyof typeof TIERS;

const fid = FunctionConst.FUNCTION_YHJJ;
const STATUS: Record<TaskState, number> = { open: 0, done: 1, claimed: 2 };
const Gift = { cash: 2, diamonds: 3, video: 4 };
/**
 * The score that completes the last level. Points above it count towards boxes only.
 */
const TOP_SCORE = LEVELS.length * POINTS_A_LEVEL;

/**
 * The event's state for one player, with its starting values. A grown role starts as if the event
 * had begun two days earlier, so on its firstDay it is already on day 3, with 350 points.
 */
const eventOf = (player: Player) =>
  player.store.part('assemble', () => ({
    firstDay: player.role.firstDay - (player.role.isGrown ? 2 : 0),
    score: player.role.isGrown ? 350 : 0,
    boxesOpened: 0,
    bought: new Set<Tier>(),
    ranksClaimed: new Set<number>(),
    hasSeenVideo: false,
    /** The player has looked at the event. */
    isSeen: false,
  }));
/**
 * The first day is 1. The number is not capped, and isOver relies on it growing past DAYS.
 */
const dayOf = (player: Player) => player.clock.day - eventOf(player).firstDay + 1;
const isOver = (player: Player) => dayOf(player) > DAYS;
/**
 * The score may pass TOP_SCORE, so the level is held at the number of levels.
 */
const levelOf = (player: Player) => Math.min(LEVELS.length, Math.floor(eventOf(player).score / POINTS_A_LEVEL));

/**
 * One reward track over the levels, where level n needs n levels reached. A paid track counts 0
 * until its tier is bought. From then on it counts the full level, so rewards of levels reached
 * earlier become claimable at once.
 */
const column = (name: 'basic' | Tier) => {
  const counts = (player: Player) => (name === 'basic' || eventOf(player).bought.has(name) ? levelOf(player) : 0);
  return new TaskList(
    `assemble.${name}`,
    LEVELS.map(level => ({ id: level.id, need: level.id, counts, reward: level[name] })),
  );
};
const columns = [column('basic'), column('advanced'), column('super')] as const;

const tasks = new TaskList(
  'assembleTasks',
  TASKS.map(task => ({
    ...task,
    // A task of a coming day shows no progress. Once its day has come it stays open, so tasks of
    // past days can still be finished.
    counts: (player: Player) => (task.day <= dayOf(player) ? player.deeds.total(task.counts) : 0),
  })),
);
/**
 * Activity is not stored but follows from the claimed tasks. Finishing a task adds nothing until
 * its reward is taken, and that claim is what moves the thresholds.
 */
const activityOf = (player: Player) =>
  ACTIVITY_A_TASK * tasks.of(player).filter(({ state }) => state === 'claimed').length;
const thresholds = new TaskList(
  'assembleActivity',
  THRESHOLDS.map(step => ({ ...step, counts: activityOf })),
);
const gifts = new PackList('assembleGifts', GIFTS);

/**
 * Boxes earned so far less those opened, plus the points towards the next one. If a box took 100
 * points, a score 250 above the top with one box opened would give num 1 and score 50. The
 * remainder does not depend on boxesOpened, so opening a box uses up no points.
 */
function boxOf(player: Player) {
  const beyond = Math.max(0, eventOf(player).score - TOP_SCORE);
  const num = Math.floor(beyond / POINTS_A_BOX) - eventOf(player).boxesOpened;
  return {
    score: beyond % POINTS_A_BOX,
    maxScore: POINTS_A_BOX,
    num,
    items: BOX_ITEMS.flatMap(goods => listOf(goods)),
  };
}

function levelsOf(player: Player) {
  const { score, bought } = eventOf(player);
  // The names follow the order of columns, and each status list is read by the index of its level
  // below. Both orders have to stay in step with LEVELS.
  const [basic, advanced, top] = columns.map(list => list.of(player).map(({ state }) => STATUS[state]));
  const offer = (tier: Tier) => ({
    id: TIERS[tier].id,
    rmb: TIERS[tier].rmb,
    diamond: TIERS[tier].diamond,
    isBuy: bought.has(tier),
  });
  return {
    lvVO: {
      score,
      lv: levelOf(player),
      maxLv: LEVELS.length,
      nextScore: Math.min(TOP_SCORE, (levelOf(player) + 1) * POINTS_A_LEVEL),
    },
    propsId: TOKEN,
    lvRewards: LEVELS.map((level, index) => ({
      lv: level.id,
      ...{ basicItem: listOf(level.basic)[0], advancedItem: listOf(level.advanced)[0], superItem: listOf(level.super) },
      ...{ basic: basic![index], advanced: advanced![index], super: top![index] },
    })),
    box: boxOf(player),
    advanced: offer('advanced'),
    super: offer('super'),
  };
}
/**
 * Sends the whole level panel again, for use after the score or the bought tiers have changed.
 */
const sendLevels = (player: Player) => player.send('refreshAssembleLvPanelVO_C', { fid, lv: levelsOf(player) });

function dailyOf(player: Player) {
  const all = tasks.of(player);
  const taskListOf = (day: number, type: number) =>
    all
      .filter(task => task.day === day && task.type === type)
      .map(({ id, need, desc, reward, state }) => ({
        taskId: id,
        num: need,
        desc,
        rewards: listOf(reward),
        status: STATUS[state],
      }));
  // A group shows the progress of its furthest task. Each day needs at least one task of each type
  // in GROUPS, because Math.max of nothing is -Infinity.
  const progressIn = (day: number, type: number) =>
    Math.max(...all.filter(task => task.day === day && task.type === type).map(({ progress }) => progress));
  // Holds all days from 1 to DAYS, the coming ones too; their tasks are still at 0.
  const dayilyTask = Array.from({ length: DAYS }, (_, index) => ({
    day: index + 1,
    tlist: GROUPS.map(({ type, name, jump }) => ({
      type,
      name,
      jump,
      progress: progressIn(index + 1, type),
      taskList: taskListOf(index + 1, type),
    })),
  }));
  const alist = thresholds
    .of(player)
    .map(({ id, need, reward, state }) => ({ uid: id, num: need, rewards: listOf(reward)[0], status: STATUS[state] }));
  return { dayilyTask, alist, activation: activityOf(player) };
}

const giftsOf = (player: Player) =>
  gifts.of(player).map(({ id, type, name, cost, quota, bought, left, goods }) => {
    // A pack is either open or used up, so the status is 0 while something is left and otherwise
    // the same number as a claimed task.
    return {
      uid: id,
      type,
      name,
      price: cost,
      num: bought,
      maxNum: quota,
      rewards: listOf(goods),
      status: left ? 0 : STATUS.claimed,
    };
  });

/**
 * Gives the rankings together with the state of their rewards. The key 1 stands for the personal
 * reward and 2 for the guild's, both here and in ranksClaimed.
 */
function ranksOf(player: Player) {
  const { score, ranksClaimed } = eventOf(player);
  const rank = rankingsOf(player, score);
  const list = RANK_REWARDS.map(({ ranking, goods }) => ({ ranking, rewards: listOf(goods) }));
  // A claimed reward stays claimed. Otherwise the boolean becomes 0 or 1, which match open and
  // done in STATUS: 1 needs both the end of the event and a place that has a reward.
  const statusOf = (type: number, place: number) =>
    ranksClaimed.has(type) ? STATUS.claimed : Number(isOver(player) && !!rewardOfRank(place));
  const uvo = { ...rank.uvo, list, status: statusOf(1, rank.uvo.myRanking) };
  return { rank, rankReward: { uvo, gvo: { ...rank.gvo, list, status: statusOf(2, rank.gvo.myRanking) } } };
}

/**
 * Tokens found today from one source. With each at 3, seven deeds make two tokens, and maxNum
 * limits the day's yield.
 */
const foundOf = (player: Player, { counts, each, maxNum }: (typeof SOURCES)[number]) =>
  Math.min(maxNum, Math.floor(player.deeds.today(counts) / each));

/**
 * Turns the id of a purchase into its tier and refuses unknown ids and tiers already bought. Both
 * price and grant go through it, so a tier cannot be granted twice.
 */
function tierOnSale(player: Player, id: number): Tier {
  const tier = (['advanced', 'super'] as const).find(name => TIERS[name].id === id) ?? player.refuse('商品不存在');
  return eventOf(player).bought.has(tier) ? player.refuse('已经购买过了') : tier;
}

const situation = (about: string, arrange: (player: Player) => void) => ({
  about,
  window: FunctionUIConst.UI_YHJJ,
  arrange,
});
const captions = ['集结', '任务', '收集', '礼包', '个人奖励', '帮派奖励', '个人排行', '帮派排行'];
const titles = ['英豪集结', '每日任务', '道具收集', '集结礼包', '进阶福利', '超值福利', '个人榜', '帮派榜'];

/** The assemble event. It lasts seven days; the rank rewards wait for its end. */
export const yingHaoJj: Feature = {
  tables: {
    consumables: [
      {
        ...MATERIAL,
        id: TOKEN,
        name: '集结令',
        icon: 'flying-flag_gold',
        quality: 4,
        describe: `在英豪集结中使用，可得${POINTS_A_TOKEN}积分。`,
      },
    ],
    allRecharge: [
      ...Object.values(TIERS).map(({ id, name, rmb }) => ({ id, name, rmb, type: RechargeType.ASSEMBLE_LV })),
      ...GIFTS.flatMap(({ id, name, type, cost }) =>
        type === Gift.cash ? { id, name, rmb: cost, type: RechargeType.ASSEMBLE_GIFT } : [],
      ),
    ].map(row => ({ ...row, name0: '英豪集结' })),
  },
  texts: Object.fromEntries(
    SOURCES.flatMap(({ textId, textId2, name, words }) => [
      [textId, name],
      [textId2, words],
    ]),
  ),
  firstItems: [[TOKEN, 45]],
  pictures: [
    { name: 'yingHaoJj/img_ylq.png', kind: 'seal', text: '已领取' },
    ...captions.map((text, index) => ({ name: `yingHaoJj/lb${index + 1}.png`, kind: 'caption' as const, text })),
    ...titles.map((text, index) => ({ name: `yingHaoJj/title${index + 1}.png`, kind: 'title' as const, text })),
    ...SOURCES.map(({ type, shape }) => ({ name: `yingHaoJj/img_icon${type}.png`, shape, material: 'steel' as const })),
    {
      name: 'res/bg/img_yingHaoJjBg.png',
      kind: 'backdrop',
      place: 'battlefield',
      time: 'dawn',
      width: 582,
      height: 190,
    },
    { name: 'yingHaoJj/img_box.png', shape: 'locked-chest', material: 'gold' },
    { name: 'yingHaoJj/img_lock.png', shape: 'padlock', material: 'gold' },
    { name: 'yingHaoJj/img_yuan1.png', kind: 'jadeBadge', width: 72, height: 72 },
    { name: 'yingHaoJj/img_yuan2.png', kind: 'plainMedal' },
    { name: 'yingHaoJj/img_jd.png', kind: 'goldFill', width: 12, height: 49 },
    { name: 'yingHaoJj/img_jdBg.png', kind: 'dark', width: 12, height: 49 },
  ],
  movies: { 'res/animation/yingHaoJjBoxEff.json': () => ({ effect: twinkle, size: [150, 150], tone: GOLD }) },
  redPoints: {
    nodes: [{ id: 330900, parent: 39 }],
    // One red point covers the whole event. It lights for a claimable level, task or threshold, or
    // for an unopened box; otherwise the entry is false.
    lit: player => [
      ([...columns, tasks, thresholds].some(list => list.canClaim(player)) || boxOf(player).num > 0) && 330900,
    ],
  },
  situations: {
    assembleTop: situation(
      'The top level, and a box to open',
      player => void (eventOf(player).score = TOP_SCORE + 250),
    ),
    assembleOver: situation('The event has ended', player => void (eventOf(player).firstDay -= DAYS)),
  },

  /** Hands out the tokens that the day's deeds have found, once the player has looked at the event. */
  refresh(player) {
    // The count of tokens handed out lives with the day, like the deeds that foundOf reads, so
    // both start again together.
    const paid = player.today.part('assembleFinds', () => ({ count: 0 }));
    const found = SOURCES.reduce((sum, source) => sum + foundOf(player, source), 0);
    // Nothing is marked as paid when this returns early. Tokens found before the first look at the
    // event are therefore handed out later the same day.
    if (found <= paid.count || !eventOf(player).isSeen || isOver(player)) return;
    // Only the difference is granted, which lets refresh run any number of times: with 5 found and
    // 3 paid, 2 are added.
    player.grant([{ templateId: TOKEN, count: found - paid.count }]);
    paid.count = found;
  },

  ads: {
    [ADType.AD_ASSEMBLE]: {
      // An ad may be watched only while a video pack is left.
      mayWatch: player => gifts.of(player).some(({ type, left }) => type === Gift.video && left),
      // Watching gives no goods by itself. It sets the flag that AssembleGetGiftReward_S asks for
      // and uses up.
      grant: player => void (eventOf(player).hasSeenVideo = true),
    },
  },
  offers: {
    [RechargeType.ASSEMBLE_LV]: {
      price: (player, { typeId }) => TIERS[tierOnSale(player, typeId)].rmb,
      grant(player, { typeId }) {
        const tier = tierOnSale(player, typeId);
        // This opens the tier's track for the levels already reached. It has to come before
        // sendLevels, or the panel would still show the tier as unbought.
        eventOf(player).bought.add(tier);
        player.grant(`240003,${TIERS[tier].diamond}`);
        sendLevels(player);
      },
    },
    [RechargeType.ASSEMBLE_GIFT]: {
      price(player, { typeId }) {
        const { type, cost } = gifts.onSale(player, typeId);
        // Packs for diamonds or a video have no cash price and are refused here; they go through
        // AssembleGetGiftReward_S.
        return type === Gift.cash ? cost : player.refuse('商品不存在');
      },
      grant: (player, { typeId }) => gifts.buy(player, typeId),
    },
  },

  answers: {
    AssembleMain_S(player) {
      // From now on refresh may hand out tokens.
      eventOf(player).isSeen = true;
      const clist = SOURCES.map(source => {
        const { type, each, maxNum, textId, textId2 } = source;
        return { type, param: `${each}`, num: foundOf(player, source), maxNum, textId, textId2 };
      });
      // The end time is in seconds: the end of today plus the days that remain. On day 5 of 7 that
      // is two more days, on the last day none, and after the event it lies in the past.
      player.send('AssembleMain_C', {
        fid,
        endTime: Math.floor(player.clock.endOfDay() / 1000) + (DAYS - dayOf(player)) * 86_400,
        dayNum: dayOf(player),
        lv: levelsOf(player),
        dailyTask: dailyOf(player),
        collection: { clist },
        gift: { glist: giftsOf(player) },
        ...ranksOf(player),
      });
    },

    AssembleLvUseItem_S(player, { num }) {
      if (isOver(player)) player.refuse('活动已结束');
      // Without this check, zero or a negative number would reach the payment and the score.
      if (num < 1) player.refuse('数量有误');
      // The tokens are paid before the points are added.
      player.pay([{ templateId: TOKEN, count: num }]);
      eventOf(player).score += num * POINTS_A_TOKEN;
      player.send('AssembleLvUseItem_C', { fid, num, lvVO: levelsOf(player).lvVO, addScore: num * POINTS_A_TOKEN });
      sendLevels(player);
    },

    AssembleGetLvReward_S(player) {
      // One request collects from all three tracks. The list is made first, so that a request with
      // nothing due is refused instead of answered with no rewards.
      const due = columns.filter(list => list.canClaim(player));
      if (!due.length) player.refuse('没有可以领取的奖励');
      const rewards = due.flatMap(list => list.claimAll(player));
      player.send('AssembleGetLvReward_C', { fid, rewards, lvRewards: levelsOf(player).lvRewards });
    },

    AssembleGetLvBox_S(player) {
      // Opens all waiting boxes at once; a count of 0 is falsy and leads to the refusal.
      const count = boxOf(player).num || player.refuse('没有可以开启的宝箱');
      // Counted before the reply is built, so the box sent back shows none waiting.
      eventOf(player).boxesOpened += count;
      // Each box draws on its own, so the same goods can come up several times.
      const rewards = Array.from({ length: count }, () => player.grant(player.chance.pick(BOX_ITEMS))).flat();
      player.send('AssembleGetLvBox_C', { fid, rewards, box: boxOf(player) });
    },

    RefreshAssembleRankVO_S: player => player.send('RefreshAssembleRankVO_C', { fid, ...ranksOf(player) }),

    AssembleRankingGet_S(player, { type }) {
      // Type 1 is the personal ranking, and any other value is taken as the guild's. The claim
      // below is recorded by the same rule.
      const { status, myRanking } = ranksOf(player).rankReward[type === 1 ? 'uvo' : 'gvo'];
      if (status !== STATUS.done) player.refuse('没有可以领取的奖励');
      eventOf(player).ranksClaimed.add(type === 1 ? 1 : 2);
      // The goods exist for certain here, because the status is done only when rewardOfRank finds
      // some for this place.
      player.grant(rewardOfRank(myRanking)!);
      player.send('AssembleRankingGet_C', { fid, type });
    },

    AssembleGetTaskReward_S(player, { taskId }) {
      tasks.claim(player, taskId);
      player.send('AssembleGetTaskReward_C', { fid, taskId, activation: activityOf(player) });
    },

    AssembleGetActReward_S(player) {
      // The ids are gathered before claimAll, since afterwards these steps are claimed and no
      // longer done.
      const uid = thresholds.of(player).flatMap(({ id, state }) => (state === 'done' ? id : []));
      thresholds.claimAll(player);
      player.send('AssembleGetActReward_C', { fid, uid });
    },

    AssembleGetGiftReward_S(player, { gid }) {
      const { type, cost } = gifts.onSale(player, gid);
      // Cash packs are granted only through the recharge offer.
      if (type === Gift.cash) player.refuse('该礼包需要购买');
      if (type === Gift.diamonds) player.pay(money(MoneyType.diamonds, cost));
      if (type === Gift.video) {
        if (!eventOf(player).hasSeenVideo) player.refuse('请先观看视频');
        // One video pays for one pack; the next needs the flag set again.
        eventOf(player).hasSeenVideo = false;
      }
      // The pack is booked after its price is settled, and the reply then reads its new state from
      // giftsOf.
      gifts.buy(player, gid);
      player.send('AssembleGetGiftReward_C', { fid, gid, vo: giftsOf(player).find(({ uid }) => uid === gid) });
    },
  },
};
