/*
 * Checks how a player is logged in on a page and in an app shell. The login server, the alerts and
 * the shell's functions are replaced by recorders, so a test decides when and in what order
 * requests are answered. Each test sets h5vars, starts a host's login and then compares the
 * recorded launches, requests and alerts.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { clock, Dispatcher, type Handler, localStore } from '#engine';
import { until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { openWorld } from '#local/headless';
import { AppAdpter } from './AppAdpter';
import { PageHost } from './PageHost';
import { ShellHost } from './ShellHost';

interface Request {
  url: string;
  reply: (text: string) => void;
  fail: () => void;
}

/** Requests to the login server, which the test answers. */
let requests: Request[];
/**
 * Alerts that were shown; running `again` is what the player's retry does.
 */
let alerts: { text: string; again: Handler }[];
/**
 * Handlers whose alerts were taken back because a newer request began.
 */
let withdrawn: Handler[];
/** The account at each time when the launch values were complete. */
let launches: string[];
let shellCalls: string[][];

const launched = () => launches.push(GameParams.userName);

/**
 * Makes the globals look like those of an app shell; `vars` adds to or replaces its launch values.
 */
function openShell(vars: object = {}): void {
  vi.stubGlobal('conch', {});
  vi.stubGlobal('callAppMethod', (...call: string[]) => shellCalls.push(call));
  vi.stubGlobal('h5vars', { loginUrl: 'https://login/', cdnPath: 'https://content/', platform: 'app', ...vars });
}

beforeEach(() => {
  startCore();
  requests = [];
  alerts = [];
  withdrawn = [];
  launches = [];
  shellCalls = [];
  vi.stubGlobal('h5vars', undefined);
  onTestFinished(() => void vi.unstubAllGlobals());
  // Nothing is answered here: the callbacks are kept, so that replies can come late or out of
  // order.
  GameGlobal.httpLoad = (url, _, reply, fail) => requests.push({ url, reply, fail: fail! });
  GameGlobal.showAlert = (text, again) => {
    alerts.push({ text, again: again! });
    return new Dispatcher();
  };
  GameGlobal.hideAlert = again => withdrawn.push(again);
});

test('the shell tells of its notch, and whether it updates its files', () => {
  openShell();
  const shell = new ShellHost();
  expect([shell.update, shell.topInset]).toEqual([undefined, 1]);
  // The same host object now offers the update, so the flag is read at each access and not kept
  // from construction.
  vi.stubGlobal('checkZipUpdate', true);
  expect(shell.update).toBeTypeOf('function');
});

test('who logs out through the shell gets a new page, which need not wait for files that hang', () => {
  openShell();
  const done: string[] = [];
  vi.stubGlobal('stop', () => done.push('stop'));
  vi.stubGlobal('location', { reload: () => done.push('reload') });
  AppAdpter.wqlogout();
  // Loading is stopped first, so that the reload does not wait for it.
  expect(done).toEqual(['stop', 'reload']);
});

test('a guest logs in under a name that stays', async () => {
  const { httpLoad } = GameGlobal;
  // Brings back the real loader, so that the local server answers these logins; the recorder
  // returns further down.
  GameGlobal.reset();
  await openWorld();
  const { loginUrl } = GameParams;
  GameParams.reset();
  const content = 'https://content/';
  // In the first round nothing is stored, so the name comes from the clock. The second finds the
  // stored account, whose "&" must survive the way through the request.
  for (const name of [`wq${clock.now()}`, '云中&客']) {
    vi.stubGlobal('h5vars', { userName: '', loginUrl, loginPhp: '', cdnPath: content, platform: 'p' });
    new PageHost().login(launched);
    await until(() => launches.includes(name), 'the login');
    expect(GameParams).toMatchObject({ cdnPath: content, platformId: 1, sign: expect.stringMatching(/^\w+$/) });
    localStore.set(`${GameParams.localGameId}Account`, '云中&客');
  }
  GameGlobal.httpLoad = httpLoad;
  vi.stubGlobal('h5vars', { userName: 'known', loginUrl: 'https://login/' });
  new PageHost().login(launched);
  // A page that names its user asks no server. Without an `sl` of its own, an https login address
  // gives "wss".
  expect([launches.at(-1), GameParams.sl, requests]).toEqual(['known', 'wss', []]);
});

test('the app shell logs the player in after the start, as often as it takes', () => {
  openShell({ userName: 'earlier', pt_id: '77', loginPhp: 'app.php', appVersion: '1.2<' });
  new ShellHost().login(launched);
  // The shell's launch completes at once with an empty account: the earlier user name is dropped.
  expect([launches, requests]).toEqual([[''], []]);
  // Starts visible, so that a request can be seen to hide it and a failure to show it again.
  const btnLogin = { visible: true };
  GameGlobal.loadBar = { btnLogin, show: () => {}, hide: () => {}, tellLoss: () => {} };

  AppAdpter.wqlogin('a&b', 'secret');
  expect([requests[0]!.url, btnLogin.visible]).toEqual([
    'https://login/app.php?account=a%26b&token=secret&platform=app',
    false,
  ]);
  // Cut off, so it cannot be read. The alert must not show its text, which holds a sign.
  requests[0]!.reply('{"sign": "secret", ');
  expect([alerts[0]!.text, btnLogin.visible]).toEqual(['error loginBack vars: 1.2&lt;', true]);
  alerts[0]!.again.run();
  expect([requests[1]!.url, btnLogin.visible]).toEqual([requests[0]!.url, false]);
  requests[1]!.fail();
  expect(alerts[1]!.text).toBe('loginphp返回错误 1.2&lt;');

  withdrawn = [];
  AppAdpter.wqlogin('other', 'token');
  // The alert of the failed request goes by the very handler with which it was shown.
  expect(withdrawn).toEqual([alerts[1]!.again]);
  AppAdpter.wqlogin('newest', 'token');
  // The newest login is answered first; the later reply for "other" must then neither launch nor
  // raise an alert.
  requests[3]!.reply('{"userName": "newest", "cdnPath": "https://elsewhere/", "sl": "ws"}');
  requests[2]!.reply('{"userName": "other"}');
  expect([launches, alerts.length]).toEqual([['', 'newest'], 2]);
  // The reply may set `sl` but not the content address, and the shell's pt_id of 77 was cleared by
  // the login.
  expect(GameParams).toMatchObject({ cdnPath: 'https://content/', sl: 'ws', pt_id: '' });
  expect(shellCalls.map(([name, text]) => [name, JSON.parse(text!)])).toEqual([
    ['report', expect.objectContaining({ type: 5, userName: 'newest' })],
  ]);
});

test.each([
  ['{"code": 1, "msg": "维护中"}', '维护中'],
  ['{}', 'error loginBack vars:'],
])('the answer %s, which names no account, is shown to the player of an app shell', (reply, text) => {
  openShell({ loginPhp: 'app.php' });
  new ShellHost().login(launched);
  AppAdpter.wqlogin('ann', 'token');
  requests[0]!.reply(reply);
  // Only the empty launch from the start remains, and nothing is reported to the shell.
  expect([launches, alerts.map(alert => alert.text), shellCalls]).toEqual([[''], [text], []]);
});

test('without a login script of its own the shell gives the account as the token', () => {
  openShell();
  new ShellHost().login(launched);
  AppAdpter.wqlogin('', 'ann');
  expect(requests[0]!.url).toBe('https://login/h5/Androidlogin.php?username=ann&platform=app&fcm=0&client=0');
  requests[0]!.reply('{"msg": "维护中"}');
  expect(alerts[0]!.text).toBe('维护中');
  // An empty reply is enough here, since the token "ann" already serves as the account. With a
  // login script the account would still be empty, and the same reply fails.
  requests[0]!.reply('{}');
  expect(launches).toEqual(['', 'ann']);
});
