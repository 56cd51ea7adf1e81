import { BezierPlugin } from './BezierPlugin';
import { curveThrough, type Segment } from './curves';

/** Moves a target along a curve that passes through the given points. */
export class BezierThroughPlugin extends BezierPlugin {
  override propName = 'bezierThrough';

  protected override curve(values: readonly number[]): Segment[] {
    return curveThrough(values);
  }
}
