import { notice1 } from '#core/globals';
import { TaskConfig } from '#data/progress/TaskConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  DragonBoatRacingGet_C,
  DragonBoatRacingMain_C,
  DragonBoatRacingPackGet_C,
  DragonBoatRacingPackMain_C,
  DragonBoatRacingPackVO,
  DragonBoatRacingPop_C,
  DragonBoatRacingRow_C,
  DragonBoatRacingTaskGet_C,
  DragonBoatRacingTaskMain_C,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { PackType } from '#ui/rewards/DailyPackRow';
import { StageState } from './raceRules';
import { SlzPanel } from './view/SlzPanel';

/** The dragon-boat race: each row earns points, and each stage that they fill has a reward. */
export class SaiLongZhouModule extends BaseModule<SlzPanel> {
  /** What the server told last, with what it has confirmed since. */
  msg: DragonBoatRacingMain_C | undefined;
  #taskMsg: DragonBoatRacingTaskMain_C | undefined;
  #giftMsg: DragonBoatRacingPackMain_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.DragonBoatRacingGet_C, this.onDragonBoatRacingGet_C);
    this.addSocketListener(Cmd.DragonBoatRacingTaskGet_C, this.onDragonBoatRacingTaskGet_C);
    this.addSocketListener(Cmd.DragonBoatRacingPackGet_C, this.onDragonBoatRacingPackGet_C);
    this.addSocketListener(Cmd.DragonBoatRacingPop_C, this.onDragonBoatRacingPop_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/saiLongZhou.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_SLZ, FunctionUIConst.UI_SLZ);
  }

  protected override onActive(): void {
    this.moduleUI ??= new SlzPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DragonBoatRacingMain_C, this.onDragonBoatRacingMain_C);
    this.addSocketListener(Cmd.DragonBoatRacingRow_C, this.onDragonBoatRacingRow_C);
    this.addSocketListener(Cmd.DragonBoatRacingTaskMain_C, this.onDragonBoatRacingTaskMain_C);
    this.addSocketListener(Cmd.DragonBoatRacingPackMain_C, this.onDragonBoatRacingPackMain_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.keepFresh(this.onDragonBoatRacingMain_S);
  }

  onDragonBoatRacingMain_S(): void {
    this.askFor({}, Cmd.DragonBoatRacingMain_S);
  }

  onDragonBoatRacingGet_S(): void {
    this.sendOnce({}, Cmd.DragonBoatRacingGet_S, Cmd.DragonBoatRacingGet_C);
  }

  onDragonBoatRacingRow_S(): void {
    this.sendOnce({}, Cmd.DragonBoatRacingRow_S, Cmd.DragonBoatRacingRow_C);
  }

  onDragonBoatRacingTaskMain_S(): void {
    this.askFor({}, Cmd.DragonBoatRacingTaskMain_S, this.moduleUI!.taskPanel);
  }

  onDragonBoatRacingTaskGet_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.DragonBoatRacingTaskGet_S, Cmd.DragonBoatRacingTaskGet_C);
  }

  onDragonBoatRacingPackMain_S(): void {
    this.askFor({}, Cmd.DragonBoatRacingPackMain_S, this.moduleUI!.giftPanel);
  }

  takePack({ id, type, rmb, canBuy }: DragonBoatRacingPackVO): void {
    if (!canBuy && type !== PackType.FREE) notice1('进度已满无法购买');
    else if (type !== PackType.CASH)
      this.sendOnce({ id }, Cmd.DragonBoatRacingPackGet_S, Cmd.DragonBoatRacingPackGet_C);
    else this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.DRAGON_BOAT_RACING_GIFT, id, rmb]);
  }

  goToTask(missionId: number): void {
    const tasks = TaskConfig.getInstance();
    if (!tasks.getTaskKuVOById(missionId)) return;
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_SLZ);
    tasks.clickTaskHandle(missionId);
  }

  private onDragonBoatRacingPop_C({ reward }: DragonBoatRacingPop_C): void {
    showRewards(reward && [reward]);
  }

  private onDragonBoatRacingMain_C(race: DragonBoatRacingMain_C): void {
    this.msg = race;
    race.vos = [...race.vos].sort((a, b) => a.id - b.id);
    this.moduleUI!.showInfo(race);
  }

  private onDragonBoatRacingRow_C({ integra1, integra2, integra3, lv, vos }: DragonBoatRacingRow_C): void {
    this.moduleUI!.showHua(integra3);
    if (!this.msg) return;
    const stages = this.msg.vos.map(stage => vos.find(({ id }) => id === stage.id) ?? stage);
    this.moduleUI!.showInfo(Object.assign(this.msg, { integral: integra1, integra2, lv, vos: stages }));
  }

  private onDragonBoatRacingGet_C({ reward }: DragonBoatRacingGet_C): void {
    for (const stage of this.msg?.vos ?? []) if (stage.state === StageState.CLAIMABLE) stage.state = StageState.CLAIMED;
    if (this.msg) this.moduleUI!.showInfo(this.msg);
    showRewards(reward);
  }

  private onDragonBoatRacingTaskMain_C(tasks: DragonBoatRacingTaskMain_C): void {
    this.#taskMsg = tasks;
    this.moduleUI!.taskPanel.made?.setData(tasks.mvos);
  }

  private onDragonBoatRacingTaskGet_C({ id, reward }: DragonBoatRacingTaskGet_C): void {
    const tasks = this.#taskMsg?.mvos ?? [];
    for (const task of tasks) if (task.missionId === id) task.status = MissionStatus.DELIVERY;
    this.moduleUI!.taskPanel.made?.setData(tasks);
    showRewards(reward);
  }

  private onDragonBoatRacingPackMain_C(packs: DragonBoatRacingPackMain_C): void {
    this.#giftMsg = packs;
    this.moduleUI!.giftPanel.made?.setData(packs.packs);
  }

  private onDragonBoatRacingPackGet_C({ id }: DragonBoatRacingPackGet_C): void {
    this.#notePack(id);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type === RechargeType.DRAGON_BOAT_RACING_GIFT) this.#notePack(typeId);
  }

  #notePack(id: number): void {
    const packs = this.#giftMsg?.packs ?? [];
    const pack = packs.find(one => one.id === id);
    if (!pack) return;
    pack.num++;
    this.moduleUI!.giftPanel.made?.setData(packs);
    showRewards(pack.reward);
  }
}
