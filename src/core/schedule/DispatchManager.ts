import { Handler, type Listener } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { ArgumentsOf, HeardArguments, PayloadOf } from '#tables/ModuleCommand';
import { PassTable } from './PassTable';
import { pairKey } from './pairKey';
import { runGuarded } from './runGuarded';
import { TimerManager } from './TimerManager';

/** What an event's listener takes: its bound arguments, then those that the event is raised with. */
export type EventListener<Name extends string, Bound extends unknown[] = []> = (
  ...args: [...Bound, ...HeardArguments<Name>]
) => unknown;

/** The payload of an event. It may be left out when the event can be raised without values. */
export type EventPayload<Name extends string> =
  [] extends ArgumentsOf<Name> ? [payload?: PayloadOf<Name>] : [payload: PayloadOf<Name>];

/** The values of an event that may be raised with so many. */
type Values<Name extends string, Count extends number> = ArgumentsOf<Name> & { length: Count };

const MANY_LISTENERS = 10;
const FRAME_DISPATCH_MS = 20;

/**
 * The program-wide events, on which features talk to each other. What they carry stands beside their names.
 *
 * `dispatchEvent` takes one payload and spreads a list over the listener's parameters; the others pass their values
 * as they are.
 */
export class DispatchManager {
  static readonly _dictCommand = new Map<string, PassTable<Handler>>();

  /** Listens with a method. The same function and caller count once; adding them again takes the new `args`. */
  static addEventListener<Name extends string, Bound extends unknown[] | [] = []>(
    name: Name,
    fn: NoInfer<EventListener<Name, Bound>>,
    caller: object,
    args?: Bound,
  ): void {
    let listeners = DispatchManager._dictCommand.get(name);
    if (!listeners) DispatchManager._dictCommand.set(name, (listeners = new PassTable()));
    listeners.set(pairKey(fn, caller), new Handler(caller, fn, args, false));
  }

  static removeEventListener(name: string, fn: Listener, caller: object): void {
    DispatchManager._dictCommand.get(name)?.delete(pairKey(fn, caller));
  }

  /** Whether anything has listened to the event since it was last cleared. */
  static hasEventListeners(name: string): boolean {
    return DispatchManager._dictCommand.has(name);
  }

  static removeAllEventListeners(name: string): void {
    DispatchManager._dictCommand.delete(name);
  }

  /** Raises an event with one value, or with a list of them. A listener that fails does not stop the others. */
  static dispatchEvent<Name extends string>(name: Name, ...payload: EventPayload<Name>): void {
    DispatchManager.#callEach(name, handler => handler.runWith(payload[0]));
  }

  static dispatchEventN<Name extends string>(name: Name, ...values: ArgumentsOf<Name>): void {
    DispatchManager.#callEach(name, handler => handler.run(...values));
  }

  /** Raises an event with one value. Here and in the next three, a listener that fails is the last one called. */
  static dispatchEvent2<Name extends string>(name: Name, ...values: Values<Name, 1>): void {
    DispatchManager.#callTogether(name, values);
    DispatchManager.#warnOfMany(name);
  }

  static dispatchEvent3<Name extends string>(name: Name, ...values: Values<Name, 2>): void {
    DispatchManager.#callTogether(name, values);
  }

  static dispatchEvent4<Name extends string>(name: Name, ...values: Values<Name, 3>): void {
    DispatchManager.#callTogether(name, values);
  }

  static dispatchEvent5<Name extends string>(name: Name, ...values: Values<Name, 4>): void {
    DispatchManager.#callTogether(name, values);
  }

  /** Raises an event with one value 20 ms after the last such call for its name. */
  static frameDispatch2<Name extends string>(name: Name, ...values: Values<Name, 1>): void {
    const { dispatchEvent2 } = DispatchManager;
    TimerManager.setTimeout(dispatchEvent2, DispatchManager, FRAME_DISPATCH_MS, name, true).push(name, ...values);
  }

  /** Forgets all listeners, so that a test starts afresh. */
  static reset(): void {
    DispatchManager._dictCommand.clear();
  }

  static #callEach(name: string, call: (handler: Handler) => unknown): void {
    DispatchManager._dictCommand.get(name)?.each(handler => {
      runGuarded(() => call(handler), GameParams.debugMode);
    });
    DispatchManager.#warnOfMany(name);
  }

  /** After bound arguments, a value that is a list stands for its elements. */
  static #callTogether(name: string, values: readonly unknown[]): void {
    const call = (handler: Handler) => handler.run(...(handler.args.length ? values.flat() : values));
    runGuarded(() => DispatchManager._dictCommand.get(name)?.each(call), GameParams.debugMode);
  }

  static #warnOfMany(name: string): void {
    const count = DispatchManager._dictCommand.get(name)?.size ?? 0;
    if (GameParams.debugMode && count > MANY_LISTENERS) console.warn(`${name}是否同时执行了过多的监听器`);
  }
}
