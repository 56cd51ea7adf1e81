/*
 * Turns one compact list of twelve treasures into the config tables that describe them. The
 * position in the list fixes the ids of a treasure, its skill and its shard, and `treasures`
 * carries them on to the table rows, shard items and skill texts. The level rules are small
 * functions of level and quality, and `tables` samples them, so a change to a rule shows in the
 * tables without further edits. Everything is computed once, when the module loads.
 */
import type { FaBaoRow } from '#data/growth/FaBaoConfig';
import type { Material } from '#local/art/materials';
import { MATERIAL } from '../items/consumables';

/**
 * Shard ids follow this one without a gap: twelve treasures take 232401 to 232412, so no other
 * item may use them.
 */
export const TOKEN = 232400;
export const TOKEN_PRICE = 120;
export const FREE_SUMMONS = 3;
export const TOP_LEVEL = 15;

type Line = [name: string, quality: number, shape: string, material: Material, skill: string, deed: string];

/**
 * The order is part of the data. A new line belongs at the end, because inserting or moving one
 * shifts the ids after it, while `groups` names its members by fixed ids.
 */
const LINES: readonly Line[] = [
  ['青云剑', 3, 'broadsword', 'frost', '青云一线', '剑光破空而至'],
  ['紫金葫芦', 4, 'gourd', 'gold', '吞天纳地', '葫芦喷出紫焰'],
  ['镇魂铃', 5, 'ringing-bell', 'jade', '摄魂清音', '铃声直透神魂'],
  ['芭蕉扇', 3, 'fan', 'leaf', '罡风过岭', '扇起八百里罡风'],
  ['缚龙索', 3, 'whip', 'amber', '金索缠身', '金索如蛇缠上'],
  ['玄龟盾', 3, 'turtle-shell', 'water', '沧浪回潮', '盾上怒涛倒卷'],
  ['照妖镜', 4, 'shinto-shrine-mirror', 'bronze', '明镜高悬', '镜光照破虚妄'],
  ['混元伞', 4, 'umbrella', 'cinnabar', '遮天蔽日', '伞开处天昏地暗'],
  ['七宝塔', 5, 'pagoda', 'gold', '宝塔镇妖', '宝塔当头压下'],
  ['九霄琴', 5, 'lyre', 'amethyst', '弦惊九霄', '七弦化作雷音'],
  ['神农鼎', 6, 'cauldron', 'jade', '百草真火', '鼎中真火倾泻'],
  ['开天斧', 6, 'magic-axe', 'flame', '一斧开天', '斧落而清浊两分'],
];

/**
 * The order decides which attribute a level raises: levels 1 to 4 take them in turn, and level 5
 * finds none.
 */
const KEYS = ['gongJi', 'fangYu', 'hpMax', 'minJie'];
/**
 * Worth per point of quality. With quality 3, `gongJi` gains 3 * 3 * 2 = 18 at level 1 and 9 at a
 * later one.
 */
const WORTH: Readonly<Record<string, number>> = { gongJi: 3, fangYu: 2, hpMax: 30, minJie: 1 };
const QUALITIES = { 3: '灵器', 4: '宝器', 5: '仙器', 6: '神器' };

/**
 * Object keys are strings, and whole numbers among them come in ascending order, so this gives 3,
 * 4, 5, 6.
 */
export const qualities = Object.keys(QUALITIES).map(Number);
/**
 * The weights add up to 10000, so quality 6 holds 2.5 percent of the total.
 */
export const ODDS: Readonly<Record<number, number>> = { 3: 5650, 4: 3099, 5: 1001, 6: 250 };

export const treasures = LINES.map(([name, quality, shape, material, skillName, deed], index) => {
  const id = 101 + index;
  const growth = { skillId: 240001 + index, upProp: TOKEN + 1 + index, consume: 10, attKey: KEYS.join() };
  const row: FaBaoRow = { id, name, quality, resId: id, effId: id, effType: 1, ...growth };
  // `row` is kept apart from the drawing and skill words, so that the `fabao` table gets the
  // config columns alone.
  return { ...row, row, shape, material, skillName, deed };
});

export type Treasure = (typeof treasures)[number];

/** What a level adds to an attribute. */
export const gainOf = (key: string, quality: number, level: number) => WORTH[key]! * quality * (level === 1 ? 2 : 1);
/** The attribute that a level raises. Every fifth raises the skill instead. */
export const keyAt = (level: number): string | undefined => KEYS[(level - 1) % 5];
/**
 * The cost rises at every odd level: 3 for levels 1 and 2, 4 for 3 and 4, and 10 for level 15.
 */
export const costAt = (level: number) => 2 + Math.ceil(level / 2);

/**
 * Joins one pair per quality. For `gongJi` at level 1 that is `3,18|4,24|5,30|6,36`.
 */
const byQuality = (value: (quality: number) => string | number | undefined) =>
  qualities.map(quality => `${quality},${value(quality)}`).join('|');

export const groups = [
  { id: 1, name: '剑鸣铃响', fabaoId: '101,103', att: 'baoJi,100', upAtt: 50 },
  { id: 2, name: '风火相生', fabaoId: '101,102,104', att: 'gongJi,40', upAtt: 20 },
  { id: 3, name: '降妖伏魔', fabaoId: '102,107', att: 'hpMax,400', upAtt: 200 },
  { id: 4, name: '铜墙铁壁', fabaoId: '105,106,108', att: 'fangYu,30', upAtt: 15 },
  { id: 5, name: '上古遗珍', fabaoId: '109,111,112', att: 'lianJi,200', upAtt: 100 },
];
/**
 * Numbers the steps 1 to 4. The last threshold equals `TOP_LEVEL`, and a higher one could not be
 * reached.
 */
export const groupLevels = [1, 5, 10, 15].map((fabaoLv, index) => ({ lv: index + 1, fabaoLv }));

const token = { id: TOKEN, name: '引灵香', icon: 'incense_amber', quality: 5, describe: '焚香一炷，可引神兵来投。' };

export const tables = {
  fabaoBase: [
    {
      qualityText: Object.entries(QUALITIES).join('|'),
      callConsume: TOKEN,
      freeNumber: FREE_SUMMONS,
      callNumber: 5,
    },
  ],
  fabao: treasures.map(({ row }) => row),
  fabaoLv: Array.from({ length: TOP_LEVEL }, (_, index) => {
    const lv = index + 1;
    // Level 5 has no attribute, so `upAtt` is 0 and `skillLv` goes from 1 to 2. Level 15 gives 4,
    // the highest level that `skillPassive` describes.
    return { lv, cost: costAt(lv), upAtt: keyAt(lv) ? 1 : 0, skillLv: 1 + Math.floor(lv / 5) };
  }),
  fabaoAtt: KEYS.map(attKey => {
    // Level 2 stands for all later levels, since `gainOf` treats only level 1 differently.
    const [att, attUp] = [1, 2].map(level => byQuality(quality => gainOf(attKey, quality, level)));
    return { attKey, att, attUp };
  }),
  fabaoGongMing: groups,
  fabaoGongMingLv: groupLevels,
  fabaoWeight: [{ type: 1, show: byQuality(quality => ODDS[quality]) }],
  consumables: [
    token,
    ...treasures.map(({ id, upProp, name, quality, shape, material }) => {
      const words = { name: `${name}碎片`, describe: `集齐可合成神兵${name}，也可用来为它升级。` };
      return { id: upProp, ...words, icon: `${shape}_${material}`, quality, parameter: `${id}` };
    }),
  ].map(item => ({ ...MATERIAL, ...item })),
  skillPassive: treasures.flatMap(({ skillId: id, skillName, deed, quality }) =>
    [1, 2, 3, 4].map(level => {
      // Quality 3 at level 1 gives 5 * 4 = 20 percent, quality 6 at level 4 gives 50.
      return { id, level, skillName, desc: `每回合${deed}，造成${5 * (quality + level)}%攻击的伤害。` };
    }),
  ),
};
