import { SoundPlayer } from '#core/resources/SoundPlayer';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { browser, stage } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Follows whether the player sees the game. While he does not, nothing fights; when he returns, the link is looked at. */
export class StageVisibility {
  /** A mini-game tells of itself from the start on. */
  followMiniGame(): void {
    if (!GameGlobal.onMiniGame) return;
    const { swan } = GameGlobal;
    swan?.onHide?.(() => this.onStageVisible(false));
    swan?.onShow?.(options => this.#returned(options));
    swan?.onAudioInterruptionEnd?.(() => SoundPlayer.resumeMusic());
  }

  followPage(): void {
    stage.on('visibility', this, this.onStageVisible);
    globalThis.window?.addEventListener('focus', () => this.onStageVisible(true));
    if (browser.ios) globalThis.window?.addEventListener('pageshow', () => this.onStageVisible(true));
  }

  onStageVisible(visible: boolean): void {
    GlobalFlags.stageVisible = visible;
    if (GameParams.onMobile || browser.mobile) stage.rendering = visible;
    if (visible) {
      FrameManager.getInstance().stopOuterFrame();
      DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT, 1);
      stage.off('click', this, this.#clicked);
    } else {
      FrameManager.getInstance().startOuterFrame();
      stage.on('click', this, this.#clicked);
    }
    DispatchManager.dispatchEvent(ModuleCommand.TURN_FIGHT_CHANGE);
  }

  /** Who clicks on the game sees it, whatever the page has told. */
  #clicked(): void {
    if (GlobalFlags.stageVisible) stage.off('click', this, this.#clicked);
    else this.onStageVisible(true);
  }

  #returned(options?: object): void {
    this.onStageVisible(true);
    SoundPlayer.resumeMusic();
    Object.assign(globalThis, { miniLaunchOptions: options });
    console.log(`${JSON.stringify(options)}重新进入游戏`);
    DispatchManager.dispatchEventN(ModuleCommand.LAUNCH_OPTIONS_CHANGE, options);
  }
}
