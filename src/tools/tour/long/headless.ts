import { expect, onTestFinished, test, vi } from 'vitest';
import { Mistake } from '#engine/events/mistakes';
import { takeFaults } from '#engine/headless/headless';
import { SystemUtil } from '#platform/SystemUtil';
import { inGame, isChosen, isWanted, LONGEST_MS, type Window, wantedWindows } from '../legs/headless';
import { treatmentOf } from '../stops';
import { LongVisit } from './LongVisit';
import { meant, unmended } from './places';

/** As in the tour with the sample data, test files share the windows. */
const LEGS = 4;

/** The kind of long data. */
const { LONG: long = 'many' } = process.env;

const isMeant = new Set(meant.map(({ place }) => place));
const folderOf = ({ title }: Window) => title.split('/')[0]!;

/** Visits windows of one feature, and tells each crowded place once, with the way there. */
async function findingsIn(folder: string, windows: readonly Window[]): Promise<string[]> {
  const found = new Map<string, string>();
  const pressed = new Set<string>();
  for (const { stop } of windows.filter(one => !treatmentOf(one.stop).noWindow)) {
    await new LongVisit(stop, pressed, (place, presses) => {
      if (!isMeant.has(place) && !found.has(place)) found.set(place, [`window ${stop}`, ...presses].join(', '));
    }).run();
  }
  // Mistakes with the sample data are the other tour's business.
  for (const fault of takeFaults()) if (!(fault instanceof Mistake)) found.set(`${fault}`, 'a fault');
  return [...found].map(([place, way]) => `${folder}: ${place} (${way})`);
}

/** Each feature gets a game of its own, so that what is found in it does not depend on the others. */
async function findingsOf(leg: number): Promise<string[]> {
  const windows = await inGame({ long }, async () => wantedWindows());
  const folders = [...new Set(windows.map(folderOf))].filter((_, index) => isChosen || index % LEGS === leg - 1);
  const findings: string[] = [];
  for (const folder of folders) {
    const own = windows.filter(window => folderOf(window) === folder);
    for (const needs of new Set(own.map(({ situations }) => `${situations}`))) {
      const together = own.filter(({ situations }) => `${situations}` === needs);
      const { situations } = together[0]!;
      findings.push(...(await inGame({ long, situations }, () => findingsIn(folder, together))));
    }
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
    'with long data all can be seen, read and pressed',
    async () => {
      const clipboard = vi.spyOn(SystemUtil, 'setClipboard').mockReturnValue();
      onTestFinished(() => clipboard.mockRestore());
      const findings = await findingsOf(leg);
      if (isChosen) print(findings);
      else expect(findings.filter(line => !unmended.includes(withoutWay(line)))).toEqual([]);
    },
    LONGEST_MS,
  );
}
