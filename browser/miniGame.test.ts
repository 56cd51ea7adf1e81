/*
 * Runs the game in the page of the mini-game platform, where it draws from a worker. Both tests
 * share one world and one page, and so the browser's storage. The first logs in by the platform
 * and starts again under the typed account. The second hides and shows the page, watches whether
 * the worker's stage is drawing, and then plays a fight.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Stage } from '#engine';
import { LOGIN_VERSION } from '#launch/buildValues';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS, PATIENCE_MS } from './GamePage';

vi.setConfig({ testTimeout: LONGEST_MS });

let world: World;
let game: GamePage;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
  game = await GamePage.open(world, { viewport: { width: 360, height: 780 }, deviceScaleFactor: 1.5 });
});

afterAll(async () => {
  await game?.close();
  await world?.close();
});

const setHidden = (hidden: boolean) =>
  game.page.evaluate(value => {
    // An own property hides the getter that `document` inherits. It must be configurable, or the
    // second call could not define it again. The browser sends no event for this change, so the
    // next line does.
    Object.defineProperty(document, 'hidden', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, hidden);

/**
 * The stage lives in the worker's global scope, out of reach of `page.evaluate`. The worker must
 * be running already, since the first one is taken unchecked.
 */
const isDrawn = () =>
  game.page
    .workers()[0]!
    .evaluate(() => (globalThis as { phoneScreen?: { stage: Stage } }).phoneScreen!.stage.rendering);

test('a new player logs in by the platform, types an account, and is remembered at the next start', async () => {
  const { page } = game;
  const asked: string[] = [];
  // Cutting off the world's address leaves paths such as `/minigame/gamemain1/game.js`. Listening
  // starts before the page is opened, so the earliest requests are in the list.
  page.on('request', request => asked.push(request.url().slice(world.address.length)));
  await page.goto(`${world.address}/platform/?account=phone`);
  await game.click('phone');
  await page.fill('input', '掌上仙');
  await page.press('input', 'Enter');
  await game.see('掌上仙');
  await game.enterAsNewPlayer();
  const loaded = ['/minigame/gamemain1/game.js', `/version.json?v=${LOGIN_VERSION}`];
  expect(asked).toEqual(expect.arrayContaining([expect.stringContaining('/qqmini/qqMiniApp'), ...loaded]));

  await page.goto(`${world.address}/platform/?account=掌上仙`);
  // Only a stored consent, and a role under the typed name, lead straight in.
  await game.click('btnStart');
  await game.see('boxFightBoss');
  expect(game.faults).toEqual([]);
});

test('the game rests while it is hidden, and goes on with a window and a fight', async () => {
  // The browser keeps it, so that only the first one to be played is asked for.
  const sound = game.page.waitForResponse(/soundMobile/);
  await game.page.goto(`${world.address}/platform/?account=tester`);
  await game.enterAsNewPlayer();
  await setHidden(true);
  await expect.poll(isDrawn, { timeout: PATIENCE_MS }).toBe(false);
  await setHidden(false);
  await expect.poll(isDrawn, { timeout: PATIENCE_MS }).toBe(true);

  await game.playFight();
  // The wait began before the page was opened, so a sound that was fetched at any time up to the
  // end of the fight is still caught here.
  expect((await sound).request().resourceType()).toBe('media');
  await game.page.screenshot({ path: 'shots/miniGame.png' });
  expect(game.faults).toEqual([]);
});
