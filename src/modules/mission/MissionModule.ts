import { TimerManager } from '#core/schedule/TimerManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { TaskConfig } from '#data/progress/TaskConfig';
import type { TaskKuVO } from '#data/progress/TaskKuVO';
import type { MissionList_C, MissionRefresh_C, MissionTypeDelivery_C, MissionVO, PropsVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { MissionData } from './MissionData';
import { TaskBox, type TaskBoxView } from './TaskBox';

const RETRY_MS = 100;
const CLICK_MS = 30;

/** The missions that the server gives: it keeps the main one on the main screen up to date and hands missions in. */
export class MissionModule extends BaseModule {
  #box: TaskBox | undefined;
  /** Missions that were handed in, by type, until the server has taken them. */
  readonly #delivered = new Map<number, MissionVO>();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.MissionList_C, this.onMissionList_C);
    this.addSocketListener(Cmd.MissionRefresh_C, this.onMissionRefresh_C);
    this.addSocketListener(Cmd.MissionTypeDelivery_C, this.onMissionTypeDelivery_C);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.showMissionInfo);
  }

  /** The main screen lends its task box, and a way to let somebody of the story speak. */
  useTaskBox(view: TaskBoxView, talk: (task: TaskKuVO) => void): void {
    this.#box = new TaskBox(view, talk);
    view.taskBox.on('click', this, this.onClickTask);
    this.showMissionInfo();
  }

  onMissionComplete_S(missionId: number, type: number): void {
    this.sendSocketMessage({ missionId, type }, Cmd.MissionComplete_S);
  }

  /** Hands a completed mission in. Its rewards are shown when the server has taken it. */
  onMissionDelivery_S(mission: MissionVO, rewardType = 1): void {
    const { missionId, type } = mission;
    this.#delivered.set(type, mission);
    this.sendOnceEach({ missionId, rewardType }, Cmd.MissionDelivery_S, Cmd.MissionRefresh_C);
  }

  /** Hands all completed missions of a type in. */
  onMissionTypeDelivery_S(missionType: number): void {
    this.sendOnce({ missionType }, Cmd.MissionTypeDelivery_S, Cmd.MissionTypeDelivery_C);
  }

  private onMissionList_C({ mvo }: MissionList_C): void {
    for (const mission of mvo) this.#take(mission);
    this.showMissionInfo();
  }

  private onMissionRefresh_C({ vo }: MissionRefresh_C): void {
    for (const mission of vo) {
      // One without a type is no main mission, although that is the default.
      if (Object.hasOwn(mission, 'type') && mission.type) this.#take(mission);
    }
    this.showMissionInfo();
  }

  private onMissionTypeDelivery_C({ list }: MissionTypeDelivery_C): void {
    this.#showRewards(list);
  }

  /** Waits until the role has made its entrance. */
  private showMissionInfo(): void {
    if (!GlobalFlags.createEffectEnd) {
      TimerManager.setTimeout(this.showMissionInfo, this, RETRY_MS);
      return;
    }
    const mission = MissionData.getInstance().getMainMissionVO();
    if (mission) this.#box?.show(mission);
  }

  private onClickTask(): void {
    const mission = MissionData.getInstance().getMainMissionVO();
    if (!mission) return;
    if (mission.status === MissionStatus.COMPLETE) this.onMissionDelivery_S(mission);
    else TimerManager.setTimeout(this.#leadToTask, this, CLICK_MS).push(mission.missionId);
  }

  #leadToTask(missionId: number): void {
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  #take(mission: MissionVO): void {
    this.#confirm(mission);
    MissionData.getInstance().updateTaskItemInfo(mission);
  }

  /** The server has taken a mission when it tells so, or gives the next one of its type. */
  #confirm({ type, missionId, status }: MissionVO): void {
    const delivered = this.#delivered.get(type);
    if (!delivered || (delivered.missionId === missionId && status !== MissionStatus.DELIVERY)) return;
    this.#delivered.delete(type);
    this.#showRewards(delivered.rewards);
  }

  #showRewards(rewards: readonly PropsVO[]): void {
    const items = ItemConfig.getInstance().getItemVoByPropsVOs(rewards);
    if (items?.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [items]);
  }
}
