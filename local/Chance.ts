/** Luck that repeats: the same seed gives the same draws. */
export class Chance {
  #state = 0;

  constructor(seed: number | string) {
    for (const char of `${seed}`) this.#state = Math.imul(this.#state + char.codePointAt(0)!, 0x01000193);
  }

  /** From 0 up to, but without, 1. */
  next(): number {
    this.#state = (this.#state + 0x9e3779b9) | 0;
    let mixed = this.#state;
    for (const factor of [0x85ebca6b, 0xc2b2ae35]) mixed = Math.imul(mixed ^ (mixed >>> 15), factor);
    return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
  }

  /** A whole number, both ends included. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1));
  }

  /** Whether something happens that has these odds, from 0 to 1. */
  hits(odds: number): boolean {
    return this.next() < odds;
  }

  /** One of a list that is not empty; with weights, the heavier the more often. */
  pick<T>(list: readonly T[], weightOf: (one: T) => number = () => 1): T {
    let rest = this.next() * list.reduce((sum, one) => sum + weightOf(one), 0);
    return list.find(one => (rest -= weightOf(one)) < 0) ?? list.at(-1)!;
  }

  /** So many different ones of a list, in any order; without a count, all. */
  some<T>(list: readonly T[], count = list.length): T[] {
    const left = [...list];
    const draw = () => left.splice(this.between(0, left.length - 1), 1)[0]!;
    return Array.from({ length: Math.min(count, list.length) }, draw);
  }
}
