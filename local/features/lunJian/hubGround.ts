import { backdrop } from '#local/art/backdrops';
import { fill, inField, roundBox, stroke, wash } from '#local/art/brushes';
import { MATERIALS } from '#local/art/materials';
import { clear, GOLD, INK } from '#local/art/palette';
import { shapeOf } from '#local/art/shapes';
import type { Painter } from '#local/art/sketch';

/** The ground of an entry of a hub: a place that darkens towards the name, and an emblem. */
export const hubGround: Painter = (ink, sketch) => {
  const { width, height, shape, material } = sketch;
  const outline = roundBox(1.5, 1.5, width - 3, height - 3, 9);
  ink.save();
  ink.clip(outline);
  backdrop(ink, { ...sketch, shape: undefined });
  fill(ink, outline, wash(ink, [0, 0, width, 0], clear(INK.line, 0.7), clear(INK.line, 0.1)));
  ink.translate(width - 112, 4);
  inField(ink, 96, 96, () => shapeOf(shape!)(ink, MATERIALS[material!]));
  ink.restore();
  stroke(ink, outline, GOLD.base, 2);
};
