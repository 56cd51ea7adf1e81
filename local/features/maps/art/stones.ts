/*
 * Draws the stones, crystals and hanging rock that the stamp table lists, each around a foot at
 * the origin with y growing downwards. Most are built from one faceted block, whose returned top
 * tells where moss can go. Pieces are drawn from back to front, so the order of calls decides what
 * overlaps. All variation comes from the dice passed in, and an added roll alters everything drawn
 * after it.
 */
import { fill, line, part, stroke, wash } from '#local/art/brushes';
import { clear, mix, type Tone } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import { about, type Corner, type Drawing, halo, lit, oval, polygon, type Roll } from './brush';
import { cushion } from './flora';

const FACETS = [-1, -0.55, 0.05, 0.6, 1];

/** A block of rock with a flat top and upright faces. It gives the middle of its top. */
function block(ink: Ink, [x, y]: Corner, [half, height]: Corner, tone: Tone, roll: Roll): Corner {
  const lean = about(roll, half * 0.14);
  const edge = (wide: number, level: number, bulge: number, shift: number) =>
    FACETS.map((side): Corner => {
      // Bends the row of points into half an ellipse: the ends stay level and the middle comes
      // forward by the whole bulge. A side of 0.6 gets 0.8 of it.
      const front = Math.sqrt(1 - side ** 2) * bulge;
      return [x + shift + side * wide + about(roll, half * 0.09), y - level + front + about(roll, half * 0.1)];
    });
  const foot = edge(half, 0, half * 0.36, 0);
  const waist = edge(half * 0.98, height * 0.55, half * 0.36, lean);
  const top = edge(half * 0.72, height, half * 0.26, lean);
  // The ends are dropped because the front edge of the top already has them, and the rest is
  // reversed so that the outline runs on round the block.
  const back = edge(half * 0.72, height, -half * 0.3, lean)
    .slice(1, -1)
    .reverse();
  const side = (i: number) => [top[i]!, waist[i]!, foot[i]!];
  const outline = polygon([...side(0), ...foot, ...side(4).reverse(), ...back]);
  // Stroked before the faces, which then cover the inner half of the line.
  stroke(ink, outline, tone.line, 3.4);
  for (let i = 0; i < 4; i++) {
    // The four faces darken from left to right: 0.74, 0.54, 0.34 and 0.14.
    const light = 0.74 - i * 0.2;
    const shades = wash(
      ink,
      [0, y - height, 0, y + half * 0.4],
      lit(tone, light),
      mix(lit(tone, light - 0.14), tone.line, 0.2),
    );
    fill(ink, polygon([...side(i), ...side(i + 1).reverse()]), shades);
  }
  ink.save();
  ink.clip(outline);
  // Taller blocks get more cracks: a height of 30 gives five, of which the first and fourth are
  // light.
  for (let i = 0; i < height / 7; i++) {
    const crack = `M${x + about(roll, half)} ${y - roll() * height}l${about(roll, 9)} 3l${about(roll, 2)} ${roll() * height * 0.24}`;
    line(ink, crack, i % 3 ? clear(tone.line, 0.3) : clear(tone.light, 0.45), 1.3);
  }
  ink.restore();
  // The top comes after the cracks to cover those that reach into it, and after the restore so
  // that the clip no longer applies.
  fill(
    ink,
    polygon([...top, ...back]),
    wash(ink, [x - half, y - height, x + half, y - height], tone.light, lit(tone, 0.7)),
  );
  return [x + lean, y - height];
}

export const stone: Drawing = (ink, { rock }, roll) => {
  block(ink, [-4, 0], [16, 12], rock, roll);
  block(ink, [14, 6], [9, 6], rock, roll);
};

export const rock: Drawing = (ink, look, roll) => {
  block(ink, [about(roll, 8), -6], [30, 30 + roll() * 14], look.rock, roll);
  block(ink, [about(roll, 26), 6], [17, 16], look.rock, roll);
};

/** Pillars with moss on their heads. */
export const crag: Drawing = (ink, look, roll) => {
  // Mirrors the whole group, so one layout gives two.
  const side = roll() < 0.5 ? 1 : -1;
  for (const [x, y, half, height] of [
    [8, -16, 38, 130],
    [-34, -4, 30, 82],
    [30, 4, 28, 46],
  ] as const) {
    const [topX, topY] = block(ink, [x * side, y], [half, height * (0.85 + roll() * 0.3)], look.rock, roll);
    if (roll() < 0.75) cushion(ink, [topX + about(roll, 8), topY - 5], [half * 0.7, half * 0.34], look.leaf, roll, 3);
  }
};

/** It fills a cell and its four neighbours. */
export const boulder: Drawing = (ink, look, roll) => {
  // The tall block and its moss come first, since the three lower blocks stand before them.
  const [x, y] = block(ink, [2, -16], [56, 84], look.rock, roll);
  cushion(ink, [x - 8, y - 5], [34, 15], look.leaf, roll, 3.4);
  block(ink, [-54, 12], [32, 40], look.rock, roll);
  block(ink, [54, 14], [30, 32], look.rock, roll);
  block(ink, [2, 52], [32, 34], look.rock, roll);
};

export const pebbles: Drawing = (ink, look, roll) => {
  for (let i = 0; i < 4; i++) {
    const size = 2.5 + roll() * 3.5;
    part(ink, oval(about(roll, 18), about(roll, 9), [size, size * 0.66]), { ...look.rock, line: look.rock.dark }, 0.8);
  }
};

export const crystals: Drawing = (ink, { water, lamp }, roll) => {
  halo(ink, [0, -20], [56, 46], lamp, 0.4);
  for (const turn of [-0.1, 0.5, -0.65, 0.15]) {
    // The last crystal is a short one in front. The others lose height as they tilt: a turn of 0.5
    // gives 52 - 18 = 34 before the roll.
    const height = (turn === 0.15 ? 18 : 52 - Math.abs(turn) * 36) + roll() * 10;
    ink.save();
    ink.translate(turn * 18, 0);
    ink.rotate(turn);
    part(ink, `M-6 0L-9 ${-height + 10}L0 ${-height}L9 ${-height + 10}L6 0z`, water, 1.4);
    line(ink, `M0 ${-height + 2}V-3`, clear('#ffffff', 0.55), 1.2);
    ink.restore();
  }
};

/** What hangs under a floating land. */
export const root: Drawing = (ink, { rock: tone }, roll) => {
  // Stays below 240, within the 246 pixels that the stamp table allows downwards.
  const depth = 150 + roll() * 90;
  const tip: Corner = [about(roll, 14), depth];
  const ribs = FACETS.map(side =>
    [0, 0.3, 0.55, 0.78].map(
      (down): Corner => [side * 50 * (1 - down ** 2.2) + about(roll, 6), down * (depth + about(roll, 22))],
    ),
  );
  // The right rib is copied before it is reversed, because the next strip uses it again in its
  // first order.
  const between = (left: number, right: number) => polygon([...ribs[left]!, tip, ...[...ribs[right]!].reverse()]);
  stroke(ink, between(0, 4), clear(tone.line, 0.8), 3);
  for (let i = 0; i < 4; i++) {
    const light = 0.8 - i * 0.2;
    fill(ink, between(i, i + 1), wash(ink, [0, 30, 0, depth], lit(tone, light), lit(tone, light - 0.2), tone.dark));
  }
  // This clip is not undone, so whatever is drawn later on the same canvas is cut to the root as
  // well.
  ink.clip(between(0, 4));
  for (let y = 20; y < depth; y += 12 + roll() * 20) {
    const layer = `M-54 ${y}l30 ${6 + about(roll, 4)}l34 ${about(roll, 4)}l44 -7`;
    line(ink, layer, roll() < 0.6 ? clear(tone.line, 0.25) : clear(tone.light, 0.3), 1 + roll() * 2);
  }
};
