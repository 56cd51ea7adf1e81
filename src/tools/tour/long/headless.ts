import { expect, onTestFinished, test, vi } from 'vitest';
import { Mistake } from '#engine/events/mistakes';
import { takeFaults } from '#engine/headless/headless';
import { features } from '#local/features/index';
import { SystemUtil } from '#platform/SystemUtil';
import { inGame, isChosen, isWanted, LONGEST_MS, type Window, wantedWindows } from '../legs/headless';
import { treatmentOf } from '../stops';
import { LongVisit } from './LongVisit';
import { meant, unmended } from './places';

/** As in the tour with the sample data, test files share the windows. */
const LEGS = 4;

/** The kind of long data. Where one is named there is time to see the windows in all their states. */
const { LONG } = process.env;
const long = LONG ?? 'many';
const states = features.flatMap(({ situations = {} }) => Object.entries(situations));

const isMeant = new Set(meant.map(({ place }) => place));
const folderOf = ({ title }: Window) => title.split('/')[0]!;

/** A window once more for each situation that shows in it. */
function inItsStates(window: Window): Window[] {
  const own = states.filter(([, { window: id }]) => id === window.stop);
  return own.map(([name]) => ({ ...window, situations: [...window.situations, name] }));
}

/** Visits windows of one game, and notes each crowded place with the way there, unless it is known already. */
async function visit(windows: readonly Window[], found: Map<string, string>): Promise<void> {
  const pressed = new Set<string>();
  for (const { stop, situations } of windows.filter(one => !treatmentOf(one.stop).noWindow)) {
    const start = `window ${stop}${situations.length ? ` situation ${situations}` : ''}`;
    await new LongVisit(stop, pressed, (place, presses) => {
      if (!isMeant.has(place) && !found.has(place)) found.set(place, [start, ...presses].join(', '));
    }).run();
  }
  // Mistakes with the sample data are the other tour's business.
  for (const fault of takeFaults()) if (!(fault instanceof Mistake)) found.set(`${fault}`, 'a fault');
}

/** What a situation offers may be used up by one visit. */
const gameOf = ({ stop, situations }: Window) => (situations.length ? `${stop} ${situations}` : '');

/** Each feature gets a game of its own, so that what is found in it does not depend on the others. */
async function findingsOf(leg: number): Promise<string[]> {
  const usual = await inGame({ long }, async () => wantedWindows());
  const windows = LONG ? [...usual, ...usual.flatMap(inItsStates)] : usual;
  const folders = [...new Set(windows.map(folderOf))].filter((_, index) => isChosen || index % LEGS === leg - 1);
  const findings: string[] = [];
  for (const folder of folders) {
    const own = windows.filter(window => folderOf(window) === folder);
    const found = new Map<string, string>();
    for (const game of new Set(own.map(gameOf))) {
      const together = own.filter(window => gameOf(window) === game);
      const { situations } = together[0]!;
      await inGame({ long, situations }, () => visit(together, found));
    }
    findings.push(...[...found].map(([place, way]) => `${folder}: ${place} (${way})`));
  }
  return findings;
}

const withoutWay = (finding: string) => finding.replace(/ \([^()]*\)$/, '');

/** For whoever mends the places of some features. */
function print(findings: readonly string[]): void {
  const found = new Set(findings.map(withoutWay));
  const mended = unmended.filter(line => isWanted(`${line.split(':')[0]}/`) && !found.has(line));
  const hints = mended.map(line => `Mended, so take it out of places.ts: ${line}`);
  process.stdout.write(`${['', ...findings, `${findings.length} places`, ...hints].join('\n')}\n\n`);
}

/** Declares the test of one leg, counted from 1. */
export function walkLongLeg(leg: number): void {
  test.skipIf(isChosen && leg > 1)(
    'with long data all can be seen, read and pressed, and stays as it is when a lost link is back',
    async () => {
      const clipboard = vi.spyOn(SystemUtil, 'setClipboard').mockReturnValue(true);
      onTestFinished(() => clipboard.mockRestore());
      const findings = await findingsOf(leg);
      if (isChosen) print(findings);
      else expect(findings.filter(line => !unmended.includes(withoutWay(line)))).toEqual([]);
    },
    LONGEST_MS,
  );
}
