import { once } from 'node:events';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { startCore } from '#core/headless';
import { until } from '#engine/headless/headless';
import { joinWorld } from './headless';
import { startWorld } from './server';

test('a second world goes to the next free port', async () => {
  const first = await startWorld();
  const port = Number(new URL(first.address).port);
  const second = await startWorld({ port });
  expect(Number(new URL(second.address).port)).toBeGreaterThan(port);
  for (const { address } of [first, second]) expect((await fetch(`${address}/version.json`)).status).toBe(200);
  await Promise.all([first.close(), second.close()]);
});

test('a client that sends rubbish loses its connection, and the others play on', async () => {
  startCore();
  const { world, player } = await joinWorld();
  const stranger = new WebSocket(`${world.address}/game`);
  await once(stranger, 'open');
  stranger.send(new Uint8Array([255, 255, 255]));
  await until(() => world.game.players.size === 1, 'the end of the connection');
  expect(world.game.players.has(player)).toBe(true);
});
