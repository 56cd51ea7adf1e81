import { refuseSecond, single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TaskConfig } from '#data/progress/TaskConfig';
import type { MissionVO } from '#proto';
import { MissionType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';

/** The present mission of each type. */
export class MissionData {
  static getInstance(): MissionData {
    return single(MissionData);
  }

  readonly #missions = new Map<number, MissionVO>();

  constructor() {
    refuseSecond(MissionData, '请使用单例模式！');
  }

  /** Takes a mission in place of the last one of its type. */
  updateTaskItemInfo(mission: MissionVO): void {
    this.#missions.set(mission.type, mission);
    if (mission.type !== MissionType.MAIN) return;
    TaskConfig.getInstance().currMainTaskId = mission.missionId;
    DispatchManager.dispatchEventN(ModuleCommand.MISSION_REFRESH_EVENT, mission);
  }

  getMissionVOByType(type: number = MissionType.MAIN): MissionVO | undefined {
    return this.#missions.get(type);
  }

  /** The mission of a type, unless another one is meant. */
  getTaskVO(id = 0, type: number = MissionType.MAIN): MissionVO | undefined {
    const mission = this.#missions.get(type);
    return id > 0 && mission?.missionId !== id ? undefined : mission;
  }

  getMainMissionVO(): MissionVO | undefined {
    return this.getMissionVOByType();
  }
}
