import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { HuntZdModule } from '../huntZd/HuntZdModule';
import { HuntModule } from './HuntModule';

/** The window with a tab for the hunt and one for the rivalry. */
export class HuntWindowModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/hunt.json', 'proto/PrivilegeCardBuf.proto'];
    this.tabLabelDatas = [
      {
        uiId: UI.UI_HUNTING,
        funcId: F.FUNCTION_HUNTING,
        label: '狩猎',
        labelSkin: 'hunt/lb1.png',
        index: 1,
        redId: 800090,
        module: HuntModule.getInstance(),
      },
      {
        uiId: UI.UI_HUNTING_PVP,
        funcId: F.FUNCTION_HUNTING_PVP,
        label: '猎物争夺',
        labelSkin: 'hunt/lb2.png',
        index: 2,
        redId: 800100,
        module: HuntZdModule.getInstance(),
        alwaysShow: true,
      },
    ];
    this.addOpenWindowIds(UI.UI_HUNT_MIBAO_SHOP);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('hunt', F.FUNCTION_HUNTING);
  }

  override openWindow(id: number, params?: unknown): void {
    const hunt = HuntModule.getInstance();
    const isShop = id === UI.UI_HUNT_MIBAO_SHOP;
    hunt.leadsToShop = isShop && !hunt.isPop;
    if (isShop && hunt.isPop) hunt.moduleUI!.showMiBao();
    else super.openWindow(id, params);
  }

  /** The hunt stays when its shop closes. */
  override closeWindow(id?: number): void {
    if (!HuntModule.getInstance().isPop || id !== UI.UI_HUNT_MIBAO_SHOP) super.closeWindow(id);
  }
}
