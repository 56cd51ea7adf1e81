import { clock, type DisplayNode, isUnseen } from '#engine';

/** When something has come up under the finger. A tap that was meant for what stood there before does not count. */
export class Arrivals {
  static readonly #times = new WeakMap<DisplayNode, number>();

  static note(window: DisplayNode): void {
    Arrivals.#times.set(window, clock.steady());
  }

  static isNew(window: DisplayNode, unseenMs?: number): boolean {
    const time = Arrivals.#times.get(window);
    return time !== undefined && isUnseen(time, unseenMs);
  }
}
