import { onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { Socket, type SocketLink } from '#engine';
import { until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import type { Player } from './Player';
import { startWorld, type World } from './server';

/** A world of its own for a test, which ends with it. The launch record says where it is and who plays there. */
export async function openWorld(): Promise<World> {
  const world = await startWorld();
  onTestFinished(async () => {
    Connection.getInstance().dispose();
    await world.close();
  });
  Socket.open = address => new WebSocket(address) as unknown as SocketLink;
  const { hostname: host, port, href: root } = new URL(world.address);
  const pass = world.game.accounts.givePass('tester', 1);
  GameParams.initParams({ ...pass, host, port, address: '/game', loginUrl: root, cdnPath: root, platid: 1 });
  return world;
}

/** A client that plays in the local world, without modules: what a feature sends is answered. */
export async function joinWorld(): Promise<{ world: World; player: Player }> {
  const world = await openWorld();
  const connection = Connection.getInstance();
  connection.protoRoot = world.game.protocol;
  CommandMap.init(world.game.protocol);
  connection.isReady = true;
  connection.startConnect(GameParams.host, GameParams.port, GameParams.address);
  await until(() => connection.connected, 'the connection');
  const { userName, serverId, sign, args: extraData } = GameParams;
  const account = { userName, serverId, sign, extraData };
  const answers: object[] = [];
  connection.addSocketListener(Cmd.ServerTime_C, answers.push, answers);
  connection.sendMessage({ ...account, nickName: '云中客', job: 1, sex: 1 }, Cmd.Create_S);
  await until(() => answers.length, 'the login');
  connection.removeSocketListener(Cmd.ServerTime_C, answers.push, answers);
  return { world, player: [...world.game.players][0]! };
}
