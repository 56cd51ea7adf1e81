import { TimeUtil } from '#core/text/TimeUtil';
import { openById } from '#data/openById';
import type { AccRechargeGet_C, AccRechargeMain_C, RegularActivityOpen_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { LayerManager } from '#ui/layers/LayerManager';
import { inClaimOrder, RewardState } from '#ui/rewards/RewardState';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { RechargeGiftConfig } from './RechargeGiftConfig';
import { AccRechargePanel } from './view/AccRechargePanel';
import { RechargeGiftView } from './view/RechargeGiftView';

const { FUNCTION_RECHARGE_GIFT: funcId, FUNCTION_RECHARGE } = FunctionConst;

/** A tab with an activity shows the rewards of its `type`, any other the entries of that type. */
const TABS = [
  { uiId: UI.UI_RECHARGE_GIFT, index: 1, skin: 'imgHaoli', redId: RedID.v1400, type: 1 },
  { uiId: UI.UI_RECHARGE_JIJIN, index: 5, skin: 'imgJiJin', redId: RedID.v1405, type: 2 },
  { uiId: UI.UI_RECHARGE_TOTAL, index: 2, skin: 'imgLeiChong', redId: RedID.v1401, type: 1, actType: 4 },
  { uiId: UI.UI_RECHARGE_DAYS, index: 3, skin: 'imgLeiTian', redId: RedID.v1402, type: 2, actType: 5 },
  { uiId: UI.UI_RECHARGE_EVERYDAY, index: 4, skin: 'imgEveryDay', redId: RedID.v1403, type: 3, actType: 8 },
];

/** Five tabs have to share the width of the window. */
const TAB_LOOK = { skin: 'common/tab_plus3.png', space: 2 };

/** Gathers the ways to the paid features, and rewards what the player has paid so far. */
export class RechargeGiftModule extends BaseModule<TabFrame4> {
  entryPage: RechargeGiftView | undefined;
  rewardPage: AccRechargePanel | undefined;

  /** The types of the activities that run. Until the server has told, all do. */
  #running: readonly number[] | undefined;
  #rewards: AccRechargeMain_C | undefined;
  #entryType = 1;

  /** The player may have closed the window when the server confirms his claim. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.AccRechargeGet_C, this.onAccRechargeGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/rechargeGift.json', 'proto/AccRecharge.proto'];
    this.tabLabelDatas = TABS.map(tab => ({ ...tab, funcId, labelSkin: `rechargeGift/${tab.skin}.png` }));
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    this.moduleUI = new TabFrame4();
    Object.assign(this.moduleUI.btnTab, TAB_LOOK);
    this.entryPage = new RechargeGiftView();
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.showEntries);
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, this.showEntries);
    this.addSocketListener(Cmd.RegularActivityOpen_C, this.onRegularActivityOpen_C);
    this.addSocketListener(Cmd.AccRechargeMain_C, this.onAccRechargeMain_C);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askRewards);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#askRewards);
    this.keepFresh(this.#askActivities);
  }

  protected override checkFuncUIOpen(tab: TabLabelVO): boolean {
    return super.checkFuncUIOpen(tab) && (!tab.actType || (this.#running?.includes(tab.actType) ?? true));
  }

  protected override onChangeUI({ uiId }: TabLabelVO): void {
    if (!this.moduleUI) return void this.show();
    const { imgTitle, boxUI } = this.moduleUI;
    const { type, actType } = TABS.find(tab => tab.uiId === uiId)!;
    imgTitle.skin = 'rechargeGift/imgTitle.png';
    if (actType) {
      boxUI.addChild((this.rewardPage ??= new AccRechargePanel(this)));
      this.#askRewards();
    } else {
      this.#entryType = type;
      this.showEntries();
      boxUI.addChild(this.entryPage!).list.scrollTo(0);
    }
  }

  /** The id 0 stands for the page's free item. */
  onAccRechargeGet_S(type: number, id: number): void {
    this.sendOnceEach({ type, id }, Cmd.AccRechargeGet_S, Cmd.AccRechargeGet_C);
  }

  goToTopUp(): void {
    openById(FUNCTION_RECHARGE);
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, funcId);
  }

  private showEntries(): void {
    this.entryPage!.list.array = RechargeGiftConfig.getInstance().getRechargeGifts(this.#entryType);
  }

  private onRegularActivityOpen_C({ funtionId, actList }: RegularActivityOpen_C): void {
    if (funtionId !== funcId) return;
    this.#running = actList.map(({ actType }) => actType);
    this.refreshTab();
    const { btnTab, currDatas } = this.moduleUI!;
    btnTab.visible = currDatas.length > 1;
    // The activity of the tab that was on show may be over.
    if (btnTab.selectedIndex < 0 && currDatas.length) btnTab.selectedIndex = 0;
  }

  private onAccRechargeMain_C(rewards: AccRechargeMain_C): void {
    const byId = rewards.rechargeVO.sort((one, other) => one.id - other.id);
    rewards.rechargeVO = inClaimOrder(byId, ({ state }) => state);
    // The page is drawn again after each claim: it needs the moment.
    rewards.time += TimeUtil.getServerTime();
    this.#rewards = rewards;
    this.#showRewards();
  }

  private onAccRechargeGet_C({ type, id, reward }: AccRechargeGet_C): void {
    if (reward.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [reward]);
    const rewards = this.#rewards;
    if (rewards?.type !== type) return;
    const step = rewards.rechargeVO.find(one => one.id === id);
    if (id === 0) rewards.freeState = 1;
    else if (step) {
      step.state = RewardState.CLAIMED;
      rewards.rechargeVO = [...rewards.rechargeVO.filter(one => one !== step), step];
    }
    this.#showRewards();
  }

  #askActivities(): void {
    this.askFor({ funtionId: funcId, kind: 1, param: 1 }, Cmd.RegularActivityOpen_S);
  }

  #askRewards(): void {
    const tab = TABS.find(({ uiId }) => uiId === this.openTarget?.uiId);
    if (tab?.actType) this.askFor({ type: tab.type }, Cmd.AccRechargeMain_S);
  }

  #showRewards(): void {
    if (this.rewardPage?.onStage) this.rewardPage.dataSource = this.#rewards!;
  }
}
