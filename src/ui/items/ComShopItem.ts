import { buyGoods, hasLimit, isFree, isSoldOut } from '#data/bag/buyGoods';
import { goodsItem } from '#data/bag/goodsItem';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import { Price } from '#ui/controls/PriceButton';
import { ComShopItemUI } from './ui/ComShopItemUI';

/** One of the goods in a shop, with its price and how often it can still be bought. */
export class ComShopItem extends ComShopItemUI {
  constructor() {
    super();
    this.btn.clickHandler = () => buyGoods(this.offered);
  }

  /** Hook: the goods at the price that is asked. */
  protected get offered(): MallGoods {
    return this.dataSource;
  }

  protected override onData(): void {
    const goods = this.offered;
    const item = goodsItem(goods);
    this.lblName.text = item.name;
    ItemConfig.colorName(this.lblName, item.quality);
    this.item.showItem(item, { type: 2, fromType: ItemSource.GOODS });
    this.#showLimit(goods);
    this.#showPrice(goods);
  }

  #showLimit(goods: MallGoods): void {
    this.imgSellAll.visible = isSoldOut(goods);
    this.btn.visible = !isSoldOut(goods);
    this.lblXiangou.visible = hasLimit(goods) && !isSoldOut(goods);
    this.lblXiangou.text = MallConfig.getInstance().getLimitStr(goods);
  }

  #showPrice(goods: MallGoods): void {
    const price = isFree(goods) ? Price.free : Price.money(goods.price, goods.coinType, goods.exchange);
    this.btn.showPrice({ ...price, isFree: price.isFree && this.btn.visible });
  }
}
