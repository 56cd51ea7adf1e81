import { BaseModule } from '#modules/base/BaseModule';
import type { TabLabelVO } from '#modules/base/TabLabelVO';
import type { FunctionData_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { TabFrame3 } from '#ui/frames/TabFrame3';
import { LayerManager } from '#ui/layers/LayerManager';

const HALL = 7120002;
/** Three hubs share the request for their counts. */
const HUB_TYPE = 3;
/** It stands above the main screen's button. */
const OFFSET = 52;

/** Each contest, with the window that it opens and the words before its count. */
// biome-ignore format: one line each
const ENTRIES = [
  { uiId: UI.UI_DOU_FA_ENTER, funcId: F.FUNCTION_DOU_FA, opens: UI.UI_DOU_FA, index: 1, label: '擂台比武', guideId: 73, redId: RedID.v80001, prefix: '挑战帖:' },
  { uiId: UI.UI_HUNTING_PVP_ENTER, funcId: F.FUNCTION_HUNTING_PVP, opens: UI.UI_HUNTING_PVP, index: 4, label: '猎物争夺', guideId: 94, redId: 80010, prefix: '挑战次数:' },
  { uiId: UI.UI_QunXianHuiEnter, funcId: F.FUNCTION_QUNXIANHUI, opens: UI.UI_QunXianHuiMain, index: 2, label: '群侠会', guideId: 70, redId: RedID.v80005, prefix: '挑战券:' },
  { uiId: UI.UI_REALM_BATTLE_ENTER, funcId: F.FUNCTION_REALM_BATTLE, opens: UI.UI_REALM_BATTLE, index: 3, label: '同境争霸', guideId: 74, redId: RedID.v80008, prefix: '剩余次数:' },
];

const entryOf = (tab: TabLabelVO) => ENTRIES.find(({ uiId }) => uiId === tab.uiId)!;

/** The arena hall, which leads to the contests. It is made at its first use, and from then on has their function ids. */
export class LunJianModule extends BaseModule<TabFrame3> {
  protected override onInit(): void {
    const offered = ENTRIES.filter(({ funcId }) => funcId !== F.FUNCTION_REALM_BATTLE || !GlobalFlags.wxiosHide);
    this.parentLayer = LayerManager.subPanel;
    this.tabLabelDatas = offered.map(entry => ({ ...entry, isOpen: true }));
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new TabFrame3('lunJian', HALL), { centerX: OFFSET });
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
      if (tab) tab.params = data.slice(0, 1).map(count => entryOf(tab).prefix + count);
    }
    this.moduleUI!.refreshTab(tabs);
  }
}
