import { clock, timers } from '#engine';

/** What takes no longer than a frame is fired at once. */
const FRAME_MS = 17;

/** Fires so many shots with a gap between them, beginning with the next frame. A slow frame fires several. */
export class Volley {
  readonly #start = clock.steady();
  #fired = 0;

  constructor(
    private readonly count: number,
    private readonly gap: number,
    private readonly fire: () => void,
    private readonly onEnd: () => void,
  ) {
    timers.frameLoop(1, this, this.#step);
  }

  #step(): void {
    const { count, gap } = this;
    const isAtOnce = count === 1 || count * gap <= FRAME_MS;
    const due = isAtOnce ? count : Math.min(count, Math.floor((clock.steady() - this.#start) / gap));
    while (this.#fired < due) {
      this.#fired++;
      this.fire();
    }
    if (this.#fired < count) return;
    timers.clear(this);
    this.onEnd();
  }
}
