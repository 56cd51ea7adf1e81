/*
 * Runs the whole launch through Main, from the host's login over the login and role pages to the
 * making of the game. start() sets a filter before http.send: it notes the path in asked, then
 * replies from answers, fails, or passes the call on to the local world opened before the test.
 * Tests steer the flow by changing answers between steps, and games tells how often the game was
 * made. Since most steps are asynchronous, they wait for a page or a count and not for a fixed
 * time.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { type DisplayNode, fetchers, http, loader, localStore, stage } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { MainVersion } from '#launch/MainVersion';
import type { MiniPlatform } from '#launch/MiniPlatform';
import { openWorld } from '#local/headless';
import { AppAdpter } from '#platform/AppAdpter';
import type { Host, UpdateListener } from '#platform/Host';
import { ShellHost } from '#platform/ShellHost';
import { CreateRolePage1 } from './CreateRolePage1';
import { LoadBar2 } from './LoadBar2';
import { LoginPage } from './LoginPage';
import { askLastServerAhead } from './lastServer';
import { followCode } from './lateCode';
import { Main } from './Main';
import { OverlayMask } from './OverlayMask';
import { Prompt } from './Prompt';
import { openQuestions } from './Questions';

/** Paths of the login server that were asked, without queries. */
let asked: string[];
/** Answers in place of the server's, by path; undefined fails. */
let answers: Record<string, string | undefined>;
/**
 * Goes up when the game class is constructed, not when its code is loaded.
 */
let games: number;

type NodeClass<T extends DisplayNode> = new (...args: never[]) => T;

/**
 * Looks only at direct children of the stage, and a node that is there but hidden does not count.
 */
const find = <T extends DisplayNode>(type: NodeClass<T>) =>
  stage.children.find((node): node is T => node instanceof type && node.displayed);

async function shown<T extends DisplayNode>(type: NodeClass<T>): Promise<T> {
  await until(() => find(type), type.name);
  return find(type)!;
}

/** Waits for what the player is told after several attempts. */
function afterPauses(complaint: () => unknown): Promise<void> {
  // Every poll moves the clock on by a second, so the pauses between attempts pass without real
  // waiting.
  const hasCome = () => {
    passTime(1000);
    return complaint();
  };
  return until(hasCome, 'the complaint');
}

async function answerPrompt(): Promise<string> {
  const prompt = await shown(Prompt);
  // Read before the click, because the click sets off the next step, which may bring another
  // question.
  const { text } = prompt.lbltip;
  click(prompt.btnYes);
  return text;
}

/**
 * A host that logs in at once and has neither askLogin nor update; tests of an app shell add
 * those.
 */
const pageHost: Host = {
  topInset: 0,
  login: complete => complete(),
  hideLoading: () => {},
  loadGame: async load => void (await load()),
};

async function start(host: Partial<Host> = {}): Promise<void> {
  // Whatever sends at this moment is kept and put back after the test. A second start in one test
  // wraps the first filter, so a path missing from answers is then noted twice; counts of asked
  // belong in tests with one start.
  const { send } = http;
  onTestFinished(() => {
    http.send = send;
  });
  http.send = async (url, call) => {
    const path = new URL(url).pathname.slice(1);
    asked.push(path);
    // A path listed with undefined fails, whereas a path not listed goes to the local world. A
    // truth test could not tell these two apart.
    if (!Object.hasOwn(answers, path)) return send(url, call);
    const answer = answers[path];
    if (answer === undefined) throw new Error('The server is away');
    return new Response(answer);
  };
  openQuestions();
  const importGame = async () => {
    GameGlobal.GameMainClazz = class {
      constructor() {
        games++;
      }
    };
  };
  new Main({ ...pageHost, ...host }, importGame).start();
}

beforeEach(async () => {
  startCore();
  asked = [];
  answers = {};
  games = 0;
  // Opened before start() is called, since start() keeps the sender it finds for the paths that
  // answers does not list.
  await openWorld();
});

test('a new account chooses a server, makes a role and enters the game once', async () => {
  await start();
  const login = await shown(LoginPage);
  expect(login.lblServerName.text).toBe('23服-春暖花开');
  const server = { id: 1022, sid: 22, name: '22服' };
  // Raised twice, as by a double tap: only one request may go out. The server's sid, 22, becomes
  // the serverId, not its id 1022.
  login.raise('startGame', server);
  login.raise('startGame', server);
  const role = await shown(CreateRolePage1);
  expect([login.onStage, GameParams.serverId, asked.filter(path => path === 'h5/startGame')]).toEqual([
    false,
    22,
    ['h5/startGame'],
  ]);
  role.raise('submit_name');
  await until(() => games, 'the game');
  expect(GameParams).toMatchObject({ nickName: role.DDName, job: role.DDJob, sex: 1 });
  expect(localStore.get(`${GameParams.localGameId}Account`)).toBe('tester');

  const logged: number[] = [];
  let recreated = 0;
  // Set after the first entry, so the log and the counter cover only the returns to the role page.
  GameGlobal.writeLog = step => logged.push(step);
  GameGlobal.onRecreateRole = () => recreated++;
  const names = new Set([role.DDName]);
  for (let refusal = 1; refusal <= 4; refusal++) {
    // The running game sends the player back. The same page must return with the reason and
    // another name already filled in, so the first name and four refusals give five different
    // names.
    GameGlobal.onRebackCreatePage!('该昵称已被使用，请使用其他昵称');
    expect(await shown(CreateRolePage1)).toBe(role);
    await until(() => role.txtPrompt.text.includes('已被使用'), 'the reason');
    names.add(role.DDName);
    role.raise('submit_name');
  }
  // Four new submissions reach the running game, which is never made again, and step 32 is logged
  // once, not four times.
  expect([recreated, games, logged.filter(step => step === 32).length, names.size]).toEqual([4, 1, 1, 5]);
});

test('an account with a role goes straight into the game', async () => {
  answers['h5/importServer'] = JSON.stringify({ id: 1001, sid: 1, name: '1服', status: 1, role: { name: 'x' } });
  // A role in this reply is what skips the role page.
  answers['h5/startGame'] = JSON.stringify({ role: 1, sign: 's' });
  await start();
  (await shown(LoginPage)).raise('startGame', { id: 1001, sid: 1, name: '1服' });
  await until(() => games, 'the game');
  expect(find(CreateRolePage1)).toBeUndefined();
});

test('a returning player gets the newest versions, however long the browser keeps files', async () => {
  answers['h5/startGame'] = JSON.stringify({ role: 1, sign: 's' });
  await start();
  const { send } = http;
  http.send = async (url, call) => {
    if (!url.includes('version.json')) return send(url, call);
    // The version tells how it was asked for: only a request with "no-cache" gets "new", so the
    // last line proves that the browser's copy was not used.
    return new Response(JSON.stringify({ v: call.cache === 'no-cache' ? 'new' : 'kept', files: {}, paths: {} }));
  };
  (await shown(LoginPage)).raise('startGame', { id: 1001, sid: 1, name: '1服' });
  await until(() => games, 'the game');
  expect(MainVersion.v).toBe('new');
});

test('while a server is entered the page takes no taps; one that refuses says why, and another can be chosen', async () => {
  await start();
  const login = await shown(LoginPage);
  const bar = await shown(LoadBar2);
  const { httpLoad } = GameGlobal;
  let answer = (_reply: object) => {};
  GameGlobal.httpLoad = (url, data, onOk, onFail) => {
    // Holds back the reply to the start, so the page can be looked at while the server is being
    // entered.
    if (url.includes('startGame')) answer = reply => onOk(JSON.stringify(reply));
    else httpLoad(url, data, onOk, onFail);
  };
  login.chk.selected = true;
  // With no host known beforehand, the last reply of this test is the one that brings one.
  GameParams.host = '';
  // A message is shown escaped; a reply without one gets a fixed text that names the request. The
  // second has a role and a sign, yet with the host blank it lets nobody in.
  for (const [reply, refusal] of [
    [{ code: 1, msg: '维护中<b>' }, '维护中&lt;b&gt;'],
    [{ role: 1, sign: 's', msg: '请稍后' }, '请稍后'],
    [{ role: 1 }, '[startGame请求登录返回出错]'],
  ] as const) {
    click(login.btnStart);
    passTime(20);
    expect([bar.txtBar.text, login.btnStart.displayed]).toEqual(['正在进入…', false]);
    // The page takes no taps while isStarting holds, and click throws for a node that cannot be
    // reached.
    expect(() => click(login.iconAge)).toThrow();
    answer(reply);
    expect(await answerPrompt()).toBe(refusal);
    expect([bar.txtBar.text, login.btnStart.displayed, games]).toEqual(['', true, 0]);
  }
  click(login.btnStart);
  answer({ role: 1, sign: 's', host: 'here' });
  await until(() => games, 'the game');
});

test.each([
  [0, ''],
  [1, 'other/'],
])('the content root of an app shell for an account with %i roles', async (role, folder) => {
  // The presence of this global is what makes the page count as running in an app shell.
  Object.assign(globalThis, { conch: {} });
  onTestFinished(() => void Reflect.deleteProperty(globalThis, 'conch'));
  await start();
  const { root } = loader;
  // The reply names a folder below the present root. With a role, loader.root moves there before
  // the game is loaded; without one it is still the old root when the role page appears.
  answers['h5/startGame'] = JSON.stringify({ role, sign: 's', cdnPath: `${root}other/` });
  answers['other/version.json'] = JSON.stringify({ files: {}, paths: {} });
  (await shown(LoginPage)).raise('startGame', { sid: 1, name: '1服' });
  await until(() => games || find(CreateRolePage1), 'the next step');
  expect(loader.root).toBe(root + folder);
});

test('where roles are made without a page, a refused start is tried again when the player wants it', async () => {
  GameParams.platform = 'qqmini';
  answers['h5/startGame'] = '{"code":1,"msg":"维护中"}';
  await start();
  await shown(Prompt);
  expect([find(LoadBar2)?.txtBar.text, games]).toEqual(['正在进入…', 0]);
  // From here the local world answers, so the retry behind the question succeeds.
  answers = {};
  expect(await answerPrompt()).toBe('维护中');
  await until(() => games, 'the game');
  expect(GameParams.nickName).not.toBe('');
  expect(find(LoginPage)).toBeUndefined();
});

test('what the login server cannot answer is asked for again when the player wants it', async () => {
  answers['h5/importServer'] = '<html>';
  await start();
  await shown(Prompt);
  passTime(5000);
  // An unreadable answer is asked for a second time unbidden, then the player is asked. Five more
  // seconds bring no third request.
  expect(asked).toEqual(['h5/importServer', 'h5/importServer']);
  // Changed while the old question is still open: its text belongs to the unreadable answer, and
  // only the retry meets the refusal.
  answers['h5/importServer'] = '{"code":1,"msg":"维护中"}';
  expect(await answerPrompt()).toBe('[importServer请求上次登录信息返回出错]');
  // The last server can now be had from the local world once the refusal is answered, while the
  // next two steps are prepared to fail: the start gets no reply and the version file is cut off.
  answers = { 'h5/startGame': undefined, 'version.json': '{"files":{"res' };
  await until(() => find(Prompt), 'the refusal');
  expect(await answerPrompt()).toBe('维护中');
  const login = await shown(LoginPage);
  login.raise('startGame', { sid: 1, name: '1服' });
  expect(await answerPrompt()).toContain('网络不稳定');
  expect(login.onStage).toBe(true);

  answers['h5/startGame'] = JSON.stringify({ role: 1, sign: 's' });
  login.raise('startGame', { sid: 1, name: '1服' });
  await afterPauses(() => find(Prompt));
  // The broken version file is fetched three times before the player hears of it, and no game is
  // made meanwhile.
  expect([games, asked.filter(path => path === 'version.json').length]).toEqual([0, 3]);
  answers = {};
  await answerPrompt();
  await until(() => games, 'the game');
});

test.each([
  ['fails', true],
  ['gets no answer', false],
])('a start that %s while code hangs can be tried again at once, which is a new start then', async (_, isAnswered) => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  // Only intervals are faked. The other timers stay real, so waiting with until still works.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  let arrive = () => {};
  const code = followCode(new Promise<void>(resolve => (arrive = resolve)));
  // Lets the awaited code be late long enough to count as hanging.
  vi.advanceTimersByTime(15_000);
  onTestFinished(async () => {
    // The code has to arrive and its follower to end while the faked intervals are still in place,
    // or it would run on into the next test.
    arrive();
    await code;
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  answers['h5/startGame'] = undefined;
  await start();
  const login = await shown(LoginPage);
  if (!isAnswered) GameGlobal.httpLoad = () => {};
  login.raise('startGame', { sid: 1, name: '1服' });
  // A request that fails brings the question by itself; one that stays silent needs three seconds
  // first.
  if (!isAnswered) vi.advanceTimersByTime(3000);
  expect((await shown(Prompt)).btnYes.label).toBe('重 试');
  await answerPrompt();
  // While code hangs, trying again loads the page anew and does not repeat the request.
  expect(reload).toHaveBeenCalledOnce();
});

test('the last server that was asked for ahead is not asked for again, unless that answer was damaged', async () => {
  const { httpLoad } = GameGlobal;
  const askAhead = (answer: string) => {
    // Swapped only for the call itself: the early request goes out at once, so the usual httpLoad
    // can be put back directly after it.
    GameGlobal.httpLoad = (_url, _data, onOk) => onOk(answer);
    void askLastServerAhead();
    GameGlobal.httpLoad = httpLoad;
  };
  askAhead(JSON.stringify({ id: 1001, sid: 1, name: '1服', status: 1 }));
  await start();
  const first = await shown(LoginPage);
  expect([first.lblServerName.text, asked.includes('h5/importServer')]).toEqual(['1服', false]);
  first.dispose();
  // A damaged early answer must be dropped and the server asked in the usual way, which gives the
  // name from the local world.
  askAhead('<html>');
  await start();
  expect((await shown(LoginPage)).lblServerName.text).toBe('23服-春暖花开');
});

test('an app shell logs the player in and brings its files up to date first', async () => {
  const { userName } = GameParams;
  const updates: UpdateListener[] = [];
  let complete = () => {};
  let logins = 0;
  GameParams.userName = '';
  await start({
    login: ready => {
      complete = ready;
      // Completes with no account yet: the bar offers its login button, the shell is asked to log
      // in once, and no request goes out.
      ready();
    },
    askLogin: () => logins++,
    update: listener => updates.push(listener),
  });
  const bar = await shown(LoadBar2);
  expect([logins, bar.btnLogin.visible, asked]).toEqual([1, true, []]);
  GameParams.userName = userName;
  complete();
  await until(() => updates.length, 'the update');
  // The shell's own words are put before the usual complaint, and the yes button asks for another
  // update.
  updates[0]!.onComplete('fail no lastVersion');
  expect(await answerPrompt()).toBe('fail no lastVersion,网络不稳定，请检查网络后重试');
  await until(() => updates.length === 2, 'another update');
  updates[1]!.onComplete('success');
  await shown(LoginPage);
});

test('what an app shell has brought up to date is run by a new start, which does not ask for it again', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  onTestFinished(() => void vi.unstubAllGlobals());
  const update = vi.fn(({ onStart, onComplete }: UpdateListener) => {
    // Reports that there is a file to fetch. Success after this leads to a new start, while in the
    // test above, where nothing was reported, success leads straight to the login page.
    onStart(0, 1);
    onComplete('success');
  });
  await start({ update });
  await until(() => reload.mock.calls.length, 'the new start');
  expect(asked).toEqual([]);
  // Plays the part of the reloaded program. Both counts stay at one, so an endless round of
  // updates and reloads is ruled out.
  await start({ update });
  await shown(LoginPage);
  expect([update.mock.calls.length, reload.mock.calls.length]).toEqual([1, 1]);
});

test('a player whom the shell has logged in before the bar stands is led on once, and not asked to log in', async () => {
  vi.stubGlobal('conch', {});
  onTestFinished(() => void vi.unstubAllGlobals());
  await start({
    // Called twice and before the bar exists; the flow must still go on, and only once.
    login: ready => {
      ready();
      ready();
    },
  });
  await shown(LoginPage);
  expect(asked.filter(path => path === 'h5/importServer')).toHaveLength(1);
  expect(find(LoadBar2)?.btnLogin.displayed).toBe(false);
});

/** The shell logs somebody else in. Gives his page. */
async function changeAccount(complete: () => void): Promise<LoginPage> {
  const first = find(LoginPage);
  // The account is set before the login completes, because the new page reads it when it is made.
  GameParams.userName = 'other';
  complete();
  await until(() => find(LoginPage) !== first && find(LoginPage), 'a page of its own');
  return find(LoginPage)!;
}

test('another account that the shell logs in at the login page has not agreed to anything yet', async () => {
  let complete = () => {};
  // Keeps the callback for a later login and completes the first one at once.
  await start({ login: ready => (complete = ready)() });
  const first = await shown(LoginPage);
  click(first.chk);
  complete();
  // The same account logs in again. Waiting for its second request makes sure that the page had
  // its chance to be replaced; it has to stay, with its tick.
  await until(() => asked.filter(path => path === 'h5/importServer').length === 2, 'the second login');
  await until(() => find(LoginPage)?.lblServerName.text, 'the server');
  expect([find(LoginPage), first.chk.selected]).toEqual([first, true]);
  expect((await changeAccount(complete)).chk.selected).toBe(false);
});

test('another account is asked about the terms itself, and its answer opens one dialog', async () => {
  let complete = () => {};
  GameParams.platform = '714093_714094';
  await start({ login: ready => (complete = ready)() });
  await shown(Prompt);
  // The first page's question has to leave with that page. Then one answer remains to be given,
  // and it opens one overlay.
  await changeAccount(complete);
  await answerPrompt();
  expect(stage.children.filter(node => node instanceof OverlayMask)).toHaveLength(1);
});

test('while the game is being entered, another account finds no start button that would do nothing', async () => {
  let complete = () => {};
  await start({ login: ready => (complete = ready)() });
  const { send } = http;
  // The start never gets a reply, so the entering is still going on when the other account's page
  // is made, and that page must hide its button too.
  http.send = (url, call) => (url.includes('h5/startGame') ? new Promise(() => {}) : send(url, call));
  (await shown(LoginPage)).raise('startGame', { id: 1022, sid: 22, name: '22服' });
  expect((await changeAccount(complete)).btnStart.displayed).toBe(false);
});

test('who is logged in while the last server cannot be had for another account meets no question about that', async () => {
  answers['h5/importServer'] = undefined;
  let complete = () => {};
  await start({ login: ready => (complete = ready)() });
  await shown(Prompt);
  answers = {};
  // Nobody answers the open question; the new login has to take it away by itself.
  complete();
  await shown(LoginPage);
  expect(find(Prompt)).toBeUndefined();
});

test.each([0, 1])(
  'an app shell that comes back logs nobody in once the player has started, with %i roles',
  async role => {
    const { loginUrl, cdnPath } = GameParams;
    vi.stubGlobal('conch', {});
    vi.stubGlobal('h5vars', { loginUrl, cdnPath });
    onTestFinished(() => void vi.unstubAllGlobals());
    const logIn = (account = 'tester') => AppAdpter.wqlogin('', account);
    await start({ login: ready => new ShellHost().login(ready), askLogin: logIn });
    const login = await shown(LoginPage);
    const { httpLoad } = GameGlobal;
    const late: (() => void)[] = [];
    // Lets requests out but holds back replies whose address contains the path. It wraps the
    // original httpLoad, so a second call replaces the first delay and does not add to it.
    const delay = (path: string) => {
      GameGlobal.httpLoad = (url, data, onOk, onFail) =>
        httpLoad(url, data, reply => (url.includes(path) ? late.push(() => onOk(reply)) : onOk(reply)), onFail);
    };
    delay('importServer');
    logIn();
    await until(() => late.length === 1, 'the last server');
    delay('Androidlogin');
    logIn();
    await until(() => late.length === 2, 'the second login');

    answers['h5/startGame'] = JSON.stringify({ role, sign: 's' });
    login.raise('startGame', { sid: 1, name: '1服' });
    // Without a role the next step is the role page; with one it is the version file.
    await until(() => find(CreateRolePage1) || asked.includes('version.json'), 'the next step');
    // Emptied after the start, so what is noted from now on comes only from late replies and new
    // logins.
    asked = [];
    // Both held replies arrive after the player has started, followed by a login of somebody else.
    // None of them may ask the login server, bring back the login page or change the account or
    // sign.
    for (const answer of late) answer();
    logIn('other');
    find(CreateRolePage1)?.raise('submit_name');
    await until(() => games, 'the game');
    expect(asked.filter(path => path.startsWith('h5/'))).toEqual([]);
    expect([find(LoginPage), GameParams.userName, GameParams.sign]).toEqual([undefined, 'tester', 's']);
  },
);

test('a mini-game speaks through its platform until the first pictures are there', async () => {
  const { bytes } = fetchers;
  fetchers.bytes = async () => Promise.reject(new Error('The file is lost'));
  const complaints: string[] = [];
  const showModal: MiniPlatform['showModal'] = ({ content, success }) => {
    complaints.push(content);
    // The files come back before the answer is given, because the confirmation sets off the next
    // attempt.
    fetchers.bytes = bytes;
    success!({ confirm: true });
  };
  Object.assign(GameGlobal, { onMiniGame: true, swan: { showModal } });
  await start();
  await afterPauses(() => complaints.length);
  await shown(LoginPage);
  expect(complaints).toEqual(['网络不稳定，请检查网络后重试']);
});
