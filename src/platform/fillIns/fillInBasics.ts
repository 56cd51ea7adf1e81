import { fillIn } from './fillIn';
import { PlainAbortController } from './PlainAbortController';
import { Utf8Decoder, Utf8Encoder } from './utf8';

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

/** What older browsers and mini-game platforms both lack, as far as the game uses it. */
export function fillInBasics(): void {
  fillIn(globalThis, {
    AbortController: PlainAbortController,
    TextDecoder: Utf8Decoder,
    TextEncoder: Utf8Encoder,
    WeakRef: StrongRef,
    FinalizationRegistry: SilentRegistry,
  });
}
