import { GuideID } from '#data/progress/GuideID';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { PetBindModule } from './PetBindModule';
import { PetCallModule } from './PetCallModule';
import { PetModule } from './PetModule';
import { PET_FILES } from './petRules';

/** The window of the heroes: all that the player has, their bonds, and recruiting. */
export class PetWindowModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = PET_FILES;
    this.addOpenWindowIds(UI.UI_PET_TOGETHER);
    // biome-ignore format: one line each
    this.tabLabelDatas = [
      { index: 1, uiId: UI.UI_PET, funcId: F.FUNCTION_PET, label: '侠客', redId: RedID.v5001, module: PetModule.getInstance() },
      { index: 2, uiId: UI.UI_PET_BIND, funcId: F.FUNCTION_PET_BIND, label: '羁绊', redId: RedID.v26, module: PetBindModule.getInstance() },
      { index: 3, uiId: UI.UI_PET_CALL, funcId: F.FUNCTION_PET_CALL, label: '召唤', redId: RedID.v50001, guideId: GuideID.ID39, module: PetCallModule.getInstance() },
    ].map(tab => ({ ...tab, labelSkin: `pet/tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('pet', UI.UI_PET);
  }
}
