import { ArrayUtil } from '#core/objects/ArrayUtil';
import type { Ease, Listener } from '#engine';

/** The common part of a record's values, in their order. */
export type TweenInit = [
  ease?: Ease | null,
  delay?: number,
  delayComplete?: Listener | null,
  delayCaller?: object | null,
  onComplete?: Listener | null,
  onCompleteCaller?: object | null,
  onCompleteParams?: unknown[] | null,
];

/** How a tween runs and whom it calls. One record is for one tween, which gives it back to the pool at its end. */
export class TweenVO {
  static readonly classType: string = 'com.utils.tarnelq.core.TweenVO';

  target: object | null = null;
  /** Linear when there is none. */
  ease: Ease | null = null;
  delay = 0;
  /** Called once when the delay is over. */
  delayComplete: Listener | null = null;
  delayCaller: object | null = null;
  delayCompleteParams: unknown[] | null = null;
  onComplete: Listener | null = null;
  onCompleteCaller: object | null = null;
  onCompleteParams: unknown[] | null = null;
  /** Called after every step but the last. */
  onFrameCall: Listener | null = null;
  onFrameCaller: object | null = null;
  onFrameCallParams: unknown[] | null = null;

  init(...values: TweenInit): this {
    const [ease = null, delay = 0, delayComplete = null, delayCaller = null, ...complete] = values;
    Object.assign(this, { ease, delay, delayComplete, delayCaller });
    return this.setComplete(...complete);
  }

  setComplete(onComplete?: Listener | null, caller?: object | null, params?: unknown[] | null): this {
    this.onComplete = onComplete ?? null;
    this.onCompleteCaller = caller ?? null;
    this.onCompleteParams = params ?? null;
    return this;
  }

  dispose(): void {
    for (const params of [this.onCompleteParams, this.delayCompleteParams]) if (params) ArrayUtil.recycArray(params);
    this.target = null;
    this.delayCompleteParams = null;
    this.onFrameCall = this.onFrameCaller = this.onFrameCallParams = null;
    this.init();
  }
}
