import { TweenMove } from '#core/tween/TweenMove';
import { timers } from '#engine';
import { moveTo } from '#ui/effects/moves';
import type { FontImage } from '#ui/text/FontImage';

const RISE_MS = 800;
const SHOWN_MS = 1800;

/** A gain that rises from where it is counted. */
export class FlyLabel {
  constructor(
    private readonly digits: FontImage,
    private readonly startY: number,
    private readonly rise: number,
  ) {}

  prepare(amount: number): void {
    this.digits.text = amount < 0 ? amount : `+${amount}`;
  }

  play(): void {
    const { digits, startY } = this;
    TweenMove.kill(digits);
    Object.assign(digits, { visible: true, y: startY });
    moveTo(digits, RISE_MS, { y: startY - this.rise });
    timers.once(SHOWN_MS, this, this.#hide);
  }

  #hide(): void {
    this.digits.visible = false;
  }
}
