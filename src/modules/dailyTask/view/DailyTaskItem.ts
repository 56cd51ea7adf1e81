import { HtmlUtil } from '#core/text/HtmlUtil';
import { progressText } from '#core/text/wording';
import { TaskConfig } from '#data/progress/TaskConfig';
import { stateOfTask } from '#ui/rewards/RewardState';
import { DailyTaskItemUI } from './ui/DailyTaskItemUI';

/** A task of the day. */
export class DailyTaskItem extends DailyTaskItemUI {
  protected override onData(): void {
    const { missionId, num, maxNum, rewards, status } = this.dataSource;
    const task = TaskConfig.getInstance().getTaskKuVOById(missionId);
    const title = task ? task.name + HtmlUtil.colorGreenRed(num, maxNum, `(${progressText(num, maxNum)})`) : '';
    this.showTask({ title, rewards, done: num, needed: maxNum, state: stateOfTask(status) });
  }
}
