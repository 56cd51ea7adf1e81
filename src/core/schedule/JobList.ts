import { GameParams } from '#launch/GameParams';
import { runGuarded } from './runGuarded';

/** Jobs that wait under one key. Each pass runs the oldest ones, at most `eachCount` and at least one. */
export abstract class JobList {
  constructor(public eachCount = 10) {}

  /** Takes the oldest job off the list. */
  protected abstract take(): (() => unknown) | undefined;

  /** Forgets every job. */
  abstract dispose(): void;

  execute(): void {
    for (let left = Math.max(1, this.eachCount); left > 0; left--) {
      const job = this.take();
      if (!job) return;
      runGuarded(job, GameParams.debug);
    }
  }
}
