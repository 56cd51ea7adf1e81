import { TianFuModule } from '#modules/tianFu/TianFuModule';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { RealmStageModule } from './RealmStageModule';
import { RealmFrame } from './view/RealmFrame';

/** The window of the role's cultivation, with a tab for its stage and one for its talents. */
export class RealmModule extends BaseModule<RealmFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/realm.json'];
    this.tabLabelDatas = [
      {
        uiId: FunctionUIConst.UI_STAGE,
        funcId: FunctionConst.FUNCTION_STAGE,
        index: 1,
        label: '境界',
        labelSkin: 'realm/lb1.png',
        redId: RedID.v360101,
        module: RealmStageModule.getInstance(),
        isSelect: true,
      },
      {
        uiId: FunctionUIConst.UI_TALENT,
        funcId: FunctionConst.FUNCTION_TALENT,
        index: 2,
        label: '天赋',
        labelSkin: 'realm/lb2.png',
        redId: RedID.v360201,
        module: TianFuModule.getInstance(),
      },
    ];
  }

  protected override onActive(): void {
    this.moduleUI ??= new RealmFrame();
  }

  /** The talents may be opened with the one that is to come into view. */
  protected override onChangeUI({ uiId }: TabLabelVO, params?: unknown): void {
    if (uiId === FunctionUIConst.UI_TALENT) TianFuModule.getInstance().showInfo(Number([params].flat()[0]) || 0);
    else RealmStageModule.getInstance().show();
  }
}
