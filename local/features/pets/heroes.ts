/*
 * Describes the heroes once and derives from that list the tables for their skills, prices,
 * levels, attributes and reward items. A hero's position in HEROES fixes his ids, and his quality
 * feeds the formulas for damage, cost and bonus. The derivation runs while the module loads, from
 * top to bottom, so pet has to stand before whatever looks up ids in it. Other modules of this
 * feature read the same rows and formulas back for their rules, so a number changed here moves
 * both the table and the rule.
 */
import type { Person } from '#local/art/people/Person';
import { WHOLE } from '#local/power';

interface Hero {
  name: string;
  woman?: boolean;
  quality: number;
  /**
   * Name of the skill, which also appears in the reward text. Its damage is worked out from
   * quality, so it is not entered here.
   */
  skill: string;
  /** Tells the damage of a level in place of "{0}". */
  desc: string;
}

/**
 * Order matters: the index becomes part of the hero, body, skill and item ids. A hero inserted in
 * the middle shifts the ids of those after him, while the fixed ids in roster.ts and recruiting.ts
 * would then mean somebody else. New heroes belong at the end.
 */
const HEROES: Hero[] = [
  { name: '陆青崖', quality: 3, skill: '断崖刀', desc: '一刀断崖，造成{0}%伤害。' },
  { name: '阮小荷', woman: true, quality: 3, skill: '荷风送药', desc: '荷香拂过，回复{0}%生命。' },
  { name: '石敢为', quality: 3, skill: '铁臂横拦', desc: '以身为盾，反震{0}%伤害。' },
  { name: '顾长风', quality: 4, skill: '长风破浪', desc: '枪出如龙，造成{0}%伤害。' },
  { name: '沈听雪', woman: true, quality: 4, skill: '听雪落梅', desc: '雪落无声，造成{0}%伤害并减缓敌人。' },
  { name: '裴夜行', quality: 4, skill: '夜雨寒针', desc: '暗器如雨，造成{0}%伤害并使其中毒。' },
  { name: '苏挽月', woman: true, quality: 5, skill: '挽月弓', desc: '弓开如月，造成{0}%伤害，必定命中。' },
  { name: '楚云狂', quality: 5, skill: '醉里挑灯', desc: '三分醉意，七分剑气，造成{0}%伤害。' },
  { name: '洛清徽', woman: true, quality: 5, skill: '清徽一曲', desc: '琴音入魂，造成{0}%伤害并使其眩晕。' },
  { name: '谢临渊', quality: 6, skill: '临渊一剑', desc: '身后已是深渊，一剑造成{0}%伤害。' },
  { name: '花弄影', woman: true, quality: 6, skill: '弄影十三式', desc: '影随花动，连出数剑，共造成{0}%伤害。' },
  { name: '白无尘', quality: 7, skill: '一念无尘', desc: '一念起而万法灭，造成{0}%伤害，无视防御。' },
];

/**
 * Keyed by the exact name in HEROES. A name without an entry spreads nothing, so that body would
 * carry only the woman flag.
 */
const LOOKS: Record<string, Partial<Person>> = {
  陆青崖: { garb: 'tunic', cloth: 'leaf', trim: 'wood', weapon: 'sabre', hair: 'brown' },
  阮小荷: { garb: 'tunic', cloth: 'jade', trim: 'blossom', weapon: 'fan', hairdo: 'buns' },
  石敢为: { garb: 'armour', cloth: 'wood', trim: 'stone', weapon: 'hammer', face: 'beard' },
  顾长风: { garb: 'armour', cloth: 'silver', trim: 'steel', weapon: 'spear', headgear: 'helmet' },
  沈听雪: { garb: 'robe', cloth: 'silver', trim: 'blood', weapon: 'sword', hair: 'white' },
  裴夜行: { garb: 'tunic', cloth: 'shadow', trim: 'iron', weapon: 'sabre', face: 'mask' },
  苏挽月: { garb: 'armour', cloth: 'indigo', trim: 'silver', weapon: 'bow', back: 'cape' },
  楚云狂: { garb: 'robe', cloth: 'amber', trim: 'wood', weapon: 'sword', headgear: 'hat' },
  洛清徽: { garb: 'robe', cloth: 'amethyst', trim: 'paper', weapon: 'lute', hairdo: 'topknot' },
  谢临渊: { garb: 'tunic', cloth: 'ink', trim: 'gold', weapon: 'sword', back: 'cape', hair: 'white' },
  花弄影: { garb: 'tunic', cloth: 'blossom', trim: 'blood', weapon: 'sword', headgear: 'flower' },
  白无尘: { garb: 'robe', cloth: 'paper', trim: 'gold', weapon: 'fan', back: 'halo', hair: 'white' },
};

const FIRST_ID = 101;
const FIRST_SKILL = 5001;
/**
 * Items run parallel to the heroes: hero 104 is item 241004. The item row keeps the hero's id as a
 * string in parameter, which is how a granted item finds its hero again.
 */
const FIRST_ITEM = 241_001;

const SKILL_LEVELS = 10;
const LEVELS = 100;
/**
 * Ten levels share one skill level: levels 1 to 10 have skill level 1, level 11 reaches 2, and
 * level 100 reaches 10. Changing either constant needs a whole quotient, or the skill levels in
 * petLv no longer match the rows of the skill table.
 */
const LEVELS_PER_SKILL_LEVEL = LEVELS / SKILL_LEVELS;

/** The heroes. The client calls them pets. */
export const pet = HEROES.map(({ name, woman, quality }, index) => {
  const skillId = FIRST_SKILL + index;
  // Men and women have separate ranges, but the index runs on across both. The second hero, a
  // woman, gets 2201001, and the third, a man, gets 1201002.
  const resourceId = (woman ? 2_201_000 : 1_201_000) + index;
  return { uId: FIRST_ID + index, name, quality, resourceId, skillId, skillIds: `${skillId}` };
});

/**
 * Looks by resourceId. The lookup into pet by the same index holds because pet maps HEROES one to
 * one.
 */
export const bodies = Object.fromEntries(
  HEROES.map(({ name, woman = false }, index) => [pet[index]!.resourceId, { ...LOOKS[name], woman }]),
);

/** Each hero has a skill that grows with him. */
const skill = HEROES.flatMap(({ skill: name, desc, quality }, index) =>
  Array.from({ length: SKILL_LEVELS }, (_, step) => ({
    id: FIRST_SKILL + index,
    level: step + 1,
    name,
    desc: desc.replace('{0}', `${60 + 20 * quality + 10 * step}`),
    icon: FIRST_SKILL + index,
    skillType: 1,
    target: 1,
    castCondition: 1,
    castType: 1,
    range: 3,
    number: 1,
    cd: 2000,
    gcd: 1000,
    gcdGroup: 1,
  })),
);

/**
 * The weights add up to 100, so each reads as a percentage: quality 7 comes up once in 100 picks
 * on average. A pick whose quality has no hero left to deal is repeated, which shifts this
 * slightly.
 */
export const QUALITIES = [
  { quality: 3, qualityName: '江湖', weight: 55 },
  { quality: 4, qualityName: '名门', weight: 30 },
  { quality: 5, qualityName: '宗师', weight: 11 },
  { quality: 6, qualityName: '绝世', weight: 3 },
  { quality: 7, qualityName: '天人', weight: 1 },
];
/**
 * Gives 110 and 111 for quality 6 and 112 for quality 7. petCall joins them with "|", and
 * recruiting splits them again to check a chosen target.
 */
const idsOf = (wanted: number) => pet.filter(({ quality }) => quality === wanted).map(({ uId }) => uId);

/**
 * There must be at least as many keys as a hero has places for extras, at present eight, because
 * no two extras of a hero share a key and a roll needs one that is still free.
 */
export const EXTRA_ATTRIBUTES = ['gongJiPer', 'fangYuPer', 'hpMaxPer', 'baoJi', 'lianJi', 'shanBi', 'fanJi', 'xiXue'];
const EXTRA_GROWTH = 2000;

/**
 * Growth is linear, not compound: each level adds the same part of the level 1 value. At level 1
 * that value is 50 for quality 3 and 250 for quality 7.
 */
export const extraValue = (quality: number, level: number) =>
  (50 * (quality - 2) * (WHOLE + EXTRA_GROWTH * (level - 1))) / WHOLE;

/** What a hero adds to the role, wherever he stands. */
export function baseAttributes(quality: number, level: number, star: number) {
  // A hero of quality 6 at level 25 with 7 stars gives 40 + 70 + 48 = 158. One star is worth five
  // levels.
  const share = 10 * (quality - 2) + 10 * star + 2 * (level - 1);
  return { gongJiPer: share, fangYuPer: share, hpMaxPer: share };
}

/** How many cards are dealt, and after how many the two guarantees bring a hero of their quality. */
export const CALL = { cards: 3, untilTarget: 3, untilGuarantee: 20, quality: 6 };

/**
 * The price grows with the square: 1 for quality 3, 4 for quality 4, and 25 for quality 7. The
 * same function fills callConsume and charges the player, so the two agree.
 */
export const callCost = (quality: number) => `230103,${(quality - 2) ** 2}`;

/** The item that stands for a hero among rewards. */
export const itemOf = (tid: number) => FIRST_ITEM + tid - FIRST_ID;

/**
 * One row per hero, where the skill table has one per skill level. Range, number and both
 * cooldowns repeat the values given there.
 */
const skillGuaJi = pet.map(({ skillId: id }) => {
  return { id, odds: 10000, castType: 1, range: 3, number: 1, cd: 2000, gcd: 1000 };
});

/**
 * returnPer is a share of WHOLE and applies when a hero is released. extAttrMax caps the level of
 * an extra attribute, and resetExtAttrStar is the star a hero needs before a reroll.
 */
export const petBase = [
  { resetExtAttrStar: 1, returnPer: 8000, extAttrMax: 10, xlConsume: '230205,1', lockConsume: '240004,20' },
];

/** What it takes to win them. */
export const petCall = [
  {
    callConsume: QUALITIES.map(({ quality }) => `${quality},${callCost(quality)}`).join('|'),
    petGuarantee: idsOf(6).join('|'),
    petGuarantee2: idsOf(7).join('|'),
    refreshConsume: '230103,1',
    refreshGuarantee: `${CALL.untilTarget}|${CALL.quality}`,
    petRefresh: QUALITIES.map(({ quality, weight }) => `${quality},${weight}`).join('|'),
    adRefreshNumber: 3,
  },
];

/**
 * fightAtt relies on each key and value pair turning into "key,value" when joined. Quality 3 at
 * level 1 without stars yields "gongJiPer,10|fangYuPer,10|hpMaxPer,10".
 */
export const petAtt = QUALITIES.map(({ quality, qualityName }) => ({
  quality,
  qualityName,
  upConsumeRise: 2500 * (quality - 3),
  releaseReturn: `230203,${2 * quality}`,
  resettingConsume: 50 * (quality - 2),
  assistSkill: 1000 + 500 * (quality - 3),
  assistExtraAtt: 3000,
  fightAtt: Object.entries(baseAttributes(quality, 1, 0)).join('|'),
}));

/** What each level takes. */
export const petLv = Array.from({ length: LEVELS }, (_, index) => ({
  star: index + 1,
  propstring: index + 1 < LEVELS ? `230203,${4 + 4 * Math.floor(index / 5)}` : '',
  skillLv: 1 + Math.floor(index / LEVELS_PER_SKILL_LEVEL),
}));

/**
 * Lists the level 1 value by quality, "3,50|4,100|5,150|6,200|7,250", the same for every key.
 * extraAttUp carries the growth that extraValue applies.
 */
const petExtraAtt = EXTRA_ATTRIBUTES.map(extraAttKey => ({
  extraAttKey,
  extraAtt: QUALITIES.map(({ quality }) => `${quality},${extraValue(quality, 1)}`).join('|'),
  extraAttUp: EXTRA_GROWTH,
}));

/** Closed cells for heroes. */
const petBackpack = Array.from({ length: 50 }, (_, index) => ({ gridNumber: 51 + index, unlockPrice: 20 }));

/** Heroes as rewards. */
export const virtualItem = HEROES.map(({ name, quality, desc, skill: art }, index) => ({
  id: FIRST_ITEM + index,
  name,
  quality,
  order: quality,
  icon: 'tied-scroll_paper',
  type: 17,
  typeDescribe: '侠客',
  parameter: `${pet[index]!.uId}`,
  describe: `愿与你同行的侠客，擅使${art}：${desc.replace('{0}', `${60 + 20 * quality}`)}`,
}));

export const tables = {
  pet,
  skill,
  skillGuaJi,
  petBase,
  petCall,
  petAtt,
  petLv,
  petExtraAtt,
  petBackpack,
  virtualItem,
};
