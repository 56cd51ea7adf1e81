import { upTo } from '#local/samples/upTo';
import { powerAt } from '../monsters/variantOf';

const PLACES = ['王陵甬道', '陪葬石室'];
const LISTED = 10;
const GENERATED = 20;
/** Every so many floors have an achievement. */
export const ACHIEVEMENT = { gkNum: 5, checkpoint3: '240004,50' };

const rewardsOf = (chapter: number) => ({
  condition: 15,
  checkpoint: `230202,${chapter}|240002,${1000 * chapter}`,
  checkpoint10: `230202,${3 * chapter}|240002,${3000 * chapter}`,
  checkpoint2: `240004,${50 * chapter}|230106,${10 * chapter}|230205,${5 * chapter}`,
});

const idOf = (chapter: number, place: number) => 1000 * chapter + 99 + place;

export const wuxinCopy = PLACES.flatMap((nume, index) =>
  upTo(LISTED).map(place => {
    const [chapter, xChapter] = [index + 1, LISTED * index + place];
    const { condition, checkpoint, checkpoint2 } = rewardsOf(chapter);
    const names = { nume, nume2: `${xChapter}层` };
    return {
      id: idOf(chapter, place),
      chapter,
      xChapter,
      ...names,
      condition,
      checkpoint,
      ...(place % 5 === 0 && { checkpoint2 }),
    };
  }),
);

export const wuxinChapter = [3, 4].map(chapter => ({
  chapter,
  id: idOf(chapter, 1),
  xChapterNum: GENERATED,
  ...rewardsOf(chapter),
}));

const generated = wuxinChapter.flatMap(({ chapter, condition, checkpoint, checkpoint10, checkpoint2 }) =>
  upTo(GENERATED).map(xChapter => {
    const rewards = xChapter % 10 ? { checkpoint } : { checkpoint: checkpoint10, checkpoint2 };
    return { id: idOf(chapter, xChapter), chapter, xChapter, condition, ...rewards };
  }),
);

const GUARDS = [1303, 1301, 1302, 1304, 2007, 1201, 1103, 1303, 2005, 2008];

/** All floors from the lowest, with their guards. */
export const floors = [...wuxinCopy, ...generated].map((floor, place) => ({
  ...floor,
  monsterId: GUARDS[place % GUARDS.length]!,
  power: powerAt(3000, 1.08, place),
}));
