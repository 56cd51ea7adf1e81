// Tours the windows of the release: what a second opening costs, and whether memory grows from tour to tour.
import type { Page } from 'playwright-core';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { Stop } from '#tools/tour/stops';
import type { GamePage } from '../../browser/GamePage';
import type { BenchRow } from './BenchRow';
import { Release } from './Release';
import { type Task, traceTasks } from './traceTasks';

const FRAME_MS = 16.7;
const SLOWEST = 5;
/** The hunt behind the windows loads its tiles and monsters at any moment: of so many openings the middle one counts. */
const TURNS = 3;
/** A window's atlases go at the latest 34 s after it has closed. */
const RELEASE_MS = 40_000;

/** A window that fails is told of, and the tour goes on. */
function visit(page: Page, stop: Stop): Promise<void> {
  const tell = (fault: Error) => console.warn(`${stop}: ${fault.message.split('\n')[0]}`);
  return page.evaluate(async one => (await loadTour()).visit(one), stop).catch(tell);
}

/** All the script from each opening to the filled and drawn window. */
function openingTimes(tasks: readonly Task[]): number[] {
  const times: number[] = [];
  let sum = 0;
  for (const { ms, marks } of tasks) {
    sum = marks.includes('opening') ? ms : sum + ms;
    if (marks.includes('opened')) times.push(sum);
  }
  return times;
}

function nameOf(stop: Stop): string {
  const known = Object.entries({ ...FunctionUIConst, ...FunctionConst }).find(([, id]) => id === stop);
  return known ? `${stop} ${known[0]}` : `${stop}`;
}

/** A tour that opens each window again behind its visit. */
async function timeReopenings(page: Page, stops: readonly Stop[]): Promise<BenchRow[]> {
  const tasks = await traceTasks(page, async () => {
    for (const stop of stops) {
      await visit(page, stop);
      for (let turn = 0; turn < TURNS; turn++) await page.evaluate(async one => (await loadTour()).reopen(one), stop);
    }
  });
  const times = openingTimes(tasks);
  if (times.length !== stops.length * TURNS) throw new Error('The trace lacks some openings');
  return stops.map(stop => {
    const value = times.splice(0, TURNS).sort((a, b) => a - b)[TURNS >> 1]!;
    return { name: `windows: opening ${nameOf(stop)} again`, value, limit: FRAME_MS, unit: 'ms' };
  });
}

/** Bytes of the pictures and of the heap, when all that can go has gone. */
async function weigh(page: Page): Promise<{ textures: number; heap: number }> {
  await page.waitForTimeout(RELEASE_MS);
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return { textures: await page.evaluate(async () => (await loadTour()).pictureMemory()), heap: usedSize };
}

function growth(what: string, once: number, thrice: number): BenchRow {
  const [before, after] = [once, thrice].map(bytes => (bytes / 1e6).toFixed(1));
  const name = `windows: ${what} after three tours (${after} MB) against one (${before} MB)`;
  return { name, value: thrice / once, limit: 1.1, unit: 'times' };
}

async function measure(game: GamePage): Promise<BenchRow[]> {
  const { page } = game;
  await game.enterAsNewPlayer();
  const plan = await page.evaluate(async () => (await loadTour()).plan());
  const plain = plan.filter(({ situations }) => !situations.length);
  for (const { stop, once } of plain) if (once) await visit(page, stop);
  const stops = plain.filter(({ once }) => !once).map(({ stop }) => stop);
  const openings = await timeReopenings(page, stops);
  const once = await weigh(page);
  for (const stop of [...stops, ...stops]) await visit(page, stop);
  const thrice = await weigh(page);
  return [
    ...openings.sort((a, b) => b.value - a.value).slice(0, SLOWEST),
    growth('textures', once.textures, thrice.textures),
    growth('the heap', once.heap, thrice.heap),
  ];
}

export const run = () => Release.measure(release => release.play(measure));
