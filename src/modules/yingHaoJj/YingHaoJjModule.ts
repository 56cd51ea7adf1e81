import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { openById } from '#data/openById';
import { Handler, timers } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  AssembleDailyTypeVO,
  AssembleGetActReward_C,
  AssembleGetGiftReward_C,
  AssembleGetLvBox_C,
  AssembleGetLvReward_C,
  AssembleGetTaskReward_C,
  AssembleGiftVO,
  AssembleItemGet_C,
  AssembleLvBuyVO,
  AssembleLvUseItem_C,
  AssembleMain_C,
  AssembleRankingGet_C,
  PropsVO,
  RechargeSuccess_C,
  RefreshAssembleRankVO_C,
  refreshAssembleLvPanelVO_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { ADType, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { claimRank, claimTask, claimThresholds, countGift, GiftType, openTier } from './assembleRules';
import type { Anew } from './view/TaskPage';
import { YingHaoJjPanel } from './view/YingHaoJjPanel';

const fid = FunctionConst.FUNCTION_YHJJ;
const USE_GAP_MS = 350;
const BAG_DELAY_MS = 300;

/** The assemble event: levels with two paid tiers, daily tasks, gifts and rankings. The server keeps all its rules. */
export class YingHaoJjModule extends BaseModule<YingHaoJjPanel> {
  /** As the server told it at the opening, with what it has confirmed since. */
  state: AssembleMain_C | undefined;
  #useTime = 0;
  #isDelay = false;
  /** The day of each task whose claim is on its way. */
  readonly #dayOfClaim = new Map<number, number>();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.AssembleRankingGet_C, this.onAssembleRankingGet_C);
    this.addSocketListener(Cmd.AssembleGetTaskReward_C, this.onAssembleGetTaskReward_C);
    this.addSocketListener(Cmd.AssembleGetLvReward_C, this.onAssembleGetLvReward_C);
    this.addSocketListener(Cmd.AssembleGetLvBox_C, this.onAssembleGetLvBox_C);
    this.addSocketListener(Cmd.AssembleGetGiftReward_C, this.onAssembleGetGiftReward_C);
    this.addSocketListener(Cmd.AssembleGetActReward_C, this.onAssembleGetActReward_C);
    this.addSocketListener(Cmd.AssembleItemGet_C, this.onAssembleItemGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Assemble.proto', 'res/ui/yingHaoJj.json'];
    this.addOpenWindowIds(fid, FunctionUIConst.UI_YHJJ);
  }

  protected override onActive(): void {
    this.moduleUI ??= new YingHaoJjPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.AssembleMain_C, this.onAssembleMain_C);
    this.addSocketListener(Cmd.AssembleLvUseItem_C, this.onAssembleLvUseItem_C);
    this.addSocketListener(Cmd.refreshAssembleLvPanelVO_C, this.onRefreshLevels);
    this.addSocketListener(Cmd.RefreshAssembleRankVO_C, this.onRefreshAssembleRankVO_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.addMessageListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.onBagChange);
    this.keepFresh(this.onAssembleMain_S);
  }

  private onAssembleMain_S(): void {
    this.askFor({ fid }, Cmd.AssembleMain_S);
  }

  get heldPointItems(): number {
    return BagData.getInstance().getItemTotalNumByTemplateId(this.state?.lv?.propsId ?? 0);
  }

  /** Uses one, or shows where to get some. Tells whether one was used. */
  usePointItem(): boolean {
    const propsId = this.state?.lv?.propsId;
    if (!propsId) return false;
    if (!this.heldPointItems) {
      openById(FunctionUIConst.UI_PROPS_GET_WAY, [propsId, 1]);
      return false;
    }
    const now = TimeUtil.getMilliseconds();
    if (now - this.#useTime <= USE_GAP_MS) return false;
    this.#useTime = now;
    return this.sendOnce({ fid, num: 1 }, Cmd.AssembleLvUseItem_S, Cmd.AssembleLvUseItem_C);
  }

  /** Claims all that the levels have ready. */
  onAssembleGetLvReward_S(): void {
    this.sendOnce({ fid }, Cmd.AssembleGetLvReward_S, Cmd.AssembleGetLvReward_C);
  }

  onAssembleGetLvBox_S(): void {
    this.sendOnce({ fid }, Cmd.AssembleGetLvBox_S, Cmd.AssembleGetLvBox_C);
  }

  onAssembleRankingGet_S(type: number): void {
    this.sendOnceEach({ fid, type }, Cmd.AssembleRankingGet_S, Cmd.AssembleRankingGet_C);
  }

  onAssembleGetTaskReward_S(day: number, taskId: number): void {
    const isSent = this.sendOnceEach({ fid, taskId }, Cmd.AssembleGetTaskReward_S, Cmd.AssembleGetTaskReward_C);
    if (isSent) this.#dayOfClaim.set(taskId, day);
  }

  /** The server may take all thresholds that are reached, so another one must wait. */
  onAssembleGetActReward_S(uid: number): void {
    this.sendOnce({ fid, uid }, Cmd.AssembleGetActReward_S, Cmd.AssembleGetActReward_C);
  }

  onAssembleGetGiftReward_S(gid: number): void {
    this.sendOnce({ fid, gid }, Cmd.AssembleGetGiftReward_S, Cmd.AssembleGetGiftReward_C);
  }

  onrefreshAssembleRankVO_S(): void {
    this.askFor({ fid }, Cmd.RefreshAssembleRankVO_S);
  }

  buyTier({ id, rmb }: AssembleLvBuyVO): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.ASSEMBLE_LV, id, rmb]);
  }

  takeGift({ uid, type, price }: AssembleGiftVO): void {
    const claim = () => this.onAssembleGetGiftReward_S(uid);
    if (type === GiftType.CASH) this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.ASSEMBLE_GIFT, uid, price]);
    else if (type === GiftType.VIDEO)
      this.dispatch(ModuleCommand.PLAY_AD, [ADType.AD_ASSEMBLE, new Handler(this, claim)]);
    else if (type !== GiftType.DIAMONDS || MoneyUtil.moneyEnough(MoneyType.diamonds, price)) claim();
  }

  goToTask({ jump }: AssembleDailyTypeVO): void {
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_YHJJ);
    this.dispatch(ModuleCommand.FORCE_START_GUIDE, Number(jump));
  }

  private onAssembleMain_C(state: AssembleMain_C): void {
    this.state = state;
    this.moduleUI?.showInfo(state);
  }

  private onAssembleItemGet_C({ item }: AssembleItemGet_C): void {
    showRewards(item);
  }

  private onAssembleGetLvReward_C(reply: AssembleGetLvReward_C): void {
    const levels = this.state?.lv;
    if (!levels || reply.fid !== fid) return;
    levels.lvRewards = levels.lvRewards.map(level => reply.lvRewards.find(({ lv }) => lv === level.lv) ?? level);
    this.#confirm(reply.rewards);
  }

  private onAssembleGetLvBox_C(reply: AssembleGetLvBox_C): void {
    if (!this.state?.lv || reply.fid !== fid) return;
    this.state.lv.box = reply.box;
    this.#confirm(reply.rewards);
  }

  private onAssembleLvUseItem_C({ lvVO }: AssembleLvUseItem_C): void {
    const before = this.state?.lv?.lvVO;
    if (!before || !lvVO) return;
    this.state!.lv!.lvVO = lvVO;
    this.moduleUI?.box1.showJdMoveEff(before, lvVO);
  }

  private onRefreshLevels({ lv }: refreshAssembleLvPanelVO_C): void {
    if (!this.state) return;
    this.state.lv = lv;
    this.moduleUI?.refresh();
  }

  private onRefreshAssembleRankVO_C({ fid: of, rank, rankReward }: RefreshAssembleRankVO_C): void {
    if (!this.state || of !== fid) return;
    Object.assign(this.state, { rank, rankReward });
    this.moduleUI?.refreshRankData();
  }

  private onAssembleRankingGet_C({ type }: AssembleRankingGet_C): void {
    if (!this.state) return;
    showRewards(claimRank(this.state, type));
    this.moduleUI?.refreshRankData();
  }

  private onAssembleGetTaskReward_C(reply: AssembleGetTaskReward_C): void {
    const daily = this.state?.dailyTask;
    if (daily) this.#confirm(claimTask(daily, this.#dayOfClaim.get(reply.taskId) ?? 0, reply), 'group');
  }

  private onAssembleGetActReward_C({ uid }: AssembleGetActReward_C): void {
    if (this.state?.dailyTask) this.#confirm(claimThresholds(this.state.dailyTask, uid));
  }

  private onAssembleGetGiftReward_C({ vo }: AssembleGetGiftReward_C): void {
    const gift = this.state?.gift?.glist.find(({ uid }) => uid === vo?.uid);
    if (gift) this.#confirm(Object.assign(gift, vo).rewards);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    const { lv, gift } = this.state ?? {};
    if (type === RechargeType.ASSEMBLE_LV && lv) this.#confirm(openTier(lv, typeId));
    if (type === RechargeType.ASSEMBLE_GIFT && gift) this.#confirm(countGift(gift, typeId));
  }

  private onBagChange(): void {
    if (this.#isDelay) return;
    this.#isDelay = true;
    timers.once(BAG_DELAY_MS, this, this.#showHeld);
  }

  #showHeld(): void {
    this.#isDelay = false;
    if (this.isPop) this.moduleUI?.refreshItem();
  }

  #confirm(rewards: readonly Partial<PropsVO>[], anew: Anew = 'day'): void {
    this.moduleUI?.refresh(anew);
    showRewards(rewards);
  }
}
