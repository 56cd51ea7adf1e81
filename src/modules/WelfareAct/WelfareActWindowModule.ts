import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { BaseModule } from '#modules/base/BaseModule';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { FullTabFrame } from '#ui/frames/FullTabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { ToadBlessingModule } from './ToadBlessingModule';

/** The welfare window. Its one tab is the toad's blessing. */
export class WelfareActWindowModule extends BaseModule<FullTabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/welfareAct.json'];
    const ids = { uiId: FunctionUIConst.UI_TOAD_BLESS, funcId: FunctionConst.FUNCTION_TOAD_BLESS, redId: RedID.v2800 };
    this.tabLabelDatas = [
      { ...ids, index: 1, labelSkin: 'welfareAct/jcsf.png', module: ToadBlessingModule.getInstance() },
    ];
    this.addOpenWindowIds(FunctionConst.FUNCTION_WELFARE_ACT);
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    this.moduleUI = new FullTabFrame();
    this.moduleUI.btnClose.skin = 'welfareAct/btnBack.png';
    this.moduleUI.imgBottom.skin = 'welfareAct/img_bottom.png';
  }

  /** Without its tab there is nothing to show. */
  override openWindow(id: number, params?: unknown): void {
    if (FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_TOAD_BLESS)) super.openWindow(id, params);
  }
}
