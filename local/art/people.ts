/*
 * Derives a person's looks from a number and paints the head, the back hair and the shoulders in
 * one shared coordinate field. Later shapes cover earlier ones, so the order of the calls is the
 * order of the layers. The head paints its own face, knot and fringe, but a caller must add back
 * hair and shoulders itself, and before the head. One style number selects both the fringe and a
 * woman's buns, so those lists must stay equally long.
 */
import { disc, fill, glow, line, part } from './brushes';
import { CINNABAR, clear, GOLD, INK, JADE, PAPER, SKIN, type Tone, toneOf } from './palette';
import type { Ink } from './sketch';

export interface Person {
  woman: boolean;
  hair: Tone;
  robe: Tone;
  trim: Tone;
  /** Which of the ways to wear the hair. */
  style: number;
}

/**
 * Chosen by position in personOf: index 2 is the white hair, 3 the violet, and 0 and 1 the common
 * dark ones.
 */
const HAIR: readonly Tone[] = [
  { light: '#5d6670', base: '#2b3138', dark: '#15191e', line: '#0a0c0f' },
  { light: '#7a5a48', base: '#46302a', dark: '#261815', line: '#120b09' },
  { light: '#ffffff', base: '#d3dce0', dark: '#8b9aa3', line: '#47535b' },
  { light: '#75708e', base: '#3c3858', dark: '#201e33', line: '#0f0e1a' },
];

/** The same person for the same number, with muted robes of every hue. */
export function personOf(seed: number, woman: boolean): Person {
  // Each trait reads other bits of the seed, and the unsigned shifts keep every index from going
  // negative. Seed 53 shifted by 4 is 3, which is no multiple of 7 but leaves 3 modulo 4, so hair
  // 3; its style is 6 % 3, or 0, and its trim is gold. Changing a shift changes the people drawn
  // for existing seeds.
  return {
    woman,
    hair: HAIR[(seed >>> 4) % 7 === 0 ? 2 : (seed >>> 4) % 4 === 3 ? 3 : seed & 1]!,
    robe: toneOf((seed >>> 8) % 360, 0.34, 0.52),
    trim: [GOLD, JADE, CINNABAR, PAPER][(seed >>> 6) % 4]!,
    style: (seed >>> 3) % 3,
  };
}

function eye(ink: Ink, x: number, y: number, woman: boolean): void {
  // The origin moves to the centre of the eye, so one set of numbers serves both; restore undoes
  // the move for whatever is drawn next.
  ink.save();
  ink.translate(x, y);
  ink.beginPath();
  ink.ellipse(0, 0.6, 4.6, 5, 0, 0, Math.PI * 2);
  ink.fillStyle = '#fffdf8';
  ink.fill();
  ink.beginPath();
  ink.ellipse(0.5, 0.6, 3.4, 4.7, 0, 0, Math.PI * 2);
  ink.fillStyle = '#2c2430';
  ink.fill();
  ink.beginPath();
  ink.ellipse(0.5, 2.6, 2.3, 2.2, 0, 0, Math.PI * 2);
  ink.fillStyle = woman ? '#9a5f48' : '#3f7f83';
  ink.fill();
  // The glint comes after the white, the dark and the coloured ellipse, which would otherwise
  // cover it.
  fill(ink, disc(-0.8, -1.4, 1.5), '#ffffff');
  line(ink, 'M-5.6 -2.4C-3 -6.6 3 -6.8 5.6 -2.8', '#1c1519', woman ? 2.3 : 2.6);
  // Eyes are moved but not mirrored, so this lash sits at the right end of both.
  if (woman) line(ink, 'M5.2 -3.2L7.6 -4.6', '#1c1519', 1.5);
  ink.restore();
}

function features(ink: Ink, { woman }: Person): void {
  // The blush goes first because it reaches up to y 55.5, over the lower rim of the eyes, which
  // must stay on top.
  for (const x of [38, 64])
    fill(ink, disc(x, 61, 5.5), glow(ink, [x, 61, 5.5], clear('#f08b78', woman ? 0.5 : 0.25), clear('#f08b78', 0)));
  eye(ink, 43, 52, woman);
  eye(ink, 61, 52, woman);
  line(
    ink,
    woman ? 'M37 43c3-2 7-2 10 0M57 43c3-2 7-2 9 0' : 'M36 44l11-1.5M57 42.5l10 1.5',
    '#30262a',
    woman ? 1.6 : 2.6,
  );
  line(ink, 'M53 58.5l1.4 1.6', SKIN.dark, 1.6);
  line(
    ink,
    woman ? 'M50.4 65c1.6 1.4 3.4 1.4 5 0' : 'M49 65.4c2.6 1 4.6.8 7-.4',
    woman ? '#b53f3d' : '#8d4b3d',
    woman ? 2.3 : 1.8,
  );
  if (woman) line(ink, 'M52.5 33.5v3.5M51 36l1.5 2l1.5-2', '#c8412f', 1.6);
}

/**
 * Indexed by style, from 0 to 2, for each sex.
 */
const FRINGES = {
  man: [
    'M25 52C20 24 36 12 52 12s32 12 27 40c-3-8-6-13-10-17c-9 1-17-1-22-6c-3 8-12 13-22 23z',
    'M25 54C18 24 34 12 52 12s34 12 27 42c-2-10-5-15-9-18c-6-3-12-5-17-10c-3 6-8 9-16 11c-6 5-9 9-12 17z',
    'M25 52C20 22 38 12 52 12s32 10 27 40c-2-10-8-20-16-25c-2 8-9 13-19 14c-8 1-14 4-19 11z',
  ],
  woman: [
    'M24 62C16 26 34 12 52 12s36 14 28 50c-2-12-5-20-10-26c-7 3-13 2-18-4c-5 7-12 9-18 8c-4 5-7 12-10 22z',
    'M24 64C16 24 36 12 52 12s36 12 28 52c-1-16-7-28-20-36c-3 8-12 14-24 16c-6 4-10 10-12 20z',
    'M24 62C16 26 34 12 52 12s36 14 28 50c-2-10-4-15-8-20c-4 1-7 1-10-2c-4 3-9 3-12 0c-4 4-9 4-13 3c-6 4-9 10-13 19z',
  ],
} as const;

function topKnot(ink: Ink, person: Person): void {
  const { hair, woman, style } = person;
  if (!woman) {
    part(ink, 'M40 14c-4-12 2-20 12-20s16 8 12 20z', hair, 2.4);
    // A paper trim is swapped for gold on the band alone; the collar keeps it.
    part(ink, 'M41 9h22l-3 9H44z', person.trim === PAPER ? GOLD : person.trim, 2);
    // The same stroke twice, 4 wide in dark and 2 wide in light, leaves an outline of 1 on either
    // side.
    line(ink, 'M32 12H72', GOLD.line, 4);
    line(ink, 'M32 12H72', GOLD.light, 2);
    return;
  }
  // One list for each style, every bun as x, y and radius: a single high one, one at each side, or
  // two close together on top.
  const buns = [
    [[52, 6, 12]],
    [
      [32, 13, 10],
      [72, 13, 10],
    ],
    [
      [44, 5, 10],
      [60, 3, 11],
    ],
  ][style]!;
  for (const [x, y, radius] of buns) part(ink, disc(x!, y!, radius!), hair, 2.4);
  // Five petals around (74, 24), as 1.257 is about a fifth of a full turn in radians. The centre
  // is drawn after them to cover where they meet.
  for (const angle of [0, 1, 2, 3, 4])
    part(ink, disc(74 + 5 * Math.cos(angle * 1.257), 24 + 5 * Math.sin(angle * 1.257), 4), person.trim, 1.2);
  fill(ink, disc(74, 24, 2.6), GOLD.light);
  line(ink, 'M76 31v8M80 29v7', GOLD.base, 1.6);
}

/** The hair that falls behind neck and shoulders, in the field of the head. */
export function backHair(ink: Ink, { hair, woman }: Person, length = 100): void {
  // The y at which the hair ends: a length of 100 gives 110. Both outlines start at y 40 and
  // return there by subtracting end - 40. The length should not go below 20, where end - 54 turns
  // negative and puts a second minus into the path.
  const end = 40 + length * 0.7;
  part(
    ink,
    woman
      ? `M22 40C12 60 16 ${end - 14} 18 ${end}c14 6 54 6 68 0c2-14 6-${end - 54} -4-${end - 40}z`
      : `M24 40C18 60 22 ${end - 14} 26 ${end}c12 5 42 5 54 0c4-14 6-${end - 54} 0-${end - 40}z`,
    hair,
    2.4,
  );
}

/** A head, turned a little to the right, in a 100 by 100 field; the chin is at (52, 74). */
export function head(ink: Ink, person: Person): void {
  // The ears come before the face, which hides their inner edges.
  part(ink, 'M24 50c-5-1-6 10 1 12zM80 50c5-1 6 10-1 12z', SKIN, 2);
  part(ink, 'M26 42C26 20 78 20 78 42c0 16-9 32-26 32S26 58 26 42z', SKIN, 2.2);
  features(ink, person);
  topKnot(ink, person);
  // Drawn after the knot, so that the fringe covers its foot, and before the sheen, which has to
  // lie on the hair.
  part(ink, FRINGES[person.woman ? 'woman' : 'man'][person.style]!, person.hair, 2.2);
  line(ink, 'M36 24c8-6 20-7 28-3', clear('#ffffff', 0.3), 3.5);
}

/** Shoulders and collar below the head, for portraits. */
export function shoulders(ink: Ink, { robe, trim }: Person): void {
  // The neck runs from y 66 to 82 while the chin is at 74, so painting this after the head would
  // cover the chin. The robe follows and leaves the neck visible in its V.
  part(ink, 'M44 66h16v16H44z', SKIN, 2);
  part(ink, 'M2 112C4 88 24 82 42 78l10 12l10-12c18 4 38 10 40 34z', robe, 2.6);
  line(ink, 'M41 77l13 26M63 77L42 112', INK.line, 8);
  line(ink, 'M41 77l13 26M63 77L42 112', trim.light, 5);
}
