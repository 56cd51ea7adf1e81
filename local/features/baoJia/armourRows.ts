/*
 * Computes the rows for armour pieces, materials, levels and suits from a few short lists, so that
 * the odds, the forge and the bonuses work on the same numbers. Position in a list carries
 * meaning: the index in METALS becomes the quality and the end of an id, that in SLOTS the
 * subtype, that in SUITS the suit's type and part of its skill id. Reordering a list therefore
 * renumbers rows.
 */
import type { Material } from '#local/art/materials';
import { MATERIAL } from '#local/features/items/consumables';

export const ARMOUR_PIECE = 9;
/** The type of the consumables that hold such a piece. */
export const BOX_TYPE = 7;
export const [FORGE_ITEM, COMPREHENSION_ITEM, BOX] = [232311, 232312, 232313];
/**
 * The price of armour n stands at index n - 1, and the length of the list is the highest armour
 * id. The first costs nothing because each role starts with it unlocked.
 */
export const PRICES = [0, 2000, 8000];
export const BEST_LEVEL = 40;

/** By quality. */
export const METALS: readonly Material[] = [
  'iron',
  'leaf',
  'water',
  'amethyst',
  'flame',
  'blood',
  'gold',
  'jade',
  'blossom',
];

/**
 * Index 4, the belt, gets subtype 5 and, crossed with the nine metals, the ids 19501 to 19509.
 */
const SLOTS = [
  { name: '战盔', shape: 'samurai-helmet' },
  { name: '肩甲', shape: 'spiked-shoulder-armor' },
  { name: '胸铠', shape: 'breastplate' },
  { name: '臂甲', shape: 'gauntlet' },
  { name: '腰甲', shape: 'belt-armor' },
  { name: '胫甲', shape: 'greaves' },
];

/** 19, the slot, 0, the quality: 19305. Attributes and suit come with the forging. */
export const equip = SLOTS.flatMap(({ name, shape }, slot) =>
  METALS.map((metal, rank) => ({
    id: 19_000 + 100 * (slot + 1) + rank + 1,
    name,
    describe: '千锤百炼而成的宝甲部件。',
    typeDescribe: '宝甲',
    icon: `${shape}_${metal}`,
    quality: rank + 1,
    effect: Math.max(0, rank - 4),
    type: ARMOUR_PIECE,
    subType: slot + 1,
  })),
);

export const consumables = [
  {
    ...MATERIAL,
    id: FORGE_ITEM,
    name: '锻甲石',
    icon: 'stone-block_flame',
    quality: 4,
    describe: '每次锻打消耗一块，可得一件宝甲部件。',
  },
  {
    ...MATERIAL,
    id: COMPREHENSION_ITEM,
    name: '锻锤精魄',
    icon: 'hammer-drop_thunder',
    quality: 5,
    describe: '名匠遗留的一缕精魄，可提升锻锤等级，锻出更高品质的宝甲。',
  },
  {
    ...MATERIAL,
    id: BOX,
    type: BOX_TYPE,
    typeDescribe: '宝箱',
    batch: 3,
    name: '宝甲匣',
    icon: 'armor-upgrade_gold',
    quality: 5,
    describe: '开启后获得一件宝甲部件。',
  },
];

export const baojiaBase = {
  price: PRICES.join(),
  name: '青鳞甲,紫霄甲,金乌甲',
  refineProp: FORGE_ITEM,
  qualityProp: COMPREHENSION_ITEM,
  autoRefineCond: 25,
};

/**
 * Level 3 gives 750 to each of the three attributes and asks 180 experience for the step to level
 * 4. The cost in the last row is not spent, since gainExp stops at BEST_LEVEL.
 */
export const baojiaUp = Array.from({ length: BEST_LEVEL }, (_, index) => ({
  level: index + 1,
  stoneUpExp: 100 + 40 * index,
  attUp: ['gongJi', 'fangYu', 'hpMax'].map(key => `${key},${250 * (index + 1)}`).join('|'),
}));

/**
 * The largest batch that one request may forge from a given level on: 2 at levels 3 to 9, 5 from
 * level 10.
 */
export const baojiaZiDong = [
  { level: 1, csoNum: 1 },
  { level: 3, csoNum: 2 },
  { level: 10, csoNum: 5 },
];

/** What two, four and six pieces of each suit raise. */
const SUITS: Readonly<Record<string, readonly (readonly [key: string, name: string])[]>> = {
  青龙: [
    ['lianJi', '连击'],
    ['kFanJi', '抗反击'],
    ['gongJiPer', '攻击'],
  ],
  白虎: [
    ['baoJi', '暴击'],
    ['kShanBi', '抗闪避'],
    ['xiXue', '吸血'],
  ],
  玄武: [
    ['fanJi', '反击'],
    ['kBaoJi', '抗暴击'],
    ['hpMaxPer', '生命'],
  ],
};
export const SUIT_COUNT = Object.keys(SUITS).length;
/** What a tier gives for each quality of its pieces. */
export const TIER_STEP = 50;

/**
 * The third tier of the second suit becomes type 2, six pieces, skill 230113.
 */
export const baojiaSuit = Object.entries(SUITS).flatMap(([text, tiers], suit) =>
  tiers.map(([key, name], tier) => ({
    type: suit + 1,
    text,
    num: 2 * (tier + 1),
    skill: 230101 + 10 * suit + tier,
    key,
    name,
  })),
);

export const skillPassive = baojiaSuit.flatMap(({ skill, text, name }) =>
  METALS.map((_, rank) => ({
    id: skill,
    level: rank + 1,
    skillName: `${text}之力`,
    desc: `${text}之力加身，${name}提升${(TIER_STEP * (rank + 1)) / 100}%`,
  })),
);
