import type { Point } from '#core/objects/MathUtil';

/** A straight way at a steady pace, in pixels and ms. */
export class Stretch {
  readonly arrivalTime: number;

  constructor(
    readonly from: Point,
    readonly to: Point,
    readonly startTime: number,
    readonly duration: number,
  ) {
    this.arrivalTime = startTime + duration;
  }

  /** How long it still takes. */
  leftAt(now: number): number {
    return Math.min(this.duration, Math.max(0, this.arrivalTime - now));
  }

  /** On a whole pixel. */
  placeAt(now: number): Point {
    const { from, to } = this;
    const left = this.duration && this.leftAt(now) / this.duration;
    return { x: Math.round(to.x - (to.x - from.x) * left), y: Math.round(to.y - (to.y - from.y) * left) };
  }
}
