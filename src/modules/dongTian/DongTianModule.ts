import { goodNews } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DongTianData } from '#data/home/DongTianData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type {
  DongtianAutoTime_C,
  DongtianDispatch_C,
  DongtianEmploy_C,
  DongtianExplore_C,
  DongtianFuwaNum_C,
  DongtianLog_C,
  DongtianMain_C,
  DongtianPanelRefresh_C,
  DongtianRefresh_C,
  DongtianRemainTime_C,
  DongtianResult_C,
  DongtianWufa_C,
  DTAutoVO,
  JuBaoPenMain_C,
  JuBaoPenVO,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { isClaimed, markBought, markClaimed } from './bowlRules';
import { Closed, isMe, isSameSlot, isSameTreasure, type SlotAddress } from './landRules';
import type { DongTianPanel } from './view/DongTianPanel';
import { DongTianWindow } from './view/DongTianWindow';
import { sideWindows } from './view/sideWindows';

const OWN_LAND = '0';

/** The home land, where workers collect treasures and rob those of other lands. */
export class DongTianModule extends BaseModule<DongTianWindow> {
  readonly windows = sideWindows(this);

  readonly #data = DongTianData.getInstance();
  /** A land has come and opens the window, which then need not ask for one. */
  #isOpenedByReply = false;
  /** A land was asked for while the window was closed, and is to open it. */
  #isToOpen = false;
  /** The player is on his way to a land. One that only comes again leaves his windows open. */
  #isGoing = false;
  /** The reply to a claim does not tell which tier of the bowl it was. */
  #claimedTier: JuBaoPenVO | undefined;

  get #panel(): DongTianPanel | undefined {
    return this.moduleUI?.panelView;
  }

  protected override initListeners(): void {
    this.addSocketListener(Cmd.DongtianMain_C, this.onDongtianMain_C);
    this.addSocketListener(Cmd.DongtianEmploy_C, this.onDongtianEmploy_C);
    this.addSocketListener(Cmd.DongtianWufa_C, this.onDongtianWufa_C);
    this.addSocketListener(Cmd.DongtianExplore_C, this.onDongtianExplore_C);
    this.addSocketListener(Cmd.JuBaoPenGet_C, this.onJuBaoPenGet_C);
    this.addMessageListener(ModuleCommand.DONG_TIAN_POP_EVENT, this.onMarker);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Dongtian.proto', 'proto/JuBaoPen.proto', 'res/ui/dongTian.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_DONG_TIAN, FunctionUIConst.UI_DONG_TIAN);
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const window = new DongTianWindow(this);
    this.moduleUI = window;
    for (const button of [window.btnClose, window.btn_close]) button.on('click', this, this.#leaveLand);
    window.closeHandler = () => this.#leaveLand();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DongtianRefresh_C, this.onDongtianRefresh_C);
    this.addSocketListener(Cmd.DongtianPanelRefresh_C, this.onDongtianPanelRefresh_C);
    this.addSocketListener(Cmd.DongtianLog_C, this.onDongtianLog_C);
    this.addSocketListener(Cmd.DongtianDispatch_C, this.onDongtianDispatch_C);
    this.addSocketListener(Cmd.DongtianFuwaNum_C, this.onDongtianFuwaNum_C);
    this.addSocketListener(Cmd.DongtianResult_C, this.onDongtianResult_C);
    this.addSocketListener(Cmd.DongtianRemainTime_C, this.onDongtianRemainTime_C);
    this.addSocketListener(Cmd.DongtianAutoTime_C, this.onDongtianAutoTime_C);
    this.addSocketListener(Cmd.DongtianAuto_C, this.onDongtianAuto_C);
    this.addSocketListener(Cmd.DongtianStop_C, this.onDongtianStop_C);
    this.addSocketListener(Cmd.JuBaoPenMain_C, this.onJuBaoPenMain_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onPurchase);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askAgain);
    if (!this.#isOpenedByReply) this.goTo(OWN_LAND);
    this.#isOpenedByReply = false;
  }

  protected override onClose(): void {
    if (isMe(this.#data._nowMsg?.userId)) this.tellClosed(Closed.LAND);
  }

  goTo(userId: string): void {
    this.windows.workers.close();
    this.#isGoing = true;
    this.#askLand(userId);
  }

  tellClosed(type: number): void {
    this.sendSocketMessage({ type }, Cmd.DongtianClose_S);
  }

  refreshLand(): void {
    this.payOnce({}, Cmd.DongtianRefresh_S, Cmd.DongtianRefresh_C);
  }

  askLog(): void {
    this.askFor({}, Cmd.DongtianLog_S, this.windows.log);
  }

  askWorkers(): void {
    this.askFor({}, Cmd.DongtianWufa_S, this.windows.workers);
  }

  hire(): void {
    this.payOnce({}, Cmd.DongtianEmploy_S, Cmd.DongtianEmploy_C);
  }

  explore(): void {
    this.windows.workers.close();
    this.windows.bowl.close();
    this.askFor({}, Cmd.DongtianExplore_S, this.windows.exploration);
  }

  exploreAnew(): void {
    this.sendOnce({}, Cmd.DongtianExploreRef_S, Cmd.DongtianExplore_C);
  }

  askTime({ userId, index }: SlotAddress, fuwaNum: number): void {
    this.askFor({ userId, index, fuwaNum }, Cmd.DongtianRemainTime_S);
  }

  /** The count includes the workers who are there already. */
  sendWorkers({ userId, index }: SlotAddress, fuwaNum: number): void {
    this.windows.detail.close();
    this.sendSocketMessage({ userId, index, fuwaNum }, Cmd.DongtianDispatch_S);
  }

  recall({ userId, index }: SlotAddress): void {
    this.windows.detail.close();
    this.sendSocketMessage({ userId, index }, Cmd.DongtianRecall_S);
    this.#renewWorkers();
  }

  /** The time of a treasure on the land has run out. */
  completeSlot(slot: SlotAddress): void {
    const land = this.#data._nowMsg;
    if (land) land.list = land.list.filter(one => !isSameSlot(one, slot));
    this.#closeOldDetail();
    this.#finish(slot);
  }

  /** The time in the detail window has run out. When that on the land does too, it is told from there. */
  endEstimate(slot: SlotAddress): void {
    this.windows.detail.close();
    if (!this.#panel?.isEnding(slot)) this.#finish(slot);
  }

  openManager(): void {
    if (FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_DONG_TIAN_AUTO)) this.#showManager();
  }

  tryManager(): void {
    this.sendOnce({}, Cmd.DongtianAutoAct_S, Cmd.DongtianAutoTime_C);
  }

  startManager(items: DTAutoVO[]): void {
    this.sendOnce({ items }, Cmd.DongtianAuto_S, Cmd.DongtianAuto_C);
  }

  stopManager(): void {
    this.sendOnce({}, Cmd.DongtianStop_S, Cmd.DongtianStop_C);
  }

  askBowl(): void {
    if (!FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_DONG_TIAN_JBP)) return;
    this.askFor({}, Cmd.JuBaoPenMain_S, this.windows.bowl);
  }

  claimBowl(tier: JuBaoPenVO): void {
    if (this.sendOnce({ id: tier.id }, Cmd.JuBaoPenGet_S, Cmd.JuBaoPenGet_C)) this.#claimedTier = tier;
  }

  private onDongtianMain_C(land: DongtianMain_C): void {
    if (!this.#isToOpen && this.#isTooLate(Cmd.DongtianMain_S)) return;
    if (this.#isGoing) for (const window of [this.windows.log, this.windows.exploration]) window.close();
    this.#isGoing = false;
    this.#showLand(land);
    if (this.isPop) return;
    this.#isOpenedByReply = true;
    this.show();
  }

  private onDongtianRefresh_C({ list, refreshNum, rnum }: DongtianRefresh_C): void {
    const own = this.#data.msg;
    if (own) this.#showLand(Object.assign(own, { list, refreshNum, rnum }));
  }

  private onDongtianPanelRefresh_C({ userId, list }: DongtianPanelRefresh_C): void {
    const land = this.#data._nowMsg;
    if (land?.userId !== userId) return;
    for (const slot of list) {
      land.list = [...land.list.filter(({ index }) => index !== slot.index), slot];
      this.#panel?.showSlot(slot);
    }
    this.#closeOldDetail();
    this.#renewWorkers();
  }

  private onDongtianLog_C({ list }: DongtianLog_C): void {
    this.windows.log.open().panelView.dataSource = list;
  }

  private onDongtianWufa_C({ list }: DongtianWufa_C): void {
    if (!this.#isTooLate(Cmd.DongtianWufa_S)) this.windows.workers.open().panelView.dataSource = list;
  }

  private onDongtianExplore_C(lands: DongtianExplore_C): void {
    const { exploration } = this.windows;
    if (this.#isTooLate(Cmd.DongtianExplore_S) || this.#isTooLate(Cmd.DongtianExploreRef_S, !!exploration.shown))
      return;
    exploration.open().panelView.dataSource = lands;
  }

  private onDongtianEmploy_C({ totalNum, freeNum }: DongtianEmploy_C): void {
    this.#change({ totalNum, freeNum });
    this.#renewWorkers();
  }

  private onDongtianDispatch_C({ freeNum }: DongtianDispatch_C): void {
    this.#change({ freeNum });
  }

  private onDongtianFuwaNum_C({ freeNum }: DongtianFuwaNum_C): void {
    this.#change({ freeNum });
    this.#renewWorkers();
  }

  private onDongtianResult_C({ item, energy }: DongtianResult_C): void {
    if (item.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [item]);
    this.#change({ energy });
    this.#renewWorkers();
  }

  private onDongtianRemainTime_C(estimate: DongtianRemainTime_C): void {
    this.windows.detail.shown?.panelView.setTime(estimate);
  }

  private onDongtianAutoTime_C({ autoTime }: DongtianAutoTime_C): void {
    this.#changeManager({ autoTime, isUsed: true });
  }

  private onDongtianAuto_C(): void {
    this.#changeManager({ isAuto: true });
  }

  private onDongtianStop_C(): void {
    this.#changeManager({ isAuto: false });
  }

  private onJuBaoPenMain_C({ juBaoPen }: JuBaoPenMain_C): void {
    this.windows.bowl.open().panelView.dataSource = juBaoPen;
  }

  private onJuBaoPenGet_C(): void {
    const [tier, page] = [this.#claimedTier, this.windows.bowl.made?.panelView];
    if (!tier || !page) return;
    this.#claimedTier = undefined;
    for (const one of page.dataSource) if (one.id === tier.id) markClaimed(one);
    if (tier.reward.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [tier.reward]);
    page.showPage();
    this.#change({ showJuBao: Number(!page.dataSource.every(isClaimed)) });
  }

  private onPurchase({ type, typeId }: RechargeSuccess_C): void {
    if (type === RechargeType.JU_BAO) {
      const page = this.windows.bowl.made?.panelView;
      for (const tier of page?.dataSource ?? []) if (tier.id === typeId) markBought(tier);
      page?.showPage();
    } else if (type === RechargeType.DONG_TIAN) {
      this.#askLand(OWN_LAND);
      goodNews('续费成功');
      this.openManager();
    }
  }

  private onMarker(marker: number): void {
    this.#panel?.markManager(marker === DongTianData.SHOW_MARKER);
  }

  #askAgain(): void {
    this.#isGoing = false;
    this.#askLand(this.#data._nowMsg?.userId ?? OWN_LAND);
  }

  /** What was asked for does not come up when the player has closed the window from which it was: the land, or its own. */
  #isTooLate(cmd: number, isOpen = this.isPop): boolean {
    return !isOpen && Connection.getInstance().isAnswerTo(cmd);
  }

  #askLand(userId: string): void {
    this.#isToOpen = !this._ispop;
    this.askFor({ userId }, Cmd.DongtianMain_S);
  }

  #showLand(land: DongtianMain_C): void {
    this.#data._nowMsg = land;
    if (isMe(land.userId)) {
      this.#data.msg = land;
      this.#data.dtTime = land.autoTime;
      this.windows.manager.shown?.showInfo();
      this.windows.renewal.shown?.showInfo();
    }
    this.#panel?.showInfo(land);
    this.#closeOldDetail();
  }

  /** The player closes the window. From another's land he comes back to his own, and to the list of lands. */
  #leaveLand(): void {
    const { _nowMsg: land, msg: own } = this.#data;
    this.close();
    if (!land || isMe(land.userId)) return;
    this.#data._nowMsg = own;
    this.show();
    if (own) this.#panel?.showInfo(own);
    this.explore();
  }

  #change(news: Partial<DongtianMain_C>): void {
    if (!this.#data.msg) return;
    Object.assign(this.#data.msg, news);
    this.#panel?.showOwnState();
  }

  #changeManager(news: Partial<DongtianMain_C>): void {
    this.#change(news);
    // The marker of an idle manager follows from it.
    this.#data.dtTime = this.#data.msg?.autoTime ?? 0;
    if (this.windows.manager.made) this.#showManager();
  }

  #showManager(): void {
    this.windows.renewal.close();
    this.windows.manager.open().showInfo();
  }

  #renewWorkers(): void {
    if (this.windows.workers.shown) this.askWorkers();
  }

  /** Another treasure may have taken the place of the one that the player sees, and would get his workers. */
  #closeOldDetail(): void {
    const seen = this.windows.detail.shown?.panelView.dataSource;
    if (seen && !this.#data._nowMsg?.list.some(slot => isSameTreasure(slot, seen))) this.windows.detail.close();
  }

  #finish({ userId, index }: SlotAddress): void {
    this.sendSocketMessage({ userId, index }, Cmd.DongtianFinish_S);
  }
}
