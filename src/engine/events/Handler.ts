import type { Listener } from './Dispatcher';

/** A call to be made later: a function with its caller and first arguments. */
export class Handler {
  #caller: object | null;
  #listener: Listener | null;
  readonly args: readonly unknown[];
  /** Released after its first run. */
  readonly once: boolean;

  constructor(caller: object | null, listener: Listener, args: readonly unknown[] = [], once = true) {
    this.#caller = caller;
    this.#listener = listener;
    this.args = args;
    this.once = once;
  }

  get caller(): object | null {
    return this.#caller;
  }

  get listener(): Listener | null {
    return this.#listener;
  }

  run(...more: unknown[]): unknown {
    const { args } = this;
    const caller = this.#caller;
    const listener = this.#listener as ((...all: unknown[]) => unknown) | null;
    if (this.once) this.release();
    return listener?.apply(caller, [...args, ...more]);
  }

  /** Runs with a value after the bound arguments; a list is spread over several. */
  runWith(value: unknown): unknown {
    if (value === undefined || value === null) return this.run();
    return Array.isArray(value) ? this.run(...value) : this.run(value);
  }

  /** From now on runs do nothing. */
  release(): void {
    this.#caller = null;
    this.#listener = null;
  }
}
