import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import type { Cell } from '#data/map/Cell';
import { Grid } from '#data/map/Grid';
import { SuperNode } from '#data/map/SuperNode';
import { isGround, rasterLine } from './cellWalks';
import { TileUtil } from './TileUtil';

/** A path in stretches. The cell where two of them meet belongs to the earlier one. */
export type Segments = SuperNode[][];

const stepDir = (from: Point, to: Point) => DirectUtil.Diff2Dir(to.x - from.x, to.y - from.y);
const line = (from: Point, to: Point) => TileUtil.getRasterPath4(from.x, from.y, to.x, to.y);
const clearLine = (from: Point, to: Point) => TileUtil.getRasterPath(from.x, from.y, to.x, to.y);

function turnsAt(cells: readonly Cell[], index: number): boolean {
  const [before, cell, after] = [cells[index - 1], cells[index]!, cells[index + 1]];
  return !!before && !!after && stepDir(before, cell) !== stepDir(cell, after);
}

/** Turns the zigzag of a found path into what an actor walks. */
export class PathUtil {
  /** The ends of a path and the cells between them at which it turns. */
  static sortPath(cells: readonly Cell[]): Cell[] {
    return cells.filter((_, index) => index === 0 || index === cells.length - 1 || turnsAt(cells, index));
  }

  /** Straight lines that cut corners, each up to the corner before the first that is out of sight. */
  static optimizePath2(corners: readonly Cell[]): Segments | undefined {
    if (corners.length < 2) return undefined;
    const segments: Segments = [];
    for (let from = 0, to = 1; to < corners.length; from = to++) {
      const start = corners[from]!;
      const inSight = (index: number) => index < corners.length && !!clearLine(start, corners[index]!);
      if (inSight(to)) while (inSight(to + 1)) to++;
      segments.push(line(start, corners[to]!).slice(from ? 1 : 0));
    }
    return segments;
  }

  static optimizePath(cells: readonly Cell[]): Segments | undefined {
    return PathUtil.optimizePath2(PathUtil.sortPath(cells));
  }

  /** The path as it is, cut at its corners. */
  static sortPath2(cells: readonly Cell[]): [corners: Cell[], runs: Segments] {
    const runs: Segments = [[]];
    for (const [index, cell] of cells.entries()) {
      runs.at(-1)!.push(new SuperNode(cell));
      if (turnsAt(cells, index)) runs.push([]);
    }
    return [PathUtil.sortPath(cells), runs];
  }

  /** The same for those who take two cells at a time: the odd last step of a run becomes a run of its own. */
  static sortPath1(cells: readonly Cell[]): [corners: Cell[], runs: Segments] {
    const runs = PathUtil.sortPath2(cells)[1].flatMap((run, index) => {
      const steps = index ? run.length : run.length - 1;
      return steps > 1 && steps % 2 ? [run.slice(0, -1), run.slice(-1)] : [run];
    });
    return [[...cells.slice(0, 1), ...runs.flatMap(run => run.at(-1)?.node ?? [])], runs];
  }

  /** Joins all corners by lines. Only the first line may be blocked. */
  static optimizeCornerToPath(corners: readonly Cell[], segmentsOut: Segments, cellsOut: Cell[]): void {
    for (const [index, to] of corners.slice(1).entries()) {
      const from = corners[index]!;
      const segment = index ? clearLine(from, to)?.slice(1) : line(from, to);
      if (!segment) {
        DebugAlert.alert_message(`${index}${catalogText(3156)}${from.x},${from.y}${catalogText(3155)}${to.x},${to.y}`);
        return;
      }
      segmentsOut.push(segment);
      cellsOut.push(...segment.map(step => step.node));
    }
  }

  /** Where somebody who is stuck in an obstacle comes out on the way to a target. */
  static handlerErrorToNear(col: number, row: number, targetCol: number, targetRow: number): Cell | undefined {
    return Grid.instance.isGround(col, row) ? undefined : rasterLine(col, row, targetCol, targetRow).find(isGround);
  }

  /** The cells at some points, without gaps and repeats. */
  static convertPointVOToNodes(points: readonly (Point | null | undefined)[]): Cell[] {
    const cells = points.flatMap(point => (point ? Grid.instance.getNode(point.x, point.y) : []));
    const distinct = cells.filter((cell, index) => cell !== cells[index + 1]);
    if (distinct.length < points.length) DebugAlert.alert_message(catalogText(3157));
    return distinct;
  }
}
