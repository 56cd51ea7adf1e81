import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import type { Cell } from '#data/map/Cell';
import type { CellGuest } from '#data/map/CellGuest';
import { Grid } from '#data/map/Grid';

/** The cells of the main map in a rectangle, column after column. Like the other walks it leaves out what is outside. */
export function rectangle(col: number, row: number, width: number, height: number): Cell[] {
  const grid = Grid.instance;
  const cells: Cell[] = [];
  for (let x = Math.max(col, 0); x < Math.min(col + width, grid.numCols); x++) {
    for (let y = Math.max(row, 0); y < Math.min(row + height, grid.numRows); y++) cells.push(grid.getNode(x, y));
  }
  return cells;
}

export function square(col: number, row: number, radius: number): Cell[] {
  return rectangle(col - radius, row - radius, 2 * radius + 1, 2 * radius + 1);
}

/** The rim of a square: its top, its bottom, then the left and the right side between them. */
export function ring(col: number, row: number, radius: number): Cell[] {
  if (radius <= 0) return square(col, row, 0);
  const [left, top, side] = [col - radius, row - radius, 2 * radius + 1];
  return [
    ...rectangle(left, top, side, 1),
    ...rectangle(left, row + radius, side, 1),
    ...rectangle(left, top + 1, 1, side - 2),
    ...rectangle(col + radius, top + 1, 1, side - 2),
  ];
}

/** The place some steps along a direction; negative ones go back. */
export function ahead({ x, y }: Point, dir: number, steps = 1): Point {
  return { x: x + steps * DirectUtil.NextX(0, dir), y: y + steps * DirectUtil.NextY(0, dir) };
}

export function cellAt({ x, y }: Point): Cell | undefined {
  return Grid.instance.contains(x, y) ? Grid.instance.getNode(x, y) : undefined;
}

/** The next cells along a direction, up to the first that does not let one pass. */
export function along(from: Point, dir: number, steps: number, passes: (cell: Cell) => boolean = () => true): Cell[] {
  const cells: Cell[] = [];
  for (let step = 1; step <= Math.abs(steps); step++) {
    const cell = cellAt(ahead(from, dir, step * Math.sign(steps)));
    if (!cell || !passes(cell)) break;
    cells.push(cell);
  }
  return cells;
}

/** The cells of a straight line with both ends, the same ones in both directions. Outside, it is the spare cell. */
export function rasterLine(col1: number, row1: number, col2: number, row2: number): Cell[] {
  if (col2 < col1) return rasterLine(col2, row2, col1, row1).reverse();
  const [across, down] = [col2 - col1, row2 - row1];
  const steps = Math.max(across, Math.abs(down));
  const share = (length: number, step: number) => steps && Math.round((length * step) / steps);
  return Array.from({ length: steps + 1 }, (_, step) =>
    Grid.instance.getNode(col1 + share(across, step), row1 + Math.sign(down) * share(Math.abs(down), step)),
  );
}

/** Who stands on some cells; on each, whoever came last is first. */
export function guestsOn(cells: readonly Cell[]): CellGuest[] {
  return cells.flatMap(cell => [...cell.players].reverse());
}

/** The first of those that are nearest to a place. */
export function nearest<T extends Point>(places: readonly T[], to: Point): T | undefined {
  const distance = ({ x, y }: Point) => (x - to.x) ** 2 + (y - to.y) ** 2;
  return places.reduce<T | undefined>((best, one) => (best && distance(best) <= distance(one) ? best : one), undefined);
}

export const isWalkable = (cell: Cell): boolean => cell.walkable;
export const isFree = (cell: Cell): boolean => cell.canOver;
/** Walkable on the map as it was drawn. */
export const isGround = (cell: Cell): boolean => cellAt(cell) === cell && Grid.instance.isGround(cell.x, cell.y);
