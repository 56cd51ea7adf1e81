import { ColorFilter, GlowFilter, greyFilter, type NodeFilter } from '#engine';

const RED = [1, 0, 0, 0, 0];
const GREEN = [0, 1, 0, 0, 0];
const BLUE = [0, 0, 1, 0, 0];
const ALPHA = [0, 0, 0, 1, 0];

const made = new Map<string, unknown>();

/** Filters are compared by identity, so each is made once, when it is first needed. */
function once<Result>(name: string, make: () => Result): Result {
  if (!made.has(name)) made.set(name, make());
  return made.get(name) as Result;
}

const colors = (name: string, ...rows: number[][]): NodeFilter => once(name, () => new ColorFilter(rows.flat()));
const grey = (name: string, row: number[]) => colors(name, row, row, row, ALPHA);
const brighter = (row: number[], by: number) => [...row.slice(0, 4), by];

/** The looks that tell a state: stone, poison, under the pointer. Everybody shares the same filters. */
export class FilterUtil {
  /** Stone. */
  static get GRAY_MATRIX(): NodeFilter {
    return grey('GRAY_MATRIX', [0.5, 0.5, 0.082, 0, -50]);
  }
  static get GRAY_MATRIX_Arr(): readonly NodeFilter[] {
    return once('GRAY_MATRIX_Arr', () => [FilterUtil.GRAY_MATRIX]);
  }

  static get highLightFilter(): NodeFilter {
    return colors('highLightFilter', brighter(RED, 50), brighter(GREEN, 50), brighter(BLUE, 50), ALPHA);
  }
  static get hightLight_Arr(): readonly NodeFilter[] {
    return once('hightLight_Arr', () => [FilterUtil.highLightFilter]);
  }
  // What lies under the pointer, by whose it is. One look serves for all.
  static get monsterFilter(): NodeFilter {
    return FilterUtil.highLightFilter;
  }
  static get friendFilter(): NodeFilter {
    return FilterUtil.highLightFilter;
  }
  static get neutralFilter(): NodeFilter {
    return FilterUtil.highLightFilter;
  }

  static get greenColorFilter(): NodeFilter {
    return colors('greenColorFilter', RED, [0, 2, 0, 0, 0], BLUE, ALPHA);
  }
  static get redColorFilter(): NodeFilter {
    return colors('redColorFilter', brighter(RED, 100), GREEN, BLUE, ALPHA);
  }
  static get redColorFilterArr(): readonly NodeFilter[] {
    return once('redColorFilterArr', () => [FilterUtil.redColorFilter]);
  }

  static get yellowFilterArr(): readonly NodeFilter[] {
    return once('yellowFilterArr', () => [new GlowFilter('#ffff00', { blur: 2 })]);
  }
  static get bodyFilter(): NodeFilter {
    return once('bodyFilter', () => new GlowFilter('#dbd0b3', { blur: 4 }));
  }
  /** A black silhouette. */
  static get blackBorder(): readonly NodeFilter[] {
    return once('blackBorder', () => [grey('black', [0, 0, 0, 0, 0])]);
  }

  static get enabledFilter2(): NodeFilter {
    return greyFilter();
  }
  static get GrayFilter(): NodeFilter {
    return grey('GrayFilter', [1 / 3, 1 / 3, 1 / 3, 0, 0]);
  }
  /** Dazed. */
  static get xuanyun(): NodeFilter {
    return grey('xuanyun', [0.3086, 0.6094, 0.082, 0.5, 0]);
  }

  /** The tints of actors by the type of the state that they are in. */
  static get StatusTypeEff(): Readonly<Record<number, NodeFilter | undefined>> {
    const { redColorFilter: red, greenColorFilter: green } = FilterUtil;
    return once('StatusTypeEff', () => ({ 28: green, 29: green, 30: red, 31: red }));
  }
}
