import type { DisplayNode } from '#engine';
import { shownNodesOf, skinOf } from '../inspect/nodes';
import { shownWindows } from '../inspect/screen';
import { allStops, openerOf, type Stop, treatmentOf } from '../tour/stops';
import { titleOf } from '../tour/titleOf';
import { closeWindows, turnTabs, windowsOf } from '../tour/windows';

/** The same for two showings of one page, whatever its countdowns read and whatever lies below it. */
function likenessOf(windows: readonly DisplayNode[]): string {
  const wordsOf = (node: DisplayNode) => String((node as { text?: unknown }).text ?? '').replace(/\d/g, '');
  const nodes = windows.slice(-1).flatMap(shownNodesOf);
  return [...new Set(nodes.map(node => skinOf(node) + wordsOf(node)))].sort().join();
}

const needsOf = (stop: Stop) => treatmentOf(stop).situations ?? [];

/** Leads `npm run shot` through the windows of the tour and their tabs, all in one running game. */
export class PictureTour {
  /** The situations that the windows need which were passed over. */
  readonly lacking: readonly string[];
  readonly #steps: Generator<string>;
  readonly #seen = new Set<string>();

  /** Takes the windows whose titles hold one of the words; `inSituations` those that need some, else the others. */
  constructor(words: readonly string[], inSituations: boolean) {
    const isWanted = (stop: Stop) => words.some(word => titleOf(stop).toLowerCase().includes(word.toLowerCase()));
    const stops = allStops().filter(stop => isWanted(stop) && !treatmentOf(stop).noWindow);
    if (!stops.length) throw new Error(`No window goes by ${words}`);
    this.lacking = inSituations ? [] : [...new Set(stops.flatMap(needsOf))];
    this.#steps = this.#walk(stops.filter(stop => needsOf(stop).length > 0 === inSituations));
  }

  /** Gives a name when there is something new to picture, "" when time must pass, and nothing at the end. */
  step(): string | undefined {
    return this.#steps.next().value;
  }

  *#walk(stops: readonly Stop[]): Generator<string> {
    yield '';
    closeWindows('', shownWindows());
    for (const stop of stops) {
      const others = shownWindows();
      openerOf(stop)();
      yield '';
      const windows = windowsOf(stop, others);
      yield* this.#offer(stop, windows);
      for (const _ of turnTabs(windows)) {
        yield '';
        yield* this.#offer(stop, windows);
      }
      closeWindows(stop, windowsOf(stop, others));
    }
  }

  /** Many pages are reached by several ids and tabs. */
  *#offer(stop: Stop, windows: readonly DisplayNode[]): Generator<string> {
    const likeness = likenessOf(windows);
    if (this.#seen.has(likeness)) return;
    this.#seen.add(likeness);
    yield typeof stop === 'string' ? stop : `${titleOf(stop).split(/[/ ]/)[0]}-${stop}`;
  }
}
