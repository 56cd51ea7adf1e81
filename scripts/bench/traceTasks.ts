import type { Page } from 'playwright-core';

/** One turn of a page's event loop: a frame, or what a press, a message or a file has set off. */
export interface Task {
  /** The time that its thread has worked. Waiting for a busy machine, or for drawing in software, does not count. */
  readonly ms: number;
  /** What `performance.mark` has noted in it. */
  readonly marks: readonly string[];
}

interface TraceEvent {
  readonly name: string;
  readonly cat: string;
  readonly pid: number;
  readonly tid: number;
  /** All three in µs. */
  readonly ts: number;
  readonly dur?: number;
  readonly tdur?: number;
}

const MARKS = 'blink.user_timing';
const TASKS = 'disabled-by-default-devtools.timeline';

/** The tasks of a page during some work, in order. The page must leave a mark meanwhile, by which its thread is known. */
export async function traceTasks(page: Page, work: () => Promise<unknown>): Promise<Task[]> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: [MARKS, TASKS] });
  await work();
  const events: TraceEvent[] = JSON.parse(`${await browser.stopTracing()}`).traceEvents;
  const marks = events.filter(({ cat }) => cat === MARKS);
  const { pid, tid } = marks.at(-1)!;
  return events
    .filter(event => event.name === 'RunTask' && event.pid === pid && event.tid === tid)
    .sort((a, b) => a.ts - b.ts)
    .map(({ ts, dur = 0, tdur = 0 }) => ({
      ms: tdur / 1000,
      marks: marks.filter(mark => mark.ts >= ts && mark.ts <= ts + dur).map(({ name }) => name),
    }));
}
