/*
 * Checks that the release in `dist` starts in browsers of different age and abilities. The first
 * test reads the built scripts and looks for syntax that their readers lack. The others open the
 * page, and several of them compare which scripts it asks for. An older browser is imitated by its
 * user agent and by taking built-ins away before the page's scripts run. `openPortal` leaves its
 * page in the shared `game` and begins the list `asked` anew, so that `scripts` and
 * `gameIsAskedFor` speak of the latest start.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { parse } from 'acorn';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { serve } from '#engine/headless/server';
import type { LaunchVars } from '#launch/LaunchVars';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS, PATIENCE_MS } from './GamePage';
import { lostInSafari10, lostInSafari15 } from './lostInSafari';
import { removeBuiltIns, removeNewerPatterns, SINCE_CHROME_48, SINCE_ES5, SINCE_SAFARI_15 } from './newerBuiltIns';

/**
 * The client and download scripts are asked for with all of it, `game.js` only with `?v=0.676`.
 */
const VERSION = '?v=0.676_678';

vi.setConfig({ testTimeout: LONGEST_MS });

let world: World;
let game: GamePage | undefined;
/** The addresses that the page has asked for. */
let asked: string[];

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
});
afterEach(() => game?.close());
afterAll(() => world?.close());

const read = (file: string) => readFileSync(`dist/${file}`, 'utf8');
const filesIn = (folder: string) => readdirSync(`dist/${folder}`).map(name => `${folder}/${name}`);
/** The scripts that were asked for, without the part of their names that their content gives. */
const scripts = () =>
  asked.filter(url => /\.js(\?|$)/.test(url)).map(url => url.replace(`${world.address}/`, '').replace(/-.{8}\./, '.'));

/** Whoever starts sooner gets the game's script by the version file's word, and so under another address. */
const gameIsAskedFor = () => expect.poll(() => scripts().join(), { timeout: PATIENCE_MS }).toContain('/game.js');

type Preparation = (game: GamePage) => Promise<unknown>;

/** Opens a release as a portal does: the page on a host of its own, all else on the world's. */
async function openPortal(userAgent: string, vars: LaunchVars, prepare?: Preparation, page = read('index.html')) {
  const root = `${world.address}/`;
  // `vars` comes last, so a test can replace a default as well as add to them.
  const launch = JSON.stringify({ debug: 0, platform: 'local', platid: 1, loginUrl: root, cdnPath: root, ...vars });
  // The replacement is a function because a `$` in a replacement text would be read as a pattern.
  // The settings land right behind the opening tag, as the content of that script.
  const portal = await serve({ '': page.replace(/<script id="launch"[^>]*>/, tag => tag + launch) });
  // Assigned to the variable of the file, so that `afterEach` closes the page even where a test
  // names its own `game`.
  game = await GamePage.open(world, { userAgent });
  asked = [];
  game.page.on('request', request => asked.push(request.url()));
  // Has to come before the page is opened: init scripts and routes take effect only on what is
  // loaded after them.
  await prepare?.(game);
  // Returns as soon as the answer has begun to arrive. The page may reload itself while it starts,
  // so each caller waits for the condition that it needs.
  await game.page.goto(`${portal}?from=portal`, { waitUntil: 'commit' });
  return game;
}

test('each script keeps to the language of those that it is for', () => {
  // The match is greedy and runs to the last closing tag of the page. With another script behind
  // this one, markup would fall into the code and the parser would throw.
  const scriptIn = (page: string) => /<script(?: id="boot")?>([\s\S]+)<\/script>/.exec(read(page))![1]!;
  const inPages = ['index.html', 'video.html', 'login/video.html'].map(scriptIn);
  for (const code of [...inPages, ...filesIn('legacy').map(read)]) {
    expect(lostInSafari10(code)).toEqual([]);
    // A look behind or a Unicode property cannot be translated, nor filled in.
    expect(/RegExp\(["'][^"']*(\(\?<[=!]|\\\\p\{).{0,40}/.exec(code)?.[0]).toBeUndefined();
  }
  expect(filesIn('assets').map(read).flatMap(lostInSafari15)).toEqual([]);
  // No expectation is needed, since `parse` throws on syntax newer than 2020 and so fails the
  // test.
  for (const file of ['game.js', 'gamemain1/game.js']) parse(read(`minigame/${file}`), { ecmaVersion: 2020 });
});

test('a browser that reads the current scripts takes them from the content server, and nothing for other hosts', async () => {
  const game = await openPortal('Version/15.0 Safari/605.1.15', { userName: 'current' }, ({ page }) =>
    page.addInitScript(removeBuiltIns, SINCE_SAFARI_15),
  );
  // Without this wait the lists below might be compared before `game.js` has been asked for.
  await gameIsAskedFor();
  await game.enterAsNewPlayer();
  expect(scripts()).toEqual(expect.arrayContaining([`assets/client.js${VERSION}`, 'assets/game.js?v=0.676']));
  expect(scripts().filter(file => !file.startsWith('assets/'))).toEqual([]);

  // Given as text, the code runs in the page's global scope and finds its functions there. The
  // next line waits until the callback has run, and only then is the frame stopped.
  await game.page.evaluate('startOuterFrame(() => (window.isKeptAwake = true))');
  await game.page.waitForFunction('window.isKeptAwake');
  await game.page.evaluate('stopOuterFrame()');
  expect(await game.page.locator('audio').count()).toBe(0);
  expect(game.faults).toEqual([]);
});

test('the desktop client that brings its own files starts from them', async () => {
  // `openPortal` is passed over, as here the page comes from the world's own address. So the list
  // and its listener are set up by hand.
  game = await GamePage.open(world);
  const h5vars = { debug: 0, userName: 'desktop', loginUrl: `${world.address}/`, cdnPath: `${world.address}/` };
  await game.page.addInitScript(
    vars => Object.assign(window, { conch_steam: {}, local_client: 1, h5vars: vars }),
    h5vars,
  );
  asked = [];
  game.page.on('request', request => asked.push(request.url()));
  await game.page.goto(world.address);
  await game.see('btnStart');
  // An exact match, so the address must carry no version.
  expect(scripts()).toContain('assets/client.js');
  expect(await game.page.evaluate(() => [globalThis.pc_big_bg, globalThis.h5vars?.model])).toEqual([true, 2]);
  expect(game.faults).toEqual([]);
});

test('an old browser plays without the built-ins that it lacks', async () => {
  const game = await openPortal('Chrome/48.0', { userName: 'tester' }, async ({ page }) => {
    await page.addInitScript(removeNewerPatterns);
    await page.addInitScript(removeBuiltIns, SINCE_CHROME_48);
  });
  await game.page.waitForSelector('canvas');
  await gameIsAskedFor();
  await game.enterAsNewPlayer();
  await game.playFight();
  // The whole list in its order: the polyfills have to be asked for before the client, and nothing
  // from `assets/` may appear.
  expect(scripts()).toEqual(['legacy/polyfills.js', `legacy/client.js${VERSION}`, 'legacy/game.js?v=0.676']);
  expect(game.faults).toEqual([]);
});

test('an older iPhone, whose browser is silent about scripts that it cannot read, takes the older ones at once', async () => {
  // The Chromium of the test understands `#field in`. With `?.` in its place it stumbles there as
  // well, as the older browser does.
  const page = read('index.html').replace('#field in', '?.');
  // The second name is taken before the first is deleted, since afterwards the constructor could
  // no longer be reached.
  const renameSound = ({ page }: GamePage) =>
    page.addInitScript('webkitAudioContext = AudioContext; delete window.AudioContext');
  const game = await openPortal('Version/13.1 Mobile Safari/604.1', { userName: 'iphone' }, renameSound, page);
  await game.see('btnStart');
  expect(await game.page.evaluate('typeof AudioContext')).toBe('function');
  // The address has not gained `wqreload=1`, so the older scripts were chosen without a reload.
  expect(game.page.url()).toMatch(/from=portal$/);
  expect(scripts().filter(file => !file.startsWith('legacy/'))).toEqual([]);
});

test.each<[string, Preparation]>([
  ['lacks a built-in', ({ page }) => page.addInitScript(removeBuiltIns, 'ResizeObserver')],
  [
    'cannot read the current scripts',
    ({ page }) =>
      page.route('**/assets/client-*', async route => route.fulfill({ response: await route.fetch(), body: '?.' })),
  ],
])('a browser that %s reaches the older scripts by a reload', async (_, prepare) => {
  const game = await openPortal('Chrome/95.0', { userName: 'between' }, prepare);
  // The reload keeps the portal's own query and adds its mark behind it. Waiting for it first
  // keeps the checks below from looking at the first, failed start.
  await game.page.waitForURL(/\?from=portal&wqreload=1$/);
  await game.page.waitForSelector('canvas');
  await game.see('btnStart');
  expect(scripts()).toContain(`legacy/client.js${VERSION}`);
});

test.each([
  ['is known to be too old', 'Mozilla/5.0 (compatible; MSIE 10.0)', /portal$/],
  ['fails twice', 'Trident/7.0; rv:11.0', /wqreload=1$/],
])('a browser that %s is offered the download', async (_, userAgent, address) => {
  // The name holds a character outside ASCII and an `&`, which would cut the query in two if it
  // were not escaped. In the reports it must read `%E4%BA%91%261`.
  const { page } = await openPortal(userAgent, { userName: '云&1', isCreate: 1, serverId: 3 }, ({ page }) =>
    page.addInitScript(removeBuiltIns, SINCE_ES5),
  );
  await page.click('img[src$="login/res/nomicro.png"]');
  const reports = () => asked.filter(url => url.includes('gameDataLog.php')).map(url => new URL(url).search);
  await expect
    .poll(reports, { timeout: PATIENCE_MS })
    .toEqual([2, 3].map(action => `?actionType=${action}&pid=1&sid=3&uid=%E4%BA%91%261`));
  // An address that still ends in `portal` means that the download was offered without a reload,
  // one that ends in `wqreload=1` that a reload came first.
  expect(page.url()).toMatch(address);
  expect(scripts().at(-1)).toBe(`legacy/download.js${VERSION}`);
});

test('a browser without WebGL is told that it cannot run the game', async () => {
  const { page } = await openPortal('Chrome/140.0', { userName: 'flat' }, ({ page }) =>
    page.addInitScript(() => {
      const { getContext } = HTMLCanvasElement.prototype;
      HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string) {
        // Only `2d` reaches the real method, called on the canvas itself. For other kinds null
        // comes back, which is how a browser says that it has no such context.
        return kind === '2d' ? Reflect.apply(getContext, this, [kind]) : null;
      } as typeof getContext;
    }),
  );
  await page.waitForSelector('img[alt^="当前浏览器无法运行游戏"]');
  expect(await page.locator('canvas').count()).toBe(0);
});
