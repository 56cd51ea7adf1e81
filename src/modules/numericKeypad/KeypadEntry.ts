import type { DisplayNode } from '#engine';

/** A count that the player types on the keypad. The keypad writes it back. */
export interface KeypadEntry {
  num: number;
  maxNum?: number;
  /** The window in which the keypad shows, and where. */
  readonly parent: DisplayNode;
  readonly x?: number;
  readonly y?: number;
}
