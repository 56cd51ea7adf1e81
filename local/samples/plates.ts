import { fill, roundBox, stroke, wash } from '#local/art/brushes';
import { clear, INK, qualityTone } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';

/** Ink whose strength goes through these steps from top to bottom, or across from left to right. */
export const inkFade =
  (strengths: readonly number[], way: 'down' | 'across' = 'down'): Painter =>
  (ink, { width, height }) => {
    const shades = strengths.map(strength => clear(INK.line, strength));
    fill(
      ink,
      roundBox(0, 0, width, height),
      wash(ink, way === 'down' ? [0, 0, 0, height] : [0, 0, width, 0], ...shades),
    );
  };

/** Darkens the foot of a backdrop, so that light text can stand on it. */
export const shade = inkFade([0, 0.7, 0.85, 0.9]);

/** A ground for light text, in the colour of the quality that ends the picture's name. Quality 0 is dark. */
export const qualityBand: Painter = (ink, { name, width, height }) => {
  const quality = Number(/(\d)\.png$/.exec(name)?.[1]);
  const { base, dark, line } = quality ? qualityTone(quality) : { ...INK, dark: INK.line };
  const edge = roundBox(1, 1, width - 2, height - 2, 8);
  fill(ink, edge, wash(ink, [0, 0, width, 0], line, dark, dark, line));
  stroke(ink, edge, base, 1.5);
};
