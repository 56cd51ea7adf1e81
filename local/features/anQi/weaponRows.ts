/*
 * Builds the tables of the hidden weapons from a few short lists, and holds the constants that the
 * rules and the artwork share. Position carries meaning throughout: kinds, qualities, levels,
 * boxes and grids are numbered from 1 by their place in a list, and other code finds rows by
 * number minus one. Inserting an entry in the middle therefore renumbers ids that grids may hold.
 */
import type { Material } from '#local/art/materials';
import { MATERIAL } from '#local/features/items/consumables';

export const [MAIN_HAND, OFF_HAND] = [1, 2];
/**
 * The main hand has to come first, as Arsenal takes the fighting weapons apart in this order.
 */
export const HANDS = [MAIN_HAND, OFF_HAND];
/** The kind that merges with any quality. */
export const WILD = 7;
export const VENOM = 232301;
/**
 * Also the number of rows in anQiLv, the last of which has no cost.
 */
export const BEST_LEVEL = 30;
const GRIDS = 12;

/** The kinds from 1 on. */
export const KINDS = [
  { name: '梨花针', shape: 'striking-arrows', skeleton: 'fx_pengtong' },
  { name: '连珠弩', shape: 'crossbow', skeleton: 'fx_jishe' },
  { name: '金钱镖', shape: 'shuriken', skeleton: 'fx_jinqianbiao' },
  { name: '追魂索', shape: 'rope-dart', skeleton: 'fx_suoji' },
  { name: '吹箭', shape: 'dart', skeleton: 'fx_chuijian' },
  { name: '袖里剑', shape: 'thrown-daggers', skeleton: 'fx_xiujian' },
  { name: '无相针', shape: 'triple-needle', skeleton: 'fx_xiujian' },
];

/**
 * The place gives the quality, from 1. The first prefix names main hand weapons, the second those
 * of the off hand. The odds add up to 10,000.
 */
export const QUALITIES: readonly { text: string; prefixes: string[]; material: Material; odds: number }[] = [
  { text: '凡品', prefixes: ['精铁', '乌木'], material: 'steel', odds: 0 },
  { text: '良品', prefixes: ['青竹', '碧鳞'], material: 'leaf', odds: 5200 },
  { text: '上品', prefixes: ['寒霜', '秋水'], material: 'water', odds: 3090 },
  { text: '极品', prefixes: ['紫电', '幽昙'], material: 'amethyst', odds: 1410 },
  { text: '仙品', prefixes: ['金乌', '流火'], material: 'gold', odds: 300 },
];

const SKILL_LEVELS = [1, 2, 3, 4];
/**
 * Kinds count up from here, 230001 to 230007. The passive skills begin at 230011, so more than ten
 * kinds would run into them.
 */
const ACTIVE = 230001;
const PASSIVE = 230011;

const levelsOf = (id: number, text: (level: number) => string) =>
  SKILL_LEVELS.map(level => ({ id, level, desc: text(level) }));

export const anQiActiveSkills = KINDS.flatMap(({ name }, index) =>
  levelsOf(ACTIVE + index, level => `【${name}】每回合出手后掷出暗器，对敌人造成攻击${20 + 10 * level}%的伤害。`),
);

/**
 * Their order is the order in which qualities gain them: quality 2 has the first, quality 5 all
 * four. A sixth quality would need a fifth entry.
 */
const PASSIVES = [
  { name: '淬毒', effect: '暴击', icon: 'poison-bottle_venom' },
  { name: '无影', effect: '闪避', icon: 'dodging_frost' },
  { name: '连环', effect: '连击', icon: 'triple-scratches_flame' },
  { name: '封喉', effect: '吸血', icon: 'heart-drop_blood' },
] as const;

export const anQiPassiveSkills = PASSIVES.flatMap(({ name, effect }, index) =>
  levelsOf(PASSIVE + index, level => `【${name}】暗器上阵时，${effect}提升${level}%。`),
);

/**
 * Keyed by skill id, with the same offsets as the skill rows, so both must change together.
 */
export const skillIcons = Object.fromEntries([
  ...KINDS.map(({ shape }, index) => [ACTIVE + index, `${shape}_amber`]),
  ...PASSIVES.map(({ icon }, index) => [PASSIVE + index, icon]),
]);

/** The hand, the quality, 0, the kind: 1103. Each quality brings another passive skill. */
export const anQiType = HANDS.flatMap(type =>
  QUALITIES.flatMap(({ prefixes }, rank) =>
    KINDS.map(({ name }, kind) => ({
      id: 1000 * type + 100 * (rank + 1) + kind + 1,
      type,
      quality: rank + 1,
      subType: kind + 1,
      name: prefixes[type - 1] + name,
      activeSkills: ACTIVE + kind,
      passiveSkills: Array.from({ length: rank }, (_, index) => PASSIVE + index).join(),
      skillsUp: 3,
    })),
  ),
);

/**
 * Quality 3 gives gongJi 180, fangYu 90 and hpMax 1500. The three numbers in fightAttUp are
 * matched to these by position, so both lists keep the same order.
 */
export const anQiQuality = HANDS.flatMap(type =>
  QUALITIES.map(({ text, odds }, rank) => ({
    type,
    quality: rank + 1,
    qualityText: text,
    qualityShow: odds,
    fightAtt: `gongJi,${60 * (rank + 1)}|fangYu,${30 * (rank + 1)}|hpMax,${500 * (rank + 1)}`,
    fightAttUp: '800|600|1000',
    upAtt: 2500 * rank,
    upConsumeRise: 1000 * rank,
  })),
);

/**
 * Each row holds the cost of leaving its level: 10 at level 1, 290 at level 29. The top row has
 * none, which costAt turns into 0.
 */
export const anQiLv = Array.from({ length: BEST_LEVEL }, (_, index) => ({
  lv: index + 1,
  propstring: index + 1 < BEST_LEVEL ? `${VENOM},${10 * (index + 1)}` : '',
  upAtt: 500 + 150 * index,
}));

/** For each hand a plain box that time brings, and two better ones with a price. */
export const anQiBox = HANDS.flatMap(type =>
  [0, 100, 300].map((csm, index) => ({ box: 3 * (type - 1) + index + 1, type, quality: index + 1, csm })),
);

/**
 * Grids 1 to 6 are free, grid 7 costs 100 and grid 12 costs 600. A new role starts with just the
 * free ones.
 */
export const anQiBackpack = Array.from({ length: GRIDS }, (_, index) => ({
  gridNumber: index + 1,
  csm: Math.max(0, 100 * (index - 5)),
}));

export const venom = {
  ...MATERIAL,
  id: VENOM,
  name: '孔雀胆',
  icon: 'potion-ball_venom',
  quality: 4,
  describe: '淬于锋刃之上，可提升暗器的等级。',
};
