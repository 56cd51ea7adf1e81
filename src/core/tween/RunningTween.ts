import { ObjectPool } from '#core/objects/ObjectPool';
import { FrameManager } from '#core/schedule/FrameManager';
import { eases, type Listener } from '#engine';
import { TweenPropVO } from './TweenPropVO';
import type { TweenVO } from './TweenVO';

function call(fn: Listener | null, caller: object | null, params: unknown[] | null): void {
  fn?.apply(caller, (params ?? []) as never[]);
}

/** The tweens that run on each target, in the order in which they were started. */
export class TargetTable<Running extends RunningTween> {
  readonly #tweens = new Map<object, Running[]>();

  get(target: object): readonly Running[] {
    return this.#tweens.get(target) ?? [];
  }

  add(target: object, tween: Running): void {
    this.#tweens.set(target, [...this.get(target), tween]);
  }

  delete(target: object, tween: RunningTween): void {
    const others = this.get(target).filter(one => one !== tween);
    if (others.length) this.#tweens.set(target, others);
    else this.#tweens.delete(target);
  }

  /** Ends all tweens of a target, the last started first. What their callbacks start goes on. */
  kill(target: object, complete: boolean): void {
    const tweens = this.get(target);
    this.#tweens.delete(target);
    for (const tween of [...tweens].reverse()) tween.dispose(complete);
  }

  clear(): void {
    this.#tweens.clear();
  }
}

/** A change of a target's numbers over time, on the frame ticker's clock: what both kinds of tween have in common. */
export abstract class RunningTween<Vars extends TweenVO = TweenVO> {
  target: object | null = null;
  vars: Vars | null = null;
  duration = 0;
  startTime = 0;
  endTime = 0;
  /** The delay is over. */
  isStart = false;
  ratio = 0;
  /** The driven properties by name. */
  readonly propDic = new Map<string, TweenPropVO>();
  #inited = false;
  /** Tells one run of this pooled object from the next. */
  #run = 0;

  /** Lists the properties, from what they are now. */
  protected abstract listProperties(target: object, vars: Vars): void;

  protected abstract forget(target: object): void;

  /** Called when the tween ends with its completion callback, while it still has its properties. */
  protected settle(): void {}

  /** Puts every property to its end. */
  protected reachEnd(): void {
    this.#setUp();
    this.#write(1);
  }

  protected drive(target: object, property: string, start: number, end: number): void {
    this.propDic.set(property, ObjectPool.getObject(TweenPropVO).init(target, property, start, end));
  }

  protected releaseProperty(property: TweenPropVO): void {
    ObjectPool.disposeObject(property);
  }

  start(target: object, duration: number, vars: Vars): void {
    Object.assign(this, { target, duration, vars, isStart: false, ratio: 0 });
    vars.target = target;
    this.#inited = false;
    this.startTime = FrameManager.currentTimer + vars.delay;
    this.endTime = this.startTime + duration;
    if (vars.delay <= 0) this.#setUp();
    FrameManager.getInstance().addFrameHandler(this.update, this);
  }

  update(now: number): void {
    if (now > this.endTime) {
      this.#finish();
      return;
    }
    if (now < this.startTime || !this.#begin()) return;
    const vars = this.vars!;
    const ease = vars.ease ?? eases.Linear.easeNone;
    this.#write(this.duration > 0 ? ease(now - this.startTime, 0, 1, this.duration) : 1);
    call(vars.onFrameCall, vars.onFrameCaller, vars.onFrameCallParams);
  }

  /** Ends the tween, with its completion callback unless told otherwise. */
  dispose(complete = true): void {
    const { target, vars } = this;
    if (!target || !vars) return;
    if (complete) this.settle();
    FrameManager.getInstance().removeFrameHandler(this.update, this);
    this.forget(target);
    for (const property of this.propDic.values()) this.releaseProperty(property);
    this.propDic.clear();
    this.target = this.vars = null;
    this.#run++;
    if (complete) call(vars.onComplete, vars.onCompleteCaller, vars.onCompleteParams);
    ObjectPool.disposeObject(vars);
    ObjectPool.disposeObject(this);
  }

  #setUp(): void {
    if (this.#inited) return;
    this.#inited = true;
    this.listProperties(this.target!, this.vars!);
  }

  /** The delay is over. False when the callback has ended this tween; the object may already run another. */
  #begin(): boolean {
    this.#setUp();
    if (this.isStart) return true;
    this.isStart = true;
    const run = this.#run;
    const { delayComplete, delayCaller, delayCompleteParams } = this.vars!;
    call(delayComplete, delayCaller, delayCompleteParams);
    return run === this.#run;
  }

  #finish(): void {
    this.reachEnd();
    if (this.#begin()) this.dispose();
  }

  #write(ratio: number): void {
    this.ratio = ratio;
    for (const property of this.propDic.values()) property.write(property.at(ratio));
  }
}
