import { notice1 } from '#core/globals';
import { wqResManager } from '#core/resources/wqResManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { Retry } from '#launch/Retry';
import { ModuleMessages } from '#modules/base/ModuleMessages';
import { BuffModule } from '#modules/buff/BuffModule';
import { LoginModule } from '#modules/connection/LoginModule';
import { ReportManager } from '#modules/report/ReportManager';
import { AdModule } from '#modules/video/AdModule';
import type { EnterScene_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { RechargeConfig } from '../recharge/RechargeConfig';
import { takeEntrance } from './takeEntrance';

const ANSWER_MS = 15_000;
const BUFFS_MS = 2000;
const AD_MS = 20_000;
const ENTERED_STEP = 1025;

/** Asks the server to let the role into the scene, and starts the game on its answer. */
export class Entrance extends ModuleMessages {
  /** Work that the first answer would bring otherwise. Each piece gets a frame; the request goes with the last. */
  preparations: (() => void)[] = [];
  #retry?: Retry;
  /** The new role that has been reported. When it comes back, it is one that was there before. */
  #reportedRole: string | undefined;

  /** @param afterwards runs one frame after each entrance */
  constructor(private readonly afterwards: (message: EnterScene_C) => void) {
    super();
    this.addSocketListener(Cmd.EnterScene_C, this.onNetEnterScene);
  }

  /** The map is there. Only after a login does the role have to enter. */
  onEnterScene(): void {
    if (this.preparations.length) timers.frameOnce(1, this, this.#prepare);
    else this.#ask();
  }

  onNetEnterScene(message: EnterScene_C): void {
    if (message.userId !== GameData.roleUUID) return;
    timers.clear(this, this.#offerAnotherTry);
    if (this.#retry) GameGlobal.hideAlert(this.#retry);
    takeEntrance(message);
    RechargeConfig.rechargeRatio = message.rechargeRatio;
    if (message.rechargeRatio <= 0) Alert.show('充值比例不能为空');
    if (GameData.roleVO.hp <= 0) {
      GameData.leadRole?.onDead();
      notice1('登录进入场景血量为0');
    }
    GlobalFlags.canStopAll = true;
    this.dispatch(ModuleCommand.Login_Enter_Scene);
    if (GlobalFlags.reconnectNum > 0) LayerManager.removeAllWindowLayerHandler();
    timers.frameOnce(1, this, () => this.afterwards(message));
    const buffs = BuffModule.getInstance();
    TimerManager.setTimeout(buffs.initClientBuff, buffs, BUFFS_MS);
    if (GameGlobal.onMiniGame) this.#startMiniGame();
    this.#report();
  }

  /** Not so once its login has been refused, as happens when the link comes back. */
  get #mustEnter(): boolean {
    return !GameData.roleVO.isEnterScene && !!LoginModule.getInstance().loginVO;
  }

  #ask(tries = 0): void {
    if (!this.#mustEnter) return;
    this.sendSocketMessage({ mapId: GameData.roleVO.mapId }, Cmd.EnterScene_S);
    timers.once(ANSWER_MS, this, this.#offerAnotherTry, [tries]);
  }

  #prepare(): void {
    const work = this.preparations.shift();
    this.onEnterScene();
    work?.();
  }

  #offerAnotherTry(tries: number): void {
    if (!this.#mustEnter) return;
    this.#retry = new Retry(() => this.#ask(tries + 1), tries);
    GameGlobal.showAlert('进入场景超时，请检查网络后重试', this.#retry);
  }

  #startMiniGame(): void {
    const ads = AdModule.getInstance();
    wqResManager.instance.initMiniGameLoader();
    TimerManager.setTimeout(ads.preloadRewardedAd, ads, AD_MS);
  }

  #report(): void {
    const reports = ReportManager.getInstance();
    reports.onEnterGame();
    if (GameParams.isCreate && this.#reportedRole !== GameData.roleUUID) {
      this.#reportedRole = GameData.roleUUID;
      reports.onReportCreateRole();
      GameGlobal.writeLog(ENTERED_STEP);
    } else {
      reports.onReportLogin();
    }
  }
}
