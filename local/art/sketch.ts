import type { SKRSContext2D } from '@napi-rs/canvas';

export type Ink = SKRSContext2D;

/** One state of a picture, ready to be painted with its top left at the origin. */
export interface Sketch {
  name: string;
  width: number;
  height: number;
  state: number;
  states: number;
  text: string;
  chars: string;
  /** Differs from name to name and stays the same from run to run. */
  seed: number;
}

export type Painter = (ink: Ink, sketch: Sketch) => void;
