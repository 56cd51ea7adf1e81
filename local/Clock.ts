export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** What a role's clock keeps from one link to the next. */
export interface Calendar {
  /** How far it is ahead of the real time, in ms. */
  ahead: number;
  /** When the server opened. */
  readonly openTime: number;
}

interface Timer {
  due: number;
  readonly period?: number;
  readonly run: () => void;
}

/** The start of the day of a moment, or of a day so many later. */
export function midnightOf(time: number, daysLater = 0): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime();
}

/** The time of one role, in ms. Each has its own, so that one can be in tomorrow while the others are not. */
export class Clock {
  readonly #timers = new Set<Timer>();

  constructor(
    private readonly realTime: () => number,
    private readonly calendar: Calendar,
    private readonly onJump: () => void,
  ) {}

  get now(): number {
    return this.realTime() + this.calendar.ahead;
  }

  /** Now, as most messages want it. */
  get seconds(): number {
    return Math.floor(this.now / SECOND);
  }

  /** The open-server day: 1 on the day that the server opened. */
  get day(): number {
    // Days on which summer time begins or ends are an hour off.
    return 1 + Math.round((midnightOf(this.now) - midnightOf(this.calendar.openTime)) / DAY);
  }

  /** The midnight that ends today, or the day so many later. */
  endOfDay(daysLater = 0): number {
    return midnightOf(this.now, daysLater + 1);
  }

  /** What a countdown to a moment shows. */
  secondsUntil(time: number): number {
    return Math.max(0, Math.ceil((time - this.now) / SECOND));
  }

  /** Jumps ahead. The client is told, new days begin, and what has become due runs. */
  advance(ms: number): void {
    this.calendar.ahead += ms;
    this.onJump();
  }

  /** Runs something later, unless the link has ended by then. The function that is returned calls it off. */
  after(ms: number, run: () => void): () => void {
    return this.#add({ due: this.now + ms, run });
  }

  /** As `after`, again and again. Turns that a jump has passed over are not made up for. */
  every(ms: number, run: () => void): () => void {
    return this.#add({ due: this.now + ms, period: ms, run });
  }

  /** What is to run now, the earliest first. */
  *takeDue(): Generator<() => void> {
    const due = [...this.#timers].filter(timer => timer.due <= this.now).sort((a, b) => a.due - b.due);
    for (const timer of due) {
      // An earlier one may have called it off.
      if (!this.#timers.has(timer)) continue;
      if (timer.period) timer.due = this.now + timer.period;
      else this.#timers.delete(timer);
      yield timer.run;
    }
  }

  #add(timer: Timer): () => void {
    this.#timers.add(timer);
    return () => void this.#timers.delete(timer);
  }
}
