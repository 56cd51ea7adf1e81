import { clock, type DisplayNode, frames } from '#engine';

/** Who taps so soon after something has come up has not seen it yet, in ms. */
const UNSEEN_MS = 300;

/** When something has come up under the finger. A tap that was meant for what stood there before does not count. */
export class Arrivals {
  static readonly #times = new WeakMap<DisplayNode, number>();

  static note(window: DisplayNode): void {
    Arrivals.#times.set(window, clock.steady());
  }

  /** A tap waits while a slow frame is drawn. It was aimed at what the player saw before. */
  static isNew(window: DisplayNode, unseenMs = UNSEEN_MS): boolean {
    const time = Arrivals.#times.get(window);
    return time !== undefined && frames.startedAt - time < unseenMs;
  }
}
