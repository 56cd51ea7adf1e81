import { timers } from '../time/Timers';

const SHORTEST_MS = 1000;
const LONGEST_MS = 60_000;

/** How long a file rests when it has been lost so many times in a row, in ms. */
export const pauseAfter = (losses: number): number => Math.min(SHORTEST_MS * 2 ** (losses - 1), LONGEST_MS);

interface Loss {
  count: number;
  rests: boolean;
}

/** Files that were lost, by url. Each rests before it is asked for again, after each loss in a row twice as long. */
export class LostFiles {
  readonly #losses = new Map<string, Loss>();

  constructor(
    /** Called when a file has rested, or has come meanwhile. Whoever knows that it is needed asks for it. */
    private readonly again: (url: string) => void,
  ) {}

  rests(url: string): boolean {
    return !!this.#losses.get(url)?.rests;
  }

  /** True for the first loss in a row. A file that rests is lost again when somebody could not wait: that does not count. */
  add(url: string): boolean {
    const known = this.#losses.get(url);
    if (known?.rests) return false;
    const loss = known ?? { count: 0, rests: true };
    this.#losses.set(url, loss);
    loss.rests = true;
    timers.once(pauseAfter(++loss.count), loss, this.#pass, [url]);
    return !known;
  }

  /** The file has come. */
  delete(url: string): void {
    const loss = this.#losses.get(url);
    if (!loss) return;
    timers.clear(loss);
    this.#losses.delete(url);
    if (loss.rests) this.again(url);
  }

  clear(): void {
    for (const loss of this.#losses.values()) timers.clear(loss);
    this.#losses.clear();
  }

  /** What is shown now and then is asked for no more often than what stays, so the count outlives the rest for a while. */
  readonly #pass = (url: string): void => {
    const loss = this.#losses.get(url)!;
    if (!loss.rests) {
      this.#losses.delete(url);
      return;
    }
    loss.rests = false;
    timers.once(LONGEST_MS, loss, this.#pass, [url]);
    this.again(url);
  };
}
