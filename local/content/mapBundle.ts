import { ByteBuffer } from '#engine/net/ByteBuffer';

/** A tiled map. */
export interface MapCells {
  /** The number of its pictures. */
  readonly id: number;
  readonly columns: number;
  readonly rows: number;
  /** The edge of a tile, in pixels. */
  readonly tile: 256 | 512;
  /** Row after row. A cell of value 0 is blocked. */
  readonly cells: readonly number[];
}

const MARK = 67;
const RUNS_OF_CELLS = 4;
const CELL = 64;
const LONGEST_RUN = 32767;

function runsOf(cells: readonly number[]): { value: number; count: number }[] {
  const runs: { value: number; count: number }[] = [];
  for (const value of cells) {
    const last = runs.at(-1);
    if (last?.value === value && last.count < LONGEST_RUN) last.count++;
    else runs.push({ value, count: 1 });
  }
  return runs;
}

function blockFile({ columns, rows, tile, cells }: MapCells): Uint8Array {
  const file = new ByteBuffer();
  const runs = runsOf(cells);
  for (const value of [RUNS_OF_CELLS, columns * CELL, rows * CELL, columns, rows]) file.writeInt16(value);
  file.writeInt8(tile === 256 ? 0 : 1);
  file.writeInt32(2 * runs.length);
  for (const { value, count } of runs) {
    file.writeInt8(value);
    file.writeInt16(count);
  }
  return file.bytes;
}

/** The cells of all maps in one file. */
export function mapBundle(maps: readonly MapCells[]): Uint8Array<ArrayBuffer> {
  const bundle = new ByteBuffer();
  bundle.writeInt8(MARK);
  bundle.writeInt32(maps.length);
  for (const map of maps) {
    const name = `${map.id}`;
    const file = blockFile(map);
    bundle.writeInt8(name.length);
    bundle.writeText(name);
    bundle.writeInt32(file.length);
    bundle.writeBytes(file);
  }
  return bundle.bytes;
}
