import { Box, pauseAfter, Skeleton, SkeletonTemplate, Tween, timers } from '#engine';

const SCALE = 0.75;
/** How far and how fast the present figure leaves. */
const LEAVE = { x: 400, ms: 150 };

/** Shows one moving figure at a time. Raises "shown" when it stands there. */
export class RolePreview extends Box {
  #template?: SkeletonTemplate;
  #figure?: Skeleton;
  #failures = 0;

  constructor() {
    super();
    this.on('leave', this, this.clear);
  }

  /** Brings the figure of a skeleton file; the present one leaves first. */
  show(url: string): void {
    this.#failures = 0;
    if (this.#figure) Tween.to(this.#figure, { x: LEAVE.x }, LEAVE.ms, { complete: () => this.#load(url) });
    else this.#load(url);
  }

  clear(): void {
    timers.clear(this);
    if (this.#figure) Tween.clear(this.#figure);
    this.#figure?.destroy();
    this.#template?.destroy();
    this.#figure = this.#template = undefined;
  }

  #load(url: string): void {
    this.clear();
    this.#template = new SkeletonTemplate().on('loaded', this, this.#stand).on('error', this, this.#retry);
    this.#template.load(url);
  }

  #stand(): void {
    this.#figure = this.addChild(new Skeleton(this.#template));
    this.#figure.scale(SCALE);
    this.#figure.play('stand', true);
    this.raise('shown');
  }

  #retry(fault: unknown): void {
    if (!this.#failures++) console.warn(fault);
    timers.once(pauseAfter(this.#failures), this, this.#load, [this.#template!.url]);
  }
}
