import { DisplayNode, HitArea, Picture, type Rect, stage, Tween } from '#engine';
import { boxOf } from './places';

const SHADE = 0.4;
const HOLE = 200;
const FOCUS_MS = 1000;
const FOCUS_REST_MS = 200;

/** Darkens the stage round a control. */
export class GuideMask extends DisplayNode {
  /** Rounds the square hole off. */
  readonly #ring = this.addChild(new Picture()).size(HOLE, HOLE);
  /** How long the dark has been closing in. */
  readonly #focus = { ms: 0 };

  constructor() {
    super();
    this.name = 'focusSpr';
    this.alpha = SHADE;
    Object.assign(this.#ring, { skin: 'common/guidecircel.png', mouseEnabled: false });
  }

  /** The light shrinks from the whole stage to the control. Clicks go through meanwhile. */
  closeIn(control: DisplayNode, complete: () => void): void {
    this.mouseEnabled = this.#ring.visible = false;
    this.#focus.ms = 0;
    this.graphics.clear();
    stage.addChild(this);
    const update = () => this.#showFocus(boxOf(control), Math.min(this.#focus.ms / FOCUS_MS, 1));
    const ms = FOCUS_MS + FOCUS_REST_MS;
    Tween.to(this.#focus, { ms }, ms, { update, complete });
  }

  /** Leaves a light on the control, and takes every click that is not on it. */
  lockTo(control: DisplayNode): void {
    const box = boxOf(control);
    const x = box.x + ((box.width - HOLE) >> 1);
    const y = box.y + ((box.height - HOLE) >> 1);
    this.#darkenAround({ x, y, width: HOLE, height: HOLE });
    this.mouseEnabled = this.#ring.move(x, y).visible = true;
    this.hitArea = new HitArea([{ x: 0, y: 0, width: stage.width, height: stage.height }], [box]);
    if (!this.parent) stage.addChild(this);
  }

  lift(): void {
    Tween.clear(this.#focus);
    this.removeSelf();
  }

  #showFocus({ x, y, width, height }: Rect, share: number): void {
    const between = (from: number, to: number) => Math.ceil(from + (to - from) * share);
    this.#darkenAround({
      x: between(0, x),
      y: between(0, y),
      width: between(stage.width, width),
      height: between(stage.height, height),
    });
  }

  #darkenAround({ x, y, width, height }: Rect): void {
    const sides = [
      { x: 0, y: 0, width: stage.width, height: y },
      { x: 0, y: y + height, width: stage.width, height: stage.height - y - height },
      { x: 0, y, width: x, height },
      { x: x + width, y, width: stage.width - x - width, height },
    ];
    this.graphics.clear();
    for (const side of sides) if (side.width > 0 && side.height > 0) this.graphics.rect(side, 0);
  }
}
