import { ConvertUtil } from '#core/text/ConvertUtil';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { inClaimOrder, stateOfTask } from '#ui/rewards/RewardState';
import { DailyTaskConfig } from '../DailyTaskConfig';
import type { DailyTaskModule } from '../DailyTaskModule';
import { DailyTaskItem } from './DailyTaskItem';
import { DailyTaskPanelUI } from './ui/DailyTaskPanelUI';

/** The day's points and chests, and the tasks below them. */
export class DailyTaskPanel extends DailyTaskPanelUI {
  readonly _param = FunctionUIConst.UI_DAILY_TASK;

  constructor(module: DailyTaskModule) {
    super();
    this.title.skin = 'dailyTask/img_title.png';
    this._list.cell = DailyTaskItem;
    this._list.onButton(
      row => row.btn_get,
      task => module.claimTask(task),
    );
    this._list.onButton(
      row => row.btn_go,
      task => module.goToTask(task),
    );
    this.track.claimHandler = () => module.claimChests();
    this.on('leave', this, () => this._list.scrollTo(0));
  }

  protected override onData(): void {
    const { activation: points, aList, mvos } = this.dataSource;
    const { prop } = DailyTaskConfig.getInstance();
    const chests = aList.map(({ activation, state, reward }) => ({ goal: activation, state, item: reward[0] }));
    this.gridPoints.showItem(prop ? `${prop}` : null, { type: 6, showNum: false });
    this.gridPoints.bgVisible = false;
    this.txt_points.text = ConvertUtil.tranWanAndYi(points);
    this.track.show(chests, points);
    this._list.array = inClaimOrder(mvos, ({ status }) => stateOfTask(status));
  }
}
