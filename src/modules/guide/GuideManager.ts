import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { type DisplayNode, timers } from '#engine';
import { NpcTalkPanel } from '#modules/mainUI/view/NpcTalkPanel';
import { ReportManager } from '#modules/report/ReportManager';
import { WindowManager } from '#modules/window/WindowManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { GuideConfig } from './GuideConfig';
import { GuideControls } from './GuideControls';
import { GuideModule } from './GuideModule';
import { GuidePoll } from './GuidePoll';
import type { GuideStepVO } from './GuideStepVO';
import type { GuideVO } from './GuideVO';
import { RunningStep, type StepEnd } from './RunningStep';
import { resumeDigging } from './resumeDigging';
import { SecondGuide } from './SecondGuide';
import { debugNotice, trace } from './trace';
import { GuideView } from './view/GuideView';

const FOLLOW_UP_MS = 700;

/** Runs the main guides, one at a time and step by step, and knows which steps the player has behind him. */
export class GuideManager {
  static getInstance(): GuideManager {
    return single(GuideManager);
  }

  /** The server keeps them from one run to the next. */
  readonly _finishGuideSteps = new Set<number>();
  currGuideVO: GuideVO | undefined;
  /** The steps that are left. The first is the one that is being guided. */
  _guidingList: GuideStepVO[] = [];
  currStepVO: GuideStepVO | undefined;
  /** A step runs, or the talk before the first one. */
  _isGuiding = false;

  readonly #config = GuideConfig.getInstance();
  readonly #controls = GuideControls.getInstance();
  readonly #poll = new GuidePoll(this);
  /** By step, the guides of what was finished in this run, until a login shows that the server has heard of it. */
  readonly #told = new Map<number, number>();
  /** The guide that the end of the session has cut off. */
  #cutOffGuide: GuideVO | undefined;
  /** Whose they are. */
  #role: string | undefined;
  #running: RunningStep | undefined;
  #hasEnded = false;

  /** A step runs, or begins in the next frame or with the role's entrance. */
  get isBusy(): boolean {
    return this._isGuiding || timers.has(this, this.#playNext) || !!this.#cutOffGuide;
  }

  /** The forced step that has the player's attention: he hears the talk before it, or is shown what to do. */
  get forcedStep(): GuideStepVO | undefined {
    return this.currStepVO?.isForced && !this.#running?.isSilent ? this.currStepVO : undefined;
  }

  /** What the server knows as finished, each "guide=step". From then on guides may start by themselves. */
  set finishGuide(entries: readonly string[]) {
    this.#stop();
    SecondGuide.disposeAll();
    this.#config.reset();
    this._finishGuideSteps.clear();
    this.#hasEnded = false;
    for (const entry of entries) {
      this._finishGuideSteps.add(Number(entry.split('=')[1]));
      trace(`已经记录的步骤ID：${entry}`);
    }
    if (this.#role !== GameData.roleUUID) {
      this.#told.clear();
      this.#cutOffGuide = undefined;
    }
    this.#role = GameData.roleUUID;
    for (const step of this._finishGuideSteps) this.#told.delete(step);
    this.tellAgain();
    if (this.#config.isLoadConfig) this.#dropFinishedGuides();
    else this.#config.callBack = () => this.#dropFinishedGuides();
  }

  /** Starts a guide. One that runs is cut off. */
  set guidingList(guide: GuideVO | undefined) {
    if (!guide || this.#hasEnded) return;
    NpcTalkPanel.getInstance().forceStop();
    this.#cutOff();
    this.currGuideVO = guide;
    const first = this.#config.getGuideStepById(guide.steps[0] ?? 0);
    if (guide.npcText) {
      this._isGuiding = true;
      this.currStepVO = first;
      NpcTalkPanel.getInstance().showNpcText(guide.npcText, () => this.#queueSteps(guide));
    } else {
      this.#queueSteps(guide);
    }
    if (!guide.startTime && first?.isForced) {
      guide.startTime = FrameManager.currentTimer;
      this.#report(guide, first.step);
    }
    debugNotice(`触发指引：${guide.id}`);
  }

  regiestUI(id: number, control?: DisplayNode | null): void {
    this.#controls.register(id, control);
    if (control) this.#poll.notice(id, control);
  }

  getUIByUUId(id: number): DisplayNode | undefined {
    return this.#controls.get(id);
  }

  checkUIShow(id: number): boolean {
    return !!this.#controls.inSight(id);
  }

  /** While a step points at the control: the window id and parameters that the step after it asks for, if any. */
  windowBehind(control: DisplayNode): number[] {
    const opens = this._guidingList[1]?.opens;
    return opens && this.getUIByUUId(this.currStepVO?.control ?? 0) === control ? opens.split('_').map(Number) : [];
  }

  /** Plays a main guide from its first step, or a second guide. */
  testGuide(id: number): void {
    const guide = this.#config.getGuideById(id) ?? this.#config.bringBack(id);
    const second = this.#config.secondConfigDic.get(id);
    for (const step of guide?.steps ?? []) this._finishGuideSteps.delete(step);
    if (guide) this.guidingList = guide;
    else if (second) SecondGuide.getInstance(id).startSecondGuide(second);
  }

  /** The server answers again: what was hidden while it was silent comes back. */
  pointAgain(): void {
    this.#running?.pointAgain();
  }

  /** Guides nobody any more until the next login. A mask would keep the player from all that he is told meanwhile. */
  end(): void {
    const guide = this.currGuideVO;
    if (this.isBusy && guide && !guide.isRepeatable) this.#cutOffGuide = guide;
    this.#hasEnded = true;
    this.#stop();
    SecondGuide.disposeAll();
    GuideView.close();
  }

  /** The role has made its entrance: the guide that its last session has cut off goes on, unless another has begun. */
  goOn(): void {
    const guide = this.#cutOffGuide;
    if (!guide || this.#hasEnded) return;
    this.#cutOffGuide = undefined;
    if (!this.isBusy) this.guidingList = this.#config.getGuideById(guide.id);
  }

  /** A step counts as finished, and the server keeps it. */
  finish(guide: number, step: number): void {
    this.#told.set(step, guide);
    this._finishGuideSteps.add(step);
    GuideModule.getInstance().requestFinishFunctionGuide_S(guide, step);
  }

  /** The server does not answer, so a lost link may have kept from it what was finished. It may hear of it twice. */
  tellAgain(): void {
    for (const [step, guide] of this.#told) this.finish(guide, step);
  }

  /** As if the player had never seen a guide. */
  resetClear(): void {
    this.#told.clear();
    this.finishGuide = [];
    this.#config.reset(true);
  }

  #dropFinishedGuides(): void {
    const config = this.#config;
    for (const { id, steps } of [...config.guideConfigDic.values(), ...config.secondConfigDic.values()]) {
      if (!steps.every(step => this._finishGuideSteps.has(step))) continue;
      config.delGuideGroup(id);
      trace(`删掉指引配置的组ID：${id}`);
    }
    this.#poll.start();
  }

  /** Of a guide that is cut off, the last step counts as finished. */
  #cutOff(): void {
    const last = this._guidingList.at(-1);
    if (last && !last.pvo?.isRepeatable) this.#record(last.step, this._guidingList.length <= 2);
    this.#stop();
  }

  #stop(): void {
    this.#running?.dispose();
    timers.clear(this);
    this._guidingList = [];
    this._isGuiding = false;
    this.currGuideVO = this.currStepVO = this.#running = undefined;
  }

  #queueSteps(guide: GuideVO): void {
    // The talk before it may outlast the guide.
    if (this.currGuideVO !== guide) return;
    this._isGuiding = false;
    this.currStepVO = undefined;
    for (const step of this.#config.stepsOf(guide)) this.#queue(step, guide);
  }

  #queue(step: GuideStepVO, guide: GuideVO): void {
    step.pvo = guide;
    if (this._finishGuideSteps.has(step.step) || this._guidingList.includes(step)) return;
    this._guidingList.push(step);
    trace(`-------加入指引队列中------，guideStep:${step.step}`);
    timers.frameOnce(1, this, this.#playNext);
  }

  #queueWhenInSight(step: GuideStepVO, guide: GuideVO): void {
    if (this.checkUIShow(step.control)) this.#queue(step, guide);
    else timers.once(FOLLOW_UP_MS, this, this.#queueWhenInSight, [step, guide]);
  }

  #playNext(): void {
    if (this._isGuiding) return;
    timers.clear(this, this.#playNext);
    this._guidingList = this._guidingList.filter(({ step }) => this.#config.getGuideByStepId(step));
    const [step] = this._guidingList;
    this.currStepVO = step;
    if (!step) return;
    this._isGuiding = true;
    if (step.closesOthers)
      WindowManager.getInstance().removeOtherWindow(step.extraClose, this.#controls.get(step.control));
    for (const id of step.interfaceClose) DispatchManager.dispatchEvent(ModuleCommand.CLOSE_WINDOW_BY_ID, id);
    // A window that closes may start another guide.
    if (this.currStepVO !== step) return;
    this.#running = new RunningStep(step, this._guidingList.length, how => this.#stepEnded(step, how));
  }

  #stepEnded(step: GuideStepVO, how: StepEnd): void {
    this.#running = undefined;
    this._isGuiding = false;
    if (how === 'abandoned') {
      this.currStepVO = undefined;
      resumeDigging();
      return;
    }
    if (how === 'missed') trace(`触发步骤：${step.step}*******等待组件出现超时直接完成指引步骤*********************`);
    this.#finishStep(step.step);
    if (!this._guidingList.length) {
      if (how === 'clicked') this.#completeGuide(step);
      resumeDigging();
    }
    this.#playNext();
  }

  #finishStep(id: number): void {
    this._guidingList.shift();
    const isLast = !this._guidingList.length;
    this.#record(id, isLast);
    if (!isLast) return;
    this.currStepVO = undefined;
    this.guidingList = this.#config.guideType5Data.find(({ parameter }) => parameter === id);
  }

  /** Tells the server and the analytics of a finished step. */
  #record(id: number, isLast: boolean): void {
    const guide = this.#config.getGuideByStepId(id);
    if (!guide || this._finishGuideSteps.has(id)) return;
    if (!guide.isRepeatable) {
      this.finish(guide.id, id);
      trace(`----------添加新的记录的步骤ID：${id}`);
      debugNotice(`完成并保存指引:${guide.id}_${id}`);
    }
    if (guide.startTime) this.#report(guide, this.currStepVO?.step ?? id);
    if (isLast) guide.startTime = 0;
  }

  #report({ text, steps, startTime }: GuideVO, step: number): void {
    ReportManager.event('guide_step_finish', {
      guide_name: text,
      guide_steps: step,
      total_guide_steps: steps.length,
      duration: FrameManager.currentTimer - startTime,
    });
  }

  /** The player has clicked through to the end. A guide that waits for the last step's number goes on from there. */
  #completeGuide({ step, pvo: guide }: GuideStepVO): void {
    if (guide && !guide.isRepeatable) this.#config.delGuideGroup(guide.id);
    if (guide?.stop) DispatchManager.dispatchEvent(ModuleCommand.CHECK_NEXT_MISIION_EVENT, 1);
    const followUp = this.#config.getGuideType4ById(step);
    if (followUp) for (const next of this.#config.stepsOf(followUp)) this.#queueWhenInSight(next, followUp);
  }
}
