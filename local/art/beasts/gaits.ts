/*
 * Works out how a beast moves: for a share of a play's time it gives the turn and place of the
 * joints that beastActor builds. playsOf makes each play from a function that yields a Pose,
 * either gallop or a list of keys blended by between. momentOf then translates the pose for the
 * beast's plan, and for walkers legs finds the bends that put the feet where the pose wants them.
 * In a pose y counts upwards, unlike in the painted paths.
 */
import { between, flowing, type Moment, type Play, reach, wave } from '../Rig';
import type { Beast } from './species';

/** A beast at rest. Feet are counted from where they stand; turns are degrees, and the nose goes up above 0. */
const REST = { x: 0, y: 0, rear: 0, nod: 0, jaw: 0, fore: 0, foreLift: 0, hind: 0, hindLift: 0, lash: 0, life: 1 };

type Pose = typeof REST;
/**
 * A key lists its differences from REST, not from the key before. POUNCE's last key names no jaw,
 * so the mouth is shut again by then.
 */
type Keys = [share: number, change: Partial<Pose>][];

const POUNCE: Keys = [
  [0.3, { x: -24, y: -16, rear: -7, nod: -4, lash: -20 }],
  [0.48, { x: 46, y: 26, rear: 17, nod: 14, jaw: 34, fore: 104, foreLift: 70, hind: 10, lash: 34 }],
  [0.64, { x: 62, y: -10, rear: -8, nod: -14, fore: 76, hind: 40, lash: 50 }],
];
const ROAR: Keys = [
  [0.2, { y: -14, nod: -14 }],
  [0.45, { x: -14, y: 22, rear: 27, nod: 32, jaw: 36, fore: 8, foreLift: 76, lash: 30 }],
  [0.72, { x: -12, y: 20, rear: 24, nod: 38, jaw: 40, fore: 12, foreLift: 64, lash: 20 }],
];
/**
 * Serves as the whole of `hit` and as the opening of `die`.
 */
const FLINCH: Keys = [[0.22, { x: -26, y: -6, rear: 9, nod: 28, jaw: 22, foreLift: 14, fore: -14, lash: -24 }]];

/** Where the legs hang on the trunk, and how long each of their two bones is. */
export function legsOf({ build: [long, deep, legs] }: Beast) {
  // The two bones together are 1.07 times the height they span, so a standing leg keeps a slight
  // bend. Legs of 108 give bones of 53.5, thus 107 for a height of 100.
  return { apart: long * 0.6, below: deep * 0.2, bone: (legs - 8) * 0.535 };
}

function legs(beast: Beast, pose: Pose, farPose: Pose): Moment {
  const { apart, bone } = legsOf(beast);
  const moment: Moment = {};
  for (const [side, feet, shift] of [
    ['near', pose, -7],
    ['far', farPose, 9],
  ] as const) {
    for (const [end, sign] of [
      ['fore', 1],
      ['hind', -1],
    ] as const) {
      // Height of the leg's top above the ankle, which stays 8 off the ground. Rearing lifts the
      // fore end and lowers the hind one: with legs of 108, `apart` 60 and a rear of 30 degrees,
      // they come to 130 and 70.
      const height = beast.build[2] - 8 + pose.y + sign * apart * Math.sin((pose.rear * Math.PI) / 180);
      // Taking away pose.x keeps the foot in place while the body moves over it. The sign makes
      // fore and hind legs bend opposite ways.
      const [upper, lower] = reach(bone, feet[end] + shift - pose.x, height - feet[`${end}Lift`], -sign);
      moment[`${side}-${end}`] = { turn: upper };
      moment[`${side}-${end}-shank`] = { turn: lower };
    }
  }
  return moment;
}

/** The turn of the tail's first link, and what each further one adds. */
const CARRIAGE = {
  brush: [-104, -17],
  whip: [-84, -34],
  flame: [-112, -24],
  heavy: [-76, -9],
  sting: [-140, -42],
  plumes: [-62, -14],
};

function momentOf(beast: Beast, poseAt: (share: number) => Pose, share: number, beats: number): Moment {
  const pose = poseAt(share);
  const { x, y, rear, nod, jaw, lash, life } = pose;
  const sway = (phase: number) => wave(share * beats + phase) * life;
  // A horse's head decides the tail's carriage whatever the tail is; a beast without a tail falls
  // back on `whip`, which then moves nothing.
  const [carried = 0, curl = 0] = beast.head === 'horse' ? [-58, 16] : CARRIAGE[beast.tail ?? 'whip'];
  const flies = beast.plan === 'flier';
  const flap = (phase: number) =>
    16 + wave(share * (flies ? 2 : 1) + phase) * life * (flies ? 36 : 7) + (1 - life) * 60;
  // As life falls to 0 the swaying stops and fixed turns take over: -76 for each tail link, 76 for
  // the near wing and 42 for the far one. The jaw takes the nod as well as its own opening, so nod
  // 14 and jaw 34 make -20.
  const common = {
    head: { turn: nod + sway(-0.15) * 2 },
    jaw: { turn: nod - jaw },
    nearWing: { turn: flap(0) },
    farWing: { turn: flap(0.04) - 34 },
    ...flowing(
      'tail',
      link => (carried + curl * link - lash) * life - (1 - life) * 76 + sway(-link * 0.16) * (5 + link * 4),
    ),
  };
  if (beast.plan === 'serpent') {
    // The throat is painted hanging, so 180 stands it up: at rest the links turn 166, 206 and 174
    // before any sway. The hip follows only 0.3 of x, and leaning covers the rest. With life at 0
    // the neck lies over at 96.
    const rise = (link: number) => [-14, 26, -6][link]! * life + 180 + rear - x * 0.55 - (1 - life) * 84;
    return { ...common, hip: { x: x * 0.3 }, ...flowing('neck', link => rise(link) + sway(-link * 0.2) * 5) };
  }
  if (flies) return { ...common, hip: { x, y: y - wave(share * 2) * 7 * life, turn: rear + 14 * life } };
  // Only a run has two beats, and there the far legs follow 0.12 behind the near ones. The share
  // can then fall below 0, which reaches gallop but no keyed play.
  return { ...common, hip: { x, y, turn: rear }, ...legs(beast, pose, beats > 1 ? poseAt(share - 0.12) : pose) };
}

function gallop(share: number, height: number): Pose {
  const step = height * 0.48;
  const lift = (phase: number) => Math.max(0, wave(share + phase + 0.25)) * height * 0.4;
  // Lift runs a quarter of a cycle ahead of the stride and is cut at 0, so a foot stays on the
  // ground for part of each stride.
  const feet = { fore: wave(share) * step, foreLift: lift(0), hind: wave(share + 0.45) * step, hindLift: lift(0.45) };
  return { ...REST, ...feet, y: wave(share + 0.1) * 6 - 5, rear: wave(share + 0.15) * 6, nod: -6, jaw: 8, lash: -14 };
}

/** All that a beast does. */
export function playsOf(beast: Beast): Record<string, Play> {
  const [, deep, height] = beast.build;
  const play = (seconds: number, poseAt: (share: number) => Pose, beats = 1): Play => ({
    seconds,
    at: share => momentOf(beast, poseAt, share, beats),
  });
  // Adds the resting pose at 0 and an ending at 1, which is rest again unless `last` is given.
  // `die` gives it, so that the beast stays down.
  const keyed = (keys: Keys, last: Partial<Pose> = {}) => {
    const all: Keys = [[0, {}], ...keys, [1, last]];
    const poses = all.map(([share, change]): [number, Pose] => [share, { ...REST, ...change }]);
    return (share: number) => between(poses, share);
  };
  // Brings the hip to 0.9 of the depth above the ground. With depth 50 and legs of 108, y is -73
  // and the hip drops from 118 to 45, while the feet slide out by 97.2 each way.
  const fallen = { y: deep * 0.7 - height, nod: -24, jaw: 14, fore: height * 0.9, hind: -height * 0.9, life: 0 };
  return {
    stand: play(1.6, share => ({ ...REST, y: wave(share) * 2.5 - 2, jaw: 3 + wave(share) * 3 })),
    run: play(0.56, share => gallop(share, height), 2),
    attack: play(0.6, keyed(POUNCE)),
    stand2: play(0.9, keyed(ROAR)),
    attack3: play(0.8, keyed(ROAR)),
    hit: play(0.4, keyed(FLINCH)),
    die: play(0.9, keyed([...FLINCH, [0.6, fallen], [0.75, { ...fallen, y: fallen.y + 7, nod: -12 }]], fallen)),
  };
}
