import type { Listener } from '../events/Dispatcher';
import { reportFault } from '../events/faults';
import { clock } from './clock';

interface Timer {
  readonly caller: object;
  readonly run: Listener;
  readonly args: readonly unknown[];
  /** Between two runs, in ms or in frames. */
  readonly step: number;
  readonly repeats: boolean;
  readonly inFrames: boolean;
  due: number;
  live: boolean;
}

type Plan = Pick<Timer, 'step' | 'repeats' | 'inFrames'>;

/** Timers by caller and function. Asking for the same pair again replaces the pending one and restarts its delay. */
export class Timers {
  readonly #timers = new Map<object, Map<Listener, Timer>>();
  readonly #loose = new Set<Timer>();
  #frame = 0;

  /** The number of the present frame. */
  get frame(): number {
    return this.#frame;
  }

  /** Calls once after some ms. */
  once(ms: number, caller: object, run: Listener, args: readonly unknown[] = []): void {
    this.#arm({ step: ms, repeats: false, inFrames: false }, caller, run, args);
  }

  /** Calls every some ms, at most once a frame. */
  loop(ms: number, caller: object, run: Listener, args: readonly unknown[] = []): void {
    this.#arm({ step: ms, repeats: true, inFrames: false }, caller, run, args);
  }

  /** Calls once after some frames. */
  frameOnce(frames: number, caller: object, run: Listener, args: readonly unknown[] = []): void {
    this.#arm({ step: frames, repeats: false, inFrames: true }, caller, run, args);
  }

  /** Calls every some frames. */
  frameLoop(frames: number, caller: object, run: Listener, args: readonly unknown[] = []): void {
    this.#arm({ step: frames, repeats: true, inFrames: true }, caller, run, args);
  }

  /** Calls once after some ms, beside any other such call. Returns what takes it back. */
  delay(ms: number, run: () => void): () => void {
    const timer = this.#timer({ step: ms, repeats: false, inFrames: false }, this, run, []);
    this.#loose.add(timer);
    return () => this.#stop(timer);
  }

  /** Stops one timer of a caller, or all that it has. */
  clear(caller: object, run?: Listener): void {
    const timers = this.#timers.get(caller);
    if (!timers) return;
    for (const timer of run ? [timers.get(run)] : [...timers.values()]) if (timer) this.#stop(timer);
  }

  has(caller: object, run: Listener): boolean {
    return !!this.#timers.get(caller)?.has(run);
  }

  /** Whom the live timers call. */
  get pending(): readonly Pick<Timer, 'caller' | 'run'>[] {
    return this.#all();
  }

  /** Who is called by the live timers, as "Class.method", for finding leaks. */
  names(): string[] {
    return this.#all().map(({ caller, run }) => `${caller.constructor.name}.${run.name}`);
  }

  /** Runs what is due: first by time, single calls before repeated ones, then the frame timers in order. */
  step(): void {
    this.#frame++;
    const now = clock.steady();
    const all = this.#all();
    const byTime = all.filter(timer => !timer.inFrames && timer.due <= now);
    const byFrame = all.filter(timer => timer.inFrames && timer.due <= this.#frame);
    byTime.sort((a, b) => a.due - b.due || +a.repeats - +b.repeats);
    for (const timer of byTime.concat(byFrame)) if (timer.live) this.#run(timer, now);
  }

  reset(): void {
    for (const timer of this.#all()) this.#stop(timer);
  }

  #all(): Timer[] {
    const all: Timer[] = [];
    for (const timers of this.#timers.values()) for (const timer of timers.values()) all.push(timer);
    for (const timer of this.#loose) all.push(timer);
    return all;
  }

  #timer({ step, repeats, inFrames }: Plan, caller: object, run: Listener, args: readonly unknown[]): Timer {
    const due = inFrames ? this.#frame + Math.max(1, step) : clock.steady() + step;
    return { caller, run, args, step, repeats, inFrames, due, live: true };
  }

  #arm(plan: Plan, caller: object, run: Listener, args: readonly unknown[]): void {
    this.clear(caller, run);
    let timers = this.#timers.get(caller);
    if (!timers) this.#timers.set(caller, (timers = new Map()));
    timers.set(run, this.#timer(plan, caller, run, args));
  }

  #stop(timer: Timer): void {
    timer.live = false;
    if (this.#loose.delete(timer)) return;
    const timers = this.#timers.get(timer.caller);
    if (timers?.get(timer.run) === timer) timers.delete(timer.run);
    if (!timers?.size) this.#timers.delete(timer.caller);
  }

  #run(timer: Timer, now: number): void {
    if (!timer.repeats) this.#stop(timer);
    else if (timer.inFrames) timer.due = this.#frame + Math.max(1, timer.step);
    else timer.due = Math.max(timer.due + timer.step, now + 1);
    try {
      (timer.run as (...all: unknown[]) => unknown).apply(timer.caller, timer.args as unknown[]);
    } catch (fault) {
      reportFault(fault);
    }
  }
}

export const timers = new Timers();
