import { countAfter, type HubEntry, HubModule } from '#modules/base/HubModule';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedID } from '#tables/RedID';
import { TabFrame3 } from '#ui/frames/TabFrame3';

const HALL = 7120002;
/** It stands above the main screen's button. */
const OFFSET = 52;

/** Each contest, with the window that it opens and the words before its count. */
// biome-ignore format: one line each
const ENTRIES: readonly HubEntry[] = [
  { uiId: UI.UI_DOU_FA_ENTER, funcId: F.FUNCTION_DOU_FA, opens: UI.UI_DOU_FA, index: 1, label: '擂台比武', guideId: 73, redId: RedID.v80001, status: countAfter('挑战帖:') },
  { uiId: UI.UI_HUNTING_PVP_ENTER, funcId: F.FUNCTION_HUNTING_PVP, opens: UI.UI_HUNTING_PVP, index: 4, label: '猎物争夺', guideId: 94, redId: 80010, status: countAfter('挑战次数:') },
  { uiId: UI.UI_QunXianHuiEnter, funcId: F.FUNCTION_QUNXIANHUI, opens: UI.UI_QunXianHuiMain, index: 2, label: '群侠会', guideId: 70, redId: RedID.v80005, status: countAfter('挑战券:') },
  { uiId: UI.UI_REALM_BATTLE_ENTER, funcId: F.FUNCTION_REALM_BATTLE, opens: UI.UI_REALM_BATTLE, index: 3, label: '同境争霸', guideId: 74, redId: RedID.v80008, status: countAfter('剩余次数:') },
];

/** The arena hall, which leads to the contests. It is made at its first use, and from then on has their function ids. */
export class LunJianModule extends HubModule {
  protected override readonly hubType = 3;

  protected override makeEntries(): HubEntry[] {
    const offered = ENTRIES.filter(({ funcId }) => funcId !== F.FUNCTION_REALM_BATTLE || !GlobalFlags.wxiosHide);
    return offered.map(entry => ({ ...entry, isOpen: true }));
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new TabFrame3('lunJian', HALL), { centerX: OFFSET });
  }
}
