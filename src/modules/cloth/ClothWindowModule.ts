import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { ClothModule } from './ClothModule';
import { ClothPage } from './clothRules';
import { ClothTabFrame } from './view/ClothTabFrame';

const TABS = [
  { index: ClothPage.BODY, uiId: FunctionUIConst.UI_CLOTH_BODY, label: '形象', redId: RedID.v900011, isSelect: true },
  { index: ClothPage.HEAD, uiId: FunctionUIConst.UI_CLOTH_HEAD, label: '头像', redId: RedID.v900012 },
  { index: ClothPage.TITLE, uiId: FunctionUIConst.UI_CLOTH_TITLE, label: '称号', redId: RedID.v900013 },
];

/** The window of the wardrobe, with tabs for outfits, heads and titles. */
export class ClothWindowModule extends BaseModule<ClothTabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/ClothSoul.proto', 'res/ui/cloth.json'];
    const shared = { funcId: FunctionConst.FUNCTION_CLOTH, module: ClothModule.getInstance() };
    this.tabLabelDatas = TABS.map(tab => ({ ...tab, ...shared, labelSkin: `cloth/tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.moduleUI ??= new ClothTabFrame();
  }

  protected override onChangeUI({ index }: TabLabelVO): void {
    ClothModule.getInstance().showInfo(index);
  }
}
