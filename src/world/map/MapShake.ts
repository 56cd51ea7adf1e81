import type { Point } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { RunScope } from '#core/schedule/RunScope';

/** By how many pixels each swing is smaller than the one before. */
const DAMPING = 2;

export interface Swings {
  readonly amplitude: number;
  /** In ms: at least so long, and so long for each swing. */
  readonly duration: number;
  readonly swingTime: number;
}

/** Swings something diagonally, less and less, and starts over until its time is up. */
export class MapShake {
  readonly #run = new RunScope();
  readonly #endTime: number;

  /** @param home where the thing belongs just now */
  constructor(
    private readonly shaken: Point,
    private readonly home: () => Point,
    private readonly swings: Swings,
  ) {
    this.#endTime = FrameManager.currentTimer + swings.duration;
    this.#swing(swings.amplitude, 1);
  }

  moves(thing: Point): boolean {
    return this.isRunning && thing === this.shaken;
  }

  get isRunning(): boolean {
    return !this.#run.ended;
  }

  /** Has something undone when the shake is over. */
  onEnd(undo: () => void): void {
    this.#run.onEnd(undo);
  }

  /** Puts the thing back. */
  stop(): void {
    if (this.isRunning) Object.assign(this.shaken, this.home());
    this.#run.end();
  }

  #swing(left: number, side: number): void {
    if (left <= 0 && FrameManager.currentTimer > this.#endTime) {
      this.stop();
      return;
    }
    const reach = left > 0 ? left : this.swings.amplitude;
    const { x, y } = this.home();
    const complete = () => this.#swing(reach - DAMPING, -side);
    this.#run.tween(this.shaken, { x: x + side * reach, y: y + side * reach }, this.swings.swingTime, { complete });
  }
}
