import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Stage } from '#engine';
import { startWorld, type World } from '../local/server';
import { GamePage } from './GamePage';

let world: World;
let game: GamePage;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
  game = await GamePage.open({ viewport: { width: 360, height: 780 }, deviceScaleFactor: 1.5 });
  // The game writes its faults to the console. The local world has no sounds.
  game.page.on('console', message => {
    if (message.type() === 'error' && !message.location().url.includes('/sound')) game.faults.push(message.text());
  });
});

afterAll(async () => {
  await game?.close();
  await world?.close();
});

const setHidden = (hidden: boolean) =>
  game.page.evaluate(value => {
    Object.defineProperty(document, 'hidden', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, hidden);

const isDrawn = () =>
  game.page
    .workers()[0]!
    .evaluate(() => (globalThis as { phoneScreen?: { stage: Stage } }).phoneScreen!.stage.rendering);

test('a new player logs in by the platform, types an account, and is remembered at the next start', async () => {
  const { page } = game;
  const asked: string[] = [];
  page.on('request', request => asked.push(new URL(request.url()).pathname));
  await page.goto(`${world.address}/platform/?account=phone`);
  await game.click('phone');
  await page.fill('input', '掌上仙');
  await page.press('input', 'Enter');
  await game.see('掌上仙');
  await game.enterAsNewPlayer();
  expect(asked).toEqual(expect.arrayContaining(['/qqmini/qqMiniApp', '/minigame/gamemain1/game.js']));

  await page.goto(`${world.address}/platform/?account=掌上仙`);
  // Only a stored consent, and a role under the typed name, lead straight in.
  await game.click('btnStart');
  await game.see('boxFightBoss');
  expect(game.faults).toEqual([]);
}, 300_000);

test('the game rests while it is hidden, and goes on with a window and a fight', async () => {
  await game.page.goto(`${world.address}/platform/?account=tester`);
  await game.enterAsNewPlayer();
  await setHidden(true);
  await expect.poll(isDrawn, { timeout: 30_000 }).toBe(false);
  await setHidden(false);
  await expect.poll(isDrawn, { timeout: 30_000 }).toBe(true);

  await game.playFight();
  await game.page.screenshot({ path: 'shots/miniGame.png' });
  expect(game.faults).toEqual([]);
}, 300_000);
