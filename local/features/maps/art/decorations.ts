/*
 * Builds small animated ornaments, each from a few pieces and one repeating motion. Every piece
 * hangs on a joint of its own below a common root, so no piece pulls another along. Tracks either
 * end as they began or are faded out at both ends, so the restart of a loop does not show. The
 * table at the end holds functions, and a new Actor is made at each call.
 */
import { dice, disc, fill, line, part, stroke } from '#local/art/brushes';
import type { Actor, Limb } from '#local/art/figure';
import type { Track } from '#local/art/motions';
import { CINNABAR, CLOUD, clear, GOLD, INK, WOOD } from '#local/art/palette';
import { about, blade, halo, lit, oval } from './brush';
import { trigrams } from './buildings';
import { LOOKS } from './looks';

type Piece = Omit<Limb, 'joint'> & { readonly moves?: Track; readonly hinge?: readonly [x: number, y: number] };

/** Pieces that each move by themselves, again and again. */
function looped(seconds: number, pieces: readonly Piece[]): Actor {
  // The joint's name has to match the key of its tracks, so both are built from the piece's index.
  // A piece without a hinge has its joint at the origin.
  const joints = pieces.map(({ hinge: [x, y] = [0, 0] }, i) => ({ name: `piece${i}`, parent: 'root', x, y }));
  const tracks = Object.fromEntries(pieces.map(({ moves = {} }, i) => [`piece${i}`, moves]));
  return {
    figure: {
      joints: [{ name: 'root', x: 0, y: 0 }, ...joints],
      limbs: pieces.map(({ box, paint }, i) => ({ joint: `piece${i}`, box, paint })),
    },
    motions: { stand: { seconds, tracks } },
  };
}

const ripples = () =>
  looped(
    3.2,
    [1, 0.6].map(size => ({
      box: [-62, -34, 62, 34],
      paint: ink => stroke(ink, oval(0, 0, [58 * size, 30 * size]), '#ffffff', 2.4),
      moves: { grow: [0.1, 0.55, 0.85, 1.1], fade: [0, 0.7, 0.35, 0], steady: true },
    })),
  );

const seal = () =>
  looped(4, [
    {
      box: [-130, -80, 130, 80],
      paint: ink => {
        halo(ink, [0, 0], [128, 78], GOLD.light, 0.55);
        trigrams(ink, 118, GOLD.dark);
      },
      moves: { fade: [0.45, 0.9, 0.45] },
    },
  ]);

const banner = () =>
  looped(2.6, [
    { box: [-8, -160, 50, 8], paint: ink => part(ink, 'M-3 4V-154h6v10H46v5H3V4z', WOOD, 1.6) },
    {
      box: [4, -144, 48, -40],
      hinge: [26, -140],
      // The cloth is drawn in the same coordinates as the pole; the hinge, at the middle of its
      // upper edge, sets where it swings.
      paint: ink => {
        part(ink, 'M9-140H43V-46L26-60L9-46z', CINNABAR, 1.6);
        for (const y of [-118, -90]) stroke(ink, disc(26, y, 8), GOLD.light, 2.2);
      },
      moves: { turn: [-2, 6, -2] },
    },
  ]);

const petals = () =>
  looped(
    6,
    [
      [0, 1, 1, 0, 0],
      [0, 0, 1, 1, 0],
    ].map((fade, seed) => ({
      box: [-110, -90, 110, 90],
      paint: ink => {
        // Seeded inside paint, so the same petals come out each time it is called; a roll kept
        // outside would run on and scatter them anew.
        const roll = dice(seed);
        for (let i = 0; i < 12; i++) {
          fill(
            ink,
            blade([about(roll, 98), about(roll, 78)], roll() * 7, 10, 6),
            lit(LOOKS.spring.bloom, 0.4 + roll() * 0.5),
          );
        }
      },
      moves: { x: [0, -30, -24, -70, -90], y: [40, -10, -60, -110, -160], fade, steady: true },
    })),
  );

/** It flies to the right, seen from above. */
const crane = () =>
  looped(1.1, [
    ...[-1, 1].map(
      (side): Piece => ({
        box: [-34, -70, 24, 70],
        paint: ink => {
          // One wing is drawn and then mirrored for the other side, so its turn needs the opposite
          // sign as well: -22 for side 1, 22 for side -1.
          ink.scale(1, side);
          part(ink, 'M-14 24L-30 34L-22 40L-28 50L-18 52L-18 66Q4 50 6 30z', INK, 1.2);
          part(ink, 'M14 2Q22 30-8 56Q-12 40-20 30Q-12 16-14 2z', CLOUD, 1.4);
        },
        moves: { turn: [0, -side * 22, 0], grow: [1, 0.72, 1] },
      }),
    ),
    {
      box: [-62, -12, 66, 12],
      paint: ink => {
        line(ink, 'M-24-2L-58-3M-24 2L-58 4M16 0H46M50 0H63', INK.dark, 2.6);
        part(ink, 'M26 0Q6-12-32-4V4Q6 12 26 0z', CLOUD, 1.4);
        fill(ink, disc(48, 0, 4), CLOUD.light);
        fill(ink, disc(49, 0, 2.4), clear(CINNABAR.base, 1));
      },
    },
  ]);

export const DECORATIONS: Readonly<Record<string, () => Actor>> = { ripples, seal, banner, petals, crane };
