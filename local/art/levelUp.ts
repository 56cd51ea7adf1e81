/*
 * Builds a light effect from three limbs that stand on one point at the feet, and two motions of
 * equal length that share them. One motion shows what belongs before a body, the other what
 * belongs behind it; the pillar appears in both. The painters draw still pictures, and movement
 * comes from the tracks alone.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, stroke, wash } from './brushes';
import { spark } from './effects';
import type { Figure, Joint } from './figure';
import type { Motions } from './motions';
import { clear, GOLD } from './palette';
import type { Ink } from './sketch';

const HEIGHT = 430;
const REACH = 140;
const atFeet = (name: string): Joint => ({ name, parent: 'root', x: 0, y: 0 });

/** A seal of light on the ground. */
function paintSeal(ink: Ink): void {
  // Flattens all that follows, so circles become ellipses lying on the ground: 280 wide and about
  // 95 high.
  ink.scale(1, 0.34);
  const light = [clear('#fffbe0', 0.95), clear(GOLD.light, 0.7), clear(GOLD.base, 0.45), clear(GOLD.base, 0.2)];
  fill(ink, disc(0, 0, REACH), glow(ink, [0, 0, REACH], ...light));
  for (const [share, width] of [
    [0.95, 8],
    [0.8, 4],
    [0.46, 5],
  ] as const) {
    stroke(ink, disc(0, 0, REACH * share), GOLD.base, width);
    stroke(ink, disc(0, 0, REACH * share), '#fff6d0', width * 0.45);
  }
  // The turns add up, so the eight spokes stand 45 degrees apart. They run from the ring at 0.46
  // to the one at 0.8; change these shares together.
  for (let i = 0; i < 8; i++) {
    ink.rotate(Math.PI / 4);
    stroke(ink, new Path2D(`M${REACH * 0.46} 0L${REACH * 0.8} 0`), GOLD.base, 4);
  }
}

/** Brightest in the middle and at the feet. */
function paintPillar(ink: Ink): void {
  for (const [half, colour, strength] of [
    [105, GOLD.base, 0.34],
    [72, GOLD.light, 0.42],
    [34, '#ffffff', 0.5],
  ] as const) {
    // The beam narrows to 80 percent at the top, from 105 to 84 on each side. Its foot bulges down
    // to 19.5, which is why the gradient starts at 20.
    const beam = new Path2D(`M${-half} 0C${-half} 26 ${half} 26 ${half} 0L${half * 0.8} ${-HEIGHT}H${-half * 0.8}z`);
    const light = [
      clear(colour, strength),
      clear(colour, strength * 0.9),
      clear(colour, strength * 0.5),
      clear(colour, 0),
    ];
    fill(ink, beam, wash(ink, [0, 20, 0, -HEIGHT], ...light));
  }
}

function paintMotes(ink: Ink): void {
  // Each mote takes its rolls in the order x, y, size; one more roll would shift all motes after
  // it.
  const roll = dice(7);
  for (let i = 0; i < 16; i++) spark(ink, (roll() - 0.5) * 190, -roll() * 210, 7 + roll() * 10, '#ffc94a');
}

/** The light in which somebody rises a level: a seal on the ground, a pillar of light, and sparks that rise in it. */
export const levelUpFigure: Figure = {
  joints: [{ name: 'root', x: 0, y: 0 }, atFeet('seal'), atFeet('pillar'), atFeet('motes')],
  limbs: [
    { joint: 'seal', box: [-150, -54, 150, 54], paint: paintSeal },
    { joint: 'pillar', box: [-110, -HEIGHT, 110, 24], paint: paintPillar },
    { joint: 'motes', box: [-120, -235, 120, 25], paint: paintMotes },
  ],
};

/**
 * Hides a limb for a whole motion: the seal in front, the motes behind.
 */
const unseen = { fade: [0, 0] };

/** What shines before the body, and what lies behind it. */
export const LEVEL_UP_MOTIONS: Motions = {
  front: {
    seconds: 1.3,
    tracks: {
      seal: unseen,
      pillar: { fade: [0, 0.85, 0.7, 0.35, 0] },
      motes: { y: [-30, 90, 180, 250], fade: [0, 1, 1, 0] },
    },
  },
  behind: {
    seconds: 1.3,
    tracks: {
      seal: { grow: [0.4, 0.95, 1, 1.05, 1.1], fade: [0, 1, 1, 0.7, 0] },
      pillar: { fade: [0, 1, 0.9, 0.5, 0] },
      motes: unseen,
    },
  },
};
