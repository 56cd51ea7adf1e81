import { TaskConfig } from '#data/progress/TaskConfig';
import { MissionStatus } from '#tables/Enumerations';
import { YgdItem1UI } from './ui/YgdItem1UI';

/** A mission. It glows while it can be claimed, and then the whole row is the button. */
export class YgdItem1 extends YgdItem1UI {
  protected override onData(): void {
    const { missionId, num, maxNum, rewards, status } = this.dataSource;
    const isDone = status === MissionStatus.COMPLETE;
    this.ywc.visible = status === MissionStatus.DELIVERY;
    this.txt_title.text = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    this.bar.show(num, maxNum);
    Object.assign(this._list, {
      showGou: this.ywc.visible,
      rotationEff: isDone,
      mouseEnabled: !isDone,
      dataSource: rewards,
    });
    this._eff.visible = isDone;
    if (isDone) this._eff.play();
    else this._eff.stop();
  }
}
