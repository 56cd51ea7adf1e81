import { ObjectPool } from '#core/objects/ObjectPool';
import { label, layout, Tween, timers } from '#engine';

const HOLD_MS = 800;
const FLY_MS = 400;
const FLIGHT = 50;

/** The points of a row. They stand for a moment, fly off, and go back to their pool. */
export class SlzFlyLabel extends layout(
  { width: 120, height: 24, anchorX: 0.5, mouseEnabled: false },
  label('txt', { width: 120, align: 'center', fontSize: 24, color: '#ed8907', stroke: 1 }),
) {
  static readonly classType = 'saiLongZhou.SlzFlyLabel';

  inPool = false;

  constructor() {
    super();
    this.on('leave', this, this.#end);
  }

  get isHolding(): boolean {
    return timers.has(this, this.#fly);
  }

  play(text: string, x: number, y: number): void {
    this.txt.text = text;
    Object.assign(this, { x, y, alpha: 1 });
    timers.once(HOLD_MS, this, this.#fly);
  }

  #fly(): void {
    Tween.to(this, { x: this.x + FLIGHT, y: this.y - FLIGHT, alpha: 0 }, FLY_MS, { complete: () => this.removeSelf() });
  }

  #end(): void {
    timers.clear(this);
    Tween.clear(this);
    this.removeSelf();
    ObjectPool.disposeObject(this);
  }
}
