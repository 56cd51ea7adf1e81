import { loader, timers } from '#engine';
import { deployment } from '#launch/deployment';
import { EditionCfg } from '#launch/EditionCfg';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';
import { LoginServer } from '#launch/LoginServer';
import type { MiniLogin, MiniPlatform, ShareEntry } from '#launch/MiniPlatform';
import type { ChannelUser } from '#launch/reporters';
import { ImageFiles } from './ImageFiles';
import { askPlayer, tellWait } from './miniDialogs';
import { askPlatform, loginFields } from './miniLogin';
import { identifyAccount, startCounting } from './playerCounting';
import { isRecord, readRecord } from './readRecord';
import { readShareEntries, SHARE_FILE } from './shareEntries';

declare global {
  /** The program runs in the tools of a mini-game platform. */
  var isDevelop: boolean | undefined;
  /** The host marks builds that testers try. */
  var isWXTrial: boolean | undefined;
  /** How the mini-game was opened, last. */
  var miniLaunchOptions: ReturnType<NonNullable<MiniPlatform['getLaunchOptionsSync']>> | undefined;
  /** The content server, where the login does not name one. */
  var cdnPath: string | undefined;
  /** The game server that invitations lead to. */
  var gmServerId: string | number | undefined;
  /** The host follows invitations. */
  var wqShareCallBack: (() => void) | undefined;
  var wxSystemInfo: { version?: string } | undefined;
}

const FRAMES = 50;
const GAME_PACKAGE = 'gamemain1';
const LEAST_VIVO = 1063;
/** The first version of the host app that runs the game without packages. */
const LEAST_APP = [6, 6, 7];
const SHARED_MS = 2500;

function isOlder(version: string, least: readonly number[]): boolean {
  const parts = version.split('.').map(Number);
  const place = least.findIndex((part, i) => part !== (parts[i] ?? 0));
  return place >= 0 && (parts[place] ?? 0) < least[place]!;
}

/** The launch of a developer, whom the platform's tools cannot log in. There is none in a release. */
function developerLaunch(): LaunchVars | undefined {
  const { miniDevelopment } = deployment;
  return WXAdpter.isDevelop && miniDevelopment?.userName ? miniDevelopment : undefined;
}

/** Logs the player of a mini-game in, loads the game there and shares it with friends. */
export class WXAdpter {
  static wx: MiniPlatform = {};
  static initLoginComplete: () => void = () => {};
  static isDevelop = false;
  static isWXTrial = false;
  static miniLaunchOptions: typeof globalThis.miniLaunchOptions;
  /** How the publisher's channel knows the player. */
  static userData: ChannelUser | undefined;
  /** Made when something is shared for the first time. */
  static shareList: ShareEntry[] | undefined;

  static initMiniGameLogin(complete: () => void): void {
    WXAdpter.initLoginComplete = complete;
    if (GameGlobal.swan && WXAdpter.wx !== GameGlobal.swan) WXAdpter.#prepare(GameGlobal.swan);
    WXAdpter.#logIn();
  }

  static #prepare(platform: MiniPlatform): void {
    WXAdpter.wx = platform;
    platform.setPreferredFramesPerSecond?.(FRAMES);
    GameGlobal.onChatToCustomerService = WXAdpter.onTalk;
    GameGlobal.onClearCache = ImageFiles.onClearCache;
    GameGlobal.deleteNativeFile = ImageFiles.deleteNativeFile;
    if (GameGlobal.openCacheFile) ImageFiles.start();
    WXAdpter.isWXTrial = Boolean(globalThis.isWXTrial);
    try {
      WXAdpter.#readDevice();
      WXAdpter.#readLaunch();
      WXAdpter.#followUpdates();
    } catch (fault) {
      console.warn(fault);
    }
  }

  static #followUpdates(): void {
    const updates = WXAdpter.wx.getUpdateManager?.();
    updates?.onCheckForUpdate?.(({ hasUpdate }) => console.log('hasUpdate', hasUpdate));
    updates?.onUpdateReady(async () => {
      const question = { title: '更新提示', cancelText: '取消' };
      if (await askPlayer('新版本已经准备好，是否重启应用？', question)) updates.applyUpdate();
    });
  }

  static #readDevice(): void {
    const info = WXAdpter.wx.getSystemInfoSync?.();
    if (!info) return;
    const { platform, system = '' } = info;
    const isDevelop = platform !== 'android' && platform !== 'ios';
    const onIOS = isDevelop ? system.toLowerCase().includes('ios') : platform === 'ios';
    Object.assign(GameParams, { systemInfo: info, onIOS, onAndroid: !onIOS, onMobile: !isDevelop, onPC: isDevelop });
    WXAdpter.isDevelop = globalThis.isDevelop = isDevelop;
  }

  static #readLaunch(): void {
    const { wx } = WXAdpter;
    WXAdpter.miniLaunchOptions = globalThis.miniLaunchOptions = wx.getLaunchOptionsSync?.();
    // The query stays out: whoever links to the game may put anything there.
    console.log('launch', WXAdpter.miniLaunchOptions?.scene, WXAdpter.miniLaunchOptions?.location);
    wx.onShow?.(options => {
      globalThis.miniLaunchOptions = options;
    });
  }

  static #logIn(): void {
    const { platformVersionCode = 0 } = GameParams.systemInfo;
    if (GameGlobal.onVivoMini && platformVersionCode < LEAST_VIVO) {
      void askPlayer('您的系统版本过低，请升级版本！');
      return;
    }
    // Until the account is known the game has nothing to show.
    tellWait('正在登录');
    askPlatform().then(WXAdpter.loginSuccess, WXAdpter.loginFail);
  }

  /** The platform knows the player: now the login server is asked. */
  static loginSuccess(login: MiniLogin): void {
    WXAdpter.keepSceenOn();
    const fields = loginFields(login, WXAdpter.isWXTrial);
    if (!fields) return void WXAdpter.loginFail();
    LoginServer.ask(EditionCfg.getMiniLoginPath(), fields, {
      onReply: WXAdpter.getWXLoginVars,
      onFail: WXAdpter.getLoginVars,
    });
    if (!GameGlobal.onWXMini && !GameGlobal.onTTMini) return;
    WXAdpter.userData = login.data ?? {};
    startCounting(WXAdpter.userData, WXAdpter.isWXTrial);
  }

  static loginFail(failure?: { errMsg?: string; message?: string }): void {
    console.warn('login failed', failure?.errMsg ?? failure?.message ?? '');
    if (globalThis.sdk && developerLaunch()) WXAdpter.loginDefault(false);
    else void WXAdpter.#failed('获取登录凭证失败');
  }

  /** The login server has answered. What cannot be read is not shown: it may hold a sign. */
  static getWXLoginVars(text: string): void {
    const reply = readRecord(text);
    if (!reply) return void WXAdpter.getLoginVars();
    const refusal = reply.code || reply.errcode;
    if (refusal) return void WXAdpter.#failed(String(refusal));
    const { h5vars, cdnPath = h5vars?.cdnPath } = globalThis;
    const vars = isRecord(reply.data) ? reply.data : reply;
    WXAdpter.#enter({ ...h5vars, cdnPath, ...vars, sl: 'wss' });
    GameGlobal.writeLog(2);
    identifyAccount(WXAdpter.userData);
  }

  static getLoginVars(): void {
    void WXAdpter.#failed('登录游戏服务器失败');
  }

  /** Takes the player's answer to a failed login: to leave, or to try again. Developers go on without a login. */
  static loginDefault(leaves: boolean): void {
    const launch = developerLaunch();
    if (leaves) WXAdpter.wx.exitMiniProgram?.({});
    else if (launch) {
      GameParams.miniLoginUrl = '';
      WXAdpter.#enter({ ...launch, ...globalThis.h5vars });
    } else WXAdpter.#logIn();
  }

  static async #failed(complaint: string): Promise<void> {
    tellWait();
    const cancelText = developerLaunch() ? '继续体验' : '重 试';
    WXAdpter.loginDefault(await askPlayer(complaint, { confirmText: '退出游戏', cancelText }));
  }

  static #enter(vars: LaunchVars): void {
    globalThis.h5vars = { ...vars, worker: 0, isWebEngine: true };
    GameParams.initParams(globalThis.h5vars, WXAdpter.initLoginComplete);
  }

  /** Loads the game as a package of the platform; `load` does it where platforms have none. */
  static async initGameMain(load: () => Promise<unknown>): Promise<void> {
    if (WXAdpter.wx.loadSubpackage) await WXAdpter.loadPackListSync([GAME_PACKAGE]);
    else await load().catch(WXAdpter.#tooOld);
    if (!GameGlobal.GameMainClazz) console.warn('不存在class GameMain');
  }

  /** The player has to know before the failure is told: only a newer app helps. */
  static async #tooOld(fault: unknown): Promise<never> {
    const { wxSystemInfo } = globalThis;
    if (!wxSystemInfo) await askPlayer('请登录正式版游戏或升级您的微信版本');
    else if (wxSystemInfo.version && isOlder(wxSystemInfo.version, LEAST_APP))
      await askPlayer('您的微信版本过低，请登录正式版游戏或升级您的微信');
    throw fault;
  }

  static loadSinglePackage(name: string): Promise<void> {
    return new Promise((resolve, reject) =>
      WXAdpter.wx.loadSubpackage!({
        name,
        success: reply => {
          console.log('分包加载成功', reply?.errMsg);
          resolve();
        },
        fail: ({ errMsg }) => reject(new Error(`分包加载失败 ${errMsg}`)),
        complete: () => console.log('分包加载结束'),
      }),
    );
  }

  /** All at once. */
  static async loadPackListSync(names: readonly string[]): Promise<void> {
    await Promise.all(names.map(WXAdpter.loadSinglePackage));
  }

  /** One after the other. */
  static async loadPackListAsync(names: readonly string[]): Promise<void> {
    for (const name of names) await WXAdpter.loadSinglePackage(name);
  }

  static setShareData(): void {
    const { wx } = WXAdpter;
    if (GameGlobal.onWXMini || GameGlobal.onTTMini) {
      loader.load(SHARE_FILE, 'json', { complete: () => void WXAdpter.getShareObj() });
      wx.showShareMenu?.({});
    }
    wx.onShareAppMessage?.(() => {
      if (globalThis.wqShareCallBack) timers.delay(SHARED_MS, globalThis.wqShareCallBack);
      return WXAdpter.getShareObj();
    });
  }

  /** What the next friend sees. The channel shares the same. */
  static getShareObj(): ShareEntry {
    const list = (WXAdpter.shareList ??= readShareEntries());
    const entry = list[Math.floor(Math.random() * list.length)]!;
    entry.query = `sharerAccount=${GameParams.userName}&sid=${globalThis.gmServerId ?? ''}`;
    if (globalThis.sdk && (GameGlobal.onWXMini || GameGlobal.onTTMini)) {
      globalThis.sdk.setShare?.({ ...entry, imageId: '' });
      console.log('share', entry);
    }
    return entry;
  }

  static keepSceenOn(): void {
    WXAdpter.wx.setKeepScreenOn?.({ keepScreenOn: true, success: console.log, fail: console.warn });
  }

  static onTalk(): void {
    const { wx } = WXAdpter;
    if (!wx.openCustomerServiceConversation) return void askPlayer('请升级您的微信版本');
    wx.openCustomerServiceConversation({
      sessionFrom: GameParams.gameName,
      showMessageCard: false,
      sendMessageTitle: '',
      sendMessagePath: '',
      sendMessageImg: '',
    });
  }
}
