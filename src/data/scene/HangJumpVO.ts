import { type MapPoint, pointsOf } from './points';

/** A cell from which the role jumps to another. */
export class HangJumpVO {
  /** The cells that set the jump off. */
  readonly rangNodes: readonly MapPoint[];
  readonly tPointList: readonly MapPoint[];
  readonly action: number = 0;
  /** A rider too flies in an arc. */
  trajectory = false;

  constructor(
    readonly x: number,
    readonly y: number,
    /** Where it may lead, as "x,y|x,y". */
    readonly tPoint: string,
    /** How long it takes, in ms. */
    readonly time = 0,
  ) {
    this.rangNodes = [{ x, y }];
    this.tPointList = pointsOf(tPoint);
  }

  get destPoint(): MapPoint | undefined {
    return this.tPointList[0];
  }

  containtPoint(x: number, y: number): boolean {
    return this.rangNodes.some(cell => cell.x === x && cell.y === y);
  }
}
