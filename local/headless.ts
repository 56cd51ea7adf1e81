import { onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { ItemConfig } from '#data/items/ItemConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Handler, loader, Socket, type SocketLink } from '#engine';
import { until } from '#engine/headless/headless';
import { configReaders } from '#game/configReaders';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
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

/** A feature, as the game makes it. */
interface Feature {
  getInstance(): object;
}

/**
 * A role that plays in the local world with some features: the tables are read, all functions are open, and the role is
 * in the scene. For tests that open a window as the player does.
 */
export async function enterWorld(...features: readonly Feature[]): Promise<{ world: World; player: Player }> {
  const joined = await joinWorld();
  loader.root = GameParams.cdnPath;
  const library = await joined.world.content.file(ResPath.XML_LIB_URL);
  ConfigManager.openLibrary(library!.bytes);
  for (const read of configReaders) read();
  await readItems();
  // Controls are as large as their pictures.
  await loader.request(ResPath.Common_URL, 'atlas');
  FuncOpenManager.getInstance().addFuncOpen(Object.values(FunctionConst).map(id => ({ id })));
  for (const feature of features) feature.getInstance();
  Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  return joined;
}

async function readItems(): Promise<void> {
  const items = ItemConfig.getInstance();
  let areRead = false;
  items.callBack = new Handler(null, () => (areRead = true));
  items.init();
  await until(() => areRead, 'the items');
}
