import { countAfter, type HubEntry, HubModule } from '#modules/base/HubModule';
import { ClothWindowModule } from '#modules/cloth/ClothWindowModule';
import { DaoLvWindowModule } from '#modules/daoLv/DaoLvWindowModule';
import { DongTianModule } from '#modules/dongTian/DongTianModule';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame3 } from '#ui/frames/TabFrame3';

const HUB = 7120000;
/** It stands above the main screen's button. */
const OFFSET = -152;

/** Each entry, with the window that it opens and the words before its count, if it has one. */
// biome-ignore format: one line each
const ENTRIES: readonly HubEntry[] = [
  { uiId: UI.UI_DONG_TIAN_ENTER, funcId: F.FUNCTION_DONG_TIAN, opens: UI.UI_DONG_TIAN, index: 2, label: '家园', guideId: 18, redId: RedID.v90004, status: countAfter('闲置福娃:') },
  { uiId: UI.UI_DAO_LV_ENTER, funcId: F.FUNCTION_DAO_LV, opens: UI.UI_DAO_LV, index: 3, label: '道侣', guideId: 30, redId: RedID.v90003, status: countAfter('剩余游历:') },
  { uiId: UI.UI_CLOTH_ENTER, funcId: F.FUNCTION_CLOTH, opens: UI.UI_CLOTH_BODY, index: 4, label: '幻衣舫', guideId: 67, redId: RedID.v90001 },
  { uiId: UI.UI_BACKAPACK2, funcId: F.FUNCTION_EQUIP, opens: UI.UI_BACKAPACK, index: 5, label: '乾坤袋', guideId: 79, redId: RedID.v21000 },
];

/** The menu of the home button. */
export class XianFuModule extends HubModule {
  protected override readonly hubType = 1;

  /** Each of its ids shows the menu, not an entry. */
  override openWindow(): void {
    this.popup();
  }

  protected override makeEntries(): HubEntry[] {
    // These claim their function ids too, and whoever claims an id last has it.
    DongTianModule.getInstance();
    DaoLvWindowModule.getInstance();
    ClothWindowModule.getInstance();
    return ENTRIES.map(entry => ({ ...entry, isOpen: true }));
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new TabFrame3('xianfu', HUB), { centerX: OFFSET });
  }
}
