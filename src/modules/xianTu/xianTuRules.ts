import type { XianTuRewardVO } from '#proto';

export const Page = { TRACK: 0, TASKS: 1, PACKS: 2 } as const;

/** What is claimed: of a step its free or its paid rewards, among the packs the free gift or the one for many purchases. */
export const Claim = { FREE: 1, PAID: 2 } as const;

/** A step of the track with what its row must know of the others. */
export interface TrackStep {
  readonly vo: XianTuRewardVO;
  readonly isFirst: boolean;
  readonly isReached: boolean;
  /** Undefined for the last. */
  readonly isNextReached: boolean | undefined;
  readonly hasPass: boolean;
  claim(type: number): void;
}

/** The first step at which something waits, else the first of all. */
export function firstWaiting(steps: readonly TrackStep[]): number {
  return Math.max(
    0,
    steps.findIndex(({ vo, isReached, hasPass }) => isReached && (!vo.state || (hasPass && !vo.rmbState))),
  );
}
