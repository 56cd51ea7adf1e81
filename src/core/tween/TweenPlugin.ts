import { ObjectPool } from '#core/objects/ObjectPool';
import { getValue } from './properties';
import type { RunningTween } from './RunningTween';
import { TweenPropVO } from './TweenPropVO';

/** Half a unit away from zero rounds up below zero too. */
const roundValue = (value: number) => Math.sign(value) * Math.round(Math.abs(value));

/** Drives several properties by one factor from 0 to 1, which a tween sets. */
export class TweenPlugin {
  /** The field of a tween's record that asks for this plugin. */
  propName = '';
  /** Whether values are rounded to whole numbers. */
  round = false;
  protected _tweens: TweenPropVO[] = [];
  protected _changeFactor = 0;

  get changeFactor(): number {
    return this._changeFactor;
  }
  set changeFactor(factor: number) {
    this._changeFactor = factor;
    this.apply(factor);
  }

  /** Takes the value that the record has for it. False when it cannot do anything with it. */
  onInitTween(target: object, value: unknown, _tween: RunningTween): boolean {
    this.addTween(target, this.propName, getValue(target, this.propName), value as number | string);
    return true;
  }

  dispose(): void {
    this.round = false;
    ObjectPool.disposeObjects(this._tweens);
    this._changeFactor = 0;
  }

  /** A text is the change itself, a number the end. What does not change is not driven. */
  protected addTween(target: object, property: string, start: number, end: number | string | null | undefined): void {
    const change = typeof end === 'number' ? end - start : Number(end ?? 0);
    if (change) this._tweens.push(ObjectPool.getObject(TweenPropVO).init2(target, property, start, change));
  }

  protected apply(factor: number): void {
    for (const property of this._tweens) property.write(this.rounded(property.at(factor)));
  }

  protected rounded(value: number): number {
    return this.round ? roundValue(value) : value;
  }
}
