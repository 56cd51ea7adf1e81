/*
 * Draws a four-footed beast from vector paths, its tones and horns chosen by one seed. beastOf
 * turns the seed into a Beast; beastHead can paint the head alone, while beastFigure sets that
 * same head on a jointed body with paws, trunk and tail. Joints, boxes and body paths share one
 * set of coordinates, in which the ground is y 0, up is negative and the beast looks towards
 * growing x.
 */
import { disc, fill, glow, line, part } from './brushes';
import type { Figure } from './figure';
import { CINNABAR, clear, GOLD, type Tone, toneOf } from './palette';
import type { Ink } from './sketch';

export interface Beast {
  fur: Tone;
  /**
   * Colours the ridge along the back and the tail too.
   */
  mane: Tone;
  /**
   * Horns replace the ears; a head has one or the other.
   */
  horned: boolean;
}

/**
 * The same seed gives the same beast. Seed 1000 gives 1000 >>> 7 = 7 as the fur's hue, (7 + 150 +
 * 40) % 360 = 197 as the mane's, and no horns, as 1000 & 4 is 0. The unsigned shift keeps the hue
 * from going below 0.
 */
export function beastOf(seed: number): Beast {
  const hue = (seed >>> 7) % 360;
  return {
    fur: toneOf(hue, 0.28, 0.5),
    mane: toneOf((hue + 150 + (seed % 60)) % 360, 0.5, 0.52),
    horned: (seed & 4) > 0,
  };
}

/** A spirit beast's head, looking right, in a 100 by 100 field. */
export function beastHead(ink: Ink, { fur, mane, horned }: Beast): void {
  // The mane goes first, so that the skull covers its inner edge and the roots of horns or ears.
  part(ink, 'M46 90C26 96 8 84 10 70L2 66l10-10L4 46l12-6l-6-12l15-1l-1-13l16 5l8-11l10 12z', mane, 2.6);
  if (horned) {
    part(ink, 'M44 26C40 12 30 8 22 8c6 8 8 16 14 24z', GOLD, 2.4);
    part(ink, 'M62 22C62 8 54 2 46 0c4 8 4 16 6 24z', GOLD, 2.4);
  } else {
    part(ink, 'M34 34L26 10l20 14zM60 24L62 2l14 20z', fur, 2.6);
  }
  part(
    ink,
    'M26 50C26 26 46 18 62 22c12 3 18 12 20 22c10 2 16 10 14 20c-2 9-12 12-24 11c-8 9-20 11-30 7C32 78 26 66 26 50z',
    fur,
    2.8,
  );
  part(ink, 'M84 47c8 0 12 4 11 9c-4 3-10 1-11-9z', { ...fur, light: fur.dark, base: fur.line, dark: fur.line }, 1.5);
  line(ink, 'M94 66c-10 5-20 4-28-2', fur.line, 2.6);
  line(ink, 'M86 68l-2 7l-5-6M74 68l-3 6l-4-7', '#fffdf2', 3);
  fill(ink, disc(62, 44, 9), glow(ink, [62, 44, 9], clear('#ffd34d', 0.9), clear('#ffd34d', 0)));
  part(
    ink,
    'M54 45c4-7 12-7 16-1c-5 4-11 5-16 1z',
    { light: '#fff8c9', base: '#ffcb3c', dark: '#e08a18', line: fur.line },
    2,
  );
  fill(ink, disc(63, 44, 2.2), '#2a130b');
  line(ink, 'M50 37c6-5 14-5 20-1', fur.line, 3.4);
  part(ink, 'M50 25l7 8l-8 7l-6-8z', CINNABAR, 1.6);
}

function paw(ink: Ink, x: number, fur: Tone): void {
  // The sole rests on y 0 with the toes to the right; x is the same number as that of the leg's
  // joint in beastFigure.
  part(ink, `M${x - 16}-92c8-10 30-8 34 4c2 20-8 40-6 62c10 4 18 10 18 26h-44c-6-4-4-14 0-22c4-20-4-50-2-70z`, fur, 3);
  line(ink, `M${x + 8}-6v5M${x + 18}-6v5`, fur.line, 2.6);
}

function trunk(ink: Ink, { fur, mane }: Beast): void {
  part(
    ink,
    'M-104-118c10-38 60-50 110-46c40 2 74 12 78 48c2 34-24 52-62 52c-34 2-60 10-92 4c-28-4-42-26-34-58z',
    fur,
    3.2,
  );
  part(ink, 'M-90-152l10-16l12 12l12-20l14 16l14-20l14 17l16-19l12 18l18-14l6 20c-40-14-90-12-128 6z', mane, 2.6);
  line(ink, 'M-60-84c20 8 40 6 54-2M20-84c12 6 24 4 34-4', clear(fur.line, 0.45), 3);
}

/** A four-footed spirit beast, looking right. */
export function beastFigure(beast: Beast): Figure {
  const { fur, mane } = beast;
  return {
    joints: [
      { name: 'root', x: 0, y: 0 },
      { name: 'hip', parent: 'root', x: -20, y: -110 },
      { name: 'head', parent: 'hip', x: 66, y: -138 },
      { name: 'tail', parent: 'hip', x: -96, y: -126 },
      { name: 'farArm', parent: 'hip', x: 62, y: -88 },
      { name: 'nearArm', parent: 'hip', x: 38, y: -84 },
      { name: 'farLeg', parent: 'hip', x: -54, y: -88 },
      { name: 'nearLeg', parent: 'hip', x: -78, y: -84 },
    ],
    limbs: [
      {
        joint: 'tail',
        box: [-196, -232, -84, -98],
        paint: ink =>
          part(
            ink,
            'M-92-116c-40 4-78-10-84-50c-2-20 8-40 22-58c0 18 6 26 18 32c-2-16 4-26 14-34c0 30 6 50 34 88z',
            mane,
            3,
          ),
      },
      {
        joint: 'farLeg',
        box: [-76, -104, -4, 4],
        // Far legs wear the fur one step darker, with its base as light and its dark as base, to
        // set them off from the near ones.
        paint: ink => paw(ink, -54, { ...fur, light: fur.base, base: fur.dark }),
      },
      {
        joint: 'farArm',
        box: [40, -104, 112, 4],
        paint: ink => paw(ink, 62, { ...fur, light: fur.base, base: fur.dark }),
      },
      { joint: 'hip', box: [-112, -190, 92, -54], paint: ink => trunk(ink, beast) },
      { joint: 'nearLeg', box: [-100, -104, -28, 4], paint: ink => paw(ink, -78, fur) },
      { joint: 'nearArm', box: [16, -104, 88, 4], paint: ink => paw(ink, 38, fur) },
      {
        joint: 'head',
        box: [14, -272, 172, -104],
        paint: ink => {
          // Fits the head's 100 by 100 field into the box: from 18 to 168 across and from -262 to
          // -112 down. Scaling first would stretch the shift as well.
          ink.translate(18, -262);
          ink.scale(1.5, 1.5);
          beastHead(ink, beast);
        },
      },
    ],
  };
}
