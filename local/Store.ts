/** What the local world remembers of a role. Each feature keeps its part under a name of its own. */
export class Store {
  readonly #parts = new Map<string, object>();

  /** A feature's part, made when it is first asked for. */
  part<T extends object>(name: string, make: () => T): T {
    let part = this.#parts.get(name);
    if (!part) {
      part = make();
      this.#parts.set(name, part);
    }
    return part as T;
  }
}
