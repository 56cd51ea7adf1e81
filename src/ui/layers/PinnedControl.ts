import { TimerManager } from '#core/schedule/TimerManager';
import { type DisplayNode, timers } from '#engine';
import { LayerManager } from './LayerManager';

/** Something may only have been moved within the display list, in ms. */
const AWAY_MS = 20;

/** The window that holds a node. */
export function windowOf(node: DisplayNode): DisplayNode | null {
  const layers: unknown[] = [LayerManager.panel, LayerManager.fix, LayerManager.subPanel, LayerManager.singlePanel];
  for (let one: DisplayNode | null = node; one; one = one.parent) if (layers.includes(one.parent)) return one;
  return null;
}

/** A control that stands over a window, at the place of something inside it, until one of them leaves the stage. */
export class PinnedControl {
  static readonly #pins = new Map<DisplayNode, PinnedControl>();

  constructor(
    private readonly control: DisplayNode,
    private readonly anchor: DisplayNode,
    private readonly dx: number,
    private readonly dy: number,
  ) {}

  /** False while no window holds the anchor. */
  place(): boolean {
    const window = windowOf(this.anchor);
    if (!window) return false;
    const { x, y } = window.fromStage(this.anchor.toStage({ x: 0, y: 0 }));
    this.control.move(x + this.dx, y + this.dy);
    if (this.control.parent !== window) window.addChild(this.control);
    return true;
  }

  /** Follows the anchor, looking for it every `period` ms when that is above 0. */
  follow(period: number): void {
    const former = PinnedControl.#pins.get(this.control);
    if (former) former.#letGo();
    PinnedControl.#pins.set(this.control, this);
    for (const node of [this.control, this.anchor]) node.on('leave', this, this.#left);
    if (period > 0) TimerManager.setInterval(this.place, this, period);
  }

  #left(): void {
    timers.once(AWAY_MS, this, this.#takeOff);
  }

  #takeOff(): void {
    if (this.control.onStage && this.anchor.onStage) return;
    this.#letGo();
    this.control.removeSelf();
  }

  #letGo(): void {
    PinnedControl.#pins.delete(this.control);
    for (const node of [this.control, this.anchor]) node.off('leave', this, this.#left);
    timers.clear(this);
    TimerManager.clearInterval(this.place, this);
  }
}
