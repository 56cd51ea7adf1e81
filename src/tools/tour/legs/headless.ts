import { expect, test } from 'vitest';
import { failOnFaults, startHeadless } from '#engine/headless/headless';
import { playGame, type Setting } from '#local/headless';
import { idleNames, Visit } from '../headless';
import { allStops, type Stop, treatmentOf } from '../stops';
import { titleOf } from '../titleOf';

/** Only what hangs takes so long, however busy the machine is. */
export const LONGEST_MS = 1_800_000;

const IDLE_MS = 10_000;
/** The whole tour is long, so it is shared among test files that run side by side. A chosen few go in the first. */
const LEGS = 5;

const words = process.env.TOUR?.toLowerCase().split(/[\s,]+/);
/** Whether the tour is for some windows only. */
export const isChosen = words !== undefined;
export const isWanted = (title: string) => !words || words.some(word => title.toLowerCase().includes(word));

export const moduleFiles = import.meta.glob<Record<string, unknown>>('/src/modules/**/*Module.ts');

/** Does something in a game of its own. */
export async function inGame<Result>(setting: Setting, play: () => Promise<Result>): Promise<Result> {
  const ends: (() => unknown)[] = [];
  startHeadless();
  try {
    await playGame({ ...setting, onEnd: end => ends.unshift(end) });
    return await play();
  } finally {
    for (const end of ends) await end();
  }
}

export interface Window {
  readonly stop: Stop;
  readonly title: string;
  readonly situations: readonly string[];
}

/** All windows of the running game, or those that were chosen. */
export function wantedWindows(): Window[] {
  const all = allStops().map(stop => ({ stop, title: titleOf(stop), situations: treatmentOf(stop).situations ?? [] }));
  const wanted = all.filter(({ title }) => isWanted(title));
  if (wanted.length) return wanted;
  throw new Error(`No window goes by ${words}. There are:\n${all.map(({ title }) => title).join('\n')}`);
}

/** Takes windows off the list and visits them, up to the first fault, which may have left the game in disorder. */
async function visitUntilFault(windows: Window[], idle: ReadonlySet<string>): Promise<string[]> {
  for (let window: Window | undefined; (window = windows.shift()); ) {
    try {
      await new Visit(window.stop, idle).run();
      failOnFaults();
    } catch (fault) {
      return [`${window.title}: ${fault}`];
    }
  }
  return [];
}

/**
 * Declares the test of one leg, counted from 1. One game serves the windows of one module only: in a longer one a window
 * could live on what another has loaded.
 */
export function walkLeg(leg: number): void {
  test.skipIf(isChosen && leg > 1)(
    'every window opens, shows its tabs and closes without a trace',
    async ({ annotate }) => {
      const { idle, windows } = await inGame({}, async () => ({
        idle: await idleNames(IDLE_MS),
        windows: wantedWindows(),
      }));
      const gameOf = ({ title, situations }: Window) => `${title.split(' ')[0]} ${situations}`;
      const games = [...new Set(windows.map(gameOf))].filter((_, index) => isChosen || index % LEGS === leg - 1);
      if (isChosen) await annotate(windows.map(({ title }) => title).join(', '), 'visited');
      const faults: string[] = [];
      for (const game of games) {
        const waiting = windows.filter(window => gameOf(window) === game);
        while (waiting.length) {
          faults.push(...(await inGame(waiting[0]!, () => visitUntilFault(waiting, idle))));
        }
      }
      expect(faults).toEqual([]);
    },
    LONGEST_MS,
  );
}
