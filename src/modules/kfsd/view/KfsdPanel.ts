import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { OpenCeremonyMain_C, OpenCeremonyPackMain_C, OpenCeremonyTaskMain_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { showItemIcon } from '#ui/items/showItemIcon';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import { stateOfGoal } from '#ui/rewards/RewardState';
import type { KfsdModule } from '../KfsdModule';
import { Page, POINT_ITEM, packsInOrder, State, trackFill } from '../kfsdRules';
import { KfsdItem1 } from './KfsdItem1';
import { KfsdItem2 } from './KfsdItem2';
import { KfsdPanelUI } from './ui/KfsdPanelUI';

const TAB_REDS = [RedID.v160001, RedID.v160002, RedID.v160003];

/** The track of the points, above one of three lists. */
export class KfsdPanel extends KfsdPanelUI {
  readonly _param = FunctionUIConst.UI_KFSD_DH;

  constructor(private readonly module: KfsdModule) {
    super();
    this._list1.cell = KfsdItem1;
    this._list1.hold(({ id }) => id);
    this._list2.cell = KfsdItem2;
    this._list1.onButton(
      row => row.btn_buy,
      pack => module.takePack(pack),
    );
    this._list2.onButton(
      row => row.btn_dh,
      goods => module.showExchange(goods),
    );
    this._list3.onButton(
      row => row.btn_get,
      task => module.onOpenCeremonyTaskGet_S(task.missionId),
    );
    this._list3.onButton(
      row => row.btn_go,
      task => module.goToTask(task.missionId),
    );
    this.track.claimHandler = score => module.onOpenCeremonyGet_S(score);
    showItemIcon(this.track.quan, ItemConfig.getInstance().itemVO(POINT_ITEM));
    this.track.quan.mouseEnabled = false;
    this.txt_time.format = left => `活动结束：${HtmlUtil.font(TimeUtil.getTime3(left), '#e74444', 22)}`;
    this.txt_time.endText = '活动结束';

    for (const [index, red] of TAB_REDS.entries()) RedPointUtil.regUI(red, this._tab.items[index]!);
    this._tab.selectHandler = index => index >= 0 && this.showPage(index);
    this.on('enter', this, () => (this._tab.selectedIndex = Page.TASKS));
    this.on('leave', this, () => (this._tab.selectedIndex = -1));
  }

  showPage(index: number): void {
    for (const [place, list] of [this._list2, this._list3, this._list1].entries()) {
      list.visible = place === index;
      list.scrollTo(0);
    }
    this.module.askPage(index);
  }

  showUpInfo(state: OpenCeremonyMain_C): void {
    const { time, score, HistoricalScore, rewardVOs } = state;
    const steps = rewardVOs.map(step => {
      const isDue = step.state === State.ON_OFFER && step.score <= HistoricalScore;
      return { goal: step.score, item: step.reward[0], state: stateOfGoal(isDue, step.state === State.TAKEN) };
    });
    this.txt_time.countDown(time);
    this.txt_point.text = `盛典积分：${score}`;
    this.track.show(steps, HistoricalScore, trackFill(state));
  }

  showTaskInfo({ mvos }: OpenCeremonyTaskMain_C): void {
    this._list3.array = missionsInOrder(mvos);
  }

  showGiftInfo({ packs }: OpenCeremonyPackMain_C): void {
    this._list1.array = packsInOrder(packs);
  }
}
