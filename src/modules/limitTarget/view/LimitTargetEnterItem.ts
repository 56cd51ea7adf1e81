import { green, red } from '#core/text/wording';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { countToEnd } from './eventClock';
import { LimitTargetEnterItemUI } from './ui/LimitTargetEnterItemUI';

/** The red point of an event is this and its type. */
const RED_BASE = 3200;

/** An event in the list: when it begins or ends, and where the player stands in it. */
export class LimitTargetEnterItem extends LimitTargetEnterItemUI {
  protected override onData(): void {
    const { type, day, openDay, ranking, rewards } = this.dataSource.vo;
    RedPointUtil.moveRegUI(RED_BASE + type, this, true);
    this.imgEnter.skin = `res/ui/limitTarget/enter${type}.png`;
    this.item.showItem(rewards[0]);
    if (day < openDay) {
      this.txt_time.stop();
      this.txt_time.text = red(`开服第${day}/${openDay}天开启`);
      this.txt_rank.text = '';
    } else {
      countToEnd(this.txt_time, this.dataSource);
      this.txt_rank.text = ranking > 0 ? `当前排名：${green(ranking)}` : red('当前排名：未上榜');
    }
  }
}
