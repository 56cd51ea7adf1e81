import { ArrayUtil } from '#core/objects/ArrayUtil';
import { TweenVO } from './TweenVO';

/** A point of a path by property: a number is the value itself, a text a change from where the property stood. */
export type PathPoint = Readonly<Record<string, number | string>>;

/** Turns a target along its path: the names of its place and rotation, degrees to add, and how far to look ahead. */
export type Orientation = readonly [x: string, y: string, rotation: string, added?: number, ahead?: number];

/** A tween along a curve. */
export class TBezierVO extends TweenVO {
  static override readonly classType = 'com.utils.tarnelq.core.TBezierVO';

  /** The curve is drawn towards these points and ends at the last one. */
  bezier: PathPoint[] | null = null;
  /** The curve passes through each of these points. */
  bezierThrough: PathPoint[] | null = null;
  orientToBezier: boolean | readonly Orientation[] = false;

  override dispose(): void {
    for (const points of [this.bezier, this.bezierThrough]) if (points) ArrayUtil.recycArray(points);
    this.bezier = this.bezierThrough = null;
    this.orientToBezier = false;
    super.dispose();
  }
}
