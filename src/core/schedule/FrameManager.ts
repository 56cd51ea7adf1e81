import { refuseSecond, single } from '#core/Singleton';
import { attempt, clock, frames, Handler, type Listener, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { PassTable } from './PassTable';
import { pairKey } from './pairKey';
import { runGuarded } from './runGuarded';
import { SeparateFrame } from './SeparateFrame';

/** What moves with the game's time: the multiplier counts standard frames after a stall and is 1 otherwise. */
export interface TickObject {
  onTick(multiplier: number, elapsed: number): void;
}

const MEASURE_MS = 1000;
const LOW_RATE = 10;

/** Frames that are due every 16.7 ms come a little sooner at times. Whole ms keep most of those from being passed over. */
const wholeMs = () => Math.floor(clock.steady());

/** The game's clock. Everything that happens again and again runs from its tick, and rests while it is detached. */
export class FrameManager {
  static readonly Stand_Frame = 50;
  static readonly HIGH = 3;
  static readonly MIDDLE = 2;
  static readonly LOW = 1;
  static readonly LOSE = 0;

  static readonly #STANDARD_MS = 1000 / FrameManager.Stand_Frame;
  static readonly #STALL_MS = 3 * FrameManager.#STANDARD_MS;

  /** The time of the present tick, in whole ms of the steady clock: what the game takes for now. */
  static currentTimer = 0;
  static appStartTime = 0;

  static getInstance(): FrameManager {
    return single(FrameManager);
  }

  static get instance(): FrameManager {
    return single(FrameManager);
  }

  /** The least time between two ticks, in ms. */
  tickGap = 16;
  readonly frameHandlerDic = new PassTable<Handler>();
  /** Whether the last tick came without a stall. */
  isActive = false;
  /** Frames are counted from now on. */
  gameInited = false;
  /** How many measurements in a row found under 10 frames a second. */
  lowCount = 0;

  readonly #ticks = new Set<TickObject>();
  #lastTickTime: number;
  #frameCount = 0;
  #measuredAt = 0;
  #frameRate = 0;

  constructor() {
    refuseSecond(FrameManager, '单例类不能重复实例化');
    this.#lastTickTime = FrameManager.appStartTime = FrameManager.currentTimer = wholeMs();
    frames.elapsed = () => this.getFrameTime();
  }

  startFrameLoop(): void {
    timers.frameLoop(1, this, this.onEnterFrame);
  }

  stopFrameLoop(): void {
    timers.clear(this, this.onEnterFrame);
  }

  /** The stage was hidden. The engine goes on with its frames there, so nothing is left to do. */
  startOuterFrame(): void {}

  /** The stage shows again. */
  stopOuterFrame(): void {}

  /** Calls the function at every tick with the tick's time. A pair that is here already keeps its place. */
  addFrameHandler(fn: (now: number) => unknown, caller: object): void {
    this.frameHandlerDic.set(pairKey(fn, caller), new Handler(caller, fn, [], false));
  }

  removeFrameHandler(fn: Listener, caller: object): void {
    this.frameHandlerDic.delete(pairKey(fn, caller));
  }

  hasFrameHandler(fn: Listener, caller: object): boolean {
    return this.frameHandlerDic.has(pairKey(fn, caller));
  }

  addTick(ticked: TickObject): void {
    this.#ticks.add(ticked);
  }

  removeTick(ticked: TickObject): void {
    this.#ticks.delete(ticked);
  }

  hasTick(ticked: TickObject): boolean {
    return this.#ticks.has(ticked);
  }

  getTickList(): TickObject[] {
    return [...this.#ticks];
  }

  /** How long the present frame has lasted, in ms. */
  getFrameTime(): number {
    return clock.steady() - FrameManager.currentTimer;
  }

  /** Frames in the last second that was measured. */
  get frameRate(): number {
    return this.#frameRate;
  }

  /** How much the device can draw: `HIGH`, `MIDDLE`, `LOW` or `LOSE`. */
  get capability(): number {
    if (this.#frameRate > 55) return FrameManager.HIGH;
    if (this.#frameRate > 30) return FrameManager.MIDDLE;
    return this.#frameRate > 5 ? FrameManager.LOW : FrameManager.LOSE;
  }

  /** A worker that calls back every some ms, also where the page's own timers are slowed down. */
  createWorker(callback: () => void, ms: number): Worker {
    const worker = new Worker(new URL('./pulseWorker.ts', import.meta.url), { type: 'module' });
    worker.onmessage = () => callback();
    worker.postMessage(ms);
    return worker;
  }

  stopWorker(worker?: Worker | null): void {
    attempt(() => worker?.terminate());
  }

  /** One engine frame. */
  onEnterFrame(): void {
    const now = wholeMs();
    if (now - FrameManager.currentTimer < this.tickGap) return;
    FrameManager.currentTimer = now;
    this.frameHandlerDic.each(handler => runGuarded(() => handler.run(now), GameParams.debugMode));
    SeparateFrame.execute();
    this.#moveTicks(now);
    if (this.gameInited) this.#countFrame(now);
  }

  #moveTicks(now: number): void {
    const elapsed = now - this.#lastTickTime;
    this.#lastTickTime = now;
    this.isActive = elapsed < FrameManager.#STALL_MS;
    const multiplier = this.isActive ? 1 : elapsed / FrameManager.#STANDARD_MS;
    for (const ticked of this.getTickList()) if (this.hasTick(ticked)) ticked.onTick(multiplier, elapsed);
  }

  #countFrame(now: number): void {
    this.#frameCount++;
    if (now - this.#measuredAt < MEASURE_MS) return;
    this.#frameRate = this.#frameCount;
    this.#frameCount = 0;
    this.#measuredAt = now;
    this.lowCount = this.#frameRate < LOW_RATE ? this.lowCount + 1 : 0;
  }
}
