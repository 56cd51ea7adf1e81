import { attempt } from '../events/faults';
import { Handler } from '../events/Handler';

/** What a control calls: a function, or a handler with its caller and first arguments. */
export type Callback<Arguments extends unknown[] = []> = ((...args: Arguments) => unknown) | Handler | null;

/** Runs it if there is one. One that throws is reported and stops nothing, as with listeners. */
export function runCallback<Arguments extends unknown[]>(callback: Callback<Arguments>, ...args: Arguments): void {
  attempt(() => {
    if (callback instanceof Handler) callback.run(...args);
    else callback?.(...args);
  });
}
