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

function tally(names: readonly string[]): Map<string, number> {
  const counts = new Map<string, number>();
  for (const name of names) counts.set(name, (counts.get(name) ?? 0) + 1);
  return counts;
}

/** For each node the classes on the way down to it: "MailView > List > MailItem". */
function classPaths(node: DisplayNode, path: string): string[] {
  return [path, ...node.children.flatMap(child => classPaths(child, `${path} > ${child.constructor.name}`))];
}

/** What has been counted before and is gone now counts as none. */
function noteAll(records: Records, counts: ReadonlyMap<string, number>): void {
  for (const what of new Set([...records.keys(), ...counts.keys()])) note(records, what, counts.get(what) ?? 0);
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
    const counts = tally(allRunning().map(({ name, kind }) => `${name} (${kind})`));
    counts.set('The layers of the stage', stage.numChildren);
    counts.set('The listeners on the stage', stage.listeners().length);
    noteAll(this.#running, counts);
  }

  /** By class and place: in one sum, what comes and goes would hide a slow leak, or add up to one that is none. */
  countWindow(window: DisplayNode): void {
    const records = this.#windows.get(window) ?? new Map();
    const name = window.name || window.constructor.name;
    const counts = tally(classPaths(window, `The nodes ${name}`));
    const listeners = nodesOf(window).map(node => node.listeners().length);
    counts.set(`The listeners on one node of ${name}`, Math.max(...listeners));
    this.#windows.set(window, records);
    noteAll(records, counts);
  }
}
