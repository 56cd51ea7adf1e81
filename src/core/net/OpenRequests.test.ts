import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { frames, Socket } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { joinWorld } from '#local/headless';
import { Cmd } from '#tables/Cmd';
import { Connection } from './Connection';
import type { SocketKey } from './messageTypes';
import { OpenRequests, REPLY_LIMIT } from './OpenRequests';
import { SocketEvent } from './SocketEvent';

const link = () => Connection.getInstance();
const ask = () => link().sendOnce({}, Cmd.Idle_S, Cmd.Idle_C);

let joined: Awaited<ReturnType<typeof joinWorld>>;

beforeEach(async () => {
  startCore();
  joined = await joinWorld();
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

test('what may cost diamonds rests for a moment after its reply, not after a refusal', async () => {
  const pay = () => link().payOnce({}, Cmd.Idle_S, Cmd.Idle_C);
  pay();
  await until(() => !link().isWaitingOn(Cmd.Idle_S));
  const sent = [pay(), ask()];
  link().dispatchEvent(Cmd.Exception_C, { code: 1, message: '' });
  passTime(500);
  sent.push(pay());
  link().dispatchEvent(Cmd.Exception_C, { code: 1, message: '' });
  expect([...sent, pay()]).toEqual([false, true, true, true]);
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

const REFUSAL = Cmd.Exception_C;

test.each<[string, number[], number[], boolean]>([
  ['is that of a request before it', [Cmd.BackpackList_S], [REFUSAL], false],
  ['is that of a request before it, whatever was pushed', [Cmd.BackpackList_S], [Cmd.ServerTime_C, REFUSAL], false],
  ['is that of the second of two alike', [Cmd.Idle_S, Cmd.Idle_S], [Cmd.Idle_C, REFUSAL], false],
  ['follows the refusal of the one before', [Cmd.BackpackList_S], [REFUSAL, REFUSAL], true],
  ['passes over a farewell, which nobody answers', [Cmd.DongtianClose_S], [REFUSAL], true],
  ['follows the reply to the one before', [Cmd.BackpackList_S], [Cmd.BackpackList_C, REFUSAL], true],
  ['follows a reply of another name', [Cmd.TurnbaseFight_S], [Cmd.TurnbaseMultiFight_C, REFUSAL], true],
  ['follows a reply that has passed one over', [Cmd.BackpackList_S, Cmd.Idle_S], [Cmd.Idle_C, REFUSAL], true],
])('a purchase, and a refusal that %s', (_, before, heard, isFree) => {
  const requests = new OpenRequests();
  for (const cmd of before) requests.add(cmd);
  requests.add(Cmd.MallBuy_S);
  requests.holdBack(Cmd.MallBuy_S, [Cmd.MallBuy_C]);
  requests.add(Cmd.StoneUp_S);
  requests.holdBack(Cmd.StoneUp_S, [Cmd.StoneUp_C]);
  for (const cmd of heard) requests.settle(cmd);
  expect([requests.holdsBack(Cmd.MallBuy_S), requests.holdsBack(Cmd.StoneUp_S)]).toEqual([!isFree, true]);
});

test('requests about single things hold back none about another, and end one by one', () => {
  const requests = new OpenRequests();
  const { EmailGet_S: claim, EmailGet_C: reply } = Cmd;
  for (const mail of ['1', '2', '3']) {
    requests.add(claim);
    requests.holdBack(claim, [reply], mail);
  }
  const held = () => ['1', '2', '3', '4'].filter(mail => requests.holdsBack(claim, mail)).join();
  const course = [held()];
  for (const heard of [reply, REFUSAL]) {
    requests.settle(heard);
    course.push(held());
  }
  expect(course).toEqual(['1,2,3', '2,3', '3']);
});

test.each<[string, number, SocketKey[], number, [isWarned: boolean, isRoleInDoubt: boolean]]>([
  ['a purchase without an answer', Cmd.MallBuy_S, [], 0, [true, true]],
  ['a purchase that was overdue when the server fell silent', Cmd.MallBuy_S, [], REPLY_LIMIT, [true, true]],
  ['a purchase that the server has passed over', Cmd.MallBuy_S, [Cmd.ServerTime_C], REPLY_LIMIT, [false, false]],
  ['a purchase with its answer', Cmd.MallBuy_S, [Cmd.MallBuy_C], 0, [false, false]],
  ['the use of an item', Cmd.UseProps_S, [], 0, [true, true]],
  ['a dig', Cmd.StoneDig_S, [], 0, [true, true]],
  ['the wearing of a piece', Cmd.EquipInstall_S, [], 0, [false, true]],
  ['the claim of a mail', Cmd.EmailGet_S, [], 0, [false, true]],
  ['a deed that is answered by something else', Cmd.MoveProps_S, [Cmd.ServerTime_C], 0, [false, false]],
  ['the end of an ad, which is told again', Cmd.AD_END_S, [], 0, [false, true]],
  ['a question', Cmd.BackpackList_S, [], 0, [false, false]],
  ['a sign of life', Cmd.Idle_S, [], 0, [false, false]],
  ['what the server is only told of', Cmd.QxhClose_S, [], 0, [false, false]],
])('after %s a lost link leaves a doubt, or none', (_, asked, heard, wait, doubts) => {
  const requests = new OpenRequests();
  requests.add(asked, [Cmd.AD_END_S, Cmd.BackpackList_S].includes(asked) ? {} : undefined);
  for (const cmd of [Cmd.MallBuy_S, Cmd.StoneDig_S]) requests.holdBack(cmd, [cmd + 1]);
  requests.holdBack(Cmd.EmailGet_S, [Cmd.EmailGet_C], 'a mail');
  passTime(wait);
  for (const one of heard) requests.settle(one);
  requests.settle(SocketEvent.CLOSE);
  const next = new OpenRequests();
  next.follow(requests);
  const { isRoleInDoubt } = next;
  expect([next.takeWarning(), isRoleInDoubt]).toEqual(doubts);
  expect([next.takeWarning(), next.isRoleInDoubt]).toEqual([false, isRoleInDoubt]);
  next.endDoubt();
  expect(next.isRoleInDoubt).toBe(false);
});

test.each([
  ['an order', Cmd.RechargeArgs_C],
  ['one of the platform', Cmd.QQMiniPayInfo_C],
])(
  '%s is in doubt until the news of its payment, for ten minutes at most, whatever else is bought or lost',
  (_, order) => {
    let requests = new OpenRequests();
    const loseLink = () => {
      const before = requests;
      before.settle(SocketEvent.CLOSE);
      requests = new OpenRequests();
      requests.follow(before);
      return requests.isRoleInDoubt;
    };
    requests.settle(order);
    const doubts = [loseLink()];
    requests.add(Cmd.RechargeArgs_S);
    requests.holdBack(Cmd.RechargeArgs_S, [Cmd.RechargeSuccess_C]);
    requests.settle(Cmd.RechargeSuccess_C);
    doubts.push(loseLink());
    requests.settle(Cmd.RechargeSuccess_C);
    doubts.push(loseLink());
    requests.settle(order);
    passTime(600_000);
    expect([...doubts, loseLink()]).toEqual([true, true, false, false]);
  },
);

test('a question that is asked again takes its last place, so that the last answer is for what is shown', () => {
  const requests = new OpenRequests();
  const { LimitReachTypeData_S: cmd } = Cmd;
  for (const type of [1, 2, 1]) requests.add(cmd, { type });
  requests.settle(SocketEvent.CLOSE);
  requests.defer(cmd, { type: 3 });
  requests.defer(cmd, { type: 2 });
  expect(requests.takeQuestions().map(({ message }) => message)).toEqual([{ type: 1 }, { type: 3 }, { type: 2 }]);
});

test.each([
  ['is heard at once', true],
  ['nobody hears', false],
])('a reply that %s does not hand a refusal that waits on to a purchase', async (_, isHeard) => {
  const ignore = () => {};
  const buy = () => link().sendOnce({}, Cmd.BackpackList_S, Cmd.BackpackList_C);
  for (const cmd of [REFUSAL, Cmd.ServerTime_C]) link().addSocketListener(cmd, ignore, ignore);
  if (isHeard) link().addSocketListener(Cmd.Idle_C, ignore, ignore);
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(Socket.prototype, 'send').mockReturnValue(true);
  link().sendMessage({}, Cmd.EnterScene_S);
  link().sendMessage({}, Cmd.Idle_S);
  buy();

  const elapsed = vi.spyOn(frames, 'elapsed').mockReturnValue(60);
  joined.player.send('Exception_C', { code: 1 });
  joined.player.send('Idle_C');
  joined.player.send('ServerTime_C', { time: '1' });
  await vi.waitFor(() => expect(link().delayMesgList).toHaveLength(2));
  elapsed.mockReturnValue(0);
  link().onHandDelayMessage();
  expect([link().isWaitingOn(Cmd.Idle_S), buy()]).toEqual([false, false]);
});
