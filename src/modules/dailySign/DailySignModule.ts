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
  /** How things stand once the last sign-in is met, until its reward has come. */
  #unpaid: SignMain_C | undefined;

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
    this.addSocketListener(Cmd.SignMain_C, this.onSignMain_C);
    this.keepFresh(this.onSignMain_S);
  }

  private onSignMain_S(): void {
    this.askFor({}, Cmd.SignMain_S);
  }

  /** The answer to a sign-in, or its reward, may have been lost with the link. The reward is asked for once more then. */
  private onSignMain_C(state: SignMain_C): void {
    const unpaid = this.#unpaid;
    this.#show(state);
    if (unpaid && state.signNum >= unpaid.signNum && this.#claim(unpaid.day)) this.#unpaid = undefined;
  }

  onSign_S(): void {
    if (!this.#state) return;
    const { day, signNum } = this.#state;
    if (this.sendOnce({ day }, Cmd.Sign_S, Cmd.Reward_C)) this.#unpaid = { day, signNum: signNum + 1 };
  }

  /** An answer that comes twice looks just like the next day's. */
  private onSign_C({ day }: Sign_C): void {
    if (!this.#unpaid) return;
    this.#show({ day, signNum: this.#unpaid.signNum });
    this.#claim(day);
  }

  private onReward_C({ rewards }: Reward_C): void {
    this.#unpaid = undefined;
    showRewards(rewards);
  }

  #claim(day: number): boolean {
    return this.sendOnce({ day }, Cmd.Reward_S, Cmd.Reward_C);
  }

  #show(state: SignMain_C): void {
    this.#state = state;
    if (this.moduleUI) this.moduleUI.dataSource = state;
  }
}
