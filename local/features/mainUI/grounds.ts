/*
 * Paints the grounds, frames and buttons of the main screen, each from canvas fills and strokes. A
 * painter takes its measures from the request, mostly insetting shapes from the edges, and adds
 * some fixed positions of its own. Layers are opaque or nearly so, and later ones cover earlier
 * ones, so the order of the calls is part of the picture. The gilded wash and the lettering
 * settings at the top are shared, which keeps the gold and the script alike across pieces.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, line, plaqueBox, roundBox, shadowed, stroke, wash } from '#local/art/brushes';
import { paintShape } from '#local/art/emblems';
import { AMBER, CINNABAR, clear, GOLD, INK, JADE, mix, PAPER } from '#local/art/palette';
import type { Ink, Painter } from '#local/art/sketch';
import { write } from '#local/art/words';
import { inkFade } from '#local/samples/plates';

/**
 * Runs from the top of the whole picture to its bottom, so parts gilded separately in one picture
 * share one light.
 */
const gilding = (ink: Ink, height: number) => wash(ink, [0, 0, 0, height], GOLD.light, GOLD.base, GOLD.dark);
const lettering = {
  hand: 'brush',
  colours: ['#ffffff', GOLD.light, GOLD.base],
  outline: INK.line,
  outlineWidth: 4,
} as const;

/** Ink that runs out towards the scene. */
export const topGround = inkFade([0.92, 0.88, 0.78, 0.55, 0]);

function goldRule(ink: Ink, y: number, width: number): void {
  // The dark strip is 5 high and starts a pixel early; the bright one covers its middle 3, which
  // leaves a dark edge of one pixel above and below.
  fill(ink, roundBox(0, y - 1, width, 5), GOLD.line);
  fill(
    ink,
    roundBox(0, y, width, 3),
    wash(ink, [0, 0, width, 0], GOLD.dark, GOLD.light, GOLD.base, GOLD.light, GOLD.dark),
  );
}

/** Rows of waves, as on the hem of a robe. */
function waves(ink: Ink, top: number, width: number, height: number): void {
  // Each row lies 14 lower and covers most of the discs before it, so only their upper arcs stay
  // visible. One row more than the height needs fills the bottom edge.
  for (let row = 0; row * 14 < height + 14; row++) {
    // Odd rows start at 24, half the step of 48, so their crests sit between those of the row
    // before.
    for (let x = (row % 2) * 24; x < width + 24; x += 48) {
      const y = top + 26 + row * 14;
      fill(ink, disc(x, y, 24), mix(JADE.line, INK.line, 0.25 + row * 0.1));
      for (const radius of [23, 16, 9]) stroke(ink, disc(x, y, radius), clear(JADE.light, 0.13), 1.2);
    }
  }
}

function ridges(ink: Ink, foot: number): void {
  // The steps add up to 720 across, whatever the width of the picture. The highest peak stands 160
  // above the foot, at x 560.
  const far = `M0 ${foot}v-70l50-40l44 36l60-62l70 74l50-30l80 52l70-66l60 30l76-84l72 70l40-26l48 46V${foot}z`;
  fill(ink, new Path2D(far), wash(ink, [0, foot - 150, 0, foot], clear(JADE.base, 0.26), clear(JADE.base, 0.04)));
}

const HEAD = 46;
const FOOT = 404;

/** A sheet of paper between two bands of dark jade: the role's growth above, the hubs below. */
export const bottomGround: Painter = (ink, { width, height }) => {
  fill(ink, roundBox(0, 0, width, height), wash(ink, [0, HEAD, 0, FOOT], PAPER.light, PAPER.base, PAPER.dark));
  ridges(ink, FOOT);
  fill(ink, roundBox(10, HEAD + 6, width - 20, 32, 16), clear(PAPER.line, 0.16));
  fill(ink, disc(573, 320, 130), glow(ink, [573, 320, 130], clear(AMBER.light, 0.7), clear(AMBER.light, 0)));
  // The upper band comes after the paper and the ridges, so its shadow falls on them.
  shadowed(ink, [clear(INK.line, 0.5), 6, 2], () => {
    fill(ink, roundBox(0, 0, width, HEAD), wash(ink, [0, 0, 0, HEAD], JADE.dark, JADE.line));
  });
  fill(ink, roundBox(0, FOOT, width, height - FOOT), JADE.line);
  waves(ink, FOOT, width, height - FOOT);
  // The rules come last and cover the edges of both bands. At y 1 the dark strip begins exactly at
  // 0.
  for (const y of [1, FOOT]) goldRule(ink, y, width);
};

/** A red streak behind the role's power. */
export const powerGround: Painter = (ink, { width, height }) => {
  // Only the opacity falls towards the right; the hue stays the same.
  const fading = (colour: string) => wash(ink, [0, 0, width, 0], colour, clear(colour, 0.85), clear(colour, 0));
  fill(ink, roundBox(0, 4, width, height - 8), fading(CINNABAR.dark));
  for (const y of [4, height - 6]) fill(ink, roundBox(0, y, width, 2), fading(GOLD.base));
  write(ink, '战力', [56, height / 2, 60], { ...lettering, size: 26 });
};

export const headRim: Painter = (ink, { width, height }) => {
  fill(ink, roundBox(0, 0, width, height, 14), GOLD.line);
  // Each smaller box covers the middle of the one before. What remains is a dark edge of 1.5, a
  // gold ring of 3.5 and a dark field.
  fill(ink, roundBox(1.5, 1.5, width - 3, height - 3, 13), gilding(ink, height));
  fill(ink, roundBox(5, 5, width - 10, height - 10, 10), GOLD.line);
};

export const taskGround: Painter = (ink, { width, height }) => {
  const outline = plaqueBox(2, 2, width - 4, height - 4, 7);
  fill(ink, outline, wash(ink, [0, 0, width, 0], PAPER.light, PAPER.base, PAPER.dark));
  // The outline is inset by 2, so the outer half of this stroke of 4 just reaches the picture's
  // edge. The gold stroke of 2 on the same path leaves a dark pixel on either side.
  stroke(ink, outline, GOLD.line, 4);
  stroke(ink, outline, gilding(ink, height), 2);
  fill(ink, roundBox(width - 66, height - 34, 54, 24, 4), CINNABAR.base);
  // The middle of the red seal: width - 66 + 27 and height - 34 + 12.
  write(ink, '主线', [width - 39, height - 22, 50], {
    ...lettering,
    size: 19,
    outline: CINNABAR.line,
    outlineWidth: 1.5,
  });
};

/** A moonlit alcove for the mount and the hero. */
export const niche: Painter = (ink, { width, height }) => {
  const outline = plaqueBox(2, 2, width - 4, height - 4, 9);
  const middle = width / 2;
  fill(ink, outline, wash(ink, [0, 0, 0, height], JADE.line, JADE.dark, JADE.base));
  // The glow is centred 10 above the disc, so the light fades more towards the disc's lower rim.
  // Both keep their distance from the top whatever the height.
  fill(ink, disc(middle, 88, 50), glow(ink, [middle, 78, 62], clear(GOLD.light, 0.85), clear(JADE.light, 0.25)));
  stroke(ink, outline, GOLD.line, 4);
  stroke(ink, outline, gilding(ink, height), 2.2);
};

/** An empty slot says what belongs in it. */
export const emptySlot: Painter = (ink, { width, height, text }) => {
  const outline = roundBox(2, 2, width - 4, height - 4, 7);
  fill(ink, outline, wash(ink, [0, 0, 0, height], '#d8c9a2', '#e9dec2'));
  stroke(ink, outline, PAPER.line, 1.5);
  // The keys after the spread replace the shared bright colours and dark outline with one flat
  // tone.
  write(ink, text, [width / 2, height / 2, width - 12], {
    ...lettering,
    size: 22,
    colours: [PAPER.line],
    outlineWidth: 0,
    outline: clear(PAPER.light, 0),
  });
};

/** The great seal of the main screen: a token before a fire, in a rim of gold petals. */
export const digButton: Painter = (ink, sketch) => {
  const middle = sketch.width / 2;
  for (let petal = 0; petal < 16; petal++) {
    const angle = (petal * Math.PI) / 8;
    // Neighbouring centres are about 21 apart and a petal is 23 wide, so the petals overlap into a
    // closed ring. They reach about 66 from the middle, which the picture must have room for. Half
    // the width serves for both axes, so the picture should be square.
    const leaf = disc(middle + 54 * Math.cos(angle), middle + 54 * Math.sin(angle), 11.5);
    fill(ink, leaf, gilding(ink, sketch.height));
    stroke(ink, leaf, GOLD.line, 1.5);
  }
  // Covers the inner halves of the petals, so it must follow them.
  fill(ink, disc(middle, middle, 56), glow(ink, [middle, middle, 58], AMBER.light, CINNABAR.base, CINNABAR.line));
  stroke(ink, disc(middle, middle, 55), GOLD.line, 6);
  stroke(ink, disc(middle, middle, 55), gilding(ink, sketch.height), 3.5);
  paintShape(ink, sketch, [middle, middle - 7, 82]);
  write(ink, sketch.text, [middle, middle + 35, 90], { ...lettering, size: 28 });
};

/** The tab at an end of the strip; 1 points to the right. */
export const stripArrow =
  (side: 1 | -1): Painter =>
  (ink, { width, height }) => {
    const outline = roundBox(1, 1, width - 2, height - 2, 8);
    fill(ink, outline, clear(JADE.line, 0.92));
    stroke(ink, outline, GOLD.base, 1.5);
    // With a width of 40 and side 1 the stroke runs from x 16 to a tip at 24 and back to 16; side
    // -1 mirrors it.
    line(ink, `M${width / 2 - 4 * side} ${height / 2 - 10}l${8 * side} 10l${-8 * side} 10`, GOLD.light, 3);
  };
