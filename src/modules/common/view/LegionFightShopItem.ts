import { isUsedUp, MallConfig } from '#data/bag/MallConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { LegionFightShopItemUI } from './ui/LegionFightShopItemUI';

/** One of the goods of a contest's shop: for sale, still locked, or sold out. */
export class LegionFightShopItem extends LegionFightShopItemUI {
  protected override onData(): void {
    const { pzVO: goods, currency, canBuy } = this.dataSource;
    const items = ItemConfig.getInstance().getItemVoList1(goods.props) ?? [];
    const isSoldOut = isUsedUp(goods);
    this._list.dataSource = items;
    this.txt_name.text = items[0]?.name;
    ItemConfig.colorName(this.txt_name, items[0]?.quality ?? 0);
    this.txt_limit.text = isSoldOut || !canBuy ? '' : MallConfig.getInstance().getLimitStr(goods);
    this.ysx.visible = isSoldOut;
    this.imgMask.visible = !canBuy;
    this.txt_tip.text = `本轮${currency.name}\n${goods.condParm}解锁`;

    Object.assign(this.buyBox, { visible: !isSoldOut, disabled: !canBuy });
    this.needBox.visible = goods.price > 0;
    this.icon.skin = `res/icon/big/${currency.icon}.png`;
    this.txt_price.text = goods.price;
    this.btn.label = goods.price > 0 ? '' : '免 费';
  }
}
