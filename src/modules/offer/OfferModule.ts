import type { DisplayNode } from '#engine';
import type { RechargeSuccess_C } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';

/** A window that sells for money. It asks for its offer when it opens, and hears of its purchases while it is open. */
export abstract class OfferModule<UI extends DisplayNode> extends BaseModule<UI> {
  override parentLayer = LayerManager.subPanel;

  /** The `RechargeType` of what it sells. */
  protected abstract readonly rechargeType: number;

  /** Asks the server how the offer stands. */
  abstract ask(): void;

  /** Hook: one of its packs has been paid for. */
  protected abstract onBought(id: number): void;

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPurchase);
    this.keepFresh(this.ask);
  }

  /** The price is the listed one, before the player's discount. It is hidden if what he has pressed does not show it. */
  buy(id: number, rmb: number, isPriceHidden = false): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [this.rechargeType, id, rmb, 0, isPriceHidden]);
  }

  #onPurchase({ type, typeId }: RechargeSuccess_C): void {
    if (type !== this.rechargeType) return;
    this.chooseAnew();
    this.onBought(typeId);
  }
}
