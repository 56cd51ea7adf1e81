import { dice } from '#local/art/brushes';
import type { Actor, Bounds } from '#local/art/figure';
import type { Movie } from '#local/art/movies';
import type { Tone } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import { SceneConst } from '#tables/SceneConst';

export interface Instant {
  /** From 0 to 1. */
  time: number;
  tone: Tone;
  /** The same row of numbers at every instant. */
  roll: () => number;
}

/** A picture of an effect, painted round its origin in pixels of a fight. What has a direction points right. */
export interface Look {
  box: Bounds;
  /** At rate 1. On an actor it plays as fast as the actor does. */
  seconds: number;
  loops?: boolean;
  /** Its controller sets its scale, so it is made in the size in which it is painted. */
  isFitted?: boolean;
  paint(ink: Ink, instant: Instant): void;
}

const FRAMES = { once: 10, loop: 6 };
const SEED = 17;
/** How strongly two frames show halfway between them. */
const BLEND = 0.7;
/** Degrees by which the sheet of each direction is turned. The others are these, mirrored. */
const SHEET_ANGLES = [-90, -30, 0, 30, 90];

const framesOf = ({ loops }: Look) => (loops ? FRAMES.loop : FRAMES.once);

function paintAt(ink: Ink, look: Look, tone: Tone, time: number): void {
  look.paint(ink, { time: look.loops ? time : time + 0.5 / FRAMES.once, tone, roll: dice(SEED) });
}

/** The opacity of one frame at each half step. */
function fadeOf(frame: number, look: Look): number[] {
  const steps = 2 * framesOf(look);
  return Array.from({ length: steps + 1 }, (_, step) => {
    const apart = Math.abs(step - 2 * frame);
    return [1, BLEND][look.loops ? Math.min(apart, steps - apart) : apart] ?? 0;
  });
}

/** A skeleton whose limbs are the frames, which fade into each other. */
export function asSkeleton(look: Look, tone: Tone): Actor {
  const names = Array.from({ length: framesOf(look) }, (_, frame) => `frame${frame}`);
  const size = look.isFitted ? 1 : 1 / SceneConst.fightScale;
  const tracks = names.map((name, frame) => [name, { fade: fadeOf(frame, look), grow: [size, size], steady: true }]);
  return {
    figure: {
      joints: [{ name: 'root', x: 0, y: 0 }, ...names.map(name => ({ name, parent: 'root', x: 0, y: 0 }))],
      limbs: names.map((joint, frame) => {
        return { joint, box: look.box, paint: ink => paintAt(ink, look, tone, frame / names.length) };
      }),
    },
    motions: { play: { seconds: look.seconds, tracks: Object.fromEntries(tracks) } },
  };
}

/** The sprite sheet of one direction. */
export function asSheet(look: Look, tone: Tone, direction: number): Movie {
  const reach = Math.ceil(1.2 * Math.max(...look.box.map(Math.abs)));
  return {
    size: [2 * reach, 2 * reach],
    frames: framesOf(look),
    effect(ink, { time }) {
      ink.translate(reach, reach);
      ink.rotate(((SHEET_ANGLES[direction] ?? 0) * Math.PI) / 180);
      paintAt(ink, look, tone, time);
    },
  };
}
