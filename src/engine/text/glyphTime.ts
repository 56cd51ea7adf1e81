import { clock } from '../time/clock';
import { frames } from '../time/frames';
import { timers } from '../time/Timers';

const LEAST_MS = 5;
/** Of the time between two frames: where they are slow, texts would else be long without their characters. */
const SHARE = 0.3;

let frame = -1;
let spent = 0;

/** How long a paced frame may draw new glyphs. Texts that lack some are completed in the next frames. */
export const glyphTime = {
  get isUp(): boolean {
    return frames.paced && frame === timers.frame && spent >= Math.max(LEAST_MS, SHARE * frames.interval);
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
