import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { XiaKeGiftList_C, XiaKeGiftMain_C, XiaKeGiftTrigger_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { isFightShown } from '../victory/isFightShown';
import { hasStock } from './giftRules';
import { ZhuanSuGiftEnter } from './view/ZhuanSuGiftEnter';
import { ZhuanSuGiftPanel } from './view/ZhuanSuGiftPanel';

const { FUNCTION_XIA_KE_GIFT } = FunctionConst;

const isOpen = () => FuncOpenManager.getInstance().checkFuncOpen(FUNCTION_XIA_KE_GIFT);

/** Packs for one hero, which the server offers for a time when he has been recruited or has gained a level. */
export class ZhuanSuGiftModule extends OfferModule<ZhuanSuGiftPanel> {
  /** The kinds that have been offered. */
  openType = new Set<number>();
  icon: ZhuanSuGiftEnter | undefined;

  protected readonly rechargeType = RechargeType.XIA_KE_GIFT;
  /** The kind that has just been offered, until the panel shows it. */
  #type: number | undefined;
  #mainMsg: XiaKeGiftMain_C | undefined;
  /** It has been offered while a fight covered the screen, and comes up behind its result. */
  #waits = false;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.XiaKeGiftMain_C, this.onXiaKeGiftMain_C);
    this.addSocketListener(Cmd.XiaKeGiftTrigger_C, this.onXiaKeGiftTrigger_C);
    this.addSocketListener(Cmd.XiaKeGiftList_C, this.onXiaKeGiftList_C);
    this.addMessageListener(ModuleCommand.CHECK_ZHUAN_SU_GIFT, this.#trigger);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#afterFight);
    // A recording ends without a result.
    this.addMessageListener(ModuleCommand.TURN_FIGHT_CHANGE, this.#afterFight);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#forget);
    this.addMessageListener(ModuleCommand.FUNC_OPEN_INIT_EVENT, this.#showIcon);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.#showIcon);
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, this.#onFunctionClose);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/zhuanSuGift.json'];
    this.isShowLoadBar = false;
    this.addOpenWindowIds(FUNCTION_XIA_KE_GIFT, FunctionUIConst.UI_XIA_KE_GIFT);
  }

  protected override onActive(): void {
    this.moduleUI ??= new ZhuanSuGiftPanel(this);
  }

  /** Whether a kind of gift may still be offered. */
  checkOpen(kind: number): boolean {
    return !this.openType.has(kind) && isOpen();
  }

  ask(): void {
    this.askFor({}, Cmd.XiaKeGiftMain_S);
  }

  protected onBought(id: number): void {
    const offers = this.#mainMsg;
    if (!offers) return;
    const bought = offers.packs.flatMap(({ list }) => list).filter(({ giftPackId }) => giftPackId === id);
    for (const entry of bought) Object.assign(entry, { canBuy: 0, hasBuy: entry.hasBuy + 1 });
    showRewards(bought.at(-1)?.reward);
    offers.packs = offers.packs.filter(hasStock);
    this.icon?.refreshShow(offers);
    this.#showPacks(offers);
  }

  private onXiaKeGiftMain_C(reply: XiaKeGiftMain_C): void {
    if (GlobalFlags.wxiosHide) {
      this.close();
      return;
    }
    this.#mainMsg = reply;
    this.icon?.refreshShow(reply);
    if (!this.isPop) return;
    this.#showPacks(reply, this.#type);
    this.#type = undefined;
  }

  private onXiaKeGiftTrigger_C({ type, isTip }: XiaKeGiftTrigger_C): void {
    if (GlobalFlags.wxiosHide) this.close();
    if (GlobalFlags.wxiosHide || isTip !== 1) return;
    this.openType.add(type);
    this.#type = type;
    if (isFightShown()) this.#waits = true;
    else this.#showOffer();
  }

  /** The player may be watching it again. */
  #afterFight(): void {
    if (this.#waits && !isFightShown()) this.#showOffer();
  }

  #showOffer(): void {
    this.#waits = false;
    LayerManager.removeAllWindowLayerHandler();
    this.show();
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_PROPS_GET_WAY);
  }

  private onXiaKeGiftList_C({ list }: XiaKeGiftList_C): void {
    this.openType = new Set(list);
  }

  #forget(): void {
    this.#mainMsg = undefined;
    this.#waits = false;
  }

  #trigger(type: number, petId: number): void {
    if (!GlobalFlags.wxiosHide) this.sendSocketMessage({ type, petId }, Cmd.XiaKeGiftTrigger_S);
  }

  #showIcon(): void {
    if (!isOpen() || GlobalFlags.wxiosHide) return;
    this.icon ??= new ZhuanSuGiftEnter();
    this.icon.showInfo();
    if (this.#mainMsg) this.icon.refreshShow(this.#mainMsg);
    else this.ask();
  }

  #onFunctionClose(id: number): void {
    if (id === FUNCTION_XIA_KE_GIFT) this.icon?.removeSelf();
  }

  #showPacks({ packs }: XiaKeGiftMain_C, kind?: number): void {
    if (packs.length) this.moduleUI?.showInfo(packs, kind);
    else this.close();
  }
}
