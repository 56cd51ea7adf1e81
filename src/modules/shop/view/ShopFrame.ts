import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import type { ShopModule } from '../ShopModule';
import { HuntShopView } from './HuntShopView';
import { ShopMarketView } from './ShopMarketView';

/** The shop's window, with the two views that its tabs show. */
export class ShopFrame extends TabFrame4 {
  /** The window id by which the layers know it. */
  readonly _param = FunctionUIConst.UI_SHOP;
  readonly market = new ShopMarketView();
  readonly huntMarket: HuntShopView;

  constructor(module: ShopModule) {
    super();
    this.huntMarket = new HuntShopView(module);
  }
}
