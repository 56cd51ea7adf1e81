import { ByteBuffer } from '#engine/net/ByteBuffer';

/** A map's cells in runs, row after row. A cell of value 0 is blocked. */
export interface MapCells {
  readonly columns: number;
  readonly rows: number;
  readonly runs: readonly (readonly [value: number, count: number])[];
}

const MARK = 67;
const RUNS_OF_CELLS = 4;
const CELL = 64;
const LARGE_TILES = 1;

function blockFile({ columns, rows, runs }: MapCells): Uint8Array {
  const file = new ByteBuffer();
  const head = [RUNS_OF_CELLS, columns * CELL, rows * CELL, columns, rows];
  for (const value of head) file.writeInt16(value);
  file.writeInt8(LARGE_TILES);
  file.writeInt32(2 * runs.length);
  for (const [value, count] of runs) {
    file.writeInt8(value);
    file.writeInt16(count);
  }
  return file.bytes;
}

/** The cells of all maps in one file, by the number of the map's pictures. */
export function mapBundle(maps: Readonly<Record<number, MapCells>>): Uint8Array {
  const bundle = new ByteBuffer();
  const files = Object.entries(maps);
  bundle.writeInt8(MARK);
  bundle.writeInt32(files.length);
  for (const [name, cells] of files) {
    const file = blockFile(cells);
    bundle.writeInt8(name.length);
    bundle.writeText(name);
    bundle.writeInt32(file.length);
    bundle.writeBytes(file);
  }
  return bundle.bytes;
}
