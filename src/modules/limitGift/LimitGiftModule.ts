import { Shortfall } from '#data/bag/Shortfall';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { TimeLimitPackList_C, TimeLimitPackMain_C, TimeLimitPackTrigger_C, TimeLimitPackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType, TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { VictoryModule } from '../victory/VictoryModule';
import { LimitGiftEnter } from './view/LimitGiftEnter';
import { LimitGiftPanel } from './view/LimitGiftPanel';

const { FUNCTION_LIMIT_GIFT } = FunctionConst;

const isOpen = () => FuncOpenManager.getInstance().checkFuncOpen(FUNCTION_LIMIT_GIFT);

/** Packs that the server offers for a time when the player has run short of something or lost a fight. */
export class LimitGiftModule extends OfferModule<LimitGiftPanel> {
  /** The kinds that have been offered. */
  openType = new Set<number>();
  icon: LimitGiftEnter | undefined;

  protected readonly rechargeType = RechargeType.LIMIT_GIFT;
  #packs: readonly TimeLimitPackVO[] = [];
  /** The offer that waits for the result of a fight to close. */
  #pending: TimeLimitPackTrigger_C | undefined;
  /** The kind that has just been offered, until the panel shows it. */
  #newKind: number | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.TimeLimitPackTrigger_C, this.onTimeLimitPackTrigger_C);
    this.addSocketListener(Cmd.TimeLimitPackList_C, this.onTimeLimitPackList_C);
    this.addMessageListener(ModuleCommand.CHECK_LIMIT_GIFT, this.#trigger);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#showPending);
    this.addMessageListener(ModuleCommand.SESSION_END, () => (this.#pending = undefined));
    this.addMessageListener(ModuleCommand.FUNC_OPEN_INIT_EVENT, this.#showIcon);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.#showIcon);
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, this.#onFunctionClose);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/limitGift.json'];
    this.addOpenWindowIds(FUNCTION_LIMIT_GIFT, FunctionUIConst.UI_LIMIT_GIFT);
    Shortfall.useGiftCheck(kind => this.checkOpen(kind));
  }

  protected override onActive(): void {
    this.moduleUI ??= new LimitGiftPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.TimeLimitPackMain_C, this.onTimeLimitPackMain_C);
    super.onOpen();
  }

  /** Whether a kind of packs may still be offered. */
  checkOpen(kind: number): boolean {
    return isOpen() && !GlobalFlags.wxiosHide && !this.openType.has(kind);
  }

  ask(): void {
    this.askFor({}, Cmd.TimeLimitPackMain_S);
  }

  protected onBought(id: number): void {
    const bought = this.#packs.flatMap(({ list }) => list).filter(({ giftPackId }) => giftPackId === id);
    for (const tier of bought) tier.canBuy = 0;
    showRewards(bought.at(-1)?.reward);
    this.#showPacks(this.#packs.filter(({ list }) => list.some(({ canBuy }) => canBuy)));
  }

  private onTimeLimitPackMain_C({ packs }: TimeLimitPackMain_C): void {
    this.#showPacks(packs, this.#newKind);
    this.#newKind = undefined;
  }

  private onTimeLimitPackTrigger_C(offer: TimeLimitPackTrigger_C): void {
    if (GlobalFlags.wxiosHide) return void this.close();
    if (offer.isTip !== 1) return void Shortfall.giftMissing(offer.type);
    this.openType.add(offer.type);
    this.#newKind = offer.type;
    const mustWait = offer.type === TimeLimitPackType.POWER && VictoryModule.getInstance().isPop;
    this.#pending = mustWait ? offer : undefined;
    if (mustWait) return;
    if (this.isPop) this.ask();
    else this.show();
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_PROPS_GET_WAY);
  }

  private onTimeLimitPackList_C({ list }: TimeLimitPackList_C): void {
    this.openType = new Set(list);
  }

  #trigger(type: number): void {
    if (!GlobalFlags.wxiosHide) this.sendSocketMessage({ type }, Cmd.TimeLimitPackTrigger_S);
  }

  #showPending(): void {
    if (this.#pending) this.onTimeLimitPackTrigger_C(this.#pending);
  }

  #showPacks(packs: readonly TimeLimitPackVO[], kind?: number): void {
    this.#packs = packs;
    if (packs.length) this.moduleUI!.showInfo(packs, kind);
    else this.close();
  }

  #showIcon(): void {
    if (isOpen() && !GlobalFlags.wxiosHide) (this.icon ??= new LimitGiftEnter()).showInfo();
  }

  #onFunctionClose(id: number): void {
    if (id === FUNCTION_LIMIT_GIFT && !isOpen()) this.icon?.removeSelf();
  }
}
