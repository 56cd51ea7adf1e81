import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { clock, DOUBLE_TAP_MS, type Handler, LostFiles } from '#engine';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import type { MiniVideoAd } from '#launch/MiniPlatform';
import { ReportManager } from '#modules/report/ReportManager';
import type { AD_END_C, AD_Start_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ADType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Alert } from '#ui/messages/Alert';
import { BaseModule } from '../base/BaseModule';

declare global {
  /** The app shell tells how its ad ended: with 1 it was watched to the end. */
  var lookADComplete: ((result: number | string) => void) | undefined;
}

const SIMULATED_SECONDS = 5;
const COUNTDOWN = 'ad';

/** What the ads are called in reports. */
const adName: Readonly<Record<number, string>> = {
  [ADType.FABAO_CALL]: '神兵召唤广告',
  [ADType.DONGTIAN_REF]: '家园刷新法宝',
  [ADType.LEGION_TASK]: '帮派任务广告',
  [ADType.MI_FA]: '武技推演广告',
  [ADType.PET_CALL_REF]: '侠客结识刷新',
  [ADType.STONE_SPEED_UP]: '藏兵阁升级加速',
  [ADType.DAILY_ONLINE]: '每日在线奖励',
  [ADType.AD_LEGION_FIGHT]: '帮派乱斗礼包',
  [ADType.AD_ASSEMBLE]: '英豪集结礼包',
};

const simulatedText = (seconds: number) => `这是模拟广告，${seconds}秒后结束`;

/** Plays the video ads for which features give small rewards. Only the last one that was asked for counts. */
export class AdModule extends BaseModule {
  #type = 0;
  #askedAt = 0;
  #endHandler: Handler | undefined;
  /** The server has allowed the ad, and it has not ended yet. */
  #isPlaying = false;
  #alert: Alert | undefined;
  #video: MiniVideoAd | undefined;
  readonly #lost = new LostFiles(() => this.#loadVideo());

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.PLAY_AD, this.onPlayAd);
    this.addSocketListener(Cmd.AD_Start_C, this.onAD_Start_C);
    this.addSocketListener(Cmd.AD_END_C, this.onAD_END_C);
    globalThis.lookADComplete = result => {
      if (`${result}` === '1') this.#end();
    };
  }

  /** Gets the video of a mini-game ready, so that it starts without a wait. */
  preloadRewardedAd(): void {
    if (!this.#video && this.#makeVideo()) this.#loadVideo();
  }

  private onPlayAd(type: number, endHandler?: Handler): void {
    const isSecondTap = clock.steady() - this.#askedAt < DOUBLE_TAP_MS;
    const isUncounted = Connection.getInstance().isWaitingOn(Cmd.AD_END_S);
    if (type === this.#type && (isSecondTap || isUncounted)) return;
    this.#askedAt = clock.steady();
    this.#type = type;
    this.#endHandler = endHandler;
    this.sendOnceEach({ type }, Cmd.AD_Start_S, Cmd.AD_Start_C);
  }

  private onAD_Start_C({ type, isLook }: AD_Start_C): void {
    if (!isLook) {
      notice1('当前广告次数已达上限');
      return;
    }
    if (type !== this.#type) return;
    this.#isPlaying = true;
    const { monthPrivilege, godPrivilege } = GameData.roleVO;
    if (monthPrivilege || godPrivilege) this.#end();
    else if (inAppShell()) globalThis.callAppMethod?.('lookAD', '0', '1');
    else if (GameGlobal.swan) this.#showVideo();
    else this.#simulate();
  }

  /** The server has counted the ad. */
  private onAD_END_C({ type }: AD_END_C): void {
    if (type !== this.#type) return;
    const handler = this.#endHandler;
    this.#endHandler = undefined;
    handler?.run();
  }

  #end(): void {
    if (!this.#isPlaying) return;
    this.#isPlaying = false;
    Alert.recycleObj(this.#alert);
    this.#alert = undefined;
    // An ad lasts long enough for a phone to cut the link.
    this.askFor({ type: this.#type }, Cmd.AD_END_S);
  }

  /** The player did not watch it to the end. */
  #cancel(): void {
    this.#isPlaying = false;
    TimerManager.stopCoundDown(COUNTDOWN);
    this.#alert = undefined;
  }

  #simulate(): void {
    if (this.#alert) return;
    const options = { titleSkin: '模拟广告', caller: this, closeFunction: this.#cancel, isModal: true };
    this.#alert = Alert.show(simulatedText(SIMULATED_SECONDS), options);
    TimerManager.startCountDown(COUNTDOWN, SIMULATED_SECONDS, this, this.#countDown, this.#end);
  }

  #countDown(seconds: number): void {
    if (this.#alert) this.#alert.txtContent.text = simulatedText(seconds);
  }

  #makeVideo(): MiniVideoAd | undefined {
    const video = GameGlobal.swan?.createRewardedVideoAd?.({ adUnitId: deployment.adUnitId });
    video?.onError(() => this.#videoFailed());
    video?.onClose(result => this.#videoClosed(result?.isEnded ?? true));
    this.#video = video;
    return video;
  }

  /** Not while one plays: it would end without its reward if this one were lost. */
  #loadVideo(): void {
    if (!this.#isPlaying) this.#video?.load().catch(() => this.#videoFailed());
  }

  #showVideo(): void {
    const video = this.#video ?? this.#makeVideo();
    video?.show().catch(() => this.#videoFailed());
    this.#report('ad_show');
  }

  /** Platforms neither load nor show a lost video again by themselves. Who waits for it has it loaded at once. */
  #videoFailed(): void {
    console.warn('激励视频 广告显示失败');
    if (!this.#isPlaying) {
      this.#lost.add(deployment.adUnitId);
      return;
    }
    notice1('广告准备中，请稍后再试');
    this.#cancel();
    this.#loadVideo();
  }

  #videoClosed(isEnded: boolean): void {
    if (!isEnded) {
      this.#cancel();
      return;
    }
    this.#end();
    this.#report('ad_succeed');
  }

  #report(event: string): void {
    ReportManager.event(event, { ad_positon: adName[this.#type] ?? '' });
  }
}
