type Class<T> = abstract new () => T;

const made = new Map<unknown, object>();

/** The one object of a class, made when it is first asked for: `static getInstance() { return single(this); }`. */
export function single<T extends object>(type: Class<T>): T {
  let one = made.get(type);
  if (!one) {
    one = new (type as new () => T)();
    made.set(type, one);
  }
  return one as T;
}

/** For constructors: an object of a class that may have one only fails when that one is there. */
export function refuseSecond(type: unknown, text: string): void {
  if (made.has(type)) throw new Error(text);
}

/** Forgets all of them, so that each test starts afresh. */
export function dropSingles(): void {
  made.clear();
}
