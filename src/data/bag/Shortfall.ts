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
    const isDiamonds = tempId === ClientConst.DIAMOND || tempId === ClientConst.DIAMOND_BIND;
    const goOn = () => {
      if (buy) buy();
      else if (isDiamonds) DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
      else Shortfall.showSource(tempId);
    };
    if (gift === undefined || !Shortfall.offerGift(gift, goOn)) goOn();
  }

  /** Offers the limited gift of a kind if it may, and tells whether it did. `otherwise` runs if the server has none. */
  static offerGift(kind: number, otherwise?: () => void): boolean {
    const shortfall = single(Shortfall);
    const mayOffer = shortfall.#mayOffer(kind);
    if (mayOffer) {
      shortfall.#awaited = { kind, otherwise };
      DispatchManager.dispatchEventN(ModuleCommand.CHECK_LIMIT_GIFT, kind);
    }
    return mayOffer;
  }

  /** The server has no limited gift of a kind. Whoever has asked for one goes the next way. */
  static giftMissing(kind: number): void {
    const shortfall = single(Shortfall);
    const { kind: awaited, otherwise } = shortfall.#awaited ?? {};
    if (awaited !== kind) return;
    shortfall.#awaited = undefined;
    otherwise?.();
  }

  /** Opens the window that says where an item comes from. */
  static showSource(tempId: number): void {
    openById(FunctionUIConst.UI_PROPS_GET_WAY, [tempId, 1]);
  }

  /** The last gift that was asked for. */
  #awaited: { readonly kind: number; readonly otherwise: (() => void) | undefined } | undefined;
  #mayOffer = (_kind: number) => false;
}
