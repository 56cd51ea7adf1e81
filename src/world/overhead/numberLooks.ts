import { NumberKind } from './NumberKind';

/** How a number is drawn. */
export interface NumberLook {
  readonly prefix: string;
  readonly digits: string;
  /** The strip has a point and the units "万" and "亿" after its ten digits. */
  readonly isFont: boolean;
  /** Between two digits, between the prefix and the digits, and how far the digits stand lower. */
  readonly spacing: readonly [gap: number, prefixGap: number, offset: number];
}

const url = (name: string) => `sceneRes/${name}.png`;

function cells(prefix: string, digits: string, ...spacing: NumberLook['spacing']): NumberLook {
  return { prefix: url(prefix), digits: url(digits), isFont: false, spacing };
}

const font: typeof cells = (...look) => ({ ...cells(...look), isFont: true });

const HEAL = font('add', 'addDigit', -26, -10, 0);
const CURSE = cells('zuzhou', 'zuzhouDigit', -7, 0, 0);
const MAIN_DAMAGE = font('reduceMin', 'reduceDigitMin', -26, -22, 0);
const FIGHT_DAMAGE = font('reduce', 'reduceDigit', -26, -20, 0);

const LOOKS: Readonly<Record<number, NumberLook | undefined>> = {
  [NumberKind.critical]: font('baoJi', 'baoJiDigit', -26, -34, 0),
  [NumberKind.shield]: cells('hudun', 'hudunDigit', -8, -5, 5),
  [NumberKind.rebound]: cells('rebound', 'reboundDigit', -7, 0, 0),
  [NumberKind.element]: cells('yuansu', 'reboundDigit', -7, 0, 0),
  [NumberKind.extraHeal]: HEAL,
  [NumberKind.block]: cells('gedan', 'myReduceDigit', -7, 0, 0),
  [NumberKind.curseOrDodge]: CURSE,
  [NumberKind.curse]: CURSE,
  [NumberKind.bleeding]: cells('liuxue', 'liuxueDigit', -7, 0, 8),
  [NumberKind.poison]: cells('zhongdu', 'zhongduDigit', -7, 0, 8),
  [NumberKind.burn]: font('ranshao', 'ranshaoDigit', -26, -20, 5),
  [NumberKind.thunder]: cells('leiyun', 'leiyunDigit', -7, 0, 2),
  [NumberKind.holyDefence]: cells('holyDef', 'holyDefDigit', -7, 0, 0),
};

const MARKS: Readonly<Record<number, string | undefined>> = {
  [NumberKind.combo]: url('lian'),
  [NumberKind.counter]: url('back'),
  [NumberKind.stun]: url('yun'),
  [NumberKind.skillCombo]: url('skillLian'),
  [NumberKind.curseOrDodge]: url('otherShanbi'),
};

/** A value above 0 heals, whatever its kind. */
export function lookOf(value: number, kind: number, onMainMap: boolean): NumberLook {
  if (value > 0) return HEAL;
  return LOOKS[kind] ?? (onMainMap ? MAIN_DAMAGE : FIGHT_DAMAGE);
}

/** The picture that stands for a value of 0. Most kinds have none. */
export function markOf(kind: number): string | undefined {
  return MARKS[kind];
}
