type Fields = Record<PropertyKey, unknown>;

/**
 * Gives a class fields that call back when they have changed. The class declares them: `declare level: number`.
 *
 * What they hold stands under the name with "_" in front, where it can be written without the call. A subclass may
 * watch a field of its base anew; its own call then takes the place of the base's.
 */
export function watch<T extends object, Name extends keyof T>(
  type: { readonly prototype: T },
  start: { readonly [Key in Name]: T[Key] },
  changed?: (record: T, before: T[Name]) => unknown,
): void {
  for (const [name, value] of Object.entries(start)) {
    const held = `_${name}`;
    Object.defineProperty(type.prototype, held, { value, writable: true });
    Object.defineProperty(type.prototype, name, {
      get(this: Fields) {
        return this[held];
      },
      set(this: Fields, next: unknown) {
        const before = this[held];
        this[held] = next;
        if (next !== before) changed?.(this as T, before as T[Name]);
      },
    });
  }
}

/** Whether a record has a field of this name that can be written. What all objects have does not count. */
export function hasField(record: object, name: string): boolean {
  for (let owner = record; owner !== Object.prototype; owner = Object.getPrototypeOf(owner)) {
    const field = Object.getOwnPropertyDescriptor(owner, name);
    if (field) return !!(field.writable || field.set);
  }
  return false;
}

/** Gives every field of a record the value that it has in a new one. Nothing is called. */
export function renew<T extends object>(record: T, fresh: T): void {
  for (const name of Object.keys(record)) {
    const value = (fresh as Fields)[name];
    (record as Fields)[name] = Array.isArray(value) ? [...value] : value;
  }
}
