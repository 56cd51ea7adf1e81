import { catalogText, notice1 } from '#core/globals';
import { withoutSecrets } from '#core/net/hostHooks';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import { BaseModule } from '../base/BaseModule';
import { credentials } from './credentials';
import { LoginModule } from './LoginModule';

const ANSWER_MS = 30_000;

/** The account that invited the player: in the launch values, or in the share that started the mini-game. */
function inviter(): string | undefined {
  const { miniLaunchOptions } = globalThis as { miniLaunchOptions?: { query?: Record<string, string> } };
  const { invite } = GameParams.h5vars;
  return invite ? String(invite) : miniLaunchOptions?.query?.sharerAccount;
}

/** Creates the role that the player has chosen on the login pages. `LoginModule` takes the answer. */
export class CreateRoleModule extends BaseModule {
  #askedAt = 0;

  /** An account that has a role is refused another, so it tries to log in first. */
  onCreateRole(): void {
    const login = LoginModule.getInstance();
    this.#stopWaiting();
    login.isChoosingRole = false;
    if (login.mayHaveRole) login.startLogin(() => this.#create());
    else this.#create();
  }

  /** The role is in the game: the login pages need not wait for another one. */
  dispose(): void {
    this.#stopWaiting();
    GameGlobal.onDisposeCreatePage?.();
  }

  #create(): void {
    const { nickName, job, sex } = GameParams;
    const request = { ...credentials(), nickName, job, sex, arg1: inviter() };
    this.addSocketListener(Cmd.Login_C, this.#answered);
    LoginModule.getInstance().ask(request, Cmd.Create_S);
    this.#askedAt = clock.steady();
    TimerManager.setTimeout(this.#timeOut, this, ANSWER_MS, null, true);
    console.log('开始创角', withoutSecrets(request));
  }

  #stopWaiting(): void {
    this.removeSocketListener(Cmd.Login_C, this.#answered);
    TimerManager.clearTimeout(this.#timeOut, this);
  }

  #answered(): void {
    GameGlobal.writeLog(400);
    this.#stopWaiting();
    console.log(`创角返回，用时${TimeUtil.getTime7(clock.steady() - this.#askedAt)}`);
  }

  #timeOut(): void {
    const text = catalogText(2893);
    notice1(text);
    LoginModule.getInstance().tellSlowness(text);
  }
}
