// `npm run tour -- mail 7011001` visits only the windows whose titles hold one of the words.
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { expect, test } from 'vitest';
import { startHeadless } from '#engine/headless/headless';
import { playGame } from '#local/headless';
import { BaseModule } from '#modules/base/BaseModule';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { idleNames, Visit } from './headless';
import { allStops, makeLateModules, type Stop, treatmentOf } from './stops';

const IDLE_MS = 10_000;
const words = process.env.TOUR?.toLowerCase().split(/[\s,]+/) ?? [''];
const isWanted = (title: string) => words.some(word => title.toLowerCase().includes(word));

const moduleFiles = import.meta.glob<Record<string, unknown>>('/src/modules/**/*Module.ts');
const layoutFiles = import.meta.glob('/src/**/ui/*UI.ts');

/** "mail/MailWindowModule 7011001 UI_EMAIL" */
function titleOf(stop: Stop): string {
  if (typeof stop === 'string') return stop;
  const { name } = WindowRoutes.getInstance().openerOf(stop)!.constructor;
  const file = Object.keys(moduleFiles).find(path => path.endsWith(`/${name}.ts`));
  const [constant = ''] = Object.entries({ ...FunctionUIConst, ...FunctionConst }).find(([, id]) => id === stop) ?? [];
  return `${file?.slice('/src/modules/'.length, -'.ts'.length) ?? name} ${stop} ${constant}`;
}

/** Plays the game once, to learn which windows it has and what runs without them. */
async function survey() {
  const ends: (() => unknown)[] = [];
  startHeadless();
  try {
    await playGame({ onEnd: end => ends.unshift(end) });
    const idle = await idleNames(IDLE_MS);
    return { idle, stops: allStops().map(stop => [titleOf(stop), stop] as const) };
  } finally {
    for (const end of ends) await end();
  }
}

const { idle, stops } = await survey();
const wanted = stops.filter(([title]) => isWanted(title));
if (!wanted.length)
  throw new Error(`No window goes by ${words}. There are:\n${stops.map(([title]) => title).join('\n')}`);

test.each(wanted)('%s', async (_, stop) => {
  await playGame({ situations: treatmentOf(stop).situations });
  await new Visit(stop, idle).run();
});

/** The module that a file is named after, unless it is there to be extended. */
async function moduleIn(path: string): Promise<{ getInstance(): BaseModule } | undefined> {
  const name = basename(path, '.ts');
  if (readFileSync(`.${path}`, 'utf8').includes(`abstract class ${name}`)) return undefined;
  const type = (await moduleFiles[path]!())[name] as { prototype?: object; getInstance(): BaseModule } | undefined;
  return type?.prototype instanceof BaseModule ? type : undefined;
}

test('every module with window ids is made at the start, or known to be made later', { timeout: 120_000 }, async () => {
  await playGame();
  makeLateModules();
  const routes = WindowRoutes.getInstance();
  const made = new Set(routes.canUseModules);
  for (const path of Object.keys(moduleFiles).filter(isWanted)) (await moduleIn(path))?.getInstance();
  const forgotten = routes.ids.map(id => routes.openerOf(id)!).filter(module => !made.has(module));
  const names = [...new Set(forgotten.map(module => module.constructor.name))];
  expect(names, 'Add them to src/game/modules.ts, or as `module` to src/tools/tour/exceptions.ts').toEqual([]);
});

test('every layout loads', { timeout: 120_000 }, async () => {
  const paths = Object.keys(layoutFiles).filter(isWanted);
  const faults = paths.map(path =>
    layoutFiles[path]!().then(
      () => [],
      fault => `${path}: ${fault}`,
    ),
  );
  expect((await Promise.all(faults)).flat()).toEqual([]);
});
