import type { Listener } from '../events/Dispatcher';
import { reportFault } from '../events/faults';

interface Call {
  readonly caller: object;
  readonly run: Listener;
  args: readonly unknown[];
  pending: boolean;
}

const ENDLESS = 100_000;

/** Calls put off to the end of the frame: one for each caller and function, first in, first out. */
export class Later {
  #queue: Call[] = [];
  /** How many of the queue have had their turn. */
  #done = 0;
  /** The pending ones by their callers, each of whom has one or two. */
  readonly #calls = new Map<object, Call[]>();

  /** Asking again before the call is made keeps its place and takes the new arguments. */
  add(caller: object, run: Listener, args: readonly unknown[] = []): void {
    const calls = this.#calls.get(caller);
    const known = calls?.find(call => call.run === run);
    if (known) {
      known.args = args;
      return;
    }
    const call = { caller, run, args, pending: true };
    if (calls) calls.push(call);
    else this.#calls.set(caller, [call]);
    this.#queue.push(call);
  }

  /** Makes a pending call at once. */
  runNow(caller: object, run: Listener): void {
    const call = this.#calls.get(caller)?.find(one => one.run === run);
    if (call) this.#make(call);
  }

  clear(caller: object, run?: Listener): void {
    const calls = this.#calls.get(caller);
    if (!calls) return;
    for (const call of calls.filter(one => !run || one.run === run)) this.#take(call);
  }

  /** Calls that are asked for meanwhile run too. */
  flush(): void {
    while (this.#done < this.#queue.length) {
      if (this.#done > ENDLESS) {
        reportFault(new Error('Deferred calls keep asking for each other'));
        this.reset();
      } else this.#make(this.#queue[this.#done++]!);
    }
    this.#queue = [];
    this.#done = 0;
  }

  reset(): void {
    this.#queue = [];
    this.#done = 0;
    this.#calls.clear();
  }

  #make(call: Call): void {
    if (!this.#take(call)) return;
    try {
      (call.run as (...all: unknown[]) => unknown).apply(call.caller, call.args as unknown[]);
    } catch (fault) {
      reportFault(fault);
    }
  }

  #take(call: Call): boolean {
    if (!call.pending) return false;
    call.pending = false;
    const calls = this.#calls.get(call.caller);
    if (calls && calls.length > 1) calls.splice(calls.indexOf(call), 1);
    else this.#calls.delete(call.caller);
    return true;
  }
}

export const later = new Later();
