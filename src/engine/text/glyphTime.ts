import { clock } from '../time/clock';
import { frames } from '../time/frames';
import { timers } from '../time/Timers';

const LIMIT_MS = 5;

let frame = -1;
let spent = 0;

/** How long a paced frame may draw new glyphs. Texts that lack some are completed in the next frames. */
export const glyphTime = {
  get isUp(): boolean {
    return frames.paced && frame === timers.frame && spent >= LIMIT_MS;
  },

  spend<Result>(draw: () => Result): Result {
    if (frame !== timers.frame) spent = 0;
    frame = timers.frame;
    const start = clock.steady();
    const result = draw();
    spent += clock.steady() - start;
    return result;
  },

  /** This frame takes as long as it needs. */
  waive(): void {
    frame = timers.frame;
    spent = Number.NEGATIVE_INFINITY;
  },
};
