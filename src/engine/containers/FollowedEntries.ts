/** What tells an entry from the others of its list: an id, or several joined to a text. */
export type EntryKey = string | number;

/** What a list shows when it starts over, as at each opening. */
export interface Opening<T> {
  /**
   * The entry to select; below 0 the first. `place` tells where the one stood that was selected before, or -1. With
   * this one entry is always selected, without it only what the player selects.
   */
  select?(records: readonly T[], place: number): number;
  /**
   * The entry to scroll to; below 0 the first. Without this a list that selects one scrolls no further than it must to
   * show that, and others go back to their start.
   */
  top?(records: readonly T[]): number;
}

/** What has become of the entries of a list. */
export interface Followed<T> {
  readonly records: readonly T[];
  readonly selected: number;
  /** It is not the one that was selected before. */
  readonly isAnew: boolean;
  /** The list starts over, or shows nothing that it has shown before. */
  readonly isOpening: boolean;
  /** One of the entries that were to be held where they are seen. */
  readonly anchor: Move | undefined;
}

/** Where an entry stood, and where it stands. */
interface Move {
  readonly before: number;
  readonly now: number;
}

type Keys = readonly (EntryKey | undefined)[];

const distance = ({ before, now }: Move) => Math.abs(now - before);

/** Finds the entry of a place again, or gives -1. Those that one key stands for are told apart by their order. */
function placeIn(keys: Keys, place: number, known: Keys): number {
  const key = known[place];
  if (key === undefined) return -1;
  const twinsBefore = known.slice(0, place).filter(other => other === key).length;
  const places = keys.flatMap((other, now) => (other === key ? [now] : []));
  return places[twinsBefore] ?? places.at(-1) ?? -1;
}

/** Follows the entries of a list from one set of records to the next, by what identifies them. */
export class FollowedEntries<T> {
  /** The next records are an opening. */
  startsOver = true;
  /** Until the next opening, entries stand in the order in which they came first. */
  keepsOrder = false;

  /** Kept because records may be changed and sorted where they stand. Blank rows have none. */
  #keys: (EntryKey | undefined)[] = [];

  constructor(
    private readonly keyOf: (record: NonNullable<T>) => EntryKey,
    readonly opening: Opening<T>,
  ) {}

  replace(place: number, record: T): void {
    this.#keys[place] = this.#identify(record);
  }

  keyAt(place: number): EntryKey | undefined {
    return this.#keys[place];
  }

  /** Takes the next records. `inSight` are the places that are seen, `isAtStart` tells that the list is not scrolled. */
  take(given: readonly T[], selected: number, inSight: readonly number[], isAtStart: boolean): Followed<T> {
    const known = this.#keys;
    const records = this.keepsOrder && !this.startsOver ? this.#inOldOrder(given) : given;
    const keys = (this.#keys = records.map(record => this.#identify(record)));
    const isOpening = this.startsOver || !keys.some(key => key !== undefined && known.includes(key));
    this.startsOver = false;
    const kept = isOpening ? -1 : placeIn(keys, selected, known);
    // At its start a list shows what is new there, unless that would push away the selected entry.
    const beginsThere = isAtStart || (isOpening && !this.opening.select);
    const held = kept >= 0 && inSight.includes(selected) ? [selected] : beginsThere ? [] : inSight;
    const moves = held.map(before => ({ before, now: placeIn(keys, before, known) })).filter(({ now }) => now >= 0);
    return {
      records,
      selected: kept < 0 ? this.#choose(records, selected) : kept,
      isAnew: kept < 0,
      isOpening,
      anchor: moves.sort((one, other) => distance(one) - distance(other))[0],
    };
  }

  /** New entries stand where they were given. The known ones share the other places in the order that they had. */
  #inOldOrder(given: readonly T[]): readonly T[] {
    const placeOf = (record: T) => this.#keys.indexOf(this.#identify(record) ?? Number.NaN);
    const known = given.filter(record => placeOf(record) >= 0).sort((a, b) => placeOf(a) - placeOf(b));
    return given.map(record => (placeOf(record) < 0 ? record : known.shift()!));
  }

  #identify(record: T): EntryKey | undefined {
    return record === null || record === undefined ? undefined : this.keyOf(record);
  }

  #choose(records: readonly T[], place: number): number {
    const { select } = this.opening;
    return select && records.length ? Math.max(select(records, place), 0) : -1;
  }
}
