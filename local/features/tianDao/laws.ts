/*
 * Defines the laws in three types and derives the table rows from the same numbers that the rolls
 * use. RINGS is the source of the sub-types and the possible attribute keys, while rangeOf sets
 * the values for a key, a type and a quality. Changing a cost, a weight or an opening here
 * therefore changes both the rule and its table row.
 */
import { MATERIAL } from '../items/consumables';

export const CRYSTAL = 232580;
export const LOCK = 232581;
export const COST = `${CRYSTAL},5`;
export const LOCK_COST = `${LOCK},1`;
/**
 * Weights by quality that add up to 10000, so quality 1 comes in 35% of the rolls and quality 6 in
 * 1.25%.
 */
export const ODDS: Readonly<Record<number, number>> = { 1: 3500, 2: 3000, 3: 2000, 4: 1000, 5: 375, 6: 125 };
/** The comprehensions after which each slot opens. */
export const OPENINGS = [0, 2, 4, 6];

const BASE_KEYS = ['gongJi', 'fangYu', 'minJie'];
const RATES = ['baoJi', 'lianJi', 'shanBi', 'fanJi'];

/** The three types. Each has the rates of the one before it, and some more. */
export const RINGS = [
  { name: '五行', laws: ['金', '木', '水', '火', '土'], added: RATES },
  { name: '四象', laws: ['青龙', '白虎', '朱雀', '玄武'], added: ['jiYun', 'xiXue'] },
  { name: '源初', laws: ['天', '地', '人'], added: ['kBaoJi', 'kLianJi', 'kJiYun'] },
].map((ring, index, all) => ({
  ...ring,
  type: index + 1,
  rates: all.slice(0, index + 1).flatMap(({ added }) => added),
}));

/**
 * A sub-type is the type in hundreds plus the place counted from 1, so 青龙 is 201.
 */
export const laws = RINGS.flatMap(({ type, laws: signs }) =>
  signs.map((sign, place) => ({
    type,
    subType: 100 * type + place + 1,
    sign,
    name: `${sign}${sign.length > 1 ? '' : '之'}法则`,
  })),
);

export const keysOf = (type: number) => [...BASE_KEYS, ...RINGS[type - 1]!.rates];

/**
 * The ranges of neighbouring qualities don't overlap. For gongJi in type 1 the step is 4 * 2 = 8,
 * so quality 4 runs from 28 to 32 and quality 5 from 36 to 40.
 */
export function rangeOf(key: string, type: number, quality: number): [least: number, most: number] {
  const step = (BASE_KEYS.includes(key) ? 4 : 10) * (type + 1);
  return [step * quality - step / 2, step * quality];
}

export const tables = {
  TiandaoBase: [{ propCsm: COST, lockPropCsm: LOCK_COST, quality: 4, showWeight: Object.entries(ODDS).join('|') }],
  TiandaoType: laws.map(({ sign, ...row }) => {
    return { ...row, num: OPENINGS.length, attUnlock: OPENINGS.map((count, place) => [place + 1, count]).join('|') };
  }),
  TiandaoAtt: RINGS.flatMap(({ type, rates }) =>
    Object.keys(ODDS)
      .map(Number)
      .map(quality => {
        // The first key can stand for its whole group, since rangeOf looks only at whether a key
        // is in BASE_KEYS.
        const [att1, att2] = [BASE_KEYS, rates].map(([key]) => rangeOf(key!, type, quality).join());
        return { type, quality, attKey1: BASE_KEYS.join(), att1, attKey2: rates.join(), att2 };
      }),
  ),
  TiandaoAttWeight: RINGS.map(({ type, added }) => {
    return {
      type,
      attKey: keysOf(type)
        .map(key => `${key},100`)
        .join('|'),
      newAttKey: type > 1 ? added.join('|') : '',
    };
  }),
  consumables: [
    {
      id: CRYSTAL,
      name: '悟道晶',
      icon: 'crystal-growth_amethyst',
      quality: 4,
      describe: '蕴含一缕道韵，用于感悟天道法则。',
    },
    { id: LOCK, name: '定道锁', icon: 'padlock_gold', quality: 5, describe: '感悟时锁住一条属性，使它不变。' },
  ].map(item => ({ ...MATERIAL, ...item })),
};
