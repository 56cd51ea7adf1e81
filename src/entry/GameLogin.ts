import { clock, escapeMarkup, frames, loader, localStore, stage, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';
import { LoginServer, type ServerRecord } from '#launch/LoginServer';
import { MainVersion } from '#launch/MainVersion';
import { Retry } from '#launch/Retry';
import { withVersion } from '#launch/withVersion';
import type { Host } from '#platform/Host';
import { reasonIn } from '#platform/readRecord';
import { askAgain, CONNECTING, LOST, SLOW_MS } from './alerts';
import { answerOf } from './answerOf';
import { LOGIN_ATLAS } from './atlases';
import { insistOnAtlas } from './insist';
import { ENTERING, type LoadBar2 } from './LoadBar2';
import { LoginPage } from './LoginPage';
import { askLastServer } from './lastServer';
import { isCodeLate, untilThere } from './lateCode';
import { RoleCreation } from './RoleCreation';
import { identifyPlayer, trackHomepage } from './reports';
import { whenComplete } from './whenComplete';

export interface LoginOptions {
  readonly host: Host;
  readonly bar: LoadBar2;
  /** Runs when the player enters the game for the first time since the page was opened. */
  readonly enter: () => void;
}

/** The record holds a flag, or the role itself. */
const hasRole = ({ role }: ServerRecord) => Boolean(role) && Number(role) !== 0;

/** On test setups developers may send the client elsewhere. */
async function readDeveloperBoxes({ txtCdn, txtServer, txtParam }: LoginPage): Promise<void> {
  const [host, port] = txtServer.text.split(':');
  if (txtCdn.text) GameParams.cdnPath = txtCdn.text;
  if (host) Object.assign(GameParams, { host, port });
  const values = new URLSearchParams(txtParam.text);
  for (const [name, value] of values) GameParams.setPlain(name, value);
  const font = inAppShell() && values.get('outerFont');
  if (!font) return;
  GameParams.font = font;
  await loader.request(`res/config/font/${font}.ttf`, 'font');
}

/** Leads from the known account into the game: the last server, the login page, the role. */
export class GameLogin {
  readonly #options: LoginOptions;
  readonly #roles: RoleCreation;
  #page?: LoginPage;
  #last?: ServerRecord;
  #search = new AbortController();
  #starting = false;
  /** Offers to try the last start again, where the player sees no start button or that would not help. */
  #startAgain?: Retry;
  /** The account has a role, or the player has chosen one: the game is there or on its way. */
  #couldLogin = false;

  constructor(options: LoginOptions) {
    this.#options = options;
    this.#roles = new RoleCreation(options.bar, step => this.#roleChosen(step));
    GameGlobal.onRebackLoginPage = () => void this.#showPage(10);
    GameGlobal.onRebackCreatePage = message => {
      this.#couldLogin = true;
      void this.#roles.refused(message);
    };
  }

  /** Finds the server on which the account played last, and shows the login page with it. An app shell may log somebody else in meanwhile. */
  async requestLastLoginInfo(): Promise<void> {
    this.#search.abort();
    this.#search = new AbortController();
    const last = await this.#askLastServer(this.#search.signal);
    if (!last) return;
    this.#last = last;
    GameParams.serverId = Number(last.sid);
    GameParams.isCreate = hasRole(last) ? 0 : 1;
    this.#options.host.offerSharing?.();
    if (GameParams.isCreate && this.#roles.isQuick) void this.#startGame(last);
    else await this.#showPage(7);
    trackHomepage();
  }

  /** A damaged answer is asked for once more before the player hears of it. */
  async #askLastServer(signal: AbortSignal): Promise<ServerRecord | undefined> {
    for (let damaged = 0, tries = 0; ; ) {
      const { bar } = this.#options;
      timers.once(SLOW_MS, bar, bar.tell, [CONNECTING]);
      const last = await askLastServer();
      timers.clear(bar, bar.tell);
      if (signal.aborted) return undefined;
      if (last?.sid !== undefined) return last;
      const complaint = last === undefined ? LOST : reasonIn(last);
      if (!complaint && !damaged++) continue;
      await askAgain(complaint || '[importServer请求上次登录信息返回出错]', { signal, tries: tries++ });
    }
  }

  async #showPage(step: number): Promise<void> {
    await insistOnAtlas(LOGIN_ATLAS);
    if (this.#page?.account !== GameParams.userName) this.#closePage();
    this.#page ??= new LoginPage().on('startGame', this, this.#startGame);
    this.#page.isStarting = this.#starting;
    stage.addChild(this.#page);
    this.#options.bar.show(2);
    if (this.#last) this.#page.onSelectedServer(this.#last);
    GameGlobal.writeLog(step);
    void whenComplete().then(() => this.#page && GameParams.isCreate && this.#roles.preload());
  }

  /** One start at a time. Until it has succeeded or failed, the player sees that it is under way and can press nothing. */
  async #startGame(server: ServerRecord, tries = 0): Promise<void> {
    if (this.#starting) return;
    if (this.#startAgain) GameGlobal.hideAlert(this.#startAgain);
    this.#startAgain = new Retry(() => this.#startGame(server, tries + 1), tries);
    this.#setStarting(true);
    // The login page had to be there soon. From here on it counts more that nothing stalls.
    frames.paced = true;
    let obstacle: string | undefined;
    try {
      obstacle = await this.#enterServer(server);
    } finally {
      this.#setStarting(false);
    }
    if (!obstacle) return;
    const needsRetry = !this.#page || (obstacle === LOST && isCodeLate());
    GameGlobal.showAlert(escapeMarkup(withVersion(obstacle)), needsRetry ? this.#startAgain : undefined);
  }

  #setStarting(starts: boolean): void {
    this.#starting = starts;
    if (this.#page) this.#page.isStarting = starts;
    if (starts) this.#options.bar.show(ENTERING);
    else if (this.#page) this.#options.bar.show(2);
  }

  /** Says what stands against it. */
  async #enterServer(server: ServerRecord): Promise<string | undefined> {
    server.id ??= 0;
    this.#remember(server);
    GameGlobal.writeLog(this.#last && hasRole(this.#last) ? 8 : 9);
    const launch = await untilThere(answerOf<LaunchVars>(handlers => LoginServer.startGame(server, handlers)));
    if (launch === undefined) return LOST;
    if (!launch?.sign || !(await this.#takeLaunch(launch))) {
      return reasonIn(launch) || '[startGame请求登录返回出错]';
    }
    // What the shell brings of logins from here on would replace the signature with which the game is entered.
    GameParams.hasStarted = true;
    this.#search.abort();
    if (GameParams.isCreate === 1) {
      await this.#roles.start();
      this.#closePage();
    } else this.#enter();
    return undefined;
  }

  #remember(server: ServerRecord): void {
    const { debugMode, localGameId, appid } = GameParams;
    if (debugMode) localStore.setJson(`${localGameId}LastServer${appid}`, server);
    const { sid, name: serverName, id: serverDataId } = server;
    Object.assign(GameParams, { serverId: Number(sid), serverName, serverDataId, enterGameTime: clock.steady() });
  }

  /** False when nobody has said where the game server is. */
  async #takeLaunch(launch: LaunchVars): Promise<boolean> {
    GameParams.initH5vars(launch);
    const isTest = Number(GameParams.h5vars.testApp) > 0;
    if (isTest && GameParams.debug && this.#page) await readDeveloperBoxes(this.#page);
    if (!GameParams.host) return false;
    identifyPlayer();
    // Where a new role is made, an app shell shows it with its own files.
    if (!inAppShell() || isTest || GameParams.isCreate !== 1) MainVersion.setRootUrl(GameParams.cdnPath);
    return true;
  }

  #roleChosen(step: number): void {
    localStore.set(`${GameParams.localGameId}Account`, GameParams.userName);
    if (this.#couldLogin) {
      this.#options.bar.show();
      GameGlobal.onRecreateRole?.();
    } else this.#enter();
    GameGlobal.writeLog(step);
  }

  /** The game that runs already goes on with the new account; else it is loaded. */
  #enter(): void {
    this.#couldLogin = true;
    this.#closePage();
    if (GameGlobal.onReLogin) GameGlobal.onReLogin();
    else this.#options.enter();
  }

  #closePage(): void {
    this.#page?.dispose();
    this.#page = undefined;
  }
}
