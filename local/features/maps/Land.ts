/** A column and a row. */
export type Spot = readonly [x: number, y: number];

/** Brush strokes in cells: points "x,y,radius" joined by blanks, strokes by "|". One point is a disc. */
export type Strokes = string;

/** What stands somewhere by design: how many cells round its foot it blocks, and how many rows behind it it hides. */
export const LANDMARKS = {
  pavilion: { blocks: 1.6, hides: 0 },
  gate: { blocks: 1, hides: 0 },
  lantern: { blocks: 0, hides: 0 },
  stele: { blocks: 0, hides: 0 },
  boulder: { blocks: 1, hides: 0 },
  oldTree: { blocks: 0, hides: 3 },
} as const;

/** An animation on a land. It stands on a cell, or moves along several. */
export interface Decoration {
  /** Its skeleton under "res/atlas/decorate/". */
  readonly skeleton: string;
  /** 0 on the floor, 1 among the actors, 2 above them, -n in the n-th background. */
  readonly layer: number;
  readonly at: readonly Spot[];
}

/** All that its picture and its cells are made of. Outside the open ground lies wilderness, which is blocked. */
export interface Terrain {
  readonly id: number;
  readonly columns: number;
  readonly rows: number;
  readonly look: 'spring' | 'marsh' | 'embers' | 'nether';
  readonly open: Strokes;
  readonly roads?: Strokes;
  /** Paved, and safe. */
  readonly courts?: Strokes;
  /** Blocked, but for its fords, the islets in it, and the planks over it. */
  readonly water?: Strokes;
  readonly fords?: Strokes;
  readonly islets?: Strokes;
  readonly planks?: Strokes;
  /** It floats, and ends so many cells beyond the open ground. */
  readonly brink?: number;
  readonly landmarks: readonly (readonly [kind: keyof typeof LANDMARKS, x: number, y: number])[];
}

/** A map on which the role hunts. */
export interface Land extends Terrain {
  readonly name: string;
  readonly tile: 256 | 512;
  readonly born: Spot;
  /** A round trip. Monsters come up where the third number is 1. */
  readonly hangPoints: readonly (readonly [x: number, y: number, spawns: 0 | 1])[];
  /** From each of these cells the role jumps to the next. The first is a hang point. */
  readonly jumps?: readonly Spot[];
  readonly decorations?: readonly Decoration[];
}
