import { catalogText, log, notice1 } from '#core/globals';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { SocketEvent } from '#core/net/SocketEvent';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { GuideManager } from '#modules/guide/GuideManager';
import { GuideView } from '#modules/guide/view/GuideView';
import { ReportManager } from '#modules/report/ReportManager';
import type { Exception_C, OfflineEvent } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { CreateRoleModule } from './CreateRoleModule';
import { endSession } from './endSession';
import { Heartbeat } from './Heartbeat';
import { LinkAlert } from './LinkAlert';
import { LoginModule } from './LoginModule';
import { ProtocolLoader } from './ProtocolLoader';
import { Reconnect } from './Reconnect';

declare global {
  /** The host page ends the game and says why. */
  var onGameLogout: ((text: string) => void) | undefined;
}

const RECONNECT_MS = 3000;
/** The link is lost when so many replies in a row have not come. */
const MISSES_OF_A_LOST_LINK = 2;
/** The name of the log channel. */
const LEAD_ROLE_ATTACKS = 2870;

/** Why the server puts a player out, by type: a text or the number of one. */
const OFFLINE_REASONS: Readonly<Record<number, number | string>> = {
  1: 2497,
  2: 2499,
  3: 2498,
  4: '您未注册防沉迷信息被踢下线',
  5: '您已注册防沉迷信息未通过被踢下线',
};
const OTHER_REASON = 2501;

/** Keeps the link to the game server: opens it, notices when it is lost, opens it anew and has the role log in. */
export class ConnectionModule extends BaseModule {
  /** A lost link is opened anew. Not so once the player was put out. */
  needReconnect = true;
  /** The link is believed to be alive. */
  isConnected = false;

  readonly #alert = new LinkAlert();
  readonly #attempt = new Reconnect(() => this.checkReconnect());
  readonly #heartbeat = new Heartbeat({ onReply: () => this.#onReply(), onMiss: missed => this.#onMiss(missed) });
  readonly #protocol = new ProtocolLoader(() => this.#makeReady());
  /** The player is back on the login page to choose another server. */
  #isChoosingServer = false;
  /** The first heartbeat since the role's entrance. Once it is answered, all has come that the server tells only then. */
  #firstBeat = Number.POSITIVE_INFINITY;

  protected override initListeners(): void {
    this.addSocketListener(SocketEvent.CONNECT, this.onConnectSuccess);
    this.addSocketListener(SocketEvent.CLOSE, this.onConnectClose);
    this.addSocketListener(SocketEvent.IO_ERROR, this.onIoError);
    this.addSocketListener(Cmd.Exception_C, this.onException_C);
    this.addSocketListener(Cmd.OfflineEvent, this.onOfflineEvent);
    this.addSocketListener(Cmd.Idle_C, this.#heartbeat.onIdle_C, this.#heartbeat);
    this.addMessageListener(ModuleCommand.SOCKET_RECONNECT, this.checkReconnect);
    this.addMessageListener(ModuleCommand.OFF_LINE_EVENT, this.onForcedOffline);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#attempt.hideCircle, this.#attempt);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.onLoginSuccess);
    this.addMessageListener(ModuleCommand.Quick_Login_Enter, this.onQuickLogin);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.onEnterScene);
    globalThis.onGameLogout = text => this.onGameLogout(text);
  }

  startConnect(): void {
    this.#attempt.open();
  }

  /** Opens the link anew if it is lost. Nobody misses it while the stage is hidden. */
  checkReconnect(force = 0): void {
    if (this.isConnected && Connection.getInstance().connected) {
      // The player may be back on a device that has slept, its steady clock too.
      if (this.#heartbeat.isOn) this.#heartbeat.askTime();
      return;
    }
    if (!GlobalFlags.stageVisible || this.#isChoosingServer) return;
    log('socket', 'connected=false; start reconnect');
    // What still waits may put the player out.
    Connection.getInstance().hearOut();
    this.#heartbeat.stop();
    if (this.needReconnect) this.#attempt.openAnew(force > 0);
    else this.#showLost();
  }

  /** Ends the game. The player reads why and can only leave. */
  onGameLogout(text: string): void {
    this.#putOut();
    this.#alert.showLast(text, () => {
      this.#heartbeat.stop();
      ReportManager.getInstance().onLogout();
    });
  }

  /** Leaves the server, so that the player can choose another one on the login page. */
  onLogout(): void {
    this.needReconnect = false;
    this.#isChoosingServer = true;
    endSession();
    this.#attempt.replaceConnection();
    LoginModule.getInstance().leaveServer();
    this.#lose();
    GameGlobal.writeLog(44);
    GameGlobal.onReLogin = () => this.onReLogin();
  }

  /** The player has chosen a server, or another role for it after the first was refused. */
  onReLogin(): void {
    GlobalFlags.changeServer = true;
    this.#isChoosingServer = false;
    this.needReconnect = true;
    LoginModule.getInstance().isChoosingRole = false;
    this.#alert.close();
    this.#attempt.replaceConnection();
    this.startConnect();
    GameGlobal.loadBar?.hide(true);
  }

  private startHeadBeat(): void {
    this.#heartbeat.start();
    this.needReconnect = true;
  }

  private onQuickLogin(): void {
    this.#attempt.hideCircle();
    // The device may have slept: what is asked for now is shown by the server's time.
    this.#heartbeat.askTime();
    this.#resume();
  }

  private onLoginSuccess(): void {
    this.#firstBeat = Number.POSITIVE_INFINITY;
    this.#resume();
    CreateRoleModule.getInstance().dispose();
    GlobalFlags.changeServer = false;
  }

  private onEnterScene(): void {
    this.#firstBeat = GameParams.debugMode ? 0 : this.#heartbeat.sent + 1;
    this.#heartbeat.beat();
  }

  private onConnectSuccess(): void {
    log('socket', `连接成功 耗时：${TimeUtil.getTime7(this.#attempt.age)}`);
    this.#attempt.end();
    this.#heartbeat.reset();
    this.#alert.close();
    FrameManager.getInstance().startFrameLoop();
    this.#attempt.hideCircle();
    this.isConnected = true;
    this.dispatch(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    this.#protocol.start();
    this.#makeReady();
  }

  /** The game's own timers rest until the link is back. */
  private onConnectClose(): void {
    this.#lose();
    FrameManager.getInstance().stopFrameLoop();
    if (GameParams.isCreate) GameGlobal.writeLog(42);
    log('socket', `收到socket关闭连接${TimeUtil.getClientTime()}`);
    if (this.#alert.isShown) return;
    if (this.needReconnect) timers.once(RECONNECT_MS, this, this.checkReconnect);
    else this.#showLost();
  }

  private onIoError(): void {
    this.isConnected = false;
    console.log(`收到socket连接出错${TimeUtil.getClientTime()}`);
    if (!this.needReconnect) this.#showLost();
  }

  /** The server refuses what was asked of it. The player reads why, unless the request has reckoned with that. */
  private onException_C({ code, message }: Exception_C): void {
    const line = `Server Exception-${code}:${message}`;
    console.log(line);
    if (!Connection.getInstance().isAwaited) notice1(message);
    log('Server Exception', line);
    if (message.includes('CD')) log(catalogText(LEAD_ROLE_ATTACKS), line);
  }

  /** The server puts the player out. */
  private onOfflineEvent({ type }: OfflineEvent): void {
    const reason = OFFLINE_REASONS[type] ?? OTHER_REASON;
    console.log(`${type} ${reason}`);
    this.onGameLogout(typeof reason === 'number' ? catalogText(reason) : reason);
  }

  private onForcedOffline(): void {
    this.#putOut();
  }

  #makeReady(): void {
    const connection = Connection.getInstance();
    const { library } = this.#protocol;
    if (!library || !connection.connected || connection.isReady) return;
    CommandMap.init(library);
    connection.protoRoot = library;
    connection.isReady = true;
    const login = LoginModule.getInstance();
    login.forgetRequests();
    if (login.isChoosingRole) return;
    this.dispatch(SocketEvent.CONNECT);
    this.#logIn();
  }

  /** Until the main screen stands, the game main answers `CONNECT` with the login. */
  #logIn(): void {
    const login = LoginModule.getInstance();
    const { changeServer, reconnectNum } = GlobalFlags;
    if (Connection.getInstance().isLoggingIn || !(changeServer || reconnectNum)) return;
    this.#attempt.showCircle();
    if (!login.loginVO && GameParams.isCreate) CreateRoleModule.getInstance().onCreateRole();
    else if (!login.loginVO || this.#heartbeat.answered < this.#firstBeat) login.startLogin();
    else if (Connection.getInstance().isRoleInDoubt) login.loginAnew();
    else login.quickLogin();
  }

  /** After a full login this comes before the entrance, at which the server tells of the settings that it has. */
  #resume(): void {
    this.startHeadBeat();
    this.#warn();
    Connection.getInstance().askAgain();
  }

  /** What the player has asked for may have been granted: a second tap would pay again. */
  #warn(): void {
    if (!Connection.getInstance().takeWarning()) return;
    this.dispatch(ModuleCommand.CLOSE_USE_PANEL);
    notice1('网络曾中断，请先查看背包，以免重复操作');
  }

  #onReply(): void {
    // A last one may still come when the link was closed from here.
    if (!Connection.getInstance().connected) return;
    this.isConnected = true;
    GuideManager.getInstance().pointAgain();
    if (!this.#alert.isShown) return;
    this.#alert.close();
    this.startHeadBeat();
  }

  #onMiss(missed: number): void {
    if (GameParams.debug > 1) return;
    GameGlobal.writeLog(43);
    GuideView.close();
    if (this.#alert.isShown) return;
    if (!this.needReconnect) this.#showLost(997);
    else if (missed < MISSES_OF_A_LOST_LINK) this.#heartbeat.beat();
    else {
      this.isConnected = false;
      this.checkReconnect();
    }
  }

  #lose(): void {
    this.isConnected = false;
    timers.clear(this, this.checkReconnect);
    this.#attempt.end();
    this.#heartbeat.stop();
  }

  /** Nothing reconnects from now on. */
  #putOut(): void {
    this.needReconnect = false;
    // Before the link is closed: windows tell the server that they close.
    endSession();
    this.#lose();
    LoginModule.getInstance().leaveServer();
    Connection.getInstance().close();
  }

  #showLost(textId = GameGlobal.onMiniGame ? 996 : 1725): void {
    GuideView.close();
    this.#alert.showLost(catalogText(textId));
  }
}
