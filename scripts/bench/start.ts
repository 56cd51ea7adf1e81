// Measures the frames of the release from the start button to the main screen.
import type { GamePage } from '../../browser/GamePage';
import type { BenchRow } from './BenchRow';
import { Release } from './Release';
import { type Task, traceTasks } from './traceTasks';

/** A new account's start leaves this mark when the modules have been made. */
const MODULES_MADE = 'step 22';
/** The main screen fills for so long. */
const AFTERMATH_MS = 2000;

function traceStart(game: GamePage): Promise<Task[]> {
  return traceTasks(game.page, async () => {
    await game.enterAsNewPlayer();
    await game.page.waitForTimeout(AFTERMATH_MS);
  });
}

async function measure(release: Release): Promise<BenchRow[]> {
  // The local world draws its pictures when they are first asked for.
  await release.play(traceStart);
  const tasks = await release.play(traceStart);
  const modules = tasks.find(({ marks }) => marks.includes(MODULES_MADE))!;
  const longest = Math.max(...tasks.filter(task => task !== modules).map(({ ms }) => ms));
  return [
    {
      name: 'start: the longest script from the start button to the main screen',
      value: longest,
      limit: 50,
      unit: 'ms',
    },
    { name: 'start: the making of the modules', value: modules.ms, limit: 100, unit: 'ms' },
  ];
}

export const run = () => Release.measure(measure);
