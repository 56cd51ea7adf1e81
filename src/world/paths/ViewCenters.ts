import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import { Grid } from '#data/map/Grid';
import { nearest } from './cellWalks';

const CHANNEL = 'viewCenter';
const PER_LINE = 10;

/** The middles of the windows of twice a range that cover a length. */
function middles(length: number, range: number): number[] {
  const count = range > 0 ? Math.ceil(length / (2 * range)) : 0;
  return Array.from({ length: count }, (_, index) => Math.min((2 * index + 1) * range, length - 1));
}

/** The places that a hunt without hang points visits: the whole map in a serpentine, there and back. */
export class ViewCenters {
  readonly #centers: readonly Cell[];
  #index: number;
  #step = 1;

  /** It starts from the one that is nearest to the role. */
  constructor() {
    const grid = Grid.instance;
    const { mapMode, roleVO } = GameData;
    const cols = middles(grid.numCols, mapMode?.rangeX ?? 0);
    this.#centers = middles(grid.numRows, mapMode?.rangeY ?? 0).flatMap((row, line) =>
      (line % 2 ? [...cols].reverse() : cols).map(col => grid.getNode(col, row)),
    );
    this.#index = this.#centers.indexOf(nearest(this.#centers, { x: roleVO.mX, y: roleVO.mY })!);
    if (DebugLog.isOpenPanel) {
      const entries = this.#centers.map(({ x, y }, index) => `${x},${y}${index % PER_LINE ? ' ' : '\n'}`);
      log(CHANNEL, `挂机点:${entries.join('')}`);
    }
  }

  get isEmpty(): boolean {
    return this.#centers.length === 0;
  }

  /** It need not be walkable. */
  next(): Cell | undefined {
    const last = this.#centers.length - 1;
    if (this.#index >= last) this.#step = -1;
    else if (this.#index <= 0) this.#step = 1;
    this.#index = Math.max(this.#index + this.#step, 0);
    const center = this.#centers[this.#index];
    if (DebugLog.isOpenPanel) log(CHANNEL, center ? `${center.x},${center.y}` : 'null Cell');
    return center;
  }
}
