// Pictures layouts, galleries and windows of the running game, from the pages that are built beside this script.
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { startWorld } from '#local/server';
import { needBrowser } from './browser';
import { ContactSheets } from './shot/ContactSheets';
import { type Plan, readPlan, type Step, type Target, USAGE } from './shot/plan';
import { Sitting } from './shot/Sitting';

/**
 * Ends the process on a bad command line, before a browser is started.
 */
function planOrUsage(): Plan {
  try {
    return readPlan(process.argv.slice(2));
  } catch (fault) {
    console.error(`${(fault as Error).message}\n\n${USAGE}`);
    process.exit(1);
  }
}

const { targets, size, sheet, long } = planOrUsage();
const browser = await chromium.launch({ executablePath: needBrowser() });
/** Only on a phone does the game fill a screen of another shape than its design. */
const userAgent = size.width * 16 === size.height * 9 ? undefined : 'Mozilla/5.0 (Linux; Android 14) Mobile';
const sheets = sheet ? new ContactSheets(sheet) : undefined;
/**
 * Names given out in this run only, so pictures of an earlier run are overwritten.
 */
const files = new Set<string>();
/**
 * Hints already printed, shared by all sittings, so that each appears once, under the first name
 * that met it.
 */
const told = new Set<string>();

/** A file that no other picture of this run has. */
function fileFor(words: readonly (string | undefined)[]): string {
  // Empty and undefined words drop out, and other characters turn into "_": "window-common/shop",
  // undefined and "a,b" give "window-common_shop-a_b". A second picture of that name ends in "-2".
  const parts = words.flatMap(word => word?.replace(/[^\p{L}\d_-]+/gu, '_') || []);
  const stem = `shots/${parts.join('-')}`;
  let file = `${stem}.png`;
  for (let count = 2; files.has(file); count++) file = `${stem}-${count}.png`;
  files.add(file);
  return file;
}

/**
 * The file must be complete before the sheet hears of it, because a full sheet loads its pictures
 * from their paths at once.
 */
async function keep(picture: Buffer, words: readonly (string | undefined)[]): Promise<void> {
  const file = fileFor(words);
  await writeFile(file, picture);
  console.log(file);
  await sheets?.add(file);
}

/**
 * A fault does not stop the remaining targets; it only makes the process end with code 1.
 */
function report(name: string, { hints, faults }: Sitting): void {
  for (const hint of hints) if (!told.has(hint)) console.log(`  ${name}: ${hint}`);
  for (const hint of hints) told.add(hint);
  for (const fault of faults) console.error(`  FAULT in ${name}: ${fault}`);
  if (faults.size) process.exitCode = 1;
}

/**
 * Opens one target with one case in a fresh world and a fresh tab, and closes both afterwards.
 * Without steps it takes no picture, but still returns what the page told.
 */
async function sit({ name, page, query }: Target, chosen: string, steps?: readonly Step[] | 'tour'): Promise<Sitting> {
  // One object shared by both sides: the sitting moves "now" forward and the world reads it.
  const time = { now: Date.now() };
  const world = await startWorld({ long, page: { folder: join(import.meta.dirname, 'pages') }, now: () => time.now });
  const tab = await browser.newPage({ viewport: size, userAgent });
  const stem = steps === 'tour' ? [`${size.height}`] : [name, query.situation, chosen];
  const sitting = new Sitting(tab, world, time, (picture, words) => keep(picture, [...stem, ...words]));
  await sitting.run(`${page}?${new URLSearchParams({ ...query, case: chosen, driven: '' })}`, steps);
  await tab.close();
  await world.close();
  report(`${name} ${chosen}`.trim(), sitting);
  return sitting;
}

/**
 * For "all" the page is opened once without a case, just to ask which ones it offers. A target
 * without cases yields one empty name, so that it is still opened once.
 */
async function casesOf(target: Target): Promise<readonly string[]> {
  const cases = target.cases.includes('all') ? (await sit(target, '')).cases : target.cases;
  return cases.length ? cases : [''];
}

/** The few windows that need situations get a second game. */
async function goOnTour(target: Target): Promise<void> {
  const { lacking } = await sit(target, '', 'tour');
  if (lacking.length) await sit({ ...target, query: { ...target.query, situation: lacking.join() } }, '', 'tour');
}

try {
  await mkdir('shots', { recursive: true });
  for (const target of targets) {
    // Looks for the key and not its value, since a tour without further words has an empty text
    // there.
    if ('tour' in target.query) await goOnTour(target);
    else for (const chosen of await casesOf(target)) await sit(target, chosen, target.steps);
  }
  // Writes the last sheet, which may be only partly filled.
  await sheets?.finish();
} finally {
  await browser.close();
}
