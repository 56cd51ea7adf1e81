/*
 * Plays a grown role through a fight, a loss of the graphics and a purchase. `enter` gives each
 * test a fresh page and account, and with them the player as the local world keeps it. So a test
 * can act through the page and then compare the world's own records. Each test ends by expecting
 * that no fault was noted on the way.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { playGrownRoles } from './grownRoles';

const enter = playGrownRoles();

test('a fight is played to its victory', async () => {
  const { game, player } = await enter('fightsWon');
  const { xChapter } = player.role;
  await game.playFight();
  expect(player.role.xChapter).toBe(xChapter + 1);
  expect(game.faults).toEqual([]);
});

/** How many pixels of the page are black, and how many are bright. */
async function countPixels(game: GamePage): Promise<{ black: number; bright: number }> {
  const shot = await loadImage(await game.page.screenshot());
  const pen = createCanvas(shot.width, shot.height).getContext('2d');
  pen.drawImage(shot, 0, 0);
  // One number holds the four bytes of a pixel, with alpha on top on a little-endian machine, so
  // both masks leave alpha out. A pixel is bright once a channel reaches 128: 0xff000080 is
  // bright, while 0xff00007f is neither bright nor black.
  const pixels = new Uint32Array(pen.getImageData(0, 0, shot.width, shot.height).data.buffer);
  return {
    black: pixels.filter(pixel => !(pixel & 0xffffff)).length,
    bright: pixels.filter(pixel => pixel & 0x808080).length,
  };
}

test('the picture comes back when the graphics were lost and are restored', async () => {
  const { game } = await enter('fightsWon');
  await game.playFight();
  const before = await countPixels(game);
  await game.page.evaluate(async () => {
    const canvas = document.querySelector('canvas')!;
    const context = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const heard = (type: string) => new Promise(done => canvas.addEventListener(type, () => setTimeout(done)));
    // The array is built from left to right, so the listener is there before the loss is asked
    // for. Its timer lets the event's other listeners finish before the context is restored.
    await Promise.all([heard('webglcontextlost'), context.loseContext()]);
    await Promise.all([heard('webglcontextrestored'), context.restoreContext()]);
  });
  await game.see('img_sl');
  const after = await countPixels(game);
  expect(after.bright).toBeGreaterThan(before.bright / 4);
  expect(after.black).toBeLessThan(before.black + 200);
  expect(game.faults).toEqual([]);
});

test('a purchase is paid at the portal, and its goods are shown', async () => {
  const { game, player } = await enter();
  const paid = player.deeds.total('recharged');
  const questions: string[] = [];
  // With a listener in place Playwright no longer dismisses dialogs by itself. Left unanswered,
  // the question would hold up the page.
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
