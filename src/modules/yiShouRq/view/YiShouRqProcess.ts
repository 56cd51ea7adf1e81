import { timers } from '#engine';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import type { MovieBitmap } from '#ui/animation/MovieBitmap';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { YiShouRqConfig } from '../YiShouRqConfig';
import { YiShouRqProcessUI } from './ui/YiShouRqProcessUI';

const RETRY_MS = 500;
const STEP_MS = 80;

/** A bar in the fight that adds up the damage, hit by hit, towards the next pack. */
export class YiShouRqProcess extends YiShouRqProcessUI {
  #damage = 0;
  #waiting: number[] = [];

  /** Goes into the fight's window, as soon as there is one. */
  showInfo(): void {
    const window = TurnbaseFightModule.getInstance().moduleUI;
    if (!window) timers.once(RETRY_MS, this, this.showInfo);
    else if (!this.parent) window.addChild(this);
  }

  /** Healing counts as damage does. */
  showProcess(change: number): void {
    this.#waiting.push(Math.abs(change) || 0);
    if (!timers.has(this, this.#step)) this.#step();
  }

  dispose(): void {
    this.removeSelf();
    timers.clear(this);
    this.#waiting = [];
    this.#damage = 0;
    this.#draw();
  }

  #step(): void {
    const change = this.#waiting.shift();
    if (change === undefined) return;
    this.#damage += change;
    this.#draw();
    for (const effect of [this._eff1, this._eff2]) this.#flash(effect);
    timers.once(STEP_MS, this, this.#step);
  }

  #draw(): void {
    const { harm = 0, rewardNumber = 0 } = YiShouRqConfig.getInstance().onGiftPzVO(this.#damage) ?? {};
    const shown = Math.min(this.#damage, harm);
    this.numBg.visible = rewardNumber > 1;
    this.count.text = `${rewardNumber}`;
    this.txt_process.text = `${shown}/${harm}`;
    ClipUtil.setRectMask(this.jd, this.jd, shown / harm);
  }

  #flash(effect: MovieBitmap): void {
    if (effect.isPlaying) return;
    effect.visible = true;
    effect.completeCallBack = () => (effect.visible = false);
    effect.play(1);
  }
}
