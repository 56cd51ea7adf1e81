import { Dispatcher, timers } from '#engine';

interface Job {
  readonly name: string;
  readonly source: Iterator<object>;
  readonly rows: object[];
  readonly eachNum: number;
}

/** Reads tables one after the other, some rows a frame. It raises the table's name with the rows when all are there. */
export class SlicedReader extends Dispatcher {
  readonly #jobs: Job[] = [];

  /** Does nothing for a table that is already being read. */
  read(name: string, rows: () => Iterator<object>, eachNum: number): void {
    if (this.#jobs.some(job => job.name === name)) return;
    this.#jobs.push({ name, source: rows(), rows: [], eachNum });
    timers.frameLoop(1, this, this.#step);
  }

  #step(): void {
    const { name, source, rows, eachNum } = this.#jobs[0]!;
    for (let left = eachNum; left > 0; left--) {
      const { done, value } = source.next();
      if (done) {
        this.#end(name, rows);
        return;
      }
      rows.push(value);
    }
  }

  #end(name: string, rows: readonly object[]): void {
    this.#jobs.shift();
    if (!this.#jobs.length) timers.clear(this, this.#step);
    this.raise(name, rows);
  }
}
