import { catalogText } from '#core/globals';
import { ObjectPool } from '#core/objects/ObjectPool';
import { getValue } from './properties';
import { RunningTween, TargetTable } from './RunningTween';
import { TMoveVO } from './TMoveVO';
import type { TweenInit } from './TweenVO';

const PROPERTIES = ['x', 'y', 'scaleX', 'scaleY', 'alpha'] as const;

/** Moves a display object: its place, scale and alpha. */
export class TweenMove extends RunningTween<TMoveVO> {
  static readonly classType = 'TweenMove';
  static readonly targetDic = new TargetTable<TweenMove>();

  /** Completes at once when the target is already at x and y, whatever else the record asks for. */
  static to(target: object, duration: number, vars: TMoveVO): void {
    if (!target) throw new Error(catalogText(3131));
    if (vars.x === getValue(target, 'x') && vars.y === getValue(target, 'y')) {
      vars.onComplete?.apply(vars.onCompleteCaller, (vars.onCompleteParams ?? []) as never[]);
      ObjectPool.disposeObject(vars);
      return;
    }
    const move = ObjectPool.getObject(TweenMove);
    move.start(target, duration, vars);
    TweenMove.targetDic.add(target, move);
  }

  /** Stops all moves of a target where they are, or with `complete` at their ends. */
  static kill(target: object, complete = false): void {
    TweenMove.targetDic.kill(target, complete);
  }

  static newTweenVO(
    x?: number,
    y?: number,
    scaleX?: number,
    scaleY?: number,
    alpha?: number,
    ...values: TweenInit
  ): TMoveVO {
    return ObjectPool.getObject(TMoveVO)
      .initProp(x, y, scaleX, scaleY, alpha)
      .init(...values);
  }

  /** Forgets everything that runs, so that a test starts afresh. */
  static reset(): void {
    TweenMove.targetDic.clear();
  }

  protected override listProperties(target: object, vars: TMoveVO): void {
    for (const name of PROPERTIES) {
      if (!Number.isNaN(vars[name])) this.drive(target, name, getValue(target, name), vars[name]);
    }
  }

  protected override forget(target: object): void {
    TweenMove.targetDic.delete(target, this);
  }

  protected override settle(): void {
    this.reachEnd();
  }
}
