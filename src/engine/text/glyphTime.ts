import { clock } from '../time/clock';
import { timers } from '../time/Timers';

let frame = -1;
let spent = 0;

/** How long a frame may draw new glyphs. Texts that lack some are completed in the next frames. */
export const glyphTime = {
  /** In ms. Where things move, a late letter is better than a stall. */
  limit: Number.POSITIVE_INFINITY,

  get isUp(): boolean {
    return frame === timers.frame && spent >= this.limit;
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
