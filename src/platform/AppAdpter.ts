import { clock, escapeMarkup, localStore } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';
import { LoginServer, type RequestFields } from '#launch/LoginServer';
import { Retry } from '#launch/Retry';
import { withVersion } from '#launch/withVersion';
import type { UpdateListener } from './Host';
import { readRecord, reasonIn } from './readRecord';
import { startAnew } from './startAnew';
import { UpdatePacks } from './UpdatePacks';

const PLATFORM_LOGIN = 'h5/Androidlogin.php';

/** The account under which a guest has played, or a new one. */
const guestName = () => localStore.get(`${GameParams.localGameId}Account`) ?? `wq${clock.now()}`;

/** In the app shell the player can log in anew by a button of the loading bar. */
function showLoginButton(visible: boolean): void {
  const button = inAppShell() && GameGlobal.loadBar?.btnLogin;
  if (button) button.visible = visible;
}

/** Finds out who plays, on pages and in the app shell, and keeps the shell's files up to date. */
export class AppAdpter {
  static initLoginComplete: () => void = () => {};
  /** Sends the newest login request once more. */
  static #retry = new Retry(() => {});

  /** Runs `complete` when the launch values are complete. In the app shell also at once, while nobody has logged in. */
  static initAppLoginVars(complete: () => void): void {
    AppAdpter.initLoginComplete = complete;
    const vars = globalThis.h5vars ?? {};
    GameParams.initParams(vars);
    if (inAppShell() && !Number(vars.testApp)) {
      GameParams.userName = '';
      complete();
    } else if (vars.userName) AppAdpter.#enter(vars);
    else {
      GameParams.userName = guestName();
      AppAdpter.#logInByName(vars.loginPhp);
    }
  }

  /** The app shell has logged the player in. It may do so whenever it comes to the front. */
  static wqlogin(account: string, token: string): void {
    if (GameParams.hasStarted) return;
    GameParams.pt_id = '';
    const { loginPhp } = GameParams.h5vars;
    if (loginPhp) return void AppAdpter.#ask(loginPhp, { account, token, platform: GameParams.platform });
    GameParams.userName = String(token);
    AppAdpter.#logInByName();
  }

  static wqlogout(): void {
    startAnew();
  }

  static getAppLoginVars(replyText: string): void {
    const { h5vars, userName, pt_id } = GameParams;
    const reply = readRecord(replyText);
    // Where the content comes from is for the page or the shell to say.
    const vars = reply && { ...h5vars, userName, pt_id, ...reply, cdnPath: h5vars.cdnPath };
    const refusal = reply?.userName ? '' : reasonIn(reply);
    if (refusal || !vars?.userName) return void AppAdpter.#failed(refusal || 'error loginBack vars:');
    if (inAppShell()) globalThis.callAppMethod?.('report', JSON.stringify({ ...reply, type: 5 }));
    AppAdpter.#enter(vars);
  }

  static getVarsError(): void {
    AppAdpter.#failed('loginphp返回错误');
  }

  static checkZipUpdate(listener: UpdateListener): void {
    void new UpdatePacks(listener).run();
  }

  static #logInByName(path?: string): void {
    const { userName: username, platform, fcm, client } = GameParams;
    AppAdpter.#ask(path || PLATFORM_LOGIN, { username, platform, fcm, client });
  }

  /** A later login makes the answer to this one worthless, and so does the start of the game. */
  static #ask(path: string, fields: RequestFields, tries = 0): void {
    GameGlobal.hideAlert(AppAdpter.#retry);
    const retry = (AppAdpter.#retry = new Retry(() => AppAdpter.#ask(path, fields, tries + 1), tries));
    const isWanted = () => AppAdpter.#retry === retry && !GameParams.hasStarted;
    showLoginButton(false);
    LoginServer.ask(GameParams.loginUrl + path, fields, {
      onReply: text => isWanted() && AppAdpter.getAppLoginVars(text),
      onFail: () => isWanted() && AppAdpter.getVarsError(),
    });
  }

  /** Replies hold signs: they are not shown. */
  static #failed(complaint: string): void {
    showLoginButton(true);
    GameGlobal.showAlert(escapeMarkup(withVersion(complaint)), AppAdpter.#retry);
  }

  static #enter(vars: LaunchVars): void {
    if (!vars.sl && vars.loginUrl?.startsWith('https:')) vars.sl = 'wss';
    globalThis.h5vars = vars;
    GameParams.initParams(vars, AppAdpter.initLoginComplete);
  }
}
