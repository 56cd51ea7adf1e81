import { DebugAlert } from '#core/DebugAlert';

type Compare<T> = (a: T, b: T) => number;

const MOST_POOLED = 1000;

/** Compares by one field after the other; the first that differs decides. */
function byFields<T extends object>(keys: readonly string[], signs: readonly number[]): Compare<T> {
  return (a, b) => {
    for (const [index, key] of keys.entries()) {
      const difference = (a as Record<string, number>)[key]! - (b as Record<string, number>)[key]!;
      if (difference) return difference * signs[index]!;
    }
    return 0;
  };
}

/** What lists need beyond their own methods: changes without doubles, sort orders, and a pool of spent lists. */
export class ArrayUtil {
  static readonly arrayPool: unknown[][] = [];
  /** The order in which attributes are shown; the attribute tables set it. */
  static attributeOrder: readonly string[] | undefined;

  static equal(a: readonly unknown[] | null | undefined, b: readonly unknown[] | null | undefined): boolean {
    return !!a && !!b && a.length === b.length && a.every((one, index) => one === b[index]);
  }

  /** Appends what the first list does not hold yet. */
  static append<T>(a: T[], b: readonly T[]): T[] {
    for (const one of b) ArrayUtil.push(a, one);
    return a;
  }

  /** Cuts elements out. A negative start counts from the end. */
  static splice(list: unknown[], start: number, count: number): void {
    list.splice(start, count);
  }

  static delete<T>(list: T[], one: T): void {
    const index = list.indexOf(one);
    if (index >= 0) list.splice(index, 1);
  }

  /** Takes an element out at once by putting the last one in its place, so the order changes. */
  static removeAt<T>(list: T[], index: number): T | undefined {
    if (index < 0 || index >= list.length) return undefined;
    const removed = list[index];
    const last = list.pop()!;
    if (index < list.length) list[index] = last;
    return removed;
  }

  static remove<T>(list: T[], one: T): void {
    ArrayUtil.removeAt(list, list.indexOf(one));
  }

  static push<T>(list: T[], one: T): void {
    if (!list.includes(one)) list.push(one);
  }

  static unshift<T>(list: T[], one: T): void {
    if (!list.includes(one)) list.unshift(one);
  }

  static newArray<T>(...elements: T[]): T[] {
    const list = (ArrayUtil.arrayPool.pop() ?? []) as T[];
    list.push(...elements);
    return list;
  }

  static newArray1<T>(a: T): T[] {
    return ArrayUtil.newArray(a);
  }

  static newArray2<T>(a: T, b: T): T[] {
    return ArrayUtil.newArray(a, b);
  }

  static newArray3<T>(a: T, b: T, c: T): T[] {
    return ArrayUtil.newArray(a, b, c);
  }

  static newArray4<T>(a: T, b: T, c: T, d: T): T[] {
    return ArrayUtil.newArray(a, b, c, d);
  }

  /** Empties a list and keeps it for its next use. Nobody else may hold it any longer. */
  static recycArray(list: unknown): void {
    if (!Array.isArray(list)) {
      DebugAlert.alert_message('非数组不能回收');
      return;
    }
    const pool = ArrayUtil.arrayPool;
    list.length = 0;
    if (pool.length < MOST_POOLED && !pool.includes(list)) pool.push(list);
  }

  static ascending(a: number, b: number): number {
    return a - b;
  }

  static descending(a: number, b: number): number {
    return b - a;
  }

  static ascendingAttr<T extends object>(key: keyof T & string): Compare<T> {
    return byFields([key], [1]);
  }

  static descendingAttr<T extends object>(key: keyof T & string): Compare<T> {
    return byFields([key], [-1]);
  }

  static ascendingAttr2<T extends object>(key1: keyof T & string, key2: keyof T & string): Compare<T> {
    return byFields([key1, key2], [1, 1]);
  }

  static descendingAttr2<T extends object>(key1: keyof T & string, key2: keyof T & string): Compare<T> {
    return byFields([key1, key2], [-1, -1]);
  }

  /** Compares by fields joined with ",", each rising unless its direction is 1: ("star,level", "1,0"). */
  static optionalSortAttr<T extends object>(keys: string, directions = ''): Compare<T> {
    const falling = directions.split(',').map(direction => Number(direction) === 1);
    const names = keys.split(',').map(key => key.trim());
    return byFields(
      names,
      names.map((_, index) => (falling[index] ? -1 : 1)),
    );
  }

  /** Orders attribute records by their key. What the order does not name, and second records of a key, fall away. */
  static attributeSortByString<T extends { key: string }>(list: T[], order = ArrayUtil.attributeOrder): void {
    if (!order) return;
    const first = new Map<string, T>();
    for (const one of list) if (!first.has(one.key)) first.set(one.key, one);
    list.length = 0;
    for (const key of order) if (first.has(key)) list.push(first.get(key)!);
  }

  /** Shuffles in place. */
  static randomSort<T>(list: T[]): T[] {
    for (let last = list.length - 1; last > 0; last--) {
      const any = Math.floor(Math.random() * (last + 1));
      [list[last], list[any]] = [list[any]!, list[last]!];
    }
    return list;
  }

  /** Moves all elements into a new list, in any order. */
  static randomSort1<T>(list: T[]): T[] {
    return ArrayUtil.randomSort(list.splice(0));
  }
}
