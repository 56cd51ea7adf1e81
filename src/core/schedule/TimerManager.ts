import { ObjectPool } from '#core/objects/ObjectPool';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock, Handler, type Listener } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FrameManager } from './FrameManager';
import { IntervalVO } from './IntervalVO';
import { PassTable } from './PassTable';
import { pairKey } from './pairKey';
import { runGuarded } from './runGuarded';
import { TimeoutVO } from './TimeoutVO';
import { timerReport } from './timerReport';

/** A record that a countdown hands to its callback every second. */
export interface CountDownParams {
  sec?: number;
}

interface CountDownVO {
  readonly key: string;
  readonly caller: object;
  endTime: number;
  readonly secCallBack: Listener | null;
  readonly completeCall: Listener | null;
  readonly params?: CountDownParams;
}

/** What a countdown's callback gets every second: the record that was given, else the seconds left. */
type Reported<Params> = Params extends CountDownParams ? Params : number;

const TIMEOUT_PASS_MS = 90;
const SECOND_PASS_MS = 1000;

/**
 * The game's timers. They run on the frame ticker's time and rest with it: timeouts and intervals are looked at every
 * 90 ms, what comes every second and the countdowns every second. Everything is offered on the class too.
 */
export class TimerManager {
  static get instance(): TimerManager {
    return single(TimerManager);
  }

  readonly timeoutDic = new Map<string, TimeoutVO>();
  /** The pending timeouts in the order in which they are called, from last to first. */
  readonly timeoutArr: TimeoutVO[] = [];
  readonly intervalDic = new PassTable<IntervalVO>();
  readonly SecondLoopDic = new PassTable<Handler>();
  readonly countDownDic = new PassTable<CountDownVO>();
  last90Timer = clock.steady();
  lastSecondTimer = clock.steady();
  #timeoutsSet = 0;

  constructor() {
    FrameManager.getInstance().addFrameHandler(this.frameLoop, this);
  }

  /**
   * Calls once after some ms, with what is appended to the list that this returns; append at once, the list is reused.
   * The key stands for caller and function when none is given. While a timeout waits under it, setting it again only
   * empties its list, and starts the delay anew with `reset`.
   */
  setTimeout(fn: Listener, caller: object, ms: number, key?: string | null, reset = false): unknown[] {
    const id = key || pairKey(fn, caller);
    const pending = this.timeoutDic.get(id);
    const endTime = clock.steady() + ms;
    if (pending) {
      if (reset) pending.endTime = endTime;
      pending.arg.length = 0;
      this.timeoutArr.sort((a, b) => b.endTime - a.endTime);
      return pending.arg;
    }
    const order = ++this.#timeoutsSet;
    const timeout = Object.assign(ObjectPool.getObject(TimeoutVO), { key: id, endTime, handler: fn, caller, order });
    this.timeoutDic.set(id, timeout);
    this.timeoutArr.push(timeout);
    return timeout.arg;
  }

  /** Takes a timeout back; with `all`, every other one of this caller and function too. With `run` they are called now. */
  clearTimeout(fn: Listener, caller: object, key?: string | null, all = false, run = false): void {
    const first = this.hasTimeout(fn, caller, key);
    if (!first && !all) return;
    const others = all ? [...this.timeoutDic.values()].filter(one => one.handler === fn && one.caller === caller) : [];
    const taken = new Set(first ? [first, ...others] : others);
    const finish = (timeout: TimeoutVO) => run && timeout.run();
    this.#takeOut([...taken], () => true, finish);
  }

  hasTimeout(fn: Listener, caller: object, key?: string | null): TimeoutVO | undefined {
    return this.timeoutDic.get(key || pairKey(fn, caller));
  }

  /** Calls every some ms. A pair that has an interval keeps it as it is. */
  setInterval(fn: Listener, caller: object, delay: number, args: unknown[] | null = null): void {
    const key = pairKey(fn, caller);
    if (this.intervalDic.has(key)) return;
    const nextTime = FrameManager.currentTimer + delay;
    const interval = Object.assign(ObjectPool.getObject(IntervalVO), { nextTime, delay, fun: fn, caller, args });
    this.intervalDic.set(key, interval);
  }

  clearInterval(fn: Listener, caller: object): void {
    const key = pairKey(fn, caller);
    const interval = this.intervalDic.get(key);
    if (!interval) return;
    this.intervalDic.delete(key);
    ObjectPool.disposeObject(interval);
  }

  clearAllInterval(): void {
    const intervals = this.intervalDic.values();
    this.intervalDic.clear();
    ObjectPool.disposeObjects(intervals);
  }

  hasInterval(fn: Listener, caller: object): IntervalVO | undefined {
    return this.intervalDic.get(pairKey(fn, caller));
  }

  /** Calls once a second. */
  addToSecond(fn: () => unknown, caller: object): void {
    const key = pairKey(fn, caller);
    if (!this.SecondLoopDic.has(key)) this.SecondLoopDic.set(key, new Handler(caller, fn, [], false));
  }

  hasSecond(fn: Listener, caller: object): Handler | undefined {
    return this.SecondLoopDic.get(pairKey(fn, caller));
  }

  removeFromSceond(fn: Listener, caller: object): void {
    this.SecondLoopDic.delete(pairKey(fn, caller));
  }

  /**
   * Calls back every second with the seconds left, or with `params`, in which `sec` is those seconds; then calls
   * `completeCall`. A countdown that runs under the same key gives way silently. It goes by the server's time, and so is
   * right also after the device has slept.
   */
  startCountDown<Params extends CountDownParams | undefined = undefined>(
    key: string,
    seconds: number,
    caller: object,
    secCallBack: ((reported: Reported<NoInfer<Params>>) => unknown) | null,
    completeCall: (() => unknown) | null = null,
    params?: Params,
  ): string {
    const endTime = 1000 * seconds + TimeUtil.getMilliseconds();
    this.countDownDic.delete(key);
    this.countDownDic.set(key, { key, caller, endTime, secCallBack, completeCall, params });
    return key;
  }

  stopCoundDown(key: string): void {
    this.countDownDic.delete(key);
  }

  /** Runs at every tick. Each period starts anew at the tick that served it. */
  frameLoop(now: number): void {
    if (now - this.last90Timer >= TIMEOUT_PASS_MS) {
      this.#runTimeouts(now);
      this.#runIntervals(now);
      this.last90Timer = now;
    }
    if (now - this.lastSecondTimer >= SECOND_PASS_MS) {
      this.SecondLoopDic.each(handler => this.#guard(() => handler.run(), 'secondloop'));
      this.countDownDic.each(countDown => this.#guard(() => this.#countDown(countDown), 'secondloop'));
      this.lastSecondTimer = now;
    }
  }

  /** Prints everything that waits. */
  checkLoop(): void {
    for (const line of timerReport(this)) console.log(line);
  }

  #guard(call: () => unknown, tag: string): void {
    runGuarded(call, GameParams.debugMode, tag);
  }

  #runTimeouts(now: number): void {
    this.#takeOut(
      [...this.timeoutArr].reverse(),
      timeout => timeout.endTime <= now,
      timeout => this.#guard(() => timeout.run(), 'timerLoop'),
    );
  }

  /**
   * Takes timeouts out one after the other and finishes each. One that was cleared meanwhile is no longer there, and
   * one that was set meanwhile has a higher order, even where it reuses an entry of the list.
   */
  #takeOut(
    timeouts: readonly TimeoutVO[],
    isMeant: (timeout: TimeoutVO) => boolean,
    finish: (timeout: TimeoutVO) => void,
  ): void {
    const last = this.#timeoutsSet;
    for (const timeout of timeouts) {
      if (timeout.order > last || this.timeoutDic.get(timeout.key) !== timeout || !isMeant(timeout)) continue;
      this.timeoutDic.delete(timeout.key);
      this.timeoutArr.splice(this.timeoutArr.lastIndexOf(timeout), 1);
      finish(timeout);
      ObjectPool.disposeObject(timeout);
    }
  }

  #runIntervals(now: number): void {
    this.intervalDic.each(interval => {
      if (interval.nextTime >= now) return;
      interval.nextTime = now + interval.delay;
      this.#guard(() => interval.run(), 'timerLoop');
    });
  }

  #countDown(countDown: CountDownVO): void {
    const { key, caller, secCallBack, completeCall, params } = countDown;
    const left = countDown.endTime - TimeUtil.getMilliseconds();
    if (left <= 0) {
      this.countDownDic.delete(key);
      completeCall?.call(caller);
      return;
    }
    const sec = Math.ceil(left / 1000);
    if (params) params.sec = sec;
    secCallBack?.call(caller, (params ?? sec) as never);
  }

  static readonly setTimeout: TimerManager['setTimeout'] = (...all) => TimerManager.instance.setTimeout(...all);
  static readonly clearTimeout: TimerManager['clearTimeout'] = (...all) => TimerManager.instance.clearTimeout(...all);
  static readonly hasTimeout: TimerManager['hasTimeout'] = (...all) => TimerManager.instance.hasTimeout(...all);
  static readonly setInterval: TimerManager['setInterval'] = (...all) => TimerManager.instance.setInterval(...all);
  static readonly clearInterval: TimerManager['clearInterval'] = (...all) =>
    TimerManager.instance.clearInterval(...all);
  static readonly hasInterval: TimerManager['hasInterval'] = (...all) => TimerManager.instance.hasInterval(...all);
  static readonly addToSecond: TimerManager['addToSecond'] = (...all) => TimerManager.instance.addToSecond(...all);
  static readonly hasSecond: TimerManager['hasSecond'] = (...all) => TimerManager.instance.hasSecond(...all);
  static readonly removeFromSceond: TimerManager['removeFromSceond'] = (...all) =>
    TimerManager.instance.removeFromSceond(...all);
  static readonly startCountDown: TimerManager['startCountDown'] = (...all) =>
    TimerManager.instance.startCountDown(...all);
  static readonly stopCoundDown: TimerManager['stopCoundDown'] = (...all) =>
    TimerManager.instance.stopCoundDown(...all);
}
