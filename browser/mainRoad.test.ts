/*
 * Leads a new player through the first mission in the built game and then looks at what WebGL has
 * bound. World and page are opened once for the file. The second test loads nothing itself: it
 * needs the canvas that the first has left behind.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { bagOf } from '../local/Bag';
import { chain } from '../local/features/mission/chain';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS } from './GamePage';

vi.setConfig({ testTimeout: LONGEST_MS });

let world: World;
let game: GamePage;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
  game = await GamePage.open(world);
});

afterAll(async () => {
  await game?.close();
  await world?.close();
});

async function hearMaster(): Promise<void> {
  for (const page of chain[0]!.talk!) await game.click(page);
}

test('a new player accepts the terms, creates a role and is led to its first piece, also across a reload', async () => {
  await game.page.goto(world.address);
  await game.click('chk');
  await game.click('btnStart');
  await game.click('btnStartGame');
  await hearMaster();
  await game.see('砸开神石<br/>就能得到装备');
  await game.click('boxFightBoss');
  await game.see('btnReplace');
  // Kept for comparison after the reload, which adds another player at the end of the list. That
  // one has to hold the very same role object.
  const role = [...world.game.players][0]!.role;

  await game.page.reload();
  await game.click('btnStart');
  await hearMaster();
  await game.click('btnReplace');
  await game.see('任务完成了<br/>点击领取奖励');
  const player = [...world.game.players].at(-1)!;
  expect(player.role).toBe(role);
  // The piece is neither lost nor dug a second time by the reload.
  expect([bagOf(player).wornPieces.length, player.deeds.total('dug')]).toEqual([1, 1]);
  expect(game.faults).toEqual([]);
});

/** How many pictures stand ready to be drawn from. Units that nothing has used share an empty one. */
function picturesAtHand(): number {
  // For a canvas that already has a WebGL2 context this returns the same one, so the game's own
  // bindings are read.
  const gl = document.querySelector('canvas')!.getContext('webgl2')!;
  const inUnit = (unit: number) => {
    gl.activeTexture(gl.TEXTURE0 + unit);
    return gl.getParameter(gl.TEXTURE_BINDING_2D);
  };
  // The empty picture counts too: three pictures in use and thirteen unused units give 4.
  return new Set(Array.from({ length: 16 }, (_, unit) => inUnit(unit))).size;
}

test('few pictures are drawn from at a time, since without a graphics card each mixture costs a new program', async () => {
  expect(await game.page.evaluate(picturesAtHand)).toBeLessThanOrEqual(5);
});
