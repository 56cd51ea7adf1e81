import { TimeUtil } from '#core/text/TimeUtil';
import { DongTianData } from '#data/home/DongTianData';
import { DongTianXuFeiPanelUI } from './ui/DongTianXuFeiPanelUI';

/** Sells more of the manager's time. */
export class DongTianXuFeiPanel extends DongTianXuFeiPanelUI {
  constructor() {
    super();
    this.txt_time.format = seconds => `剩余雇佣时长：${TimeUtil.getTime12(seconds)}`;
    this.on('enter', this, this.showInfo);
  }

  showInfo(): void {
    this.txt_time.countTo(DongTianData.getInstance().msg?.autoTime ?? 0);
  }
}
