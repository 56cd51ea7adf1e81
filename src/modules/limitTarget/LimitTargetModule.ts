import { TaskConfig } from '#data/progress/TaskConfig';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import type {
  LimitReachDataGet_C,
  LimitReachGiftGet_C,
  LimitReachGiftVO,
  LimitReachMain_C,
  LimitReachMissionGet_C,
  LimitReachTypeData_C,
  MissionRefresh_C,
  MissionVO,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { eventOf, isFree, type TargetEvent } from './targetRules';
import { LimitTargetEnter } from './view/LimitTargetEnter';
import { LimitTargetPanel } from './view/LimitTargetPanel';

const { FUNCTION_LIMIT_TARGET } = FunctionConst;
const { UI_LIMIT_TARGET, UI_LIMIT_TARGET_PANEL } = FunctionUIConst;

/** Events of a few days, each about one kind of progress: a ranking, missions, a ladder of thresholds, and gifts. */
export class LimitTargetModule extends OfferModule<TabFrame4> {
  /** By type. */
  mainData = new Map<number, TargetEvent>();
  eventList: LimitTargetEnter | undefined;
  panel: LimitTargetPanel | undefined;

  protected readonly rechargeType = RechargeType.LIMIT_REACH;
  /** The event that was opened last, with what the server has confirmed since. */
  #data: LimitReachTypeData_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.LimitReachDataGet_C, this.onLimitReachDataGet_C);
    this.addSocketListener(Cmd.LimitReachMissionGet_C, this.onLimitReachMissionGet_C);
    this.addSocketListener(Cmd.LimitReachGiftGet_C, this.onLimitReachGiftGet_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['proto/LimitReach.proto', 'res/ui/limitTarget.json'];
    this.addOpenWindowIds(FUNCTION_LIMIT_TARGET, UI_LIMIT_TARGET);
    this.addCloseWindowIds(FUNCTION_LIMIT_TARGET, UI_LIMIT_TARGET, UI_LIMIT_TARGET_PANEL);
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const frame = (this.moduleUI = new TabFrame4());
    frame.imgTitle.skin = 'limitTarget/title.png';
    this.eventList = new LimitTargetEnter(this);
    this.panel = new LimitTargetPanel(this);
    this.panel.on('leave', this, () => (frame.visible = true));
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.LimitReachMain_C, this.onLimitReachMain_C);
    this.addSocketListener(Cmd.LimitReachTypeData_C, this.onLimitReachTypeData_C);
    this.addSocketListener(Cmd.MissionRefresh_C, this.onMissionRefresh_C);
    this.moduleUI!.boxUI.addChild(this.eventList!);
    super.onOpen();
  }

  protected override onClose(): void {
    this.panel!.removeSelf();
  }

  override closeWindow(id?: number): void {
    if (id === UI_LIMIT_TARGET_PANEL) this.panel?.removeSelf();
    else if (id !== FUNCTION_LIMIT_TARGET) super.closeWindow();
  }

  ask(): void {
    this.askFor({}, Cmd.LimitReachMain_S);
    if (this.#data && this.panel!.onStage) this.openEvent(this.#data.type);
  }

  openEvent(type: number): void {
    this.sendOnceEach({ type }, Cmd.LimitReachTypeData_S, Cmd.LimitReachTypeData_C);
  }

  claimMissions(): void {
    this.sendOnce(
      { type: this.#data!.type },
      Cmd.LimitReachMissionGet_S,
      Cmd.LimitReachMissionGet_C,
      Cmd.MissionRefresh_C,
    );
  }

  claimThresholds(): void {
    this.sendOnce({ type: this.#data!.type }, Cmd.LimitReachDataGet_S, Cmd.LimitReachDataGet_C);
  }

  takeGift(gift: LimitReachGiftVO): void {
    if (!isFree(gift)) this.buy(gift.id, gift.rmb);
    else this.sendOnce({ type: this.#data!.type, id: gift.id }, Cmd.LimitReachGiftGet_S, Cmd.LimitReachGiftGet_C);
  }

  goToMission({ missionId }: MissionVO): void {
    this.close();
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  /** Leads to where the event's progress is made. */
  goToProgress(): void {
    this.close();
    if (this.#data?.jump) TextLinkParser.openWin(this.#data.jump);
  }

  protected onBought(id: number): void {
    const gift = this.#data?.rlist.find(one => one.id === id);
    if (!gift) return;
    gift.remainNum = Math.max(0, gift.remainNum - 1);
    this.panel!.onShowGift();
    showRewards(gift.rewards);
  }

  private onLimitReachMain_C({ list }: LimitReachMain_C): void {
    this.mainData = new Map(list.map(vo => [vo.type, eventOf(vo)]));
    this.eventList!.list.array = [...this.mainData.values()];
  }

  private onLimitReachTypeData_C(data: LimitReachTypeData_C): void {
    const event = this.mainData.get(data.type);
    if (!event) return;
    this.#data = data;
    if (!this.panel!.onStage) this.parentLayer.addChild(this.panel!);
    this.panel!.showDataInfo(data, event);
    this.moduleUI!.visible = false;
  }

  private onLimitReachDataGet_C({ type, list, rewards }: LimitReachDataGet_C): void {
    const data = this.#data;
    if (data?.type !== type) return;
    data.list = data.list.map(old => list.find(({ id }) => id === old.id) ?? old);
    this.panel!.onShowDaBiao();
    showRewards(rewards);
  }

  private onLimitReachGiftGet_C({ type, id }: LimitReachGiftGet_C): void {
    if (this.#data?.type === type) this.onBought(id);
  }

  private onLimitReachMissionGet_C({ mlist, rewards }: LimitReachMissionGet_C): void {
    this.#replaceMissions(mlist);
    showRewards(rewards);
  }

  private onMissionRefresh_C({ vo }: MissionRefresh_C): void {
    const claimed = this.#replaceMissions(vo).filter(({ status }) => status === MissionStatus.DELIVERY);
    showRewards(claimed.at(-1)?.rewards);
  }

  /** Returns those that belong to the event. */
  #replaceMissions(missions: readonly MissionVO[]): MissionVO[] {
    const data = this.#data;
    if (!data) return [];
    data.mlist = data.mlist.map(old => missions.find(({ missionId }) => missionId === old.missionId) ?? old);
    const own = missions.filter(mission => data.mlist.includes(mission));
    if (own.length) this.panel!.onShowMission();
    return own;
  }
}
