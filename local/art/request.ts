import type { KindName } from './kinds';

/** What a caller asks for. Whatever is left out follows from the picture's kind, and the kind from its name. */
export interface FrameRequest {
  name: string;
  /** Size of one state. A strip of characters takes only the height from it. */
  width?: number;
  height?: number;
  /** Equal pictures stacked from top to bottom. */
  states?: number;
  /** Nine-slice margins: top, right, bottom, left. */
  grid?: string;
  text?: string;
  /** Characters of a bitmap-font strip, one equal cell each. */
  chars?: string;
  /** How callers space the characters of a strip, mostly below 0: the cells leave room for it. */
  gap?: number;
  kind?: KindName;
}
