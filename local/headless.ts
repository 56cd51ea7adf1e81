import { onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { startCore } from '#core/headless';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import { StartUpSections } from '#core/net/StartUpSections';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import { Handler, hearMistakes, loader, reportMistake, Socket, type SocketLink } from '#engine';
import { failOnFaults, passTime, reloadPage, until } from '#engine/headless/headless';
import { clock } from '#engine/time/clock';
import { timers } from '#engine/time/Timers';
import { configReaders } from '#game/configReaders';
import { sharedAtlases } from '#game/LoadPhases';
import { GameParams } from '#launch/GameParams';
import { settle } from '#modules/base/headless';
import type { Messages, Part } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { checkSkins, watchSkins } from '#tools/inspect/looks';
import { LayerManager } from '#ui/layers/LayerManager';
import { TESTER } from './Accounts';
import type { CommandName, Player } from './Player';
import { protocolFile } from './protocol';
import { takePayment } from './purchases';
import { startWorld, type World, type WorldOptions } from './server';

/** In this time the client begins to open a lost link anew. */
const RECONNECT_MS = 3000;

/** What a test may ask of its world. */
export interface Setting extends Pick<WorldOptions, 'features' | 'long'> {
  readonly situations?: readonly string[];
  /** Takes what is to be done at the end, where no test runs. */
  readonly onEnd?: (end: () => void | Promise<void>) => void;
}

/**
 * A world of its own for a test, which ends with it and goes by the test's clock, whatever the device's shows. The
 * launch record says where it is and who plays there.
 */
export async function openWorld({
  features,
  long,
  situations = [],
  onEnd = onTestFinished,
}: Setting = {}): Promise<World> {
  const start = clock.now() - clock.steady();
  const world = await startWorld({ features, long, now: () => start + clock.steady() });
  world.game.isLively = false;
  onEnd(async () => {
    globalThis.callPay = undefined;
    Connection.getInstance().dispose();
    await world.close();
  });
  world.game.situations.choose(TESTER, situations);
  Socket.open = address => new WebSocket(address) as unknown as SocketLink;
  launchInto(world);
  globalThis.callPay = order => {
    takePayment(world.game, { ...order });
    // Nobody has asked for the news of it: whoever waits for answers shall wait for this one, which it comes before.
    Connection.getInstance().sendMessage({}, Cmd.Idle_S);
  };
  return world;
}

/** Brings the client into a world as the login page does, and has the world go by the test's clock. */
function launchInto({ address, game }: World): void {
  timers.frameLoop(1, game, game.tick);
  const { hostname: host, port, href: root } = new URL(address);
  const pass = game.accounts.givePass(TESTER, 1);
  GameParams.initParams({ ...pass, host, port, address: '/game', loginUrl: root, cdnPath: root, platid: 1, fcm: 1 });
  GameParams.initH5vars(game.situations.launchOf(TESTER));
  loader.root = root;
}

/** From now on what was forgotten fails the test: a section, table, text, picture, atlas or answer. */
export function failOnMistakes(world: World, { onEnd = onTestFinished }: Setting = {}): void {
  hearMistakes();
  watchSkins();
  world.game.onFault = reportMistake;
  onEnd(() => {
    checkSkins();
    failOnFaults();
  });
}

/** What a client knows of the protocol before any module has listed a section. */
function startUpProtocol(): ProtocolLibrary {
  const library = new ProtocolLibrary(protocolFile());
  for (const section of StartUpSections) library.compile(section);
  return library;
}

/** A client that plays in the local world, without modules: what a feature sends is answered. */
export async function joinWorld(setting?: Setting): Promise<{ world: World; player: Player }> {
  const world = await openWorld(setting);
  const connection = Connection.getInstance();
  connection.protoRoot = startUpProtocol();
  CommandMap.init(connection.protoRoot);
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
 * in the scene. For tests that open a window as the player does. Mistakes fail them.
 */
export function enterWorld(...features: readonly Feature[]): Promise<{ world: World; player: Player }> {
  return enterWorldIn([], ...features);
}

/** As `enterWorld`, in some situations. */
export async function enterWorldIn(
  situations: readonly string[],
  ...features: readonly Feature[]
): Promise<{ world: World; player: Player }> {
  const joined = await joinWorld({ situations });
  failOnMistakes(joined.world);
  const library = await joined.world.content.file(ResPath.XML_LIB_URL);
  ConfigManager.openLibrary(library!.bytes);
  await loader.request(ResPath.REDPOINT_XML, 'text');
  for (const read of configReaders) read();
  AttrConfig.init();
  await readItems();
  // Controls are as large as their pictures.
  await Promise.all(sharedAtlases().map(([url]) => loader.request(url, 'atlas')));
  FuncOpenManager.getInstance().addFuncOpen(Object.values(FunctionConst).map(id => ({ id })));
  for (const feature of features) feature.getInstance();
  Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  return joined;
}

/** A world, and what starts the whole game in it as the login page does. `reload` does so again, for the same role. */
export async function prepareGame(setting?: Setting): Promise<{ world: World; start(): void; reload(): void }> {
  // Tests of single features need not load all the others.
  const { GameMain } = await import('#game/GameMain');
  startCore();
  LayerManager.reset();
  const world = await openWorld(setting);
  failOnMistakes(world, setting);
  Object.assign(GameParams, { isCreate: 1, nickName: '云中客', job: 1, sex: 1 });
  const start = () => void new GameMain();
  const reload = () => {
    Connection.getInstance().dispose();
    reloadPage();
    startCore();
    LayerManager.reset();
    launchInto(world);
    watchSkins();
    start();
  };
  return { world, start, reload };
}

/** The whole game with all its modules. Settles when the main screen is at rest. */
export async function playGame(setting?: Setting): Promise<{ world: World; player: Player }> {
  const { world, start } = await prepareGame(setting);
  start();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  await settle();
  return { world, player: [...world.game.players][0]! };
}

/** Sends what only a server would, and waits until the client has dealt with it. */
export async function push<Name extends CommandName>(
  player: Player,
  name: Name,
  fields?: Part<Messages[Name]>,
): Promise<void> {
  player.send(name, fields);
  // `settle` waits for the answer to this, which comes behind.
  Connection.getInstance().sendMessage({}, Cmd.Idle_S);
  await settle(50);
}

/** The link breaks, and its session is gone: the role logs in anew. Settles when it is back in its scene. */
export async function loseSession({ game }: World): Promise<void> {
  const lost = Connection.getInstance();
  game.link.refuseReload = true;
  game.link.drop();
  await until(() => !lost.connected, 'the cut');
  GameData.roleVO.isEnterScene = false;
  passTime(RECONNECT_MS);
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
}

async function readItems(): Promise<void> {
  const items = ItemConfig.getInstance();
  let areRead = false;
  items.callBack = new Handler(null, () => (areRead = true));
  items.init();
  await until(() => areRead, 'the items');
}
