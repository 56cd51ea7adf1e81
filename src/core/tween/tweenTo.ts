import type { Ease } from '#engine';
import { TweenMin } from './TweenMin';

export interface TweenToOptions {
  /** Linear without one. */
  ease?: Ease;
  delay?: number;
  /** Called when the delay is over. */
  begin?: () => void;
  /** Called at the end, unless the tween is killed. */
  done?: () => void;
}

type NumbersOf<T> = { [Key in keyof T as T[Key] extends number ? Key : never]?: number };

/** A `TweenMin` in one call, whose goals the compiler checks. `TweenMin.kill` ends it. */
export function tweenTo<T extends object>(
  target: T,
  ms: number,
  goals: NumbersOf<T>,
  { ease, delay, begin, done }: TweenToOptions = {},
): void {
  const named = Object.entries(goals).flat() as (string | number)[];
  TweenMin.to(target, ms, TweenMin.newTweenVO(ease, delay, begin, null, done), named);
}
