import { cashText } from '#data/bag/cashPrice';
import type { XiaKeGiftShopVO, XiaKeGiftVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { PackStrips, type PackWindow } from '../../offer/view/PackStrips';
import { heroOf } from '../giftRules';
import type { ZhuanSuGiftModule } from '../ZhuanSuGiftModule';
import { ZhuanSuGiftPanelUI } from './ui/ZhuanSuGiftPanelUI';
import { ZhuanSuGiftMoneyItem } from './ZhuanSuGiftMoneyItem';
import { ZhuanSuGiftTypeItem } from './ZhuanSuGiftTypeItem';

/** Packs for single heroes. The hero of the chosen one poses above its prices. */
export class ZhuanSuGiftPanel extends ZhuanSuGiftPanelUI implements PackWindow<XiaKeGiftVO, XiaKeGiftShopVO> {
  readonly _param = FunctionUIConst.UI_XIA_KE_GIFT;
  readonly #strips: PackStrips<XiaKeGiftVO, XiaKeGiftShopVO>;

  constructor(module: ZhuanSuGiftModule) {
    super();
    this._typeList.cell = ZhuanSuGiftTypeItem;
    this._priceList.cell = ZhuanSuGiftMoneyItem;
    this.#strips = new PackStrips(this, module);
    this.on('leave', this, () => this.figure.stopPlay());
  }

  /** Chooses a kind that has just been offered. */
  showInfo(packs: readonly XiaKeGiftVO[], newKind?: number): void {
    this.#strips.show(packs, newKind);
  }

  keyOf({ type, XiaKeId }: XiaKeGiftVO): string {
    return `${type},${XiaKeId}`;
  }

  isSoldOut({ canBuy }: XiaKeGiftShopVO): boolean {
    return !canBuy;
  }

  endOf(_: XiaKeGiftShopVO, { time }: XiaKeGiftVO): number {
    return time;
  }

  showPack(pack: XiaKeGiftVO): void {
    const hero = heroOf(pack);
    if (!hero) return;
    this.plate.show(hero.name, hero.quality);
    this.figure.setEquipId(BodyAnimator.CLOTH, hero.resourceId);
    this.figure.startPlay();
  }

  showPrice(price: XiaKeGiftShopVO | undefined): void {
    const { quota = 0, hasBuy = 0, rmb = 0 } = price ?? {};
    this.txt_price.text = cashText(rmb);
    this.txt_limit.text = quota > 0 ? `限购:${Math.max(0, quota - hasBuy)}/${quota}` : '';
    this.txt_limit.color = hasBuy < quota ? ClientConst.WHITE : ClientConst.RED;
  }
}
