import { Connection } from '#core/net/Connection';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { SpecialOfferGiftMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { showRewards } from '../common/showRewards';
import { FuncIconModule } from '../funcIcon/FuncIconModule';
import { OfferModule } from '../offer/OfferModule';
import { TeHuiGift } from './view/TeHuiGift';

const OFFER = FunctionConst.FUNCTION_SPECIAL_OFFER_GIFT;

/** A short-lived set of packs, sold one by one or all at once. Its window comes up whenever the server tells of it. */
export class TeHuiGiftModule extends OfferModule<TeHuiGift> {
  _msg: SpecialOfferGiftMain_C | undefined;

  protected readonly rechargeType = RechargeType.SPECIAL_OFFER_GIFT;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.SpecialOfferGiftMain_C, this.onSpecialOfferGiftMain_C);
    this.addMessageListener(ModuleCommand.FUNC_OPEN_INIT_EVENT, this.#awaitExpiry);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.#onFunctionOpen);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/teHuiGift.json'];
    this.addOpenWindowIds(OFFER, FunctionUIConst.UI_SPECIAL_OFFER_GIFT);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TeHuiGift(this);
    this.#showOffer();
  }

  ask(): void {
    this.askFor({}, Cmd.SpecialOfferGiftMain_S);
  }

  protected onBought(id: number): void {
    const entries = this._msg?.list ?? [];
    const bought = entries.find(({ awardId }) => awardId === id);
    if (!bought) return;
    for (const entry of entries) if (bought.isPack === 1 || entry.awardId === id) entry.isBuy = 1;
    this.#showOffer();
    showRewards(bought.reward);
  }

  private onSpecialOfferGiftMain_C(offer: SpecialOfferGiftMain_C): void {
    this._msg = offer;
    this.#showOffer();
    // One that is open stays where it is: shown again, it would lie over what the player is looking at. And the answer to
    // its own request must not bring back one that he has closed meanwhile.
    if (!this.isPop && !Connection.getInstance().isAnswerTo(Cmd.SpecialOfferGiftMain_S)) this.show();
  }

  #showOffer(): void {
    if (this._msg && this.moduleUI) this.moduleUI.dataSource = this._msg;
  }

  #onFunctionOpen(ids: readonly number[]): void {
    if (ids.includes(OFFER)) this.#awaitExpiry();
  }

  #awaitExpiry(): void {
    const seconds = (FuncOpenManager.getInstance().getFuncIconTime(OFFER) - TimeUtil.getMilliseconds()) / 1000;
    if (seconds > 0) TimerManager.startCountDown('TeHuiGiftHide', seconds, this, null, this.#expire);
  }

  #expire(): void {
    FuncIconModule.getInstance().updateFunc(false, OFFER);
  }
}
