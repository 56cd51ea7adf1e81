import { MathUtil } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { Button, type DisplayNode, HtmlText, Label, type PointerInfo, raisePointer, stage, timers } from '#engine';
import { GuideControls } from './GuideControls';
import { GuideStepType, type GuideStepVO } from './GuideStepVO';
import { GuideTriggerType } from './GuideTriggerType';
import { isIdle } from './isIdle';
import { resumeDigging } from './resumeDigging';
import { trace } from './trace';
import { GuideView } from './view/GuideView';
import { isBehindPopup, takesPress } from './view/places';

/** The player has done it, its control has gone or never came, or he has turned to something else. */
export type StepEnd = 'clicked' | 'missed' | 'abandoned';

const RETRY_MS = 80;
const WATCH_MS = 50;
const SILENCE_CHECK_MS = 1000;
const LONGEST_WAIT = 120_000;
/** In this time a control comes whose window loads, or to which a list scrolls. */
const SOON_MS = 10_000;

/** These are expected back when they go. */
const isAwaited = (control: DisplayNode) => [Button, Label, HtmlText].some(kind => control instanceof kind);

/** The step that is being guided: it waits for its control, points at it, and tells how it ended. */
export class RunningStep {
  readonly #step: GuideStepVO;
  readonly #queueLength: number;
  readonly #ended: (how: StepEnd) => void;
  readonly #controls = GuideControls.getInstance();
  readonly #startTime = FrameManager.currentTimer;
  /** What the arrow points at, until the arrow is taken away. */
  #hooked: DisplayNode | undefined;
  /** When what the arrow points at last took a press, at first the start. */
  #pointedAt = this.#startTime;

  constructor(step: GuideStepVO, queueLength: number, ended: (how: StepEnd) => void) {
    this.#step = step;
    this.#queueLength = queueLength;
    this.#ended = ended;
    timers.frameOnce(2, this, this.#begin);
    timers.loop(SILENCE_CHECK_MS, this, this.#letDig);
    if (step.closingTime > 0) TimerManager.setTimeout(this.#unhook, this, step.closingTime);
  }

  /** The player is shown nothing to do, and not only while a window loads. What covers the control will go. */
  get isSilent(): boolean {
    return FrameManager.currentTimer - this.#pointedAt > SOON_MS;
  }

  /** Takes back all that it has started, and tells nobody. */
  dispose(): void {
    timers.clear(this);
    this.#unhook();
  }

  /** Brings back an arrow that somebody else has taken away. */
  pointAgain(): void {
    if (this.#hooked && !GuideView.getInstance().targetUI) this.#pointAt(this.#hooked);
  }

  /** While a hint for who does nothing was on its way, the player has found something to do. */
  get #isOutdated(): boolean {
    const { pvo: guide, step } = this.#step;
    return guide?.type === GuideTriggerType.STATIC_HANDLE && guide.steps[0] === step && !isIdle();
  }

  /** Only now are clicks heard: the one that ended the step before was still on its way up to the stage. */
  #begin(): void {
    if (this.#isOutdated) {
      this.#end('abandoned');
      return;
    }
    if (this.#step.type === GuideStepType.OPTIONAL) stage.on('click', this, this.#abandon);
    this.#seek();
  }

  #seek(): void {
    const { gid, step, control: id, drag, wait } = this.#step;
    const control = this.#controls.inSight(id);
    if (control && (!drag || this.#controls.inSight(drag))) {
      const names = `${gid},步骤ID：${step},control:${id}_guidingList.length${this.#queueLength}`;
      trace(`delayShowArrow_当组ID：${names},UI:${control.name}`);
      this.#pointAt(control);
    } else if (FrameManager.currentTimer - this.#startTime > Math.min(wait > 0 ? wait : Infinity, LONGEST_WAIT)) {
      trace('***********************等待组件创建超时触发***********************');
      this.#end('missed');
    } else {
      timers.once(RETRY_MS, this, this.#seek);
    }
  }

  #letDig(): void {
    if (this.isSilent) resumeDigging();
  }

  #pointAt(control: DisplayNode): void {
    this.#release();
    this.#hooked = control;
    GuideView.getInstance().setData(control, this.#step);
    control.on(this.#step.drag ? 'press' : 'click', this, this.#end, ['clicked']);
    timers.loop(WATCH_MS, this, this.#watch, [control]);
    this.#follow(control);
  }

  #watch(control: DisplayNode): void {
    // A window that is made anew brings another button, and a list shows the same thing in another cell.
    const meant = this.#controls.get(this.#step.control);
    if (this.#hooked && meant?.displayed && meant !== control) {
      this.#pointAt(meant);
    } else if ((meant && control.displayed) || isBehindPopup(control) || isAwaited(control)) {
      this.#follow(control);
    } else {
      trace('当前指引的组件不可见触发');
      this.#end('missed');
    }
  }

  /** Where the control takes no press, the player may have to scroll to it. */
  #follow(control: DisplayNode): void {
    if (!this.#hooked) return;
    const isOpen = !!this.#controls.get(this.#step.control) && takesPress(control);
    if (isOpen) this.#pointedAt = FrameManager.currentTimer;
    MathUtil.setParentScrollBarAble(control, !isOpen);
    if (this.#step.type !== GuideStepType.AUTOMATIC) return;
    if (!GuideView.getInstance().visible) timers.clear(this, this.#clickForPlayer);
    else if (!timers.has(this, this.#clickForPlayer)) timers.once(this.#step.time, this, this.#clickForPlayer);
  }

  #clickForPlayer(): void {
    if (this.#hooked) raisePointer('click', this.#hooked);
  }

  #abandon({ target }: PointerInfo): void {
    if (!this.#controls.get(this.#step.control)?.contains(target)) this.#end('abandoned');
  }

  #end(how: StepEnd): void {
    this.dispose();
    this.#ended(how);
  }

  /** The watch goes on: a step without its arrow still ends when its control goes. */
  #unhook(): void {
    TimerManager.clearTimeout(this.#unhook, this);
    stage.offCaller(this);
    this.#release();
  }

  #release(): void {
    const control = this.#hooked;
    if (!control) return;
    this.#hooked = undefined;
    timers.clear(this, this.#clickForPlayer);
    GuideView.getInstance().dispose();
    control.offCaller(this);
    MathUtil.setParentScrollBarAble(control, true);
  }
}
