import { createCanvas, loadImage } from '@napi-rs/canvas';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { Stop } from '#tools/tour/stops';
import type { Player } from '../local/Player';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS } from './GamePage';

vi.setConfig({ testTimeout: LONGEST_MS });

let world: World;
let game: GamePage;
let accounts = 0;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
});
beforeEach(async () => {
  game = await GamePage.open(world);
  await game.page.addInitScript(root => {
    const userName = new URLSearchParams(location.search).get('account') ?? '';
    globalThis.h5vars = { debug: 0, userName, platform: 'local', platid: 1, loginUrl: root, cdnPath: root };
  }, `${world.address}/`);
});
afterEach(() => game?.close());
afterAll(() => world?.close());

/** A fresh grown role, launched as players are. */
async function enter(...situations: string[]): Promise<Player> {
  const account = `grown${++accounts}`;
  world.game.situations.choose(account, ['grownRole', ...situations]);
  await game.page.goto(`${world.address}/?account=${account}`);
  await game.enterAsNewPlayer();
  return [...world.game.players].at(-1)!;
}

/** What goes wrong is told with the window at which it happened. */
async function visit(stops: readonly Stop[]): Promise<string[]> {
  const faults: string[] = [];
  for (const stop of stops) {
    await game.page
      .evaluate(async one => (await loadTour()).visit(one), stop)
      .catch(fault => game.faults.push(`${fault}`));
    faults.push(...game.faults.splice(0).map(fault => `${stop}: ${fault}`));
  }
  return faults;
}

test('every window of the tour opens, shows its tabs and closes', async () => {
  await enter();
  const plan = await game.page.evaluate(async () => (await loadTour()).plan());
  expect(plan.map(({ stop }) => stop)).toContain(FunctionUIConst.UI_DAILY_TASK);
  const stopsIn = (needs: string) => plan.filter(one => `${one.situations}` === needs).map(({ stop }) => stop);
  const faults = await visit(stopsIn(''));
  for (const needs of new Set(plan.map(({ situations }) => `${situations}`).filter(Boolean))) {
    await enter(...needs.split(','));
    faults.push(...(await visit(stopsIn(needs))));
  }
  expect(faults).toEqual([]);
});

test('a fight is played to its victory', async () => {
  const player = await enter('fightsWon');
  const { xChapter } = player.role;
  await game.playFight();
  expect(player.role.xChapter).toBe(xChapter + 1);
  expect(game.faults).toEqual([]);
});

/** How many pixels of the page are black, and how many are bright. */
async function countPixels(): Promise<{ black: number; bright: number }> {
  const shot = await loadImage(await game.page.screenshot());
  const pen = createCanvas(shot.width, shot.height).getContext('2d');
  pen.drawImage(shot, 0, 0);
  const pixels = new Uint32Array(pen.getImageData(0, 0, shot.width, shot.height).data.buffer);
  return {
    black: pixels.filter(pixel => !(pixel & 0xffffff)).length,
    bright: pixels.filter(pixel => pixel & 0x808080).length,
  };
}

test('the picture comes back when the graphics were lost and are restored', async () => {
  await enter('fightsWon');
  await game.playFight();
  const before = await countPixels();
  await game.page.evaluate(async () => {
    const canvas = document.querySelector('canvas')!;
    const context = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const heard = (type: string) => new Promise(done => canvas.addEventListener(type, () => setTimeout(done)));
    await Promise.all([heard('webglcontextlost'), context.loseContext()]);
    await Promise.all([heard('webglcontextrestored'), context.restoreContext()]);
  });
  await game.see('img_sl');
  const after = await countPixels();
  expect(after.bright).toBeGreaterThan(before.bright / 4);
  expect(after.black).toBeLessThan(before.black + 200);
  expect(game.faults).toEqual([]);
});

test('a purchase is paid at the portal, and its goods are shown', async () => {
  const player = await enter();
  const paid = player.deeds.total('recharged');
  const questions: string[] = [];
  game.page.on('dialog', dialog => {
    questions.push(dialog.message());
    void dialog.accept();
  });
  await game.clickFor('btnRecharge', '6元');
  await game.click('6元');
  await game.see('listReward');
  expect(questions).toEqual([expect.stringContaining('6元')]);
  expect(player.deeds.total('recharged')).toBe(paid + 6);
  expect(game.faults).toEqual([]);
});
