import { reportFault } from './faults';

/** Any function; its arguments are checked where it is raised. */
export type Listener = (...args: never[]) => unknown;

interface Registration {
  readonly caller: object;
  readonly listener: Listener;
  readonly args: readonly unknown[];
  readonly once: boolean;
}

type Pair = Pick<Registration, 'caller' | 'listener'>;
const isSame = (one: Pair, other: Pair) => one.caller === other.caller && one.listener === other.listener;

type ListenHook = (dispatcher: Dispatcher, type: string) => void;

/** Keeps listeners bound to a caller; the same type, caller and listener counts once. */
export class Dispatcher {
  /** Called whenever anything begins to listen anywhere. It may add listeners itself. */
  static listenHook: ListenHook | undefined;
  /** Called whenever anything stops listening anywhere. */
  static forgetHook: ListenHook | undefined;

  #registrations?: Map<string, readonly Registration[]>;

  /** Adding a listener again keeps its place and takes the new arguments, which stand before the raised ones. */
  on(type: string, caller: object, listener: Listener, args: readonly unknown[] = []): this {
    return this.#add(type, { caller, listener, args, once: false });
  }

  once(type: string, caller: object, listener: Listener, args: readonly unknown[] = []): this {
    return this.#add(type, { caller, listener, args, once: true });
  }

  off(type: string, caller: object, listener: Listener): this {
    const present = this.#registrations?.get(type);
    const kept = present?.filter(one => !isSame(one, { caller, listener }));
    if (!present || !kept || kept.length === present.length) return this;
    this.#registrations!.set(type, kept);
    Dispatcher.forgetHook?.(this, type);
    return this;
  }

  /** Removes all listeners of a type, or all there are. */
  offAll(type?: string): this {
    for (const one of type === undefined ? [...(this.#registrations?.keys() ?? [])] : [type]) {
      if (!this.has(one)) continue;
      this.#registrations!.delete(one);
      Dispatcher.forgetHook?.(this, one);
    }
    return this;
  }

  /** Removes everything that a caller listens to here. */
  offCaller(caller: object): this {
    for (const [type, present] of [...(this.#registrations ?? [])]) {
      for (const one of present) if (one.caller === caller) this.off(type, caller, one.listener);
    }
    return this;
  }

  /** Who listens here, for finding leaks. */
  listeners(): (Pair & { readonly type: string })[] {
    return [...(this.#registrations ?? [])].flatMap(([type, all]) => all.map(one => ({ ...one, type })));
  }

  has(type: string): boolean {
    return !!this.#registrations?.get(type)?.length;
  }

  /**
   * Runs the listeners in the order in which they were added. One that throws does not stop the others; one that
   * another has removed meanwhile is not run any more.
   */
  raise(type: string, ...args: unknown[]): boolean {
    const present = this.#registrations?.get(type);
    if (!present?.length) return false;
    for (const one of present) {
      const now = this.#registrations!.get(type);
      if (now !== present && !now?.some(other => isSame(other, one))) continue;
      if (one.once) this.off(type, one.caller, one.listener);
      try {
        (one.listener as (...all: unknown[]) => unknown).apply(
          one.caller,
          one.args.length ? [...one.args, ...args] : args,
        );
      } catch (fault) {
        reportFault(fault);
      }
    }
    return true;
  }

  /** Lists are replaced, never changed, so listeners may come and go while an event is raised. */
  #add(type: string, added: Registration): this {
    this.#registrations ??= new Map();
    const present = this.#registrations.get(type) ?? [];
    const place = present.findIndex(one => isSame(one, added));
    this.#registrations.set(
      type,
      place < 0 ? [...present, added] : present.map((one, i) => (i === place ? added : one)),
    );
    if (place < 0) Dispatcher.listenHook?.(this, type);
    return this;
  }
}
