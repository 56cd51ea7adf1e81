import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { layout, timers } from '#engine';
import { BaoJiaConfig } from '../BaoJiaConfig';
import { BaoJiaItem } from './BaoJiaItem';

const SIZE = { width: 604, height: 312 };
/** From left to right. */
const PLACES = [
  { x: 81, y: 165, scaleX: 0.6, scaleY: 0.6 },
  { x: 297, y: 145, scaleX: 1, scaleY: 1 },
  { x: 522, y: 165, scaleX: 0.6, scaleY: 0.6 },
];
const TURN = { ms: 400, restMs: 450 };
const EXIT = { ms: 200, distance: 200 };

/** The page some steps away. Behind the last comes the first. */
export function pageAt(page: number, steps: number): number {
  const pages = Math.max(BaoJiaConfig.getInstance().maxPage, 1);
  return ((((page - 1 + steps) % pages) + pages) % pages) + 1;
}

/** An armour between its two neighbours. */
export class ArmourCarousel extends layout({ ...SIZE, clip: { x: 0, y: 0, ...SIZE }, visible: false }) {
  isMoving = false;
  readonly #views = PLACES.map(() => this.addChild(new BaoJiaItem()));
  #page = 1;

  constructor() {
    super();
    this.on('leave', this, this.#rest);
  }

  /** A turn that is under way is not disturbed. */
  show(page: number): void {
    this.#page = page;
    this.visible = true;
    if (!this.isMoving) this.#rest();
  }

  /** Brings the neighbour into the middle: with 1 the right one, with -1 the left one. */
  turn(step: 1 | -1): void {
    this.#rest();
    this.#page = pageAt(this.#page, step);
    this.isMoving = true;
    this.#views.forEach((view, index) => {
      const place = PLACES[index - step];
      if (place) tweenTo(view, TURN.ms, place);
      else {
        const done = () => Object.assign(view, PLACES[1 + step]).showInfo(pageAt(this.#page, step));
        tweenTo(view, EXIT.ms, { x: view.x - step * EXIT.distance }, { done });
      }
    });
    timers.once(TURN.restMs, this, this.#rest);
  }

  #rest(): void {
    this.isMoving = false;
    timers.clear(this, this.#rest);
    this.#views.forEach((view, index) => {
      TweenMin.kill(view);
      Object.assign(view, PLACES[index]).showInfo(pageAt(this.#page, index - 1));
    });
  }
}
