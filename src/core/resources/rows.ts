import { NumberUtil } from '#core/text/NumberUtil';
import { reportFault } from '#engine';
import { ConfigManager } from './ConfigManager';

/** A value in a table. Columns may be missing, and a text that is nothing but a number arrives as one. */
export type Cell = string | number | undefined | null;
export type TableRow = Readonly<Record<string, Cell>>;

export const textOf = (cell: Cell): string => `${cell ?? ''}`;
export const numberOf = (cell: Cell): number => Number(cell) || 0;
/** The numbers of a list that is joined by ",". */
export const numbersOf = (cell: Cell): number[] => NumberUtil.stringToNumArr(textOf(cell));
/** The entries of a list of lists: those are joined by "|". */
export const entriesOf = (cell: Cell): string[][] =>
  textOf(cell)
    .split('|')
    .filter(Boolean)
    .map(entry => entry.split(','));

/** Each row with the number in a column. One without it is reported and left out. */
function* numbered<Row extends object>(rows: Iterable<Row>, column: keyof Row & string): Generator<[number, Row]> {
  for (const row of rows) {
    const key = Number(row[column]);
    if (!Number.isNaN(key)) yield [key, row];
    else reportFault(new Error(`A row has no ${column}: ${JSON.stringify(row).slice(0, 100)}`));
  }
}

/** The rows of a list by the number in a column, the last of those that share one. */
export function indexBy<Row extends object>(rows: Iterable<Row>, column: keyof Row & string): Map<number, Row> {
  return new Map(numbered(rows, column));
}

/** The rows of a table in the same way. */
export function rowsBy<Row extends object>(table: string, column: keyof Row & string): Map<number, Row> {
  return indexBy(ConfigManager.getJsonList<Row>(table), column);
}

/** Puts something behind what a map already holds under a key. */
export function fileUnder<Value>(groups: Map<number, Value[]>, key: number, value: Value): void {
  const group = groups.get(key);
  if (group) group.push(value);
  else groups.set(key, [value]);
}

/** The rows of a list by the number in a column, all that share one in their order. */
export function groupBy<Row extends object>(rows: Iterable<Row>, column: keyof Row & string): Map<number, Row[]> {
  const groups = new Map<number, Row[]>();
  for (const [key, row] of numbered(rows, column)) fileUnder(groups, key, row);
  return groups;
}

/** The same map with its keys in rising order. */
export function rising<Value>(map: ReadonlyMap<number, Value>): Map<number, Value> {
  return new Map([...map].sort(([a], [b]) => a - b));
}

/** The greatest key, 0 when there is none. */
export const highest = (map: ReadonlyMap<number, unknown>): number => Math.max(0, ...map.keys());

/** A list that reads "number,text|number,text". */
export function pairsOf(cell: Cell): Map<number, string> {
  return new Map(entriesOf(cell).map(([key, value = '']) => [Number(key), value]));
}

/** A list that reads "number,number|number,number". */
export function numberPairsOf(cell: Cell): Map<number, number> {
  return new Map([...pairsOf(cell)].map(([key, value]) => [key, Number(value)]));
}

/** The rows of a list by the numbers in two columns, both in rising order. */
export function indexByTwo<Row extends object>(
  rows: Iterable<Row>,
  outer: keyof Row & string,
  inner: keyof Row & string,
): Map<number, Map<number, Row>> {
  return new Map([...rising(groupBy(rows, outer))].map(([key, group]) => [key, rising(indexBy(group, inner))]));
}

/** The one row of a table of settings, over the values that hold where it lacks a column or is missing. */
export function baseRow<Row extends object>(
  table: string,
  defaults: Row,
  which: 'first' | 'last' = 'last',
): Readonly<Row> {
  return { ...defaults, ...ConfigManager.getJsonList(table).at(which === 'first' ? 0 : -1) };
}
