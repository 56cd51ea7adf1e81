import { BaseModule } from '#modules/base/BaseModule';
import type { TabLabelVO } from '#modules/base/TabLabelVO';
import { ClothWindowModule } from '#modules/cloth/ClothWindowModule';
import { DaoLvWindowModule } from '#modules/daoLv/DaoLvWindowModule';
import { DongTianModule } from '#modules/dongTian/DongTianModule';
import type { FunctionData_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { TabFrame3 } from '#ui/frames/TabFrame3';
import { LayerManager } from '#ui/layers/LayerManager';

const HUB = 7120000;
/** Three hubs share the request for their counts. */
const HUB_TYPE = 1;
/** It stands above the main screen's button. */
const OFFSET = -152;

/** Each entry, with the window that it opens and the words before its count, if it has one. */
// biome-ignore format: one line each
const ENTRIES = [
  { uiId: UI.UI_DONG_TIAN_ENTER, funcId: F.FUNCTION_DONG_TIAN, opens: UI.UI_DONG_TIAN, index: 2, label: '家园', guideId: 18, redId: RedID.v90004, prefix: '闲置福娃:' },
  { uiId: UI.UI_DAO_LV_ENTER, funcId: F.FUNCTION_DAO_LV, opens: UI.UI_DAO_LV, index: 3, label: '道侣', guideId: 30, redId: RedID.v90003, prefix: '剩余游历:' },
  { uiId: UI.UI_CLOTH_ENTER, funcId: F.FUNCTION_CLOTH, opens: UI.UI_CLOTH_BODY, index: 4, label: '幻衣舫', guideId: 67, redId: RedID.v90001 },
  { uiId: UI.UI_BACKAPACK2, funcId: F.FUNCTION_EQUIP, opens: UI.UI_BACKAPACK, index: 5, label: '乾坤袋', guideId: 79, redId: RedID.v21000 },
];

const entryOf = (tab: TabLabelVO) => ENTRIES.find(({ uiId }) => uiId === tab.uiId)!;

/** The menu of the home button. */
export class XianFuModule extends BaseModule<TabFrame3> {
  /** Each of its ids shows the menu, not an entry. */
  override openWindow(): void {
    this.popup();
  }

  protected override onInit(): void {
    // These claim their function ids too, and whoever claims an id last has it.
    DongTianModule.getInstance();
    DaoLvWindowModule.getInstance();
    ClothWindowModule.getInstance();
    this.parentLayer = LayerManager.subPanel;
    this.tabLabelDatas = ENTRIES.map(entry => ({ ...entry, isOpen: true }));
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new TabFrame3('xianfu', HUB), { centerX: OFFSET });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.FunctionData_C, this.onFunctionData_C);
    this.sendSocketMessage({ type: HUB_TYPE }, Cmd.FunctionData_S);
  }

  protected override onChangeUI(tab: TabLabelVO): void {
    this.close();
    this.dispatch(ModuleCommand.OPEN_WINDOW_BY_ID, entryOf(tab).opens);
  }

  private onFunctionData_C({ type, vo }: FunctionData_C): void {
    if (type !== HUB_TYPE) return;
    const tabs = this.tabLabelDatas!;
    for (const { functionId, data } of vo) {
      const tab = tabs.find(({ funcId }) => funcId === functionId);
      const prefix = tab && entryOf(tab).prefix;
      if (prefix) tab.params = data.slice(0, 1).map(count => prefix + count);
    }
    this.moduleUI!.refreshTab(tabs);
  }
}
