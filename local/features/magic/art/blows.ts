/*
 * Paints the looks that play once and go. `rush` lets a shape start fast, and `fading` holds it
 * whole up to a given time and then takes it away. Where globalAlpha is set first, a later `posed`
 * multiplies its own alpha into it, so the parts fade together. Rolls are taken in an order that
 * does not depend on time, which keeps a star or a drop the same while it moves. looks.ts numbers
 * the looks by the order of their keys, so a key put in between shifts the numbers after it.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, part, stroke, wash } from '#local/art/brushes';
import { clear } from '#local/art/palette';
import type { Look } from './Look';
import {
  blazing,
  crescent,
  emblem,
  fading,
  GROUND,
  halo,
  motes,
  petal,
  phase,
  posed,
  rush,
  shining,
  sparks,
  streak,
  TURN,
  times,
  WHITE,
  zigzag,
} from './strokes';

const { PI, cos, sin } = Math;

/** Cuts, one after the other: each by its angle, and how far it lies beside the origin. */
function cuts(reach: number, lines: readonly [turn: number, aside: number][], gap: number): Look {
  return {
    box: [-reach, -reach, reach, reach],
    seconds: 0.7,
    paint(ink, instant) {
      const { time, tone } = instant;
      posed(ink, { alpha: fading(time, 0) }, () => halo(ink, 54, tone));
      for (const [index, [turn, aside]] of lines.entries()) {
        // In `cross` the second cut starts at 0.15 and is full at 0.45. Until its start the size
        // is 0, and `posed` then paints nothing.
        const grown = rush(time, index * gap, index * gap + 0.3);
        // A cut that lies aside is shortened by its offset, so the outer claws reach 90 - 26 = 64
        // to either side.
        posed(ink, { x: aside, turn, size: grown, alpha: fading(time, 0.6) }, () =>
          streak(ink, reach - Math.abs(aside), 13 * (1.1 - time), tone),
        );
      }
      sparks(ink, instant, 7, reach * 0.8);
    },
  };
}

/**
 * Three arrows in turn, up for 1 and down for -1. The sign also goes in as `flat`, which turns the
 * arrow upside down, since `posed` refuses only a flat of 0.
 */
function arrows(way: 1 | -1): Look {
  return {
    box: [-70, -170, 70, 20],
    seconds: 1.4,
    paint(ink, { time, tone }) {
      times(3, index => {
        const age = phase(time, 0.12 * index, 0.76 + 0.12 * index);
        // Upwards, y goes from -17 at age 0 to -127 at age 1. Alpha is capped at 1, so an arrow is
        // whole from a sixth of its age to five sixths.
        const pose = { x: [0, -42, 42][index], y: -72 - way * (age - 0.5) * 110, flat: way, alpha: 2 * sin(age * PI) };
        posed(ink, pose, () => part(ink, 'M0-24L19-2H8V22H-8V-2H-19z', tone, 2));
      });
    },
  };
}

/** What plays once: on a body, round its middle; from the ground, at its feet. */
export const BLOWS = {
  slash: {
    box: [-90, -120, 120, 120],
    seconds: 0.6,
    paint(ink, { time, tone }) {
      times(3, index => {
        // The last crescent leads, and the others lag by 0.6 and 0.3 radians. The brightest is
        // painted last and so lies on top.
        const turn = -1.2 + 1.9 * rush(time, 0, 0.8) - 0.3 * (2 - index);
        posed(ink, { turn, alpha: fading(time, 0.4) * [0.2, 0.4, 1][index]! }, () =>
          crescent(ink, 82 + 22 * time, tone),
        );
      });
    },
  },
  thrust: {
    box: [-30, -50, 230, 50],
    seconds: 0.6,
    paint(ink, { time, tone }) {
      const reach = 60 + 150 * rush(time, 0, 0.5);
      ink.globalAlpha = fading(time, 0.45);
      blazing(ink, `M${-10 + 60 * time} -3L${reach - 46} -15L${reach} 0L${reach - 46} 15L${-10 + 60 * time} 3z`, tone);
      times(3, index => {
        const ring = new Path2D();
        ring.ellipse(reach * (0.3 + 0.2 * index), 0, 7, (38 - 9 * index) * rush(time), 0, 0, TURN);
        shining(ink, ring, tone, 2);
      });
    },
  },
  cross: cuts(
    105,
    [
      [0.8, 0],
      [-0.7, 0],
    ],
    0.15,
  ),
  claws: cuts(
    90,
    [
      [1.15, -26],
      [1.15, 0],
      [1.15, 26],
    ],
    0.06,
  ),
  rift: cuts(250, [[0, 0]], 0),
  burst: {
    box: [-105, -105, 105, 105],
    seconds: 0.7,
    paint(ink, instant) {
      const { time, tone, roll } = instant;
      posed(ink, { size: 0.55 + 0.45 * rush(time, 0, 0.5), alpha: fading(time, 0.25) }, () => {
        const tips = Array.from({ length: 22 }, (_, index) => {
          // For rolls from 0 to 1, even tips reach 38 to 90 and odd ones 15 to 24, which makes the
          // star. Each tip takes two rolls whichever way the choice falls. The angle strays by at
          // most half a step, so the points of the outline stay in order.
          const [turn, far] = [((index + roll() / 2) / 22) * TURN, index % 2 ? 15 + 9 * roll() : 38 + 52 * roll()];
          return `${far * cos(turn)} ${far * sin(turn)}`;
        });
        halo(ink, 58, tone);
        fill(ink, new Path2D(`M${tips.join('L')}z`), glow(ink, [0, 0, 90], WHITE, tone.light, tone.base, tone.dark));
      });
      sparks(ink, instant, 10, 92);
    },
  },
  ring: {
    box: [-170, -70, 170, 70],
    seconds: 0.7,
    paint(ink, instant) {
      const { time, tone } = instant;
      const radius = 24 + 130 * rush(time);
      posed(ink, { flat: GROUND, alpha: fading(time, 0.35) }, () => {
        fill(ink, disc(0, 0, radius), glow(ink, [0, 0, radius], clear(tone.base, 0), clear(tone.base, 0.55)));
        shining(ink, disc(0, 0, radius), tone, 9 * (1.1 - time));
        shining(ink, disc(0, 0, radius * 0.6), tone, 4 * (1.1 - time));
        sparks(ink, instant, 12, 160);
      });
    },
  },
  spikes: {
    box: [-70, -140, 70, 24],
    seconds: 0.7,
    paint(ink, { time, tone }) {
      ink.globalAlpha = fading(time, 0.65);
      posed(ink, { flat: GROUND }, () => halo(ink, 60, tone));
      for (const [x, turn, size] of [
        [-22, -0.55, 0.6],
        [24, 0.5, 0.68],
        [0, -0.04, 1],
        [-12, -0.25, 0.45],
        [12, 0.3, 0.36],
      ] as const) {
        // Smaller spikes stand lower, as if nearer: the one of size 0.36 is set 6.4 down. Growth
        // goes through `flat`, which works along the turned axis, so each spike rises along its
        // own slant.
        posed(ink, { x, y: 10 * (1 - size), turn, size, flat: rush(time, 0, 0.3) }, () => {
          part(ink, 'M-16 0L-20-62L0-130L18-56L15 0z', tone, 2.5);
          fill(ink, new Path2D('M0-128L-2 0H14L17-56z'), clear(tone.dark, 0.4));
        });
      }
    },
  },
  wave: {
    box: [-110, -165, 125, 30],
    seconds: 0.9,
    paint(ink, { time, tone, roll }) {
      const crest = new Path2D(
        'M-80 6C-60-30-56-112 6-128C50-138 78-104 60-76C56-98 28-100 18-74C8-44 40-8 76 6C30 20-40 20-80 6z',
      );
      ink.globalAlpha = fading(time, 0.55);
      posed(ink, { x: 44 * time - 20, flat: 0.3 + 0.8 * rush(time, 0, 0.5) }, () => {
        fill(ink, crest, wash(ink, [0, -130, 0, 16], tone.light, tone.base, clear(tone.dark, 0.55)));
        stroke(ink, new Path2D('M-52-6C-38-50-30-100 10-110M-24 0C-22-36-16-70 0-88'), clear(WHITE, 0.6), 3);
        shining(ink, new Path2D('M-40-90C-10-146 92-140 60-76'), tone, 6);
      });
      times(10, () => {
        // The sine peaks at time 0.625, so drops rise until then and sink afterwards.
        const drop = disc(20 + 95 * roll() * time, -40 - 110 * roll() * sin(time * PI * 0.8), 2 + 3 * roll());
        shining(ink, drop, tone, 2);
      });
    },
  },
  thunder: {
    box: [-90, -460, 90, 40],
    seconds: 0.8,
    paint(ink, { time, tone, roll }) {
      // All three bolts are made at each time, though only two are shown, so the rolls give the
      // same bolts in every frame.
      const bolts = [0, 1, 2].map(() => zigzag(440, 34, roll));
      // Time 0.25 gives 1: bolt 1 is bright and bolt 2 thin. Time 0.35 gives 2, and the bolt that
      // was thin strikes.
      const now = Math.floor(time * 6);
      ink.globalAlpha = fading(time, 0.5);
      posed(ink, { flat: GROUND }, () => halo(ink, 88, tone));
      posed(ink, { turn: -PI / 2 }, () => {
        shining(ink, bolts[(now + 1) % 3]!, tone, 2);
        shining(ink, bolts[now % 3]!, tone, 9 * (1.1 - time));
      });
    },
  },
  smoke: {
    box: [-110, -105, 110, 85],
    seconds: 1.3,
    paint(ink, { time, tone, roll }) {
      ink.globalAlpha = 0.9 * fading(time, 0.4);
      times(12, (_, share) => {
        const far = (25 + 42 * roll()) * rush(time);
        const [x, y] = [far * cos(share * TURN), 0.7 * far * sin(share * TURN) - 16 * time];
        const radius = (22 + 16 * roll()) * (0.5 + rush(time) / 2);
        const colours = [tone.light, clear(tone.base, 0.9), clear(tone.dark, 0.6)];
        fill(ink, disc(x, y, radius), glow(ink, [x - radius / 4, y - radius / 3, radius * 1.4], ...colours));
      });
    },
  },
  bloom: {
    box: [-85, -85, 85, 85],
    seconds: 0.7,
    paint(ink, { time, tone, roll }) {
      ink.globalAlpha = fading(time, 0.55);
      halo(ink, 46, tone);
      // The inner pose moves the petal outwards along the turned axis. In a single pose the move
      // would come before the turn, and all five petals would sit at the same point.
      times(5, (_, share) =>
        posed(ink, { turn: share * TURN + time, size: 1.9 * rush(time, 0, 0.4) }, () =>
          posed(ink, { x: 10 }, () => petal(ink, tone)),
        ),
      );
      times(8, (_, share) => {
        const [turn, far] = [share * TURN + roll(), (45 + 26 * roll()) * rush(time)];
        posed(ink, { x: far * cos(turn), y: far * sin(turn), turn: turn + 5 * time }, () => petal(ink, tone));
      });
    },
  },
  pillar: {
    box: [-80, -290, 80, 34],
    seconds: 1.8,
    paint(ink, instant) {
      const { time, tone } = instant;
      ink.globalAlpha = rush(time, 0, 0.2) * fading(time, 0.55);
      posed(ink, { flat: GROUND }, () => shining(ink, disc(0, 0, 50 + 16 * time), tone, 5));
      for (const [half, colour] of [
        [54, tone.base],
        [36, tone.light],
        [14, WHITE],
      ] as const) {
        const shaft = new Path2D(`M${-half} 0Q0 ${half * 0.7} ${half} 0L${half * 0.8} -280H${-half * 0.8}z`);
        fill(ink, shaft, wash(ink, [0, 0, 0, -280], clear(colour, 0.45), clear(colour, 0.3), clear(colour, 0)));
      }
      motes(ink, instant, 14, [58, 220]);
    },
  },
  dragon: {
    box: [-135, -330, 135, 40],
    seconds: 1.6,
    paint(ink, { time, tone }) {
      const at = (way: number) => ({ x: 72 * sin(way * 9.5), y: -260 * way + 20 * cos(way * 9.5) });
      const head = 0.25 + 0.75 * rush(time, 0, 0.9);
      ink.globalAlpha = fading(time, 0.7);
      times(46, (_, share) => {
        // The body runs from a tenth of the head's way to just short of the head, so it grows
        // longer as the head climbs. Painting from the tail lets the thicker parts cover the
        // thinner.
        const { x, y } = at(head * (0.1 + 0.9 * share));
        const radius = 4 + 13 * share;
        fill(ink, disc(x, y, radius), glow(ink, [x, y - radius / 2, radius * 1.6], WHITE, tone.base, tone.dark));
      });
      posed(ink, at(head), () => {
        halo(ink, 58, tone);
        emblem(ink, 'dragon-head', 84, tone);
      });
    },
  },
  staff: {
    box: [-60, -230, 230, 70],
    seconds: 0.8,
    paint(ink, { time, tone }) {
      const turn = -1.65 + 1.75 * phase(time, 0, 0.45) ** 2;
      const swept = new Path2D('M0 0');
      // The swath trails by at most 1 radian and does not reach back past the staff's first angle.
      // The path begins at the origin, so the arc closes into a sector.
      swept.arc(0, 0, 205, Math.max(-1.65, turn - 1), turn);
      ink.globalAlpha = fading(time, 0.55);
      fill(ink, swept, glow(ink, [0, 0, 205], clear(tone.base, 0), clear(tone.base, 0.25), clear(tone.light, 0.8)));
      posed(ink, { turn }, () => {
        shining(ink, new Path2D('M10 0H205'), tone, 9);
        part(ink, 'M168-11h42v22h-42z', tone, 2);
      });
    },
  },
  gather: {
    box: [-90, -90, 90, 90],
    seconds: 0.8,
    paint(ink, instant) {
      const { time, tone } = instant;
      posed(ink, { alpha: 1.5 * sin(time * PI) }, () => {
        shining(ink, disc(0, 0, 8 + 70 * (1 - time)), tone, 2);
        halo(ink, 14 + 30 * time, tone);
        // Time run backwards draws the sparks inwards. It starts from 0.6 and not from 1, where
        // `sparks` would have faded them almost to nothing.
        sparks(ink, { ...instant, time: 0.6 * (1 - time) }, 9, 86);
      });
    },
  },
  rise: arrows(1),
  sink: arrows(-1),
} satisfies Record<string, Look>;
