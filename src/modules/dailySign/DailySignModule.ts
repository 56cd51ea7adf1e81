import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { Reward_C, Sign_C, SignMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { DailySignPanel } from './view/DailySignPanel';

/** Seven sign-ins, one for each day on which the player has come. Those that he owes he can make up. */
export class DailySignModule extends BaseModule<DailySignPanel> {
  #state: SignMain_C | undefined;
  /** Sign-ins that wait for their answer. One that comes twice looks just like the next day's. */
  #unanswered = 0;

  /** A sign-in is paid only when it is asked for, so its answer must be heard with the window closed. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.Sign_C, this.onSign_C);
    this.addSocketListener(Cmd.Reward_C, this.onReward_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Sign.proto', 'res/ui/dailySign.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_SEVEN_DAY_LOGIN, FunctionUIConst.UI_SEVEN_DAY_LOGIN);
  }

  protected override onActive(): void {
    this.moduleUI ??= new DailySignPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.SignMain_C, this.#show);
    this.keepFresh(this.onSignMain_S);
  }

  private onSignMain_S(): void {
    this.sendSocketMessage({}, Cmd.SignMain_S);
  }

  onSign_S(): void {
    if (this.#state && this.sendOnce({ day: this.#state.day }, Cmd.Sign_S, Cmd.Reward_C)) this.#unanswered++;
  }

  private onSign_C({ day }: Sign_C): void {
    if (!this.#unanswered) return;
    this.#unanswered--;
    this.#show({ day, signNum: (this.#state?.signNum ?? 0) + 1 });
    this.sendSocketMessage({ day }, Cmd.Reward_S);
  }

  private onReward_C({ rewards }: Reward_C): void {
    showRewards(rewards);
  }

  #show(state: SignMain_C): void {
    this.#state = state;
    if (this.moduleUI) this.moduleUI.dataSource = state;
  }
}
