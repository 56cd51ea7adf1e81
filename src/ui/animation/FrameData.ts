import type { Texture } from 'pixi.js';

/** A frame of a sprite sheet, placed round the point where its actor stands. In whole pixels. */
export interface FrameData {
  readonly bmpd: Texture;
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}
