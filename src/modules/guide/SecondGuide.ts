import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { type DisplayNode, timers } from '#engine';
import { GuideConfig } from './GuideConfig';
import { GuideControls } from './GuideControls';
import { GuideManager } from './GuideManager';
import type { GuideStepVO } from './GuideStepVO';
import type { GuideVO } from './GuideVO';
import { debugNotice, trace } from './trace';
import { GuideView } from './view/GuideView';

const NEEDS_LEVEL = 1;
const RETRY_MS = 500;
/** The click that has closed the control's window may still be on its way. */
const GRACE_MS = 20;

class Players extends Map<number, SecondGuide> {}

/** Plays a chain of light hints, beside the main guide. It counts as finished only as a whole. */
export class SecondGuide {
  static getInstance(id: number): SecondGuide {
    const players = single(Players);
    if (!players.has(id)) players.set(id, new SecondGuide());
    return players.get(id)!;
  }

  static disposeAll(): void {
    const players = single(Players);
    for (const player of [...players.values()]) player.dispose();
    players.clear();
  }

  /** The steps that have not been shown yet. */
  guidingList: GuideStepVO[] = [];
  currConfigVO: GuideVO | undefined;
  /** The step that was shown last, and its control. */
  currStep = 0;
  currUI: DisplayNode | undefined;

  startSecondGuide(guide?: GuideVO): void {
    if (!guide || guide.id === this.currConfigVO?.id) return;
    this.dispose();
    if (guide.type1 === NEEDS_LEVEL && GameData.roleVO.level < guide.parameter1) return;
    this.currConfigVO = guide;
    if (guide.mainstop) GuideView.getInstance().on('enter', this, this.#giveWay);
    GuideView.getInstance(guide.id).setBgRes(guide.res);
    this.guidingList = GuideConfig.getInstance().stepsOf(guide);
    for (const step of this.guidingList) step.pvo = guide;
    this.#showNext(guide);
  }

  dispose(): void {
    timers.clear(this);
    this.currUI?.offCaller(this);
    GuideView.getInstance().offCaller(this);
    if (this.currConfigVO) {
      GuideView.forget(this.currConfigVO.id);
      single(Players).delete(this.currConfigVO.id);
    }
    this.currStep = 0;
    this.currConfigVO = this.currUI = undefined;
  }

  #showNext(guide: GuideVO): void {
    const [step] = this.guidingList;
    const control = step && GuideControls.getInstance().inSight(step.control);
    if (!step) this.#finish();
    else if (control) this.#show(guide, step, control);
    else timers.once(RETRY_MS, this, this.#showNext, [guide]);
  }

  #show(guide: GuideVO, step: GuideStepVO, control: DisplayNode): void {
    this.guidingList.shift();
    this.currStep = step.step;
    this.currUI = control;
    GuideView.getInstance(guide.id).setData(control, step);
    control.on('click', this, this.#clicked, [guide]).on('leave', this, this.#lost);
  }

  #clicked(guide: GuideVO): void {
    timers.clear(this, this.dispose);
    GuideView.getInstance(guide.id).dispose();
    this.currUI?.offCaller(this);
    this.#showNext(guide);
  }

  #lost(): void {
    timers.once(GRACE_MS, this, this.dispose);
  }

  #giveWay(): void {
    if (this.guidingList.length) this.dispose();
  }

  #finish(): void {
    const config = GuideConfig.getInstance();
    const manager = GuideManager.getInstance();
    const isNew = !manager._finishGuideSteps.has(this.currStep);
    const guide = isNew ? config.getGuide2ByStepId(this.currStep) : undefined;
    this.dispose();
    if (!guide) return;
    config.delGuideConfigBy(guide.id);
    for (const step of guide.steps) manager.finish(guide.id, step);
    trace(`----------添加新的记录的步骤ID：${guide.id}`);
    debugNotice(`完成并保存指引:${guide.id}`);
  }
}
