/*
 * Holds the numbers of the ladder and the rows that the game's tables get from them: tickets,
 * rewards by place, items and the shop. The ladder's rules read the same base and ranking rows, so
 * a change here alters both what is shown and what is granted.
 */
import { MallConfig } from '#data/bag/MallConfig';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { COIN, JADE, shopPage, wonAt } from '../contest/goods';
import { MATERIAL } from '../items/consumables';

export const TICKET = 233001;
export const TOKEN = 233002;

/**
 * Rewards are item and count, split by bars. propCd is in seconds, and propMax is where the return
 * of tickets stops, not a limit on bought ones.
 */
export const base = {
  fightConsume: `${TICKET},1`,
  propMax: 8,
  propCd: 45,
  refreshPrice: 10,
  condition: 15,
  fightReward: `${TOKEN},10|${COIN},2000`,
  fightLogDays: 7,
  fightLogNumber: 30,
};

/**
 * A range such as '6,10' runs from its first to its last place. Rewards shrink by a fixed step:
 * index 3 gives 450 - 150 = 300 jade in prop3. At a tenth range that jade would reach 0.
 */
export const qxhRanking = ['1', '2', '3', '4,5', '6,10', '11,20', '21,28', '29,40', '41,55'].map((ranking, index) => ({
  id: index + 1,
  ranking,
  prop: `${TOKEN},${100 - 10 * index}|${COIN},${20_000 - 2000 * index}`,
  prop2: `${TOKEN},${500 - 50 * index}|${JADE},${300 - 30 * index}|230103,${10 - index}`,
  prop3: `${JADE},${450 - 50 * index}|${TOKEN},${200 - 20 * index}`,
}));

export const tables = {
  qxhBase: [base],
  qxhRanking,
  buyNum: [{ fid: FunctionConst.FUNCTION_QUNXIANHUI, num: 10, price: 20 }],
  consumables: [
    { id: TICKET, name: '挑战券', icon: 'ticket_amber', quality: 3, describe: '群侠会上挑战或扫荡一次，随时间恢复。' },
    { id: TOKEN, name: '聚义令', icon: 'medal_jade', quality: 4, describe: '群侠会所得，可在兑换商店换取物资。' },
  ].map(item => ({ ...MATERIAL, ...item })),
  itemGet: [wonAt(TOKEN, '群侠会', FunctionUIConst.UI_QunXianHuiMain)],
  malConfig: shopPage(MallConfig.QUNXIANHUI, TOKEN, [
    ['230102,10', 20, 10],
    ['230103,1', 30, 5],
    ['230110,1', 15, 5],
    ['230201,5', 25, 10],
    ['230202,1', 40, 5],
    ['230205,2', 50, 3],
    ['230206,1', 120, 1],
    ['40001,2', 30, 5],
    ['40002,1', 60, 3],
    ['40003,1', 180, 1],
    [`${JADE},20`, 80, 2],
    [`${COIN},10000`, 10, 20],
  ]),
};
