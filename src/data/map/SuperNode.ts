import type { Cell } from './Cell';

/** One step of the way that an actor walks. */
export class SuperNode {
  /** When the actor is due here. The actor sets both. */
  reachTime = 0;
  changePos = 0;

  /** @param dir in which the stretch runs that the step belongs to */
  constructor(
    readonly node: Cell,
    public dir = 0,
  ) {}

  get x(): number {
    return this.node.x;
  }

  get y(): number {
    return this.node.y;
  }
}
