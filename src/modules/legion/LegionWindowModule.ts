import { GameData } from '#data/GameData';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { BaseModule } from '../base/BaseModule';
import { CommonModule } from '../common/CommonModule';
import { LegionModule } from './LegionModule';

const ENTRIES = [
  { uiId: UI.UI_LEGION_LIST, index: 1, label: '帮派列表' },
  { uiId: UI.UI_LEGION_MAIN, index: 2, label: '家 族' },
  { uiId: UI.UI_LEGION_MEMBER, index: 3, label: '成 员' },
];

/** Leads the guild's window ids to its module. It has no window itself. */
export class LegionWindowModule extends BaseModule {
  protected override onInit(): void {
    const shared = { funcId: FunctionConst.FUNCTION_LEGION, module: LegionModule.getInstance(), openParentUI: false };
    this.tabLabelDatas = ENTRIES.map(entry => ({ ...entry, ...shared }));
  }

  /** Without a guild every way leads to the list. */
  override openWindow(id: number): void {
    if (!CommonModule.functionOpen(FunctionConst.FUNCTION_LEGION)) return;
    const wanted = id === FunctionConst.FUNCTION_LEGION ? UI.UI_LEGION_MAIN : id;
    LegionModule.getInstance().toggle(GameData.roleVO.corpsId ? wanted : UI.UI_LEGION_LIST);
  }

  override closeWindow(id: number): void {
    LegionModule.getInstance().onCloseWin(id === FunctionConst.FUNCTION_LEGION ? UI.UI_LEGION_MAIN : id);
  }
}
