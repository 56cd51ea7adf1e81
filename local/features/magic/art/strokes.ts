import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, stroke, wash } from '#local/art/brushes';
import { spark } from '#local/art/effects';
import { clear, type Tone } from '#local/art/palette';
import { shapeOf } from '#local/art/shapes';
import type { Ink } from '#local/art/sketch';
import type { Instant } from './Look';

const { PI, cos, sin, min, max } = Math;

export const TURN = 2 * PI;
export const WHITE = '#ffffff';
/** The height of a circle on the ground, as a share of its width. */
export const GROUND = 0.38;

/** From 0 to 1 between two times. */
export const phase = (time: number, from: number, to: number) => min(1, max(0, (time - from) / (to - from)));
/** The same, fast at first. */
export const rush = (time: number, from = 0, to = 1) => 1 - (1 - phase(time, from, to)) ** 2.5;
/** Whole until a time, and gone at the end. */
export const fading = (time: number, from = 0.5) => 1 - phase(time, from, 1.02);

export interface Pose {
  x?: number;
  y?: number;
  /** In radians. */
  turn?: number;
  size?: number;
  /** The height as a share of the width. */
  flat?: number;
  alpha?: number;
}

export function posed(ink: Ink, { x = 0, y = 0, turn = 0, size = 1, flat = 1, alpha = 1 }: Pose, paint: () => void) {
  if (size <= 0 || flat === 0 || alpha <= 0) return;
  ink.save();
  ink.translate(x, y);
  ink.rotate(turn);
  ink.scale(size, size * flat);
  ink.globalAlpha *= min(1, alpha);
  paint();
  ink.restore();
}

export function times(count: number, paint: (index: number, share: number) => void): void {
  for (let index = 0; index < count; index++) paint(index, index / count);
}

export function halo(ink: Ink, radius: number, { light, base }: Tone): void {
  const colours = [clear(WHITE, 0.95), clear(light, 0.8), clear(base, 0.5), clear(base, 0.18), clear(base, 0)];
  fill(ink, disc(0, 0, radius), glow(ink, [0, 0, radius], ...colours));
}

/** A line of light. Its dark seam keeps it readable on a bright ground. */
export function shining(ink: Ink, path: Path2D, tone: Tone, width: number): void {
  stroke(ink, path, clear(tone.dark, 0.25), width * 2.8);
  stroke(ink, path, clear(tone.base, 0.85), width * 1.7);
  stroke(ink, path, tone.light, width);
  stroke(ink, path, WHITE, width * 0.4);
}

/** A shape of light, brightest at its right end. */
export function blazing(ink: Ink, outline: string | Path2D, tone: Tone): void {
  const path = typeof outline === 'string' ? new Path2D(outline) : outline;
  const [left, , right] = path.computeTightBounds();
  stroke(ink, path, wash(ink, [left, 0, right, 0], clear(tone.dark, 0), clear(tone.dark, 0.55)), 6);
  fill(ink, path, wash(ink, [left, 0, right, 0], clear(tone.dark, 0.15), tone.base, tone.light, WHITE));
}

/** A cut, thickest in its middle, through the origin. */
export function streak(ink: Ink, length: number, width: number, tone: Tone): void {
  const lens = (half: number) => new Path2D(`M${-length} 0Q0 ${-half} ${length} 0Q0 ${half} ${-length} 0z`);
  fill(ink, lens(width * 2.2), clear(tone.dark, 0.4));
  fill(ink, lens(width * 1.5), tone.base);
  fill(ink, lens(width * 0.7), WHITE);
}

/** A sickle that bulges to the right. */
export function crescent(ink: Ink, reach: number, tone: Tone): void {
  posed(ink, { size: reach / 100 }, () => {
    blazing(ink, 'M-30-100C130-80 130 80-30 100C50 60 50-60-30-100z', tone);
    fill(ink, new Path2D('M-30-100C130-80 130 80-30 100C110 72 110-72-30-100z'), WHITE);
  });
}

/** Sparks that fly from the origin. */
export function sparks(ink: Ink, { time, tone, roll }: Instant, count: number, reach: number): void {
  times(count, (_, share) => {
    const [turn, far] = [share * TURN + roll(), reach * (0.5 + roll() / 2) * rush(time)];
    posed(ink, { x: far * cos(turn), y: far * sin(turn), turn, alpha: fading(time) }, () =>
      streak(ink, 4 + 14 * (1 - time), 3, tone),
    );
  });
}

/** Lights that rise from the ground, over and over. */
export function motes(ink: Ink, { time, tone, roll }: Instant, count: number, [wide, high]: [number, number]): void {
  times(count, () => {
    const [x, age, size] = [(2 * roll() - 1) * wide, (roll() + time) % 1, 3 + 4 * roll()];
    posed(ink, { x, y: -age * high, alpha: 1.4 * sin(age * PI) }, () => spark(ink, 0, 0, size, tone.base));
  });
}

/** A jagged line from the origin to the right. */
export function zigzag(length: number, sway: number, roll: () => number): Path2D {
  const joints = 11;
  const bends = Array.from({ length: joints - 1 }, (_, index) => {
    return `L${(length * (index + 0.7 + roll() * 0.6)) / joints} ${(index % 2 ? sway : -sway) * (1.2 * roll() - 0.2)}`;
  });
  return new Path2D(`M0 0${bends.join('')}L${length} 0`);
}

export function petal(ink: Ink, tone: Tone): void {
  const path = new Path2D('M-9 0C-3-9 7-7 10-2L7 0L10 2C7 7-3 9-9 0z');
  fill(ink, path, wash(ink, [-9, 0, 10, 0], tone.base, tone.light));
  stroke(ink, path, clear(tone.dark, 0.8), 1.2);
}

/** A shape of the library, with its middle at the origin. */
export function emblem(ink: Ink, shape: string, size: number, tone: Tone): void {
  posed(ink, { x: -size / 2, y: -size / 2, size: size / 100 }, () => shapeOf(shape)(ink, tone));
}

/** A sword with its point at the origin, 130 pixels long. */
export function blade(ink: Ink, tone: Tone): void {
  const steel = new Path2D('M0 0L-18-7H-98V7H-18z');
  const hilt = new Path2D('M-96-16L-104-10V-3H-124L-127-6L-132 0L-127 6L-124 3H-104V10L-96 16z');
  stroke(ink, steel, clear(tone.base, 0.45), 11);
  fill(ink, steel, wash(ink, [0, -7, 0, 7], WHITE, tone.light, tone.base));
  fill(ink, hilt, tone.base);
  for (const path of [steel, hilt]) stroke(ink, path, tone.dark, 1.6);
}

/** What a flying thing draws behind it. */
export function trail(ink: Ink, { time, tone }: Instant, length: number, width: number): void {
  const tail = new Path2D(`M0 ${-width}Q${-length / 3} ${-width} ${-length} 0Q${-length / 3} ${width} 0 ${width}z`);
  fill(ink, tail, wash(ink, [-length, 0, 0, 0], clear(tone.dark, 0), clear(tone.base, 0.6), clear(tone.light, 0.9)));
  times(4, (index, share) => {
    const age = (share + time) % 1;
    posed(ink, { x: -age * length * 0.9, y: width * sin(index * 2.4), alpha: 1 - age }, () =>
      spark(ink, 0, 0, 4, tone.base),
    );
  });
}
