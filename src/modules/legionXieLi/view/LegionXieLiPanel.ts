import { catalogText } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { openById } from '#data/openById';
import { FunctionConst } from '#tables/FunctionConst';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { inClaimOrder } from '#ui/rewards/RewardState';
import type { LegionXieLiModule } from '../LegionXieLiModule';
import { LegionXieLiItem } from './LegionXieLiItem';
import { LegionXieLiNameItem } from './LegionXieLiNameItem';
import { LegionXieLiPanelUI } from './ui/LegionXieLiPanelUI';

const RULES = 7040801;

/** The goals, who has taken part, and how long it goes on. */
export class LegionXieLiPanel extends LegionXieLiPanelUI {
  constructor(module: LegionXieLiModule) {
    super();
    this._list1.cell = LegionXieLiItem;
    this._list2.cell = LegionXieLiNameItem;
    this._list1.onButton(
      row => row.btn_get,
      ({ askNum }) => module.onGuildCooperation_S(askNum),
    );
    this.txt_time.format = seconds => `进行中：${TimeUtil.getTime0(seconds)}`;
    this.btn_go.clickHandler = () => openById(FunctionConst.FUNCTION_RECHARGE);
    this.tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(RULES), '帮派协力');
  }

  showGoals(): void {
    this._list1.array = inClaimOrder(this.dataSource.tasks, ({ state }) => state);
  }

  protected override onData(): void {
    const { ids, time } = this.dataSource;
    this.txt_num.text = `已互助成员：${ids.length}`;
    this._list2.array = ids;
    this.txt_time.countDown(time);
    this.showGoals();
  }
}
