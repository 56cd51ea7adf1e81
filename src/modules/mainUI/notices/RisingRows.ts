import type { RisingRow } from './RisingRow';

/** The rows that a queue shows, and those that wait to be used again. */
export class RisingRows<Row extends RisingRow> {
  static readonly MOST = 3;

  /** The oldest first. */
  readonly shown: Row[] = [];
  readonly #idle: Row[] = [];

  constructor(
    private readonly RowClass: new () => Row,
    private readonly ended: () => void = () => {},
  ) {}

  /** A row that counts as shown from now on. */
  take(): Row {
    const row = this.#idle.shift() ?? new this.RowClass().on('ended', this, this.#putBack);
    this.shown.push(row);
    return row;
  }

  endOldest(): void {
    while (this.shown.length > RisingRows.MOST) this.shown[0]!.dispose();
  }

  /** Calls for each row with how many places it stands above the line on which rows enter: the newest one place. */
  eachPlace(rise: (row: Row, places: number) => void): void {
    for (const [index, row] of this.shown.entries()) rise(row, this.shown.length - index);
  }

  #putBack(row: Row): void {
    this.shown.splice(this.shown.indexOf(row), 1);
    this.#idle.push(row);
    this.ended();
  }
}
