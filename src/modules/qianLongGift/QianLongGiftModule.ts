import type { DragonGiftMain_C, DragonGiftVO, RechargeSuccess_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { PetCallModule } from '../pet/PetCallModule';
import { QianLongGift } from './view/QianLongGift';

/** The dragon gift: paid packs, one after the other, that add heroes to the targets of recruiting. */
export class QianLongGiftModule extends BaseModule<QianLongGift> {
  #offers: readonly DragonGiftVO[] = [];

  /** A payment may end after the window has closed. */
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPurchase);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/DragonGift.proto', 'res/ui/qianLongGift.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_QIAN_LONG_GIFT, FunctionUIConst.UI_QIAN_LONG_GIFT);
  }

  protected override onActive(): void {
    this.moduleUI ??= new QianLongGift(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DragonGiftMain_C, this.onDragonGiftMain_C);
    this.keepFresh(this.onDragonGiftMain_S);
  }

  /** Asking for it while it is open leaves it open. */
  override openWindow(): void {
    this.show();
  }

  buy({ awardId, rmb }: DragonGiftVO): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.DRAGON_GIFT, awardId, rmb]);
  }

  private onDragonGiftMain_S(): void {
    this.sendSocketMessage({}, Cmd.DragonGiftMain_S);
  }

  private onDragonGiftMain_C({ list }: DragonGiftMain_C): void {
    this.#offers = list;
    this.#showOffer();
  }

  #onPurchase({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.DRAGON_GIFT) return;
    const bought = this.#offers.filter(({ awardId }) => awardId === typeId);
    for (const offer of bought) offer.isBuy = 1;
    this.#showOffer();
    showRewards(bought.at(-1)?.reward);
    PetCallModule.getInstance().reload();
  }

  #showOffer(): void {
    const offer = this.#offers.find(({ isBuy }) => !isBuy) ?? this.#offers[0];
    if (offer && this.isPop) this.moduleUI!.dataSource = offer;
  }
}
