import { DispatchManager } from '#core/schedule/DispatchManager';
import { hasLimit, isFree, openBuyDialog } from '#data/bag/buyGoods';
import { goodsItem } from '#data/bag/goodsItem';
import { isUsedUp } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { ComShopItem } from '#ui/items/ComShopItem';
import { ActType } from '../ActType';

/** Goods of the raffle's shop. They look like any others, but are not sold by the markets. */
export class LotteryExchangeItem extends ComShopItem {
  constructor() {
    super();
    this.btn.clickHandler = () => this.#take();
  }

  protected override onData(): void {
    super.onData();
    if (!hasLimit(this.dataSource)) RedPointUtil.removeRedFromUI(this.btn);
  }

  #take(): void {
    const goods = this.dataSource;
    if (goods.limitNum > 0 && isUsedUp(goods)) return;
    if (isFree(goods)) {
      DispatchManager.dispatchEventN(ModuleCommand.LOTTERY_EXCHANGE_EVENT, goods.goodID, 1);
    } else if (MoneyUtil.moneyEnough(goods.coinType, goods.price, true, goods.exchange)) {
      openBuyDialog(Object.assign(goodsItem(goods), { functionID: ActType.RAFFLE }));
    }
  }
}
