import { Connection } from '#core/net/Connection';
import { green } from '#core/text/wording';
import { BY_EARNINGS, isUsedUp, MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { MallBuy_C, MallLabel_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { LegionFightShopItem } from './LegionFightShopItem';
import type { ContestGoods } from './ui/LegionFightShopItemUI';
import { LegionFightShopPanelUI } from './ui/LegionFightShopPanelUI';

/**
 * The shop of a contest, whose goods are paid with the item that it pays out. Its owner asks for the goods and hands it
 * the replies; `ShopModule` shows what was bought, as for every shop.
 */
export class LegionFightShopPanel extends LegionFightShopPanelUI {
  #reply: MallLabel_C | undefined;

  constructor(private readonly currency: ItemVO) {
    super();
    this._list.cell = LegionFightShopItem;
    this._list.hold(({ pzVO }) => pzVO.goodID);
    this._list.onButton(
      cell => cell.buyBox,
      ({ pzVO }) => this.#buy(pzVO),
    );
    showItemIcon(this.icon, currency);
    this.btn_add.on('click', this, () => Shortfall.showSource(currency.tempId));
    followBag(this, () => this.#showHeld());
  }

  showInfo(reply: MallLabel_C): void {
    this.#reply = reply;
    this.txt_point.text = `本轮获得${this.currency.name}:${green(reply.typeArgs)}`;
    this._list.array = this.#goodsOf(reply).sort((a, b) => Number(isUsedUp(a.pzVO)) - Number(isUsedUp(b.pzVO)));
    this.#showHeld();
  }

  showShopBuyBack({ id }: MallBuy_C): void {
    if (!this.#reply) return;
    for (const goods of this.#reply.goods) if (goods.id === id) goods.buyNum++;
    this.showInfo(this.#reply);
  }

  get #held(): number {
    return ItemConfig.getNumByTempId(this.currency.tempId);
  }

  #showHeld(): void {
    this.txt_count.text = this.#held;
  }

  #goodsOf({ goods, typeArgs: earned }: MallLabel_C): ContestGoods[] {
    return goods.flatMap(({ id, buyNum }) => {
      const row = MallConfig.getInstance().getShopGoodsVo(id);
      if (!row) return [];
      const isLocked = row.condType === BY_EARNINGS && (row.condParm ?? 0) > earned;
      return { pzVO: Object.assign(row, { buyNum }), currency: this.currency, canBuy: !isLocked };
    });
  }

  #buy({ goodID: id, price }: MallGoods): void {
    if (this.#held < price) Shortfall.showSource(this.currency.tempId);
    else Connection.getInstance().sendOnce({ id, num: 1, autoUse: 0 }, Cmd.MallBuy_S, Cmd.MallBuy_C);
  }
}
