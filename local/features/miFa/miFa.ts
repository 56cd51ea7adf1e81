import type { Feature } from '#local/Feature';

const EMPTY = ['mifaBase', 'mifaLv', 'mifaClass', 'mifalattice', 'mifaYinJi', 'mifaTujian', 'mifaTujianLv'];

export const mifa = [{ id: 1, type: 1, quality: 5, name: '一剑开天', resId: 1, upPropCsm: 230202, skillId: 9004 }];

/** Secret arts. */
export const miFa: Feature = {
  tables: { mifa, ...Object.fromEntries(EMPTY.map(name => [name, []])) },
  pictures: mifa.map(({ skillId, name }) => ({ name: `res/ui/miFa/skill/${skillId}.png`, text: name, height: 56 })),
};
