import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow } from '#local/art/brushes';
import { clear, mix, type Tone } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import type { Look } from './looks';

export type Roll = () => number;
export type Corner = readonly [x: number, y: number];

/** Paints one thing with its foot at the origin. Light falls from the upper left. */
export type Drawing = (ink: Ink, look: Look, roll: Roll) => void;

/** Any number up to so far from 0. */
export const about = (roll: Roll, reach: number): number => (2 * roll() - 1) * reach;

/** A tone's colour from 0 in the shade to 1 in the light. */
export function lit({ dark, base, light }: Tone, share: number): string {
  const part = Math.min(Math.max(share, 0), 1) * 2;
  return part < 1 ? mix(dark, base, part) : mix(base, light, part - 1);
}

export function oval(x: number, y: number, [wide, high]: Corner, turn = 0): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, wide, high, turn, 0, 2 * Math.PI);
  return path;
}

export const polygon = (corners: readonly Corner[]): Path2D => new Path2D(`M${corners.join('L')}z`);

/** A pointed leaf that grows from a place. */
export function blade([x, y]: Corner, angle: number, length: number, width: number): Path2D {
  const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
  const side = (sign: number) =>
    `${x + dx * length * 0.4 - sign * dy * width} ${y + dy * length * 0.4 + sign * dx * width}`;
  return new Path2D(`M${x} ${y}Q${side(1)} ${x + dx * length} ${y + dy * length}Q${side(-1)} ${x} ${y}`);
}

/** Light or shade that fades outwards. */
export function halo(ink: Ink, [x, y]: Corner, [wide, high]: Corner, colour: string, strength: number): void {
  ink.save();
  ink.translate(x, y);
  ink.scale(wide, high);
  fill(ink, disc(0, 0, 1), glow(ink, [0, 0, 1], ...[1, 0.75, 0.25, 0].map(part => clear(colour, strength * part))));
  ink.restore();
}
