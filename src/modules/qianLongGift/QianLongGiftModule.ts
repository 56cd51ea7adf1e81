import type { DragonGiftMain_C, DragonGiftVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { QianLongGift } from './view/QianLongGift';

/** The dragon gift: paid packs, one after the other, that add heroes to the targets of recruiting. */
export class QianLongGiftModule extends OfferModule<QianLongGift> {
  protected readonly rechargeType = RechargeType.DRAGON_GIFT;
  #offers: readonly DragonGiftVO[] = [];

  protected override onInit(): void {
    this.UIResUrls = ['proto/DragonGift.proto', 'res/ui/qianLongGift.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_QIAN_LONG_GIFT, FunctionUIConst.UI_QIAN_LONG_GIFT);
  }

  protected override onActive(): void {
    this.moduleUI ??= new QianLongGift(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DragonGiftMain_C, this.onDragonGiftMain_C);
    super.onOpen();
  }

  /** Asking for it while it is open leaves it open. */
  override openWindow(): void {
    this.show();
  }

  ask(): void {
    this.askFor({}, Cmd.DragonGiftMain_S);
  }

  protected onBought(id: number): void {
    const bought = this.#offers.filter(({ awardId }) => awardId === id);
    for (const offer of bought) offer.isBuy = 1;
    this.#showOffer();
    showRewards(bought.at(-1)?.reward);
  }

  private onDragonGiftMain_C({ list }: DragonGiftMain_C): void {
    this.#offers = list;
    this.#showOffer();
  }

  #showOffer(): void {
    const offer = this.#offers.find(({ isBuy }) => !isBuy) ?? this.#offers[0];
    if (offer) this.moduleUI!.dataSource = offer;
  }
}
