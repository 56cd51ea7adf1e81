import { MathUtil, type Point } from '#core/objects/MathUtil';
import { RunScope } from '#core/schedule/RunScope';

/** The point that a map is looked at: it follows somebody, pans, or drifts. */
export class Camera {
  readonly point: Point = { x: 0, y: 0 };
  /** While there is one, pans and drifts do not show. */
  target: Point | undefined;
  /** In pixels for each frame. */
  drift: Point | undefined;
  #pan?: RunScope;

  step(): void {
    if (this.target) this.#jump(this.target.x, this.target.y);
    else if (this.drift) this.#jump(this.point.x + this.drift.x, this.point.y + this.drift.y);
  }

  distanceTo(x: number, y: number): number {
    return MathUtil.getDistance(this.point, { x, y });
  }

  /** Without a time it is there at once. */
  panTo(x: number, y: number, ms = 0, complete?: () => void): void {
    this.stopPan();
    if (ms > 0) {
      this.#pan = new RunScope();
      this.#pan.tween(this.point, { x, y }, ms, { complete });
    } else {
      this.#jump(x, y);
      complete?.();
    }
  }

  stopPan(): void {
    this.#pan?.end();
  }

  #jump(x: number, y: number): void {
    this.point.x = x;
    this.point.y = y;
  }
}
