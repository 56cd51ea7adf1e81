import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { BagModule } from './BagModule';
import { CastingModule } from './CastingModule';

/** The window of the bag: what is in it, and casting. */
export class BagTabModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/bag.json'];
    this.tabLabelDatas = [
      {
        uiId: FunctionUIConst.UI_BACKAPACK,
        funcId: FunctionConst.FUNCTION_EQUIP,
        index: 1,
        label: '背包',
        labelSkin: 'bag/tab1.png',
        redId: RedID.v21,
        module: BagModule.getInstance(),
      },
      {
        uiId: FunctionUIConst.UI_CASTING,
        funcId: FunctionConst.FUNCTION_CASTING,
        index: 2,
        label: '熔 铸',
        labelSkin: 'bag/tab2.png',
        redId: RedID.v2101,
        module: CastingModule.getInstance(),
      },
    ];
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('bag', FunctionUIConst.UI_BACKAPACK);
  }
}
