import { Path2D } from '@napi-rs/canvas';
import { clear, mix, type Tone } from './palette';
import type { Ink } from './sketch';

export type Fill = string | CanvasGradient;

export function seedOf(text: string): number {
  let hash = 2166136261;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return (hash ^ (hash >>> 13)) >>> 0;
}

/** The same choice for the same seed. */
export const byLot = <Choice>(choices: readonly Choice[], seed: number): Choice => choices[seed % choices.length]!;

/** The same row of numbers from 0 to 1 for the same seed. */
export function dice(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
}

function stops(gradient: CanvasGradient, colours: readonly string[]): CanvasGradient {
  colours.forEach((colour, i) => {
    gradient.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return gradient;
}

/** Colours spread evenly from one point to another. */
export function wash(ink: Ink, [x, y, toX, toY]: [number, number, number, number], ...colours: string[]): Fill {
  return stops(ink.createLinearGradient(x, y, toX, toY) as CanvasGradient, colours);
}

/** Colours spread evenly from a centre outwards. */
export function glow(ink: Ink, [x, y, radius]: [number, number, number], ...colours: string[]): Fill {
  return stops(ink.createRadialGradient(x, y, 0, x, y, radius) as CanvasGradient, colours);
}

export function roundBox(x: number, y: number, width: number, height: number, radius = 0): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, Math.max(0, Math.min(radius, width / 2, height / 2)));
  return path;
}

/** A wooden name plate's outline: a box whose corners are cut out by quarter circles. */
export function plaqueBox(x: number, y: number, width: number, height: number, notch: number): Path2D {
  const right = x + width;
  const bottom = y + height;
  const path = new Path2D();
  path.moveTo(x + notch, y);
  path.lineTo(right - notch, y);
  path.arc(right, y, notch, Math.PI, Math.PI / 2, true);
  path.lineTo(right, bottom - notch);
  path.arc(right, bottom, notch, -Math.PI / 2, -Math.PI, true);
  path.lineTo(x + notch, bottom);
  path.arc(x, bottom, notch, 0, -Math.PI / 2, true);
  path.lineTo(x, y + notch);
  path.arc(x, y, notch, Math.PI / 2, 0, true);
  path.closePath();
  return path;
}

export function disc(x: number, y: number, radius: number): Path2D {
  const path = new Path2D();
  path.arc(x, y, radius, 0, Math.PI * 2);
  return path;
}

export function oval(x: number, y: number, across: number, down: number): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, across, down, 0, 0, Math.PI * 2);
  return path;
}

export function fill(ink: Ink, path: Path2D, colour: Fill): void {
  ink.fillStyle = colour as string;
  ink.fill(path);
}

export function stroke(ink: Ink, path: Path2D, colour: Fill, width: number): void {
  ink.strokeStyle = colour as string;
  ink.lineWidth = width;
  ink.stroke(path);
}

export function shadowed(ink: Ink, [colour, blur, down]: [string, number, number], paint: () => void): void {
  ink.save();
  ink.shadowColor = colour;
  ink.shadowBlur = blur;
  ink.shadowOffsetY = down;
  paint();
  ink.restore();
}

/** Paints in a 100 by 100 field that is fitted into the middle of the given box. */
export function inField(ink: Ink, width: number, height: number, paint: () => void): void {
  const scale = Math.min(width, height) / 100;
  ink.save();
  ink.translate((width - 100 * scale) / 2, (height - 100 * scale) / 2);
  ink.scale(scale, scale);
  ink.lineJoin = ink.lineCap = 'round';
  paint();
  ink.restore();
}

/**
 * One solid part of a thing: lit from the top left, with a bright rim on that side and an ink outline.
 * `outline` is a path in SVG notation.
 */
export function part(ink: Ink, outline: string | Path2D, tone: Tone, line = 3): void {
  const path = typeof outline === 'string' ? new Path2D(outline) : outline;
  const [left, top, right, bottom] = path.getBounds();
  fill(ink, path, wash(ink, [left, top, left + (right - left) * 0.6, bottom], tone.light, tone.base, tone.dark));
  ink.save();
  ink.clip(path);
  ink.translate(line * 0.7, line * 0.9);
  stroke(ink, path, clear('#ffffff', 0.45), line * 1.4);
  ink.restore();
  if (line) stroke(ink, path, tone.line, line);
}

/** Colours the edge of a shape that faces one way. The shape must be the clip. */
export function edge(ink: Ink, path: Path2D, [x, y]: [number, number], colour: string): void {
  const [left, top, right, bottom] = path.getBounds();
  const rest = roundBox(left - 30, top - 30, right - left + 60, bottom - top + 60);
  rest.addPath(path, { a: 1, b: 0, c: 0, d: 1, e: -x, f: -y });
  ink.fillStyle = colour;
  ink.fill(rest, 'evenodd');
}

/** One part of a living figure: flat colour, a crisp shade behind, a light ahead, and an ink outline. */
export function cel(ink: Ink, outline: string | Path2D, tone: Tone, line = 2.6): void {
  const path = typeof outline === 'string' ? new Path2D(outline) : outline;
  const [left, top, right, bottom] = path.computeTightBounds();
  const shade = Math.min(9, (right - left) * 0.2, (bottom - top) * 0.25);
  fill(ink, path, wash(ink, [0, top, 0, bottom], mix(tone.base, tone.light, 0.3), tone.base, tone.base));
  ink.save();
  ink.clip(path);
  edge(ink, path, [-shade, shade * 0.6], clear(tone.dark, 0.55));
  edge(ink, path, [3, -2.4], clear(tone.light, 0.6));
  ink.restore();
  stroke(ink, path, tone.line, line);
}

/** A single stroke of the brush, without a body. */
export function line(ink: Ink, outline: string, colour: string, width: number): void {
  stroke(ink, new Path2D(outline), colour, width);
}
