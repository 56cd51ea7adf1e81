import { ClientConst } from '#tables/ClientConst';

const { COIN, DIAMOND_BIND: JADE, digProps: TOKEN } = ClientConst;
/** The item for which workers are hired. */
export const WAGE = 232700;
export const LEVELS = [1, 2, 3, 4, 5];

export const base = {
  sendNumber: '1,2|2,3|3,3|4,4|5,5',
  adNumber: 3,
  refreshTreasureConsume: 20,
  autoCollectionDay: 3,
};

export const workers = [1, 2, 3, 4, 5, 6].map(hireNumber => ({
  hireNumber,
  hireConsume: hireNumber > 1 ? `${WAGE},${10 * (hireNumber - 1)}` : '',
}));

export const fatigue = [
  { fatigueValue: '76,100', text2: '福宝精力充沛，干劲十足！' },
  { fatigueValue: '51,75', text2: '福宝状态正常，还能再跑几趟。' },
  { fatigueValue: '26,50', text2: '福宝有些虚弱，该歇一歇了。' },
  { fatigueValue: '0,25', text2: '福宝体力枯竭，采集变慢了，明日便会恢复。' },
];

/** What one worker takes for a treasure of a level, in seconds. */
export const secondsFor = (level: number) => 15 + 15 * level;

/** `count` is that of level 1. */
export const treasures = [
  { tid: WAGE, count: 2, openDay: 1 },
  { tid: TOKEN, count: 3, openDay: 1 },
  { tid: COIN, count: 2000, openDay: 1 },
  { tid: 230301, count: 1, openDay: 1 },
  { tid: JADE, count: 5, openDay: 1 },
  { tid: 230206, count: 1, openDay: 45 },
].map((row, weight) => ({
  ...row,
  weight,
  CollectionTime: LEVELS.map(level => `${level},${row.count * level},${secondsFor(level)}`).join('|'),
}));

export const hires = [
  { id: 1, rmb: 12, price: 12, text: '雇佣7天', days: 7 },
  { id: 2, rmb: 30, price: 50, text: '雇佣30天', days: 30 },
];

export const bowls = [
  { id: 1, rmb: 0, show: 0, rise: 50, rew: `${JADE},100`, text1: '青铜聚宝盆：免费开启，集满即领' },
  { id: 2, rmb: 6, show: 800, rise: 25, rew: `${JADE},480`, text1: '白银聚宝盆：财源广进，八倍返还' },
  { id: 3, rmb: 30, show: 1000, rise: 20, rew: `${JADE},3000`, text1: '鎏金聚宝盆：金玉满堂，十倍返还' },
].map(row => ({ ...row, text2: '每在他人家园成功采集一次，进度增加{0}%' }));

export const texts = {
  7020701: '同一家园中只能抢夺一件宝物',
  7020707: '特殊宝物到时便会消失，确定召回福娃吗？',
  7020708: '暂时无法采集',
  7020801:
    '1、雇佣总管后，勾选道具并设定最低等级。<br/>2、点击“自动”，总管便会定时派出闲置的福娃，采集自家福地中符合条件的宝物。<br/>3、每位玩家可免费试用一次。',
};
