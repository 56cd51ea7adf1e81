import type { Cell } from '#data/map/Cell';
import type { Grid } from '#data/map/Grid';
import type { Heuristic } from './heuristics';

const EXPANDED = -1;

/**
 * A* over the cells of one grid, by their index. It allocates nothing: a stamp tells which entries belong to this search.
 *
 * Of equally good cells the lower index is taken, and none is expanded twice.
 */
export class Search {
  readonly #grid: Grid;
  /** The cost from the start, and the same with the estimate of the rest. */
  readonly #g: Float64Array;
  readonly #f: Float64Array;
  readonly #parent: Int32Array;
  readonly #stamps: Int32Array;
  /** The open cells as a binary heap, and where each stands in it. */
  readonly #heap: Int32Array;
  readonly #place: Int32Array;
  #open = 0;
  #stamp = 0;

  constructor(grid: Grid) {
    const { length } = grid.passable;
    this.#grid = grid;
    this.#g = new Float64Array(length);
    this.#f = new Float64Array(length);
    this.#parent = new Int32Array(length);
    this.#stamps = new Int32Array(length);
    this.#heap = new Int32Array(length);
    this.#place = new Int32Array(length);
  }

  /** The way between two cells, from the end back to the start. */
  run(start: Cell, end: Cell, estimate: Heuristic): Cell[] | undefined {
    this.#open = 0;
    this.#stamps[start.index] = ++this.#stamp;
    this.#g[start.index] = this.#f[start.index] = 0;
    for (let current = start.index; current !== end.index; current = this.#takeBest()) {
      this.#expand(current, end, estimate);
      if (!this.#open) return undefined;
    }
    const way = [end];
    for (let index = end.index; index !== start.index; ) way.push(this.#grid.cellAt((index = this.#parent[index]!)));
    return way;
  }

  #expand(current: number, end: Cell, estimate: Heuristic): void {
    const { passable, stride } = this.#grid;
    const f = this.#f;
    const stamps = this.#stamps;
    const column = (current / stride) | 0;
    const offX = column - 1 - end.x;
    const offY = current - column * stride - 1 - end.y;
    const cost = this.#g[current]!;
    for (let dx = -1; dx <= 1; dx++) {
      for (let dy = -1; dy <= 1; dy++) {
        const next = current + dx * stride + dy;
        if (!passable[next] || next === current) continue;
        const g = cost + (dx && dy ? Math.SQRT2 : 1);
        const total = g + estimate(Math.abs(offX + dx), Math.abs(offY + dy));
        const isKnown = stamps[next] === this.#stamp;
        if (isKnown && total >= f[next]!) continue;
        stamps[next] = this.#stamp;
        f[next] = total;
        this.#g[next] = g;
        this.#parent[next] = current;
        const place = isKnown ? this.#place[next]! : this.#open++;
        if (place !== EXPANDED) this.#raise(next, place);
      }
    }
  }

  /** Lets a cell rise from a place of the heap to where it belongs. */
  #raise(cell: number, from: number): void {
    const heap = this.#heap;
    const f = this.#f;
    const own = f[cell]!;
    let place = from;
    while (place > 0) {
      const above = heap[(place - 1) >> 1]!;
      if (f[above]! < own || (f[above] === own && above < cell)) break;
      heap[place] = above;
      this.#place[above] = place;
      place = (place - 1) >> 1;
    }
    heap[place] = cell;
    this.#place[cell] = place;
  }

  /** The gap at the top sinks to the bottom, where the last cell fills it. */
  #takeBest(): number {
    const heap = this.#heap;
    const f = this.#f;
    const best = heap[0]!;
    const left = --this.#open;
    let gap = 0;
    for (let below = 1; below < left; below = 2 * gap + 1) {
      let cell = heap[below]!;
      const other = heap[below + 1]!;
      if (below + 1 < left && (f[other]! < f[cell]! || (f[other] === f[cell] && other < cell))) {
        cell = other;
        below++;
      }
      heap[gap] = cell;
      this.#place[cell] = gap;
      gap = below;
    }
    this.#raise(heap[left]!, gap);
    this.#place[best] = EXPANDED;
    return best;
  }
}
