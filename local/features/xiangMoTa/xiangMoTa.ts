import type { Feature } from '#local/Feature';

/** The demon tower. */
export const xiangMoTa: Feature = {
  tables: {
    xmtBase: [{ condition: 15 }],
    xmtChapter: [1, 2].flatMap(storeyId =>
      [1, 2, 3].map(chapterId => {
        const sweep = { clean: 1, cleanReward: `230203,${5 * storeyId}` };
        return { id: 100 * storeyId + chapterId, storeyId, chapterId, nume: `${storeyId}-${chapterId}`, ...sweep };
      }),
    ),
    xmtExtraAtt: ['baoJi', 'lianJi', 'shanBi', 'fanJi', 'xiXue'].map(extraAttKey => ({ extraAttKey })),
    xmtExtraAttPlace: [0, 0, 201].map((chapter, index) => ({ extraAttPlaceID: index + 1, chapter })),
  },
};
