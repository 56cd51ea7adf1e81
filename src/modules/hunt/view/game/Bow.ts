import { ObjectPool } from '#core/objects/ObjectPool';
import type { RunScope } from '#core/schedule/RunScope';
import { type DisplayNode, eases, Picture } from '#engine';
import { showFor } from './showFor';

interface Point {
  readonly x: number;
  readonly y: number;
}

const POOL = 'modules.hunt.view.game.arrow';
const ARROW = { skin: 'huntAnim/jian.png', pivotX: 107, pivotY: 17, mouseEnabled: false };
const PIXELS_A_MS = 2;
/** The scale to which an arrow shrinks that hits nothing, and how much flatter than long it becomes. */
const FAR_AWAY = 0.5;
const FLATTER = 0.7;

/** Sends arrows from the middle of the play area's lower edge. */
export class Bow {
  readonly #start: Point;

  constructor(private readonly area: DisplayNode) {
    this.#start = { x: Math.floor(area.width / 2), y: area.height };
  }

  /** In degrees; -90 is straight up. */
  angleTo({ x, y }: Point): number {
    return (Math.atan2(y - this.#start.y, x - this.#start.x) * 180) / Math.PI;
  }

  /** With the scale of a target the arrow ends at the point; without, it flies on out of sight. */
  shoot(run: RunScope, point: Point, targetScale: number | undefined, arrive: () => void): void {
    const start = this.#start;
    const rotation = this.angleTo(point);
    const radians = (rotation * Math.PI) / 180;
    const distance = targetScale ? Math.hypot(point.x - start.x, point.y - start.y) : Math.hypot(start.x, start.y);
    const scaleX = targetScale ?? FAR_AWAY;
    const goal = {
      x: start.x + distance * Math.cos(radians),
      y: start.y + distance * Math.sin(radians),
      scaleX,
      scaleY: FLATTER * scaleX,
    };
    const arrow = Object.assign(ObjectPool.getObject(Picture, POOL), ARROW, start, { rotation, scaleX: 1, scaleY: 1 });
    const putBack = showFor(run, this.area, arrow, POOL);
    const complete = () => {
      putBack();
      arrive();
    };
    run.tween(arrow, goal, Math.max(distance / PIXELS_A_MS, 1), { ease: eases.Linear.easeNone, complete });
  }
}
