import { TaskConfig } from '#data/progress/TaskConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  RechargeSuccess_C,
  ZaoHuaNumRewardGet_C,
  ZaoHuaPack_C,
  ZaoHuaPackGet_C,
  ZaoHuaRaffle_C,
  ZaoHuaRaffleMain_C,
  ZaoHuaTask_C,
  ZaoHuaTaskGet_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { noteDraw } from '#ui/raffle/raffleRules';
import { Page } from './Page';
import { QingLianPanel } from './view/QingLianPanel';

const PAGE_REQUESTS = [Cmd.ZaoHuaRaffleMain_S, Cmd.ZaoHuaTask_S, Cmd.ZaoHuaPack_S] as const;

/** The raffle event: a wheel of ten prizes, and the tasks and packs that bring its tokens. */
export class QingLianModule extends BaseModule<QingLianPanel> {
  /** Each page as the server told it last, with what it has confirmed since. */
  msg: ZaoHuaRaffleMain_C | undefined;
  #taskMsg: ZaoHuaTask_C | undefined;
  #giftMsg: ZaoHuaPack_C | undefined;
  #page: number = Page.DRAW;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.ZaoHuaRaffle_C, this.onZaoHuaRaffle_C);
    this.addSocketListener(Cmd.ZaoHuaNumRewardGet_C, this.onZaoHuaNumRewardGet_C);
    this.addSocketListener(Cmd.ZaoHuaTaskGet_C, this.onZaoHuaTaskGet_C);
    this.addSocketListener(Cmd.ZaoHuaPackGet_C, this.onZaoHuaPackGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/ZaoHua.proto', 'res/ui/qingLian.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_QING_LIAN, FunctionUIConst.UI_QING_LIAN);
  }

  protected override onActive(): void {
    this.moduleUI ??= new QingLianPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.ZaoHuaRaffleMain_C, this.onZaoHuaRaffleMain_C);
    this.addSocketListener(Cmd.ZaoHuaTask_C, this.onZaoHuaTask_C);
    this.addSocketListener(Cmd.ZaoHuaPack_C, this.onZaoHuaPack_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.askAgain);
    // Tokens are bought where the window of their source offers them.
    this.addSocketListener(Cmd.MallBuy_C, this.askAgain);
  }

  askPage(page: number): void {
    this.#page = page;
    this.askAgain();
  }

  onZaoHuaRaffle_S(num: number): boolean {
    return this.sendOnce({ num }, Cmd.ZaoHuaRaffle_S, Cmd.ZaoHuaRaffle_C);
  }

  onZaoHuaNumRewardGet_S(num: number): void {
    this.sendOnceEach({ num }, Cmd.ZaoHuaNumRewardGet_S, Cmd.ZaoHuaNumRewardGet_C);
  }

  onZaoHuaTaskGet_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.ZaoHuaTaskGet_S, Cmd.ZaoHuaTaskGet_C);
  }

  onZaoHuaPackGet_S(id: number): void {
    this.sendOnce({ id }, Cmd.ZaoHuaPackGet_S, Cmd.ZaoHuaPackGet_C);
  }

  goToTask(missionId: number): void {
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_QING_LIAN);
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  private askAgain(): void {
    this.askFor({}, PAGE_REQUESTS[this.#page]!);
  }

  private onZaoHuaRaffleMain_C(msg: ZaoHuaRaffleMain_C): void {
    this.msg = msg;
    this.#redraw();
  }

  private onZaoHuaRaffle_C(draw: ZaoHuaRaffle_C): void {
    if (this.msg) noteDraw(this.msg, draw);
    this.moduleUI!.playDraw(draw.gridId, () => {
      showRewards(draw.reward);
      this.#redraw();
    });
  }

  private onZaoHuaNumRewardGet_C({ reward, rewardVO }: ZaoHuaNumRewardGet_C): void {
    showRewards(reward);
    if (this.msg) this.msg.rewardVO = rewardVO;
    this.#redraw();
  }

  private onZaoHuaTask_C(tasks: ZaoHuaTask_C): void {
    this.#taskMsg = tasks;
    this.moduleUI!.showTaskInfo(tasks);
  }

  private onZaoHuaTaskGet_C({ id, reward }: ZaoHuaTaskGet_C): void {
    const tasks = this.#taskMsg?.mvos ?? [];
    for (const task of tasks) if (task.missionId === id) task.status = MissionStatus.DELIVERY;
    showRewards(reward);
    this.moduleUI!.showTasks(tasks);
  }

  private onZaoHuaPack_C(packs: ZaoHuaPack_C): void {
    this.#giftMsg = packs;
    this.moduleUI!.showGiftInfo(packs);
  }

  private onZaoHuaPackGet_C({ id, reward }: ZaoHuaPackGet_C): void {
    showRewards(reward);
    if (!this.#giftMsg) return;
    for (const pack of this.#giftMsg.packs) if (pack.id === id) pack.num++;
    this.moduleUI!.showGiftInfo(this.#giftMsg);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.QING_LIAN) return;
    this.askAgain();
    if (this.#page === Page.PACKS) showRewards(this.#giftMsg?.packs.find(({ id }) => id === typeId)?.reward);
  }

  #redraw(): void {
    if (this.msg) this.moduleUI!.showInfo(this.msg);
  }
}
