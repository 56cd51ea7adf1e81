import { MallConfig } from '#data/bag/MallConfig';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { ComShop } from '../common/view/ComShop';

const MARKET_TAG = 1;

/** The guild's market, which sells for contribution. */
export class LegionShopModule extends BaseModule<TabFrame> {
  page: ComShop | undefined;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/legion.json', 'res/ui/shop.json'];
    const ids = { uiId: FunctionUIConst.UI_LEGION_SHOP, funcId: FunctionConst.FUNCTION_LEGION_SHOP };
    this.tabLabelDatas = [{ ...ids, index: 2, label: '帮派集市', labelSkin: 'legion/img_shop2.png', isSelect: true }];
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('', FunctionUIConst.UI_LEGION_SHOP);
  }

  protected override onChangeUI(): void {
    if (!this.moduleUI) return void this.show();
    this.moduleUI.imgTitle.skin = 'legion/img_title_shop2.png';
    this.moduleUI.boxUI.addChild((this.page ??= new ComShop(MallConfig.LEGION, MARKET_TAG)));
  }
}
