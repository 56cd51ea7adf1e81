/*
 * Makes the looks that repeat for as long as they are shown. `lasting` marks each as a loop, so
 * time 1 has to match time 0: moving parts make a whole turn, step into their neighbour's place,
 * or live by an age that wraps round while they are invisible. The row of `roll` starts afresh for
 * each frame, so a part keeps its place only if rolls are taken in the same number and order at
 * every time. looks.ts splits a picture's name at the underscore, so a key here must not contain
 * one.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, part, stroke, wash } from '#local/art/brushes';
import type { Bounds } from '#local/art/figure';
import { clear } from '#local/art/palette';
import type { Look } from './Look';
import { GROUND, motes, petal, posed, shining, TURN, times, WHITE } from './strokes';

const { PI, cos, sin } = Math;

const lasting = (box: Bounds, paint: Look['paint'], seconds = 1): Look => ({ box, seconds, loops: true, paint });

/** What stays on an actor, or below it. All but the stars and the shield stand at its feet. */
export const AURAS = {
  seal: lasting([-92, -38, 92, 38], (ink, { time, tone }) =>
    posed(ink, { flat: GROUND }, () => {
      fill(ink, disc(0, 0, 84), glow(ink, [0, 0, 84], clear(tone.light, 0.1), clear(tone.base, 0.5)));
      for (const radius of [83, 48]) shining(ink, disc(0, 0, radius), tone, 3);
      // A mark travels an eighth of a turn per loop and ends where the next one began. The turn
      // lies inside the flattened pose, so the marks follow the ellipse.
      times(8, (_, share) =>
        posed(ink, { turn: (share + time / 8) * TURN }, () =>
          shining(ink, new Path2D('M58-10V10M66-12V-3M66 3V12M74-14V14'), tone, 2),
        ),
      );
    }),
  ),
  flames: lasting([-72, -150, 72, 20], (ink, instant) => {
    const { time, tone, roll } = instant;
    times(7, (index, share) => {
      // With a roll of 0.7, time 0.5 gives an age of 0.2: the tongue has wrapped back to the
      // ground, unseen because the sine in its alpha is 0 at both ends of an age.
      const [age, sway] = [(time + roll()) % 1, index % 2 ? 7 : -7];
      const tongue = new Path2D(`M0 0C-22-4-12-30 ${sway} -62C6-34 22-6 0 0z`);
      posed(ink, { x: 100 * share - 43, y: 8 - 70 * age, size: 1.2 - 0.6 * age, alpha: sin(age * PI) }, () =>
        fill(ink, tongue, wash(ink, [0, 0, 0, -62], tone.light, tone.base, clear(tone.dark, 0.6))),
      );
    });
    motes(ink, instant, 5, [50, 130]);
  }),
  motes: lasting([-64, -150, 64, 14], (ink, instant) => motes(ink, instant, 9, [48, 135]), 2.4),
  bubbles: lasting(
    [-60, -150, 60, 14],
    (ink, { time, tone, roll }) =>
      times(9, () => {
        const [x, age, radius] = [88 * roll() - 44, (time + roll()) % 1, 4 + 6 * roll()];
        posed(ink, { x, y: -20 - 110 * age, alpha: 1.5 * sin(age * PI) }, () => part(ink, disc(0, 0, radius), tone, 1));
      }),
    2,
  ),
  whirl: lasting(
    [-100, -180, 100, 36],
    (ink, { time, tone }) => {
      times(4, (index, share) => {
        const gust = new Path2D();
        // A whole turn per loop. The odd share of 0.37 keeps the four gusts from starting in one
        // line.
        const from = (time + 0.37 * index) * TURN;
        gust.ellipse(0, -10 - 150 * share, 44 + 46 * share, 14 + 10 * share, 0, from, from + 3.4);
        shining(ink, gust, tone, 2.5);
      });
      times(10, (index, share) => {
        const turn = (time + 0.3 * index) * TURN;
        posed(ink, { x: (44 + 40 * share) * cos(turn), y: -150 * share + 16 * sin(turn), turn }, () =>
          petal(ink, tone),
        );
      });
    },
    0.6,
  ),
  shield: lasting([-90, -96, 90, 96], (ink, { time, tone }) =>
    posed(ink, { flat: 1.08 }, () => {
      const colours = [clear(tone.base, 0), clear(tone.base, 0.04), clear(tone.base, 0.12), clear(tone.light, 0.6)];
      fill(ink, disc(0, 0, 80), glow(ink, [0, 0, 80], ...colours));
      stroke(ink, disc(0, 0, 80), clear(tone.base, 0.8), 2);
      times(3, (_, share) => {
        const gleam = new Path2D();
        gleam.arc(0, 0, 80, (share + time / 3) * TURN, (share + time / 3) * TURN + 0.9);
        shining(ink, gleam, tone, 2.5);
      });
    }),
  ),
  ice: lasting(
    [-76, -180, 76, 24],
    (ink, instant) => {
      const { tone } = instant;
      const block = new Path2D('M-58 4L-70-76L-42-146L-14-134L8-174L50-138L68-70L56 6L0 18z');
      fill(ink, block, wash(ink, [-50, -160, 50, 10], clear(WHITE, 0.7), clear(tone.base, 0.4), clear(tone.dark, 0.6)));
      stroke(ink, new Path2D('M-42-146L-30-70L-58 4M8-174L26-84L0 18M26-84L68-70M-30-70L26-84'), clear(WHITE, 0.6), 2);
      shining(ink, block, tone, 2);
      motes(ink, instant, 4, [50, 150]);
    },
    2.4,
  ),
  fetters: lasting([-70, -125, 70, -10], (ink, { time, tone }) =>
    times(2, index =>
      posed(ink, { y: -48 - 38 * index, turn: index ? 0.25 : -0.25 }, () =>
        times(14, (_, share) => {
          const turn = (share + time / 14) * TURN;
          const link = new Path2D();
          // At the sides the sine is 0 and a link is 4 wide, as if seen from its edge; in front it
          // is 11. Alpha follows the same sine, from 0.2 at the back to 1, where `posed` caps it.
          link.ellipse(54 * cos(turn), 14 * sin(turn), 4 + 7 * Math.abs(sin(turn)), 4, 0, 0, TURN);
          posed(ink, { alpha: 0.7 + 0.5 * sin(turn) }, () => shining(ink, link, tone, 1.6));
        }),
      ),
    ),
  ),
  stars: lasting(
    [-58, -32, 58, 32],
    (ink, { time, tone }) => {
      posed(ink, { flat: 0.3, alpha: 0.7 }, () => shining(ink, disc(0, 0, 40), tone, 2));
      times(3, (_, share) => {
        const turn = (share + time / 3) * TURN;
        // 12 is 40 times the ring's 0.3, so the stars keep to the ring. A greater y is lower and
        // nearer, so the size runs from 0.75 behind to 1.25 in front.
        posed(ink, { x: 40 * cos(turn), y: 12 * sin(turn), size: 1 + 0.25 * sin(turn) }, () =>
          part(ink, 'M0-12L3.5-4L12-4L5 2L7 11L0 6L-7 11L-5 2L-12-4L-3.5-4z', tone, 1.5),
        );
      });
    },
    0.7,
  ),
} satisfies Record<string, Look>;
