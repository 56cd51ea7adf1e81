/*
 * Builds the menu of challenge modes from a table that ties each mode's ids, label and module to a
 * way of writing its state. The hub base class takes the entries from `makeEntries`, and
 * `onActive` supplies the window with the tabs. A state is written from the strings that the
 * server sends for the function, either as attempts left or as floor and stage.
 */
import { GuideID } from '#data/progress/GuideID';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame3 } from '#ui/frames/TabFrame3';
import { countAfter, type HubEntry, HubModule } from '../base/HubModule';
import { FiveSecretRealmModule } from '../fiveSecretRealm/FiveSecretRealmModule';
import { HuntWindowModule } from '../hunt/HuntWindowModule';
import { MiningWindowModule } from '../mining/MiningWindowModule';
import { XiangMoTaModule } from '../xiangMoTa/XiangMoTaModule';
import { YaoWangModule } from '../yaoWang/YaoWangModule';
import { YiShouRqModule } from '../yiShouRq/YiShouRqModule';

const HALL_WINDOW = 7120001;

const attempts = countAfter('剩余次数:');
/**
 * Expects at least two strings: ['1', '4'] becomes 当前:1-4层.
 */
const progress = ([floor, stage]: readonly string[]) => `当前:${floor}-${stage}层`;

/**
 * A function and not a constant, so that the modules are fetched when the entries are made and not
 * while this code is being imported. The tabs stand in the order of this list, not by `index`: the
 * tower has index 3 but is the fifth tab. A new mode therefore shifts those after it.
 */
const entries = (): HubEntry[] => [
  {
    uiId: UI.UI_YAO_WANG_ENTER,
    funcId: F.FUNCTION_YAO_WANG,
    opens: UI.UI_YAO_WANG,
    label: '挑战群雄',
    index: 1,
    guideId: GuideID.ID28,
    redId: RedID.v80002,
    module: YaoWangModule.getInstance(),
    status: attempts,
  },
  {
    uiId: UI.UI_HUNTING_ENTER,
    funcId: F.FUNCTION_HUNTING,
    opens: UI.UI_HUNTING,
    label: '狩猎',
    index: 7,
    guideId: GuideID.ID82,
    redId: RedID.v80009,
    module: HuntWindowModule.getInstance(),
    status: attempts,
  },
  {
    uiId: UI.UI_YSRQ_ENTER,
    funcId: F.FUNCTION_YSRQ,
    opens: UI.UI_YSRQ,
    label: '驱除鞑虏',
    index: 2,
    guideId: GuideID.ID35,
    redId: RedID.v80003,
    module: YiShouRqModule.getInstance(),
    status: attempts,
  },
  {
    uiId: UI.UI_MINING_ENTER,
    funcId: F.FUNCTION_MINING_SITE,
    opens: UI.UI_MINING_SITE,
    label: '矿场',
    index: 8,
    guideId: GuideID.ID96,
    redId: RedID.v80011,
    module: MiningWindowModule.getInstance(),
    status: progress,
  },
  {
    uiId: UI.UI_XIANG_MO_TA_ENTER,
    funcId: F.FUNCTION_XIANG_MO_TA,
    opens: UI.UI_XIANG_MO_TA,
    label: '降魔塔',
    index: 3,
    guideId: GuideID.ID46,
    redId: RedID.v80004,
    module: XiangMoTaModule.getInstance(),
    status: progress,
  },
  {
    uiId: UI.UI_COPY_WUXIN_ENTER,
    funcId: F.FUNCTION_COPY_WUXIN,
    opens: UI.UI_COPY_WUXIN,
    label: '王陵地宫',
    index: 5,
    guideId: GuideID.ID77,
    redId: RedID.v80006,
    module: FiveSecretRealmModule.getInstance(),
    status: progress,
  },
];

/** The challenge hall: a menu of the modes, each with what is left of it or how far the player has come. */
export class TiaoZhanModule extends HubModule {
  protected override readonly hubType = 2;

  protected override makeEntries(): HubEntry[] {
    // Sets the flag on a copy of every entry, so the table above need not repeat it.
    return entries().map(entry => ({ ...entry, openParentUI: false }));
  }

  protected override onActive(): void {
    // The frame is built on the first activation and kept for later ones.
    this.moduleUI ??= new TabFrame3('tiaoZhan', HALL_WINDOW);
  }
}
