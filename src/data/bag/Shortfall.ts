import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openById } from '../openById';

export interface ShortfallOptions {
  /** The `TimeLimitPackType` of the limited gift that holds the item. */
  gift?: number;
  /** Offers to buy what is missing, in place of the item's source. */
  buy?: () => void;
}

/** What the player is shown when he has too little of something. */
export class Shortfall {
  /** The limited gifts, a layer above, say here whether one of a kind may still be offered. */
  static useGiftCheck(mayOffer: (kind: number) => boolean): void {
    single(Shortfall).#mayOffer = mayOffer;
  }

  /** The first way that there is: the limited gift, the purchase, the top-up for diamonds, the item's source. */
  static offer(tempId: number, { gift, buy }: ShortfallOptions = {}): void {
    if (gift !== undefined && Shortfall.offerGift(gift)) return;
    const isDiamonds = tempId === ClientConst.DIAMOND || tempId === ClientConst.DIAMOND_BIND;
    if (buy) buy();
    else if (isDiamonds) DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
    else Shortfall.showSource(tempId);
  }

  /** Offers the limited gift of a kind if it may, and tells whether it did. */
  static offerGift(kind: number): boolean {
    const mayOffer = single(Shortfall).#mayOffer(kind);
    if (mayOffer) DispatchManager.dispatchEventN(ModuleCommand.CHECK_LIMIT_GIFT, kind);
    return mayOffer;
  }

  /** Opens the window that says where an item comes from. */
  static showSource(tempId: number): void {
    openById(FunctionUIConst.UI_PROPS_GET_WAY, [tempId, 1]);
  }

  #mayOffer = (_kind: number) => false;
}
