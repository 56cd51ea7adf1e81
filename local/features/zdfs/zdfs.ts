import type { Feature } from '#local/Feature';

/** The ascension, the choice of a path, and the three bodies. */
export const zdfs: Feature = {
  tables: { zeDaoFeiShengBase: [{ resetNum: 2, xianYuCsm: 200, xSkillId: 20001, mSkillId: 20003 }] },
};
