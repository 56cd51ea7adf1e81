import type { Feature } from '#local/Feature';
import { artPictures } from './artPictures';

const EMPTY = ['mifaBase', 'mifaLv', 'mifaClass', 'mifalattice', 'mifaYinJi', 'mifaTujian', 'mifaTujianLv'];

export const mifa = [
  { id: 1, type: 2, quality: 5, name: '一剑开天', skillId: 9004 },
  { id: 2, type: 1, quality: 3, name: '伏虎拳', skillId: 20001 },
  { id: 3, type: 3, quality: 4, name: '踏雪无痕', skillId: 20002 },
  { id: 4, type: 4, quality: 6, name: '太上忘情', skillId: 20003 },
].map(art => ({ ...art, resId: art.id, upPropCsm: 230202 }));

/** Secret arts. */
export const miFa: Feature = {
  tables: { mifa, ...Object.fromEntries(EMPTY.map(name => [name, []])) },
  pictures: [
    ...artPictures(mifa),
    ...mifa.map(({ skillId, name }) => ({ name: `res/ui/miFa/skill/${skillId}.png`, text: name, height: 56 })),
  ],
  outfit: ({ role }) =>
    role.isGrown && !role.fsId ? { arcanes: mifa.map(({ id }) => ({ id, level: 5, wear: 1 })) } : {},
};
