import { getTimer, log } from '#core/globals';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import type { FieldsOf } from '#core/net/messageTypes';
import { TimerManager } from '#core/schedule/TimerManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { pauseAfter, stage, timers } from '#engine';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { LoginServer } from '#launch/LoginServer';
import { GuideManager } from '#modules/guide/GuideManager';
import { ReportManager } from '#modules/report/ReportManager';
import { LocalStorageUtil } from '#platform/LocalStorageUtil';
import { PageUtil } from '#platform/PageUtil';
import { canStartAnew } from '#platform/startAnew';
import type { Login_C, QQInfo_C, Reload_C, ServerTime_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { PlatformConst } from '#tables/PlatformConst';
import { EarlyAlert } from '#ui/messages/EarlyAlert';
import { BaseModule } from '../base/BaseModule';
import { credentials } from './credentials';
import { endSession } from './endSession';
import { beginAnew, leaveGame } from './leaveGame';
import { Fcm, isForMinors, REFUSALS, ROLE_REFUSALS, reasonForMinors } from './refusals';

/** How long a login may take, in ms. After each that was given up the next one may take twice as long, up to a minute. */
const ANSWER_MS = 8000;
const LONGEST_MS = 60_000;
/** In place of a role's id. */
const NO_ROLE = '0';

/** Friday, Saturday and Sunday, from eight to nine in the evening. */
const DAYS_FOR_MINORS = [5, 6, 0];
const HOUR_FOR_MINORS = 20;

/** The values of a token, which may leave the sign as it is. Whoever gets none may read why, in a `msg`. */
function readToken(text: string): { time?: unknown; sign?: string; args?: string } | undefined {
  try {
    const reply = JSON.parse(text);
    return reply?.sign || (reply?.time && !reply.msg) ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** What a new token is for, and what happens without one: the login server refuses it, or cannot be heard. */
interface TokenUse {
  readonly onToken: () => void;
  readonly onNone: (isRefused: boolean) => void;
}

/** Logs the role in, at the start and after the link was lost, and takes over the first that the server tells of it. */
export class LoginModule extends BaseModule {
  /** What the server says of the role, once it has logged in. */
  loginVO: Login_C | undefined;
  /** The server was asked for one. Where it refuses the name of a new role, the account may have got one in another page. */
  mayHaveRole = false;
  /** The player has the role page before him, or is about to begin anew. Until then a new link logs nobody in. */
  isChoosingRole = false;
  /** A role was asked for since the last refusal. The one that logs in is new then, also if that answer was lost. */
  #isNew = false;
  /** How long the next login may take. */
  #patience = ANSWER_MS;
  #userId = '';
  #configResolved = false;
  /** The sign of the last login. Another one needs another sign. */
  #usedSign: string | undefined;
  #tokenUse: TokenUse | undefined;
  readonly #refusal = new EarlyAlert();
  readonly #slowness = new EarlyAlert();
  #onNoRole: (() => void) | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.Login_C, this.onLogin_C);
    this.addSocketListener(Cmd.Reload_C, this.onReload_C);
    this.addSocketListener(Cmd.ServerTime_C, this.onServerTime_C);
    if (GameParams.platform === PlatformConst.PF_QQ) this.addSocketListener(Cmd.QQInfo_C, this.onQQInfo_C);
    this.addMessageListener(ModuleCommand.CONFIG_RESOLVE_END, this.onConfigResolveEnd);
  }

  /** The player is told that the account has no role, unless somebody wants to see to that. */
  startLogin(onNoRole?: () => void): void {
    this.#logInWithToken({ onToken: () => this.#logIn(onNoRole), onNone: isRefused => this.#startOver(isRefused) });
  }

  /** Has the server tell anew all that there is to know of the role. Until a token comes, the quick login has to do. */
  loginAnew(): void {
    this.#logInWithToken({ onToken: () => this.#logIn(), onNone: () => this.quickLogin() });
    timers.once(ANSWER_MS, this, this.#takeToken);
  }

  /** Sends a request that `Login_C` answers. */
  ask<Key extends number>(message: FieldsOf<Key>, cmd: Key): void {
    this.sendSocketMessage(message, cmd);
    Connection.getInstance().isLoggingIn = this.mayHaveRole = true;
    this.#isNew ||= cmd === Cmd.Create_S;
    this.#usedSign = GameParams.sign;
    ReportManager.getInstance().startLogin();
  }

  /** Takes up the session that a lost link has left. A server that does not answer counts as lost too. */
  quickLogin(): void {
    const { serverId, userName: account, extraData, sign } = credentials();
    this.sendSocketMessage({ serverId, account, extraData, sign }, Cmd.Reload_S);
    Connection.getInstance().isLoggingIn = true;
    timers.once(this.#patience, this, this.#abandonLink);
  }

  /** The link is another one: what was asked on the last one will not be answered. */
  forgetRequests(): void {
    Connection.getInstance().isLoggingIn = false;
    this.#tokenUse = undefined;
    TimerManager.clearTimeout(this.#timeOut, this);
    timers.clear(this);
    this.#slowness.close();
  }

  /** The role has left the game. The player may choose a server anew. */
  leaveServer(): void {
    this.forgetRequests();
    this.#refusal.close();
    this.loginVO = undefined;
    this.mayHaveRole = this.isChoosingRole = false;
  }

  /** Whether the anti-addiction rules let the player play now. */
  checkFcm(): boolean {
    log('fcm', `${GameParams.fcm}`);
    if (GameParams.fcm !== Fcm.MINOR) return true;
    const date = TimeUtil.getServerDate();
    log('fcm', `${date.getHours()}`);
    return DAYS_FOR_MINORS.includes(date.getDay()) && date.getHours() === HOUR_FOR_MINORS;
  }

  /** Tells why the game does not go on. Every way out of the alert runs the handler. */
  onFailTip(text: string, handler?: () => void, alert = this.#refusal): void {
    alert.show(text, { closeFunction: handler, twoButtons: false, showClose: false, layer: stage });
  }

  /** Offers to start anew, until the server answers after all. */
  tellSlowness(text: string): void {
    console.warn(text);
    this.onFailTip(text, leaveGame, this.#slowness);
  }

  private onLogin_C(message: Login_C): void {
    this.#patience = ANSWER_MS;
    this.forgetRequests();
    this.#refusal.close();
    const { userId } = message;
    const onNoRole = userId === NO_ROLE ? this.#onNoRole : undefined;
    this.#userId = userId;
    this.loginVO = this.#onNoRole = undefined;
    GameData.roleVO.isEnterScene = false;
    GlobalFlags.loginTime = getTimer();
    if (this.#isRoleGone(userId) && canStartAnew()) this.#endRun(userId);
    else if (onNoRole) onNoRole();
    else if (userId.startsWith('-') || userId === NO_ROLE) this.#refused(userId);
    else this.#accepted(message);
  }

  private onReload_C({ isSuccess }: Reload_C): void {
    // During a login questions wait. So what is lost and old as well is asked once.
    if (isSuccess) this.dispatch(ModuleCommand.CONTENTS_OLD);
    this.forgetRequests();
    if (isSuccess) {
      this.#patience = ANSWER_MS;
      GlobalFlags.isQuickLogin = true;
      if (Connection.getInstance().isRoleInDoubt) this.#awaitToken();
      this.dispatch(ModuleCommand.Quick_Login_Enter);
    } else {
      this.startLogin();
    }
  }

  private onServerTime_C({ time, openTime, openDay }: ServerTime_C): void {
    const { roleVO } = GameData;
    TimeUtil.setServerTime(Number(time));
    TimeUtil.setStartServerTime(openTime);
    const isNewDay = roleVO.serverDay > 0 && roleVO.serverDay !== openDay;
    if (isNewDay) roleVO.rmb = 0;
    roleVO.serverDay = openDay;
    TimeUtil.loginServerTime = Number(time);
    TimeUtil.loginBrowerTime = getTimer();
    this.dispatch(ModuleCommand.SERVER_TIME_CHANGE);
    if (!isNewDay) return;
    this.dispatch(ModuleCommand.NEW_DAY);
    this.dispatch(ModuleCommand.CONTENTS_OLD);
  }

  private onQQInfo_C(info: QQInfo_C): void {
    log('qq', JSON.stringify(info));
    const { roleVO } = GameData;
    if (GameParams.pf === PlatformConst.QQ_QZONE) {
      const { isYellowVip, isYellowHighVip, isYellowYearVip, yellowVipLevel } = info;
      Object.assign(roleVO, { isYellowVip, isYellowHighVip, isYellowYearVip, yellowVipLevel });
    } else if (GameParams.pf === PlatformConst.QQ_QQGAME) {
      const { isBlueVip, isBlueSuperVip: isBlueHighVip, isBlueYearVip, blueVipLevel } = info;
      Object.assign(roleVO, { isBlueVip, isBlueHighVip, isBlueYearVip, blueVipLevel });
    }
  }

  private onConfigResolveEnd(): void {
    this.#configResolved = true;
    this.onLoginSuccessful();
  }

  /** Features start once both the role and the tables are there. */
  private onLoginSuccessful(): void {
    if (!this.loginVO || !this.#configResolved) return;
    this.#takeRole(this.loginVO);
    LocalStorageUtil.init();
    console.log(`登录成功--${TimeUtil.getClientTime()}`);
    if (GlobalFlags.reconnectNum || GlobalFlags.changeServer) this.#leaveScene();
    GuideManager.getInstance().finishGuide = this.loginVO.finishGuideIds;
    this.dispatch(ModuleCommand.LOGIN_SUCCESS);
  }

  #logIn(onNoRole?: () => void): void {
    this.#onNoRole = onNoRole;
    this.ask(credentials(), Cmd.Login_S);
    TimerManager.setTimeout(this.#timeOut, this, this.#patience, null, true);
    console.log(`开始登陆--》${TimeUtil.getClientTime()}`);
  }

  /** Whether the role that has played in this run is no longer the account's. On another server it never was. */
  #isRoleGone(userId: string): boolean {
    const { userId: last } = GameParams;
    return !!last && userId !== last && !userId.startsWith('-') && !GlobalFlags.changeServer;
  }

  /**
   * Another role begins with a fresh page: nothing that the game remembers of the last one is its business. Whose role only
   * bears another id, since servers were merged, shall not think that it is lost.
   */
  #endRun(userId: string): void {
    endSession();
    this.isChoosingRole = true;
    this.onFailTip(`您的角色已${userId === NO_ROLE ? '不存在' : '变更'}，请重新进入游戏`, beginAnew);
  }

  /** The server tells anew all that there is to know of the role, and nothing that it has no longer. */
  #accepted(message: Login_C): void {
    const { userId, simpleVO, mainServerId: mianServerId } = message;
    GameData.roleVO.renew();
    Connection.getInstance().endDoubt();
    if (userId !== GameParams.userId) Connection.getInstance().forgetRole();
    if (!this.#isNew) GameParams.isCreate = 0;
    Object.assign(GameParams, { userId, mianServerId, level: simpleVO?.level ?? 0 });
    this.loginVO = message;
    this.onLoginSuccessful();
  }

  #takeRole({ userId, simpleVO = CommandMap.newProtoObject('UserSimpleVO') }: Login_C): void {
    const { roleVO } = GameData;
    roleVO.setUUID(userId, LiveThingType.PLAYERTYPE);
    roleVO.updateUserSimpleVO(simpleVO);
    roleVO.gkId = simpleVO.xChapter;
    GameData.roleUUID = roleVO.UUID;
    GameData.chapter = simpleVO.chapter || 1;
    GameData.myJobs[0] = roleVO.job;
    if (roleVO.clothId > 0) return;
    this.onFailTip(
      `登录返回数据异常：useId=${HtmlUtil.escape(userId)},但是LogoVO的clothesId为${simpleVO.logo?.clothesId}`,
    );
  }

  #leaveScene(): void {
    endSession();
    log('socket', `重连后登陆成功${TimeUtil.getClientTime()}`);
    GlobalFlags.isQuickLogin = false;
  }

  #refused(userId: string): void {
    console.warn(`登录失败--${TimeUtil.getClientTime()} ${userId}`);
    endSession();
    this.#isNew = false;
    const reason = isForMinors(userId) ? reasonForMinors(this.checkFcm()) : REFUSALS[userId];
    if (reason) this.onFailTip(`<p align='center'>${reason}</p>`, () => this.#reconnectToServer());
    else this.#chooseRoleAgain(userId);
  }

  #chooseRoleAgain(userId: string): void {
    const isNew = GameParams.isCreate > 0;
    if (isNew && userId !== '-1') GameGlobal.writeLog(userId === '-2' ? 202 : 204);
    const other = isNew ? '创角失败' : `登录返回userId:${HtmlUtil.escape(userId)},账号不存在`;
    const text = ROLE_REFUSALS[userId] ?? other;
    if (GameGlobal.onRebackCreatePage) {
      this.isChoosingRole = true;
      GameGlobal.loadBar?.hide(false);
      GameGlobal.onRebackCreatePage(text);
    } else {
      this.onFailTip(text);
    }
  }

  #reconnectToServer(): void {
    leaveGame();
    const { realName } = deployment.pages;
    if (isForMinors(this.#userId) && realName && GameParams.isPlatform(PlatformConst.PF_KELVRIN)) {
      PageUtil.callWindowOpen(realName);
    }
  }

  /** Each login takes a new one. */
  #logInWithToken(use: TokenUse): void {
    if (GameParams.sign === this.#usedSign) {
      Connection.getInstance().isLoggingIn = true;
      this.#renewToken(use);
    } else {
      use.onToken();
    }
  }

  /** The quick login has left the role in doubt: it logs in anew, over another link, as soon as a token comes. */
  #awaitToken(losses = 1): void {
    const ask = () =>
      this.#renewToken({ onToken: () => this.#abandonLink(), onNone: () => this.#awaitToken(losses + 1) });
    timers.once(pauseAfter(losses), this, ask);
  }

  #renewToken(use: TokenUse): void {
    this.#tokenUse = use;
    const take = (text?: string) => this.#tokenUse === use && this.#takeToken(text);
    LoginServer.refreshToken({ onReply: take, onFail: take });
  }

  /** Should the link be lost meanwhile, the next one asks again. */
  #takeToken(text = ''): void {
    const use = this.#tokenUse;
    if (!use || !Connection.getInstance().connected) return;
    this.forgetRequests();
    const reply = readToken(text);
    if (!reply) {
      use.onNone(!!text);
      return;
    }
    GameParams.time = Number(reply.time) || 0;
    GameParams.sign = reply.sign || GameParams.sign;
    GameParams.args = reply.args ?? GameParams.args;
    use.onToken();
  }

  /**
   * Without a token only a new start helps. Where that cannot bring one, all of this begins again: without a network, and
   * in a mini-game, which would just close, until the login server is heard.
   */
  #startOver(isRefused: boolean): void {
    const isCutOff = GameGlobal.onMiniGame ? !isRefused : globalThis.navigator?.onLine === false;
    if (isCutOff) timers.once(ANSWER_MS, this, this.#abandonLink);
    else leaveGame();
  }

  /** Who was only cut off waits for no button: a link that has fallen silent again is opened anew, as after a quick login. */
  #timeOut(): void {
    if (Connection.getInstance().isRoleInDoubt) this.#abandonLink();
    else this.tellSlowness('登录超时，服务器或网络异常,请尝试刷新游戏');
  }

  #abandonLink(): void {
    this.#patience = Math.min(this.#patience * 2, LONGEST_MS);
    Connection.getInstance().close();
    this.dispatch(ModuleCommand.SOCKET_RECONNECT);
  }
}
