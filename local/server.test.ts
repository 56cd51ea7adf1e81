/*
 * Starts whole worlds in this process and talks to them over real ports, by fetch, WebSocket and
 * bare sockets, as a client or a stranger would. What `startWorld` returns gives the address to
 * ask at, and its `game` lets a test look inside while the answers are checked outside.
 */
import { once } from 'node:events';
import { connect } from 'node:net';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { startCore } from '#core/headless';
import { until } from '#engine/headless/headless';
import { joinWorld } from './headless';
import { startWorld } from './server';

test('a second world goes to the next free port', async () => {
  const first = await startWorld();
  const port = Number(new URL(first.address).port);
  // The first world still holds this port, so `listen` meets EADDRINUSE and tries the next number
  // until one is free. That one may be taken as well, hence "greater than" and not `port + 1`.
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
  // A count of one could also mean that the stranger stayed and the player went, so the next line
  // checks who is left.
  await until(() => world.game.players.size === 1, 'the end of the connection');
  expect(world.game.players.has(player)).toBe(true);
});

test('an address that cannot be read is refused, and a socket that is reset harms nobody', async () => {
  const world = await startWorld();
  world.game.link.silent = true;
  for (const path of ['/other', '/game']) {
    // Node throws an 'error' event that has no listener, so without the empty one a reset could
    // end the test run.
    const socket = connect(Number(new URL(world.address).port), 'localhost').on('error', () => {});
    await once(socket, 'connect');
    socket.write(`GET ${path} HTTP/1.1\r\nHost: localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`);
    // `new URL` accepts a lone "%", but `decodeURIComponent` throws on it. `addressOf` then gives
    // nothing, and the answer is 400. The round trip also lies between the upgrade request and the
    // reset.
    expect((await fetch(`${world.address}/%`)).status).toBe(400);
    socket.resetAndDestroy();
  }
  expect((await fetch(`${world.address}/version.json`)).status).toBe(200);
  await world.close();
});

test('icons and red points of the features are served as the client reads them', async () => {
  // The child stands before its parent, so the nesting must come from `parent` and not from the
  // order. The leaf has no `ui` and is served with its id there.
  const nodes = [
    { id: 'leaf', parent: 'trunk', pos: '3,4' },
    { id: 'trunk', ui: 7 },
  ];
  const icons = [{ id: 5, windID: 501, text: '试炼' }];
  const world = await startWorld({ features: { trial: { icons, redPoints: { nodes } } } });
  const file = await (await fetch(`${world.address}/res/config/redPoint.xml`)).text();
  expect(file).toContain('<f id="trunk" ui="7"><f id="leaf" pos="3,4" ui="leaf"></f></f>');
  expect(world.game.rows('functionIcon')).toContainEqual(expect.objectContaining({ ...icons[0], line: 0 }));
  await world.close();
});

test('answers are other than they should be, or missing, as they were ordered', async () => {
  const world = await startWorld();
  const ask = async (path: string, patience?: AbortSignal) => {
    const reply = await fetch(`${world.address}/${path}`, { signal: patience });
    return [reply.status, await reply.text()];
  };
  await ask('trouble?path=version&status=503&reply=busy&times=1');
  // This order and the next both fit "proto/proto.xml". The 404 is met first and used up after one
  // request, which leaves the endless wait for the second.
  await ask('trouble?path=proto/&wait=never');
  await ask('trouble?path=proto.xml&status=404&times=1');
  expect(await ask('version.json')).toEqual([503, 'busy']);
  expect((await ask('version.json'))[0]).toBe(200);
  expect((await ask('proto/proto.xml'))[0]).toBe(404);
  // The wait has no end of its own; the signal gives up after 500 ms.
  await expect(ask('proto/proto.xml', AbortSignal.timeout(500))).rejects.toThrow('timeout');
  // Without a path this ends the wait that is still in force, as the 200 below shows.
  await ask('trouble');
  expect((await ask('proto/proto.xml'))[0]).toBe(200);
  await world.close();
});
