/*
 * Turns the brush strokes of a terrain into distance fields and reads each cell from them. Strokes
 * are parsed, rounded and cut into legs, and a field returns the distance to the nearest leg's
 * rim. The survey combines such fields, and its cell method asks them in a fixed order of
 * precedence.
 */
import { CellFlag } from '#data/map/CellFlag';
import { LANDMARKS, type Strokes, type Terrain } from './Land';
import { between, rough } from './noise';

export type Knot = readonly [x: number, y: number, radius: number];

/** How far a place lies outside something, in cells; below 0 within it. */
export type Field = (x: number, y: number) => number;

/**
 * Caps every distance, and is also the base value where a terrain has no such strokes, so a
 * missing road counts as far away.
 */
const FAR = 20;

export function knotsOf(strokes: Strokes = ''): Knot[][] {
  const knots = (stroke: string) => stroke.split(/\s+/).map(knot => knot.split(',').map(Number) as unknown as Knot);
  return strokes ? strokes.split('|').map(stroke => knots(stroke.trim())) : [];
}

/** Cuts the corners of a stroke. */
function rounded(knots: readonly Knot[]): Knot[] {
  // A quarter of the way, so an inner knot gives way to two points beside it, while the ends stay.
  // A single knot comes out twice, as a leg without length.
  const towards = (from: Knot, to: Knot) => from.map((value, i) => between(value, to[i]!, 0.25)) as unknown as Knot;
  const inner = knots.slice(1).flatMap((to, i) => [towards(knots[i]!, to), towards(to, knots[i]!)]);
  return [knots[0]!, ...inner.slice(1, -1), knots.at(-1)!];
}

/** The rim sways by up to some cells. */
function fieldOf(strokes: Strokes | undefined, sway: number): Field {
  const legs = knotsOf(strokes)
    .map(rounded)
    .flatMap(knots => knots.slice(1).map((to, i) => [knots[i]!, to] as const))
    .map(([[x, y, radius], to]) => ({ x, y, radius, dx: to[0] - x, dy: to[1] - y, growth: to[2] - radius }));
  return (x, y) => {
    let least = FAR;
    for (const leg of legs) {
      const offX = x - leg.x;
      const offY = y - leg.y;
      // The nearest point of the leg, from 0 at its start to 1 at its end. The fallback to 1
      // avoids dividing by zero for a disc.
      const along = Math.min(Math.max((offX * leg.dx + offY * leg.dy) / (leg.dx ** 2 + leg.dy ** 2 || 1), 0), 1);
      const distance = Math.sqrt((offX - leg.dx * along) ** 2 + (offY - leg.dy * along) ** 2);
      least = Math.min(least, distance - leg.radius - leg.growth * along);
    }
    return sway ? least + 2 * sway * (rough(x * 0.5, y * 0.5) - 0.5) : least;
  };
}

/** Tells what lies at any place of a terrain, for its cells and for its picture. Whole numbers are the middles of cells. */
export class Survey {
  readonly open: Field;
  readonly road: Field;
  readonly court: Field;
  readonly water: Field;
  readonly ford: Field;
  readonly islet: Field;
  readonly plank: Field;

  constructor(readonly terrain: Terrain) {
    const clearings = fieldOf(terrain.open, 0.7);
    const flood = fieldOf(terrain.water, 0.7);
    this.road = fieldOf(terrain.roads, 0.35);
    this.court = fieldOf(terrain.courts, 0);
    this.ford = fieldOf(terrain.fords, 0);
    this.islet = fieldOf(terrain.islets, 0.35);
    this.plank = fieldOf(terrain.planks, 0);
    // An islet adds to the open ground here and is cut out of the water below. The factor keeps
    // the sign but makes the value rise faster beyond its rim.
    this.open = (x, y) => Math.min(clearings(x, y), 3 * this.islet(x, y));
    this.water = (x, y) => Math.max(flood(x, y), -this.islet(x, y));
  }

  /** The values of all cells, row after row. */
  get cells(): number[] {
    const { columns, rows } = this.terrain;
    return Array.from({ length: columns * rows }, (_, i) => this.cell(i % columns, Math.floor(i / columns)));
  }

  /** Its value in a block file. */
  cell(x: number, y: number): number {
    const marks = this.terrain.landmarks.map(([kind, atX, atY]) => ({ ...LANDMARKS[kind], dx: x - atX, dy: y - atY }));
    // Comes first, so not even planks lead through a landmark. With blocks 0 the foot's own cell
    // is still blocked, as the distance there is 0.
    if (marks.some(({ blocks, dx, dy }) => Math.hypot(dx, dy) <= blocks)) return 0;
    if (this.plank(x, y) < 0) return CellFlag.exist;
    if (this.water(x, y) < 0) return this.ford(x, y) < 0 ? CellFlag.exist | CellFlag.fly : 0;
    if (this.open(x, y) >= 0) return 0;
    // An old tree hides three columns by three rows, those just above its foot.
    const isHidden = marks.some(({ hides, dx, dy }) => Math.abs(dx) <= 1 && dy < 0 && -dy <= hides);
    return CellFlag.exist | (isHidden ? CellFlag.alpha : 0) | (this.court(x, y) < 0 ? CellFlag.safe : 0);
  }
}
