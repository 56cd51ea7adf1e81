import { browser, httpRequest, LocalStore, onFault, sounds, stage, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { EditionCfg } from '#launch/EditionCfg';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { legalDocuments } from '#launch/legalDocuments';
import { MainVersion } from '#launch/MainVersion';
import { logToChannel } from '#launch/reporters';
import { VersionConfig } from '#launch/VersionConfig';
import type { Host } from '#platform/Host';
import { awaitNewStart } from '#platform/startAnew';
import { askAgain, CONNECTING, LOST, SLOW_MS, tellInHost } from './alerts';
import { COMMON_ATLAS } from './atlases';
import { BottomTip } from './BottomTip';
import { GameLogin } from './GameLogin';
import { insist, insistOnAtlas } from './insist';
import { LoadBar2 } from './LoadBar2';
import { followCode, untilThere } from './lateCode';
import { preloadWords } from './preloadWords';
import { ScrollPicture } from './ScrollPicture';
import { whenComplete } from './whenComplete';

declare global {
  /** By these a host's own scripts learn how far the start is. */
  var gameLoadBarCreated: boolean | undefined;
  var globalGameMain: object | undefined;
  /** And by these, that the client is the mobile one, which documents it offers and what stands at its bottom. */
  var test_conch: boolean | undefined;
  var privateInfo: typeof legalDocuments | undefined;
  var qqZoneTip: BottomTip | undefined;
}

const GAME_LOAD_MS = 2000;
/** The version file is small: one that takes longer is lost. For the sake of slow links, each attempt has more time. */
const VERSIONS_MS = 6000;
const LONGER_MS = 2000;

/** Lasts from one start of the page to the next, and ends with the app. */
const pageNotes = new LocalStore(() => sessionStorage);
const UPDATED = 'updated';

/** What stands before the game. */
interface Entrance {
  readonly bar: LoadBar2;
  readonly login: GameLogin;
}

/** Ends in undefined when the file cannot be read, and fails when it does not come. Later attempts go past every cache. */
async function takeVersions(attempt: number): Promise<true | undefined> {
  const query = inAppShell() ? '' : `?v=${GameParams.loginVersion}${attempt ? `_${Math.random()}` : ''}`;
  const url = `${MainVersion.ROOT_URL}version.json${query}`;
  const text = await httpRequest({ url, cache: 'no-cache', timeout: VERSIONS_MS + attempt * LONGER_MS });
  if (!VersionConfig.getInstance().init(text)) return undefined;
  MainVersion.useVersionControl = !GameParams.debugMode;
  return true;
}

/** Pages that are wider than the game show its picture beside it, dim and blurred. */
function showBackdrop(picture: string): void {
  globalThis.document?.body.style.setProperty('--backdrop', `url("${MainVersion.conversionUrl(picture)}")`);
}

/** Leads from the open stage to the running game: the account, the loading bar, the login, the game's code. */
export class Main {
  readonly #host: Host;
  /** Brings the game's code, which publishes its main class. */
  readonly #importGame: () => Promise<unknown>;
  /** How often the host has given launch values. */
  #launches = 0;
  #entrance?: Promise<Entrance>;
  #updated?: Promise<void>;
  #code?: Promise<void>;
  #tip?: BottomTip;
  #game?: Promise<object>;

  constructor(host: Host, importGame: () => Promise<unknown>) {
    this.#host = host;
    this.#importGame = importGame;
  }

  start(): void {
    globalThis.test_conch = true;
    globalThis.privateInfo = legalDocuments;
    // A mini-game platform is asked first who plays, and says so.
    if (!GameGlobal.onMiniGame) timers.once(SLOW_MS, this, tellInHost, [CONNECTING]);
    this.#host.login(() => void this.#launched());
  }

  /**
   * The launch values have changed. App shells give them twice: the account is only in the second ones, which may come
   * while the first still wait for the entrance.
   */
  async #launched(): Promise<void> {
    const launch = ++this.#launches;
    timers.clear(this, tellInHost);
    MainVersion.init();
    this.#entrance ??= this.#openEntrance();
    const { bar, login } = await this.#entrance;
    if (!GameParams.userName) return this.#askAccount(bar);
    bar.btnLogin.visible = false;
    stage.on('resize', this, this.#measureStage);
    this.#measureStage();
    this.#showTip();
    this.#updated ??= this.#update(bar);
    await this.#updated;
    if (launch !== this.#launches) return;
    bar.show(1);
    await login.requestLastLoginInfo();
    await whenComplete();
    if (browser.pc) showBackdrop(EditionCfg.loginBgUrl);
    // The player is reading now. What fails here is asked for again when it is needed.
    this.#preload().catch(fault => console.warn(fault));
    void preloadWords();
    sounds.prepare();
  }

  async #openEntrance(): Promise<Entrance> {
    const background = stage.addChildAt(new ScrollPicture(true), 0);
    Object.assign(background, { centerX: 0, centerY: 0, bgUrls: [EditionCfg.loginBgUrl] });
    await Promise.all([insistOnAtlas(COMMON_ATLAS), this.#host.loadFonts?.()]);
    const bar = new LoadBar2();
    bar.mainBg = background;
    GameGlobal.loadBar = bar;
    globalThis.gameLoadBarCreated = true;
    this.#host.hideLoading();
    return { bar, login: new GameLogin({ host: this.#host, bar, enter: () => this.#enterGame() }) };
  }

  /** Where the host logs players in, it is asked to; anywhere else an account must be there by now. */
  #askAccount(bar: LoadBar2): void {
    if (!this.#host.askLogin) {
      console.log('===账号不能为空');
      void askAgain('账号不能为空').then(() => this.start());
      return;
    }
    bar.show(this.#host.update ? 2 : 1);
    bar.btnLogin.visible = true;
    this.#host.askLogin();
  }

  /** Hears of the stage's new size before the game does, which keeps the band at its top free. */
  #measureStage(): void {
    GameParams.pixelRatio = 1 / (stage.frame().pixel * stage.scaleX);
    GameParams.appTop = Math.max(0, this.#host.topInset * GameParams.pixelRatio) || 0;
  }

  /** Some portals want a line at the bottom. */
  #showTip(): void {
    if (GameParams.isQQZone) GameParams.appBottom = 20;
    if (!GameParams.isQQZone && !GameParams.isPlatform(['PLEMT', 'plemt'])) return;
    GameParams.stageBottom = BottomTip.HEIGHT;
    globalThis.qqZoneTip = this.#tip ??= stage.addChild(new BottomTip());
  }

  /**
   * Shells keep the game's files themselves. They are brought up to date before anything else is loaded. The page that
   * runs knows the old scripts only, so new files need a new start. That one asks for none: a shell that forgets what it
   * has would start anew for ever.
   */
  async #update(bar: LoadBar2): Promise<void> {
    const isUpdated = pageNotes.get(UPDATED);
    pageNotes.remove(UPDATED);
    if (isUpdated || !(await this.#takeNewFiles(bar))) return;
    pageNotes.set(UPDATED, '1');
    await awaitNewStart();
  }

  /** Says whether there were any. */
  async #takeNewFiles(bar: LoadBar2): Promise<boolean> {
    const { update } = this.#host;
    let hasNewFiles = false;
    for (let tries = 0; update; tries++) {
      bar.show(4);
      const result = await new Promise<string>(onComplete =>
        update.call(this.#host, {
          onStart: (index, total, text) => {
            hasNewFiles = true;
            bar.onStartUpdate(index, total, text);
          },
          onZipProgress: percent => bar.onCurOneZipProg(percent),
          onComplete,
        }),
      );
      if (!result.includes('fail')) break;
      await askAgain(`${result},${LOST}`, { tries });
    }
    return hasNewFiles;
  }

  #loadCode(): Promise<void> {
    this.#code ??= followCode(this.#host.loadGame(this.#importGame));
    this.#code.catch(() => {
      this.#code = undefined;
    });
    return this.#code;
  }

  /** Only browsers keep what they have loaded. The versions must be known: they are part of each address. */
  async #preload(): Promise<void> {
    await this.#loadCode();
    const { onMiniGame, preloadFiles } = GameGlobal;
    if (!preloadFiles || onMiniGame || inAppShell() || this.#game) return;
    const isWanted = () => whenComplete().then(() => !this.#game);
    if (await takeVersions(0)) await preloadFiles(isWanted);
  }

  async #gameClass(): Promise<new () => object> {
    for (;;) {
      await untilThere(this.#loadCode()).catch(fault => console.error(fault));
      if (GameGlobal.GameMainClazz) return GameGlobal.GameMainClazz;
      await askAgain(LOST);
      // A page remembers which scripts failed: only a new start asks for them again.
      if (!GameGlobal.onMiniGame) await awaitNewStart();
    }
  }

  #enterGame(): void {
    this.#game ??= this.#startGame();
  }

  async #startGame(): Promise<object> {
    const { bar } = await this.#entrance!;
    bar.mainBg?.stopScroll();
    bar.show(3);
    bar.onUpdateProgress('', 0.98, GAME_LOAD_MS);
    logToChannel('211000::GAME_CLIENT_INIT_START', '游戏资源包加载进度条开始');
    await insist(takeVersions, LOST);
    if (GameParams.isCreate) GameGlobal.writeLog(300);
    const GameMain = await this.#gameClass();
    const game = new GameMain();
    globalThis.globalGameMain = game;
    // The running game goes on after an error: from here on only developers read of them.
    onFault(fault => console.error(fault));
    return game;
  }
}
