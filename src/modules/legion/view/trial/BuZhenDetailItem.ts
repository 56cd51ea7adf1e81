import { TimeUtil } from '#core/text/TimeUtil';
import { ClientConst } from '#tables/ClientConst';
import { BuZhenDetailItemUI } from './ui/BuZhenDetailItemUI';

/** A member, and whether he stands in the formation. */
export class BuZhenDetailItem extends BuZhenDetailItemUI {
  protected override onData(): void {
    const { name, time } = this.dataSource;
    const hasJoined = time > 0;
    this.lblName.text = name;
    this.lblJiezhen.text = hasJoined ? '已结阵' : '未结阵';
    this.lblTime.text = hasJoined ? TimeUtil.toLocalTime(time) : '';
    this.lblName.color = this.lblJiezhen.color = hasJoined ? ClientConst.GREEN : '#fbf9fa';
  }
}
