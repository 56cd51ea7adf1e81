type Key = string | number;

/** A dictionary that keeps its order. A rebuild between `startUpdate` and `endUpdate` drops what it does not set again. */
export class OrderedDictionary<Value> {
  readonly #entries = new Map<Key, Value>();
  #changedKeys: Set<Key> | undefined;
  #values: readonly Value[] | undefined;

  /** With `mapKey`, keys are texts. Without, the key that was set first stays, whether as number or as text. */
  constructor(readonly mapKey = false) {}

  get length(): number {
    return this.#entries.size;
  }

  get keys(): readonly Key[] {
    return [...this.#entries.keys()];
  }

  get values(): readonly Value[] {
    return (this.#values ??= [...this.#entries.values()]);
  }

  /** A key that is here keeps its place. */
  set(key: Key, value: Value): void {
    const known = this.#known(key);
    this.#entries.set(known, value);
    this.#changedKeys?.add(known);
    this.#values = undefined;
  }

  get(key: Key): Value | undefined {
    return this.#entries.get(this.#known(key));
  }

  indexOf(key: Key): number {
    return this.keys.indexOf(this.#known(key));
  }

  remove(key: Key): boolean {
    this.#values = undefined;
    return this.#entries.delete(this.#known(key));
  }

  clear(): void {
    this.#values = undefined;
    this.#entries.clear();
  }

  startUpdate(): void {
    this.#changedKeys = new Set();
  }

  /** An update that set nothing removes nothing. */
  endUpdate(): void {
    const changed = this.#changedKeys;
    this.#changedKeys = undefined;
    if (!changed?.size) return;
    for (const key of this.keys) if (!changed.has(key)) this.remove(key);
  }

  /** The form under which a key is kept: 5 and "5" name one entry. */
  #known(key: Key): Key {
    if (this.mapKey) return String(key);
    if (this.#entries.has(key)) return key;
    const other = typeof key === 'number' ? String(key) : Number(key);
    return this.#entries.has(other) ? other : key;
  }
}
