import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { green } from '#core/text/wording';
import { TaskConfig } from '#data/progress/TaskConfig';
import { type PointerInfo, stage, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { GuildAdVO, GuildMemberActVO, MissionVO } from '#proto';
import { ADType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { RewardState } from '#ui/rewards/RewardState';
import type { LegionModule } from '../LegionModule';
import { TaskClaim } from '../LegionRequests';
import { isMission, LegionTaskRender } from './LegionTaskRender';
import { LegionTaskUI } from './ui/LegionTaskUI';

const BOXES = 5;
/** The click that opens the tip must not close it. */
const WATCH_MS = 10;
/** Digs within this time are told as one. */
const DIGS_MS = 1000;

function shareOf({ userName, activation }: GuildMemberActVO): string {
  const name = HtmlUtil.fontColor(`${HtmlUtil.escape(userName)}:`, '#fff60f');
  return `${name}${green(`+${activation}`)}<br/>`;
}

/** The player's tasks for the guild, and the boxes that the activity of all members opens. */
export class LegionTask extends LegionTaskUI {
  constructor(private readonly module: LegionModule) {
    super();
    this.list.cell = LegionTaskRender;
    this.list.onButton(
      row => row.btn_get,
      task => this.#claim(task),
    );
    this.list.onButton(
      row => row.btn_go,
      task => isMission(task) && this.#goTo(task),
    );
    this.list.onButton(
      row => row.btnVideo,
      () => module.dispatch(ModuleCommand.PLAY_AD, ADType.LEGION_TASK),
    );
    this.track.peekHandler = index => this.#peek(index);
    this.track.claimHandler = index => {
      module.onGuildTaskGet_S(index + 1, TaskClaim.BOX);
      this.#peek(index);
    };
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  protected override onData(): void {
    const { activation, members, ad, mvos, aList } = this.dataSource;
    const steps = aList
      .slice(0, BOXES)
      .map(({ activation: goal, state }) => ({ goal, state, chest: 'common/img_chest.png' }));
    this.fontToday.text = activation;
    this.imgActivation.tooltip = `今日活跃度情况：<br/>${members.map(shareOf).join('')}`;
    this.list.array = ad && GameParams.h5vars.readAds ? [ad, ...mvos] : mvos;
    this.track.show(steps, activation);
    for (const [index, { reward }] of this.track.stops.entries()) {
      UIEffectManager.getInstance().showCircleTo(reward, steps[index]!.state === RewardState.CLAIMABLE, { scale: 0.8 });
    }
  }

  #begin(): void {
    DispatchManager.addEventListener(ModuleCommand.DIG_STONE_NUM_CHANGE, this.#onDig, this);
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.DIG_STONE_NUM_CHANGE, this.#onDig, this);
    TimerManager.clearTimeout(this.module.onGuildTaskMain_S, this.module);
    timers.clear(this);
    stage.off('click', this, this.#hideTip);
    this.boxTip.visible = false;
  }

  #claim(task: MissionVO | GuildAdVO): void {
    if (isMission(task)) this.module.onGuildTaskGet_S(task.missionId, TaskClaim.TASK);
    else this.module.onGuildTaskGet_S(0, TaskClaim.VIDEO);
  }

  #goTo({ missionId }: MissionVO): void {
    this.module.onCloseWin(FunctionUIConst.UI_LEGION_MAIN);
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  #peek(index: number): void {
    const { boxTip, track } = this;
    const middle = track.x + track.stops[index]!.x;
    this.itemgrid.dataSource = this.dataSource.aList[index]!.reward;
    boxTip.x = Math.min(Math.max(middle - boxTip.width / 2, 0), this.width - boxTip.width);
    boxTip.visible = true;
    stage.off('click', this, this.#hideTip);
    timers.once(WATCH_MS, this, this.#watchClicks);
  }

  #watchClicks(): void {
    stage.on('click', this, this.#hideTip);
  }

  #hideTip({ target }: PointerInfo): void {
    if (this.boxTip.contains(target)) return;
    this.boxTip.visible = false;
    stage.off('click', this, this.#hideTip);
  }

  /** Only the server knows which tasks count digs. A role that digs by itself does so many times a second. */
  #onDig(): void {
    const isAnyOpen = this.dataSource?.mvos.some(({ num, maxNum }) => num < maxNum);
    if (isAnyOpen) TimerManager.setTimeout(this.module.onGuildTaskMain_S, this.module, DIGS_MS);
  }
}
