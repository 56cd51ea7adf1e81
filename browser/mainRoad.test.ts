import { afterAll, beforeAll, expect, test } from 'vitest';
import { startWorld, type World } from '../local/server';
import { GamePage } from './GamePage';

let world: World;
let game: GamePage;

beforeAll(async () => {
  world = await startWorld({ page: { folder: 'dist' } });
  game = await GamePage.open();
}, 60_000);

afterAll(async () => {
  await game?.close();
  await world?.close();
});

test('a new player accepts the terms, creates a role and plays; a second visit finds the role again', async () => {
  await game.page.goto(world.address);
  await game.click('chk');
  await game.click('btnStart');
  await game.click('btnStartGame');
  await game.see('boxFightBoss');
  const role = [...world.game.players][0]!.role;

  await game.page.reload();
  await game.click('btnStart');
  await game.see('boxFightBoss');
  expect([...world.game.players].at(-1)!.role).toBe(role);
  expect(game.faults).toEqual([]);
}, 180_000);
