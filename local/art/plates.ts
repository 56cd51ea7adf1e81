import { disc, fill, glow, line, part, plaqueBox, roundBox, shadowed, stroke, wash } from './brushes';
import { CINNABAR, clear, GOLD, INK, JADE, mix, PAPER, type Tone } from './palette';
import type { Ink, Painter } from './sketch';

interface Plate {
  /** From top to bottom. */
  colours: string[];
  rim?: Tone;
  rimWidth?: number;
  radius?: number;
  /** Corners cut out instead of rounded. */
  notched?: boolean;
  /** A hairline this far inside the rim. */
  hairline?: number;
  /** Fretwork in the corners. */
  fret?: string;
  /** Room kept free for the shadow. */
  margin?: number;
}

/** A right-angled meander, the corner ornament of frames and books. */
function fretwork(
  ink: Ink,
  [x, y, width, height]: [number, number, number, number],
  size: number,
  colour: string,
): void {
  const d = `M0 ${size}V0H${size}M${size * 0.3} ${size * 0.82}V${size * 0.3}H${size * 0.82}V${size * 0.6}H${size * 0.6}`;
  for (const [cornerX, cornerY, flipX, flipY] of [
    [x, y, 1, 1],
    [x + width, y, -1, 1],
    [x, y + height, 1, -1],
    [x + width, y + height, -1, -1],
  ] as const) {
    ink.save();
    ink.translate(cornerX, cornerY);
    ink.scale(flipX, flipY);
    line(ink, d, colour, 1.6);
    ink.restore();
  }
}

/** A board, a card or a sheet: every flat ground of the game. */
export function plate(look: Plate): Painter {
  return (ink, { width, height }) => {
    const { rimWidth = 2, radius = 6, margin = 0 } = look;
    const outline = (inset: number) => {
      const box = [
        margin + inset,
        margin + inset,
        width - 2 * (margin + inset),
        height - 2 * (margin + inset),
      ] as const;
      return look.notched ? plaqueBox(...box, Math.max(2, radius - inset / 2)) : roundBox(...box, radius - inset);
    };
    if (margin)
      shadowed(ink, [clear('#0a1418', 0.5), margin * 1.6, margin * 0.4], () => fill(ink, outline(0), '#0a1418'));
    if (look.rim)
      fill(ink, outline(0), wash(ink, [0, 0, width * 0.3, height], look.rim.light, look.rim.base, look.rim.dark));
    fill(ink, outline(look.rim ? rimWidth : 0), wash(ink, [0, 0, 0, height], ...look.colours));
    if (look.hairline) stroke(ink, outline(rimWidth + look.hairline), clear(look.rim?.base ?? GOLD.base, 0.55), 1);
    if (look.fret) {
      const inset = margin + rimWidth + 4;
      fretwork(ink, [inset, inset, width - 2 * inset, height - 2 * inset], 13, look.fret);
    }
  };
}

function cloudBand(ink: Ink, x: number, y: number, flip: number): void {
  ink.save();
  ink.translate(x, y);
  ink.scale(flip, 1);
  line(
    ink,
    'M0 14h26c12 0 13-13 3-13c-8 0-8 9-1 9M8 14c2-9 12-11 15-4M40 14c8 0 12-4 20-4',
    clear(GOLD.light, 0.6),
    1.8,
  );
  ink.restore();
}

/** Silk head with gold seams; even along its middle, so that it may be stretched sideways. */
function silkHead(ink: Ink, [x, y, width, height]: [number, number, number, number]): void {
  const path = roundBox(x, y, width, height, 8);
  fill(
    ink,
    path,
    wash(ink, [0, y, 0, y + height], mix(JADE.dark, INK.base, 0.25), JADE.dark, mix(JADE.line, INK.dark, 0.4)),
  );
  fill(ink, roundBox(x, y + 2, width, height * 0.4, 8), clear('#ffffff', 0.07));
  fill(ink, roundBox(x, y + height - 5, width, 2.5), GOLD.base);
  fill(ink, roundBox(x, y + height - 1.5, width, 1.5), GOLD.line);
  cloudBand(ink, x + 20, y + height / 2 - 9, 1);
  cloudBand(ink, x + width - 20, y + height / 2 - 9, -1);
}

function frame(ink: Ink, [x, y, width, height]: [number, number, number, number], shade = 16): void {
  const outer = roundBox(x, y, width, height, 14);
  shadowed(ink, [clear('#050b0e', 0.6), shade, shade / 3], () => fill(ink, outer, INK.dark));
  fill(ink, outer, wash(ink, [x, y, x + width * 0.3, y + height], GOLD.light, GOLD.base, GOLD.dark));
  fill(ink, roundBox(x + 2, y + 2, width - 4, height - 4, 12), wash(ink, [0, y, 0, y + height], JADE.dark, INK.dark));
  fill(ink, roundBox(x + 9, y + 9, width - 18, height - 18, 7), GOLD.base);
  fill(
    ink,
    roundBox(x + 10.5, y + 10.5, width - 21, height - 21, 6),
    wash(ink, [0, y, 0, y + height], PAPER.light, PAPER.base, '#eadfc3'),
  );
}

/** A jade ring on a red cord, hung at a window's left edge. */
function pendant(ink: Ink, x: number, y: number): void {
  const cord = CINNABAR;
  for (const [colour, width] of [
    [cord.line, 5],
    [cord.base, 3],
  ] as const)
    line(ink, `M${x} ${y}v54M${x} ${y + 96}v26`, colour, width);
  for (const [radius, colour] of [
    [22, JADE.line],
    [20, JADE.base],
  ] as const)
    fill(ink, disc(x, y + 74, radius), colour);
  fill(ink, disc(x, y + 74, 20), wash(ink, [x - 18, y + 54, x + 14, y + 94], '#dff6ea', JADE.light, JADE.base));
  fill(ink, disc(x, y + 74, 7.5), JADE.line);
  fill(ink, disc(x, y + 74, 6), INK.dark);
  line(ink, `M${x - 13} ${y + 66}c3-6 8-8 13-8`, clear('#ffffff', 0.9), 3);
  fill(ink, disc(x, y + 124, 7), GOLD.line);
  fill(ink, disc(x, y + 124, 5.5), GOLD.base);
  for (let i = -3; i <= 3; i++)
    line(
      ink,
      `M${x + i * 1.2} ${y + 130}C${x + i * 2.6} ${y + 150} ${x + i * 2.4} ${y + 170} ${x + i * 2.9} ${y + 186 - Math.abs(i) * 2}`,
      i % 2 ? cord.base : cord.dark,
      2.6,
    );
}

/** The main window: a paper leaf in a lacquered frame under a silk head. */
export const windowFrame: Painter = (ink, { width, height }) => {
  frame(ink, [36, 22, width - 56, height - 34]);
  silkHead(ink, [45, 31, width - 74, 54]);
  // The lower corners lie where the frame stretches, so theirs are left out of the picture.
  fretwork(ink, [52, 92, width - 88, height], 16, clear(GOLD.dark, 0.55));
  pendant(ink, 30, 60);
};

/** A dialog: the same frame, smaller and without the pendant. */
export const dialogFrame: Painter = (ink, { width, height }) => {
  frame(ink, [8, 6, width - 16, height - 18]);
  silkHead(ink, [17, 15, width - 34, 46]);
  fretwork(ink, [24, 68, width - 48, height - 96], 14, clear(GOLD.dark, 0.5));
};

/** A small window: the same frame again, without a head. */
export const popupFrame: Painter = (ink, { width, height }) => {
  frame(ink, [3, 2, width - 6, height - 6], 3);
};

/** Behind the head of a tooltip on paper: the name, in any quality's colour, needs a dark ground. */
export const nameBand: Painter = (ink, { width }) => {
  const plaque = plaqueBox(60, 8, width - 64, 48, 7);
  fill(ink, plaque, '#070d11');
  stroke(ink, plaque, GOLD.base, 2);
};

/** Light that lies on the ground or behind a thing. */
export function halo(tone: Tone): Painter {
  return (ink, { width, height }) => {
    ink.save();
    ink.scale(1, height / width);
    fill(
      ink,
      disc(width / 2, width / 2, width / 2),
      glow(
        ink,
        [width / 2, width / 2, width / 2],
        clear(tone.light, 0.95),
        clear(tone.base, 0.45),
        clear(tone.base, 0),
      ),
    );
    ink.restore();
  };
}

/** A rule that fades out at both ends, with a lozenge in its middle. */
export const rule: Painter = (ink, { width, height }) => {
  const y = height / 2;
  fill(
    ink,
    roundBox(0, y - 0.8, width, 1.6),
    wash(ink, [0, 0, width, 0], clear(GOLD.dark, 0), GOLD.dark, GOLD.dark, clear(GOLD.dark, 0)),
  );
};

/** The ground of good news: a dark scroll that fades at its sides, under a sunburst; its middle may be stretched. */
export const fanfare: Painter = (ink, { width, height }) => {
  const top = 46;
  const ends = (colour: string, strength: number) =>
    wash(
      ink,
      [0, 0, width, 0],
      clear(colour, 0),
      clear(colour, strength),
      clear(colour, strength),
      clear(colour, strength),
      clear(colour, 0),
    );
  fill(ink, roundBox(0, top, width, height - top - 12), ends('#060c10', 0.95));
  for (const y of [top, height - 14]) {
    fill(ink, roundBox(0, y, width, 3), ends(GOLD.base, 1));
    fill(ink, roundBox(0, y + 5, width, 1), ends(GOLD.light, 0.7));
  }
  ink.save();
  ink.translate(width / 2, top + 4);
  ink.scale(1, 0.34);
  fill(
    ink,
    disc(0, 0, 270),
    glow(ink, [0, 0, 270], clear(GOLD.light, 0.75), clear(GOLD.base, 0.3), clear(GOLD.base, 0)),
  );
  ink.restore();
  cloudBand(ink, width / 2 - 190, top - 12, 1);
  cloudBand(ink, width / 2 + 190, top - 12, -1);
};

/** A round stone stand on which a figure shows itself. */
export const pedestal: Painter = (ink, { width, height }) => {
  ink.save();
  ink.scale(width / 260, height / 110);
  ink.lineJoin = 'round';
  part(ink, 'M10 46v18c0 24 52 42 120 42s120-18 120-42V46z', INK, 2.5);
  line(ink, 'M14 72c10 20 56 30 116 30s106-10 116-30', GOLD.base, 2.5);
  ink.translate(130, 46);
  ink.scale(1, 0.36);
  for (const [radius, tone] of [
    [120, GOLD],
    [114, JADE],
    [84, GOLD],
    [80, JADE],
  ] as const)
    fill(ink, disc(0, 0, radius), wash(ink, [-radius, -radius, radius, radius], tone.light, tone.base, tone.dark));
  fill(ink, disc(0, 0, 78), glow(ink, [0, 0, 78], clear('#ffffff', 0.75), clear(JADE.light, 0.1)));
  ink.restore();
};
