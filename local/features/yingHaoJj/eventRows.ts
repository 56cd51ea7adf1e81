/*
 * Holds the rows of a seven-day event: reward levels, tasks, thresholds, gifts, rank prizes and
 * token sources. Most rows are worked out from their position, so ids, needs and rewards follow
 * from the order of the lists. Rewards are strings of item and amount, joined by a bar, and
 * several of them hand out the event's token.
 */
import { upTo } from '#local/samples/upTo';
import { DIG_HINT, FIGHT_HINT, QUENCH_HINT } from '../guide/guides';

export const TOKEN = 230118;
export const POINTS_A_TOKEN = 50;
export const POINTS_A_LEVEL = 100;
export const POINTS_A_BOX = 200;
export const ACTIVITY_A_TASK = 5;
export const DAYS = 7;
const TASKS_A_GROUP = 5;

const BASIC = ['230102,10', '240002,10000', '230201,5', '230103,1', '240004,20'];
const ADVANCED = ['230102,40', '230202,3', '240002,50000', '230201,20', '230205,5', '230203,5', '230204,2'];
const SUPER = ['230103,3', '230202,6', '230205,10', '230203,10', '230204,5', '230102,100'];

/**
 * The three reward lists have different lengths and repeat on their own. Level 10 has index 9 and
 * so gets 240004,20 as basic, 240002,50000 as advanced, and 240004,100 with 230203,10 as super.
 * Every fifth level adds 230206,1 to the super reward, so level 10 has that too.
 */
export const LEVELS = Array.from({ length: 20 }, (_, index) => ({
  id: index + 1,
  basic: BASIC[index % BASIC.length]!,
  advanced: ADVANCED[index % ADVANCED.length]!,
  super: `240004,100|${SUPER[index % SUPER.length]}${index % 5 === 4 ? '|230206,1' : ''}`,
}));

/**
 * The keys are the same as the reward columns of LEVELS. In both tiers diamond is ten times rmb.
 */
export const TIERS = {
  advanced: { id: 330901, name: '进阶福利', rmb: 30, diamond: 300 },
  super: { id: 330902, name: '超值福利', rmb: 128, diamond: 1280 },
};

export const BOX_ITEMS = ['230102,30', '230103,2', '230202,2', '240004,50'];

/** `jump` is the guide that shows where a group's tasks are done. */
export const GROUPS = [
  { type: 1, name: '砸石寻宝', counts: 'dug', words: '砸开神石{0}次', step: 20, jump: `${DIG_HINT}` },
  { type: 2, name: '降妖除魔', counts: 'won', words: '赢得{0}场战斗', step: 2, jump: `${FIGHT_HINT}` },
  { type: 3, name: '千锤百炼', counts: 'EquipStrengthen_S', words: '淬炼装备{0}次', step: 1, jump: `${QUENCH_HINT}` },
] as const;

/**
 * Makes 105 tasks: seven days, three groups, five tasks each. The day and nth must count from one,
 * as the needs, ids and starting states below rely on it.
 */
export const TASKS = upTo(DAYS).flatMap(day =>
  GROUPS.flatMap(({ type, counts, words, step }) =>
    upTo(TASKS_A_GROUP).map(nth => {
      // Needs grow by three steps a day but by five within it, so neighbouring days overlap. In
      // the first group, day 1 asks for 20 to 100 and day 2 for 80 to 160.
      const need = step * (3 * (day - 1) + nth);
      // Gives the first two tasks of the first group a starting state: claimed on day 1, done on
      // day 2. Later days find no entry, and other tasks yield false, which atFirst turns into
      // undefined.
      const ahead = type === 1 && nth < 3 && (['claimed', 'done'] as const)[day - 1];
      const reward = `${TOKEN},${nth}|240002,${2000 * nth}`;
      // The id is made of three digits, so day 2, group 1, task 5 is 215. Ids stay unique only
      // while groups and tasks are below ten.
      return {
        id: 100 * day + 10 * type + nth,
        day,
        type,
        counts,
        need,
        reward,
        desc: words.replace('{0}', `${need}`),
        atFirst: ahead || undefined,
      };
    }),
  ),
);

/**
 * The needs run from 20 to 100 in steps of 20.
 */
export const THRESHOLDS = [`${TOKEN},2`, '230102,30', '230103,3', '240004,100', '230206,1'].map((reward, index) => ({
  id: index + 1,
  need: 20 * (index + 1),
  reward,
}));

/**
 * The token gifts build their goods from TOKEN, so a change of item reaches them too. Every row is
 * marked as daily at the end.
 */
export const GIFTS = [
  { id: 330911, type: 1, name: '每日集结礼', cost: 0, quota: 1, goods: `${TOKEN},1` },
  { id: 330912, type: 4, name: '助威礼包', cost: 0, quota: 2, goods: `${TOKEN},1|230102,10` },
  { id: 330913, type: 3, name: '群英礼包', cost: 100, quota: 3, goods: `${TOKEN},3|240002,20000` },
  { id: 330914, type: 2, name: '豪杰礼包', cost: 30, quota: 2, goods: `240003,300|${TOKEN},20|230103,5` },
  { id: 330915, type: 2, name: '宗师礼包', cost: 68, quota: 2, goods: `240003,680|${TOKEN},45|230202,10` },
  { id: 330916, type: 2, name: '盟主礼包', cost: 128, quota: 1, goods: `240003,1280|${TOKEN},90|230205,20|230206,1` },
  { id: 330917, type: 2, name: '至尊礼包', cost: 328, quota: 1, goods: `240003,3280|${TOKEN},240|230103,30|230206,3` },
].map(gift => ({ ...gift, daily: true }));

/**
 * Places 4 to 10 are row index 3 and get 240004,300, 230103,6 and 230102,60. Six rows are the
 * limit of these steps, since a seventh would come to zero.
 */
export const RANK_REWARDS = ['1', '2', '3', '4,10', '11,50', '51,100'].map((ranking, index) => ({
  ranking,
  goods: `240004,${600 - 100 * index}|230103,${12 - 2 * index}|230102,${120 - 20 * index}`,
}));

/** The deed that each counts, and how many tokens a day it may bring. */
// biome-ignore format: a table
export const SOURCES = ([
  { shape: 'war-pick', name: '砸石寻宝', words: '每砸开{0}次神石，可得一枚{1}', counts: 'dug', each: 20, maxNum: 10 },
  { shape: 'crossed-swords', name: '降妖除魔', words: '赢得战斗，可得{0}', counts: 'won', each: 1, maxNum: 5 },
  { shape: 'anvil', name: '千锤百炼', words: '淬炼装备，可得{0}', counts: 'EquipStrengthen_S', each: 1, maxNum: 3 },
  { shape: 'present', name: '集市淘宝', words: '在集市购买商品，可得{0}', counts: 'MallBuy_S', each: 1, maxNum: 2 },
  { shape: 'meditation', name: '勤学苦练', words: '修习功法，可得{0}', counts: 'Practice_S', each: 1, maxNum: 3 },
  { shape: 'chest-armor', name: '锻甲成锋', words: '锻造宝甲，可得{0}', counts: 'BaojiaGet_S', each: 1, maxNum: 3 },
] as const).map((source, index) => ({ ...source, type: index + 1, textId: 7000711 + index, textId2: 7000721 + index }));
