/*
 * Draws small plants for the ground at a given place and scale. The public painters hand their
 * strokes to one helper, which moves the origin to the plant's foot, sets round line ends, lays a
 * shadow if asked and restores the ink afterwards. Shapes can thus use local units, with negative
 * y pointing up.
 */
import { disc, fill, glow, line, part } from './brushes';
import { clear, GOLD, type Tone, WOOD } from './palette';
import type { Ink } from './sketch';

type Place = [x: number, y: number, scale: number];

function planted(ink: Ink, [x, y, scale]: Place, shade: number, paint: () => void): void {
  ink.save();
  ink.translate(x, y);
  ink.scale(scale, scale);
  ink.lineCap = ink.lineJoin = 'round';
  // A shade of 0 means no shadow, as for tufts and flowers. The inner save keeps the flattening to
  // 0.4 off the plant itself: a shade of 60 gives a shadow reaching 60 sideways and 24 up and
  // down.
  if (shade) {
    ink.save();
    ink.scale(1, 0.4);
    fill(ink, disc(0, 0, shade), glow(ink, [0, 0, shade], 'rgba(16,36,28,0.5)', 'rgba(16,36,28,0)'));
    ink.restore();
  }
  paint();
  ink.restore();
}

/** A wind-bent pine with flat clouds of needles. */
export function pine(ink: Ink, place: Place, needles: Tone): void {
  planted(ink, place, 60, () => {
    part(ink, 'M-9 0C-4-40 2-60-8-96C-12-120 0-140 6-160l8 2C6-136 2-118 6-98C14-62 8-40 12 0z', WOOD, 2.6);
    // Painted over the trunk; the last and largest cloud, at -164, hides its tip.
    for (const [x, y, size] of [
      [-30, -88, 0.9],
      [36, -112, 0.85],
      [-18, -132, 0.8],
      [10, -164, 1],
    ] as const) {
      ink.save();
      ink.translate(x, y);
      ink.scale(size, size);
      part(
        ink,
        'M-46 8c-8-12 4-20 14-17c4-12 22-14 30-6c12-8 28-2 30 8c12 0 20 8 14 16c-26 6-62 6-88-1z',
        needles,
        2.6,
      );
      ink.restore();
    }
  });
}

export function bush(ink: Ink, place: Place, leaf: Tone): void {
  planted(ink, place, 40, () => {
    part(ink, 'M-34 2c-14-6-8-24 4-22c0-16 20-22 28-10c10-10 28-2 26 12c14 0 16 16 4 20c-18 5-44 5-62 0z', leaf, 2.6);
    // Pale arcs over the filled shape suggest clumps of leaves.
    line(ink, 'M-16-12c4-6 10-6 12 0M8-10c4-6 10-6 12 0', clear('#ffffff', 0.4), 2.4);
  });
}

export function tuft(ink: Ink, place: Place, colour: string): void {
  planted(ink, place, 0, () => line(ink, 'M0 0q-5-9-11-11M0 0q-2-10-1-17M0 0q5-9 12-11', colour, 2.6));
}

export function flowers(ink: Ink, place: Place, colour: string): void {
  planted(ink, place, 0, () => {
    for (const [x, y] of [
      [0, 0],
      [14, 5],
      [6, 13],
      [-9, 9],
    ] as const) {
      fill(ink, disc(x, y, 4), colour);
      fill(ink, disc(x, y, 1.6), GOLD.light);
    }
  });
}
