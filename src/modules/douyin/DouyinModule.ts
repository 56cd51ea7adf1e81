import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { DYFollowUpMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { DouyinConfig } from './DouyinConfig';
import { NavigateToScenePanel } from './view/NavigateToScenePanel';

const CLAIMED = 1;

/** A reward, once, for starting the game from the platform's sidebar. */
export class DouyinModule extends BaseModule<NavigateToScenePanel> {
  mainMesg: DYFollowUpMain_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.DYFollowUpGet_C, this.onDYFollowUpGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/DYFollowUp.proto', 'res/ui/navigateToScene.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_DOU_YIN_FOLLOW_UP, FunctionUIConst.UI_DOU_YIN_FOLLOW_UP);
  }

  protected override onActive(): void {
    this.moduleUI ??= new NavigateToScenePanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DYFollowUpMain_C, this.onDYFollowUpMain_C);
    this.addMessageListener(ModuleCommand.LAUNCH_OPTIONS_CHANGE, this.#showState);
    this.keepFresh(this.onDYFollowUpMain_S);
  }

  /** Developers have no sidebar. */
  get canGetReward(): boolean {
    return (GameParams.debug > 0 && !GameGlobal.onTTMini) || globalThis.miniLaunchOptions?.location === 'sidebar_card';
  }

  onDYFollowUpMain_S(): void {
    this.askFor({}, Cmd.DYFollowUpMain_S);
  }

  claimOrNavigate(): void {
    if (this.canGetReward) this.sendOnce({}, Cmd.DYFollowUpGet_S, Cmd.DYFollowUpGet_C);
    else GameGlobal.swan?.navigateToScene?.({ scene: 'sidebar', success: console.log, fail: console.warn });
  }

  private onDYFollowUpMain_C(state: DYFollowUpMain_C): void {
    this.mainMesg = state;
    this.#showState();
  }

  private onDYFollowUpGet_C(): void {
    this.onDYFollowUpMain_C({ state: CLAIMED });
    showRewards(DouyinConfig.getInstance().rew);
  }

  #showState(): void {
    if (this.mainMesg) this.moduleUI?.showState(this.mainMesg.state === CLAIMED, this.canGetReward);
  }
}
