import { TBezierVO } from '#core/tween/TBezierVO';
import { TweenMin } from '#core/tween/TweenMin';
import type { Ease } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FrameManager } from './FrameManager';
import { runGuarded } from './runGuarded';

/** Takes back one thing that was started. It may be called late, and twice. */
export type Stop = () => void;

export interface Pulse {
  /** Before the first gap begins, in ms. */
  readonly delay?: number;
  readonly gap: number;
  /** The first beat comes with the end of the delay, and not a gap later. */
  readonly leading?: boolean;
}

export interface TweenOptions {
  readonly ease?: Ease;
  readonly delay?: number;
  /** A curve that is drawn towards these points and ends at the last; the target turns along it. */
  readonly along?: readonly { x: number; y: number }[];
  /** Called when the delay is over. */
  readonly begin?: () => void;
  readonly complete?: () => void;
}

type NumberGoals<Target> = { [Name in keyof Target as Target[Name] extends number ? Name : never]?: number };

interface Job {
  readonly step: (elapsed: number) => void;
  last: number;
}

/**
 * Owns all that one run starts: delayed calls, ticks, pulses, tweens and whatever else can be undone. `end` takes all
 * of it back at once, and from then on nothing more can be started. It runs on the game's tick.
 */
export class RunScope {
  readonly #jobs = new Set<Job>();
  readonly #undos = new Set<() => void>();
  readonly #named = new Map<string, Stop>();
  #ended = false;

  get ended(): boolean {
    return this.#ended;
  }

  /** Calls at the first tick later than some ms from now. It replaces what waits under the same name. */
  after(ms: number, call: () => void, name?: string): Stop {
    let left = ms;
    const stop = this.everyFrame(elapsed => {
      left -= elapsed;
      if (left >= 0) return;
      stop();
      call();
    }, name);
    return stop;
  }

  /** Calls at every later tick, with the ms since the one before. */
  everyFrame(step: (elapsed: number) => void, name?: string): Stop {
    if (this.#ended) return () => {};
    if (!this.#jobs.size) FrameManager.getInstance().addFrameHandler(this.#tick, this);
    const job = { step, last: FrameManager.currentTimer };
    this.#jobs.add(job);
    return this.#name(name, () => {
      if (this.#jobs.delete(job) && !this.#jobs.size) FrameManager.getInstance().removeFrameHandler(this.#tick, this);
    });
  }

  /** Waits, then calls every so many ms, at most once a tick, with the number of the beat from 1. */
  pulse({ delay = 0, gap, leading = false }: Pulse, beat: (count: number) => void, name?: string): Stop {
    let wait = delay;
    let passed = leading ? gap : 0;
    let count = 0;
    return this.everyFrame(elapsed => {
      if (wait > 0) wait -= elapsed;
      else if ((passed += elapsed) >= gap) {
        passed = 0;
        beat(++count);
      }
    }, name);
  }

  /** Moves numbers of a target. Stopping leaves them where they are, and other tweens of the target alone. */
  tween<Target extends object>(
    target: Target,
    goals: NumberGoals<Target>,
    ms: number,
    options: TweenOptions = {},
  ): Stop {
    if (this.#ended) return () => {};
    const complete = () => {
      this.#undos.delete(stop);
      options.complete?.();
    };
    const vars = TweenMin.getTweenVO(TBezierVO, options.ease, options.delay, options.begin, null, complete);
    vars.bezier = options.along?.map(({ x, y }) => ({ x, y })) ?? null;
    vars.orientToBezier = !!options.along;
    const tween = TweenMin.to(target, ms, vars, Object.entries<number>(goals as never).flat());
    // Somebody else may have killed the tween, and the pool may have handed it on.
    const stop = this.onEnd(() => tween.vars?.onComplete === complete && tween.dispose(false));
    return stop;
  }

  /** Has something undone at the end, or earlier by what this returns. */
  onEnd(undo: () => unknown, name?: string): Stop {
    const stop = () => this.#undos.delete(stop) && undo();
    this.#undos.add(stop);
    if (this.#ended) stop();
    return this.#name(name, stop);
  }

  /** Whether something waits or runs under a name. */
  has(name: string): boolean {
    return this.#named.has(name);
  }

  stop(name: string): void {
    this.#named.get(name)?.();
  }

  end(): void {
    this.#ended = true;
    this.#jobs.clear();
    this.#named.clear();
    FrameManager.getInstance().removeFrameHandler(this.#tick, this);
    for (const undo of [...this.#undos].reverse()) undo();
  }

  #name(name: string | undefined, stop: Stop): Stop {
    if (!name || this.#ended) return stop;
    this.stop(name);
    const named = () => {
      if (this.#named.get(name) === named) this.#named.delete(name);
      stop();
    };
    this.#named.set(name, named);
    return named;
  }

  #tick(now: number): void {
    for (const job of [...this.#jobs]) {
      if (job.last === now || !this.#jobs.has(job)) continue;
      const elapsed = now - job.last;
      job.last = now;
      runGuarded(() => job.step(elapsed), GameParams.debugMode);
    }
  }
}
