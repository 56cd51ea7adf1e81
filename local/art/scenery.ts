/*
 * Paints the large backgrounds: landscapes in one of several moods, a pale paper variant and the
 * leaves of a door. A landscape lays down its sky, then the mountains, then the terrace, so that
 * what is nearer covers what is farther. Random details come from a dice function handed along as
 * roll, so the order and number of its calls shape the picture: one more roll early on shifts what
 * follows.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, line, roundBox, wash } from './brushes';
import { clear, GOLD, INK, mix, PAPER, toneOf } from './palette';
import { bush, flowers, pine, tuft } from './plants';
import type { Ink, Painter } from './sketch';

interface Mood {
  /** The sky from the zenith to the horizon. */
  sky: string[];
  hill: string;
  /**
   * The ridges fade into it and the terrace begins with it, which hides the seam at the horizon.
   */
  mist: string;
  light: string;
}

const MOODS: readonly Mood[] = [
  { sky: ['#5f8f9d', '#a9c9c4', '#f3ead0'], hill: '#2f5f62', mist: '#eef1e2', light: '#fff6d8' },
  { sky: ['#6a7fa8', '#c7b7cc', '#fbdcb8'], hill: '#43506f', mist: '#f6e4d6', light: '#fff0cf' },
  { sky: ['#1f3550', '#3f6a80', '#a4c4bf'], hill: '#1b3a47', mist: '#b9d2cc', light: '#f4f8e8' },
  { sky: ['#7fa58e', '#c4d9bd', '#f7f0d2'], hill: '#3d6a50', mist: '#f2f3df', light: '#fffbe0' },
];

/**
 * Kept out of MOODS, so that a landscape's seed cannot pick it.
 */
const PALE: Mood = { sky: ['#e4e3d0', '#f0ead6', '#f8f2e2'], hill: '#9fb0a5', mist: '#f8f2e2', light: '#fffdf2' };

/** A row of steep peaks that fade into mist at their feet. */
function ridge(
  ink: Ink,
  [width, foot, rise]: [number, number, number],
  colour: string,
  mist: string,
  roll: () => number,
): void {
  // Array.from passes only a value and an index, so all stays 5 and the peaks stand in fifths of
  // the width however many there are. With three peaks and rolls below 1, the last lies left of 3
  // / 5 * 1.15 = 0.69 of the width, and the ridge runs out low to the right.
  const peaks = Array.from({ length: 3 + Math.floor(roll() * 3) }, (_, i, all = 5) => ({
    x: ((i + 0.2 + roll() * 0.8) / all) * width * 1.15,
    height: rise * (0.45 + roll() * 0.55),
    half: width * (0.07 + roll() * 0.09),
  }));
  const path = new Path2D();
  path.moveTo(-10, foot);
  for (let x = -10; x <= width + 10; x += 6) {
    // The highest peak counts, not the sum, so overlapping peaks do not pile up beyond rise. A
    // peak drops to about 0.37 of its height at a distance of half from its centre.
    const top = Math.max(...peaks.map(peak => peak.height * Math.exp(-(Math.abs((x - peak.x) / peak.half) ** 2.4))));
    // One roll for every 6 units roughens the edge. The number of rolls thus grows with the width,
    // and the same seed places later things differently in a wider picture.
    path.lineTo(x, foot - rise * 0.12 - top - roll() * rise * 0.022);
  }
  path.lineTo(width + 10, foot);
  path.closePath();
  fill(ink, path, wash(ink, [0, foot - rise, 0, foot], colour, mix(colour, mist, 0.45), clear(mist, 0)));
}

function mistBank(ink: Ink, [x, y, reach]: [number, number, number], colour: string, strength = 0.85): void {
  ink.save();
  ink.translate(x, y);
  ink.scale(1, 0.2);
  fill(
    ink,
    disc(0, 0, reach),
    glow(ink, [0, 0, reach], clear(colour, strength), clear(colour, strength / 2), clear(colour, 0)),
  );
  ink.restore();
}

function pavilion(ink: Ink, x: number, y: number, scale: number, colour: string): void {
  ink.save();
  ink.translate(x, y);
  ink.scale(scale, scale);
  // From the ground up, so that each upper storey's wall covers the ridge of the roof below.
  for (const [step, size] of [
    [0, 1],
    [-30, 0.78],
    [-54, 0.56],
  ] as const) {
    ink.save();
    ink.translate(0, step);
    ink.scale(size, size);
    fill(ink, roundBox(-20, -22, 40, 24), mix(colour, '#ffffff', 0.12));
    fill(ink, new Path2D('M-42-18c14-2 22-8 28-18h28c6 10 14 16 28 18c-20 5-64 5-84 0z'), colour);
    ink.restore();
  }
  line(ink, 'M0-74V-90', colour, 3);
  ink.restore();
}

function cranes(ink: Ink, width: number, height: number, colour: string, roll: () => number): void {
  for (let i = 0; i < 4; i++) {
    const x = width * (0.15 + roll() * 0.7);
    const y = height * (0.12 + roll() * 0.16);
    const span = width * (0.012 + roll() * 0.012);
    // The path has minus signs written before some numbers, so span must be positive.
    line(
      ink,
      `M${x - span} ${y - span * 0.5}q${span * 0.6}-${span * 0.3} ${span} ${span * 0.6}q${span * 0.4}-${span} ${span * 1.1}-${span * 0.7}`,
      colour,
      Math.max(1.4, span * 0.16),
    );
  }
}

function mountains(ink: Ink, [width, horizon]: [number, number], mood: Mood, seed: number): void {
  const roll = dice(seed);
  const sun = { x: width * (0.25 + roll() * 0.5), y: horizon * 0.34, radius: Math.min(width, horizon) * 0.09 };
  fill(
    ink,
    disc(sun.x, sun.y, sun.radius * 4),
    glow(ink, [sun.x, sun.y, sun.radius * 4], clear(mood.light, 0.7), clear(mood.light, 0)),
  );
  fill(ink, disc(sun.x, sun.y, sun.radius), clear(mood.light, 0.95));
  // From far to near. A greater depth moves the colour from mist to hill and raises the peaks:
  // with the horizon at 500, the far ridge has its foot at 390 and a rise of 187.5, the near one
  // its foot at 500 and a rise of about 225.
  for (const [depth, foot] of [
    [0.25, 0.78],
    [0.5, 0.88],
    [0.78, 1],
  ] as const) {
    ridge(
      ink,
      [width, horizon * foot, horizon * (0.34 + depth * 0.14)],
      mix(mood.mist, mood.hill, depth),
      mood.mist,
      roll,
    );
    mistBank(ink, [width * roll(), horizon * (foot - 0.04), width * 0.55], mood.mist);
  }
  pavilion(
    ink,
    width * (0.2 + roll() * 0.6),
    horizon * 0.87,
    Math.min(width, horizon) / 900 + 0.12,
    mix(mood.hill, INK.dark, 0.45),
  );
  cranes(ink, width, horizon, mix(mood.hill, '#ffffff', 0.75), roll);
}

function terrace(ink: Ink, [width, height, horizon]: [number, number, number], mood: Mood, seed: number): void {
  const hue = 88 + (seed % 60);
  const grass = toneOf(hue, 0.24, 0.5);
  const deep = height - horizon;
  fill(
    ink,
    roundBox(0, horizon, width, deep),
    wash(
      ink,
      [0, horizon, 0, height],
      mood.mist,
      mix(grass.light, mood.mist, 0.2),
      grass.base,
      mix(grass.dark, grass.base, 0.5),
    ),
  );
  // A dice of its own keeps the planting independent of how many rolls the mountains took.
  const roll = dice(seed + 7);
  for (let i = 0; i < 18; i++) {
    const near = (i + 1) / 18;
    mistBank(
      ink,
      [width * roll(), horizon + deep * near, width * (0.15 + near * 0.4)],
      i % 3 ? grass.light : PAPER.dark,
      0.35,
    );
  }
  // From back to front, so that nearer plants overlap farther ones; their size grows from about
  // 0.4 to 1.43.
  for (let i = 0; i < 46; i++) {
    const near = (i + 2) / 48;
    const place: [number, number, number] = [width * roll(), horizon + deep * near, 0.35 + near * 1.1];
    const kind = roll();
    const atEdge = place[0] < width * 0.12 || place[0] > width * 0.88;
    // Bushes grow only in the outer 12 percent at each side, which leaves the middle open.
    // Elsewhere a roll below 0.75 gives a tuft, the rest flowers.
    if (atEdge && kind < 0.5) bush(ink, place, toneOf(hue + 20 * roll(), 0.3, 0.4));
    else if (kind < 0.75) tuft(ink, place, clear(grass.dark, 0.7));
    else flowers(ink, place, '#fff4e2');
  }
  for (const side of [0.05, 0.94])
    pine(ink, [width * side, horizon + deep * 0.08, 0.9 + roll() * 0.5], toneOf(140 + roll() * 30, 0.3, 0.36));
}

/** Mountains above the mist, for whole-screen pictures; `horizon` is where the ground begins. */
export function landscape(horizon: number): Painter {
  return (ink, { width, height, seed }) => {
    // The seed must be a whole number of at least 0, or no mood is found.
    const mood = MOODS[seed % MOODS.length]!;
    const line = height * horizon;
    fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, 0, line], ...mood.sky));
    mountains(ink, [width, line], mood, seed);
    if (horizon < 1) terrace(ink, [width, height, line], mood, seed);
  };
}

/** An ink wash on paper, so pale that text stands on it. */
export const inkWash: Painter = (ink, { width, height, seed }) => {
  fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, 0, height], ...PALE.sky));
  const roll = dice(seed);
  for (let i = 0; i < 40; i++) {
    const x = width * roll();
    const y = height * roll();
    line(
      ink,
      `M${x} ${y}q${20 + roll() * 30} ${roll() * 12 - 6} ${40 + roll() * 50} ${roll() * 8 - 4}`,
      clear(PAPER.line, 0.1),
      1,
    );
  }
  ink.save();
  ink.globalAlpha = 0.4;
  ink.translate(0, height * 0.42);
  // Moved down by 0.42 and given the other 0.58 of the height, the nearest ridge has its foot on
  // the lower edge.
  mountains(ink, [width, height * 0.58], PALE, seed);
  ink.restore();
};

/** One leaf of the double door that closes over a change of scene. */
export function doorLeaf(side: -1 | 1): Painter {
  return (ink, { width, height }) => {
    fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, width, 0], '#12343a', '#1d4f50', '#143c41'));
    // The gold strip lies where the leaves meet: at the right of the leaf for -1, at the left of
    // the other.
    const edge = side < 0 ? width - 14 : 0;
    fill(ink, roundBox(edge, 0, 14, height), wash(ink, [edge, 0, edge + 14, 0], GOLD.dark, GOLD.light, GOLD.dark));
    for (let row = 0; row < height / 130; row++) {
      for (let column = 0; column < width / 120; column++) {
        const x = column * 120 + 60;
        const y = row * 130 + 65;
        fill(ink, disc(x, y, 22), GOLD.line);
        fill(ink, disc(x, y, 20), wash(ink, [x - 16, y - 18, x + 12, y + 18], GOLD.light, GOLD.base, GOLD.dark));
        fill(ink, disc(x - 5, y - 6, 5), clear('#ffffff', 0.6));
      }
    }
  };
}
