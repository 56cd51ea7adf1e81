import { attempt } from '../events/faults';
import { clock } from './clock';
import { later } from './Later';
import { timers } from './Timers';

/** The order of a frame: timers and frame loops, then the deferred calls, then drawing. */
export const frames = {
  /** When the last frame began, by the steady clock. */
  startedAt: 0,

  /** How long the current frame has lasted, in ms. The game puts its own measure here. */
  elapsed: (): number => clock.steady() - frames.startedAt,

  /** From the start of the last frame to that of the current one, in ms. */
  interval: 0,

  /** Draws; the page's renderer sets it. */
  draw: (): void => {},

  /** While it is off, long work is done in one go and so ends sooner. While it is on, frames come in between. */
  paced: false,

  /** Settles in a later turn of the event loop; a page sets it. */
  nextTask: (): Promise<void> => Promise.resolve(),

  /** Long work awaits it between its pieces, so that a frame that is due can come first. */
  giveWay: (): Promise<void> => (frames.paced ? frames.nextTask() : Promise.resolve()),

  step(): void {
    const now = clock.steady();
    frames.interval = now - frames.startedAt;
    frames.startedAt = now;
    timers.step();
    later.flush();
    attempt(frames.draw);
  },
};
