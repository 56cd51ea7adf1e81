import { isFree } from '#data/bag/buyGoods';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { isDiamonds } from '#data/bag/MoneyType';
import { ComShopItem } from '#ui/items/ComShopItem';
import { LayoutUtil } from '#ui/layers/LayoutUtil';
import { ShopCoinItem } from './ShopCoinItem';
import { ShopUI } from './ui/ShopUI';

const COLUMNS = 3;
const GAP = { x: 25, y: 15 };
const ABOVE_LIST = 8;

/** One of the goods for each currency that they are paid in. */
function currenciesOf(goods: readonly MallGoods[]): MallGoods[] {
  const paid = goods.filter(one => !isFree(one));
  return [...new Map(paid.map(one => [`${one.coinType} ${one.exchange || 0}`, one])).values()];
}

/** A market with fixed goods, below what the player has of its currencies. */
export class ShopMarketView extends ShopUI {
  readonly #purses: ShopCoinItem[] = [];

  constructor() {
    super();
    this.list.cell = ComShopItem;
    this.list.follow(({ goodID }) => goodID);
  }

  showPage(page: number): void {
    const goods = MallConfig.getInstance().getPageGoods(page) ?? [];
    this.#showPurses(currenciesOf(goods));
    this.boxTip.visible = goods.some(({ coinType }) => isDiamonds(coinType));
    this.list.array = goods;
  }

  #showPurses(currencies: readonly MallGoods[]): void {
    const { boxCoins } = this;
    boxCoins.removeChildren();
    for (const [index, currency] of currencies.entries()) {
      this.#purses[index] ??= new ShopCoinItem();
      boxCoins.addChild(this.#purses[index]).dataSource = currency;
    }
    LayoutUtil.layoutGrid(boxCoins, COLUMNS, GAP.x, GAP.y, 'right');
    const last = boxCoins.children.at(-1);
    this.imgHead.height = boxCoins.y + (last ? last.y + last.height : 0) + ABOVE_LIST / 2;
    this.list.top = this.imgHead.height + ABOVE_LIST / 2;
  }
}
