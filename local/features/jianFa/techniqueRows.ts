/*
 * Builds the rows, items and pictures of the techniques from a few short lists. The place of an
 * entry in its list decides its ids, quality, effect and picture, so reordering a list renumbers
 * what roles have already learned. The manuals come first and feed the tables and the artwork,
 * while the step formulas serve both the tables and the calculations in jianFa.ts, which keeps
 * what the client shows equal to what the role gets.
 */
import type { ManualRow } from '#data/growth/GongFaConfig';
import type { Body } from '#local/art/index';
import type { Material } from '#local/art/materials';
import type { Artwork, FrameRequest } from '#local/art/request';
import { sizeOf } from '#local/samples/looks';
import { stripOf } from '#local/samples/strips';
import { upTo } from '#local/samples/upTo';
import { levelDigits, stageDigits } from '#modules/jianFa/view/ui/jianFaDigits';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';

export const STAGES = 6;
export const LEVELS = 3;
export const POWDER = 232430;
export const TEA = 230205;
export const INSIGHT = 232435;
/** The progress that each material brings. */
export const GAINS = new Map([
  [POWDER, 3],
  [TEA, 10],
]);

/**
 * Each last entry holds the names of the manuals, parted by single spaces. There must be no more
 * of them than there are scrolls, since the step also picks the scroll.
 */
const FAMILIES: readonly [name: string, material: Material, shape: string, manuals: string][] = [
  ['太乙诀', 'gold', 'yin-yang', '抱元 守一 分光 归真'],
  ['青木诀', 'leaf', 'bamboo', '抽枝 缠藤 落英 长春'],
  ['玄冰诀', 'frost', 'snowflake-2', '凝霜 飞雪 寒江 冰魄'],
  ['离火诀', 'flame', 'fire-gem', '星火 燎原 焚天 涅槃'],
  ['惊雷诀', 'thunder', 'lightning-helix', '引雷 奔电 霹雳 天劫'],
  ['流云诀', 'jade', 'cloud', '起势 行云 逐风 凌霄'],
];
const MOVES = ['sword-slice', 'sword-spin', 'sword-array', 'winged-sword'];
/**
 * Runs parallel to EFFECT_KEYS and to FAMILIES: the same index gives a family its effect's label
 * and the attribute that it raises.
 */
const EFFECTS = ['暴击', '连击', '闪避', '反击', '吸血', '击晕'];
const EFFECT_KEYS = ['baoJi', 'lianJi', 'shanBi', 'fanJi', 'xiXue', 'jiYun'];

/** One kind for each quality of manual. */
export const scrolls = ['残卷', '抄本', '真本', '孤本'].map((name, index) => {
  const icon = `tied-scroll_${['leaf', 'water', 'amethyst', 'gold'][index]}`;
  // The four ids run from 232431 to 232434 and fill the gap between POWDER and INSIGHT. A fifth
  // scroll would take the id of INSIGHT.
  return { id: POWDER + 1 + index, name: `功法${name}`, icon, quality: 2 + index, describe: '学习同品质的功法所用。' };
});

export const manuals = FAMILIES.flatMap(([name, material, , names], family) =>
  names.split(' ').map((name2, step) => {
    // The tens digit is the family and the ones digit the step, both counted from 1: the second
    // manual of the sixth family is 62. It costs scroll 232432 and has quality 3.
    const [id, { id: scroll, quality }] = [10 * (family + 1) + step + 1, scrolls[step]!];
    const gain = { propCsm: `${scroll},1`, skillId: 240100 + id, attUp: 25 * (step + 1) };
    const row: ManualRow = { id, type: family + 1, name, name2, quality, ...gain };
    // attUp counts hundredths of a percent, so the 50 of a second manual reads as 0.5%.
    const desc = `运转${name}第${step + 1}式，${EFFECTS[family]}提升${gain.attUp / 100}%。`;
    return { row, desc, effectKey: EFFECT_KEYS[family]!, picture: { shape: MOVES[step], material } };
  }),
);

/**
 * Counts the levels gained over all stages: stage 2 level 1 is step 4, and stage 6 level 3 is step
 * 18. The lower bound of 0 keeps an untrained line at step 0 instead of -3.
 */
export const stepsOf = (stage: number, level: number) => LEVELS * Math.max(0, stage - 1) + level;
export const attributesAt = (steps: number) => `gongJi,${9 * steps}|fangYu,${6 * steps}|hpMax,${90 * steps}`;
/**
 * Takes the stage that is being left: going from stage 1 to stage 2 costs two of INSIGHT, from 5
 * to 6 ten.
 */
export const breakthroughCost = (stage: number) => `${INSIGHT},${2 * stage}`;

const items = [
  { id: POWDER, name: '凝气散', icon: 'powder_jade', quality: 2, describe: '练武时服用，可增长少许熟练度。' },
  { id: INSIGHT, name: '顿悟石', icon: 'rune-stone_light', quality: 5, describe: '功法突破所需。' },
  ...scrolls,
];

/**
 * The resourceId ties the monster to its body in the artwork and to its row in clothHeight, so all
 * three have to use the same one.
 */
const DUMMY = { id: 610001, resourceId: 3610001, name: '木人', level: 1, type: 1, speed: 600, skillId2: '6001' };
const WOODEN: Body = { woman: false, skin: 'wood', garb: 'tunic', cloth: 'wood', trim: 'bronze', weapon: 'staff' };
const GROUND = 308001;

/**
 * TEA gets no consumables row here, though it is among the supplies. The figure that goes with
 * each other item there is its quality cubed: 8 for POWDER, 125 for INSIGHT.
 */
export const tables = {
  gongFaBase: manuals.map(({ row }) => row),
  gongFaUpCsm: [...GAINS.keys()].map(prop => ({ prop })),
  gongFaLvUp: upTo(STAGES).flatMap(step =>
    upTo(LEVELS).map(level => ({ id: stepsOf(step, level), step, level, att: attributesAt(stepsOf(step, level)) })),
  ),
  gongFaClassUp: upTo(STAGES).map(step => ({ step, prop: breakthroughCost(step) })),
  skillPassive: manuals.map(({ row, desc }) => ({ id: row.skillId, level: 1, skillName: row.name2, desc })),
  consumables: items.map(item => ({ ...MATERIAL, ...item })),
  monster: [{ ...DUMMY, attribute: 'gongJi,1|fangYu,1|hpMax,100' }],
  clothHeight: [sizeOf(DUMMY.resourceId, WOODEN)],
  map: [{ id: GROUND, name: '演武场', resourceId: GROUND, gridMap: 0, type: 4, subType: 0 }],
  ...supplies([[TEA, 20], ...items.map(({ id, quality }) => [id, quality ** 3] as const)]),
};

/**
 * Family pictures are named by the manual type, and manual pictures by the row id, so they follow
 * the numbering above.
 */
export const artwork: Artwork = {
  bodies: { [DUMMY.resourceId]: WOODEN },
  pictures: [
    { name: 'jianFa/img_title.png', kind: 'title', text: '功 法' },
    { name: 'jianFa/img_skillBg.png', kind: 'plainSlot' },
    { name: 'jianFa/img_select.png', kind: 'selection' },
    { name: 'jianFa/img_sxz.png', kind: 'jadeRibbon', text: '生效中', width: 68, height: 26 },
    { name: 'jianFa/img_d1.png', kind: 'dark' },
    { name: 'jianFa/img_d2.png', kind: 'amount' },
    { name: 'jianFa/img_d3.png', kind: 'halo' },
    { name: 'jianFa/img_hd.png', kind: 'card' },
    { name: 'jianFa/img_jdBg.png', kind: 'bar' },
    { name: 'jianFa/img_jd.png', kind: 'goldFill', width: 538 },
    stripOf(stageDigits, 'amberDigits'),
    stripOf(levelDigits, 'amberDigits'),
    ...FAMILIES.map(([, material, shape], index): FrameRequest => {
      return { name: `jianFa/${index + 1}.png`, kind: 'emblem', shape, material };
    }),
    ...manuals.map(({ row, picture }): FrameRequest => {
      return { name: `res/icon/gongFa/img_${row.id}.png`, kind: 'tile', ...picture };
    }),
    { name: `res/map/${GROUND}/${GROUND}.jpg`, kind: 'backdrop', place: 'hall', time: 'day', width: 602, height: 330 },
  ],
};
