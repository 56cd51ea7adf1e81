import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import { FrameManager } from '#core/schedule/FrameManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import { DisplayNode, type Handler, timers } from '#engine';
import { restoreLooks } from '#ui/animation/restoreLooks';
import { type SceneEffect, UIEffectManager } from './UIEffectManager';

/** Plays until its time is over. */
const ENDLESS = Number.MAX_SAFE_INTEGER;

/** When an effect begins. Below 0 it plays where its owner has put it. */
export const StartType = { withCast: 0, onArrival: 1, byTimetable: 2, dependent: 3, placed: 4 } as const;

/** What passes on a scene or in a window and is over after some time. It returns to its pool then. */
export abstract class EffBase extends DisplayNode implements SceneEffect, Poolable {
  static readonly classType: string = 'com.common.effect.EffBase';

  readonly onlyKey = `eff${IdGenerator.newID()}`;
  inPool = false;
  /** In use, and not yet back in its pool. */
  isActive = false;
  isPlaying = false;

  // What it is to do, set before the start.
  /** How long it goes on, in ms. With 0 it plays once. */
  timeOut = 0;
  /** How long it waits before it shows, in ms. */
  delayTime = 0;
  /** Between two frames, in ms; how much faster than usual a skeleton plays. With 0 both go by their files. */
  frameGap = 1;
  /** Run once, at the end. */
  playEndHandler: Handler | null = null;

  /** Rounds that are left. The start sets it. */
  playCount = 1;

  protected startType = 0;
  /** The tick from which on the next step is due. */
  protected nextTime = 0;
  #endTime = 0;
  #showTime = 0;
  #life = 0;

  /** Tells one use of this pooled object from the next. */
  get life(): number {
    return this.#life;
  }

  /** Hook: shows the next frame, and sets `nextTime`. */
  protected abstract step(now: number): void;

  /** Hook: the delay is over. */
  protected show(): void {}

  /** Hook: stays as it is at its end, until its time is over or it is told to go. */
  protected get staysAtEnd(): boolean {
    return false;
  }

  start(type: number = StartType.withCast): void {
    const now = FrameManager.currentTimer;
    this.startType = type;
    this.playCount = this.timeOut && !this.staysAtEnd ? ENDLESS : 1;
    this.#endTime = this.timeOut && now + this.timeOut;
    this.#showTime = this.nextTime = now + this.delayTime;
    if (type !== StartType.dependent) this.run();
    if (!this.delayTime) this.#begin();
  }

  playFrame(now: number): void {
    if (this.#endTime && now >= this.#endTime) {
      this.playComplete(true);
      return;
    }
    if (this.#showTime && now >= this.#showTime) this.#begin();
    if (this.isPlaying && now >= this.nextTime) this.step(now);
  }

  pause(): void {
    this.visible = false;
    UIEffectManager.getInstance().onComplete(this);
  }

  /** Begins anew after a pause. */
  rePlay(): void {
    this.visible = true;
    this.nextTime = 0;
    this.run();
  }

  /** Counts the time that is left from now on. */
  resetOutTime(ms: number): void {
    this.timeOut = ms;
    this.#endTime = FrameManager.currentTimer + ms;
  }

  /** Ends it. One that stays at its end goes only by force. */
  playComplete(force = false): void {
    const { playEndHandler } = this;
    this.playEndHandler = null;
    const goesOn = this.survives(() => playEndHandler?.run());
    if (goesOn && (force || !this.staysAtEnd)) this.dispose();
  }

  /** Takes it off the screen and gives it back to its pool. */
  dispose(): void {
    this.onClearHander();
    if (!this.isActive) return;
    this.isActive = false;
    ObjectPool.disposeObject(this);
  }

  /** Makes it as if new, and calls back all that was still to come. */
  protected onClearHander(): void {
    this.#life++;
    UIEffectManager.getInstance().onComplete(this);
    timers.clear(this);
    TweenMin.kill(this);
    TweenMove.kill(this);
    TweenMin.killDelayCall(this.dispose, this);
    this.isPlaying = false;
    this.timeOut = this.delayTime = this.nextTime = this.#endTime = this.#showTime = 0;
    this.frameGap = this.playCount = 1;
    this.playEndHandler = null;
    restoreLooks(this);
    this.move(0, 0);
  }

  protected run(): void {
    this.isPlaying = true;
    UIEffectManager.getInstance().addEffect(this);
  }

  /** Makes a call that may end this effect. False when it has; the object may then already be in its next use. */
  protected survives(call: () => void): boolean {
    const life = this.#life;
    call();
    return life === this.#life;
  }

  protected override destroyed(): void {
    this.dispose();
  }

  #begin(): void {
    this.#showTime = 0;
    this.show();
  }
}
