import type { Body } from './cast';
import type { Actor } from './figure';
import type { KindName } from './kinds';
import type { Material } from './materials';
import type { Movie } from './movies';
import type { Motif, Painter } from './sketch';

/** What a caller asks for. Whatever is left out follows from the picture's kind, and the kind from its name. */
export interface FrameRequest extends Motif {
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
  /** A feature's own painter, in place of the kind's. */
  paint?: Painter;
  /** `codeOf` the one folder that a slow painter depends on: its picture then outlasts edits of other features. */
  code?: string;
}

/** What a feature brings to be drawn. In addresses, "*" stands for any letters. */
export interface Artwork {
  /** Pictures that only code or data name, by skin or address. Layouts bring their own. */
  pictures?: readonly FrameRequest[];
  /** How the bodies of appearance numbers look, in skeletons and portraits alike. */
  bodies?: Record<number, Body>;
  /** Skeletons by the address of their ".skel" file; `id` is that file's bare name. */
  skeletons?: Record<string, (id: string) => Actor>;
  /** Frame animations by the address of their ".json" file. */
  movies?: Record<string, (id: string) => Movie>;
}

/** An emblem for each file of a folder, by the file's bare name. */
export function emblemsIn(folder: string, emblems: Record<string, `${string}_${Material}`>): FrameRequest[] {
  return Object.entries(emblems).map(([id, emblem]) => {
    const [shape, material] = emblem.split('_') as [string, Material];
    return { name: `${folder}/${id}.png`, shape, material };
  });
}
