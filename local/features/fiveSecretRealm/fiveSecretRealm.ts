import type { Feature } from '#local/Feature';

const floor = { condition: 15, checkpoint: '230202,2' };

/** The tomb palace. */
export const fiveSecretRealm: Feature = {
  tables: {
    wuxinCopyBase: [{ gkNum: 5, checkpoint3: '240004,50' }],
    wuxinCopy: [1, 2, 3].map(xChapter => ({
      id: 1099 + xChapter,
      chapter: 1,
      xChapter,
      nume: '王陵甬道',
      nume2: `${xChapter}层`,
      ...floor,
    })),
    wuxinChapter: [
      { chapter: 2, id: 2100, xChapterNum: 20, checkpoint10: '230202,5', checkpoint2: '240004,100', ...floor },
    ],
  },
};
