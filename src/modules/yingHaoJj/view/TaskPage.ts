import { ConvertUtil } from '#core/text/ConvertUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import type { AssembleDailyPanelVO, AssembleDailyTypeVO, AssembleDailyVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { inClaimOrder } from '#ui/rewards/RewardState';
import { dayOfInterest, groupOfInterest, hasDueTask, isDayDue } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';
import { TaskPageUI, YingHaoJjRiChangeBtnUI, YingHaoJjRiChangeItemUI } from './ui/TaskPageUI';

class YingHaoJjRiChangeBtn extends YingHaoJjRiChangeBtnUI {
  protected override onData(): void {
    const { vo, isOpen, isChosen } = this.dataSource;
    Object.assign(this.face, { label: `第${NumberUtil.toChineseNum(vo.day)}天`, selected: isChosen });
    this.imgLock.visible = !isOpen;
    RedPointUtil.showRedOn(this.face, isOpen && isDayDue(vo));
  }
}

class YingHaoJjRiChangeItem extends YingHaoJjRiChangeItemUI {
  protected override onData(): void {
    const { vo, typeVO } = this.dataSource;
    this.showTask({ title: vo.desc, rewards: vo.rewards, done: typeVO.progress, needed: vo.num, state: vo.status });
  }
}

/** What the page chooses by itself: the day and with it the group, or only the group. */
export type Anew = 'day' | 'group';

/** The tasks, by day and group, below the rewards that their activity points open. */
export class TaskPage extends TaskPageUI {
  #days: readonly AssembleDailyVO[] = [];
  #day: AssembleDailyVO | undefined;

  constructor(private readonly module: YingHaoJjModule) {
    super();
    this.rcBtnList.cell = YingHaoJjRiChangeBtn;
    this.rcBtnList.pickHandler = ({ vo, isOpen }) => isOpen && this.#showDay(vo);
    this.rcTab.selectHandler = index => this.#showGroup(this.#day?.tlist[index]);
    this.rcList.cell = YingHaoJjRiChangeItem;
    this.rcList.follow(({ vo }) => `${this.#day?.day} ${vo.taskId}`);
    this.rcList.onButton(
      row => row.btn_get,
      ({ vo }) => module.onAssembleGetTaskReward_S(this.#day!.day, vo.taskId),
    );
    this.rcList.onButton(
      row => row.btn_go,
      ({ typeVO }) => module.goToTask(typeVO),
    );
  }

  /** Without `anew` the player's choice stays. */
  refresh(anew?: Anew): void {
    const { dailyTask, dayNum = 0 } = this.module.state ?? {};
    if (!dailyTask) return;
    this.#showTrack(dailyTask);
    this.#days = [...dailyTask.dayilyTask].sort((a, b) => a.day - b.day);
    const kept = anew === 'day' ? undefined : this.#days.find(({ day }) => day === this.#day?.day);
    const index = dayOfInterest(this.#days, dayNum);
    if (anew) this.rcList.startOver();
    this.#showDay(kept ?? this.#days[index], kept && !anew ? this.rcTab.selectedIndex : undefined);
    if (!kept) this.rcBtnList.scrollTo(index);
  }

  /** The threshold before the last has no place on the track. A claim of a later one takes it along. */
  #showTrack({ alist, activation }: AssembleDailyPanelVO): void {
    const rising = [...alist].sort((a, b) => a.num - b.num);
    const shown = rising.filter((_, index) => index !== rising.length - 2);
    this.txt_hyd.text = ConvertUtil.tranWanAndYi(activation);
    this.track.show(
      shown.map(({ num, status, rewards }) => ({ goal: num, state: status, item: rewards })),
      activation,
    );
    this.track.claimHandler = index => this.module.onAssembleGetActReward_S(shown[index]!.uid);
  }

  #showDay(day: AssembleDailyVO | undefined, group?: number): void {
    const [today, groups] = [this.module.state?.dayNum ?? 0, day?.tlist ?? []];
    this.#day = day;
    this.rcBtnList.array = this.#days.map(vo => ({ vo, isOpen: vo.day <= today, isChosen: vo === day }));
    this.rcTab.labels = groups.map(({ name }) => name);
    for (const [index, group] of groups.entries()) RedPointUtil.showRedOn(this.rcTab.items[index]!, hasDueTask(group));
    this.rcTab.intSelectIndex = group ?? groupOfInterest(groups);
    this.#placeTabs();
    this.#showGroup(groups[this.rcTab.selectedIndex]);
  }

  /** In the middle. Where there are too many for the page they scroll, and the chosen one is in sight. */
  #placeTabs(): void {
    const { rcTabs, rcTab } = this;
    const chosen = rcTab.items[rcTab.selectedIndex];
    rcTab.x = Math.max(0, (rcTabs.width - rcTab.width) / 2);
    if (chosen) rcTabs.scrollTo(chosen.x + (chosen.width - rcTabs.width) / 2, 0);
  }

  #showGroup(typeVO: AssembleDailyTypeVO | undefined): void {
    this.rcList.array = typeVO ? inClaimOrder(typeVO.taskList, ({ status }) => status).map(vo => ({ typeVO, vo })) : [];
  }
}
