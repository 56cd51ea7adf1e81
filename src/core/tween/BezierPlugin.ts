/*
 * Builds one curve for each property that the points name, and writes the values of those curves
 * to the target as a tween advances. onInitTween makes the curves from what the target holds at
 * that moment; after that the tween sets changeFactor, whose setter leads to apply. Subclasses
 * change the shape by overriding curve alone.
 */
import { curveTowards, type Segment, valueOnCurve } from './curves';
import { getValue, setValue } from './properties';
import type { RunningTween } from './RunningTween';
import { type Orientation, type PathPoint, TBezierVO } from './TBezierVO';
import { TweenPlugin } from './TweenPlugin';

const ALONG_PATH: readonly Orientation[] = [['x', 'y', 'rotation']];
const LOOK_AHEAD = 0.01;

/** Moves a target along a curve that is drawn towards the given points. */
export class BezierPlugin extends TweenPlugin {
  static readonly _RAD2DEG = 180 / Math.PI;

  override propName = 'bezier';
  protected _target: object | null = null;
  protected readonly _beziers = new Map<string, readonly Segment[]>();
  protected _orientData: readonly Orientation[] = [];

  override onInitTween(target: object, points: unknown, tween: RunningTween): boolean {
    // TweenMin takes false as a sign to give the plugin back to the pool and drive nothing.
    if (!Array.isArray(points)) return false;
    this._target = target;
    const orient = tween.vars instanceof TBezierVO && tween.vars.orientToBezier;
    this._orientData = orient === true ? ALONG_PATH : orient || [];
    // A point may leave a property out; the curve of that property then has fewer values but still
    // takes the whole duration.
    for (const property of new Set((points as PathPoint[]).flatMap(Object.keys))) {
      this._beziers.set(property, this.curve(this.#valuesOf(target, property, points)));
    }
    return true;
  }

  override dispose(): void {
    super.dispose();
    this._target = null;
    this._beziers.clear();
    this._orientData = [];
  }

  protected curve(values: readonly number[]): Segment[] {
    return curveTowards(values);
  }

  protected override apply(factor: number): void {
    const target = this._target;
    if (!target) return;
    for (const [property, segments] of this._beziers) {
      setValue(target, property, this.rounded(valueOnCurve(segments, factor)));
    }
    // This must follow the writes above, since the direction is measured from the target's new
    // place to the curve a little further on. At factor 1 it looks at 1.01, where the last segment
    // is carried on.
    for (const [x, y, rotation, added = 0, ahead = LOOK_AHEAD] of this._orientData) {
      const dx = this.#at(x, factor + ahead) - getValue(target, x);
      const dy = this.#at(y, factor + ahead) - getValue(target, y);
      setValue(target, rotation, Math.atan2(dy, dx) * BezierPlugin._RAD2DEG + added);
    }
  }

  /** A property that the path does not name stays where it is. */
  #at(property: string, factor: number): number {
    const segments = this._beziers.get(property);
    return segments ? valueOnCurve(segments, factor) : getValue(this._target!, property);
  }

  /** The present value, then those of the points that name the property. */
  #valuesOf(target: object, property: string, points: readonly PathPoint[]): number[] {
    const start = getValue(target, property);
    const named = points.map(point => point[property]).filter(value => value !== undefined);
    // Each text counts from the start, not from the point before: from 10, '50' leads to 60, while
    // the number 50 leads to 50.
    return [start, ...named.map(value => (typeof value === 'string' ? start + Number(value) : value))];
  }
}
