import type { MovieCmd } from '#ui/animation/MovieCmd';

/** The footprints of one actor. */
export class ShoesPrintVO {
  /** Their pictures, which take turns, and which is next. */
  resIds: readonly number[] = [];
  index = 0;
  /** Those that are still seen. */
  readonly effects = new Set<MovieCmd>();
}
