// Makes the release in dist/: the page, the scripts for current and for older browsers, and the mini-game.
import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Road } from '#entry/boot/launch';
import type { ScriptSet } from '#entry/boot/scripts';
import { buildCurrent } from './build/current';
import { clientAndGame, lower, oneScript } from './build/plainScripts';

/** The pages that the boot script runs on. Portals open the game in their frames by the second. */
const PAGES = ['index.html', 'indexFrame.html'];
/** App shells show them over the game. */
const VIDEO_PAGES = ['video.html', 'login/video.html'];
const GAME_PACKAGE = 'gamemain1';

function write(file: string, text: string): string {
  mkdirSync(dirname(`dist/${file}`), { recursive: true });
  writeFileSync(`dist/${file}`, text);
  return file;
}

/** A script for older browsers, under a name that changes with its content. */
async function writeOld(name: string, code: string): Promise<string> {
  const lowered = await lower(code, 'es5');
  return write(`legacy/${name}-${createHash('sha256').update(lowered).digest('hex').slice(0, 8)}.js`, lowered);
}

/** For what runs where not even `globalThis` is. */
const bareScript = (file: string) => oneScript(file, { globalThis: 'window' });

async function buildLegacy(): Promise<ScriptSet> {
  const { client, game } = await clientAndGame('src/entry/page.ts');
  const files = await Promise.all([
    writeOld('game', game),
    writeOld('polyfills', await oneScript('src/entry/polyfills.ts')),
    writeOld('client', client),
  ]);
  return { isModule: false, game: files.slice(0, 1), client: files.slice(1) };
}

async function buildDownload(): Promise<ScriptSet> {
  const file = await writeOld('download', await bareScript('src/entry/pages/downloadPage.ts'));
  return { isModule: false, client: [file], game: [] };
}

async function buildMiniGame(): Promise<void> {
  const { client, game } = await clientAndGame('src/entry/miniGame.ts');
  const polyfills = await oneScript('src/entry/miniPolyfills.ts');
  const first = `var requireFile = path => require(path);\n${polyfills}\n${client}`;
  const [main, sub] = await Promise.all([lower(first, 'es2020'), lower(game, 'es2020')]);
  const settings = { deviceOrientation: 'portrait', subpackages: [{ name: GAME_PACKAGE, root: `${GAME_PACKAGE}/` }] };
  write('minigame/game.js', main);
  write(`minigame/${GAME_PACKAGE}/game.js`, sub);
  write('minigame/game.json', JSON.stringify(settings, null, 2));
}

/** A page that holds its script, in the language of every browser. */
async function readPage(file: string): Promise<string> {
  const page = readFileSync(file, 'utf8');
  const [reference, source] = / type="module" src="\/(.+?)">/.exec(page)!;
  const script = await lower(await bareScript(source!), 'es5');
  return page.replace(reference, () => `>${script}`);
}

/** The boot script always names the files that were built with it. */
async function buildPages(sets: Record<Road, ScriptSet>): Promise<void> {
  const page = await readPage('index.html');
  const named = page.replace(/(<script id="scripts"[^>]*>)[^<]*/, (_, tag) => tag + JSON.stringify(sets));
  for (const file of PAGES) write(file, named);
  for (const file of VIDEO_PAGES) write(file, await readPage(file));
}

rmSync('dist', { recursive: true, force: true });
const [current, legacy, download] = await Promise.all([
  buildCurrent(),
  buildLegacy(),
  buildDownload(),
  buildMiniGame(),
]);
await buildPages({ current, legacy, download });
