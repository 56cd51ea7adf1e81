import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { SocketEvent } from '#core/net/SocketEvent';
import { unscramble } from '#core/resources/scramble';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { Box, frames, stage } from '#engine';
import { click, passTime, takeFaults, until } from '#engine/headless/headless';
import { fetchers } from '#engine/loading/fetchers';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { LoginServer, type ReplyHandlers } from '#launch/LoginServer';
import { openWorld } from '#local/headless';
import { protocolFile } from '#local/protocol';
import type { World } from '#local/server';
import type { EnterScene_C, Exception_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { nodesOf } from '#tools/inspect/nodes';
import { LayerManager } from '#ui/layers/LayerManager';
import { MiniLoading } from '#ui/messages/MiniLoading';
import { alerts, startModules } from '../base/headless';
import { ConnectionModule } from './ConnectionModule';
import { CreateRoleModule } from './CreateRoleModule';
import { Heartbeat } from './Heartbeat';
import { LoginModule } from './LoginModule';

const LATE_MS = 600_000;

/** What the game does round the link: it logs in until its main screen stands, and enters the scene after each login. */
class Game {
  readonly requests: string[] = [];
  readonly heard: number[] = [];
  readonly events: string[] = [];

  constructor(readonly world: World) {
    world.game.link.onRequest = name => this.requests.push(name);
    DispatchManager.addEventListener(SocketEvent.CONNECT, this.onConnected, this);
    DispatchManager.addEventListener(ModuleCommand.LOGIN_SUCCESS, this.onLoginSuccess, this);
    DispatchManager.addEventListener(ModuleCommand.Quick_Login_Enter, this.onQuickLogin, this);
    Connection.getInstance().addSocketListener(Cmd.Exception_C, this.onException, this);
    Connection.getInstance().addSocketListener(Cmd.EnterScene_C, this.onEnterScene, this);
  }

  /** The requests since the last call, without signs of life. */
  taken(): string[] {
    return this.requests.splice(0).filter(name => name !== 'Idle_S');
  }

  get isIn(): boolean {
    return GameData.roleVO.isEnterScene;
  }

  private onConnected(): void {
    if (GameParams.isCreate) CreateRoleModule.getInstance().onCreateRole();
    else LoginModule.getInstance().startLogin();
  }

  private onLoginSuccess(): void {
    this.events.push('login');
    DispatchManager.removeEventListener(SocketEvent.CONNECT, this.onConnected, this);
    Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  }

  private onQuickLogin(): void {
    this.events.push('quick login');
  }

  private onEnterScene({ userId }: EnterScene_C): void {
    GameData.roleVO.isEnterScene = userId === GameParams.userId;
    DispatchManager.dispatchEvent(ModuleCommand.Login_Enter_Scene);
  }

  private onException({ code }: Exception_C): void {
    this.heard.push(code);
  }
}

async function openGame(): Promise<Game> {
  const world = await openWorld();
  Object.assign(GameParams, { isCreate: 1, nickName: '云中客', job: 1, sex: 1 });
  LoginModule.getInstance();
  const game = new Game(world);
  ConnectionModule.getInstance().startConnect();
  return game;
}

async function enterGame(): Promise<Game> {
  const game = await openGame();
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.isIn, 'the scene');
  await until(() => !Connection.getInstance().isWaitingOn(Cmd.Idle_S), 'the heartbeat');
  expect(game.taken()).toEqual(['Create_S', 'EnterScene_S']);
  return game;
}

/** The client notices a cut and has its pause behind it. */
async function noticeCut(game: Game): Promise<void> {
  game.world.game.link.drop();
  const lost = Connection.getInstance();
  await until(() => !lost.connected, 'the cut');
  passTime(3000);
}

/** Whatever the server answers is lost with the link. */
async function buyInDoubt(game: Game): Promise<void> {
  const { link } = game.world.game;
  link.delay = LATE_MS;
  Connection.getInstance().sendOnce({}, Cmd.MallBuy_S, Cmd.MallBuy_C);
  await until(() => game.taken().length, 'the purchase');
  link.delay = 0;
}

const shownAlert = () => alerts()[0];
const waits = () => nodesOf(stage).some(node => node instanceof MiniLoading && node.displayed);

beforeEach(() => {
  startModules();
  startGameData();
  GameGlobal.reset();
});

test('the client comes back by itself after every cut, hears on and sends nothing twice', async () => {
  const game = await enterGame();
  for (let cut = 1; cut <= 5; cut++) {
    LayerManager.onlyShowSingleSuper = cut > 3;
    await noticeCut(game);
    expect(waits()).toBe(true);
    await until(() => game.events.length === cut + 1, 'the quick login');
    expect(waits()).toBe(false);
    expect(game.taken()).toEqual(['Reload_S']);
    for (const player of game.world.game.players) player.send('Exception_C', { code: cut });
    await until(() => game.heard.length === cut);
  }
  expect(game.heard).toEqual([1, 2, 3, 4, 5]);
  expect(game.events).toEqual(['login', ...Array(5).fill('quick login')]);
});

test('a role enters its scene also where every frame is slow', async () => {
  const spy = vi.spyOn(frames, 'elapsed').mockReturnValue(60);
  onTestFinished(() => spy.mockRestore());
  await enterGame();
});

test('a link that fell silent is noticed, also after a quick login, and opened anew until the server answers', async () => {
  const game = await enterGame();
  const { link } = game.world.game;
  for (const round of [1, 2]) {
    link.silent = true;
    passTime(5000 + 5000 + 1500 + 100);
    expect(GlobalFlags.reconnectNum).toBe(2 * round - 1);
    passTime(10_000);
    expect(GlobalFlags.reconnectNum).toBe(2 * round);
    link.silent = false;
    passTime(10_000);
    await until(() => game.events.length === round + 1, 'the quick login');
    GlobalFlags.reconnectNum = 2 * round;
  }
  expect(game.taken()).toEqual(['Reload_S', 'Reload_S']);
});

const ITEMS = 'BackpackList_S';

test.each([
  ['goes out once more when its answer is lost with the link', false, [ITEMS, 'Reload_S', ITEMS]],
  ['ends with its session', true, [ITEMS, 'Reload_S', 'Login_S', 'EnterScene_S']],
])('a question for contents %s', async (_, refuseReload, requests) => {
  const game = await enterGame();
  const { link } = game.world.game;
  const waits = (cmd: number) => Connection.getInstance().isWaitingOn(cmd);
  const loseLink = async (login: number) => {
    await noticeCut(game);
    await until(() => game.events.length === login && game.isIn, 'the login');
    await until(() => ![Cmd.BackpackList_S, Cmd.Idle_S].some(waits), 'the answers');
    return game.taken();
  };
  link.delay = LATE_MS;
  Connection.getInstance().askFor({}, Cmd.BackpackList_S);
  await until(() => game.requests.length, 'the question');
  Object.assign(link, { delay: 0, refuseReload });
  expect(await loseLink(2)).toEqual(requests);
  link.refuseReload = false;
  expect(await loseLink(3)).toEqual(['Reload_S']);
});

test('questions for contents that find no link go out with the next one, each once', async () => {
  const game = await enterGame();
  const lost = Connection.getInstance();
  // What is lost is old as well.
  const ask = () => Connection.getInstance().askFor({}, Cmd.BackpackList_S);
  DispatchManager.addEventListener(ModuleCommand.CONTENTS_OLD, ask, game);
  game.world.game.link.drop();
  await until(() => !lost.connected, 'the cut');
  lost.askFor({}, Cmd.BackpackList_S);
  const opening = Connection.getInstance();
  expect(opening).not.toBe(lost);
  opening.askFor({}, Cmd.BackpackList_S);
  opening.askFor({ id: 1 }, Cmd.PropsTips_S);
  await until(() => game.requests.includes(ITEMS), 'the last question');
  await until(() => !Connection.getInstance().isWaitingOn(Cmd.BackpackList_S), 'the answers');
  expect(game.taken()).toEqual(['Reload_S', 'PropsTips_S', ITEMS]);
});

test('what an open popup has asked for is heard also after it has closed, and then brings nothing up', async () => {
  const game = await enterGame();
  const connection = Connection.getInstance();
  const popup = { onStage: false };
  const late: boolean[] = [];
  connection.addSocketListener(Cmd.PropsTips_C, () => late.push(connection.isTooLate), game);
  for (const isOpen of [false, true]) {
    popup.onStage = isOpen;
    connection.askFor({ id: 1 }, Cmd.PropsTips_S, popup);
    popup.onStage = false;
    await until(() => late.length > Number(isOpen), 'the answer');
  }
  expect([...late, connection.isTooLate]).toEqual([false, true, false]);
});

test('the player reads why something is refused, unless the request has reckoned with that', async () => {
  await enterGame();
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  const link = Connection.getInstance();
  link.protoRoot!.compile('Hunting');
  for (const reckoned of [[], [Cmd.Exception_C]]) {
    link.sendOnce({}, Cmd.HuntingGet_S, Cmd.HuntingGet_C, ...reckoned);
    await until(() => !link.isWaitingOn(Cmd.HuntingGet_S), 'the refusal');
  }
  expect(notices).toEqual(['没有可以领取的奖励']);
});

test('what the server has said before its silence is heard before the link is opened anew', async () => {
  const game = await enterGame();
  const { link, players } = game.world.game;
  link.silent = true;
  passTime(5000 + 5000);
  link.silent = false;
  Connection.getInstance().suspend(Cmd.TurnbaseMultiFight_C);
  for (const player of players) player.send('ServerTime_C', { time: '1', openDay: 77 });
  link.silent = true;
  await until(() => Connection.getInstance().delayMesgList.length, 'the message');
  passTime(1600);
  expect([GlobalFlags.reconnectNum, GameData.roleVO.serverDay]).toEqual([1, 77]);
});

test('a server that takes no quick login gets a full one with a new sign, and the role enters its scene again', async () => {
  const game = await enterGame();
  const { sign } = GameParams;
  game.world.game.link.refuseReload = true;
  await noticeCut(game);
  await until(() => game.events.length === 2 && game.isIn, 'the scene');
  expect(game.taken()).toEqual(['Reload_S', 'Login_S', 'EnterScene_S']);
  expect(GameParams.sign).not.toBe(sign);
});

test.each<[moment: string, reached: (game: Game) => unknown, requests: string[]]>([
  ['the connection', () => Connection.getInstance().connected, ['Create_S']],
  ['the request for a role', game => game.requests.length, ['Create_S', 'Login_S']],
  ['the role', () => LoginModule.getInstance().loginVO, ['Create_S', 'Login_S']],
])('a link that is cut after %s goes on with one whole login', async (_, reached, requests) => {
  const game = await openGame();
  game.world.game.link.delay = 20;
  await until(() => reached(game), 'the moment');
  await noticeCut(game);
  game.world.game.link.delay = 0;
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.isIn, 'the scene');
  expect(game.taken()).toEqual([...requests, 'EnterScene_S']);
  expect([game.events.at(-1), GameParams.isCreate]).toEqual(['login', 1]);
});

test('a role that was asked for in vain is asked for again without a word', async () => {
  const game = await openGame();
  const { link } = game.world.game;
  await until(() => Connection.getInstance().connected, 'the connection');
  link.silent = true;
  await until(() => Connection.getInstance().isLoggingIn, 'the request for a role');
  GameGlobal.onRebackCreatePage = reason => game.events.push(reason);
  await noticeCut(game);
  link.silent = false;
  passTime(10_000);
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.isIn, 'the scene');
  expect([game.taken(), game.events, shownAlert()]).toEqual([
    ['Login_S', 'Create_S', 'EnterScene_S'],
    ['login'],
    undefined,
  ]);
});

test('a role whose entrance was cut off enters its scene after the next login', async () => {
  const game = await openGame();
  game.world.game.link.delay = 20;
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.requests.includes('EnterScene_S'), 'the entrance');
  await noticeCut(game);
  game.world.game.link.delay = 0;
  await until(() => game.isIn, 'the scene');
  expect(game.taken()).toEqual(['Create_S', 'EnterScene_S', 'Login_S', 'EnterScene_S']);
});

/** The role page stands, since somebody else bears the name that the player has chosen. */
async function refuseName(): Promise<Game> {
  const game = await openGame();
  game.world.game.accounts.create('other', 1, { nickName: '云中客', job: 1, sex: 1 });
  GameGlobal.onRebackCreatePage = reason => game.events.push(reason);
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.events.length, 'the role page');
  expect(game.taken()).toEqual(['Create_S']);
  GameParams.nickName = '山中客';
  return game;
}

test.each([
  ['gets his role', false, ['Login_S', 'Create_S', 'EnterScene_S']],
  ['finds the one that he has made in another page', true, ['Login_S', 'EnterScene_S']],
])(
  'a player whose name is refused chooses in peace while the link comes and goes, and %s',
  async (_, hasRole, requests) => {
    const game = await refuseName();
    await noticeCut(game);
    await until(() => Connection.getInstance().isReady, 'the link');
    passTime(10_000);
    expect([game.taken(), game.events]).toEqual([[], ['该昵称已被使用，请使用其他昵称']]);

    if (hasRole) game.world.game.accounts.create('tester', 1, { nickName: '海中客', job: 1, sex: 1 });
    CreateRoleModule.getInstance().onCreateRole();
    await until(() => game.isIn, 'the scene');
    expect([game.taken(), GameParams.isCreate]).toEqual([requests, hasRole ? 0 : 1]);
  },
);

test.each<[string, string, (game: Game, restart: () => void) => unknown]>([
  ['is gone', '不存在', (_, reload) => vi.stubGlobal('location', { reload })],
  [
    'has given way to another one',
    '变更',
    ({ world: { game } }, reload) => {
      game.accounts.create('tester', 1, { nickName: '山中客', job: 1, sex: 1 });
      game.link.refuseReload = true;
      vi.stubGlobal('location', { reload });
    },
  ],
  [
    'is gone from a mini-game',
    '不存在',
    (_, restartMiniProgram) => Object.assign(GameGlobal, { onMiniGame: true, swan: { restartMiniProgram } }),
  ],
])('who has played with a role that %s reads so, and begins with a fresh start', async (_, fate, prepare) => {
  const game = await enterGame();
  const restart = vi.fn();
  onTestFinished(() => void vi.unstubAllGlobals());
  GameGlobal.onRebackCreatePage = reason => game.events.push(reason);
  game.world.game.accounts.forget();
  prepare(game, restart);
  await noticeCut(game);
  await until(shownAlert, 'the alert');
  expect(shownAlert()!.txtContent.text).toBe(`您的角色已${fate}，请重新进入游戏`);
  await noticeCut(game);
  await until(() => Connection.getInstance().isReady, 'the link');
  passTime(10_000);
  expect([game.taken(), game.events, game.isIn]).toEqual([['Reload_S', 'Login_S'], ['login'], false]);
  expect(restart).not.toHaveBeenCalled();
  click(shownAlert()!.yesButton);
  expect(restart).toHaveBeenCalledOnce();
});

test('an account that got its role in another page meanwhile is refused a second one, and then enters with the first', async () => {
  const game = await openGame();
  game.world.game.accounts.create('tester', 1, { nickName: '山中客', job: 1, sex: 1 });
  GameGlobal.onRebackCreatePage = reason => game.events.push(reason);
  DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
  await until(() => game.events.length, 'the role page');
  CreateRoleModule.getInstance().onCreateRole();
  await until(() => game.isIn, 'the scene');
  expect([game.taken(), GameData.roleVO.name]).toEqual([['Create_S', 'Login_S', 'EnterScene_S'], '山中客']);
});

test('a role that is chosen while the link is away is asked for when it comes back', async () => {
  const game = await refuseName();
  const refresh = vi.spyOn(LoginServer, 'refreshToken').mockImplementationOnce(({ onFail }) => onFail?.());
  onTestFinished(() => refresh.mockRestore());
  game.world.game.link.drop();
  await until(() => !Connection.getInstance().connected, 'the cut');
  CreateRoleModule.getInstance().onCreateRole();
  passTime(3000);
  await until(() => game.isIn, 'the scene');
  expect(game.taken()).toEqual(['Login_S', 'Create_S', 'EnterScene_S']);
});

test.each<[string, (leave: () => void) => unknown]>([
  [
    'page without a network',
    reload => [vi.stubGlobal('location', { reload }), vi.stubGlobal('navigator', { onLine: false })],
  ],
  [
    'mini-game whose login server is silent',
    exitMiniProgram => Object.assign(GameGlobal, { onMiniGame: true, swan: { exitMiniProgram } }),
  ],
])('a %s is not left when the token is lost: all begins again', async (_, prepare) => {
  const game = await enterGame();
  const leave = vi.fn();
  prepare(leave);
  const refresh = vi.spyOn(LoginServer, 'refreshToken').mockImplementationOnce(({ onFail }) => onFail?.());
  onTestFinished(() => void [vi.unstubAllGlobals(), refresh.mockRestore()]);
  game.world.game.link.refuseReload = true;
  await noticeCut(game);
  await until(() => refresh.mock.calls.length, 'the token');
  passTime(8100);
  await until(() => game.events.length === 2 && game.isIn, 'the scene');
  expect(leave).not.toHaveBeenCalled();
});

test('a new token without a sign leaves that as it is, and the role logs in anew', async () => {
  const game = await enterGame();
  const answer = '{"time":1709808412}';
  const refresh = vi.spyOn(LoginServer, 'refreshToken').mockImplementationOnce(({ onReply }) => onReply(answer));
  onTestFinished(() => refresh.mockRestore());
  const { sign } = GameParams;
  game.world.game.link.refuseReload = true;
  await noticeCut(game);
  await until(() => game.requests.includes('Login_S'), 'the login');
  expect(GameParams).toMatchObject({ sign, time: 1709808412 });
});

const UNTIL_THEN = ['Reload_S', 'AD_END_S'];

test.each<[string, (game: Game, token: ReplyHandlers) => unknown, string[]]>([
  ['none comes, he is back until one does', (_, { onFail }) => onFail!(), UNTIL_THEN],
  ['it is refused, he is back until one comes', (_, { onReply }) => onReply!('{"msg":"账号异常"}'), UNTIL_THEN],
  ['it comes too late, he is back until then', (_, { onReply }) => [passTime(8100), onReply('{}')], UNTIL_THEN],
  ['the link is lost meanwhile, the next one asks for it', noticeCut, []],
])('who may have paid needs a token to log in anew; if %s', async (_, happen, before) => {
  const game = await enterGame();
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  const refresh = vi.spyOn(LoginServer, 'refreshToken').mockImplementationOnce(() => {});
  onTestFinished(() => void [vi.unstubAllGlobals(), refresh.mockRestore()]);
  const notices: string[] = [];
  useNotice(text => notices.push(text));

  await buyInDoubt(game);
  await noticeCut(game);
  await until(() => refresh.mock.calls.length, 'the question for a token');
  expect(waits()).toBe(true);
  Connection.getInstance().askFor({ type: 1 }, Cmd.AD_END_S);
  await happen(game, refresh.mock.calls[0]![0]);
  await until(() => game.events.length === 2 && game.isIn, 'the login');
  await until(() => !Connection.getInstance().isWaitingOn(Cmd.AD_END_S), 'the answer');
  const requests = game.taken();
  expect(requests.splice(0, before.length)).toEqual(before);
  passTime(1000);
  await until(() => game.events.at(-1) === 'login' && game.isIn, 'the whole login');
  requests.push(...game.taken());
  expect(requests.filter(name => name !== 'AD_END_S')).toEqual(['Login_S', 'EnterScene_S']);
  expect([notices, reload.mock.calls, waits()]).toEqual([[expect.stringContaining('查看背包')], [], false]);
});

test.each<[string, (game: Game) => unknown, string[]]>([
  ['quick login', () => {}, ['Reload_S', 'Reload_S']],
  ['login of a player who may have paid', buyInDoubt, ['Login_S', 'Login_S', 'EnterScene_S']],
])('a link on which the %s is not answered counts as lost, and the next has longer', async (_, prepare, requests) => {
  const game = await enterGame();
  await prepare(game);
  game.world.game.link.delay = 500;
  await noticeCut(game);
  for (const tries of [1, 2]) {
    await until(() => game.requests.length === tries, 'the login');
    expect(waits()).toBe(true);
    passTime(8100);
  }
  await until(() => game.events.length === 2 && game.isIn, 'the login');
  expect([game.taken(), shownAlert(), waits()]).toEqual([requests, undefined, false]);
});

test("a device whose clock stood still in its sleep learns the server's time anew, however slow the link is", async () => {
  const { world } = await enterGame();
  world.game.link.delay = 200;
  const late = () => world.game.now() - TimeUtil.getMilliseconds();
  TimeUtil.setServerTime(TimeUtil.getMilliseconds() - 3_600_000);
  await until(() => late() < 60_000, "the server's time");
});

test.each<[string, (game: Game) => unknown, string[]]>([
  ['over the link that has survived', () => {}, []],
  ['after a quick login', noticeCut, ['Reload_S']],
])("a device that has slept asks for the server's time first, %s", async (_, lose, before) => {
  const game = await enterGame();
  await lose(game);
  DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT);
  Connection.getInstance().askFor({}, Cmd.BackpackList_S);
  await until(() => game.requests.includes(ITEMS), 'the question');
  expect(game.requests).toEqual([...before, 'Idle_S', ITEMS]);
});

test.each<[string, (game: Game) => unknown, number]>([
  ['comes back to the page', () => {}, 0],
  ['has just logged in anew', noticeCut, 1],
])('a server that is busy for seconds loses nobody who %s', async (_, lose, links) => {
  const game = await enterGame();
  await lose(game);
  await until(() => game.events.length > links, 'the login');
  game.world.game.link.silent = true;
  DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT);
  passTime(8000);
  expect(GlobalFlags.reconnectNum).toBe(links);
});

test("the first reply over a new link tells the server's time, however long ago the last beat was lost", () => {
  const heartbeat = new Heartbeat({ onReply() {}, onMiss() {} });
  const later = TimeUtil.getMilliseconds() + 3_600_000;
  heartbeat.beat();
  passTime(3000);
  heartbeat.reset();
  heartbeat.beat();
  heartbeat.onIdle_C({ time: `${later}` });
  expect(TimeUtil.getMilliseconds()).toBe(later);
});

test("a reply that comes late, after the next beat, does not set the server's time back", () => {
  const heartbeat: Heartbeat = new Heartbeat({ onReply() {}, onMiss: () => heartbeat.beat() });
  const start = TimeUtil.getMilliseconds();
  TimeUtil.setServerTime(start);
  heartbeat.beat();
  passTime(5100);
  heartbeat.onIdle_C({ time: `${start}` });
  expect(TimeUtil.getMilliseconds()).toBe(start + 5100);
});

test("replies of a slow server keep the server's time right, also when the player comes back between them", () => {
  const heartbeat = new Heartbeat({ onReply() {}, onMiss() {} });
  const start = TimeUtil.getMilliseconds();
  const answer = (ms: number) => heartbeat.onIdle_C({ time: `${start + ms}` });
  TimeUtil.setServerTime(start);
  heartbeat.askTime();
  passTime(1000);
  heartbeat.beat();
  passTime(3500);
  answer(0);
  heartbeat.askTime();
  passTime(1000);
  answer(1000);
  expect(TimeUtil.getMilliseconds()).toBe(start + 5500);
});

test('nothing of what proves who the player is reaches a log', async () => {
  const lines: unknown[] = [];
  for (const method of ['log', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation((...line) => lines.push(line));
  }
  globalThis.cmdLog = (...line) => lines.push(line);
  onTestFinished(() => {
    vi.restoreAllMocks();
    globalThis.cmdLog = undefined;
  });
  const game = await enterGame();
  const secrets = [GameParams.sign, GameParams.args];
  game.world.game.link.refuseReload = true;
  await noticeCut(game);
  await until(() => game.events.length === 2, 'the login');
  const all = JSON.stringify([lines, [...DebugLog.getInstance().channels]]);
  expect(all).toContain('Login_S');
  for (const secret of [...secrets, GameParams.sign, GameParams.args]) expect(all).not.toContain(secret);
});

test('the protocol library is asked for until it is there, and a damaged section stops no other', async () => {
  const { bytes } = fetchers;
  let lost = 3;
  fetchers.bytes = async (address, request) => {
    if (!address.includes('proto.xml')) return bytes(address, request);
    if (lost-- > 0) throw new Error('lost');
    return new TextEncoder().encode(unscramble(protocolFile()).replace('message AD_Start_S', 'massage'));
  };
  let tryAgain: (() => void) | undefined;
  GameGlobal.showAlert = (_, yes) => {
    tryAgain = () => yes?.run();
    return stage;
  };
  const game = await openGame();
  await until(() => {
    passTime(500);
    return tryAgain;
  }, 'the question');
  tryAgain!();
  await until(() => game.requests.includes('Create_S'), 'the request for a role');
  expect(takeFaults()).toHaveLength(1);
});

test('who waits too long for a role is told so, until the server answers after all', async () => {
  const game = await openGame();
  game.world.game.link.delay = 100;
  await until(() => game.requests.includes('Create_S'), 'the request for a role');
  passTime(35_300);
  expect(shownAlert()).toBeDefined();
  await until(() => LoginModule.getInstance().loginVO, 'the role');
  expect(shownAlert()).toBeUndefined();
});

test('who is put out reads why, can only leave, and is not brought back', async () => {
  const game = await enterGame();
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  vi.stubGlobal('sdk', { logout: () => {} });
  onTestFinished(() => void vi.unstubAllGlobals());
  for (const player of game.world.game.players) player.send('OfflineEvent', { type: 4 });
  await until(shownAlert, 'the alert');
  const { txtContent, yesButton, btnClose, isModal } = shownAlert()!;
  expect([txtContent.text, yesButton.label, btnClose.visible, isModal]).toEqual([
    '您未注册防沉迷信息被踢下线',
    '退 出',
    false,
    true,
  ]);
  await until(() => game.world.game.players.size === 0, 'the end of the link');
  passTime(30_000);
  DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT, 1);
  expect([GlobalFlags.reconnectNum, alerts().length]).toEqual([0, 1]);
  // As the doors of a fight do that was still loading.
  stage.addChild(new Box().size(stage.width, stage.height));
  LayerManager.onlyShowSingleSuper = true;
  click(yesButton);
  passTime(1300);
  expect(reload).toHaveBeenCalledOnce();
});

test('another server: the link rests while the player chooses, then the role is created there', async () => {
  const game = await enterGame();
  const { accounts, link } = game.world.game;
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  link.silent = true;
  Connection.getInstance().sendOnce({}, Cmd.MallBuy_S, Cmd.MallBuy_C);
  Connection.getInstance().askFor({ type: 1 }, Cmd.AD_END_S);
  ConnectionModule.getInstance().onLogout();
  await until(() => !game.world.game.players.size, 'the end of the link');
  link.silent = false;
  passTime(10_000);
  DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT, 1);
  expect([game.taken(), shownAlert()]).toEqual([[], undefined]);

  const refusals: string[] = [];
  GameGlobal.onRebackCreatePage = reason => refusals.push(reason);
  GameParams.initParams({ ...accounts.givePass('tester', 2), isCreate: 1 });
  GameGlobal.onReLogin!();
  await until(() => refusals.length, 'the refusal of a name that is taken');
  GameParams.nickName = '山中客';
  GameGlobal.onReLogin!();
  await until(() => game.requests.includes('EnterScene_S'), 'the scene');
  expect(game.taken()).toEqual(['Create_S', 'Login_S', 'Create_S', 'EnterScene_S']);
  expect([GameData.roleVO.name, GlobalFlags.changeServer, notices]).toEqual(['山中客', false, []]);
});
