/*
 * Paints the small signs of the interface: lamps, ticks, medals, item cells, bubbles and the like.
 * Most are drawn in a square field with coordinates from 0 to 100, which sign fits to the
 * requested size. Those that may be stretched work in real pixels instead, so their borders keep
 * the same thickness at any size. Depth comes from order: a wide dark stroke or shape first, then
 * a narrower bright one on top, so swapping two calls can hide a part.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, inField, line, part, roundBox, shadowed, stroke, wash } from './brushes';
import { CINNABAR, clear, GOLD, INK, JADE, mix, PAPER, qualityTone, RED_POINT, SILVER, type Tone } from './palette';
import type { Painter } from './sketch';
import { TREASURES, type Treasure } from './treasures';
import { write } from './words';

/**
 * Turns a painter that uses field coordinates into one for a sketch of any size. The sketch is
 * passed on unchanged, so its width and height are still those of the picture, not of the field.
 */
function sign(paint: Painter): Painter {
  return (ink, sketch) => inField(ink, sketch.width, sketch.height, () => paint(ink, sketch));
}

/** A thing of the game's world in one fixed tone. */
export function thing(treasure: Treasure, tone: Tone): Painter {
  return sign(ink => treasure(ink, tone));
}

export const redPoint = sign(ink => {
  fill(ink, disc(50, 50, 46), glow(ink, [50, 50, 46], clear('#ff5a3c', 0.9), clear('#ff5a3c', 0)));
  part(ink, disc(50, 50, 29), RED_POINT, 6);
});

/** A light that tells how something stands. */
export function lamp(tone: Tone): Painter {
  return sign(ink => {
    fill(ink, disc(50, 50, 46), glow(ink, [50, 50, 46], clear(tone.base, 0.9), clear(tone.base, 0)));
    // Only the outline is replaced; the other shades stay those of the tone.
    part(ink, disc(50, 50, 26), { ...tone, line: '#fff6dc' }, 7);
  });
}

/** For whom a game is made. */
export const ageMark: Painter = (ink, { text, width, height }) => {
  // The box stops 5 pixels above the lower edge, which leaves room for the shadow.
  const box = roundBox(3, 2, width - 6, height - 7, 9);
  shadowed(ink, [clear('#0a1418', 0.5), 4, 2], () => fill(ink, box, JADE.line));
  fill(ink, box, wash(ink, [0, 0, 0, height], JADE.light, JADE.base, JADE.dark));
  stroke(ink, box, '#fffaf0', 2.5);
  const words = { hand: 'print', colours: ['#ffffff', '#ffffff'], outline: JADE.line, outlineWidth: 1 } as const;
  write(ink, text, [width / 2, height * 0.36, width - 12], { ...words, size: height * 0.46 });
  write(ink, '适龄提示', [width / 2, height * 0.72, width - 14], { ...words, size: 17 });
};

/**
 * Three strokes over nearly the same path: 24 wide, then 15, which leaves a dark edge of 4.5 on
 * each side, then a thin gleam.
 */
export const tick = sign(ink => {
  line(ink, 'M18 52L42 76L84 26', JADE.line, 24);
  line(ink, 'M18 52L42 76L84 26', '#57c48a', 15);
  line(ink, 'M20 51L42 73L80 28', clear('#ffffff', 0.6), 4);
});

/**
 * The shackle goes first: its ends reach down to 46, and the body, which starts at 42, covers
 * them.
 */
export const padlock = sign(ink => {
  line(ink, 'M32 46V32c0-24 36-24 36 0V46', SILVER.line, 15);
  line(ink, 'M32 46V32c0-24 36-24 36 0V46', SILVER.base, 8);
  part(ink, roundBox(18, 42, 64, 48, 9), GOLD, 4);
  part(ink, disc(50, 62, 7), INK, 2);
  line(ink, 'M50 66v10', INK.line, 6);
});

export const star = sign((ink, { state, states }) => {
  // A star with a single state is always lit. With more, state 0 is the dull one and the others
  // shine.
  const lit = states === 1 || state > 0;
  part(
    ink,
    'M50 6L62 36L94 39L69 60L77 92L50 74L23 92L31 60L6 39L38 36z',
    lit ? GOLD : { light: '#aab4b1', base: '#76827f', dark: '#4d5957', line: '#2c3534' },
    4,
  );
});

export const moon = sign(ink =>
  part(ink, 'M62 8C30 8 12 32 16 58s32 42 62 26C50 80 34 60 38 40C41 24 50 14 62 8z', SILVER, 4),
);

export const newMark = sign(ink => {
  part(
    ink,
    'M50 4l11 13l16-6l3 17l17 4l-8 15l10 14l-16 6l0 17l-17-3l-8 15l-13-11l-16 7l-4-17l-17-3l7-16L3 43l15-7L19 19l17 2z',
    CINNABAR,
    3,
  );
  write(ink, '新', [50, 50, 60], {
    hand: 'brush',
    size: 50,
    colours: ['#ffffff', GOLD.light],
    outline: CINNABAR.line,
    outlineWidth: 2,
  });
});

/** A medal for the first three places, a plain plate for all others. */
export function medal(place: number): Painter {
  // The index is the place itself, so it must be a whole number from 0 to 3; anything else finds
  // no tone. Place 0 shares its silver with the second.
  const tone = [SILVER, GOLD, SILVER, { light: '#ffd9b0', base: '#cf8448', dark: '#874719', line: '#47230a' }][place]!;
  return sign(ink => {
    // Place 0 gets neither ribbon nor number, which makes it the plain plate.
    if (place) part(ink, 'M28 58L16 94l17-6l9 11l10-32l10 32l9-11l17 6L74 58z', CINNABAR, 3);
    part(
      ink,
      'M50 5l13 8l15-1l6 14l13 9l-4 14l4 14l-13 8l-6 14l-15-1l-13 9l-13-9l-15 1l-6-14l-13-8l4-14l-4-14l13-9l6-14l15 1z',
      tone,
      3,
    );
    fill(ink, disc(50, 47, 28), wash(ink, [0, 20, 0, 76], tone.dark, tone.base));
    stroke(ink, disc(50, 47, 28), clear(tone.light, 0.9), 2.5);
    if (place)
      write(ink, String(place), [50, 47, 50], {
        hand: 'print',
        size: 44,
        colours: ['#ffffff', tone.light],
        outline: tone.line,
        outlineWidth: 3,
      });
  });
}

/** A check box: empty, then ticked. */
export const checkBox: Painter = (ink, sketch) => {
  inField(ink, sketch.width, sketch.height, () => {
    shadowed(ink, [clear('#0a1418', 0.35), 3, 1], () => fill(ink, roundBox(8, 8, 84, 84, 14), GOLD.line));
    fill(ink, roundBox(8, 8, 84, 84, 14), wash(ink, [0, 8, 0, 92], GOLD.base, GOLD.dark));
    fill(ink, roundBox(15, 15, 70, 70, 9), wash(ink, [0, 15, 0, 85], PAPER.dark, PAPER.light));
  });
  // Only the last state is ticked: state 1 of two, but state 2 of three, and never a box with one
  // state. The call stands outside the field above because tick opens its own; inside, it would be
  // fitted twice.
  if (sketch.state > 0 && sketch.state === sketch.states - 1) tick(ink, sketch);
};

/** A frame of light that shows what is chosen; hollow, so that it may be stretched. */
export const selection: Painter = (ink, { width, height }) => {
  // Strokes lie centred on their path, so the widest one, 6 thick at inset 3, just reaches the
  // edge of the picture without being cut.
  for (const [inset, colour, thick] of [
    [3, clear('#ffe9a0', 0.35), 6],
    [3.5, GOLD.dark, 3.5],
    [3.5, '#fff3c0', 1.8],
  ] as const) {
    stroke(ink, roundBox(inset, inset, width - 2 * inset, height - 2 * inset, 7), colour, thick);
  }
};

export function circle(tone: Tone): Painter {
  return sign(ink => {
    stroke(ink, disc(50, 50, 43), clear(tone.light, 0.35), 10);
    stroke(ink, disc(50, 50, 43), tone.line, 4.5);
    stroke(ink, disc(50, 50, 43), wash(ink, [10, 10, 80, 90], tone.light, tone.base), 2.5);
    stroke(ink, disc(50, 50, 36), clear(tone.light, 0.7), 1);
  });
}

/** The ground of an item cell; from the first quality on its colour tells the item's worth. */
export function slot(quality: number | null): Painter {
  // Null means a cell without quality and gives the pale ground. Zero is still a quality and goes
  // to qualityTone.
  const tone = quality === null ? null : qualityTone(quality);
  return (ink, { width, height }) => {
    const edge = tone ?? { light: '#dccfae', base: '#b9a57a', dark: '#8d7a52', line: '#6a5a39' };
    shadowed(ink, [clear('#0a1418', 0.4), 3, 1], () => fill(ink, roundBox(2, 2, width - 4, height - 4, 9), edge.line));
    fill(
      ink,
      roundBox(2, 2, width - 4, height - 4, 9),
      wash(ink, [0, 0, width * 0.5, height], edge.light, edge.base, edge.dark),
    );
    const ground = tone ? [mix(tone.line, INK.line, 0.35), tone.line, tone.dark] : ['#cfc1a0', '#e3d8bc', '#efe6cf'];
    // This box is one pixel larger on each side than the ground painted next, so a thin dark line
    // remains between rim and ground.
    fill(ink, roundBox(5.5, 5.5, width - 11, height - 11, 6), edge.line);
    fill(ink, roundBox(6.5, 6.5, width - 13, height - 13, 5.5), wash(ink, [0, 6, 0, height - 6], ...ground));
    // The glow needs a tone, so a plain cell is finished here.
    if (!tone) return;
    fill(
      ink,
      roundBox(6.5, 6.5, width - 13, height - 13, 5.5),
      glow(ink, [width / 2, height * 0.62, width * 0.55], clear(tone.base, 0.8), clear(tone.base, 0)),
    );
  };
}

/** A speech bubble; its tail hangs at the lower left, outside what is stretched. */
export const bubble: Painter = (ink, { width, height }) => {
  // The lowest 20 pixels belong to the tail. At height 84 the body ends at 64 and the tip at 81;
  // the tail begins 2 pixels inside the body, so no gap shows.
  const foot = height - 20;
  const path = roundBox(2, 2, width - 4, foot - 2, 10);
  path.addPath(new Path2D(`M26 ${foot - 2}L32 ${height - 3}L48 ${foot - 2}z`));
  shadowed(ink, [clear('#0a1418', 0.4), 3, 1], () => fill(ink, path, PAPER.light));
  stroke(ink, path, GOLD.dark, 2.4);
  // Filling after the stroke covers its inner half and the lines where body and tail overlap, so
  // both read as one shape.
  fill(ink, path, wash(ink, [0, 0, 0, foot], PAPER.light, PAPER.base));
};

/** A letter whose seal is broken, with its sheet drawn out a little. */
export const openLetter = sign(ink => {
  part(ink, 'M8 42L50 10L92 42z', { ...PAPER, base: PAPER.dark });
  part(ink, roundBox(20, 20, 60, 48, 3), { ...PAPER, base: '#fffdf4' }, 2.5);
  line(ink, 'M30 32h40M30 41h40M30 50h26', clear(INK.base, 0.45), 3);
  // The front comes after the sheet and hides its lower part; only what shows in the notch between
  // the corners stays visible.
  part(ink, 'M8 42L50 68L92 42V80a5 5 0 0 1-5 5H13a5 5 0 0 1-5-5z', PAPER);
  line(ink, 'M10 83L40 62M90 83L60 62', clear(PAPER.line, 0.8), 3);
});

export const plus = sign(ink => {
  line(ink, 'M50 16V84M16 50H84', clear('#7d6b45', 0.9), 19);
  line(ink, 'M50 16V84M16 50H84', '#fff6dd', 10);
});

/** A small word in a coloured gem: a quality, a kind, a job. */
export function gem(tone: Tone): Painter {
  return sign((ink, { text }) => {
    part(ink, 'M50 4L92 28V72L50 96L8 72V28z', tone, 4);
    stroke(ink, disc(50, 50, 31), clear('#ffffff', 0.45), 2);
    // Without a text the gem shows a small hollow diamond instead.
    if (text)
      write(ink, text, [50, 50, 56], {
        hand: 'brush',
        size: 50,
        colours: ['#ffffff', '#fff6dc'],
        outline: tone.line,
        outlineWidth: 3,
      });
    else line(ink, 'M50 30L66 50L50 70L34 50z', clear('#ffffff', 0.9), 4);
  });
}

/** Where a list has nothing to show: an empty gourd in the mist and a few words. */
export const emptyNest: Painter = (ink, { text, width, height }) => {
  // Two thirds of the height go to the gourd, the rest to the words: at 240 the gourd's field is
  // 158.4 high and the text is centred at 201.6.
  const size = height * 0.66;
  const mist = glow(ink, [width / 2, size * 0.55, size * 0.62], clear(INK.light, 0.35), clear(INK.light, 0));
  fill(ink, disc(width / 2, size * 0.55, size * 0.62), mist);
  // Keeps the lowered opacity to the gourd; after the restore the words are written at full
  // strength.
  ink.save();
  ink.globalAlpha = 0.75;
  // Calls the gourd directly, because thing would fit it to the full height of the sketch and not
  // to this upper part.
  inField(ink, width, size, () =>
    TREASURES.gourd(ink, { light: '#e4e2d4', base: '#b9bcae', dark: '#858c80', line: '#5c655c' }),
  );
  ink.restore();
  write(ink, text, [width / 2, height * 0.84, width], {
    hand: 'brush',
    size: height * 0.13,
    colours: [INK.light, INK.base],
    outline: PAPER.light,
    outlineWidth: 2,
  });
};
