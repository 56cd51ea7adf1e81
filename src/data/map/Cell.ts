import { PointVO } from '#core/net/records/PointVO';
import { IdGenerator } from '#core/schedule/IdGenerator';
import type { CellGuest } from './CellGuest';

/** A cell of the grid, with who stands and what lies on it. */
export class Cell extends PointVO {
  /** Tells it from all other cells, those of other maps too. */
  readonly name = `${IdGenerator.newID()}`;
  readonly players: CellGuest[] = [];
  /** Empty without a drop. */
  dropId = '';
  /** Whether it may be blocked for a while. */
  isDynamic = false;
  readonly #passable: Uint8Array;

  /** The grid keeps what is passable in one table for the search; `index` is the cell's place in it. */
  constructor(
    x: number,
    y: number,
    readonly index: number,
    passable: Uint8Array,
  ) {
    super(x, y);
    this.#passable = passable;
  }

  /** Paths lead over it, whoever stands there. */
  get walkable(): boolean {
    return this.#passable[this.index] === 1;
  }
  set walkable(walkable: boolean) {
    this.#passable[this.index] = Number(walkable);
  }

  /** Walkable and free. */
  get canOver(): boolean {
    return this.walkable && this.players.length === 0;
  }

  clearPlayer(): void {
    this.players.length = 0;
    this.dropId = '';
  }

  override toString(): string {
    return `${this.x}_${this.y}`;
  }
}
