import { mkdir } from 'node:fs/promises';
import { chromium } from 'playwright-core';
import { startWorld } from '../local/server';
import { needBrowser } from './browser';

const [first = 'Gallery', id] = process.argv.slice(2);
const page = first === 'window' ? `play.html?window=${id}` : `dev.html?show=${first}`;
const file = `shots/${first === 'window' ? `window-${id}` : first}.png`;
const size = { width: Number(process.env.SHOT_WIDTH ?? 720), height: Number(process.env.SHOT_HEIGHT ?? 1280) };

const world = await startWorld({ page: 'source' });
const browser = await chromium.launch({ executablePath: needBrowser() });
try {
  const tab = await browser.newPage({ viewport: size });
  tab.on('console', message => message.type() === 'error' && console.error(message.text()));
  tab.on('pageerror', fault => console.error(fault));
  await tab.goto(`${world.address}/${page}`);
  await tab.waitForSelector('body[data-ready]', { state: 'attached', timeout: 60_000 });
  await mkdir('shots', { recursive: true });
  await tab.screenshot({ path: file });
  console.log(file);
} finally {
  await browser.close();
  await world.close();
}
