import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { BaseModule } from '#modules/base/BaseModule';
import type { TabLabelVO } from '#modules/base/TabLabelVO';
import type { RegularActivityOpen_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { RedID } from '#tables/RedID';
import { FullTabFrame } from '#ui/frames/FullTabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { ActType } from './ActType';
import { GroupBuyModule } from './GroupBuyModule';
import { HolidayPackModule } from './HolidayPackModule';
import { HolidayRaffleModule } from './HolidayRaffleModule';
import { RankActModule } from './RankActModule';

const funcId = FunctionConst.FUNCTION_CYCLE_ACTIVE;

function tabOf(uiId: number, index: number, module: BaseModule, redId = 0): TabLabelVO {
  return { uiId, funcId, index, module, redId, labelSkin: `cycleAct/img_title${index}.png`, isOpen: false };
}

/** The window of the activities that come and go. At each opening the server says which of its tabs there are. */
export class CycleActModule extends BaseModule<FullTabFrame> {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.RegularActivityOpen_C, this.onRegularActivityOpen_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/cycleAct.json'];
    this.tabLabelDatas = [
      tabOf(ActType.GROUP_BUY, 3, GroupBuyModule.getInstance(), RedID.v3001),
      tabOf(ActType.RAFFLE, 4, HolidayRaffleModule.getInstance(), RedID.v3005),
      tabOf(ActType.PACKS, 5, HolidayPackModule.getInstance(), RedID.v3003),
      tabOf(ActType.RECHARGE_RANK, 1, RankActModule.getInstance()),
    ];
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const frame = (this.moduleUI = new FullTabFrame());
    frame.btnClose.skin = 'cycleAct/btn_close.png';
    frame.imgBottom.skin = 'res/ui/cycleAct/bg/img_bottom.png';
    frame.imgGround.skin = 'res/ui/cycleAct/bg/img_groupBuybg.jpg';
  }

  protected override onOpen(): void {
    this.keepFresh(this.askActivities);
  }

  protected override checkFuncUIOpen(tab: TabLabelVO): boolean {
    return !!tab.isOpen;
  }

  /** The frame comes up also without a tab. The router does not check the ids of tabs, so the function is checked here. */
  override openWindow(id: number): void {
    if (this.isPop) return void this.close();
    if (!FuncOpenManager.getInstance().checkAndShowTips(funcId)) return;
    this.#flag(this.#tabs.find(({ uiId }) => uiId === id));
    this.show();
  }

  get #tabs(): readonly TabLabelVO[] {
    return this.tabLabelDatas!;
  }

  private askActivities(): void {
    this.askFor({ kind: 1, funtionId: funcId }, Cmd.RegularActivityOpen_S);
  }

  private onRegularActivityOpen_C({ funtionId, actList }: RegularActivityOpen_C): void {
    if (funtionId !== funcId) return;
    for (const tab of this.#tabs) tab.isOpen = actList.some(({ actType }) => actType === tab.uiId);
    this.#flag(this.#tabs.find(tab => tab.isOpen && tab.isSelect));
    for (const { module, isOpen } of this.#tabs) if (!isOpen) module!.close();
    if (this.isPop) this.refreshTab();
  }

  /** Without a tab the first that runs is flagged. */
  #flag(chosen = this.#tabs.find(tab => tab.isOpen)): void {
    for (const tab of this.#tabs) tab.isSelect = tab === chosen;
  }
}
