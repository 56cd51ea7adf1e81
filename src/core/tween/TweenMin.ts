import { catalogText } from '#core/globals';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import { OrderedDictionary } from '#core/objects/OrderedDictionary';
import type { Listener } from '#engine';
import { BezierPlugin } from './BezierPlugin';
import { BezierThroughPlugin } from './BezierThroughPlugin';
import { getValue } from './properties';
import { RunningTween, TargetTable } from './RunningTween';
import { TweenDelayCall } from './TweenDelayCall';
import { TweenPlugin } from './TweenPlugin';
import type { TweenPropVO } from './TweenPropVO';
import { type TweenInit, TweenVO } from './TweenVO';

/** Names of properties, each followed by its end value. */
export type TweenGoals = (string | number)[];

/** Moves any numbers of a target, also along curves. Several tweens of one target run side by side. */
export class TweenMin extends RunningTween {
  static readonly classType = 'TweenMin';
  static readonly targetDic = new TargetTable<TweenMin>();
  /** By the field of the record that asks for them. */
  static readonly plugins = new OrderedDictionary<new () => TweenPlugin>(true);

  /** The record and the list of goals belong to the tween from now on. */
  static to(target: object, duration: number, vars: TweenVO, args: TweenGoals | null = null): TweenMin {
    if (!target) throw new Error(catalogText(3132));
    const tween = ObjectPool.getObject(TweenMin);
    tween.args = args;
    tween.start(target, duration, vars);
    TweenMin.targetDic.add(target, tween);
    return tween;
  }

  /** Stops all tweens of a target where they are. */
  static kill(target: object, complete = false): void {
    TweenMin.targetDic.kill(target, complete);
  }

  static newTweenVO(...values: TweenInit): TweenVO {
    return TweenMin.getTweenVO(TweenVO, ...values);
  }

  static getTweenVO<Vars extends TweenVO>(recordClass: PooledClass<Vars>, ...values: TweenInit): Vars {
    return ObjectPool.getObject(recordClass).init(...values);
  }

  static recycTweenVO(record: TweenVO): void {
    ObjectPool.disposeObject(record);
  }

  /**
   * Calls once after some ms, with what is appended to the list that this returns; append at once, the list is reused.
   * A call of the same caller and function that still waits is dropped.
   */
  static delayCall(ms: number, fn: Listener, caller: object): unknown[] {
    return TweenDelayCall.start(ms, fn, caller);
  }

  /** Takes a delayed call back, or with `run` makes it now. False when there is none. */
  static killDelayCall(fn: Listener, caller: object, run = false): boolean {
    return TweenDelayCall.kill(fn, caller, run);
  }

  static init(): void {
    for (const plugin of [BezierPlugin, BezierThroughPlugin]) TweenMin.plugins.set(new plugin().propName, plugin);
  }

  /** Forgets everything that runs, so that a test starts afresh. */
  static reset(): void {
    TweenMin.targetDic.clear();
    TweenDelayCall.reset();
  }

  args: TweenGoals | null = null;

  override dispose(complete = true): void {
    const { args } = this;
    this.args = null;
    super.dispose(complete);
    if (args) ArrayUtil.recycArray(args);
  }

  protected override listProperties(target: object, vars: TweenVO): void {
    const goals = this.args ?? [];
    for (let i = 0; i + 1 < goals.length; i += 2) {
      const name = String(goals[i]);
      this.drive(target, name, getValue(target, name), Number(goals[i + 1]));
    }
    for (const name of TweenMin.plugins.keys) this.#plugIn(String(name), target, vars);
  }

  protected override forget(target: object): void {
    TweenMin.targetDic.delete(target, this);
  }

  protected override releaseProperty(property: TweenPropVO): void {
    const { target } = property;
    super.releaseProperty(property);
    if (target instanceof TweenPlugin) ObjectPool.disposeObject(target, target.propName);
  }

  #plugIn(name: string, target: object, vars: TweenVO): void {
    const value = (vars as unknown as Record<string, unknown>)[name];
    if (value === undefined || value === null) return;
    const plugin = ObjectPool.getObject(TweenMin.plugins.get(name)!, name);
    if (plugin.onInitTween(target, value, this)) this.drive(plugin, 'changeFactor', 0, 1);
    else ObjectPool.disposeObject(plugin, name);
  }
}
