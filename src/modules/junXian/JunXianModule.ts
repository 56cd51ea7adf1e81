import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { JunXianLevelModule } from './JunXianLevelModule';
import { JunXianRankModule } from './JunXianRankModule';
import { JunXianTabFrame } from './view/JunXianTabFrame';

/** The window of the military rank, with the merit ranking and the player's merit level. */
export class JunXianModule extends BaseModule<JunXianTabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/junXian.json'];
    const tabs = [
      { uiId: FunctionUIConst.UI_JUN_XIAN_RANK, index: 1, label: '军功排行', module: JunXianRankModule.getInstance() },
      {
        uiId: FunctionUIConst.UI_JUN_XIAN_LEVEL,
        index: 2,
        label: '军功等级',
        module: JunXianLevelModule.getInstance(),
      },
    ];
    const funcId = FunctionConst.FUNCTION_JUNXIAN;
    this.tabLabelDatas = tabs.map(tab => ({ ...tab, funcId, labelSkin: `junXian/tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.moduleUI ??= new JunXianTabFrame();
  }
}
