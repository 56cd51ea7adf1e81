/*
 * Keeps the start, change and end of one property, so that a tween or plugin can work out a value
 * by ratio and write it.
 */
import { setValue } from './properties';

/** One number of a target on its way. */
export class TweenPropVO {
  static readonly classType = 'TweenPropVO';

  target: object | null = null;
  property = '';
  start = 0;
  change = 0;
  end = 0;

  init(target: object, property: string, start: number, end: number): this {
    return Object.assign(this, { target, property, start, end, change: end - start });
  }

  init2(target: object, property: string, start: number, change: number): this {
    return Object.assign(this, { target, property, start, change, end: start + change });
  }

  /** The value after a share of the way. */
  at(ratio: number): number {
    // The stored end is returned as it is, because start + change may miss it by a rounding error.
    // From 60 to 100, a ratio of 0.49 gives 79.6.
    return ratio === 1 ? this.end : this.start + ratio * this.change;
  }

  write(value: number): void {
    if (this.target) setValue(this.target, this.property, value);
  }

  dispose(): void {
    this.target = null;
    this.property = '';
    this.start = this.change = this.end = 0;
  }
}
