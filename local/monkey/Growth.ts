import { type DisplayNode, reportMistake, stage } from '#engine';
import { nodesOf } from '#tools/inspect/nodes';
import { allRunning } from '#tools/tour/running';

/** Lists fill up and pools too. What rises so often and never falls below the count before does not stop. */
const MOST_RISES = 8;

/** A window that is larger so many times running, though nothing is pressed in it, keeps what it should drop. */
const MOST_LARGER_OPENINGS = 4;

/** By what is counted: the last two counts, and how often it has risen. */
type Records = Map<string, { last: number; before: number; rises: number }>;

function note(records: Records, what: string, count: number): void {
  const { last, before, rises } = records.get(what) ?? { last: count, before: count, rises: 0 };
  if (count === last) return void records.set(what, { last, before, rises });
  const now = count <= before && count < last ? 0 : rises + Number(count > Math.max(last, before));
  records.set(what, { last: count, before: last, rises: now });
  if (now === MOST_RISES && now > rises) reportMistake(`${what}: more and more, ${count} by now.`);
}

/** `visit` opens a window, lets `look` see what has come up, and closes it. */
export async function checkOpenings(
  name: string,
  visit: (look: (windows: readonly DisplayNode[]) => void) => Promise<void>,
): Promise<void> {
  let [last, size] = [0, 0];
  for (let opening = 0; opening <= MOST_LARGER_OPENINGS; opening++) {
    await visit(windows => {
      size = windows.flatMap(nodesOf).reduce((sum, node) => sum + 1 + node.listeners().length, 0);
    });
    if (size <= last) return;
    last = size;
  }
  reportMistake(`The nodes and listeners of ${name}: more at each opening, ${size} by now.`);
}

/** Counts nodes, timers and listeners again and again, and reports those that only get more. */
export class Growth {
  readonly #running: Records = new Map();
  readonly #windows = new WeakMap<DisplayNode, Records>();

  /** What runs for good, by its name. */
  countRunning(): void {
    const counts = new Map<string, number>();
    for (const { name, kind } of allRunning()) {
      const what = `${name} (${kind})`;
      counts.set(what, (counts.get(what) ?? 0) + 1);
    }
    for (const [what, count] of counts) note(this.#running, what, count);
    note(this.#running, 'The layers of the stage', stage.numChildren);
    note(this.#running, 'The listeners on the stage', stage.listeners().length);
  }

  countWindow(window: DisplayNode): void {
    const records = this.#windows.get(window) ?? new Map();
    const nodes = nodesOf(window);
    const name = window.name || window.constructor.name;
    this.#windows.set(window, records);
    note(records, `The nodes of ${name}`, nodes.length);
    note(records, `The listeners on one node of ${name}`, Math.max(...nodes.map(node => node.listeners().length)));
  }
}
