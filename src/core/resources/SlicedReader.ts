import { attempt, Dispatcher, timers } from '#engine';

interface Job {
  readonly name: string;
  readonly lines: readonly string[];
  readonly rows: object[];
  readonly eachNum: number;
  next: number;
}

/** Parses tables one after the other, some rows a frame. It raises the table's name with the rows when all are there. */
export class SlicedReader extends Dispatcher {
  readonly #jobs: Job[] = [];

  /** Does nothing for a table that is already being read. */
  read(name: string, lines: () => readonly string[], eachNum: number): void {
    if (this.#jobs.some(job => job.name === name)) return;
    this.#jobs.push({ name, lines: lines(), rows: [], eachNum, next: 0 });
    timers.frameLoop(1, this, this.#step);
  }

  /** A row that cannot be parsed is reported and left out. */
  #step(): void {
    const job = this.#jobs[0]!;
    const slice = job.lines.slice(job.next, job.next + job.eachNum);
    job.next += job.eachNum;
    for (const line of slice) if (line) attempt(() => job.rows.push(JSON.parse(line)));
    if (job.next < job.lines.length) return;
    this.#jobs.shift();
    if (!this.#jobs.length) timers.clear(this, this.#step);
    this.raise(job.name, job.rows);
  }
}
