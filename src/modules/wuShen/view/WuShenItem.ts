import { TaskConfig } from '#data/progress/TaskConfig';
import { stateOfTask } from '#ui/rewards/RewardState';
import { WuShenItemUI } from './ui/WuShenItemUI';

/** A mission. In a chapter that is still closed it shows only its rewards, and what opens the chapter. */
export class WuShenItem extends WuShenItemUI {
  protected override onData(): void {
    const { mission, lock } = this.dataSource;
    const { missionId, num, maxNum, rewards, status } = mission;
    const title = lock || (TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '');
    this.showTask({ title, rewards, done: num, needed: maxNum, state: stateOfTask(status) });
    this.btn_get.parent!.visible = !lock;
    if (lock) this.bar.visible = false;
  }
}
