import { clock } from '../time/clock';
import { timers } from '../time/Timers';
import { type Ease, eases } from './eases';

/** Numbers by the names of the target's properties. */
type Values<K extends PropertyKey = string> = Readonly<Record<K, number>>;

export interface TweenOptions {
  /** Default linear. */
  ease?: Ease;
  /** Ms before it starts; it then takes the values of that moment. */
  delay?: number;
  /** Called at the end. A tween that is cleared or replaced has none. */
  complete?: () => void;
  /** Called after each step, the last one included. */
  update?: () => void;
  /** Leaves the target's other tweens running. */
  beside?: boolean;
}

const running = new WeakMap<object, Set<Tween>>();

function valuesOf(target: object, names: readonly string[]): Values {
  const values = target as Values;
  return Object.fromEntries(names.map(name => [name, Number(values[name] ?? 0)]));
}

/** Moves numbers of an object from what they are to what they shall be, frame by frame, through its setters. */
export class Tween {
  /** Replaces what still runs on the target. */
  static to<T extends object, K extends keyof T>(
    target: T,
    goals: Values<K>,
    ms: number,
    options: TweenOptions = {},
  ): void {
    if (!options.beside) Tween.clear(target);
    new Tween(target, goals, ms, options);
  }

  /** Starts at the given values and goes back to the present ones. */
  static from<T extends object, K extends keyof T>(
    target: T,
    starts: Values<K>,
    ms: number,
    options: TweenOptions = {},
  ): void {
    if (!options.beside) Tween.clear(target);
    const goals = valuesOf(target, Object.keys(starts));
    Object.assign(target, starts);
    new Tween(target, goals, ms, options);
  }

  /** Stops all tweens of a target where they are. */
  static clear(target: object): void {
    for (const tween of running.get(target) ?? []) tween.#stop();
  }

  readonly #target: object;
  readonly #goals: Values;
  readonly #ms: number;
  readonly #options: TweenOptions;
  readonly #startsAt: number;
  #starts: Values | undefined;

  private constructor(target: object, goals: Values, ms: number, options: TweenOptions) {
    this.#target = target;
    this.#goals = goals;
    this.#ms = ms;
    this.#options = options;
    this.#startsAt = clock.steady() + (options.delay ?? 0);
    if (!options.delay) this.#starts = valuesOf(target, Object.keys(goals));
    const others = running.get(target);
    if (others) others.add(this);
    else running.set(target, new Set([this]));
    timers.frameLoop(1, this, this.#step);
  }

  #step(): void {
    const elapsed = clock.steady() - this.#startsAt;
    if (elapsed < 0) return;
    const { ease = eases.Linear.easeNone, update, complete } = this.#options;
    const names = Object.keys(this.#goals);
    const starts = (this.#starts ??= valuesOf(this.#target, names));
    const ends = elapsed >= this.#ms;
    if (ends) this.#stop();
    for (const name of names) {
      const start = starts[name]!;
      const goal = this.#goals[name]!;
      this.#write(name, ends ? goal : ease(elapsed, start, goal - start, this.#ms));
    }
    update?.();
    if (ends) complete?.();
  }

  /** Sprites that were destroyed meanwhile throw at a write; the tween goes on to its end without them. */
  #write(name: string, value: number): void {
    const target = this.#target as Record<string, unknown>;
    if (target['destroyed'] !== true) target[name] = value;
  }

  #stop(): void {
    timers.clear(this);
    const others = running.get(this.#target);
    others?.delete(this);
    if (!others?.size) running.delete(this.#target);
  }
}
