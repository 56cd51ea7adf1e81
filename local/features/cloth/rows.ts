/*
 * Makes the wardrobe's additional rows: a disguise and a head for each better hero, heads for
 * sprites, and the portraits that are free from the start. Ids are counted up from fixed numbers
 * by position, so the order of the heroes decides which id belongs to whom.
 */
import type { ClothRow, PortraitRow } from '#data/roles/ClothConfig';
import { FunctionConst } from '#tables/FunctionConst';
import { pet } from '../pets/heroes';

export const Gain = { byItem: 1, fromStart: 2, byHero: 3, bySprite: 4 };
export const Portrait = { head: 41, frame: 42, bubble: 43 };
export const DISGUISE = 3;
export const PLAIN_BUBBLE = 1_120_000;

/**
 * Disguises, heads and `heroOfHead` all count along this list, so its order must be the same for
 * the three.
 */
const heroes = pet.filter(({ quality }) => quality >= 5);

export const disguises = heroes.map(
  ({ uId, name, quality, resourceId }, index): ClothRow => ({
    skinId: 2101 + index,
    name,
    res: resourceId,
    showType: DISGUISE,
    job: 0,
    index: heroes.length - index,
    condition: Gain.byHero,
    conParameter: `${FunctionConst.FUNCTION_YIRONG},${uId},${60 * (quality - 4)}`,
    skill: '301,302',
  }),
);

/** Only the better disguises add something. */
export const disguiseLevels = disguises.slice(1).map(({ skinId }, index) => ({
  id: skinId,
  lev: 1,
  attr: `gongJi,${60 * (index + 1)}|hpMax,${600 * (index + 1)}|baoJi,${50 * (index + 1)}`,
}));

const head = { skinType: Portrait.head, roleType: 1, job: 0 };
const fromStart = { condition: Gain.fromStart, grade: 1, getDes: '踏入仙途即可获得' };

/** The hero whose head each row shows. */
export const heroOfHead = new Map(heroes.map(({ uId }, index) => [5021 + index, uId]));

export const SPRITES = [
  { skinId: 5031, res: 3_027_001, name: '九尾灵狐', body: { species: 'fox', hide: 'blossom' } },
  { skinId: 5032, res: 3_027_002, name: '霜纹白虎', body: { species: 'tiger', hide: 'frost' } },
  { skinId: 5033, res: 3_027_003, name: '踏火麒麟', body: { species: 'qilin', hide: 'flame' } },
] as const;

/** What every role has from the start, and the heads of heroes and sprites. */
export const morePortraits: PortraitRow[] = [
  ...[1, 2, 3].flatMap(job => [
    { ...head, ...fromStart, job, skinId: 4900 + job, name: '少侠', res: 1_010_000 + 1000 * job },
    { ...head, ...fromStart, job, skinId: 4910 + job, name: '女侠', res: 2_010_000 + 1000 * job },
  ]),
  { ...fromStart, skinId: 5200, skinType: Portrait.bubble, job: 0, name: '素笺气泡', res: PLAIN_BUBBLE },
  ...heroes.map(({ name, quality, resourceId }, index) => {
    // The row names no hero by id; the link comes from `heroOfHead`.
    const gain = { condition: Gain.byHero, getDes: `结识侠客${name}后获得` };
    return { ...head, ...gain, skinId: 5021 + index, name, res: resourceId, grade: quality };
  }),
  ...SPRITES.map(({ skinId, res, name }) => {
    // With neither cost nor hero, such a head stays locked until its id is among the activated
    // ones.
    return { ...head, skinId, res, name, grade: 5, condition: Gain.bySprite, getDes: `收服${name}后获得` };
  }),
];
