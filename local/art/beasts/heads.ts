/*
 * Paints the heads of all beasts from a table of outlines, in three layers that beastActor puts on
 * the rig. paintRuff lays down the mane and the inside of the mouth, paintJaw the part that
 * swings, and paintSkull the rest, from the ears to the crown. The layers share one origin at the
 * end of the neck, so an outline moved in the table must still meet its jaw and stay within the
 * bounds set in beastActor.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, disc, fill, glow, line, oval, part } from '../brushes';
import { MATERIALS } from '../materials';
import { clear, GOLD, mix, type Tone } from '../palette';
import type { Ink } from '../sketch';
import type { Beast } from './species';

const { bone } = MATERIALS;

/** The lighter fur of muzzle and belly. */
export const paler = (tone: Tone): Tone => ({
  ...tone,
  light: '#fffdf4',
  base: mix(tone.light, '#fff6e0', 0.55),
  dark: mix(tone.base, tone.light, 0.5),
});

/** A head that looks to the right, round the end of the neck. */
interface Head {
  /**
   * Closed outline that is filled, used as the clip for muzzle and stripes, and stroked once more
   * at the end.
   */
  skull: string;
  /** The lower jaw, which opens about the origin. */
  jaw?: string;
  /**
   * May run past the skull, since it is clipped to it; only the edge that crosses the face needs
   * care.
   */
  muzzle?: string;
  /**
   * Painted before the skull, which hides the roots, so only what hangs below its edge is seen.
   */
  teeth?: string;
  /**
   * One ear, which `ears` paints for both sides. Heads without it stay earless even with the crown
   * `ears`.
   */
  ear?: string;
  /**
   * A negative size mirrors the eye, for the far one on a face turned towards the viewer.
   */
  eyes: [x: number, y: number, size: number][];
  nose?: [x: number, y: number];
  /**
   * Runs last and so lies over everything else on the head, crown included.
   */
  more?: (ink: Ink, hide: Tone, accent: Tone) => void;
}

/**
 * The canine's own ear, and the one that the crown `ears` gives to any other head that has ears.
 */
const POINTED = 'M-20-32C-27-54-23-72-14-86C2-72 10-58 10-44z';

/**
 * The Record type makes the compiler ask for an entry here whenever a new head is added to Beast.
 */
const HEADS: Record<Beast['head'], Head> = {
  canine: {
    skull:
      'M-26-8C-30-40 0-56 26-44C38-38 44-28 52-24L78-15C84-12 82-2 74 2C56 8 36 6 22 12C10 26-8 28-20 22L-38 24L-30 12L-44 6z',
    jaw: 'M6 2L68 0C68 12 50 20 10 24z',
    muzzle: 'M-46 8C-10-12 20-2 40-10L90-6V40H-46z',
    teeth: 'M58 4l4 12l5-13zM42 6l3 8l4-8z',
    ear: POINTED,
    eyes: [[26, -24, 1]],
    nose: [77, -11],
  },
  feline: {
    skull:
      'M-34-10C-36-50 14-62 42-44C52-36 53-26 59-20C69-16 69 2 58 8C46 14 34 10 26 14C14 32-14 34-28 22L-44 20L-36 10L-48 2z',
    jaw: 'M4 6L54 4C56 20 40 30 8 28z',
    muzzle: 'M-50 10C-20-6 6 6 22-6C34-20 56-20 72-12V40H-50z',
    teeth: 'M30 11l4 15l6-14zM50 10l3 11l5-13z',
    ear: 'M-26-34C-42-54-26-72-8-62C0-58 2-52 2-46z',
    eyes: [
      [14, -24, 1.05],
      [46, -28, -0.6],
    ],
    nose: [54, -13],
    more: (ink, hide) => line(ink, 'M53-8v7q-8 8-20 4M20-48l16 3M20-41l16 3M29-48l-2 13', hide.line, 2.4),
  },
  boar: {
    skull: 'M-34-14C-30-52 10-56 34-38L72-16L76 10C56 16 40 14 26 18C0 36-36 26-34-14z',
    jaw: 'M4 10L66 8C62 22 40 30 8 28z',
    ear: 'M-14-34C-30-44-36-58-34-70C-14-68 2-58 6-44z',
    eyes: [[26, -20, 0.85]],
    // The snout's disc and the tusk overlap the finished face, so they cannot go with the teeth,
    // which the skull would cover.
    more(ink) {
      cel(ink, oval(76, -3, 9, 15), MATERIALS.blossom);
      part(ink, 'M38 16C58 16 66-2 62-32C54-12 48-4 36 2z', bone, 2.4);
    },
  },
  croc: {
    skull: 'M-24-6C-22-30 0-34 12-36C24-46 38-36 42-24L86-18C98-28 110-16 106 0L20 8C0 22-24 18-24-6z',
    jaw: 'M0 2L100 0C98 12 60 24 2 24z',
    teeth: 'M34 6l5 11l5-12zM52 5l5 11l5-12zM70 3l5 11l5-12zM88 1l5 12l5-13z',
    eyes: [[24, -26, 0.9]],
  },
  snake: {
    skull: 'M-22-4C-20-34 16-42 40-30C56-24 70-12 67-2C50 6 30 6 16 10C0 22-22 16-22-4z',
    jaw: 'M0 2L60-2C56 12 34 20 2 20z',
    teeth: 'M48 3l2 14l6-15z',
    eyes: [[28, -18, 0.95]],
  },
  horse: {
    skull: 'M-22-14C-18-44 12-48 28-32L66 8C74 20 62 36 48 31C34 22 22 20 8 16C-12 16-24 4-22-14z',
    muzzle: 'M30 30L60-6L90 20L60 50z',
    ear: 'M-14-32C-20-46-18-58-12-68C-2-58 2-48 2-38z',
    eyes: [[18, -14, 0.8]],
    // A forelock, a bridle and a small nostril in place of the usual nose. With no jaw in its
    // entry, this head never shows an open mouth, whatever the pose says.
    more(ink, hide, accent) {
      cel(ink, 'M-8-40C10-54 32-44 38-20C28-28 22-28 18-32C10-28 0-30-8-40z', accent, 2.4);
      line(ink, 'M48-10L30 20M40 4L-18-6', MATERIALS.blood.base, 4);
      fill(ink, disc(58, 14, 2.6), hide.line);
    },
  },
  dragon: {
    skull: 'M-26-8C-26-40 6-52 28-42C38-36 42-28 52-27C60-38 78-34 80-20C85-8 78 2 70 3L22 10C4 26-26 20-26-8z',
    jaw: 'M2 2L70 0C70 12 60 16 52 18L46 36L38 22L26 34L20 24L4 24z',
    teeth: 'M60 3l4 13l5-14zM42 6l3 9l5-10z',
    eyes: [[26, -24, 1]],
    nose: [72, -22],
    more(ink, _, accent) {
      cel(ink, 'M42-32C26-46 10-46-8-56C-2-38 16-34 42-32z', accent, 2);
      line(ink, 'M62-10C40-10 42 30 8 42C-4 46-10 40-18 46', accent.light, 2.6);
    },
  },
  toad: {
    skull: 'M-38 0C-38-26-24-34-16-38C-14-64 20-64 24-42C30-58 54-52 52-30C64-22 70-12 70-2C40 10 0 12-38 16z',
    jaw: 'M-26 6L66-4C62 34 10 48-26 28z',
    eyes: [
      [5, -40, 1.2],
      [41, -38, -0.8],
    ],
  },
  bird: {
    skull: 'M-24-4C-28-36 8-48 30-32C40-22 38-2 26 8L14 30L4 22L-8 34L-14 20L-28 24z',
    eyes: [[14, -20, 0.9]],
    // The beak overlaps the front of the skull and hides its outline there. It is one piece and
    // does not open, as this head has no jaw.
    more(ink, _, accent) {
      part(ink, 'M28-26C48-30 66-16 62 4C52-4 40-2 26-4z', GOLD, 2.4);
      cel(ink, 'M14-38C10-62-10-72-30-72C-20-64-16-58-14-52C-26-58-38-56-48-50C-32-46-22-38-16-30z', accent, 2.4);
    },
  },
  pincers: {
    skull: 'M-26 4C-26-26 24-30 42-4C46 18 0 32-26 22z',
    jaw: 'M0 34C20 48 40 44 52 36C60 14 96 14 112 34C96 30 86 34 82 42C90 48 98 48 108 46C94 68 62 66 52 50C34 60 10 58-6 44z',
    eyes: [[22, -4, 0.8]],
    // The upper claw. The lower one is this head's jaw, which paintJaw gives the same accent so
    // that the two look like a pair.
    more(ink, _, accent) {
      cel(ink, 'M36-6L54-16C54-42 88-50 106-34C92-34 84-28 82-20C90-16 98-18 106-22C98 0 72 4 60-4L42 6z', accent);
    },
  },
};

function eye(ink: Ink, [x, y, size]: Head['eyes'][number], outline: string): void {
  ink.save();
  ink.translate(x, y);
  // The height shrinks less than the breadth, so small eyes stay open: 0.8 gives 0.89 in height,
  // and -0.6 gives a mirrored 0.6 by 0.77. The root needs the absolute value, or a mirrored eye
  // would have no height.
  ink.scale(size, Math.sqrt(Math.abs(size)));
  const almond = new Path2D('M-12-6L11 1C6 10-10 10-12-6z');
  fill(ink, almond, glow(ink, [1, 3, 12], '#fffbd0', '#ffc233'));
  fill(ink, oval(2, 2.5, 2.4, 4.6), '#1d1014');
  line(ink, 'M-12-6C-10 10 6 10 11 1', outline, 1.8);
  // The heavy upper lid goes on last, over the top of the pupil, and gives the eye its stern look.
  line(ink, 'M-15-8L13 1', outline, 4);
  ink.restore();
}

function mane(ink: Ink, tone: Tone): void {
  const locks =
    'M24-46C12-72-12-78-32-76L-24-64C-44-66-60-56-72-42L-56-40C-72-28-78-10-78 6L-64-2C-70 16-64 34-54 48L-48 34C-42 52-26 62-10 66L-12 52C2 56 18 50 28 30z';
  cel(ink, locks, tone);
  line(ink, 'M-24-50C-38-48-48-40-52-32M-48-18C-56-6-54 8-50 18M-34 32C-28 42-20 46-12 46', clear(tone.line, 0.4), 2.4);
}

function ears(ink: Ink, outline: string, hide: Tone): void {
  ink.save();
  // The far ear is the same outline moved 30 to the right and darker, painted first so that the
  // near one overlaps it.
  ink.translate(30, -2);
  cel(ink, outline, { ...hide, base: hide.dark });
  ink.restore();
  cel(ink, outline, hide);
  ink.save();
  // Shrinks the outline to about half for the inside of the near ear. The tip of POINTED at -14,
  // -86 lands on -13, -71.3, well within the ear.
  ink.transform(0.5, 0, 0, 0.55, -6, -24);
  fill(ink, new Path2D(outline), mix(hide.dark, '#e88a8a', 0.5));
  ink.restore();
}

/**
 * Only the crowns that are painted as bone. The mane is left to paintRuff, and `ears` just changes
 * the outline in paintSkull.
 */
const CROWNS = {
  horns: 'M2-40C-14-48-22-66-12-96C-44-76-42-40-18-26zM26-44C34-56 34-72 26-88C50-76 52-52 40-38z',
  antlers:
    'M4-42C-6-58-8-66-4-84C-14-78-16-70-17-64C-28-72-34-84-36-100C-44-88-40-76-36-68C-44-68-52-72-60-78C-52-56-26-56-10-36z',
};

/** What lies behind the jaw. */
export function paintRuff(ink: Ink, { head, crown, accent }: Beast): void {
  // A dragon has a mane whatever its crown.
  if (crown === 'mane' || head === 'dragon') mane(ink, MATERIALS[accent]);
  // The dark inside of the mouth belongs to the head and does not turn with the jaw, so it shows
  // in the gap when the jaw drops. Pincers open on empty air and go without.
  if (HEADS[head].jaw && head !== 'pincers') fill(ink, new Path2D('M0-4L48-2L36 22L4 22z'), '#6b1a26');
}

export function paintJaw(ink: Ink, { head, hide, accent }: Beast): void {
  const { jaw } = HEADS[head];
  // A head without a jaw leaves this layer empty, though its joint still exists and turns.
  if (jaw) cel(ink, jaw, head === 'pincers' ? MATERIALS[accent] : paler(MATERIALS[hide]));
}

export function paintSkull(ink: Ink, beast: Beast): void {
  const { skull, muzzle, teeth, ear, eyes, nose, more } = HEADS[beast.head];
  const hide = MATERIALS[beast.hide];
  if (ear) ears(ink, beast.crown === 'ears' ? POINTED : ear, hide);
  if (teeth) part(ink, teeth, bone, 1.6);
  cel(ink, skull, hide);
  ink.save();
  // Keeps muzzle and stripes within the face. The clip has to be lifted again before the outline,
  // eyes and crown, which reach beyond it.
  ink.clip(new Path2D(skull));
  if (muzzle) fill(ink, new Path2D(muzzle), paler(hide).base);
  if (beast.coat === 'stripes') fill(ink, new Path2D('M-40-26l30 6l-30 4zM-42-10l28 2l-28 8z'), hide.line);
  ink.restore();
  // Muzzle and stripes have covered the inner half of the outline, so it is drawn again.
  line(ink, skull, hide.line, 3);
  for (const one of eyes) eye(ink, one, hide.line);
  if (nose) fill(ink, oval(nose[0], nose[1], 7, 5), hide.line);
  // Comes after the skull, so horns and antlers stand on the brow, unlike the ears, whose roots
  // lie behind it.
  if (beast.crown === 'horns' || beast.crown === 'antlers') part(ink, CROWNS[beast.crown], bone, 2.6);
  more?.(ink, hide, MATERIALS[beast.accent]);
}
