import type { Feature } from '#local/Feature';

/** The home land. */
export const dongTian: Feature = {
  tables: {
    dongTianBase: [
      { sendNumber: '1,1|2,2|3,3|4,4|5,5', adNumber: 3, refreshTreasureConsume: 20, autoCollectionDay: 3 },
    ],
    dongTianFuWa: [1, 2, 3].map(hireNumber => ({ hireNumber, hireConsume: `230205,${5 * hireNumber}` })),
    dongTianFatigueValue: [{ fatigueValue: '0,100', text2: '精力充沛' }],
    dongTianTreasure: [{ tid: 230102, weight: 1, openDay: 1, CollectionTime: '1,2,20|2,5,40' }],
    dongTianRecharge: [{ id: 1, rmb: 12, price: 30, text: '雇佣7天' }],
    dongTianJuBaoPen: [{ id: 1, text1: '聚宝盆', text2: '额外积攒{0}%的收获', rise: 20, rew: '240004,100' }],
  },
};
