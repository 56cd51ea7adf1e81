import { ACROSS, type Axis, DOWN, putAt } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** Where equal cells stand: side by side in lanes, row after row in the direction of scrolling. */
export class CellGrid {
  constructor(
    readonly axis: Axis,
    readonly lanes: number,
    readonly cell: Size,
    /** Between two cells. Negative lets them overlap. */
    readonly space: Size,
  ) {}

  /** Equal for grids that put every cell in the same place. */
  get key(): string {
    return [this.axis.place, this.lanes, this.#step(ACROSS), this.#step(DOWN)].join();
  }

  /** How long some cells are, one behind the other. */
  lengthOf(count: number, axis: Axis): number {
    return count && (count - 1) * this.#step(axis) + this.cell[axis.size];
  }

  /** How long the grid is with so many cells in it. */
  lengthWith(count: number): number {
    return this.lengthOf(Math.ceil(count / this.lanes), this.axis);
  }

  /** How far from the start a cell stands, in the direction of scrolling. */
  startOf(index: number): number {
    return Math.floor(index / this.lanes) * this.#step(this.axis);
  }

  /** The cells that a part of the grid shows. */
  between(start: number, end: number): { first: number; end: number } {
    const step = this.#step(this.axis);
    const firstRow = Math.floor((start - this.cell[this.axis.size]) / step) + 1;
    return { first: Math.max(firstRow, 0) * this.lanes, end: Math.ceil(end / step) * this.lanes };
  }

  put(cell: DisplayNode, index: number): void {
    const side = this.axis === DOWN ? ACROSS : DOWN;
    putAt(cell, this.axis, this.startOf(index));
    putAt(cell, side, (index % this.lanes) * this.#step(side));
  }

  /** From one cell to the next. */
  #step(axis: Axis): number {
    return Math.max(this.cell[axis.size] + this.space[axis.size], 1);
  }
}
