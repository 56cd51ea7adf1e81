import { NumberUtil } from '#core/text/NumberUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { Picture } from '#engine';
import type { WushenMissionMain_C } from '#proto';
import { MissionStatus } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import { stateOfGoal } from '#ui/rewards/RewardState';
import type { WuShenModule } from '../WuShenModule';
import { WuShenPanelUI } from './ui/WuShenPanelUI';
import { WuShenItem } from './WuShenItem';

/** How many chapters the player may look ahead. */
const AHEAD = 4;

function lockOf({ isOpen, day }: WushenMissionMain_C): string {
  if (isOpen) return '';
  return day > TimeUtil.getOpenServerDay() ? `开服第${day}天开启` : '请先完成上一章奖励';
}

/** One chapter: its missions, its reward, and a dot for each chapter that can be looked at. */
export class WuShenPanel extends WuShenPanelUI {
  readonly _param = FunctionUIConst.UI_WU_SHEN;
  #firstPage = 1;
  #endPage = 1;

  constructor(module: WuShenModule) {
    super();
    this._list.cell = WuShenItem;
    this._list.follow(({ mission }) => mission.missionId);
    this._list.onButton(
      row => row.btn_get,
      () => module.claimMissions(this.#page),
    );
    this._list.onButton(
      row => row.btn_go,
      ({ mission }) => module.goToMission(mission.missionId),
    );
    this.cellReward.btn_claim.on('click', this, () => module.claimChapter(this.#page));
    this.btn_last.clickHandler = () => this.#page > 1 && module.askChapter(this.#page - 1);
    this.btn_next.clickHandler = () => this.#page < this.#endPage && module.askChapter(this.#page + 1);
  }

  protected override onData(): void {
    const { chapter, maxChapter, isOpen, isReward, mlist, rewards } = this.dataSource;
    this.txt_chapter.text = `第${NumberUtil.toChineseNum(chapter)}章`;
    this.btn_last.visible = !isOpen;
    this.btn_next.visible = chapter !== maxChapter;
    if (isOpen) [this.#firstPage, this.#endPage] = [chapter, Math.max(chapter, Math.min(chapter + AHEAD, maxChapter))];
    this.#showDots();

    const claimed = mlist.filter(({ status }) => status === MissionStatus.DELIVERY).length;
    this.bar.show(claimed, mlist.length);
    this.cellReward.visible = rewards.length > 0;
    this.cellReward.show(rewards[0], stateOfGoal(isOpen && claimed > 0 && claimed === mlist.length, isReward));
    this._list.array = missionsInOrder(mlist).map(mission => ({ mission, lock: lockOf(this.dataSource) }));
  }

  get #page(): number {
    return this.dataSource.chapter;
  }

  #showDots(): void {
    for (const dot of [...this.dots.children]) dot.destroy();
    for (let page = this.#firstPage; page <= this.#endPage; page++) {
      this.dots.addChild(Object.assign(new Picture(), { skin: `wuShen/img_dian${page === this.#page ? 1 : 2}.png` }));
    }
  }
}
