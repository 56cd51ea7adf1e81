import type { MissionVO } from '#proto';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import type { SaiLongZhouModule } from '../SaiLongZhouModule';
import { SlzTaskPanelUI } from './ui/SlzListPanelUI';

/** The race's tasks. */
export class SlzTaskPanel extends SlzTaskPanelUI {
  constructor(private readonly module: SaiLongZhouModule) {
    super();
    this._list.onButton(
      row => row.btn_get,
      task => module.onDragonBoatRacingTaskGet_S(task.missionId),
    );
    this._list.onButton(
      row => row.btn_go,
      task => module.goToTask(task.missionId),
    );
  }

  showInfo(): void {
    this.module.onDragonBoatRacingTaskMain_S();
  }

  setData(tasks: readonly MissionVO[]): void {
    this._list.array = missionsInOrder(tasks);
  }
}
