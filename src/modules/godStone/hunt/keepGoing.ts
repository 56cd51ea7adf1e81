import type { RunScope } from '#core/schedule/RunScope';

const LOOK_MS = 1000;

export interface Watch {
  readonly what: string;
  /** For so long it may stay the same. */
  readonly seconds: number;
  /** What has to change. Undefined while it may rest, which does not count. */
  readonly state: () => unknown;
  readonly remedy: () => void;
}

/** Gets going again what has stood still for too long, whatever the cause. The console tells, so that it hides no fault. */
export function keepGoing(scope: RunScope, { what, seconds, state, remedy }: Watch): void {
  let last = state();
  let same = 0;
  scope.pulse({ gap: LOOK_MS }, () => {
    const now = state();
    if (now === undefined) return;
    same = now === last ? same + 1 : 0;
    last = now;
    if (same < seconds) return;
    same = 0;
    console.warn(`${what} has stood still for ${seconds} s`);
    remedy();
  });
}
