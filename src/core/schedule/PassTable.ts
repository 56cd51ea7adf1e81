interface Place<Entry> {
  entry: Entry;
  readonly order: number;
}

/** Entries by key, in the order in which they came. They may come and go while a pass runs over them. */
export class PassTable<Entry> {
  readonly #places = new Map<string, Place<Entry>>();
  #lastOrder = 0;

  get size(): number {
    return this.#places.size;
  }

  get(key: string): Entry | undefined {
    return this.#places.get(key)?.entry;
  }

  has(key: string): boolean {
    return this.#places.has(key);
  }

  /** A key that is here keeps its place. */
  set(key: string, entry: Entry): void {
    const place = this.#places.get(key);
    if (place) place.entry = entry;
    else this.#places.set(key, { entry, order: ++this.#lastOrder });
  }

  delete(key: string): boolean {
    return this.#places.delete(key);
  }

  clear(): void {
    this.#places.clear();
  }

  values(): Entry[] {
    return Array.from(this.#places.values(), place => place.entry);
  }

  /** Visits what is here when its turn comes. What has come since the pass began waits for the next one. */
  each(visit: (entry: Entry) => void): void {
    const last = this.#lastOrder;
    for (const place of this.#places.values()) {
      if (place.order > last) return;
      visit(place.entry);
    }
  }
}
