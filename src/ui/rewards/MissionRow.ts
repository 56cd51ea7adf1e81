/*
 * Fills a task row from a mission and sorts missions for a list. Row and order both derive the
 * state through `stateOfTask`, so missions whose row can be claimed come first.
 */
import { TaskConfig } from '#data/progress/TaskConfig';
import { data, layoutOf } from '#engine';
import type { MissionVO } from '#proto';
import { inClaimOrder, stateOfTask } from './RewardState';
import { TaskRow } from './TaskRow';

/** A task that is a mission of the task library. */
export class MissionRow extends layoutOf(TaskRow)({}, data<MissionVO>()) {
  protected override onData(): void {
    const { missionId, num, maxNum, rewards, status } = this.dataSource;
    // An id that the task library does not know leaves the title empty.
    const title = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    this.showTask({ title, rewards, done: num, needed: maxNum, state: stateOfTask(status) });
  }
}

export const missionsInOrder = (missions: readonly MissionVO[]): MissionVO[] =>
  inClaimOrder(missions, ({ status }) => stateOfTask(status));
