/*
 * Paints any rectangle of a map's ground straight from the map's name, with no stored layout.
 * Colour patches, footpaths and plants are worked out in map pixels, from a seed and their own
 * place, not from the tile being drawn. Both painters only choose a view and shift or scale the
 * ink before they hand over to paintGround. Anything random that depended on the view would break
 * the pattern at the tile edges.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, roundBox, seedOf, stroke } from './brushes';
import { CINNABAR, clear, mix, PAPER, toneOf } from './palette';
import { bush, flowers, pine, rock, tuft } from './plants';
import type { Ink, Painter } from './sketch';

const PATCH = 320;
const PLOT = 120;
const PATHS_APART = 900;

interface View {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Runs once for each square of a raster that can reach into the view, row by row, always with the same dice. */
function eachSquare(
  size: number,
  view: View,
  seed: number,
  paint: (x: number, y: number, roll: () => number) => void,
): void {
  // The margin must exceed what a square can paint beyond its corner. A colour patch reaches at
  // most 1.2 × 320 = 384 pixels, and the margin is 512. For a view from 0 to 512, columns -2 to 3
  // are visited.
  const reach = size * 1.6;
  for (let row = Math.floor((view.top - reach) / size); row * size < view.bottom + reach; row++) {
    for (let column = Math.floor((view.left - reach) / size); column * size < view.right + reach; column++) {
      // The spaces keep row 1, column 12 apart from row 11, column 2.
      paint(column * size, row * size, dice(seedOf(`${seed} ${row} ${column}`)));
    }
  }
}

function pathAt(x: number, lane: number, seed: number): number {
  // The waves add at most 170 either way, so lane 0 stays between 250 and 590 and lanes never
  // meet.
  return lane * PATHS_APART + 420 + 130 * Math.sin(x / 290 + seed) + 40 * Math.sin(x / 110 + seed * 2);
}

function footPaths(ink: Ink, view: View, seed: number, soil: string): void {
  for (let lane = Math.floor(view.top / PATHS_APART) - 1; lane * PATHS_APART < view.bottom; lane++) {
    const path = new Path2D();
    // Starts and ends 120 pixels outside the view, so the round caps of the widest stroke, 61
    // pixels, stay out of sight.
    for (let x = view.left - 120; x <= view.right + 120; x += 24) path.lineTo(x, pathAt(x, lane, seed));
    // The strokes lie over each other, so the soil covers about 0.16 at the rim, 0.37 further in
    // and 0.72 in the middle.
    for (const [width, strength] of [
      [122, 0.16],
      [104, 0.25],
      [88, 0.55],
    ] as const)
      stroke(ink, path, clear(soil, strength), width);
  }
}

function growth(ink: Ink, [left, top]: [number, number], hue: number, seed: number, roll: () => number): void {
  const kind = roll();
  const x = left + roll() * PLOT * 0.8;
  const y = top + roll() * PLOT * 0.8;
  // Picks the lane whose middle is nearest: y 1000 gives 580 / 900, rounded to lane 1. A path
  // strays only 170 from its middle, so no other lane could come within 60 of the plant.
  const lane = Math.round((y - 420) / PATHS_APART);
  const trodden = Math.abs(y - pathAt(x, lane, seed)) < 60;
  const leaf = toneOf(hue + roll() * 24, 0.3, 0.42);
  if (trodden) return;
  // The limits are running totals: 40% tufts, 16% flowers, 8% rocks, 10% bushes, 8% pines, and the
  // last 18% of plots stay empty.
  if (kind < 0.4) tuft(ink, [x, y, 1], clear(leaf.dark, 0.7));
  else if (kind < 0.56) flowers(ink, [x, y, 1], roll() < 0.5 ? '#fff6ea' : CINNABAR.light);
  else if (kind < 0.64) rock(ink, [x, y, 0.5 + roll() * 0.6]);
  else if (kind < 0.74) bush(ink, [x, y, 0.8 + roll() * 0.4], leaf);
  else if (kind < 0.82) pine(ink, [x, y, 0.75 + roll() * 0.35], roll() < 0.25 ? toneOf(350, 0.42, 0.72) : leaf);
}

function paintGround(ink: Ink, view: View, map: string, bare: boolean): void {
  const seed = seedOf(map) % 1000;
  const hue = 84 + (seed % 50);
  const grass = toneOf(hue, 0.27, 0.56);
  ink.lineCap = ink.lineJoin = 'round';
  fill(ink, roundBox(view.left, view.top, view.right - view.left, view.bottom - view.top), grass.base);
  eachSquare(PATCH, view, seed, (x, y, roll) => {
    // The light tone is listed twice, so it gets half of the patches.
    const colour = [grass.light, grass.dark, mix(PAPER.dark, grass.base, 0.4), grass.light][Math.floor(roll() * 4)]!;
    const reach = PATCH * (0.6 + roll() * 0.6);
    fill(ink, disc(x, y, reach), glow(ink, [x, y, reach], clear(colour, 0.4), clear(colour, 0)));
  });
  footPaths(ink, view, seed, mix(PAPER.dark, grass.base, 0.15));
  // Plants come last, to stand on the paths' soft rims. They roll with seed + 1, apart from the
  // patches' dice, but growth gets the plain seed, or its paths would differ from those painted.
  if (!bare) eachSquare(PLOT, view, seed + 1, (x, y, roll) => growth(ink, [x, y], hue + 20, seed, roll));
}

/** One tile of a map's ground; "7_r2_c3" is the third tile of the second row of map 7, and its neighbours meet it. */
export const groundTile: Painter = (ink, { name, width, height }) => {
  const [, map = name, row = '1', column = '1'] = /(\w+?)_r(\d+)_c(\d+)/.exec(name) ?? [];
  const left = (Number(column) - 1) * width;
  // With tiles of 512 by 512, "7_r2_c3" starts at 1024, 512. The place comes from the tile's own
  // size, so a map's tiles must all be equally large.
  const top = (Number(row) - 1) * height;
  ink.translate(-left, -top);
  paintGround(ink, { left, top, right: left + width, bottom: top + height }, map, false);
};

/** The same ground from afar: what shows until the tiles are there. */
export const groundAfar: Painter = (ink, { name, width, height }) => {
  ink.scale(0.25, 0.25);
  // At a quarter of the scale, a picture of 180 by 320 shows 720 by 1280 map pixels from the top
  // left corner. The first number in the name is the map, so "7" gives the same seed as its tiles.
  paintGround(ink, { left: 0, top: 0, right: width * 4, bottom: height * 4 }, /\d+/.exec(name)?.[0] ?? name, true);
};
