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

test('the game stays upright on a phone that is turned, but does not turn while the player types', async () => {
  const phone = { width: 360, height: 720 };
  game = await GamePage.open(world, { viewport: phone, isMobile: true, hasTouch: true, userAgent: 'Android Mobile' });
  const devTools = await game.page.context().newCDPSession(game.page);
  const lay = (type: 'landscapePrimary' | 'landscapeSecondary', angle: number) => {
    const page = { width: phone.height, height: phone.width, deviceScaleFactor: 1, mobile: true };
    return devTools.send('Emulation.setDeviceMetricsOverride', { ...page, screenOrientation: { type, angle } });
  };
  /** It stands at the left of the phone's top. */
  const placeOfIcon = async () => {
    const { x, y } = await game.see('iconAge');
    return [x, y].map(Math.round);
  };
  const isAt = (place: number[]) => expect.poll(placeOfIcon, { timeout: PATIENCE_MS }).toEqual(place);

  await game.page.goto(world.address);
  const [x, y] = (await placeOfIcon()) as [number, number];
  const onLeftSide = [y, phone.width - x];
  const onRightSide = [phone.height - y, x];
  await lay('landscapePrimary', 90);
  await isAt(onLeftSide);
  await lay('landscapeSecondary', 270);
  await isAt(onRightSide);
  await game.click('txtaccount');
  await lay('landscapePrimary', 90);
  await game.page.fill('input', '掌上仙');
  await isAt(onRightSide);
  // The tap that ends the typing is one on what the player sees.
  await game.page.mouse.click(onRightSide[0]!, onRightSide[1]!, { delay: 300 });
  await game.see('适龄提示');
  await isAt(onLeftSide);
  await game.see('掌上仙');
  expect(game.faults).toEqual([]);
});
