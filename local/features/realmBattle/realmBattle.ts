import type { Feature } from '#local/Feature';

/** The contest within a group of realms. */
export const realmBattle: Feature = {
  tables: {
    tongJingBase: [
      {
        pkWinScore: '1,30|2,20|3,10',
        freePkNum: 5,
        payPkNum: 3,
        pkNumPrice: 50,
        pkNumProps: 230110,
        freeResetNum: 2,
        payResetNum: '1,10|2,20',
        condition: 15,
      },
    ],
    tongJingDayRew: ['1', '2,10'].map((ranking, index) => ({
      openDay: '1',
      zuId: '1',
      ranking,
      rankingRew: `240009,${200 - 100 * index}`,
    })),
    tongJingWeekRew: [1, 2, 3, 4, 5, 6].map(zuId => ({ openDay: '1,9999', zuId, rew: `240004,${100 * zuId}` })),
    tongJingTask: [1, 3, 5].map((pkNum, index) => ({ id: index + 1, pkNum, rew: `240009,${20 * pkNum}` })),
  },
};
