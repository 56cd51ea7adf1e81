import { DisplayNode, Tween, timers } from '#engine';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

const STAY_MS = 2000;
const FADE_MS = 500;

/** A notice that rises to its place, stays a while after it has first arrived, and fades. Then it raises "ended". */
export class RisingRow extends DisplayNode {
  readonly html = this.addChild(new MHTMLDivElement());
  #hasArrived = false;

  constructor() {
    super();
    this.mouseEnabled = false;
    Object.assign(this.html, { stroke: 1, strokeColor: '#000000' });
  }

  riseTo(y: number, frames: number): void {
    timers.frameLoop(1, this, this.#step, [y, (y - this.y) / frames]);
  }

  /** Ends it now. */
  dispose(): void {
    timers.clear(this);
    Tween.clear(this);
    this.removeSelf();
    this.html.text = '';
    this.alpha = 1;
    this.#hasArrived = false;
    this.raise('ended', this);
  }

  #step(goal: number, step: number): void {
    if (this.y > goal) {
      this.y += step;
      return;
    }
    timers.clear(this, this.#step);
    if (this.#hasArrived) return;
    this.#hasArrived = true;
    Tween.to(this, { alpha: 0 }, FADE_MS, { delay: STAY_MS, beside: true, complete: () => this.dispose() });
  }
}
