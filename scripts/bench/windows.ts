// Tours the windows of the release: what a second opening costs, and whether memory grows from tour to tour.
import type { Page } from 'playwright-core';
import type { Stop } from '#tools/tour/stops';
import type { GamePage } from '../../browser/GamePage';
import type { BenchRow } from './BenchRow';
import { Release } from './Release';
import { traceTasks } from './traceTasks';

const FRAME_MS = 16.7;
const SLOWEST = 5;
/** A window's atlases go at the latest 34 s after it has closed. */
const RELEASE_MS = 40_000;

/** A window that fails is told of, and the tour goes on. */
function visit(page: Page, stop: Stop): Promise<void> {
  const tell = (fault: Error) => console.warn(`${stop}: ${fault.message.split('\n')[0]}`);
  return page.evaluate(async one => (await loadTour()).visit(one), stop).catch(tell);
}

/** A tour that opens each window once more. Gives all the script from that opening to the filled and drawn window. */
async function timeReopenings(page: Page, stops: readonly Stop[]): Promise<BenchRow[]> {
  const rows: BenchRow[] = [];
  const tasks = await traceTasks(page, async () => {
    for (const stop of stops) {
      await visit(page, stop);
      await page.evaluate(async one => (await loadTour()).reopen(one), stop);
    }
  });
  let value = 0;
  for (const { ms, marks } of tasks) {
    value = marks.includes('opening') ? ms : value + ms;
    if (!marks.includes('opened')) continue;
    rows.push({ name: `windows: the second opening of ${stops[rows.length]}`, value, limit: FRAME_MS, unit: 'ms' });
  }
  if (rows.length !== stops.length) throw new Error('The trace lacks some openings');
  return rows;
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
  const stops = plan.filter(({ situations }) => !situations.length).map(({ stop }) => stop);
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
