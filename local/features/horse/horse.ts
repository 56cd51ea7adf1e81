import type { Feature } from '#local/Feature';

/** The mount. */
export const horse: Feature = {
  tables: {
    mountBasic: [{ id: 1, name: '踏雪', skinId: 4001, additionalAttKey: 'shanBi' }],
    mountAtt: [1, 2, 3].flatMap(level =>
      [1, 2, 3].map(star => {
        const steps = 3 * (level - 1) + star;
        return { level, star, att: `gongJiPer,${50 * steps}`, additionalAtt: 100 * level, prop: `230204,${level}` };
      }),
    ),
  },
  entrance: ({ role }) => (role.isGrown && !role.fsId ? { horseTid: 1, horse: { id: 1, stage: 1, level: 1 } } : {}),
};
