import { SceneConst } from '#tables/SceneConst';
import type { BlockMask, Grid } from './Grid';

/** A decoded block file: how large a tiled map is, and what its cells are. */
export class MapVO {
  /** The only type of file that holds cells. */
  static readonly WITH_CELLS = 4;

  lastUseTime = 0;
  mapType = 0;
  /** The edge of its tiles' pictures, in pixels. */
  tileWidth = 256;
  readonly moveFlag = 0;
  cols = 0;
  rows = 0;
  blockMask: BlockMask | undefined;
  /** Built when the map is first entered. */
  grid: Grid | undefined;

  constructor(
    readonly resId: number,
    public url: string,
  ) {}

  get width(): number {
    return this.cols * SceneConst.GridW;
  }

  get height(): number {
    return this.rows * SceneConst.GridH;
  }

  get imgCols(): number {
    return Math.ceil(this.width / this.tileWidth);
  }

  get imgRows(): number {
    return Math.ceil(this.height / this.tileWidth);
  }

  get totalTileNum(): number {
    return this.imgCols * this.imgRows;
  }

  dispose(): void {
    this.grid?.clearAll();
    this.grid = this.blockMask = undefined;
    this.url = '';
  }
}
