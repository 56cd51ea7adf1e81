import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import type { MallBuy_C, MallLabel_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ComShopItem } from '#ui/items/ComShopItem';
import { ComShopUI } from './ui/ComShopUI';

const { BAG_ITEM_CHANGE_EVENT, UPDATE_RESOURCE } = ModuleCommand;

/** A shop whose goods are all paid in one currency. */
export class ComShop extends ComShopUI {
  readonly #page: number;
  readonly #tag: number;

  /** With a tag only that part of the page is sold. */
  constructor(page: number, tag = 0) {
    super();
    this.#page = page;
    this.#tag = tag;
    this.list.cell = ComShopItem;
    this.on('enter', this, this.#open).on('leave', this, this.#close);
    this.btnAdd.on('click', this, this.#showWays);
  }

  get #goods(): readonly MallGoods[] {
    const goods = MallConfig.getInstance().getPageGoods(this.#page) ?? [];
    return this.#tag ? goods.filter(({ tagID }) => tagID === this.#tag) : goods;
  }

  get #price(): MallGoods | undefined {
    return this.#goods.find(({ coinType }) => coinType !== MoneyType.free);
  }

  #open(): void {
    const connection = Connection.getInstance();
    connection.addSocketListener(Cmd.MallBuy_C, this.#bought, this);
    connection.addSocketListener(Cmd.MallLabel_C, this.#opened, this);
    this.#ask();
    for (const change of [BAG_ITEM_CHANGE_EVENT, UPDATE_RESOURCE]) {
      DispatchManager.addEventListener(change, this.#showMoney, this);
    }
  }

  #close(): void {
    const connection = Connection.getInstance();
    connection.removeSocketListener(Cmd.MallBuy_C, this.#bought, this);
    connection.removeSocketListener(Cmd.MallLabel_C, this.#opened, this);
    for (const change of [BAG_ITEM_CHANGE_EVENT, UPDATE_RESOURCE]) {
      DispatchManager.removeEventListener(change, this.#showMoney, this);
    }
  }

  #ask(): void {
    Connection.getInstance().askFor({ label: this.#page, type: this.#tag }, Cmd.MallLabel_S, this);
  }

  #opened({ label, goods: records }: MallLabel_C): void {
    if (label !== this.#page) return;
    const bought = new Map(records.map(({ id, buyNum }) => [id, buyNum]));
    for (const goods of this.#goods) goods.buyNum = bought.get(goods.goodID) ?? 0;
    this.#show();
  }

  #bought({ id, buyNum }: MallBuy_C): void {
    const goods = MallConfig.getInstance().getShopGoodsVo(id);
    if (!goods) return;
    goods.buyNum = buyNum;
    this.#show();
  }

  #show(): void {
    this.list.array = this.#goods;
    this.#showMoney();
  }

  #showMoney(): void {
    const price = this.#price;
    if (!price) return;
    this.item.skin = MoneyUtil.getMoneyUrl(price.coinType, price.exchange);
    this.lblNum.text = ConvertUtil.tranStone(MoneyUtil.getMyMoney(price.coinType, price.exchange));
  }

  #showWays(): void {
    const price = this.#price;
    const currency = price && (price.exchange || MoneyUtil.getTempId[price.coinType]);
    if (currency) Shortfall.showSource(currency);
  }
}
