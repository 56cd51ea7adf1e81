import type { JsczPackMain_C, JsczPackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { inStockOrder } from './jsczRules';
import { JsczGiftPanel } from './view/JsczGiftPanel';

/** Packs of which the player may buy a few each day. */
export class JsczGiftModule extends OfferModule<JsczGiftPanel> {
  protected readonly rechargeType = RechargeType.JSCZ_GIFT;
  #packs: readonly JsczPackVO[] = [];

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/jsczGift.json', 'proto/JsczPack.proto'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_JSCZ, FunctionUIConst.UI_JSCZ);
  }

  protected override onActive(): void {
    this.moduleUI ??= new JsczGiftPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.JsczPackMain_C, this.onJsczPackMain_C);
    super.onOpen();
  }

  ask(): void {
    this.askFor({}, Cmd.JsczPackMain_S);
  }

  protected onBought(id: number): void {
    const counted = this.#packs.flatMap(({ list }) => list).filter(tier => tier.giftPackId === id && tier.quota > 0);
    for (const tier of counted) tier.num++;
    showRewards(counted.at(-1)?.reward);
    this.#showPacks(this.#packs);
  }

  private onJsczPackMain_C({ packs }: JsczPackMain_C): void {
    this.#showPacks(packs);
  }

  #showPacks(packs: readonly JsczPackVO[]): void {
    this.#packs = inStockOrder(packs);
    this.moduleUI!.showInfo(this.#packs);
  }
}
