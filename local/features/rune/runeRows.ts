/*
 * Generates the rune rows, their items and their pictures from a short table of beasts and kinds.
 * Each kind is spread over the levels into one record, which holds the rune row together with the
 * name and icon its item needs. The order is by type, kind and level, and runeRows keeps it, which
 * the combining in rune.ts depends on.
 */
import type { FrameRequest } from '#local/art/request';
import { upTo } from '#local/samples/upTo';
import type { RuneRow } from '#modules/rune/RuneConfig';

export const FUSION = 3;
/**
 * Must stay below 10, as the level has a single digit in the id.
 */
export const TOP_LEVEL = 5;
/**
 * The second slot of a pair costs three times the first, and the price rises with the pair: slots
 * 1 and 2 cost 100 and 300, slots 7 and 8 cost 400 and 1200.
 */
export const priceOf = (slot: number) => (slot % 2 ? 100 : 300) * Math.ceil(slot / 2);

/** Each beast, and what its kinds of rune add at their first level. */
const TYPES = [
  {
    beast: '朱雀',
    material: 'flame',
    kinds: [
      ['焰', 'fire-gem', 'gongJi', 10],
      ['羽', 'feather', 'baoJi', 30],
      ['啸', 'eagle-emblem', 'lianJi', 30],
      ['血', 'fangs', 'xiXue', 30],
    ],
  },
  {
    beast: '青龙',
    material: 'jade',
    kinds: [
      ['鳞', 'dragon-spiral', 'hpMax', 100],
      ['吟', 'dragon-head', 'jiYun', 30],
    ],
  },
  {
    beast: '白虎',
    material: 'silver',
    kinds: [
      ['爪', 'triple-claws', 'minJie', 4],
      ['影', 'tiger-head', 'shanBi', 30],
    ],
  },
  {
    beast: '玄武',
    material: 'water',
    kinds: [
      ['甲', 'turtle-shell', 'fangYu', 7],
      ['渊', 'snake-spiral', 'fanJi', 30],
    ],
  },
] as const;

const LEVELS = upTo(TOP_LEVEL);

/** An id has a digit each for type, kind and level. */
const runes = TYPES.flatMap(({ beast, material, kinds }, type) =>
  kinds.flatMap(([word, shape, key, value], kind) =>
    LEVELS.map(lv => {
      // The second kind of the third type at level 4 gets id 314, propsId 254314, quality 5 and an
      // added value of 30 * 4 = 120. One level up is id + 1, which combining uses.
      const id = 100 * (type + 1) + 10 * kind + lv;
      const row: RuneRow = {
        id,
        propsId: 254000 + id,
        type: type + 1,
        quality: lv + 1,
        att: `${key},${value * lv}`,
        lv,
      };
      return { row, name: `${lv}级${beast}之${word}`, icon: `${shape}_${material}`, beast };
    }),
  ),
);

export const runeRows = new Map(runes.map(({ row }) => [row.id, row]));

export const tables = {
  fuWen: [...runeRows.values()],
  fuWenBase: [{ fusionNum: FUSION }],
  fuWenlattice: [1, 2, 3, 4, 5, 6, 7, 8].map(slot => ({ yinJicaoWei: slot, unlockCond: priceOf(slot) })),
  functionalItem: runes.map(({ row: { propsId: id, quality }, name, icon, beast }) => {
    // The id of an item is the rune's propsId, renamed above, so rune 101 appears here as 254101.
    return { id, name, icon, quality, type: 6, typeDescribe: '符文', describe: `可镶嵌于${beast}位。` };
  }),
};

export const pictures: FrameRequest[] = [
  { name: 'rune/title.png', kind: 'title', text: '符 文' },
  { name: 'rune/bg.png', kind: 'backdrop', place: 'stars', time: 'night' },
  { name: 'rune/img_item.png', kind: 'plainSlot' },
  { name: 'rune/img_add.png', kind: 'plus' },
  { name: 'rune/img_selected.png', kind: 'selection', width: 100, height: 100 },
  { name: 'rune/img_attBg.png', kind: 'row' },
  { name: 'rune/img_nameBg.png', kind: 'head' },
  ...TYPES.map(({ beast }, index): FrameRequest => {
    // Numbered from 1 like the types, so lbl1 carries the beast of type 1.
    return { name: `rune/lbl${index + 1}.png`, kind: 'caption', text: beast, height: 34 };
  }),
];
