import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS, PATIENCE_MS } from './GamePage';

vi.setConfig({ testTimeout: LONGEST_MS });

let world: World;
let game: GamePage;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
});
afterEach(() => game?.close());
afterAll(() => world?.close());

/** Where the page shows the canvas, and how many pixels that has from top to bottom. */
const canvas = () =>
  game.page.locator('canvas').evaluate((element: HTMLCanvasElement) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x, y, width, height, pixels: element.height };
  });

test('the game fits a page that is zoomed, and is as fine as the screen that the window is moved to', async () => {
  game = await GamePage.open(world, { viewport: null }, ['--screen-info={1400x1000}{2800x2000 devicePixelRatio=2}']);
  const devTools = await game.page.context().newCDPSession(game.page);
  await game.page.goto(world.address);
  await game.see('btnStart');
  for (const zoom of [1, 2, 0.5]) {
    const page = { width: 1200 / zoom, height: 800 / zoom };
    await devTools.send('Emulation.setDeviceMetricsOverride', { ...page, deviceScaleFactor: zoom, mobile: false });
    const fitting = { x: 375 / zoom, y: 0, width: 450 / zoom, height: 800 / zoom, pixels: 800 };
    await expect.poll(canvas, { timeout: PATIENCE_MS }).toEqual(fitting);
  }
  await game.click('iconAge');
  await game.see('适龄提示');

  await devTools.send('Emulation.clearDeviceMetricsOverride');
  const { windowId, bounds } = await devTools.send('Browser.getWindowForTarget');
  const { height } = await canvas();
  const asLarge = { left: 1500, width: 2 * bounds.width!, height: 2 * bounds.height! };
  await devTools.send('Browser.setWindowBounds', { windowId, bounds: asLarge });
  await expect.poll(canvas, { timeout: PATIENCE_MS }).toMatchObject({ height, pixels: 2 * height });
  expect(game.faults).toEqual([]);
});
