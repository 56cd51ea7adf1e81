import { SceneConst } from '#tables/SceneConst';

/** The middle of a cell, in pixels of the map. */
export function cellCentre(column: number, row: number): { x: number; y: number } {
  const { GridW, GridH, GridHalfW, GridHalfH } = SceneConst;
  return { x: column * GridW + GridHalfW, y: row * GridH + GridHalfH };
}
