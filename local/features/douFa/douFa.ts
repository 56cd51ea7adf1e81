import type { Feature } from '#local/Feature';

/** The duel. */
export const douFa: Feature = {
  tables: {
    douFa: [
      {
        fightConsume: '230110,1',
        refreshConsume: '240002,500',
        fightReward: '240009,20',
        cond: 5000,
        condition: 15,
        propMax: 20,
        privilegePropMax: 10,
      },
    ],
    douFaRanking: ['1', '2', '3', '4,10', '11,50'].map((ranking, index) => {
      return { ranking, prop: `240009,${200 - 30 * index}`, prop2: `240004,${500 - 80 * index}` };
    }),
  },
};
