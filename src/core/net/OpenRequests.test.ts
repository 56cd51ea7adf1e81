import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { passTime, until } from '#engine/headless/headless';
import { joinWorld } from '#local/headless';
import { Cmd } from '#tables/Cmd';
import { Connection } from './Connection';
import { REPLY_LIMIT } from './OpenRequests';
import { SocketEvent } from './SocketEvent';

const link = () => Connection.getInstance();
const ask = () => link().sendOnce({}, Cmd.Idle_S, Cmd.Idle_C);

beforeEach(async () => {
  startCore();
  await joinWorld();
});

test('a second request waits for the reply, heard or not, and its handler may send the next', async () => {
  expect([ask(), ask()]).toEqual([true, false]);
  await until(() => !link().isWaitingOn(Cmd.Idle_S));

  const again: boolean[] = [];
  link().addSocketListener(Cmd.Idle_C, () => again.length || again.push(ask(), ask()), again);
  ask();
  await until(() => again.length);
  expect(again).toEqual([true, false]);
});

test.each<[string, () => void, boolean]>([
  ['a refusal', () => link().dispatchEvent(Cmd.Exception_C, { code: 1, message: '' }), true],
  ['a lost link', () => link().dispatchEvent(SocketEvent.CLOSE), true],
  ['the time limit', () => passTime(REPLY_LIMIT + 100), true],
  ['another message', () => link().dispatchEvent(Cmd.ServerTime_C), false],
])('after %s', (_, happen, isFree) => {
  ask();
  happen();
  expect(ask()).toBe(isFree);
});

test('a refusal ends the wait of the oldest request only', () => {
  ask();
  link().sendOnce({}, Cmd.BackpackList_S, Cmd.BackpackList_C);
  link().dispatchEvent(Cmd.Exception_C, { code: 1, message: '' });
  expect([Cmd.Idle_S, Cmd.BackpackList_S].map(cmd => link().isWaitingOn(cmd))).toEqual([false, true]);
});
