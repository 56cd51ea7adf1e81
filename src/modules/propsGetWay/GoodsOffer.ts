import { catalogText, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { openBuyDialog } from '#data/bag/buyGoods';
import { goodsItem } from '#data/bag/goodsItem';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { timers } from '#engine';
import type { MallLabel_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { LayerManager } from '#ui/layers/LayerManager';

/** The most that is bought at once. */
const MOST = 999;
const LIMIT_REACHED = 8000026;

/** Offers goods of a shop: it asks how many the player has bought, then opens the dialog that sells them. */
export class GoodsOffer {
  #goods: MallGoods | undefined;

  /** Does nothing with goods that no shop sells. */
  make(goodsId: number): void {
    const goods = MallConfig.getInstance().getShopGoodsVo(goodsId);
    if (!goods) return;
    this.#goods = goods;
    const connection = Connection.getInstance();
    connection.addSocketListener(Cmd.MallLabel_C, this.#answered, this);
    connection.askFor({ label: goods.pageID, type: 0 }, Cmd.MallLabel_S);
    timers.once(REPLY_LIMIT, this, this.#stopListening);
  }

  /** Without an answer the offer is off: the next shop that is opened must not bring it up. */
  #stopListening(): void {
    timers.clear(this);
    Connection.getInstance().removeSocketListener(Cmd.MallLabel_C, this.#answered, this);
  }

  /** An answer about another page counts as well: it says of no purchase. */
  #answered({ label, goods: records }: MallLabel_C): void {
    this.#stopListening();
    const goods = this.#goods;
    this.#goods = undefined;
    if (!goods) return;
    const record = label === goods.pageID ? records.find(({ id }) => id === goods.goodID) : undefined;
    goods.buyNum = record?.buyNum ?? 0;
    if (goods.limitNum > 0 && goods.buyNum >= goods.limitNum) notice1(catalogText(LIMIT_REACHED));
    else if (goods.props) this.#openDialog(goods);
  }

  #openDialog(goods: MallGoods): void {
    const item = goodsItem(goods);
    const owned = ItemConfig.getNumByTempId(goods.exchange || MoneyUtil.getTempId[goods.coinType] || 0, true);
    const affordable = goods.price > 0 ? Math.max(1, Math.floor(owned / goods.price)) : MOST;
    item.needNum = Math.min(affordable, item.needNum || MOST);
    item.para = ItemConfig.getNumByTempId(item.tempId);
    LayerManager.tip.closeAll();
    openBuyDialog(item);
  }
}
