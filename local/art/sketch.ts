import type { SKRSContext2D } from '@napi-rs/canvas';
import type { PlaceName } from './backdrops';
import type { Body } from './cast';
import type { Material } from './materials';
import type { TimeOfDay } from './places/lights';

export type Ink = SKRSContext2D;

/** What a picture shows, in words. */
export interface Motif {
  /** A shape of the library, such as "tiger-head", or a painted treasure. */
  shape?: string;
  material?: Material;
  /** Where and when a backdrop lies. */
  place?: PlaceName;
  time?: TimeOfDay;
  /** Who a portrait shows. */
  body?: Body;
}

/** One state of a picture, ready to be painted with its top left at the origin. */
export interface Sketch extends Motif {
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
