import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { clock, frames } from '#engine';
import { passTime, takeFaults, until } from '#engine/headless/headless';
import { joinWorld } from '#local/headless';
import type { Player } from '#local/Player';
import type { Exception_C, Idle_C, Login_C, ServerTime_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Connection } from './Connection';
import { REPLY_LIMIT } from './OpenRequests';
import { SocketEvent } from './SocketEvent';

class Client {
  readonly heard: unknown[] = [];

  onException({ code }: Exception_C): void {
    this.heard.push(code);
    if (code === 13) throw new Error('unlucky');
  }

  onIdle({ time }: Idle_C): void {
    this.heard.push(Number(time) > 0 ? 'idle' : 'no time');
  }

  onTime({ openDay }: ServerTime_C): void {
    this.heard.push(`day ${openDay}`);
  }

  onLogin(_: Login_C): void {}

  onClose(): void {
    this.heard.push('closed');
  }
}

beforeEach(startCore);

test('a handler hears its own message only, and a request has the fields of the protocol', () => {
  const connection = new Connection();
  const client = new Client();
  connection.addSocketListener(Cmd.Login_C, client.onLogin, client);
  connection.addSocketListener(SocketEvent.CLOSE, client.onClose, client);
  // @ts-expect-error the handler is for another message
  connection.addSocketListener(Cmd.Login_C, client.onIdle, client);
  const send = () => {
    connection.sendMessage({ userName: 'a' }, Cmd.Login_S);
    // @ts-expect-error there is no such field
    connection.sendMessage({ username: 'a' }, Cmd.Login_S);
    // @ts-expect-error the field is a text
    connection.sendMessage({ userName: 1 }, Cmd.Login_S);
  };
  expect(send).toBeTypeOf('function');
});

test('messages reach their handlers in order, whatever goes wrong with some of them', async () => {
  const { world, player } = await joinWorld();
  const client = new Client();
  const connection = Connection.getInstance();
  connection.addSocketListener(Cmd.Exception_C, client.onException, client);
  connection.addSocketListener(Cmd.ServerTime_C, client.onTime, client);

  const envelope = world.game.protocol.message('MsgBuf');
  player.send('Exception_C', { code: 12 });
  player.send('Exception_C', { code: 13 });
  world.game.link.sendRaw(new Uint8Array([255, 255, 255]));
  world.game.link.sendRaw(envelope.encode({ cmd: Cmd.ServerTime_C, data: new Uint8Array([10, 200]) }));
  world.game.link.sendRaw(envelope.encode({ cmd: Cmd.Login_C, data: new Uint8Array([10, 200]) }));
  world.game.link.sendRaw(envelope.encode({ cmd: 99_999 }));
  player.send('ServerTime_C', { time: '1', openDay: 7 });
  await until(() => client.heard.includes('day 7'));

  expect(client.heard).toEqual([12, 13, 'day 7']);
  expect(takeFaults()).toHaveLength(3);
  expect(DebugLog.getInstance().channels.get('协议')).toContain('前端还未解析加载的协议:99999');
});

test('a burst is spread over frames while somebody watches; the heartbeat does not wait', async () => {
  const { player } = await joinWorld();
  const client = new Client();
  const connection = Connection.getInstance();
  connection.addSocketListener(Cmd.Exception_C, client.onException, client);
  connection.addSocketListener(Cmd.Idle_C, client.onIdle, client);
  let frameMs = 60;
  frames.elapsed = () => frameMs;

  for (let code = 1; code <= 3; code++) player.send('Exception_C', { code });
  connection.sendMessage({}, Cmd.Idle_S);
  await vi.waitFor(() => expect(client.heard).toEqual(['idle']));
  frameMs = 10;
  passTime();
  expect(client.heard).toEqual(['idle', 1, 2, 3]);

  frameMs = 60;
  GlobalFlags.stageVisible = false;
  player.send('Exception_C', { code: 4 });
  await vi.waitFor(() => expect(client.heard.at(-1)).toBe(4));
});

test('a burst of slow messages is spread over frames, in its order', async () => {
  const { player } = await joinWorld();
  const connection = Connection.getInstance();
  const heard: number[] = [];
  const { steady } = clock;
  clock.steady = () => steady() + 3 * heard.length;
  onTestFinished(() => void (clock.steady = steady));
  connection.addSocketListener(Cmd.Exception_C, ({ code }) => heard.push(code), heard);
  frames.elapsed = () => 60;
  for (const code of [1, 2, 3]) player.send('Exception_C', { code });
  await vi.waitFor(() => expect(connection.delayMesgList).toHaveLength(3));
  frames.elapsed = () => 0;
  SeparateFrame.execute();
  expect(heard).toEqual([1, 2]);
  SeparateFrame.execute();
  expect(heard).toEqual([1, 2, 3]);
});

test.each<[string, (link: Connection, player: Player) => unknown, unknown[]]>([
  ['it is told to go on', link => link.resume(), []],
  ['something is refused', (_, player) => player.send('Exception_C', { code: 3 }), [3]],
  ['the player is put out', (_, player) => player.send('OfflineEvent', { type: 1 }), ['out']],
  ['the time for a reply is over', () => passTime(REPLY_LIMIT), []],
])('messages wait for the awaited one, which overtakes them, until %s', async (_, end, more) => {
  const { player } = await joinWorld();
  const client = new Client();
  const connection = Connection.getInstance();
  connection.addSocketListener(Cmd.Exception_C, client.onException, client);
  connection.addSocketListener(Cmd.ServerTime_C, client.onTime, client);
  connection.addSocketListener(Cmd.TurnbaseMultiFight_C, () => client.heard.push('fight'), client);
  connection.addSocketListener(Cmd.OfflineEvent, () => client.heard.push('out'), client);
  connection.suspend(Cmd.TurnbaseMultiFight_C);
  player.send('ServerTime_C', { time: '1', openDay: 1 });
  player.send('TurnbaseMultiFight_C');
  player.send('ServerTime_C', { time: '1', openDay: 2 });
  await until(() => connection.delayMesgList.length === 2);
  expect(client.heard).toEqual(['fight']);
  end(connection, player);
  await until(() => client.heard.length === 3 + more.length);
  expect(client.heard).toEqual(['fight', 'day 1', 'day 2', ...more]);
});

test('all hear a message before the next one comes, also when it makes one of them go on', async () => {
  const { player } = await joinWorld();
  const client = new Client();
  const connection = Connection.getInstance();
  connection.addSocketListener(Cmd.ServerTime_C, () => connection.resume(), connection);
  connection.addSocketListener(Cmd.ServerTime_C, client.onTime, client);
  frames.elapsed = () => 60;
  for (const openDay of [1, 2]) player.send('ServerTime_C', { time: '1', openDay });
  await vi.waitFor(() => expect(connection.delayMesgList).toHaveLength(2));
  frames.elapsed = () => 0;
  SeparateFrame.execute();
  expect(client.heard).toEqual(['day 1', 'day 2']);
});

test('what came before the end of the link is heard before it', async () => {
  const { world, player } = await joinWorld();
  const client = new Client();
  const connection = Connection.getInstance();
  connection.addSocketListener(Cmd.Exception_C, client.onException, client);
  connection.addSocketListener(SocketEvent.CLOSE, client.onClose, client);
  frames.elapsed = () => 60;
  for (const code of [1, 2]) player.send('Exception_C', { code });
  await vi.waitFor(() => expect(connection.delayMesgList).toHaveLength(2));
  world.game.link.drop();
  await vi.waitFor(() => expect(client.heard).toEqual([1, 2, 'closed']));
});

test('a new connection takes over the handlers; what is sent without one is lost and the player is told', async () => {
  const { world } = await joinWorld();
  const client = new Client();
  const notices: string[] = [];
  useNotice(html => notices.push(html));
  const first = Connection.getInstance();
  first.addSocketListener(Cmd.Idle_C, client.onIdle, client);
  first.addSocketListener(SocketEvent.CLOSE, client.onClose, client);
  DispatchManager.addEventListener(ModuleCommand.SOCKET_RECONNECT, client.onClose, client);

  world.game.link.drop();
  await until(() => !first.connected);
  first.sendMessage({}, Cmd.Idle_S);
  expect(notices).toEqual(['游戏已经断开连接']);
  expect(client.heard).toEqual(['closed', 'closed']);

  Object.assign(first, { wqShareData: true, wqjson: true });
  const next = new Connection();
  Connection.changeSocket(next);
  expect(Connection.getInstance()).toBe(next);
  expect(next).toMatchObject({ wqShareData: true, wqjson: true });
  next.isReady = true;
  next.startConnect('localhost', new URL(world.address).port, '/game');
  await until(() => next.connected);
  next.sendMessage({}, Cmd.Idle_S);
  await until(() => client.heard.length === 3);
  expect(client.heard.at(-1)).toBe('idle');
});

test('nothing of a message that does not fit the protocol is sent', async () => {
  const { world } = await joinWorld();
  const names: string[] = [];
  world.game.link.onRequest = name => names.push(name);
  const connection = Connection.getInstance();
  connection.sendMessage({ userName: 5 as never }, Cmd.Login_S);
  expect(takeFaults()).toMatchObject([{ message: expect.stringContaining('Login_S.userName must be') }]);
  connection.sendMessage({}, Cmd.Idle_S);
  await until(() => names.length);
  expect(names).toEqual(['Idle_S']);
});
