import { TaskConfig } from '#data/progress/TaskConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  RechargeSuccess_C,
  XianTuPackGet_C,
  XianTuPackMain_C,
  XianTuRewardGet_C,
  XianTuRewardMain_C,
  XianTuTaskGet_C,
  XianTuTaskMain_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { XianTuPanel } from './view/XianTuPanel';
import { Claim, Page } from './xianTuRules';

const PAGE_REQUESTS = [Cmd.XianTuRewardMain_S, Cmd.XianTuTaskMain_S, Cmd.XianTuPackMain_S] as const;

/** The immortal path: a track of rewards with a pass, the tasks that lead along it, and packs. */
export class XianTuModule extends BaseModule<XianTuPanel> {
  /** Each page as the server told it last, with what it has confirmed since. */
  msg: XianTuRewardMain_C | undefined;
  taskMsg: XianTuTaskMain_C | undefined;
  packMsg: XianTuPackMain_C | undefined;
  #page: number = Page.TRACK;

  /** The player may have closed the window when the server confirms his claim. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.XianTuRewardGet_C, this.onXianTuRewardGet_C);
    this.addSocketListener(Cmd.XianTuTaskGet_C, this.onXianTuTaskGet_C);
    this.addSocketListener(Cmd.XianTuPackGet_C, this.onXianTuPackGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/XianTu.proto', 'res/ui/xianTu.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_XIAN_TU, FunctionUIConst.UI_XIAN_TU);
  }

  protected override onActive(): void {
    this.moduleUI ??= new XianTuPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.XianTuRewardMain_C, this.onXianTuRewardMain_C);
    this.addSocketListener(Cmd.XianTuTaskMain_C, this.onXianTuTaskMain_C);
    this.addSocketListener(Cmd.XianTuPackMain_C, this.onXianTuPackMain_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.askPage);
  }

  askPage(page = this.#page): void {
    this.#page = page;
    this.askFor({}, PAGE_REQUESTS[page]!);
  }

  onXianTuRewardGet_S(id: number, type: number): void {
    this.sendOnceEach({ id, type }, Cmd.XianTuRewardGet_S, Cmd.XianTuRewardGet_C);
  }

  onXianTuTaskGet_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.XianTuTaskGet_S, Cmd.XianTuTaskGet_C);
  }

  onXianTuPackGet_S(type: number): void {
    this.sendOnce({ type }, Cmd.XianTuPackGet_S, Cmd.XianTuPackGet_C);
  }

  buyPass(): void {
    const page = this.#page === Page.TRACK ? this.msg : this.taskMsg;
    if (page) this.buy(page.buyId, page.money);
  }

  buy(id: number, rmb: number): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.XIAN_TU, id, rmb]);
  }

  goToTask(missionId: number): void {
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_XIAN_TU);
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  private onXianTuRewardMain_C(track: XianTuRewardMain_C): void {
    this.msg = track;
    this.moduleUI?.showXianTuInfo(track);
  }

  private onXianTuTaskMain_C(tasks: XianTuTaskMain_C): void {
    this.taskMsg = tasks;
    this.moduleUI?.showTaskInfo(tasks);
  }

  private onXianTuPackMain_C(packs: XianTuPackMain_C): void {
    this.packMsg = packs;
    this.moduleUI?.showGiftInfo(packs);
  }

  private onXianTuRewardGet_C({ id, type, reward }: XianTuRewardGet_C): void {
    showRewards(reward);
    const step = this.msg?.XianTuRewardVOs.find(one => one.id === id);
    if (step) step[type === Claim.FREE ? 'state' : 'rmbState'] = 1;
    this.moduleUI?._list1.refresh();
  }

  private onXianTuTaskGet_C({ id, reward }: XianTuTaskGet_C): void {
    const tasks = this.taskMsg?.mvos ?? [];
    for (const task of tasks) if (task.missionId === id) task.status = MissionStatus.DELIVERY;
    this.moduleUI?.showTasks(tasks);
    showRewards(reward);
  }

  private onXianTuPackGet_C({ type }: XianTuPackGet_C): void {
    const packs = this.packMsg;
    const [flag, item] =
      type === Claim.FREE ? (['freeState', packs?.freeGift] as const) : (['state', packs?.reward[0]] as const);
    if (!packs) return;
    packs[flag] = 1;
    this.moduleUI?.showGifts(packs);
    showRewards(item && [item]);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.XIAN_TU) return;
    this.moduleUI!.showPage(this.#page);
    if (this.#page === Page.PACKS) showRewards(this.packMsg?.packs.find(({ id }) => id === typeId)?.reward);
  }
}
