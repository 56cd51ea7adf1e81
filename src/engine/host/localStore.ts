/** What keeps texts by key from one start to the next; the page's local storage, or a host's own. */
export interface TextStorage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
}

/** Even asking for it throws where the page may not store anything. */
const pageStorage = () => (typeof window === 'undefined' ? null : window.localStorage);

/**
 * Texts and records that outlive the page.
 *
 * Where nothing can be stored (a private window, a full or a missing storage) they are kept until the page ends.
 */
export class LocalStore {
  readonly #unstored = new Map<string, string>();
  readonly #storage: () => TextStorage | null | undefined;

  constructor(storage: () => TextStorage | null | undefined = pageStorage) {
    this.#storage = storage;
  }

  get(key: string): string | undefined {
    return this.#unstored.get(key) ?? this.#attempt(storage => storage.getItem(key)) ?? undefined;
  }

  set(key: string, value: string): void {
    const stored = this.#attempt(storage => {
      storage.setItem(key, value);
      return true;
    });
    if (stored) this.#unstored.delete(key);
    else this.#unstored.set(key, value);
  }

  remove(key: string): void {
    this.#unstored.delete(key);
    this.#attempt(storage => storage.removeItem(key));
  }

  clear(): void {
    this.#unstored.clear();
    this.#attempt(storage => storage.clear());
  }

  /** A stored record; undefined when there is none or it cannot be read. */
  getJson(key: string): unknown {
    try {
      return JSON.parse(this.get(key) ?? '');
    } catch {
      return undefined;
    }
  }

  setJson(key: string, value: unknown): void {
    this.set(key, JSON.stringify(value));
  }

  #attempt<T>(use: (storage: TextStorage) => T): T | undefined {
    try {
      const storage = this.#storage();
      return storage ? use(storage) : undefined;
    } catch {
      return undefined;
    }
  }
}

export let localStore = new LocalStore();

export function useLocalStore(next: LocalStore): LocalStore {
  localStore = next;
  return next;
}
