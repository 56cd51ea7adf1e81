// Measures the display list and its texts against plain PixiJS, in a real browser.
import { fileURLToPath } from 'node:url';
import { chromium, type Route } from 'playwright-core';
import { build, type Rollup } from 'vite';
import { needBrowser } from '../browser';
import type { BenchRow } from './BenchRow';

const ADDRESS = 'http://bench.localhost/';
/** Pages that keep to themselves get an exact clock. */
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const PAGE = '<!doctype html><body style="margin:0;width:720px;height:1280px"></body>';
const pathOf = (file: string) => fileURLToPath(new URL(file, import.meta.url));

/** The page's scripts by their names. */
async function buildPage(): Promise<ReadonlyMap<string, string>> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      minify: false,
      target: 'es2022',
      lib: { entry: pathOf('displayPage.ts'), formats: ['es'], fileName: 'page' },
    },
  });
  const { output } = (result as Rollup.RollupOutput[])[0]!;
  return new Map(output.flatMap(file => (file.type === 'chunk' ? [[file.fileName, file.code]] : [])));
}

function answer(route: Route, scripts: ReadonlyMap<string, string>): Promise<void> {
  const path = route.request().url().slice(ADDRESS.length);
  const script = scripts.get(path);
  if (script) return route.fulfill({ contentType: 'text/javascript', body: script, headers });
  if (path.startsWith('fonts/')) return route.fulfill({ path: pathOf(`../../node_modules/${path.slice(6)}`) });
  return route.fulfill({ contentType: 'text/html', body: PAGE, headers });
}

export async function run(): Promise<BenchRow[]> {
  const scripts = await buildPage();
  const browser = await chromium.launch({ executablePath: needBrowser(), args: ['--no-sandbox'] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.route(`${ADDRESS}**`, route => answer(route, scripts));
    await page.goto(ADDRESS);
    const { commands, labels } = (await page.evaluate('import("/page.js").then(page => page.measure())')) as {
      commands: number;
      labels: number;
    };
    const unit = 'times PixiJS';
    return [
      { name: 'display: move 3,000 draw commands', value: commands, limit: 1.2, unit },
      { name: 'display: change 200 labels', value: labels, limit: 0.1, unit },
    ];
  } finally {
    await browser.close();
  }
}
