import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { goodsItem } from '#data/bag/goodsItem';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { ComShopItemUI } from './ui/ComShopItemUI';

/** What the shop window is asked for: its dialog for one of the goods. */
const BUY_DIALOG = 1;

const hasLimit = ({ limiteType }: MallGoods) => limiteType > 0;
const leftOf = ({ limitNum, buyNum = 0 }: MallGoods) => limitNum - buyNum;
const isFree = (goods: MallGoods) => goods.coinType === MoneyType.free && hasLimit(goods);

/** One of the goods in a shop, with its price and how often it can still be bought. */
export class ComShopItem extends ComShopItemUI {
  readonly #pricePadding = this.btn.labelPadding;
  #sold!: ItemVO;

  constructor() {
    super();
    this.btn.on('click', this, this.#buy);
  }

  protected override onData(): void {
    const goods = this.dataSource;
    const item = (this.#sold = goodsItem(goods));
    this.lblName.text = item.name;
    ItemConfig.colorName(this.lblName, item.quality);
    this.item.showItem(item, { type: 2, fromType: ItemSource.GOODS });
    this.#showLimit(goods);
    this.#showPrice(goods);
  }

  #showLimit(goods: MallGoods): void {
    const isSoldOut = hasLimit(goods) && leftOf(goods) <= 0;
    this.imgSellAll.visible = isSoldOut;
    this.btn.visible = !isSoldOut;
    this.lblXiangou.visible = hasLimit(goods) && !isSoldOut;
    this.lblXiangou.text = MallConfig.getInstance().getLimitStr(goods);
  }

  #showPrice(goods: MallGoods): void {
    const free = isFree(goods);
    RedPointUtil.removeRedFromUI(this.btn);
    this.icon.skin = free ? '' : MoneyUtil.getMoneyUrl(goods.coinType, goods.exchange);
    this.btn.label = free ? '免费' : `${goods.price}`;
    this.btn.labelPadding = free ? '' : this.#pricePadding;
    if (free && this.btn.visible) RedPointUtil.addRedToUI(this.btn);
  }

  /** Free goods are taken at once, as many as there are. */
  #buy(): void {
    const goods = this.dataSource;
    if (isFree(goods)) {
      Connection.getInstance().sendMessage({ id: goods.goodID, num: leftOf(goods), autoUse: 0 }, Cmd.MallBuy_S);
      return;
    }
    const { OPEN_WINDOW_BY_ID } = ModuleCommand;
    DispatchManager.dispatchEventN(OPEN_WINDOW_BY_ID, FunctionUIConst.UI_SHOP, [BUY_DIALOG, this.#sold]);
  }
}
