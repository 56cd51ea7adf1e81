import type { Handler } from '#engine';
import { GameParams } from '#launch/GameParams';
import { IdGenerator } from './IdGenerator';
import { runGuarded } from './runGuarded';

/** Handlers that run one in each pass, and one more for the end in the pass after them. */
export class FrameSequence {
  readonly id = IdGenerator.newObjId();
  readonly vect4: Handler[];

  constructor(
    handlers: readonly Handler[],
    readonly endFun?: Handler | null,
  ) {
    this.vect4 = [...handlers];
  }

  /** Takes one step; true when it was the last. */
  execute(): boolean {
    const next = this.vect4.shift();
    const step = next ?? this.endFun;
    if (step) runGuarded(() => step.run(), GameParams.debug);
    return !next;
  }
}
