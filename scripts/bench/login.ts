// Measures the way to the login page of the release against a bare page, each with an empty cache.
import { writeFileSync } from 'node:fs';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { needBrowser } from '../browser';
import { oneScript } from '../build/plainScripts';
import type { BenchRow } from './BenchRow';
import type { Arrival } from './loginProbe';
import { Release } from './Release';

const TURNS = 9;
/**
 * The empty icon keeps the browser from asking for a favicon, which would add a request to the
 * bare page.
 */
const BARE_PAGE =
  '<!doctype html><link rel="icon" href="data:,"><body style="margin:0"><script type="module" src="page.js"></script>';

async function buildBarePage(outDir: string): Promise<void> {
  // The fixed name has to match the script that BARE_PAGE asks for.
  const rollupOptions = { input: 'scripts/bench/barePage.ts', output: { entryFileNames: 'page.js' } };
  await build({ configFile: false, logLevel: 'error', base: './', build: { outDir, rollupOptions } });
  writeFileSync(`${outDir}/index.html`, BARE_PAGE);
}

async function load(release: Release, browser: Browser, path: string, probe: string): Promise<Arrival> {
  // A page opened straight from the browser gets a context of its own, so it shares no cache with
  // earlier loads.
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  await release.prepare(page);
  // The probe must be added before the navigation, or it would not run ahead of the page's
  // scripts.
  await page.addInitScript(probe);
  // Waiting ends as soon as the navigation is committed. The probe's promise, awaited below,
  // decides when the page has arrived.
  await page.goto(release.world.address + path, { waitUntil: 'commit' });
  const arrived = await page.evaluate(() => arrival);
  await page.close();
  return arrived;
}

/**
 * Sorts the given array in place. Of nine arrivals it takes index 4, with four faster and four
 * slower.
 */
const median = (all: Arrival[]) => all.sort((a, b) => a.time - b.time)[all.length >> 1]!;

async function measure(release: Release): Promise<BenchRow[]> {
  await buildBarePage(`${release.folder}/bare`);
  const probe = await oneScript('scripts/bench/loginProbe.ts');
  const browser = await chromium.launch({ executablePath: needBrowser() });
  const logins: Arrival[] = [];
  const bares: Arrival[] = [];
  try {
    // The local world draws its pictures when they are first asked for.
    await load(release, browser, '/', probe);
    for (let turn = 0; turn < TURNS; turn++) {
      // The two pages take turns, so a slow spell of the machine is likely to touch both.
      bares.push(await load(release, browser, '/bare/', probe));
      logins.push(await load(release, browser, '/', probe));
    }
  } finally {
    await browser.close();
  }
  const [{ time, files, bytes }, bare] = [median(logins), median(bares)];
  const cost = `${time.toFixed()} ms, ${files} files, ${(bytes / 1e6).toFixed(2)} MB`;
  const name = `login: the complete page (${cost}) against a bare one (${bare.time.toFixed()} ms)`;
  // A ratio depends less on the machine than a time does: 700 ms against 500 ms gives 1.4, exactly
  // the limit.
  return [{ name, value: time / bare.time, limit: 1.4, unit: 'times' }];
}

export const run = () => Release.measure(measure);
