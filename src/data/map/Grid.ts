import { single } from '#core/Singleton';
import { GameParams } from '#launch/GameParams';
import { Cell } from './Cell';

/** The values of a map's cells by row, then column. Blocked ones may be missing. */
export type BlockMask = (number | undefined)[][];

class Current {
  grid = new Grid(0, 0, []);
}

/** The cells of a tiled map. */
export class Grid {
  /** That of the main map; before the first one, a grid without cells. */
  static get instance(): Grid {
    return single(Current).grid;
  }
  static set instance(grid: Grid) {
    single(Current).grid = grid;
  }

  /** 1 for each walkable cell, column after column, within a border of blocked ones: a search needs no test of bounds. */
  readonly passable: Uint8Array;
  /** How far apart two columns lie in that table. */
  readonly stride: number;
  /** The cells that are blocked for a while. */
  readonly dynamicObstacles = new Set<Cell>();
  readonly #cells: Cell[] = [];
  /** Stands for all places outside. It is never walkable. */
  readonly #spare = new Cell(0, 0, 0, new Uint8Array(0));

  constructor(
    readonly numCols: number,
    readonly numRows: number,
    readonly maskData: BlockMask,
  ) {
    this.stride = numRows + 2;
    this.passable = new Uint8Array((numCols + 2) * this.stride);
    for (let col = 0; col < numCols; col++) {
      for (let row = 0; row < numRows; row++) {
        this.#cells.push(new Cell(col, row, (col + 1) * this.stride + row + 1, this.passable));
        this.setWalkable(col, row, this.isGround(col, row));
      }
    }
  }

  contains(col: number, row: number): boolean {
    return col >= 0 && row >= 0 && col < this.numCols && row < this.numRows;
  }

  /** Whether the map itself lets one walk there, whatever blocks the cell just now. */
  isGround(col: number, row: number): boolean {
    return (this.maskData[row]?.[col] ?? 0) > 0;
  }

  /** Outside the grid it is a spare cell: ask `contains` before you keep it. */
  getNode(col: number, row: number): Cell {
    const cell = this.contains(col, row) ? this.#cells[col * this.numRows + row] : undefined;
    if (!cell && GameParams.debug) console.warn('错误', `点${col} ${row}不存在`);
    return cell ?? this.#spare;
  }

  /** The cell at a place of `passable`. */
  cellAt(index: number): Cell {
    return this.getNode(Math.floor(index / this.stride) - 1, (index % this.stride) - 1);
  }

  setWalkable(col: number, row: number, walkable: boolean): void {
    if (!this.contains(col, row)) return;
    const cell = this.getNode(col, row);
    cell.walkable = cell.isDynamic = walkable;
  }

  setDynamicObstacle(cell: Cell): void {
    if (!cell.isDynamic) return;
    cell.walkable = false;
    this.dynamicObstacles.add(cell);
  }

  /** It stays while somebody stands on it. */
  clearDynamicObstacle(cell: Cell): void {
    if (!cell.players.length && this.dynamicObstacles.delete(cell)) cell.walkable = true;
  }

  clearAllDynamicObstacle(): void {
    for (const cell of this.dynamicObstacles) cell.walkable = true;
    this.dynamicObstacles.clear();
  }

  clearAll(): void {
    this.clearAllPlayer();
    this.clearAllDynamicObstacle();
  }

  /** Forgets all actors and drops. */
  clearAllPlayer(): void {
    for (const cell of this.#cells) cell.clearPlayer();
    this.#spare.clearPlayer();
  }

  /** Forgets the actors round a cell. The square ends one cell short on the right and below. */
  clearPlayers(col: number, row: number, radius = 15): void {
    for (let x = col - radius; x < col + radius; x++) {
      for (let y = row - radius; y < row + radius; y++) if (this.contains(x, y)) this.getNode(x, y).players.length = 0;
    }
  }

  isIntact(cols: number, rows: number): boolean {
    return this.numCols >= cols && this.numRows >= rows;
  }
}
