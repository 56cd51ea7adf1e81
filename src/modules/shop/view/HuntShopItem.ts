import { ConvertUtil } from '#core/text/ConvertUtil';
import { isFree } from '#data/bag/buyGoods';
import type { MallGoods } from '#data/bag/MallConfig';
import { ComShopItem } from '#ui/items/ComShopItem';
import { HuntShopItemUI } from './ui/HuntShopItemUI';

const WHOLE = 100;

const shareOf = ({ per = 0 }: MallGoods) => (per > 0 ? per : WHOLE);
const colourOf = (per: number) => (per < 40 ? 2 : per < 70 ? 1 : 3);

/** Goods of the hunt market, which may be on sale for a share of their price. */
export class HuntShopItem extends ComShopItem {
  readonly discount = this.addChild(new HuntShopItemUI());

  constructor() {
    super();
    this.size(this.discount.width, this.discount.height);
  }

  protected override get offered(): MallGoods {
    const goods = this.dataSource;
    return { ...goods, price: Math.floor((goods.price * shareOf(goods)) / WHOLE) };
  }

  protected override onData(): void {
    super.onData();
    const goods = this.dataSource;
    const per = shareOf(goods);
    const { imgRate, fontRate, boxOldPrice, lblOldPrice } = this.discount;
    this.discount.visible = per !== WHOLE;
    imgRate.skin = `common/img_di${colourOf(per)}.png`;
    fontRate.skin = `common/img_num${colourOf(per)}.png`;
    fontRate.text = `${ConvertUtil.passLastZero(per / 10, 1)}折`;
    boxOldPrice.visible = this.btn.visible && !isFree(goods);
    lblOldPrice.text = goods.price;
  }
}
