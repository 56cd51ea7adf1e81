import { DispatchManager } from '#core/schedule/DispatchManager';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import type { DisplayNode } from '#engine';
import { TimeLimitPackType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TokenPurchase } from '#ui/messages/TokenPurchase';

/** The types of `ArcaneDraw_S`. */
export const Draw = { ONCE: 0, TEN: 1, FREE: 2 };

/** What draws are paid with. The draw screen and its end panel share it, and so the tick of its question. */
export class DrawTokens {
  readonly #config = MiFaConfig.getInstance();
  readonly item = ItemConfig.getInstance().getItemVoByStr(this.#config.obj.callCsm);
  readonly #purchase = new TokenPurchase({
    gift: TimeLimitPackType.TUI_YAN,
    text: (price, name, { coinType }) => `是否消耗${MoneyUtil.imgMoneyHtml(coinType)}${price}购买${name}`,
    tooFewDiamonds: () => DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS),
  });

  get held(): number {
    return ItemConfig.getNumByTempId(this.item.tempId);
  }

  costOf(type: number): number {
    return this.item.needNum * (type === Draw.TEN ? 10 : 1);
  }

  cover(type: number): boolean {
    return this.costOf(type) > 0 && this.held >= this.costOf(type);
  }

  showSource(): void {
    Shortfall.showSource(this.item.tempId);
  }

  /** Draws at once when the tokens are there, and else when the player has agreed to buy the rest. */
  pay(type: number, window: DisplayNode, draw: (autoBuy: number) => void): void {
    if (this.#purchase.isOpen) return;
    this.#config.costNum = this.costOf(type);
    const count = this.costOf(type) - this.held;
    const goods = MallConfig.getInstance().getShopGoodsVo(this.#config.obj.goodsId);
    if (count > 0) this.#purchase.offer({ tempId: this.item.tempId, count, goods, window }, () => draw(1));
    else draw(0);
  }
}
