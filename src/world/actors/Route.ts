import { MathUtil, type Point } from '#core/objects/MathUtil';
import type { Cell } from '#data/map/Cell';
import type { SuperNode } from '#data/map/SuperNode';
import { GlobalFlags } from '#tables/GlobalFlags';
import { PathUtil, type Segments } from '#world/paths/PathUtil';

const SMOOTH = 1;

/** A found path in straight legs from corner to corner, and how far an actor has come on it. */
export class Route {
  /** Drops the end of a path, from its first cell on that is within reach of the goal. */
  static cutWithin(path: Cell[], goal: Point, reach: number): Cell[] {
    if (reach <= 0 || path.length <= reach) return path;
    for (let index = path.length - 2; index >= 0; index--) {
      if (MathUtil.getDistance(path[index]!, goal) > reach) return path.slice(0, index + 2);
    }
    return path;
  }

  readonly legs: Segments;
  /** The start, and the end of each leg. */
  readonly corners: Cell[];
  /** How many legs were begun. */
  pathIndex = 0;
  /** The cells of the present leg that are still to be passed. */
  #ahead: SuperNode[] = [];

  /** The path has at least two cells. */
  constructor(path: readonly Cell[]) {
    this.legs = GlobalFlags.walkType === SMOOTH ? PathUtil.optimizePath(path)! : PathUtil.sortPath2(path)[1];
    this.corners = [path[0]!, ...this.legs.map(leg => leg.at(-1)!.node)];
  }

  get nextCorner(): Cell | undefined {
    return this.corners[this.pathIndex + 1];
  }

  get isAtCorner(): boolean {
    return !this.#ahead.length;
  }

  /** Shares the time of the next leg among its cells. The first leg holds the start too, which is not passed. */
  beginLeg(startTime: number, duration: number): void {
    const leg = this.legs[this.pathIndex]!;
    this.#ahead = leg.slice(this.pathIndex ? 0 : 1);
    for (const [index, step] of this.#ahead.entries())
      step.reachTime = startTime + duration * ((index + 1) / leg.length);
    this.pathIndex++;
  }

  /** Takes the next cell of the leg, if it is due. */
  pass(now: number): Cell | undefined {
    const [next] = this.#ahead;
    return next && next.reachTime <= now ? this.#ahead.shift()!.node : undefined;
  }
}
