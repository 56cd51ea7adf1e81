/** The columns or the rows of a layer's window: as many as cover the view, and one more. */
export class TileSpan {
  /** How many the picture has, and how many the window. */
  readonly count: number;
  readonly size: number;
  begin = 0;

  /** All in pixels: the edge of a tile, and the lengths of the picture and of the view. */
  constructor(
    private readonly tile: number,
    picture: number,
    private readonly view: number,
  ) {
    this.count = Math.ceil(picture / tile);
    this.size = Math.min(Math.ceil(view / tile) + 1, this.count);
  }

  /** Included. */
  get end(): number {
    return this.begin + this.size - 1;
  }

  get middle(): number {
    return this.begin + ((this.size - 1) >> 1);
  }

  /** Those of the window. */
  get inside(): number[] {
    return Array.from({ length: this.size }, (_, index) => this.begin + index);
  }

  /** With the next one on either side. */
  get around(): number[] {
    return [...this.beside(-1), ...this.inside, ...this.beside(1)];
  }

  /** The next one outside on a side, -1 or 1, if the picture goes on there. */
  beside(side: number): number[] {
    const next = side < 0 ? this.begin - 1 : this.end + 1;
    return side && next >= 0 && next < this.count ? [next] : [];
  }

  /** By how many tiles the window must move to cover a view that begins at a place. */
  lag(place: number): number {
    const first = Math.floor(place / this.tile);
    const last = Math.ceil((place + this.view) / this.tile) - 1;
    const wanted = first < this.begin ? first : this.begin + Math.max(last - this.end, 0);
    return this.#clamp(wanted) - this.begin;
  }

  startAt(place: number): void {
    this.begin = this.#clamp(Math.floor(place / this.tile));
  }

  #clamp(begin: number): number {
    return Math.max(Math.min(begin, this.count - this.size), 0);
  }
}
