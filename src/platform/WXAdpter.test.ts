/*
 * Plays the platform, the channel, the login server and the player against the mini-game login,
 * then against loading and sharing. Calls for a login, a request or a dialog are mostly just
 * recorded, and the test answers them when it is ready, so it can check the steps between.
 * `openPlatform` has to come before `logIn`, since the login takes over `GameGlobal.swan` and
 * reads the device and the trial mark at that moment. `WXAdpter` keeps its state in statics, so
 * some of it is put back after each test.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers, loader } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { MiniLogin, MiniPlatform } from '#launch/MiniPlatform';
import { MiniGameHost } from './mini/MiniGameHost';
import { WXAdpter } from './WXAdpter';

type Modal = Parameters<NonNullable<MiniPlatform['showModal']>>[0];
type Login = { success(login: MiniLogin): void; fail(failure: unknown): void };

const PLAYER = { openId: 'o&1', accountId: 'a1', loginType: 'wx', token: 'secret' };

/** Logins that the platform or its channel has been asked for. */
let logins: Login[];
let requests: { url: string; reply: (text: string) => void; fail: () => void }[];
let modals: Modal[];
let exits: number;
/** The account at each time when the launch values were complete. */
let launches: string[];

function openPlatform(flag: 'onWXMini' | 'onQQMini' | 'onVivoMini' | 'onTTMini', more: MiniPlatform = {}): void {
  const login = (answers: object) => void logins.push(answers as Login);
  if (flag === 'onWXMini' || flag === 'onTTMini') vi.stubGlobal('sdk', { login });
  const swan: MiniPlatform = {
    login,
    getSystemInfoSync: () => ({ platform: 'ios', platformVersionCode: 1063 }),
    showModal: modal => void modals.push(modal),
    exitMiniProgram: () => void exits++,
    ...more,
  };
  // A new `swan` object each time makes the login read the device anew; with the same object it
  // would keep the first reading.
  Object.assign(GameGlobal, { onMiniGame: true, [flag]: true, swan });
}

const logIn = () => new MiniGameHost().login(() => launches.push(GameParams.userName));

/** What the newest dialog says, after the player has answered it. */
function answer(confirm: boolean): string {
  const { content, success } = modals.at(-1)!;
  success!({ confirm });
  return content;
}

beforeEach(() => {
  startCore();
  logins = [];
  requests = [];
  modals = [];
  exits = 0;
  launches = [];
  // The login assigns these globals itself. Stubbing them first makes vitest remember the earlier
  // values, so unstubbing also clears what the login wrote.
  vi.stubGlobal('h5vars', undefined);
  vi.stubGlobal('isDevelop', undefined);
  vi.stubGlobal('miniLaunchOptions', undefined);
  const { loginHosts, miniDevelopment } = deployment;
  deployment.loginHosts = { ...loginHosts, wechat: 'https://w/', douyin: 'https://d/', vivo: 'https://v/' };
  onTestFinished(() => {
    vi.unstubAllGlobals();
    Object.assign(deployment, { loginHosts, miniDevelopment });
    Object.assign(WXAdpter, { shareList: undefined, userData: undefined, isDevelop: false });
  });
  GameGlobal.httpLoad = (url, _, reply, fail) => requests.push({ url, reply, fail: fail! });
});

// The openId 'o&1' goes out as the code 'o%261', so values are encoded. QQ sends the ticket
// instead, and vivo no code.
test.each([
  ['onWXMini', 'w/belmoro/wxlogin?code=o%261&accountId=a1&loginType=wx&token=secret&isTest=1&zoneid=2&version=12306'],
  ['onQQMini', 'd/qqmini/qqMiniApp?code=ticket&platform=qqminics&zoneid=2'],
  ['onVivoMini', 'v/vivo/vivoApp.php?token=secret&zoneid=2&version=12306'],
  [
    'onTTMini',
    'd/belmoro/dylogin?code=o%261&accountId=a1&platform=DYTest&loginType=wx&token=secret&isTest=1&zoneid=2&version=12306',
  ],
] as const)('with %s the login server is asked in its own way', async (flag, url) => {
  vi.stubGlobal('isWXTrial', true);
  openPlatform(flag);
  logIn();
  logins[0]!.success({ code: 'ticket', data: PLAYER });
  await until(() => requests.length, 'the request');
  expect(requests[0]!.url).toBe(`https://${url}`);
});

test('the reply completes the launch values of the host, but later requests go where the login went', async () => {
  vi.stubGlobal('h5vars', { userName: 'earlier', invite: 'friend', loginUrl: 'https://old/', loginVersion: '678' });
  vi.stubGlobal('cdnPath', 'https://content/');
  openPlatform('onWXMini');
  logIn();
  logins[0]!.success({ data: PLAYER });
  await until(() => requests.length, 'the request');
  requests[0]!.reply(JSON.stringify({ code: 0, data: { userName: 'ann', sl: 'ws', loginUrl: 'https://x/' } }));
  // The name in the reply replaces the earlier one, `sl` becomes 'wss' whatever the reply says,
  // and the content server comes from the global because the reply names none.
  expect([launches, GameParams.sl, GameParams.cdnPath]).toEqual([['ann'], 'wss', 'https://content/']);
  expect(globalThis.h5vars).toMatchObject({ invite: 'friend', worker: 0, isWebEngine: true });
  GameParams.initH5vars({ loginUrl: 'https://y/' });
  expect([GameParams.loginUrl, GameParams.loginVersion]).toEqual(['https://w/', '678']);
});

test('a refused login can be tried again or left, and shows no secret', async () => {
  openPlatform('onWXMini');
  logIn();
  logins[0]!.fail({ errMsg: 'denied' });
  // A login counts once: if this late success were taken, a request too many would keep the wait
  // in the loop from ending.
  logins[0]!.success({ data: PLAYER });
  await until(() => modals.length, 'the dialog');
  const complaints = [answer(false)];
  const spoils: ((request: (typeof requests)[number]) => void)[] = [
    ({ fail }) => fail(),
    ({ reply }) => reply('{"sign": "secret"'),
    ({ reply }) => reply('null'),
    ({ reply }) => reply('{"errcode": 40029}'),
  ];
  // Every round adds one login, one request and one complaint, so the counts tell which step is
  // reached. A bad reply opens its dialog within the same call, hence no wait before the answer.
  for (const spoil of spoils) {
    await until(() => logins.length > complaints.length, 'another login');
    logins.at(-1)!.success({ data: PLAYER });
    await until(() => requests.length === complaints.length, 'the request');
    spoil(requests.at(-1)!);
    complaints.push(answer(false));
    await until(() => logins.length > complaints.length, 'another login');
  }
  const failed = '登录游戏服务器失败';
  expect(complaints).toEqual(['获取登录凭证失败', failed, failed, failed, '40029']);
  expect(modals[0]).toMatchObject({ title: '提 示', cancelText: '重 试', confirmText: '退出游戏' });
  logins.at(-1)!.fail({});
  await until(() => modals.length > complaints.length, 'the dialog');
  answer(true);
  await until(() => exits, 'the exit');
  // One login was refused, four were spoiled and one was refused again: 5 complaints before the
  // last dialog, 6 logins. Leaving starts no further one.
  expect([launches, logins.length]).toEqual([[], complaints.length + 1]);
});

test('only developers, and only where the build knows an account for them, go on without a login', async () => {
  deployment.miniDevelopment = { userName: 'developer', loginUrl: 'https://own/' };
  // A platform that is neither 'android' nor 'ios' counts as the developer tools, and then
  // `system` decides about iOS.
  openPlatform('onQQMini', { getSystemInfoSync: () => ({ platform: 'devtools', system: 'iOS 17' }) });
  logIn();
  logins[0]!.success({ code: 'ticket' });
  await until(() => requests.length, 'the request');
  requests[0]!.fail();
  await until(() => modals.length, 'the dialog');
  expect(modals[0]!.cancelText).toBe('继续体验');
  answer(false);
  await until(() => launches.length, 'the launch');
  expect([launches, GameParams.onIOS, GameParams.loginUrl]).toEqual([['developer'], true, 'https://own/']);

  // Each round lacks one of two conditions: the first has an account but runs on a phone, the
  // second is in the tools with an empty name.
  for (const [platform, userName] of Object.entries({ android: 'developer', devtools: '' })) {
    deployment.miniDevelopment = { userName };
    openPlatform('onQQMini', { getSystemInfoSync: () => ({ platform }) });
    logIn();
    const { length } = modals;
    logins.at(-1)!.fail({});
    await until(() => modals.length > length, 'the dialog');
    expect(modals.at(-1)!.cancelText).toBe('重 试');
  }
});

// The least code is 1063, so 1062 just fails. The check comes before the platform is asked, hence
// no login is recorded.
test('a vivo platform that is too old is not asked', () => {
  openPlatform('onVivoMini', { getSystemInfoSync: () => ({ platform: 'android', platformVersionCode: 1062 }) });
  logIn();
  expect([modals[0]!.content, logins]).toEqual(['您的系统版本过低，请升级版本！', []]);
});

test('a platform that cannot tell of updates is not taken for one that is too old', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The device is read before updates are followed, so the code 1063 is already known when this
  // fault is caught.
  const getUpdateManager = () => {
    throw new Error('unknown');
  };
  openPlatform('onVivoMini', { getUpdateManager });
  logIn();
  expect([modals, logins.length]).toEqual([[], 1]);
});

test('the game comes as a package, and a lost one can be asked for again', async () => {
  const names: string[] = [];
  openPlatform('onWXMini', {
    loadSubpackage: ({ name, success, fail }) => {
      // `push` gives the new length: 1 for the first call, which fails, then 2.
      if (names.push(name) === 1) fail!({ errMsg: 'offline' });
      else success!({});
    },
  });
  logIn();
  const host = new MiniGameHost();
  const load = () => Promise.reject(new Error('must not be called'));
  await expect(host.loadGame(load)).rejects.toThrow('offline');
  await host.loadGame(load);
  expect(names).toEqual(['gamemain1', 'gamemain1']);
});

// Places are compared from the left and the first difference decides: 6.6.6 fails at 6 < 7, while
// 7.0.1 passes at 7 > 6 although its last number is smaller.
test.each([
  ['6.6.6', '您的微信版本过低，请登录正式版游戏或升级您的微信'],
  ['6.6.7', undefined],
  ['7.0.1', undefined],
  [undefined, '请登录正式版游戏或升级您的微信版本'],
])('an app of version %s that cannot load the game says "%s"', async (version, text) => {
  vi.stubGlobal('wxSystemInfo', version && { version });
  openPlatform('onWXMini', {
    // The dialog answers itself, because the failure is passed on only after the player has
    // reacted; else `loadGame` would not settle.
    showModal: ({ content, success }) => {
      modals.push({ content } as Modal);
      success!({ confirm: true });
    },
  });
  logIn();
  await expect(new MiniGameHost().loadGame(() => Promise.reject(new Error('broken')))).rejects.toThrow('broken');
  expect(modals.map(({ content }) => content)).toEqual(text ? [text] : []);
});

test('friends see one of the titles, with the way back to the player', async () => {
  const shared: object[] = [];
  let ask = () => ({});
  openPlatform('onTTMini', {
    onShareAppMessage: listener => {
      ask = listener;
    },
  });
  vi.stubGlobal('sdk', { login: () => {}, setShare: (entry: object) => shared.push(entry) });
  vi.stubGlobal('gmServerId', 7);
  let followed = 0;
  vi.stubGlobal('wqShareCallBack', () => followed++);
  logIn();
  Object.assign(GameParams, { userName: 'ann', cdnPath: 'https://content/', loginVersion: '678' });
  fetchers.bytes = async () => new TextEncoder().encode('{"8002": "来修仙"}');
  new MiniGameHost().offerSharing();
  await until(() => shared.length, 'the entry');
  const entry = {
    title: '来修仙',
    imageUrl: 'https://content/login/res/weChatShare/8002.jpg?v=678',
    query: 'sharerAccount=ann&sid=7',
  };
  expect([ask(), ask(), shared[0]]).toEqual([entry, entry, { ...entry, imageId: '' }]);
  // The callback is due 2500 ms after each `ask`. The entry made when the titles were loaded sets
  // no timer, so the count is 2.
  passTime(2600);
  expect(followed).toBe(2);

  // The list is kept once it is made, so it has to be dropped before the titles are read anew.
  WXAdpter.shareList = undefined;
  loader.reset();
  expect(WXAdpter.getShareObj().imageUrl).toContain('8001.jpg');
});
