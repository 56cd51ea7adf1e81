import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, line, part, stroke } from './brushes';
import type { Figure, Limb } from './figure';
import { CLOUD, clear, GOLD, mix, SILVER, type Tone, WOOD } from './palette';
import type { Ink } from './sketch';

function rays(ink: Ink, reach: number, tone: Tone): void {
  fill(
    ink,
    disc(0, 0, reach),
    glow(ink, [0, 0, reach], clear(tone.light, 0.75), clear(tone.base, 0.22), clear(tone.base, 0)),
  );
  for (const [part, from] of [
    [0.9, 0],
    [0.74, 1.4],
    [0.6, 3],
  ] as const) {
    for (const turn of [0, Math.PI]) {
      const arc = new Path2D();
      arc.arc(0, 0, reach * part, from + turn, from + turn + 1.5);
      stroke(ink, arc, clear(tone.light, 0.8), 3);
    }
  }
}

/** The soft shadow under a figure's feet. */
export const shadowFigure: Figure = {
  joints: [{ name: 'root', x: 0, y: 0 }],
  limbs: [
    {
      joint: 'root',
      box: [-90, -30, 90, 30],
      paint: ink => {
        ink.scale(1, 0.32);
        fill(ink, disc(0, 0, 88), glow(ink, [0, 0, 88], 'rgba(8,16,20,0.6)', 'rgba(8,16,20,0.42)', 'rgba(8,16,20,0)'));
      },
    },
  ],
};

/** A treasure before a turning light, or the light alone. */
export function lightFigure(tone: Tone, reach = 100, thing?: Limb): Figure {
  return {
    joints: [
      { name: 'root', x: 0, y: 0 },
      { name: 'light', parent: 'root', x: 0, y: 0 },
      { name: 'body', parent: 'root', x: 0, y: 0 },
    ],
    limbs: [
      { joint: 'light', box: [-reach, -reach, reach, reach], paint: ink => rays(ink, reach - 2, tone) },
      ...(thing ? [thing] : []),
    ],
  };
}

/** Height of a mount's deck over the foot point, on which its rider stands. */
export const MOUNT_HEIGHT = 64;

/** Cultivators ride on a cloud, and some on a sword above it. */
export function mountFigure(tone: Tone, withSword: boolean): Figure {
  const paint = (ink: Ink) => {
    part(
      ink,
      'M-120-14C-150-20-140-58-108-52C-108-84-62-92-48-68C-34-92 16-92 30-66C48-90 98-82 98-50C136-58 146-20 116-14C60 4-60 4-120-14z',
      { ...CLOUD, base: mix(CLOUD.base, tone.light, 0.45), dark: mix(CLOUD.dark, tone.base, 0.5) },
      3.2,
    );
    line(
      ink,
      'M-84-26c-16-8-4-30 10-20c8 10-6 18-10 10M-14-22c-18-12 0-36 18-22c10 12-8 22-14 12M62-24c-16-8-4-30 12-20c8 10-6 18-12 10',
      clear(tone.dark, 0.55),
      3.4,
    );
    if (!withSword) return;
    part(ink, 'M-96-72H92l44 8l-44 8H-96z', SILVER, 3);
    line(ink, 'M-88-64H110', tone.base, 3.5);
    part(ink, 'M-104-80h10v32h-10z', GOLD, 2.8);
    part(ink, 'M-142-69h38v10h-38z', WOOD, 2.6);
  };
  return {
    joints: [
      { name: 'root', x: 0, y: 0 },
      { name: 'body', parent: 'root', x: 0, y: -50 },
    ],
    limbs: [{ joint: 'body', box: [-150, -112, 150, 8], paint }],
  };
}
