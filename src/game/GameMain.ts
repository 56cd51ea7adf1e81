/*
 * Sets up the engine, the layers and the services, then opens the link and starts loading. Two
 * paths lead from there to #createMain: onLoginSuccess, and the callback given to LoadPhases. Each
 * calls it when done, and the call that finds both isGameLogined and isLoaded set makes the
 * features and shows the scene. Until then this class listens for the link and the login itself.
 */
import { DebugAlert } from '#core/DebugAlert';
import { SocketEvent } from '#core/net/SocketEvent';
import { ResPath } from '#core/resources/ResPath';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { startGameData } from '#data/startGameData';
import { frames, stage, textDefaults } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { logToChannel } from '#launch/reporters';
import { ConnectionModule } from '#modules/connection/ConnectionModule';
import { CreateRoleModule } from '#modules/connection/CreateRoleModule';
import { LoginModule } from '#modules/connection/LoginModule';
import { GuideConfig } from '#modules/guide/GuideConfig';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { ReportManager } from '#modules/report/ReportManager';
import { preloadGround } from '#modules/scene/ground';
import { SceneModule } from '#modules/scene/SceneModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DebugModule } from '#tools/console/DebugModule';
import { CursorManager } from '#ui/controls/CursorManager';
import { GestureManager } from '#ui/controls/GestureManager';
import { FlyItemLayer } from '#ui/effects/FlyItemLayer';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { FloatNoticeManager } from '#ui/messages/FloatNoticeManager';
import { publishGlobals, registerGameClasses } from './ClassRegistrations';
import { freeBands } from './freeBands';
import { LoadPhases } from './LoadPhases';
import { makeModules } from './ModuleList';
import { StageVisibility } from './StageVisibility';

const { CONNECT } = SocketEvent;
const { LOGIN_SUCCESS } = ModuleCommand;

/**
 * The game, from the login page to the main screen. Making one starts it.
 *
 * Loading and the login go on side by side. When both have ended, whichever is last, the features and the main screen
 * are made, once.
 */
export class GameMain {
  /**
   * Cleared at each new link, so a link lost while loading has to log in again before the main
   * screen can be made.
   */
  isGameLogined = false;
  mainCreated = false;
  readonly #phases = new LoadPhases(() => this.#createMain());
  readonly #visibility = new StageVisibility();

  /**
   * The order matters. #startServices adapts the addresses in ResPath before #phases.start() reads
   * them, and the layers stand before anything is shown on them.
   */
  constructor() {
    this.#setUp();
    this.#createLayers();
    this.#startServices();
    this.#connect();
    this.#phases.start();
    this.#visibility.followMiniGame();
  }

  #setUp(): void {
    startGameData();
    if (!inAppShell()) globalThis.window?.focus();
    GameParams.conch = true;
    FloatNoticeManager.init();
    GameGlobal.onRecreateRole = () => this.#recreateRole();
    const { font, fontSize } = GameParams;
    // An empty font name or a size of 0 also gives way to the defaults, because of ||.
    Object.assign(textDefaults, { font: font || 'SimHei', size: fontSize || 23, color: '#2d3f48' });
    frames.paced = true;
    GlobalFlags.isWXTrial = Boolean(globalThis.isWXTrial);
    GlobalFlags.isIOS = GameParams.onIOS;
    if (GameParams.hideCharge) GlobalFlags.wxiosHide = true;
  }

  #createLayers(): void {
    LayerManager.createLayers({ flyItem: new FlyItemLayer() });
    stage.on('resize', this, this.#fitBands);
    // The event tells of changes only, so the size the stage has now is fitted by hand.
    this.#fitBands();
    // Alerts lie straight on the stage while the game starts. #createMain moves them to the top
    // layer.
    Alert.parentLayer = stage;
  }

  #fitBands(): void {
    // Exactly twice the width does not count: at a width of 720, a height of 1440 gives false and
    // 1441 gives true.
    GameParams.isHW2B = stage.height > 2 * stage.width;
    LayerManager.setBands(freeBands(stage.height));
  }

  #startServices(): void {
    FrameManager.getInstance().startFrameLoop();
    DebugAlert.init(stage);
    TweenMin.init();
    void TimerManager.instance;
    GestureManager.getInstance();
    registerGameClasses();
    publishGlobals();
    ResPath.changeUrlByPlatform();
    // Some hosts have no addEventListener, hence the optional call.
    globalThis.addEventListener?.('beforeunload', () => ReportManager.getInstance().onExitGame());
  }

  #connect(): void {
    LoginModule.getInstance();
    // Both listeners are added before startConnect(), so that no answer can come too early to be
    // heard.
    DispatchManager.addEventListener(CONNECT, this.onConnected, this);
    DispatchManager.addEventListener(LOGIN_SUCCESS, this.onLoginSuccess, this);
    ConnectionModule.getInstance().startConnect();
    DebugModule.getInstance().init2();
    this.#record(21);
  }

  /** The link stands, and the protocol is there. */
  private onConnected(): void {
    this.isGameLogined = false;
    // Accounts with isCreate make a role instead of logging in. Their way also ends in
    // onLoginSuccess, which sets the flag that #createMain needs.
    if (!GameParams.isCreate) {
      LoginModule.getInstance().startLogin();
      return;
    }
    CreateRoleModule.getInstance().onCreateRole();
    GlobalFlags.createEffectEnd = false;
    this.#record(25);
  }

  private onLoginSuccess(): void {
    this.isGameLogined = true;
    // This comes before #createMain and does not wait for the tables, so the ground is asked for
    // ahead of the shared atlases.
    preloadGround();
    if (GameParams.isCreate) GameGlobal.loadBar?.show();
    this.#createMain();
  }

  /** The player has chosen another role after the first was refused. */
  #recreateRole(): void {
    if (GlobalFlags.changeServer) {
      GameGlobal.onReLogin?.();
      return;
    }
    CreateRoleModule.getInstance().onCreateRole();
    GameGlobal.writeLog(31);
  }

  /** From now on the features look after the link and the login. */
  #createMain(): void {
    // If the login is first, its call stops here because isLoaded is false, and the later call
    // from LoadPhases goes through. In the other order it is the login's call that does.
    if (this.mainCreated || !this.isGameLogined || !this.#phases.isLoaded) return;
    // Set before the work starts, so that a call arriving while the modules are made turns back at
    // the check above.
    this.mainCreated = true;
    CursorManager.init();
    makeModules();
    GuideConfig.getInstance().initXML();
    Alert.parentLayer = LayerManager.top;
    DispatchManager.removeEventListener(CONNECT, this.onConnected, this);
    DispatchManager.removeEventListener(LOGIN_SUCCESS, this.onLoginSuccess, this);
    this.#visibility.followPage();
    // The modules have been made by now, so they can hear the events that the scene sends.
    SceneModule.getInstance().onStartUpScene(MainUIModule.getInstance().preparations);
    this.#record(22);
    logToChannel('211001::GAME_CLIENT_INIT_END', '游戏资源包加载进度条结束');
  }

  /** The start is recorded step by step for new accounts. */
  #record(step: number): void {
    if (GameParams.isCreate) GameGlobal.writeLog(step);
  }
}
