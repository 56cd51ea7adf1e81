/*
 * Paints trees, shrubs, grasses and flowers, mostly from two building blocks: cushions of leaves
 * and pointed blades. Colours come from the look and variety from roll, so the order of the calls
 * to roll is part of the picture: one call added or moved changes what is painted after it. Plants
 * that differ only in colour or measure share one maker. Within a plant, what lies behind is
 * painted first.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, line, part, stroke } from '#local/art/brushes';
import { clear, GOLD, type Tone } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import { about, blade, type Corner, type Drawing, halo, lit, oval, type Roll } from './brush';

/**
 * Canvas angles start at the right and y grows downwards, so a quarter turn back points up.
 */
const UP = -Math.PI / 2;

/** A cushion of leaves: a dark mass with an outline, and dabs on it that grow brighter towards the light. */
export function cushion(ink: Ink, [x, y]: Corner, [wide, high]: Corner, tone: Tone, roll: Roll, dab = 5): void {
  const rim = Array.from({ length: 18 }, (_, i) => {
    const angle = (i * Math.PI) / 9;
    return [x + Math.cos(angle) * wide * 0.84, y + Math.sin(angle) * high * 0.8, high * (0.2 + roll() * 0.16)] as const;
  });
  // All outlines go before all fills. Done disc by disc, the outline of one would cut across its
  // neighbour.
  for (const [atX, atY, size] of rim) fill(ink, disc(atX, atY, size + 1.8), tone.line);
  for (const [atX, atY, size] of rim) fill(ink, disc(atX, atY, size), tone.dark);
  fill(ink, oval(x, y, [wide * 0.86, high * 0.84]), tone.dark);
  // Ties the count to the area, so large and small cushions look equally dense: 45.36 by 31.92
  // with dabs of 4.2 gives 213.4, and Array.from drops the fraction to make 213.
  const dabs = Array.from({ length: (wide * high * 2.6) / dab ** 2 }, () => {
    // The square root keeps the dabs from crowding in the middle, since a ring's area grows with
    // its radius.
    const [angle, far] = [roll() * 2 * Math.PI, Math.sqrt(roll())];
    const [right, down] = [Math.cos(angle) * far, Math.sin(angle) * far];
    // Brighter to the left and above: at right -0.5 and down -0.7 it is 0.48 + 0.11 + 0.294 =
    // 0.884, at the opposite place 0.076, both give or take 0.16. What falls outside 0 to 1 is
    // clamped by lit.
    return { right, down, light: 0.48 - right * 0.22 - down * 0.42 + about(roll, 0.16) };
  });
  // Dark dabs first, so that the bright ones end up on top.
  for (const { right, down, light } of dabs.sort((a, b) => a.light - b.light)) {
    const leaf = oval(
      x + right * wide * 0.96,
      y + down * high * 0.94 - 1,
      [dab * 1.2, dab * 0.72],
      right * 0.7 + about(roll, 0.5),
    );
    fill(ink, leaf, lit(tone, light));
  }
}

function trunk(ink: Ink, bark: Tone, height: number, lean: number): void {
  const [waist, top] = [-height * 0.45, -height];
  const fork = `L${lean} ${top * 0.72}L${lean + 26} ${top}l7 5Q${lean + 8} ${top * 0.66} ${7 - lean * 0.4} ${waist}`;
  const left = `M-17 3Q-5-6 ${-8 - lean * 0.4} ${waist}Q${lean - 10} ${top * 0.7} ${lean - 32} ${top + 6}l7-5`;
  part(ink, `${left}${fork}Q6-8 18 3Q7 1 2 6Q-6 1-17 3z`, bark, 2);
}

/**
 * Centre and size of each cushion, from the top down, so that lower ones overlap those above.
 * Willow takes the first four and leaves the two lowest out, so the order matters there too.
 */
const CROWN = [
  [4, -152, 42],
  [-42, -128, 38],
  [46, -124, 38],
  [0, -116, 44],
  [-54, -92, 30],
  [52, -88, 30],
] as const;

const tree =
  (colour: 'leaf' | 'bloom'): Drawing =>
  (ink, look, roll) => {
    trunk(ink, look.bark, 100, about(roll, 12));
    for (const [x, y, size] of CROWN) {
      cushion(ink, [x + about(roll, 9), y + about(roll, 7)], [size * 1.08, size * 0.76], look[colour], roll, 4.2);
    }
  };

export const leafTree = tree('leaf');
export const bloomTree = tree('bloom');

/** Bent by the wind, with flat clouds of needles. */
export const pine: Drawing = (ink, { bark, needles }, roll) => {
  const bend = roll() < 0.5 ? 1 : -1;
  part(
    ink,
    `M-13 3Q-4-20 ${14 * bend - 7}-60T${-6 * bend - 3}-165h6Q${7 - 10 * bend}-110 ${14 * bend + 8}-60Q7-20 14 3z`,
    bark,
    2,
  );
  for (const [x, y, wide] of [
    [-38, -70, 42],
    [40, -92, 44],
    [-30, -118, 44],
    [22, -142, 40],
    [-6, -170, 36],
  ] as const) {
    // Bend mirrors the whole tree: a cushion listed at x -38 sits near 38 when bend is -1.
    const [atX, atY] = [x * bend + about(roll, 6), y + about(roll, 5)];
    line(ink, `M${4 * bend} ${atY + 26}Q${atX * 0.7} ${atY + 22} ${atX} ${atY}`, bark.dark, 5);
    cushion(ink, [atX, atY], [wide, 16], needles, roll, 4);
    for (let i = 0; i < 46; i++) {
      const [right, down] = [about(roll, 0.9), about(roll, 0.5)];
      const colour = lit(needles, 0.72 - right * 0.2 - down * 0.6);
      // Squaring right lets the needles droop towards both ends: at 0.9 they sit 4.86 lower than
      // in the middle.
      line(ink, `M${atX + right * wide} ${atY - 3 + down * 16 + right ** 2 * 6}l${right * 5} -7`, colour, 1.3);
    }
  }
};

export const willow: Drawing = (ink, { bark, leaf }, roll) => {
  trunk(ink, bark, 112, about(roll, 14));
  for (const [x, y, size] of CROWN.slice(0, 4)) cushion(ink, [x * 0.85, y - 6], [size, size * 0.6], leaf, roll, 4);
  for (let i = 0; i < 90; i++) {
    const right = about(roll, 1);
    const [x, y, length] = [right * 62, -160 + right ** 2 * 34 + roll() * 30, 46 + roll() * 56];
    const strand = new Path2D(`M${x} ${y}q${right * 18} ${length * 0.15} ${right * 19} ${length}`);
    stroke(ink, strand, clear(leaf.line, 0.4), 3.6);
    ink.setLineDash([5, 3]);
    stroke(ink, strand, lit(leaf, 0.3 + i / 170 - right * 0.2), 2.6);
    // The dashes stay set on the ink, so without this the next strand's outline would be broken up
    // too.
    ink.setLineDash([]);
  }
};

export const bamboo: Drawing = (ink, { needles, leaf }, roll) => {
  for (let stalk = 0; stalk < 7; stalk++) {
    const [x, y, height] = [about(roll, 30), stalk * 2 - 10, 140 + roll() * 56];
    const lean = x * 0.8 + about(roll, 10);
    // The point on the cane at a share of its height. The curve below has its control point
    // straight up at half the height, which works out to exactly lean * share ** 2 across and
    // height * share up, so nodes and sprays sit on the cane.
    const at = (share: number): Corner => [x + lean * share ** 2, y - height * share];
    const cane = new Path2D(`M${x} ${y}q0 ${-height / 2} ${lean} ${-height}`);
    stroke(ink, cane, needles.line, 7);
    stroke(ink, cane, lit(needles, 0.35 + stalk * 0.08), 4.4);
    for (let node = 1; node < 7; node++) line(ink, `M${at(node / 7)}m-3 0h6`, needles.light, 1.4);
    for (let spray = 0; spray < 9; spray++) {
      const share = 0.45 + spray * 0.068;
      const [from, side] = [at(share), spray % 2 ? 1 : -1];
      const tip: Corner = [from[0] + side * (5 + roll() * 16), from[1] - 6];
      for (let i = 0; i < 4; i++) {
        // The four leaves open from nearly straight down towards one side; the last, turned by 1.6
        // to 2, points just above level.
        const shape = blade(tip, Math.PI / 2 - side * (0.3 + i * 0.5 + about(roll, 0.2)), 20 + roll() * 10, 5.5);
        stroke(ink, shape, clear(leaf.line, 0.7), 1.4);
        fill(ink, shape, lit(leaf, share * 0.5 + stalk * 0.05 - side * 0.08 + about(roll, 0.14)));
      }
    }
  }
};

export const deadTree: Drawing = (ink, { bark, lamp }, roll) => {
  const boughs: { path: Path2D; width: number }[] = [];
  const grow = ([x, y]: Corner, angle: number, length: number, width: number): void => {
    const end: Corner = [x + Math.cos(angle) * length, y + Math.sin(angle) * length];
    const bend = [(x + end[0]) / 2 + about(roll, length * 0.3), (y + end[1]) / 2 + about(roll, length * 0.2)];
    boughs.push({ path: new Path2D(`M${x} ${y}Q${bend} ${end}`), width });
    // Width ends the recursion: 17, 10.2, 6.12, 3.672 and 2.2032 still branch, 1.32 does not. That
    // makes 1 + 2 + 4 + 8 + 16 + 32 = 63 boughs, and a limit of 2.3 would lose the last 32.
    if (width > 2.2)
      for (const side of [-1, 1]) grow(end, angle + side * (0.25 + roll() * 0.5), length * 0.72, width * 0.6);
  };
  grow([0, -4], UP + about(roll, 0.15), 60, 17);
  for (const side of [-1, 1]) boughs.push({ path: new Path2D(`M0-16q${side * 6} 16 ${side * 20} 19`), width: 7 });
  // The boughs were gathered in a list so that all outlines are painted before any wood; no line
  // then crosses the places where they meet.
  for (const { path, width } of boughs) stroke(ink, path, bark.line, width + 3);
  for (const { path, width } of boughs) stroke(ink, path, bark.base, width);
  // Shifts the light strokes to the upper left of each bough. It is not undone here, so the sparks
  // below move with it.
  ink.translate(-1.6, -1);
  for (const { path, width } of boughs) stroke(ink, path, clear(bark.light, 0.8), width * 0.3);
  for (let i = 0; i < 3; i++) {
    const spark: Corner = [about(roll, 60), -50 - roll() * 90];
    halo(ink, spark, [12, 12], lamp, 0.45);
    fill(ink, disc(...spark, 1.8), '#ffffff');
  }
};

const shrub =
  (blooms: boolean): Drawing =>
  (ink, { leaf, bloom }, roll) => {
    for (const [x, y, size] of [
      [2, -30, 26],
      [-20, -13, 23],
      [20, -10, 22],
    ] as const) {
      // A flowering bush keeps its right cushion, listed at x 20, in plain leaves.
      cushion(ink, [x + about(roll, 4), y], [size * 1.1, size * 0.75], blooms && x < 10 ? bloom : leaf, roll, 3.4);
    }
  };

export const bush = shrub(false);
export const bloomBush = shrub(true);

/** Blades that fan out from the ground. */
function fan(
  ink: Ink,
  tone: Tone,
  roll: Roll,
  count: number,
  [length, width, spread]: readonly [number, number, number],
) {
  for (let i = 0; i < count; i++) {
    const side = about(roll, 1);
    const shape = blade([side * length * 0.2, 0], UP + side * spread, length * (0.6 + roll() * 0.4), width);
    stroke(ink, shape, clear(tone.line, width / 10), 1.4);
    // Later blades lie in front and are brighter: with 9 of them the shares run from 0.1 to 0.81.
    fill(ink, shape, lit(tone, 0.1 + (0.8 * i) / count));
  }
}

export const tuft: Drawing = (ink, { grass }, roll) => fan(ink, grass, roll, 9, [19, 2.6, 0.7]);
export const fern: Drawing = (ink, { needles }, roll) => fan(ink, needles, roll, 30, [46, 8, 1.4]);

export const reeds: Drawing = (ink, { leaf, soil }, roll) => {
  for (let i = 0; i < 4; i++) {
    const [x, height] = [about(roll, 14), 36 + roll() * 18];
    line(ink, `M${x * 0.4} 0L${x} ${-height}`, leaf.dark, 1.4);
    fill(ink, blade([x, -height + 4], UP + 0.3, 17, 5), soil.light);
  }
  fan(ink, leaf, roll, 14, [40, 3.6, 0.5]);
};

export const flowers: Drawing = (ink, look, roll) => {
  // One colour for the whole clump. The index stays within the three as long as roll gives less
  // than 1.
  const colour = [look.bloom.light, look.bloom.base, '#fff3a8'][Math.floor(roll() * 3)]!;
  for (let i = 0; i < 6; i++) {
    const [x, y] = [about(roll, 20), about(roll, 11) - 6];
    for (const side of [-1, 1]) fill(ink, blade([x, y + 6], UP + side, 9, 3), look.grass.dark);
    for (let petal = 0; petal < 5; petal++) {
      fill(ink, disc(x + Math.cos(petal * 1.257) * 2.7, y + Math.sin(petal * 1.257) * 2.2, 2), colour);
    }
    fill(ink, disc(x, y, 1.3), GOLD.base);
  }
};

/** Petals or leaves. */
export const fallen: Drawing = (ink, { bloom }, roll) => {
  for (let i = 0; i < 9; i++) {
    fill(ink, blade([about(roll, 34), about(roll, 18) - 8], roll() * 7, 8, 4), lit(bloom, 0.35 + roll() * 0.55));
  }
};

export const lilies: Drawing = (ink, { bloom, needles }, roll) => {
  halo(ink, [0, -18], [48, 30], bloom.base, 0.3);
  for (let i = 0; i < 8; i++) {
    // From back to front, as y rises from -36 to -17.8.
    const [x, y] = [about(roll, 30), i * 2.6 - 36];
    line(ink, `M${x} ${y}q-2 12 0 22`, needles.base, 1.6);
    for (let petal = -4; petal <= 4; petal++) {
      line(
        ink,
        `M${x} ${y}q${petal * 3.2} 1 ${petal * 3} ${Math.abs(petal) - 11}`,
        lit(bloom, 0.45 + roll() * 0.5),
        1.1,
      );
      fill(ink, blade([x, y], UP + petal * 0.5, 8, 2.6), lit(bloom, 0.3 + roll() * 0.3));
    }
  }
};

function blossom(ink: Ink, at: Corner, tone: Tone): void {
  // Outer petals first and the middle one last, so that it lies on top; the share of light runs
  // from 0.52 outside to 1 in the middle.
  for (const petal of [-3, 3, -2, 2, -1, 1, 0]) {
    const shape = blade(at, UP + petal * 0.48, 17, 8);
    fill(ink, shape, lit(tone, 1 - Math.abs(petal) * 0.16));
    stroke(ink, shape, tone.dark, 0.8);
  }
}

export const lotus: Drawing = (ink, { leaf, bloom, water }, roll) => {
  for (let i = 0; i < 4; i++) {
    const [x, y, size] = [about(roll, 30), i * 9 - 30, 12 + roll() * 10];
    fill(ink, oval(x + 2, y + 4, [size + 2, size * 0.62]), clear(water.line, 0.45));
    part(ink, oval(x, y, [size, size * 0.58]), { ...leaf, line: leaf.dark }, 1);
    for (let vein = 0; vein < 8; vein++) {
      const tip = [Math.cos(vein * 0.785) * size * 0.8, Math.sin(vein * 0.785) * size * 0.45];
      line(ink, `M${x} ${y}l${tip}`, clear(leaf.dark, 0.4), 0.8);
    }
  }
  // About 65 in 100 groups of pads get a flower, painted after the pads so that it stands over
  // them.
  if (roll() < 0.65) blossom(ink, [about(roll, 16), -14], bloom);
};

/** A paper flower with a candle, set afloat for the dead. */
export const riverLamp: Drawing = ink => {
  halo(ink, [0, -8], [38, 26], GOLD.light, 0.55);
  blossom(ink, [0, 0], GOLD);
  halo(ink, [0, -12], [9, 11], '#ffffff', 0.9);
};
