import { dice } from '#local/art/brushes';

const SIZE = 256;
const roll = dice(5);
const LOTS = Float32Array.from({ length: SIZE * SIZE }, roll);

const lot = (x: number, y: number) => LOTS[(y & (SIZE - 1)) * SIZE + (x & (SIZE - 1))]!;

export const between = (from: number, to: number, share: number): number => from + (to - from) * share;

/** 0 up to one value, 1 from another on, and a soft rise between them. */
export function rise(from: number, to: number, value: number): number {
  const share = Math.min(Math.max((value - from) / (to - from), 0), 1);
  return share * share * (3 - 2 * share);
}

/** Hills from 0 to 1, about one unit wide, the same at every run. */
export function noise(x: number, y: number): number {
  const column = Math.floor(x);
  const row = Math.floor(y);
  const across = rise(0, 1, x - column);
  const upper = between(lot(column, row), lot(column + 1, row), across);
  return between(upper, between(lot(column, row + 1), lot(column + 1, row + 1), across), rise(0, 1, y - row));
}

/** The same with smaller hills on them, turned so that no raster shows. */
export function rough(x: number, y: number): number {
  return (
    0.55 * noise(x, y) + 0.3 * noise(1.7 * x + 1.2 * y, 1.7 * y - 1.2 * x) + 0.15 * noise(4.3 * x - y, 4.3 * y + x)
  );
}
