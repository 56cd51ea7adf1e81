/*
 * Checks where the canvas stands and how many pixels it has while the page is zoomed, moved to a
 * finer screen, scrolled, turned or shortened by a keyboard. Each test opens a page of its own in
 * one shared world. Most changes are sent over the DevTools protocol, since Playwright itself has
 * no call for them. The page answers a change some time later, so `canvas` and `placeOf` are
 * mostly polled until they agree with the expected numbers. `openPhone` must come before `lay`,
 * which needs its session.
 */
import type { CDPSession } from 'playwright-core';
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
    // The rectangle is measured in CSS pixels, `element.height` in pixels of the drawing. Their
    // ratio tells how fine the picture is.
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x, y, width, height, pixels: element.height };
  });

test('the game fits a page that is zoomed, and is as fine as the screen that the window is moved to', async () => {
  // Without a viewport the page takes its size and pixel ratio from the real window, which the
  // move to the second screen needs.
  game = await GamePage.open(world, { viewport: null }, ['--screen-info={1400x1000}{2800x2000 devicePixelRatio=2}']);
  const devTools = await game.page.context().newCDPSession(game.page);
  await game.page.goto(world.address);
  await game.see('btnStart');
  for (const zoom of [1, 2, 0.5]) {
    const page = { width: 1200 / zoom, height: 800 / zoom };
    await devTools.send('Emulation.setDeviceMetricsOverride', { ...page, deviceScaleFactor: zoom, mobile: false });
    // The canvas fills the height at 9:16 and stands in the middle. At zoom 2 the page is 600 by
    // 400, so the canvas is 225 by 400 with 187.5 free on its left. Its pixels stay 400 × 2 = 800.
    const fitting = { x: 375 / zoom, y: 0, width: 450 / zoom, height: 800 / zoom, pixels: 800 };
    await expect.poll(canvas, { timeout: PATIENCE_MS }).toEqual(fitting);
  }
  await game.click('iconAge');
  await game.see('适龄提示');

  // While the override stands, the page would not follow the size and pixel ratio of its window.
  await devTools.send('Emulation.clearDeviceMetricsOverride');
  const { windowId, bounds } = await devTools.send('Browser.getWindowForTarget');
  const { height } = await canvas();
  // The first screen is 1400 wide, so 1500 lies on the second. Twice the bounds at twice the pixel
  // ratio leave the page as high as before, and only the pixels of the canvas should double.
  const asLarge = { left: 1500, width: 2 * bounds.width!, height: 2 * bounds.height! };
  await devTools.send('Browser.setWindowBounds', { windowId, bounds: asLarge });
  await expect.poll(canvas, { timeout: PATIENCE_MS }).toMatchObject({ height, pixels: 2 * height });
  expect(game.faults).toEqual([]);
});

test('where a host wants no scaling, the page scrolls, and a new player reaches and fills in all that leads into the game', async () => {
  game = await GamePage.open(world, { viewport: { width: 1366, height: 650 } });
  await game.page.addInitScript(() => {
    const root = `${location.origin}/`;
    Object.assign(globalThis, { h5vars: { loginUrl: root, cdnPath: root, platform: 'qorv', testApp: 1, noscale: 1 } });
  });
  await game.page.goto(world.address);
  await game.see('btnStart');
  // The canvas keeps its full size and is centred: (1366 - 720) / 2 = 323.
  expect(await canvas()).toEqual({ x: 323, y: 0, width: 720, height: 1280, pixels: 1280 });
  await game.page.mouse.wheel(0, 1280);
  await game.click('txtaccount');
  await game.page.fill('input', '山外客');
  await game.enterAsNewPlayer();
  // The page is 650 high, so the canvas ends at 650 - 1280 = -630 when scrolled to the bottom. It
  // must still be there after the typing and the login.
  expect(await canvas()).toMatchObject({ y: -630 });
  expect(game.faults).toEqual([]);
});

const PHONE = { width: 360, height: 720 };

/** Opens the game on a phone that is held upright. */
async function openPhone(): Promise<CDPSession> {
  game = await GamePage.open(world, { viewport: PHONE, isMobile: true, hasTouch: true, userAgent: 'Android Mobile' });
  return game.page.context().newCDPSession(game.page);
}

/** Lays the phone on one of its sides. */
function lay(devTools: CDPSession, side: 'left' | 'right', deviceScaleFactor = 1): Promise<unknown> {
  // Width and height change places, so the upright 360 by 720 becomes 720 by 360.
  const page = { width: PHONE.height, height: PHONE.width, deviceScaleFactor, mobile: true };
  const held = {
    left: { type: 'landscapePrimary', angle: 90 },
    right: { type: 'landscapeSecondary', angle: 270 },
  } as const;
  return devTools.send('Emulation.setDeviceMetricsOverride', { ...page, screenOrientation: held[side] });
}

const placeOf = async (control: string) => {
  const { x, y } = await game.see(control);
  // Turned places are worked out by subtraction and compared exactly, so fractions of a pixel are
  // dropped first.
  return { x: Math.round(x), y: Math.round(y) };
};
const comesTo = (control: string, place: object) =>
  expect.poll(() => placeOf(control), { timeout: PATIENCE_MS }).toMatchObject(place);

test('the game stays upright on a phone that is turned, but does not turn while the player types', async () => {
  const devTools = await openPhone();
  await game.page.goto(world.address);
  const { x, y } = await placeOf('iconAge');
  // The upright picture is laid over with the phone. A control at x 300, y 100 comes to x 100, y
  // 60 on the left side, and to x 620, y 300 on the right.
  const onLeftSide = { x: y, y: PHONE.width - x };
  const onRightSide = { x: PHONE.height - y, y: x };
  await lay(devTools, 'left');
  await comesTo('iconAge', onLeftSide);
  await lay(devTools, 'right');
  await comesTo('iconAge', onRightSide);
  await game.click('txtaccount');
  // The field is open by now. The icon must therefore stay at its place for the right side until
  // the typing has ended.
  await lay(devTools, 'left');
  await game.page.fill('input', '掌上仙');
  await comesTo('iconAge', onRightSide);
  // The tap that ends the typing is one on what the player sees.
  await game.page.mouse.click(onRightSide.x, onRightSide.y, { delay: 300 });
  await game.see('适龄提示');
  await comesTo('iconAge', onLeftSide);
  await game.see('掌上仙');
  // Only the pixel ratio changes here: the canvas stays 360 high and must get 720 pixels.
  await lay(devTools, 'left', 2);
  await expect.poll(canvas, { timeout: PATIENCE_MS }).toMatchObject({ height: PHONE.width, pixels: 2 * PHONE.width });
  expect(game.faults).toEqual([]);
});

test.each([
  ['upright', PHONE, { type: 'portraitPrimary', angle: 0 }],
  ['turned', { width: PHONE.height, height: PHONE.width }, { type: 'landscapePrimary', angle: 90 }],
] as const)(
  'the game keeps its size on a phone that is %s and gives its keyboard room in the page, and the field is seen',
  async (_, page, screenOrientation) => {
    const devTools = await openPhone();
    // Imitates the keyboard by changing the height alone. The orientation is sent along unchanged,
    // so that a short page is not taken for a turned phone.
    const leave = (height: number) => {
      const left = { ...page, height, deviceScaleFactor: 1, mobile: true, screenOrientation };
      return devTools.send('Emulation.setDeviceMetricsOverride', left);
    };
    await leave(page.height);
    await game.page.goto(world.address);
    await game.click('chk');
    // `y` is kept apart because the canvas may be shifted while the keyboard is up. Its other
    // measures must hold all the time, and at the end `y` must be back as well.
    const { y, ...whole } = await canvas();
    await game.click('txtaccount');
    await leave(page.height / 2);
    await expect
      .poll(async () => (await game.see('txtaccount')).y, { timeout: PATIENCE_MS })
      .toBeLessThan(page.height / 2);
    expect(await canvas()).toMatchObject(whole);
    await game.page.fill('input', '掌上仙');
    const button = await game.see('btnStart');
    await game.page.mouse.move(button.x, button.y);
    // The button is pressed while the page is short and released after it has grown again. The
    // press must still count, although the page changes in between.
    await game.page.mouse.down();
    await leave(page.height);
    await game.page.waitForTimeout(100);
    await game.page.mouse.up();
    await game.see('btnStartGame');
    expect(await canvas()).toEqual({ y, ...whole });
    expect(game.faults).toEqual([]);
  },
);

test('started from the home screen, the game keeps clear of the clock and the notch at the top of the phone', async () => {
  const devTools = await openPhone();
  const cover = (insets: object) => devTools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await cover({ top: 40 });
  await game.page.goto(world.address);
  await game.enterAsNewPlayer();
  const { y } = await placeOf('img_head');
  await cover({ left: 40, bottom: 20 });
  await lay(devTools, 'left');
  await comesTo('img_head', { x: y });
  // Turned to the right, the phone's top is at the right edge, where 10 is covered instead of 40.
  // The head moves 30 nearer to that edge: from a `y` of 70 it comes to 720 - 40 = 680. The 40 on
  // the left lies at the phone's foot and must not count.
  await cover({ left: 40, right: 10 });
  await lay(devTools, 'right');
  await comesTo('img_head', { x: PHONE.height - (y - 30) });
  expect(game.faults).toEqual([]);
});

test('at night, what is typed on light fields stays dark in a browser that darkens pages by itself', async () => {
  const devTools = await openPhone();
  await game.page.emulateMedia({ colorScheme: 'dark' });
  await devTools.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  await game.page.goto(world.address);
  await game.click('txtaccount');
  const ground = await game.page.locator('input').evaluate(field => {
    // `canvas` is a system colour that follows the colour scheme of the field. White therefore
    // shows that the field has kept to the light scheme.
    field.style.background = 'canvas';
    return getComputedStyle(field).backgroundColor;
  });
  expect(ground).toBe('rgb(255, 255, 255)');
});
