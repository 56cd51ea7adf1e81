/*
 * Paints wheels, boards, a river and a boat on a canvas, using shapes and palette tones instead of
 * image files. A painter is either a function of ink and size or is made by one that first takes a
 * tone or a colour. The larger pictures are built up from back to front, so the order of the calls
 * decides what covers what. The mirrored helpers take 1 or -1 for the side they draw.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, dice, disc, fill, glow, line, oval, part, roundBox, shadowed, stroke, wash } from '#local/art/brushes';
import { AMBER, CINNABAR, clear, GOLD, INK, JADE, mix, PAPER, type Tone, toneOf, WOOD } from '#local/art/palette';
import { bush, flowers, pine } from '#local/art/plants';
import type { Ink, Painter } from '#local/art/sketch';

const TURN = Math.PI * 2;
const TENTH = TURN / 10;

/** A tenth of a disc, round an angle that is counted clockwise from the top. */
function sector(x: number, y: number, radius: number, angle: number): Path2D {
  const path = new Path2D();
  path.moveTo(x, y);
  // The canvas counts angles clockwise from the right, so a quarter turn is taken off to make 0
  // point up. Half a tenth either way centres the field: field 3, at 108 degrees, covers 90 to
  // 126.
  path.arc(x, y, radius, angle - TURN / 4 - TENTH / 2, angle - TURN / 4 + TENTH / 2);
  path.closePath();
  return path;
}

function bulb(ink: Ink, x: number, y: number): void {
  shadowed(ink, [GOLD.light, 8, 0], () => fill(ink, disc(x, y, 4.5), glow(ink, [x, y, 5], '#ffffff', GOLD.base)));
}

/** Ten fields in a rim with lights. */
export const wheel =
  (tone: Tone): Painter =>
  (ink, { width }) => {
    // Only the width is read, so the picture has to be square. At 600 the radii are 290 and 266,
    // which leaves a rim of 24 for the lights.
    const middle = width / 2;
    const [outer, inner] = [middle - 10, middle - 34];
    shadowed(ink, [clear(INK.line, 0.7), 9, 2], () => fill(ink, disc(middle, middle, outer), tone.dark));
    for (let field = 0; field < 10; field++) {
      const path = sector(middle, middle, inner, field * TENTH);
      const rim = field % 2 ? mix(tone.light, PAPER.light, 0.35) : PAPER.base;
      fill(ink, path, glow(ink, [middle, middle, inner], PAPER.light, rim));
      stroke(ink, path, GOLD.base, 2);
    }
    for (const radius of [outer, inner]) {
      stroke(ink, disc(middle, middle, radius), GOLD.line, 7);
      stroke(ink, disc(middle, middle, radius), GOLD.base, 4);
    }
    // Thirty lights stand 12 degrees apart, three to a field. Sine for x and minus cosine for y
    // put step 0 at the top, and outer - 12 is the middle of the rim.
    for (let step = 0; step < 30; step++) {
      const angle = (step * TURN) / 30;
      bulb(ink, middle + Math.sin(angle) * (outer - 12), middle - Math.cos(angle) * (outer - 12));
    }
    part(ink, disc(middle, middle, 54), tone);
  };

export const pointer: Painter = ink => part(ink, 'M35 3L62 50L46 46L44 77L26 77L24 46L8 50z', CINNABAR);

/** Lights the field on which the pointer has stopped. */
export const beam: Painter = (ink, { width, height }) => {
  // The tip lies at the middle of the foot and the field opens upwards, so the picture belongs
  // with its foot on the wheel's centre. It spans 36 degrees, like a field of the wheel.
  const path = sector(width / 2, height, height - 44, 0);
  fill(ink, path, glow(ink, [width / 2, height, height], clear(GOLD.light, 0.2), clear('#ffb62e', 0.85)));
};

/** A round plate for an item. */
export const saucer: Painter = (ink, { width }) => {
  const middle = width / 2;
  fill(ink, disc(middle, middle, middle - 4), glow(ink, [middle, middle - 8, middle], INK.light, INK.dark));
  stroke(ink, disc(middle, middle, middle - 4), GOLD.line, 6);
  stroke(ink, disc(middle, middle, middle - 4), GOLD.base, 3);
};

/** A lacquered board with lights along its edge. */
export const board: Painter = (ink, { width, height }) => {
  const outline = roundBox(3, 3, width - 6, height - 6, 20);
  fill(ink, outline, glow(ink, [width / 2, height / 2, width / 2], CINNABAR.light, CINNABAR.base, CINNABAR.dark));
  stroke(ink, outline, GOLD.line, 6);
  stroke(ink, outline, GOLD.base, 3);
  // The first and last steps are left out here and in the next loop, as they would put lights in
  // the rounded corners.
  for (let step = 1; step < 12; step++) for (const y of [12, height - 12]) bulb(ink, (width * step) / 12, y);
  for (let step = 1; step < 10; step++) for (const x of [12, width - 12]) bulb(ink, x, (height * step) / 10);
};

/** The frame that runs round the board. */
export const runner: Painter = (ink, { width, height }) => {
  const outline = roundBox(9, 9, width - 18, height - 18, 12);
  fill(ink, outline, clear(GOLD.light, 0.25));
  shadowed(ink, ['#fff27a', 9, 0], () => stroke(ink, outline, '#ffe23d', 7));
  stroke(ink, outline, '#ffffff', 2);
};

/** One colour, to be stretched. */
export const flat =
  (colour: string): Painter =>
  (ink, { width, height }) =>
    fill(ink, roundBox(0, 0, width, height), colour);

/** Without round corners: a JPEG has nothing to leave them out by. */
export const tinted =
  (tone: Tone): Painter =>
  (ink, { width, height }) => {
    fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, width, 0], mix(tone.light, tone.base, 0.3), PAPER.light));
    stroke(ink, roundBox(1, 1, width - 2, height - 2), GOLD.base, 2);
  };

const WATER = toneOf(186, 0.5, 0.42);
const GRASS = toneOf(104, 0.36, 0.44);

function bank(ink: Ink, edge: number, inwards: number, height: number, reach: number, colour: string): void {
  // Both sines make whole turns over the height, three and eight, so the shore reaches equally far
  // at head and foot and the river can be tiled. The added edge shifts the slow wave, which gives
  // the right bank another line than the left.
  const shore = (y: number) =>
    reach + 16 * Math.sin((y * TURN * 3) / height + edge) + 7 * Math.sin((y * TURN * 8) / height);
  const path = new Path2D();
  path.moveTo(edge, 0);
  // The last step lands on the foot only if the height is a multiple of 10. Otherwise the shore
  // would end early and leave a notch at the seam.
  for (let y = 0; y <= height; y += 10) path.lineTo(edge + inwards * shore(y), y);
  path.lineTo(edge, height);
  fill(ink, path, colour);
}

/** A river from above. Its foot joins its head. */
export const river: Painter = (ink, { width, height, seed }) => {
  const roll = dice(seed);
  // Paints a thing three times, one height apart, so that what is cut off at the foot comes in
  // again at the head. Dice must be rolled outside the callback, or the three copies would differ.
  const wrapped = (y: number, paint: (y: number) => void) => {
    for (const shift of [-height, 0, height]) paint(y + shift);
  };
  fill(
    ink,
    roundBox(0, 0, width, height),
    wash(ink, [0, 0, width, 0], WATER.light, WATER.base, WATER.base, WATER.light),
  );
  for (let wave = 0; wave < 110; wave++) {
    const [x, size] = [roll() * width, 8 + roll() * 12];
    const crest = `q${size} ${-size / 2} ${size * 2} 0t${size * 2} 0`;
    wrapped(roll() * height, y => line(ink, `M${x} ${y}${crest}`, clear('#ffffff', 0.3), 2.5));
  }
  // These discs do not go through wrapped. Since their colours alternate, they match at the seam
  // when the height is a multiple of 104, two steps of 52.
  for (let y = 0; y <= height; y += 52) {
    for (const x of [190, width - 190]) part(ink, disc(x, y, 6), (y / 52) % 2 ? CINNABAR : GOLD, 1.5);
  }
  for (const inwards of [1, -1]) {
    const edge = inwards > 0 ? 0 : width;
    // The strips go from the widest to the narrowest, each covering part of the last. They share
    // the same waves, so the visible borders keep an even width of 10 and 18.
    bank(ink, edge, inwards, height, 112, clear('#ffffff', 0.4));
    bank(ink, edge, inwards, height, 102, PAPER.dark);
    bank(ink, edge, inwards, height, 84, GRASS.base);
    for (let spot = 0; spot < 12; spot++) {
      // At most 54 from the edge, while the grass reaches in at least 84 - 16 - 7 = 61, so no bush
      // or pine stands in the water.
      const x = edge + inwards * (14 + roll() * 40);
      wrapped((spot * height) / 12, y => {
        flowers(ink, [x + 16, y + 50, 0.8], '#ffd0e2');
        if (spot % 3) bush(ink, [x, y, 0.7], JADE);
        else pine(ink, [x, y, 0.7], JADE);
      });
    }
  }
};

/**
 * Multiplying each x by side mirrors the rower. This needs x 0 on the boat's middle line, as
 * dragonBoat sets it up before calling.
 */
function rower(ink: Ink, side: number, y: number): void {
  line(ink, `M${side * 20} ${y - 6}L${side * 88} ${y + 20}`, WOOD.line, 6);
  line(ink, `M${side * 20} ${y - 6}L${side * 88} ${y + 20}`, WOOD.light, 3);
  fill(ink, oval(side * 100, y + 30, 17, 9), clear('#ffffff', 0.5));
  part(ink, `M${side * 78} ${y + 10}l${side * 30} 8l${side * -5} 15l${side * -29} -12z`, CINNABAR, 2);
  cel(ink, oval(side * 21, y, 18, 11), PAPER, 2);
  cel(ink, disc(side * 21, y - 3, 10), INK, 2);
}

function dragonHead(ink: Ink, side: number): void {
  line(ink, `M${side * 14} 22q${side * 44} -14 ${side * 52} 34`, GOLD.light, 3);
  cel(ink, `M${side * 26} 62l${side * 32} 16l${side * -16} 6l${side * 18} 22l${side * -36} -6z`, CINNABAR);
  cel(ink, `M${side * 10} 80q${side * 24} 20 ${side * 20} 56q${side * -18} -22 ${side * -28} -48z`, AMBER);
  cel(ink, oval(side * 18, 56, 9, 11), PAPER, 2);
  fill(ink, disc(side * 18, 53, 4.5), INK.line);
  fill(ink, disc(side * 8, 17, 3), GOLD.line);
}

/** The dragon boat from above, 240 by 640, heading up. */
export const dragonBoat: Painter = (ink, { width }) => {
  // From here on x 0 is the middle line, so one path can hold both halves. The coordinates are
  // fixed down to y 636 and do not scale with the picture's height.
  ink.translate(width / 2, 0);
  ink.lineCap = ink.lineJoin = 'round';
  cel(ink, 'M0 560L-34 612L-12 604L0 636L12 604L34 612z', GOLD);
  shadowed(ink, [clear(WATER.line, 0.6), 14, 8], () =>
    part(ink, 'M0 80C74 150 74 500 0 590C-74 500-74 150 0 80z', CINNABAR),
  );
  const deck = new Path2D('M0 118C58 180 58 480 0 556C-58 480-58 180 0 118z');
  fill(ink, deck, WOOD.base);
  stroke(ink, deck, GOLD.base, 5);
  // Gives rows at 244, 296, 348, 400 and 452, so ten rowers. The bench comes first in each row
  // because the pair covers it.
  for (let y = 244; y <= 452; y += 52) {
    line(ink, `M-36 ${y + 13}H36`, WOOD.dark, 8);
    for (const side of [-1, 1]) rower(ink, side, y);
  }
  part(ink, disc(0, 186, 22), CINNABAR, 2);
  part(ink, disc(0, 186, 16), PAPER, 1.5);
  cel(ink, oval(0, 504, 16, 10), JADE, 2);
  cel(ink, disc(0, 501, 10), INK, 2);
  cel(ink, 'M0 6C22 4 24 24 20 36C42 48 40 92 16 104L12 132H-12L-16 104C-40 92-42 48-20 36C-24 24-22 4 0 6z', GOLD);
  for (const side of [-1, 1]) dragonHead(ink, side);
};
