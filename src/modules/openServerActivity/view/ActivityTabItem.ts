import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { ActivityTabUI } from './ui/ActivityTabUI';

/** The tab of an activity. */
export class ActivityTabItem extends ActivityTabUI {
  protected override onData(): void {
    const { activity, redId } = this.dataSource;
    const { actType, label } = activity;
    this.imgLabel.skin = `res/icon/activity/btnLabel/${actType}${label ? `_${label}` : ''}.png`;
    RedPointUtil.moveRegUI(redId, this, true);
  }
}
