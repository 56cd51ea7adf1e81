// Pictures a layout, a gallery or a window of the running game, from the pages that are built beside this script.
import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { startWorld } from '#local/server';
import { needBrowser } from './browser';

const [first = 'Gallery', id] = process.argv.slice(2);
const page = first === 'window' ? `play.html?window=${id}` : `dev.html?show=${first}`;
const file = `shots/${first === 'window' ? `window-${id}` : first}.png`;
const size = { width: Number(process.env.SHOT_WIDTH ?? 720), height: Number(process.env.SHOT_HEIGHT ?? 1280) };

async function picture(tab: Page, address: string): Promise<void> {
  await tab.goto(address);
  await tab.waitForSelector('body[data-ready]', { state: 'attached', timeout: 60_000 });
  await mkdir('shots', { recursive: true });
  await tab.screenshot({ path: file });
  console.log(file);
}

const world = await startWorld({ page: { folder: join(import.meta.dirname, 'pages') } });
const browser = await chromium.launch({ executablePath: needBrowser() });
try {
  const tab = await browser.newPage({ viewport: size });
  tab.on('console', message => message.type() === 'error' && console.error(message.text()));
  const failure = new Promise<never>((_, reject) => tab.once('pageerror', reject));
  await Promise.race([picture(tab, `${world.address}/${page}`), failure]);
} catch (fault) {
  console.error((fault as Error).message);
  process.exitCode = 1;
} finally {
  await browser.close();
  await world.close();
}
