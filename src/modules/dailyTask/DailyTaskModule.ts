import { TaskConfig } from '#data/progress/TaskConfig';
import type { DailyTasksGet_C, DailyTasksMain_C, MissionVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { applyClaim, ClaimType } from './dailyTaskRules';
import { DailyTaskPanel } from './view/DailyTaskPanel';

/** The day's tasks, and the chests that their activity points open. */
export class DailyTaskModule extends BaseModule<DailyTaskPanel> {
  /** The day as the server told it last, with what it has confirmed since. */
  #day: DailyTasksMain_C | undefined;

  /** The player may have closed the window when the server confirms his claim. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.DailyTasksGet_C, this.onDailyTasksGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/DailyTasks.proto', 'res/ui/dailyTask.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_DAILY_TASK, FunctionUIConst.UI_DAILY_TASK);
  }

  protected override onActive(): void {
    this.moduleUI ??= new DailyTaskPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DailyTasksMain_C, this.onDailyTasksMain_C);
    this.keepFresh(this.onDailyTasksMain_S);
  }

  /** Takes all tasks that are done, so another one must wait. */
  claimTask({ missionId }: MissionVO): void {
    this.sendOnce({ id: missionId, type: ClaimType.TASKS }, Cmd.DailyTasksGet_S, Cmd.DailyTasksGet_C);
  }

  claimChests(): void {
    this.sendOnceEach({ id: 0, type: ClaimType.CHESTS }, Cmd.DailyTasksGet_S, Cmd.DailyTasksGet_C);
  }

  goToTask({ missionId }: MissionVO): void {
    TaskConfig.getInstance().clickTaskHandle(missionId);
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_DAILY_TASK);
  }

  private onDailyTasksMain_S(): void {
    this.askFor({}, Cmd.DailyTasksMain_S);
  }

  private onDailyTasksMain_C(day: DailyTasksMain_C): void {
    this.#day = day;
    this.#showDay();
  }

  private onDailyTasksGet_C(claim: DailyTasksGet_C): void {
    if (this.#day) applyClaim(this.#day, claim);
    this.#showDay();
    showRewards(claim.reward);
  }

  #showDay(): void {
    if (this.#day && this.moduleUI) this.moduleUI.dataSource = this.#day;
  }
}
