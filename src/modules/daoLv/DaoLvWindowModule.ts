import { GuideID } from '#data/progress/GuideID';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { TaoistCoupleModule } from './TaoistCoupleModule';
import { TaoistCoupleTravelModule } from './TaoistCoupleTravelModule';
import { DaoLvTabFrame } from './view/DaoLvTabFrame';

const { UI_DAO_LV, UI_DAO_LV_YOU_LI } = FunctionUIConst;

/** The window of the companions and the travels. */
export class DaoLvWindowModule extends BaseModule<DaoLvTabFrame> {
  #key = 0;

  /** Both ids open it on the companions. A parameter above 0 asks for the companion who gives the workers stamina. */
  override openWindow(id: number, params?: unknown): void {
    if (id !== UI_DAO_LV && id !== UI_DAO_LV_YOU_LI) return;
    this.#key = id === UI_DAO_LV && Array.isArray(params) ? Number(params[0] ?? 0) : 0;
    for (const tab of this.tabLabelDatas!) tab.isSelect = tab.uiId === UI_DAO_LV;
    // The tab may be shown already, with another companion.
    this.moduleUI?.boxUI.removeChildren();
    if (this.isPop) this.refreshTab();
    this.show();
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/daoLv.json', 'proto/TaoistCouple.proto'];
    const [companions, travels] = [TaoistCoupleModule.getInstance(), TaoistCoupleTravelModule.getInstance()];
    this.tabLabelDatas = [
      { index: 1, uiId: UI_DAO_LV, label: '道侣', redId: RedID.v900031, module: companions },
      { index: 2, uiId: UI_DAO_LV_YOU_LI, label: '游历', redId: RedID.v900032, module: travels, guideId: GuideID.ID33 },
    ].map(tab => ({ ...tab, funcId: FunctionConst.FUNCTION_DAO_LV, labelSkin: `daoLv/tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.moduleUI ??= new DaoLvTabFrame();
  }

  protected override onChangeUI({ uiId }: TabLabelVO): void {
    if (uiId === UI_DAO_LV) TaoistCoupleModule.getInstance().show(this.#key);
    else TaoistCoupleTravelModule.getInstance().show();
  }
}
