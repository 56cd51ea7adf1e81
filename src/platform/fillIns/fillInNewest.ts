import { fillIn } from './fillIn';

function at<T>(this: ArrayLike<T>, place: number): T | undefined {
  return this[place < 0 ? this.length + place : place];
}

function throwIfAborted(this: AbortSignal): void {
  if (this.aborted) throw new Error('Aborted');
}

/** What the first browsers that read the current scripts lack, as far as the game uses it. */
export function fillInNewest(): void {
  fillIn(Object, { hasOwn: Function.call.bind(Object.prototype.hasOwnProperty) });
  for (const { prototype } of [Array, String]) fillIn(prototype, { at });
  fillIn(Object.getPrototypeOf(new AbortController().signal), { throwIfAborted });
}
