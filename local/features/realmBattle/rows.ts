/*
 * Builds the configuration rows and picture requests of one feature from a few short lists, once,
 * when the module loads. Scores, prices and rewards are computed and joined into strings, in which
 * a comma separates the fields of an entry and a bar separates entries. The group list serves both
 * halves: it yields the weekly reward rows and the emblems, so both number the groups from 1 in
 * the same order.
 */
import type { FrameRequest } from '#local/art/request';
import { COIN, HONOUR, JADE } from '../contest/goods';
import { backButton, buttonsIn, resultStamps, wordsIn } from '../contest/pictures';
import { MATERIAL } from '../items/consumables';

/**
 * base.pkNumProps and the consumables row share this id, so the item that is asked for is the one
 * defined here.
 */
const FIGHT = 233003;
const GROUPS = ['炼气', '筑基', '金丹', '元婴', '化神', '三身'];
/**
 * Matched to GROUPS by position. A group without an entry here would get an emblem with no
 * material.
 */
const MATERIALS = ['stone', 'bronze', 'jade', 'frost', 'amethyst', 'gold'] as const;

export const WIN_SCORES = [30, 20, 10];
export const REFRESH_PRICES = [10, 20, 40];

/**
 * The joined strings count from 1: pkWinScore becomes 1,30|2,20|3,10 and payResetNum becomes
 * 1,10|2,20|3,40.
 */
export const base = {
  pkWinScore: WIN_SCORES.map((score, index) => `${index + 1},${score}`).join('|'),
  freePkNum: 5,
  payPkNum: 3,
  pkNumPrice: 50,
  pkNumProps: FIGHT,
  freeResetNum: 2,
  payResetNum: REFRESH_PRICES.map((price, index) => `${index + 1},${price}`).join('|'),
  condition: 15,
};

export const tongJingTask = [1, 3, 5, 8].map((pkNum, index) => {
  // Rewards grow with the number of fights: 3 fights give 60 of HONOUR and 9000 of COIN.
  return { id: index + 1, pkNum, rew: `${HONOUR},${20 * pkNum}|${COIN},${3000 * pkNum}` };
});

export const tables = {
  tongJingBase: [base],
  tongJingTask,
  tongJingDayRew: ['1', '2', '3', '4,10', '11,30', '31,100'].map((ranking, index) => {
    // Amounts fall by a fixed step per bracket, from 300 and 120 down to 50 and 20 at the sixth. A
    // seventh bracket would come to 0 of both.
    return {
      openDay: '1',
      zuId: '1',
      ranking,
      rankingRew: `${HONOUR},${300 - 50 * index}|${JADE},${120 - 20 * index}`,
    };
  }),
  tongJingWeekRew: GROUPS.map((_, index) => {
    const zuId = index + 1;
    // The group number multiplies each amount, so group 6 gets 600, 12 and 120000.
    return { openDay: '1,9999', zuId, rew: `${JADE},${100 * zuId}|230103,${2 * zuId}|${COIN},${20_000 * zuId}` };
  }),
  consumables: [
    { ...MATERIAL, id: FIGHT, name: '征战令', icon: 'war-bonnet_flame', quality: 4, describe: '同境争霸出战一次。' },
  ],
};

export const pictures: FrameRequest[] = [
  { name: 'res/ui/realmBattle/bg1.jpg', place: 'stars', time: 'night', width: 720, height: 1280 },
  {
    name: 'realmBattle/img_taskBanner.png',
    place: 'battlefield',
    time: 'dawn',
    text: '每日征战\n不论胜负，出战即有赏',
    shape: 'crown',
    material: 'gold',
  },
  ...GROUPS.map((text, index): FrameRequest => {
    return {
      name: `realmBattle/img_${index + 1}.png`,
      kind: 'emblem',
      shape: 'lotus',
      material: MATERIALS[index],
      text,
      width: 100,
      height: 100,
    };
  }),
  backButton('realmBattle/btn_back.png'),
  backButton('realmBattle/btn_back2.png'),
  ...resultStamps('realmBattle/img_state1.png', 'realmBattle/img_state2.png'),
  ...wordsIn('realmBattle', 'title', {
    img_title: '同境争霸',
    img_supremeTitle: '至尊榜',
    img_logTitle: '战斗日志',
    img_taskTitle: '每日任务',
  }),
  ...wordsIn('realmBattle', 'caption', { lab1: '每周奖励', lab2: '每日奖励' }),
  ...buttonsIn('realmBattle', {
    btn_log: ['scroll-quill', 'paper', '日志'],
    btn_task: ['checklist', 'amber', '任务'],
    btn_reward2: ['open-treasure-chest', 'gold', '奖励'],
    btn_rank: ['podium', 'jade', '排行'],
    btn_rank2: ['crown', 'gold', '至尊榜'],
    btn_chaobai: ['prayer', 'gold', '朝拜'],
    btn_yichaobai: ['prayer', 'stone', '已朝拜'],
  }),
];
