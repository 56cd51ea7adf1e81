import { type DisplayNode, reportMistake } from '#engine';
import { nodesOf } from '#tools/inspect/nodes';
import { allRunning } from '#tools/tour/running';

/** Lists fill up and pools too. What has beaten its own record so often does not stop. */
const MOST_RECORDS = 12;

/** Counts nodes, timers and listeners again and again, and reports those that only get more. */
export class Growth {
  readonly #records = new Map<string, { most: number; times: number }>();

  /** What runs for good, by its name. */
  countRunning(): void {
    const counts = new Map<string, number>();
    for (const { name, kind } of allRunning()) {
      const what = `${name} (${kind})`;
      counts.set(what, (counts.get(what) ?? 0) + 1);
    }
    for (const [what, count] of counts) this.#note(what, count);
  }

  countWindow(window: DisplayNode): void {
    const nodes = nodesOf(window);
    const { name } = window.constructor;
    this.#note(`The nodes of ${name}`, nodes.length);
    this.#note(`The listeners on one node of ${name}`, Math.max(...nodes.map(node => node.listeners().length)));
  }

  #note(what: string, count: number): void {
    const { most, times } = this.#records.get(what) ?? { most: 0, times: 0 };
    if (count <= most) return;
    this.#records.set(what, { most: count, times: times + 1 });
    if (times === MOST_RECORDS) reportMistake(`${what}: more and more, ${count} by now.`);
  }
}
