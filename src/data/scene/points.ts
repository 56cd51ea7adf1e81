import { type Cell, entriesOf } from '#core/resources/rows';

/** A cell or a pixel of a map. */
export interface MapPoint {
  readonly x: number;
  readonly y: number;
}

/** The points of a table's "x,y|x,y". */
export function pointsOf(cell: Cell): MapPoint[] {
  return entriesOf(cell).map(([x, y]) => ({ x: Number(x) || 0, y: Number(y) || 0 }));
}

/** The first of them, or the corner of the map. */
export function pointOf(cell: Cell): MapPoint {
  return pointsOf(cell)[0] ?? { x: 0, y: 0 };
}
