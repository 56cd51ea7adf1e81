import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, roundBox, stroke, wash } from './brushes';
import { paintShape, toneIn } from './emblems';
import { clear, GOLD, INK, PAPER } from './palette';
import * as indoors from './places/indoors';
import { LIGHTS } from './places/lights';
import * as outdoors from './places/outdoors';
import { View } from './places/View';
import type { Ink, Painter, Sketch } from './sketch';
import { write } from './words';

export const PLACES = { ...outdoors, ...indoors };

export type PlaceName = keyof typeof PLACES;

/** Places are painted for a picture of this breadth, and scaled to the one that is asked for. */
const BREADTH = 720;

function paintPlace(ink: Ink, { width, height, seed, place = 'peaks', time = 'day' }: Sketch): void {
  const scale = Math.min(width, height * 1.5) / BREADTH;
  const view = new View(ink, LIGHTS[time], width / scale, height / scale, seed);
  ink.save();
  ink.scale(scale, scale);
  PLACES[place](view);
  view.vignette();
  ink.restore();
}

/** The emblem in a ring of its own light. */
function enshrine(ink: Ink, sketch: Sketch, [x, y, size]: [number, number, number]): void {
  const { light, base } = toneIn(sketch);
  fill(ink, disc(x, y, size), glow(ink, [x, y, size], clear(light, 0.85), clear(base, 0.3), clear(base, 0)));
  stroke(ink, disc(x, y, size * 0.62), clear(light, 0.55), size * 0.012);
  stroke(ink, disc(x, y, size * 0.67), clear(light, 0.3), size * 0.005);
  paintShape(ink, sketch, [x, y, size]);
}

/** A place at a time of day, with the feature's emblem in its upper half. */
export const backdrop: Painter = (ink, sketch) => {
  const { width, height } = sketch;
  paintPlace(ink, sketch);
  if (sketch.shape) enshrine(ink, sketch, [width / 2, height * 0.34, Math.min(width * 0.42, height * 0.45)]);
};

/** A backdrop that fades into paper, for windows whose dark text stands directly on it. */
export const paleBackdrop: Painter = (ink, sketch) => {
  const { width, height } = sketch;
  backdrop(ink, sketch);
  const veil = [0.58, 0.7, 0.76, 0.78].map(strength => clear(PAPER.base, strength));
  fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, 0, height], ...veil));
};

/** The head of a page: a place, the title and a line below it on the left, the emblem on the right. */
export const headline: Painter = (ink, sketch) => {
  const { width, height, text } = sketch;
  const [title = '', motto = ''] = text.split('\n');
  const outline = roundBox(1.5, 1.5, width - 3, height - 3, 9);
  ink.save();
  ink.clip(outline);
  paintPlace(ink, sketch);
  fill(ink, outline, wash(ink, [0, 0, width * 0.8, 0], clear(INK.line, 0.7), clear(INK.line, 0.4), clear(INK.line, 0)));
  if (sketch.shape) enshrine(ink, sketch, [width * 0.8, height / 2, Math.min(height * 0.8, width * 0.32)]);
  ink.restore();
  stroke(ink, outline, GOLD.line, 3);
  stroke(ink, outline, GOLD.base, 1.6);
  const [x, room] = sketch.shape ? [width * 0.33, width * 0.56] : [width / 2, width * 0.85];
  const size = Math.min(height * 0.38, 68);
  const y = height / 2 - (motto ? size * 0.34 : 0);
  const gilt = { colours: ['#ffffff', GOLD.light, GOLD.base], outline: GOLD.line, shadow: '#000000' };
  write(ink, title, [x, y, room], { hand: 'brush', size, outlineWidth: size * 0.06, ...gilt });
  if (!motto) return;
  const rule = wash(ink, [x - room / 2, 0, x + room / 2, 0], clear(GOLD.base, 0), GOLD.base, clear(GOLD.base, 0));
  stroke(ink, new Path2D(`M${x - room / 2} ${y + size * 0.64}h${room}`), rule, 1.5);
  const plain = { colours: [PAPER.light, PAPER.base], outline: INK.line, outlineWidth: 2 };
  write(ink, motto, [x, y + size * 1.02, room], { hand: 'brush', size: Math.max(18, size * 0.38), ...plain });
};
