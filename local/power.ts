import type { AttributeVO, Part } from '#proto';

/** Amounts by key. Those that are shown with "%" are percentages times 100. */
export type Attributes = Readonly<Record<string, number>>;

/** What such an attribute is at 100 %. */
export const WHOLE = 10_000;

/** What may happen in a fight, each with the attribute that resists it. */
export const RESISTANCES = {
  jiYun: 'kJiYun',
  baoJi: 'kBaoJi',
  lianJi: 'kLianJi',
  shanBi: 'kShanBi',
  fanJi: 'kFanJi',
  xiXue: 'kXiXue',
} as const;

/** The base attributes in their usual proportion. */
const USUAL = { gongJi: 60, fangYu: 40, hpMax: 600, minJie: 20 };

const RATES = Object.entries(RESISTANCES).flat();

/** What a point of an attribute adds to the power. Any other adds nothing. */
const WORTH: Attributes = {
  gongJi: 2,
  fangYu: 3,
  hpMax: 0.2,
  minJie: 6,
  ...Object.fromEntries(RATES.map(key => [key, 1])),
};

export function powerOf(attributes: Attributes): number {
  return Math.round(Object.entries(attributes).reduce((sum, [key, value]) => sum + value * (WORTH[key] ?? 0), 0));
}

/** An amount whose power is whole: the powers of pieces then add up to what the role gains by them. */
export function rounded(key: string, amount: number): number {
  const step = Math.max(1, 1 / (WORTH[key] ?? 1));
  return step * Math.round(amount / step);
}

export function sumOf(all: readonly Attributes[]): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const [key, value] of all.flatMap(one => Object.entries(one))) sums[key] = (sums[key] ?? 0) + value;
  return sums;
}

/** The amounts of attributes as messages hold them. */
export function amountsOf(list: readonly (Part<AttributeVO> | undefined)[]): Attributes {
  return sumOf(list.map(one => (one?.key ? { [one.key]: Number(one.value) } : {})));
}

export function attributeList(attributes: Attributes): AttributeVO[] {
  return Object.entries(attributes).map(([key, value]) => ({ key, value: `${value}` }));
}

/** With each base attribute multiplied. */
export function scaled(attributes: Attributes, factorOf: (key: string) => number): Attributes {
  const base = Object.keys(USUAL).map(key => [key, rounded(key, (attributes[key] ?? 0) * factorOf(key))]);
  return { ...attributes, ...Object.fromEntries(base) };
}

/** The base attributes that make some power. */
export function attributesWorth(power: number): Attributes {
  return scaled(USUAL, () => power / powerOf(USUAL));
}
