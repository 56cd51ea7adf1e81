import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { isDiamonds } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { followBag } from '#ui/items/followBag';
import { ShopExchangeUI } from './ui/ShopExchangeUI';

/** How much the player has of a currency, and the way to more. */
export class ShopCoinItem extends ShopExchangeUI {
  constructor() {
    super();
    this.btnAdd.on('click', this, this.#showWays);
    followBag(this, () => this.dataSource && this.onData());
  }

  protected override onData(): void {
    const { coinType, exchange } = this.dataSource;
    const items = ItemConfig.getInstance();
    this.icon.skin = MoneyUtil.getMoneyUrl(coinType, exchange);
    this.icon.tooltip = exchange ? items.getToolTip(items.getItemByTemplateId(exchange)) : null;
    this.lblNum.text = ConvertUtil.tranStone(MoneyUtil.getMyMoney(coinType, exchange));
    this.btnAdd.visible = !(isDiamonds(coinType) && GlobalFlags.wxiosHide);
  }

  #showWays(): void {
    const { coinType, exchange } = this.dataSource;
    if (!isDiamonds(coinType)) return void Shortfall.showSource(exchange || MoneyUtil.getTempId[coinType] || 0);
    DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_SHOP);
    openById(FunctionConst.FUNCTION_RECHARGE);
  }
}
