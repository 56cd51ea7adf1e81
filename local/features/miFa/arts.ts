/*
 * Holds the numbers and rows of the arts as plain data, from which the tables for the client are
 * assembled at the end. Arts, stages, levels and seals are generated in order of their ids,
 * counted from 1, and other code finds a row at index id - 1. Reordering or removing an entry
 * therefore changes what stored ids mean.
 */
import type { MiFaRow } from '#data/skills/MiFaConfig';
import type { Material } from '#local/art/materials';
import { attributesOf } from '#local/itemRows';
import { type Attributes, amountsOf } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { MATERIAL } from '../items/consumables';

export const TOKEN = 232500;
export const TOKEN_PRICE = 150;
export const INSIGHT = 232501;
export const RESET_PRICE = 50;
export const ADS = 3;
/**
 * Every 30th draw is taken from the arts of quality 5 alone.
 */
export const GUARANTEE = { every: 30, quality: 5 };
/**
 * Shares of 10000 by quality. A draw splits each share evenly among the arts of that quality.
 */
export const ODDS: Readonly<Record<number, number>> = { 3: 6000, 4: 3000, 5: 750, 6: 250 };
/** The level at which each slot for a seal opens, and by quality how many an art has. */
export const SEAL_LEVELS = [5, 15];
export const SEAL_SLOTS: Readonly<Record<number, number>> = { 3: 1, 4: 1, 5: 2, 6: 2 };

const FIRST_FRAGMENT = 232510;
const FIRST_SEAL = 232550;
const LEVELS_PER_STAGE = 5;
const QUALITIES = { 3: '黄阶', 4: '玄阶', 5: '地阶', 6: '天阶' };

/**
 * The position gives the type number, from 1, and the order must match the lines of NAMES. The
 * first character of a name also goes into the names of the seals.
 */
export const TYPES = [
  { name: '拳法', shape: 'fist', deed: '拳劲透体而出', attribute: 'gongJi' },
  { name: '剑法', shape: 'broadsword', deed: '剑气纵横交错', attribute: 'baoJi' },
  { name: '身法', shape: 'wingfoot', deed: '欺身而进，连环出手', attribute: 'shanBi' },
  { name: '心法', shape: 'meditation', deed: '真元自丹田涌出', attribute: 'fangYu' },
];

/** By type, from the commonest to the rarest. */
const NAMES = [
  '伏虎拳 通臂拳 碎星掌 惊涛掌 大力金刚 翻天印',
  '清风剑 追魂剑 落英剑诀 两仪剑 一剑开天 万剑归宗',
  '草上飞 燕回翔 踏雪无痕 移形换影 缩地成寸 咫尺天涯',
  '吐纳术 龟息功 紫霞真气 冰心诀 法天象地 太上忘情',
];
/**
 * Quality by place in a line of NAMES. Each line needs exactly this many names, because the ids
 * are counted with this length.
 */
const RARITIES = [3, 3, 4, 4, 5, 6];
/** The arts that have the skills which break a boss open. */
export const FINISHERS: Readonly<Record<string, number>> = { 一剑开天: 9004, 法天象地: 9008 };

export const mifa = NAMES.flatMap((names, kind) =>
  names.split(' ').map((name, place): MiFaRow => {
    // The fifth sword art has kind 1 and place 4, so its id is 6 * 1 + 4 + 1 = 11.
    const id = RARITIES.length * kind + place + 1;
    const skillId = FINISHERS[name] ?? 250000 + id;
    return { id, type: kind + 1, quality: RARITIES[place]!, name, resId: id, upPropCsm: FIRST_FRAGMENT + id, skillId };
  }),
);

/**
 * The fragments are the price of leaving a stage, and lvMax is the highest level within it: stage
 * 2 allows level 10, and 5 fragments lead on to stage 3.
 */
export const stages = [3, 5, 8, 12, 20].map((debrisCsm, index) => {
  return { order: index + 1, lvMax: LEVELS_PER_STAGE * (index + 1), skillLv: index + 1, debrisCsm };
});

export const levels = Array.from({ length: LEVELS_PER_STAGE * stages.length }, (_, index) => {
  // The costs lead from this level to the next, while the attributes are the total at this level.
  // Going from level 3 to 4 takes 6 INSIGHT and 1500 coins.
  const lv = index + 1;
  const att = `gongJi,${3 * lv}|fangYu,${2 * lv}|hpMax,${30 * lv}`;
  return { lv, PropCsm: `${INSIGHT},${2 * lv}`, moneyCsm: `${ClientConst.COIN},${500 * lv}`, att };
});

/** Three qualities for each type. Three of one fuse into the next. */
export const seals = TYPES.flatMap(({ name, attribute }, kind) =>
  [3, 4, 5].map((quality, step) => {
    // The three qualities of a type have consecutive ids, such as 4, 5 and 6 for swords. Fusion
    // relies on this when it takes the seal with the id just below.
    const id = 3 * kind + step + 1;
    const att = `${attribute},${20 * (step + 1)}|hpMax,${100 * (step + 1)}`;
    return { id, type: kind + 1, propsId: FIRST_SEAL + id, quality, att, name: `${'下中上'[step]}品${name[0]}印` };
  }),
);

export const sets = [
  { id: 1, name: '初入江湖', arts: [1, 7, 13], att: 'hpMax,300', upAtt: 150 },
  { id: 2, name: '刚柔并济', arts: [3, 9, 21], att: 'gongJi,30', upAtt: 15 },
  { id: 3, name: '来去如风', arts: [13, 15], att: 'minJie,10', upAtt: 5 },
  { id: 4, name: '内外兼修', arts: [2, 20, 22], att: 'fangYu,20', upAtt: 10 },
  { id: 5, name: '惊世绝学', arts: [6, 12, 24], att: 'baoJi,200', upAtt: 100 },
];
/**
 * The row of the level already reached sets the stage that the arts need for the next one, and
 * levels 0 and 1 both read the first row.
 */
export const setLevels = stages.map(({ order }) => ({ lv: order, miFaLv: order }));

/**
 * The text may be undefined, as for an empty seal slot or a level without a row.
 */
export const amountsIn = (text = ''): Attributes => amountsOf(attributesOf(text));

/** What an art's skill does at a stage, as markup. */
export function skillText({ name, type, quality }: MiFaRow, stage: number): string {
  // Quality 5 at stage 3 gives 100 + 50 + 60 = 210%.
  const damage = `<font color="#2c925b">${100 + 10 * quality + 20 * stage}%</font>`;
  return `【${name}】${TYPES[type - 1]!.deed}，对敌人造成${damage}攻击的伤害。`;
}

/** By quality. */
export const MATERIALS: Readonly<Record<number, Material>> = { 3: 'frost', 4: 'amethyst', 5: 'amber', 6: 'cinnabar' };

/**
 * Pairs are joined with commas and rows with bars, so SEAL_SLOTS becomes 3,1|4,1|5,2|6,2 and the
 * unlock levels become 1,5|2,15.
 */
export const tables = {
  mifaBase: [
    {
      yinJicaoWei: Object.entries(SEAL_SLOTS).join('|'),
      unlockCond: SEAL_LEVELS.map((level, index) => [index + 1, level]).join('|'),
      qualityText: Object.entries(QUALITIES).join('|'),
      resetCsm: RESET_PRICE,
      callCsm: `${TOKEN},1`,
      goodsId: TOKEN,
      adFreeNumber: ADS,
      quality: GUARANTEE.quality,
      callOddsShow: Object.entries(ODDS).join('|'),
    },
  ],
  mifa,
  mifaLv: levels,
  mifaClass: stages,
  mifalattice: TYPES.map(({ name }, index) => ({ latticeType: index + 1, text: name })),
  mifaYinJi: seals,
  mifaTujian: sets.map(({ arts, ...row }) => row),
  mifaTujianLv: setLevels,
  consumables: [
    { id: TOKEN, name: '推演玉简', icon: 'tied-scroll_jade', quality: 5, describe: '以神识探入，可推演出一门武技。' },
    {
      id: INSIGHT,
      name: '武学心得',
      icon: 'scroll-quill_amber',
      quality: 3,
      describe: '前人的练功笔记，用于提升武技等级。',
    },
    ...mifa.map(({ upPropCsm: id, name, quality }) => {
      // The id here is the item id of the fragment, taken from upPropCsm, and not the id of the
      // art.
      return {
        id,
        name: `${name}残页`,
        icon: `folded-paper_${MATERIALS[quality]}`,
        quality,
        describe: `用于突破${name}。`,
      };
    }),
    ...seals.map(({ id, propsId, type, name, quality }) => {
      const icon = `${TYPES[type - 1]!.shape}_${MATERIALS[quality]}`;
      // The item id differs from the seal's own id, so the parameter carries the latter.
      return { id: propsId, name, icon, quality, parameter: `${id}`, describe: '铭刻在武技上的印记。' };
    }),
  ].map(item => ({ ...MATERIAL, ...item })),
};
