import { PlainAbortController } from './PlainAbortController';
import { Utf8Decoder, Utf8Encoder } from './utf8';

/** Gives an object the members that it lacks. */
export function fillIn(target: object, members: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(members)) {
    if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true });
  }
}

/** Nothing can be held weakly here: what is dropped without being destroyed stays. */
class StrongRef<T> {
  constructor(private readonly target: T) {}

  deref(): T {
    return this.target;
  }
}

class SilentRegistry {
  register(): void {}
}

function throwIfAborted(this: { aborted: boolean }): void {
  if (this.aborted) throw new Error('Aborted');
}

/** What older browsers and mini-game platforms both lack, as far as the game uses it. */
export function fillInBasics(): void {
  fillIn(globalThis, {
    AbortController: PlainAbortController,
    TextDecoder: Utf8Decoder,
    TextEncoder: Utf8Encoder,
    WeakRef: StrongRef,
    FinalizationRegistry: SilentRegistry,
  });
  fillIn(Object.getPrototypeOf(new AbortController().signal), { throwIfAborted });
}
