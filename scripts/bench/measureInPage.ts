import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { chromium, type Route } from 'playwright-core';
import { build, type Rollup } from 'vite';
import { needBrowser } from '../browser';

const ADDRESS = 'http://bench.localhost/';
const PAGE = '<!doctype html><body style="margin:0;width:720px;height:1280px"></body>';
const FONTS = 'fonts/';
/** Pages that keep to themselves get an exact clock. */
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const pathOf = (file: string) => fileURLToPath(new URL(file, import.meta.url));

type Files = (path: string) => Promise<Uint8Array | undefined> | Uint8Array | undefined;

/** The page's scripts by their names. */
async function buildPage(entry: string): Promise<ReadonlyMap<string, string>> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: { write: false, minify: false, lib: { entry, formats: ['es'], fileName: 'page' } },
  });
  const { output } = (result as Rollup.RollupOutput[])[0]!;
  return new Map(output.flatMap(file => (file.type === 'chunk' ? [[file.fileName, file.code]] : [])));
}

async function answer(route: Route, scripts: ReadonlyMap<string, string>, files: Files): Promise<void> {
  const path = route.request().url().slice(ADDRESS.length);
  const script = scripts.get(path);
  const font = path.startsWith(FONTS) ? readFile(pathOf(`../../node_modules/${path.slice(FONTS.length)}`)) : undefined;
  const file = script ?? (await (font ?? files(path)));
  if (script) await route.fulfill({ contentType: 'text/javascript', body: script, headers });
  else if (file) await route.fulfill({ body: Buffer.from(file), headers });
  else await route.fulfill({ contentType: 'text/html', body: PAGE, headers });
}

/** Runs `measure` of a script beside this file in a real browser, where it can load fonts and the files. */
export async function measureInPage<Result>(script: string, files: Files = () => undefined): Promise<Result> {
  const scripts = await buildPage(pathOf(script));
  // A page that is made up here counts as foreign, and could not reach the local world's socket.
  const args = ['--disable-features=LocalNetworkAccessChecks'];
  const browser = await chromium.launch({ executablePath: needBrowser(), args });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.route(`${ADDRESS}**`, route => answer(route, scripts, files));
    await page.goto(ADDRESS);
    return (await page.evaluate('import("/page.js").then(page => page.measure())')) as Result;
  } finally {
    await browser.close();
  }
}
