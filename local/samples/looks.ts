/*
 * Builds the table rows for what a role can look like, and the descriptions from which its bodies
 * are drawn. The jobs and `FASHION` feed `playerBodies`, `clothSoul` and `denaturation`, which
 * share one numbering of bodies; `clothHeight` then measures what `denaturation` lists. Outfits,
 * mounts, portraits and titles come together in `clothSoulUp`, which gives each of them three
 * levels. The lists are made while the module loads, so one that reads another has to stand below
 * it.
 */
import { SceneConst } from '#tables/SceneConst';
import type { Body } from '../art';
import { sizeOfBeast } from '../art/beasts/species';
import { castOf } from '../art/cast';
import { MOUNT_HEIGHT } from '../art/floats';

/** How a look is gained: with an item, or by what one does. */
const Gain = { byItem: 1, byHero: 3, byEvent: 5, fromStart: 2 };
const Head = { picture: 41, frame: 42, bubble: 43 };
/**
 * Jobs count from 1. Wherever a job picks from a list, 1 is taken off, and `JOB_BODIES` has to
 * keep this order.
 */
const JOBS = [1, 2, 3];

/**
 * Text, because `conParameter` is text. Outfits use it bare, portraits and titles with a number
 * after a comma.
 */
const CLOTH = '230206';

/** Bodies whose numbers begin with 1 are men, with 2 women: what each job wears from the start. */
const bodyOf = (job: number) => 1_010_000 + 1000 * job;
/**
 * Holds for job bodies and fashion alike: job 2 has 1012000 for the man and 2012000 for the woman.
 */
const womanOf = (body: number) => body + 1_000_000;
/**
 * The man comes first: job 1 gives "1011000|2011000".
 */
const both = (body: number) => `${body}|${womanOf(body)}`;

// biome-ignore format: a table
const FASHION = [
  { skinId: 2001, name: '青衫磊落', body: 1_021_000, look: { garb: 'robe', cloth: 'jade', trim: 'paper', weapon: 'fan' } },
  { skinId: 2002, name: '月下白衣', body: 1_022_000, look: { garb: 'robe', cloth: 'silver', trim: 'frost', weapon: 'sword', hair: 'white' } },
  { skinId: 2003, name: '赤焰流云', body: 1_023_000, look: { garb: 'tunic', cloth: 'flame', trim: 'blood', weapon: 'sabre', hair: 'red' } },
  { skinId: 2004, name: '墨染山河', body: 1_024_000, look: { garb: 'tunic', cloth: 'ink', trim: 'paper', weapon: 'sword', headgear: 'hat' } },
  { skinId: 2005, name: '九霄羽衣', body: 1_025_000, look: { garb: 'robe', cloth: 'light', trim: 'gold', weapon: 'sceptre', back: 'halo' } },
  { skinId: 2006, name: '碧海潮生', body: 1_026_000, look: { garb: 'armour', cloth: 'water', trim: 'silver', weapon: 'spear', back: 'cape' } },
  { skinId: 2007, name: '紫电青霜', body: 1_027_000, look: { garb: 'tunic', cloth: 'amethyst', trim: 'silver', weapon: 'sword', hair: 'violet' } },
  { skinId: 2008, name: '桃夭灼华', body: 1_028_000, look: { garb: 'robe', cloth: 'blossom', trim: 'gold', weapon: 'lute', headgear: 'flower' } },
  { skinId: 2009, name: '竹影清风', body: 1_029_000, look: { garb: 'tunic', cloth: 'leaf', trim: 'paper', weapon: 'staff', headgear: 'hat' } },
  { skinId: 2010, name: '金甲凌云', body: 1_030_000, look: { garb: 'armour', cloth: 'gold', trim: 'cinnabar', weapon: 'spear', headgear: 'plumes' } },
  { skinId: 2011, name: '踏雪寻梅', body: 1_035_000, look: { garb: 'robe', cloth: 'frost', trim: 'cinnabar', weapon: 'fan', hair: 'blue' } },
  { skinId: 2012, name: '血月孤锋', body: 1_032_000, look: { garb: 'armour', cloth: 'blood', trim: 'ink', weapon: 'sabre', hair: 'white', back: 'cape' } },
  { skinId: 2013, name: '大漠长弓', body: 1_033_000, look: { garb: 'tunic', cloth: 'amber', trim: 'wood', weapon: 'bow', hair: 'brown' } },
  { skinId: 2014, name: '星河入梦', body: 1_034_000, look: { garb: 'robe', cloth: 'indigo', trim: 'light', weapon: 'sceptre', hair: 'white', back: 'halo' } },
] as const;

/** A man and a woman for each job: who fights with the sword, who calls the dragons' water, who swings the staff. */
export const JOB_BODIES: readonly [man: Body, woman: Body][] = [
  [
    {
      woman: false,
      garb: 'tunic',
      cloth: 'indigo',
      trim: 'silver',
      weapon: 'sword',
      hair: 'black',
      hairdo: 'ponytail',
    },
    {
      woman: true,
      garb: 'tunic',
      cloth: 'silver',
      trim: 'water',
      weapon: 'sword',
      hair: 'black',
      hairdo: 'ponytail',
      headgear: 'flower',
    },
  ],
  [
    {
      woman: false,
      garb: 'robe',
      cloth: 'jade',
      trim: 'gold',
      weapon: 'sceptre',
      hair: 'white',
      hairdo: 'topknot',
      headgear: 'antlers',
    },
    {
      woman: true,
      garb: 'robe',
      cloth: 'frost',
      trim: 'jade',
      weapon: 'sceptre',
      hair: 'blue',
      hairdo: 'loose',
      headgear: 'antlers',
    },
  ],
  [
    {
      woman: false,
      garb: 'armour',
      cloth: 'cinnabar',
      trim: 'gold',
      weapon: 'staff',
      hair: 'red',
      hairdo: 'wild',
      headgear: 'plumes',
      back: 'cape',
    },
    {
      woman: true,
      garb: 'armour',
      cloth: 'blood',
      trim: 'gold',
      weapon: 'staff',
      hair: 'brown',
      hairdo: 'buns',
      headgear: 'plumes',
    },
  ],
];

/**
 * Keyed by body number, so a number used twice would silently replace the earlier look. The jobs
 * take 1011000 to 1013000 and fashion starts at 1021000, which keeps them apart. A fashion has one
 * look for both sexes, and only `woman` differs.
 */
export const playerBodies: Record<number, Body> = Object.fromEntries([
  ...JOB_BODIES.flatMap(([man, woman], index) => [
    [bodyOf(index + 1), man],
    [womanOf(bodyOf(index + 1)), woman],
  ]),
  ...FASHION.flatMap(({ body, look }) => [
    [body, { ...look, woman: false }],
    [womanOf(body), { ...look, woman: true }],
  ]),
]);

/** Outfits. Those of a job are worn from the start and bring its skills. */
export const clothSoul = [
  ...JOBS.map(job => ({
    skinId: 1000 + job,
    name: ['剑心初成', '龙吟碧水', '齐天战衣'][job - 1],
    res: both(bodyOf(job)),
    showType: 1,
    job,
    index: 100,
    condition: Gain.fromStart,
    conParameter: '',
    skill: [1011, 1012, 1013].map(id => id + 1000 * (job - 1)).join(','),
  })),
  ...FASHION.map(({ skinId, name, body }, index) => ({
    skinId,
    name,
    res: both(body),
    showType: 1 + (index % 2),
    job: 0,
    index,
    condition: Gain.byItem,
    conParameter: CLOTH,
    skill: '301,302',
  })),
];

/** The bodies that men and women wear in each other's place. */
export const denaturation = [...JOBS.map(bodyOf), ...FASHION.map(({ body }) => body)].map(body => {
  // `people` takes `manId` from these rows for its clothes, and `clothHeight` reads both sexes
  // from them, so a new fashion reaches both without further change.
  return { manId: body, womenId: womanOf(body), man1Id: body, women2Id: womanOf(body) };
});

/** How large a body is in a fight, and its scale as a common monster of the hunt. */
export function sizeOf(id: number, body?: Body) {
  // Only a human cast has the key `woman`, and all humans share one size; a beast is measured by
  // its species. With a `fightScale` of 0.5, a human would come out as 65 by 165. `scale` does not
  // depend on the body.
  const cast = castOf(`${id}`, body);
  const { width, height } = 'woman' in cast ? { width: 130, height: 330 } : sizeOfBeast(cast);
  const { fightScale, mainScale } = SceneConst;
  return { id, width: Math.round(width * fightScale), height: Math.round(height * fightScale), scale: mainScale };
}

/** The size of everything that the player can look like. */
export const clothHeight = denaturation.flatMap(({ manId, womenId }) => [sizeOf(manId), sizeOf(womenId)]);

/**
 * The picture has the title's own id. `people` picks from these ids too and uses 0 for no title.
 */
export const title = [
  { id: 3001, name: '初入仙途' },
  { id: 3002, name: '剑气纵横' },
  { id: 3003, name: '一代宗师' },
  { id: 3004, name: '逍遥散仙' },
].map(row => ({ showType: 1, res: row.id, condition: Gain.byItem, conParameter: `${CLOTH},2`, ...row }));

/**
 * `skinId` names the look and `res` its picture: `madeUpCompany` hands out `res` as the horse.
 */
export const mountSkin = [
  { skinId: 4001, res: 1001, name: '踏雪' },
  { skinId: 4002, res: 1002, name: '青鸾' },
  { skinId: 4003, res: 1003, name: '墨麒麟' },
  { skinId: 4004, res: 1004, name: '逍遥葫' },
  { skinId: 4005, res: 1005, name: '啸林虎' },
  { skinId: 4006, res: 1006, name: '凌虚剑' },
].map((row, index) => {
  // Each mount has an item of its own, counted by its place: the first 232421, the sixth 232426. A
  // row put in between would move the items of those after it.
  const contract = 232421 + index;
  return { height: MOUNT_HEIGHT, condition: Gain.byItem, showProp: contract, conParameter: `${contract}`, ...row };
});

/**
 * One list for the three kinds, so that the index in `portrait` runs on from one kind to the next.
 * The ids stay apart by hundreds.
 */
const portraits = [
  ...['松下客', '采薇人', '听雨', '观云', '抱琴', '醉月'].map((name, index) => {
    // Here `res` equals `skinId`. `PORTRAITS` in `people` repeats these six numbers by hand, so
    // the two have to change together.
    return { skinId: 5001 + index, skinType: Head.picture, name, res: 5001 + index, roleType: 1 };
  }),
  ...['青竹', '祥云', '金莲', '游龙'].map((name, index) => {
    return { skinId: 5101 + index, skinType: Head.frame, name: `${name}头像框`, res: 1_110_001 + index, roleType: 0 };
  }),
  ...['水墨', '桃花', '星河', '竹简'].map((name, index) => {
    return { skinId: 5201 + index, skinType: Head.bubble, name: `${name}气泡`, res: 1_120_001 + index, roleType: 0 };
  }),
];

/** Heads, their frames, and chat bubbles. */
export const portrait = portraits.map((row, index) => {
  // Every third row of the joined list comes from an event: 5001, 5004, 5101, 5104 and 5203.
  // Another picture would shift this for the frames and bubbles.
  const condition = index % 3 ? Gain.byItem : Gain.byEvent;
  const getDes = condition === Gain.byItem ? '使用流云锦激活' : '参与限时活动获得';
  return { job: 0, grade: 1 + (index % 6), condition, conParameter: `${CLOTH},1`, getDes, ...row };
});

/** What each look adds, level by level. */
export const clothSoulUp = [
  ...clothSoul,
  ...mountSkin,
  ...portrait,
  ...title.map(({ id }) => ({ skinId: id })),
].flatMap(({ skinId }, index) =>
  [1, 2, 3].map(lev => {
    // The index counts through all four lists, so the factor from 1 to 6 depends on how many looks
    // stand before. Mount 4003 has index 19, hence factor 2; at level 3 its strength is 6, which
    // makes 240 `gongJi`, 180 `fangYu` and 2400 `hpMax`.
    const strength = (1 + (index % 6)) * lev;
    return {
      id: skinId,
      lev,
      attr: `gongJi,${40 * strength}|fangYu,${30 * strength}|hpMax,${400 * strength}`,
      gradeAttribute: `gongJi,${40 * strength}|fangYu,${30 * strength}|hpMax,${400 * strength}`,
      skill: skinId === 4003 ? '240021,1' : '',
    };
  }),
);
