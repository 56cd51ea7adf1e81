import { ObjectPool } from '#core/objects/ObjectPool';
import { FrameManager } from '#core/schedule/FrameManager';
import { pairKey } from '#core/schedule/pairKey';
import { runGuarded } from '#core/schedule/runGuarded';
import { clock, type Listener } from '#engine';
import { GameParams } from '#launch/GameParams';

/** A call to be made at the first tick after some ms. Each caller and function has one at a time. */
export class TweenDelayCall {
  static readonly classType = 'TweenDelayCall';
  static readonly #pending = new Map<string, TweenDelayCall>();

  /** Replaces the pair's pending call. Returns the list of arguments, to which the caller appends at once. */
  static start(ms: number, fn: Listener, caller: object): unknown[] {
    TweenDelayCall.kill(fn, caller);
    const call = ObjectPool.getObject(TweenDelayCall);
    Object.assign(call, { fun: fn, caller, endTime: clock.steady() + ms });
    TweenDelayCall.#pending.set(pairKey(fn, caller), call);
    FrameManager.getInstance().addFrameHandler(call.update, call);
    return call.params;
  }

  /** Takes a pending call back, or makes it now. False when there is none. */
  static kill(fn: Listener, caller: object, run = false): boolean {
    const key = pairKey(fn, caller);
    const call = TweenDelayCall.#pending.get(key);
    if (!call) return false;
    TweenDelayCall.#pending.delete(key);
    FrameManager.getInstance().removeFrameHandler(call.update, call);
    if (run)
      runGuarded(() => fn.apply(caller, call.params as never[]), GameParams.debug, 'Error', 'TweenMin.delayCall-');
    ObjectPool.disposeObject(call);
    return true;
  }

  static reset(): void {
    TweenDelayCall.#pending.clear();
  }

  fun: Listener | null = null;
  caller: object | null = null;
  readonly params: unknown[] = [];
  endTime = 0;

  update(now: number): void {
    if (now > this.endTime) TweenDelayCall.kill(this.fun!, this.caller!, true);
  }

  dispose(): void {
    this.fun = this.caller = null;
    this.params.length = 0;
  }
}
