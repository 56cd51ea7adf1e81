import { GuideID } from '#data/progress/GuideID';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { MiningDigModule } from './MiningDigModule';
import { MiningSiteModule } from './MiningSiteModule';

/** The window of the mine, with a tab for its copy and one for digging. */
export class MiningWindowModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/mining.json'];
    const funcId = FunctionConst.FUNCTION_MINING_SITE;
    this.tabLabelDatas = [
      {
        uiId: UI.UI_MINING_SITE,
        funcId,
        index: 1,
        labelSkin: 'mining/tab1.png',
        redId: 800111,
        module: MiningSiteModule.getInstance(),
      },
      {
        uiId: UI.UI_MINING_DIG,
        funcId,
        index: 2,
        labelSkin: 'mining/tab2.png',
        redId: 800110,
        guideId: GuideID.ID100,
        module: MiningDigModule.getInstance(),
      },
    ];
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('mining', UI.UI_MINING_SITE);
  }
}
