/*
 * Paints what flies and what is stretched, as short loops. A trail is laid down before the body,
 * which covers its blunt start; for the blade, the swords, the arrow and the needle, the sparks in
 * that trail are all that moves. The stretched looks run right from the origin for a LINE_LENGTH,
 * so whatever stretches them has to divide by the same number. `isFitted` makes `asSkeleton` keep
 * them at size 1.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, part, stroke } from '#local/art/brushes';
import type { Bounds } from '#local/art/figure';
import { clear } from '#local/art/palette';
import type { Look } from './Look';
import {
  blade,
  blazing,
  crescent,
  emblem,
  halo,
  posed,
  shining,
  streak,
  TURN,
  times,
  trail,
  WHITE,
  zigzag,
} from './strokes';

/** How long a line is painted: the `lineWidth` of whatever stretches it. */
export const LINE_LENGTH = { beam: 300, hook: 120 };

const flying = (box: Bounds, paint: Look['paint']): Look => ({ box, seconds: 0.36, loops: true, paint });

/**
 * Shared by two looks that differ only in `isFitted`, so a change to the painting shows in both.
 */
const sword = flying([-210, -24, 14, 24], (ink, instant) => {
  posed(ink, { x: -60 }, () => trail(ink, instant, 145, 11));
  blade(ink, instant.tone);
});

/** What flies has its point at the origin, and what is stretched begins there. */
export const MISSILES = {
  blade: flying([-170, -80, 30, 80], (ink, instant) => {
    posed(ink, { x: -10, alpha: 0.6 }, () => trail(ink, instant, 150, 40));
    times(3, index =>
      posed(ink, { x: -96 + 28 * index, alpha: [0.2, 0.4, 1][index] }, () =>
        crescent(ink, 54 + 9 * index, instant.tone),
      ),
    );
  }),
  sword,
  soulSword: { ...sword, isFitted: true },
  arrow: flying([-150, -18, 12, 18], (ink, instant) => {
    const { tone } = instant;
    posed(ink, { x: -14 }, () => trail(ink, instant, 130, 8));
    shining(ink, new Path2D('M-84 0H-10'), tone, 2.5);
    part(ink, 'M4 0L-20-9L-15 0L-20 9zM-68 0L-80-9H-94L-84 0L-94 9H-80z', tone, 1.5);
  }),
  needle: flying([-100, -14, 8, 14], (ink, instant) => {
    posed(ink, { x: -20, alpha: 0.6 }, () => trail(ink, instant, 76, 4));
    posed(ink, { x: -28 }, () => streak(ink, 34, 7, instant.tone));
  }),
  coin: flying([-110, -28, 28, 28], (ink, instant) => {
    trail(ink, instant, 104, 12);
    // A quarter turn per loop is enough, because the square hole looks the same after it.
    posed(ink, { turn: (instant.time * TURN) / 4 }, () => {
      part(ink, disc(0, 0, 17), instant.tone, 2);
      fill(ink, new Path2D('M-5-5h10v10h-10z'), instant.tone.line);
    });
  }),
  orb: flying([-38, -38, 38, 38], (ink, { time, tone }) => {
    halo(ink, 36, tone);
    fill(ink, disc(0, 0, 15), glow(ink, [-4, -4, 21], WHITE, tone.light, tone.base, tone.dark));
    times(2, (_, share) => {
      const arc = new Path2D();
      arc.arc(0, 0, 23, (share + time / 2) * TURN, (share + time / 2) * TURN + 1.5);
      shining(ink, arc, tone, 2);
    });
  }),
  meteor: flying([-190, -56, 56, 56], (ink, instant) => {
    const { time, tone } = instant;
    halo(ink, 54, tone);
    trail(ink, instant, 180, 30);
    times(3, index => {
      // The sine makes one full wave per loop, a third apart for each tongue. The middle one is 40
      // longer, so it licks from 114 to 166 back, and the outer two from 74 to 126.
      const [side, lick] = [17 * (index - 1), 100 + 26 * Math.sin((time + index / 3) * TURN) + (index % 2) * 40];
      blazing(ink, `M24 0Q10 ${side - 26} ${-lick} ${side * 1.5}Q10 ${side + 26} 24 0z`, tone);
    });
    fill(ink, disc(2, 0, 22), glow(ink, [8, 0, 28], WHITE, tone.light, tone.base));
  }),
  soul: flying([-100, -34, 34, 34], (ink, instant) => {
    trail(ink, instant, 94, 14);
    halo(ink, 32, instant.tone);
    emblem(ink, 'spectre', 40, instant.tone);
  }),
  // Chains widen a bolt to twice its height, and narrow a beam or a hook to two fifths.
  bolt: {
    ...flying([-12, -24, LINE_LENGTH.beam + 12, 24], (ink, { time, tone, roll }) => {
      const bolts = Array.from({ length: 7 }, () => zigzag(LINE_LENGTH.beam, 14, roll));
      // Skeleton frames lie at sixths, so this runs from 0 to 5, and rounding absorbs what
      // floating point leaves just off a whole number. The thin bolt needs one more, hence seven.
      // It is the bright one of the next frame.
      const now = Math.round(time * 6);
      shining(ink, bolts[now + 1]!, tone, 1.2);
      shining(ink, bolts[now]!, tone, 3.5);
    }),
    isFitted: true,
  },
  beam: {
    ...flying([-24, -70, LINE_LENGTH.beam + 24, 70], (ink, { time, tone }) => {
      // 2.5 times two fifths is 1, so the beam has its intended height once the chain has narrowed
      // it.
      posed(ink, { flat: 2.5 }, () => {
        shining(ink, new Path2D(`M0 0H${LINE_LENGTH.beam}`), tone, 8);
        times(2, (_, share) => {
          const strand = new Path2D();
          // The first sine is 0 at both ends and ties the strands together there. The second moves
          // on by a whole wave per loop, and half a wave parts the two strands.
          for (let x = 0; x <= LINE_LENGTH.beam; x += 5) {
            strand.lineTo(
              x,
              22 * Math.sin((Math.PI * x) / LINE_LENGTH.beam) * Math.sin((x / 90 + share + time) * TURN),
            );
          }
          shining(ink, strand, tone, 2);
        });
      });
    }),
    isFitted: true,
  },
  hook: {
    ...flying([-6, -70, LINE_LENGTH.hook + 22, 70], (ink, { tone }) => {
      const { hook } = LINE_LENGTH;
      stroke(ink, new Path2D(`M0 0H${hook}`), clear(tone.base, 0.35), 10);
      times(14, (index, share) => {
        const link = new Path2D();
        // Links alternate between broad and edge-on. Narrowed to two fifths, a height of 17
        // becomes 6.8, close to the 5.5 across, so the broad ones look nearly round.
        link.ellipse(4 + share * hook, 0, 5.5, index % 2 ? 5 : 17, 0, 0, TURN);
        stroke(ink, link, tone.line, 4);
        stroke(ink, link, tone.light, 2);
      });
      posed(ink, { x: hook }, () => part(ink, 'M-4-12L4-62L19-26L7-30L5-8L20 0L5 8L7 30L19 26L4 62L-4 12z', tone, 1.5));
    }),
    isFitted: true,
  },
} satisfies Record<string, Look>;
