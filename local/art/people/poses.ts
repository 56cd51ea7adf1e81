/*
 * Turns a weapon and a sex into named plays that yield joint turns and shifts for any share of
 * their time. Key poses are written as changes to a guard stance; `playsOf` merges them and blends
 * between them, while standing and running are computed from waves. Each resulting pose goes
 * through `momentOf`, which solves the legs from the foot positions and adds the trailing of hair
 * and silk. Poses state where the feet are rather than how the legs bend, so the hips can move
 * while the feet stay planted.
 */
import { between, flowing, type Moment, type Play, reach, wave } from '../Rig';
import type { Person } from './Person';

/**
 * Two leg bones and the ankle make 122, just 2 more than the hip height, so a planted foot can't
 * be far from a hip that isn't lowered.
 */
export const BONE = { leg: 53, ankle: 16, hip: 120, stride: 9 };

/**
 * A fighter on guard, facing right. Turns are degrees against the ground: arms hang at 0 and point ahead at 90;
 * body and weapon stand upright at 0 and tip ahead below it. The near arm holds the weapon.
 */
const GUARD = {
  x: 0,
  y: -11,
  tilt: 0,
  lean: -5,
  nod: -1,
  nearArm: -32,
  nearForearm: 48,
  farArm: 52,
  farForearm: 128,
  weapon: -68,
  nearFoot: -40,
  nearLift: 0,
  farFoot: 38,
  farLift: 0,
  /** How far hair and silk stream behind. */
  wind: 16,
  sweep: 0,
  charm: 0,
  wince: 0,
};

type Pose = typeof GUARD;
/**
 * A change is measured against the guard, not against the key before it: a field left out goes
 * back to its guard value.
 */
type Keys = [share: number, change: Partial<Pose>][];

const arms = (nearArm: number, nearForearm: number, farArm: number, farForearm: number, weapon: number) => {
  return { nearArm, nearForearm, farArm, farForearm, weapon };
};

/**
 * Fields not named here keep the value of the general guard.
 */
const GUARDS: Partial<Record<Person['weapon'], Partial<Pose>>> = {
  sword: arms(-42, 8, 56, 138, -112),
  sabre: arms(-36, 20, 40, 110, -104),
  hammer: arms(-50, -150, 36, 100, 28),
  staff: { ...arms(-48, -20, 62, 112, 32), y: -17, nearFoot: -48, farFoot: 46 },
  spear: { ...arms(-30, 44, 24, 70, -70), y: -16, nearFoot: -46, farFoot: 44 },
  sceptre: { ...arms(-34, -84, 40, 118, 6), y: -4, lean: 0, nearFoot: -22, farFoot: 22 },
  fan: { ...arms(-40, -120, 46, 100, 36), y: -5, lean: 1, nearFoot: -24, farFoot: 24 },
  lute: { ...arms(-14, 52, 30, 140, -42), y: -4, lean: 1, nearFoot: -20, farFoot: 20 },
  bow: arms(10, 62, 30, 70, -34),
};

/**
 * Shared bases for the keys below. They are spread first, so whatever follows in a key replaces
 * their fields.
 */
const LUNGE = { x: 44, y: -28, lean: -22, nod: -6, nearFoot: -40, farFoot: 92, wind: 62 };
const COIL = { x: -18, y: -16, lean: 10, nod: 4, wind: -4 };

const SLASH: Keys = [
  [0.31, { ...COIL, ...arms(-96, -128, 70, 90, 40) }],
  [0.37, { ...COIL, ...arms(-108, -142, 60, 90, 30) }],
  [0.5, { ...LUNGE, ...arms(-280, -285, -40, -10, -108), sweep: 1 }],
  [0.69, { ...LUNGE, ...arms(-310, -315, -50, -20, -138), wind: 40 }],
];

const THRUST: Keys = [
  [0.33, { ...COIL, ...arms(-75, 40, 80, 95, -86) }],
  [0.5, { ...LUNGE, x: 58, ...arms(88, 92, -60, -50, -90) }],
  [0.72, { ...LUNGE, x: 54, ...arms(84, 88, -55, -40, -92), wind: 40 }],
];

/**
 * A positive `y` raises the hips. At 0.42 they are 70 up with the feet lifted 96 and 120, so the
 * legs are tucked.
 */
const LEAP: Keys = [
  [0.14, { y: -36, lean: -16, ...arms(-50, -40, 10, 50, -40) }],
  [
    0.42,
    {
      x: 20,
      y: 70,
      lean: 12,
      nearFoot: -20,
      nearLift: 96,
      farFoot: 56,
      farLift: 120,
      ...arms(-112, -146, 110, 140, 36),
    },
  ],
  [0.58, { ...LUNGE, y: -44, lean: -32, ...arms(-295, -300, -60, -40, -112), sweep: 1, wind: 85 }],
  [0.78, { ...LUNGE, y: -42, lean: -28, ...arms(-305, -310, -55, -30, -116), wind: 30 }],
];

const HURL: Keys = [
  [0.33, { ...COIL, ...arms(-90, -140, 10, 150, 30), charm: 0.6 }],
  [0.5, { ...LUNGE, x: 26, y: -18, lean: -14, farFoot: 64, ...arms(-60, -70, 92, 100, 24), charm: 1 }],
  [0.75, { ...LUNGE, x: 22, y: -16, lean: -10, farFoot: 64, ...arms(-50, -70, 88, 98, 16), charm: 0.5 }],
];

const SHOOT: Keys = [
  [0.25, { lean: 0, ...arms(84, 92, 70, 110, 0) }],
  [0.45, { ...COIL, ...arms(90, 94, -50, 100, 2), charm: 1 }],
  [0.56, { ...COIL, x: -26, ...arms(94, 102, -70, -30, 10), wind: 50 }],
];

const RISEN = { y: 20, lean: 5, nod: 6, nearFoot: -14, nearLift: 24, farFoot: 12, farLift: 50, wind: 70, charm: 1 };
const CAST: Keys = [
  [0.2, { y: -22, lean: -10, nod: -10, ...arms(-10, 70, 20, 150, -10), charm: 0.4 }],
  [0.45, { ...RISEN, ...arms(-115, -150, 105, 135, 8) }],
  [0.75, { ...RISEN, y: 26, ...arms(-120, -158, 100, 125, 4) }],
];

const REEL = { x: -24, y: -14, lean: 20, nod: 26, farLift: 12, farFoot: 30, wind: -28, wince: 1 };
const FLINCH: Keys = [
  [0.19, { ...REEL, farArm: 85, farForearm: 120 }],
  [0.5, { ...REEL, lean: 12, nod: 10, farLift: 0 }],
];

/**
 * Body, chest and head need nearly the same turn to lie flat, because turns are against the ground
 * and not against the parent joint.
 */
const LYING = { x: -34, y: -92, tilt: 84, lean: 84, nod: 76, nearFoot: 62, farFoot: 50, wind: -75, wince: 1 };
/**
 * The last key sits at 1, so nothing leads back to the guard and the body stays down.
 */
const FALL: Keys = [
  [0.15, { ...REEL, ...arms(30, 70, 100, 130, -50) }],
  [0.4, { ...LYING, y: -14, tilt: 50, lean: 56, nod: 66, nearLift: 44, farLift: 76, ...arms(110, 130, 140, 170, -40) }],
  [0.62, { ...LYING, nearLift: 30, farLift: 40, ...arms(96, 110, 120, 140, -80) }],
  [0.75, { ...LYING, y: -84, lean: 78, nod: 66, ...arms(80, 96, 100, 110, -88) }],
  [1, { ...LYING, ...arms(66, 88, 88, 92, -94) }],
];

const SEATED = { x: -6, y: 0, nearFoot: 14, nearLift: 30, farFoot: 34, farLift: 44 };

/**
 * Finds the turns that put the foot where the pose wants it. On guard the near foot is at -40 and
 * its hip joint at -9, so it lies 31 behind and 120 - 11 - 16 = 93 below. That is a distance of 98
 * against 106 of bone, and the knee bends.
 */
function legOf(side: 'near' | 'far', pose: Pose): Moment {
  const lift = pose[`${side}Lift`];
  const ahead = pose[`${side}Foot`] - pose.x - (side === 'near' ? -BONE.stride : BONE.stride);
  const [thigh, shin] = reach(BONE.leg, ahead, BONE.hip + pose.y - BONE.ankle - lift);
  return {
    [`${side}Thigh`]: { turn: thigh },
    [`${side}Shin`]: { turn: shin },
    [`${side}Foot`]: { turn: Math.max(pose.tilt * 0.7, 0) + Math.min(1, lift / 24) * (Math.min(shin, 0) - 14) },
    [`${side}Skirt`]: { turn: pose.tilt * 0.45 + thigh * (side === 'near' ? 0.5 : 0.42) - pose.wind * 0.24 },
  };
}

/** What hangs loose follows the body a little later, and flutters by itself. */
function momentOf(poseAt: (share: number) => Pose, share: number, flutters: number): Moment {
  const pose = poseAt(share);
  const { x, y, tilt, lean, nod, wind, sweep, charm, wince } = pose;
  // Link 0 feels the wind of 0.04 earlier, link 1 that of 0.08, and so on, held at the start of
  // the play. Flutter widens down the strand: 3, 6.5, 10 degrees. The minus sign makes positive
  // wind stream behind.
  const blown = (weight: number, phase: number) => (link: number) => {
    const late = poseAt(Math.max(0, share - 0.04 * (link + 1))).wind;
    return -late * weight * (1 + link * 0.16) + wave(share * flutters - link * 0.17 + phase) * (3 + link * 3.5);
  };
  const turns = ['nearArm', 'nearForearm', 'farArm', 'farForearm', 'weapon'] as const;
  return {
    ...Object.fromEntries(turns.map(joint => [joint, { turn: pose[joint] }])),
    hip: { x, y, turn: tilt },
    chest: { turn: lean },
    head: { turn: nod },
    ...legOf('near', pose),
    ...legOf('far', pose),
    apron: { turn: tilt + 6 - wind * 0.25 + wave(share * flutters) * 2 },
    nearDrape: { turn: blown(0.7, 0.2)(0) },
    farDrape: { turn: blown(0.6, 0.5)(0) },
    ...flowing('hair', blown(0.95, 0)),
    ...flowing('sash', link => blown(1, 0.3)(link) - 18),
    ...flowing('cape', link => blown(0.85, 0.6)(link) * 0.9 - 4),
    ...flowing('plume', link => nod - 166 + link * 30 - blown(0.3, 0.1)(link)),
    tails: { turn: tilt + wave(share * flutters) * 5 },
    halo: { turn: wave(share) * 6 },
    sweep: { turn: 0, fade: sweep },
    charm: { fade: charm, grow: 0.4 + charm * 0.8 },
    wince: { fade: wince },
  };
}

/**
 * The far arm swings with the near foot, and the feet move opposite ways. Cutting the wave off at
 * 0 keeps a foot on the ground for part of its cycle, with the far lift half a cycle apart. The
 * doubled share makes the body bob once for each step.
 */
function stride(guard: Pose, share: number): Pose {
  const swing = wave(share);
  const lifted = (phase: number) => Math.max(0, wave(share + phase + 0.33)) * 46;
  return {
    ...guard,
    ...arms(-58 - swing * 10, -38 - swing * 10, 10 + swing * 52, 92 + swing * 46, 74 - swing * 5),
    y: -9 + wave(share * 2 - 0.2) * 7,
    lean: -20,
    nod: -7,
    nearFoot: -8 + swing * 56,
    nearLift: lifted(0),
    farFoot: -swing * 56,
    farLift: lifted(0.5),
    wind: 60,
  };
}

function breathing(pose: Pose, share: number): Pose {
  // Arms and chest follow the breath 0.12 late, so the body doesn't move as one block.
  const [breath, late] = [wave(share), wave(share - 0.12)];
  const { y, lean, nearArm, farForearm, weapon } = pose;
  const sway = { nearArm: nearArm + late * 3, farForearm: farForearm + late * 4, weapon: weapon + late * 2.5 };
  return { ...pose, ...sway, y: y + breath * 3, lean: lean + late };
}

/**
 * Weapons not listed fall back to SLASH.
 */
const STRIKES: Partial<Record<Person['weapon'], Keys>> = { spear: THRUST, sceptre: HURL, lute: HURL, bow: SHOOT };

/** All that a person does. */
export function playsOf({ weapon, woman }: Person): Record<string, Play> {
  // Later spreads win: a woman with a sword keeps her narrower stance, but a staff sets its own
  // height and feet. For a man the spread of `false` adds nothing.
  const guard = { ...GUARD, ...(woman && { y: -6, nearFoot: -30, farFoot: 26 }), ...GUARDS[weapon] };
  const play = (seconds: number, poseAt: (share: number) => Pose, flutters = 1): Play => ({
    seconds,
    at: share => momentOf(poseAt, share, flutters),
  });
  const keyed = (keys: Keys, seat: Partial<Pose> = {}) => {
    // Needs at least one key. If the last one leaves `nearArm` out, as in FLINCH, it counts as 0
    // and the arm goes home the plain way.
    const [end, { nearArm = 0 }] = keys.at(-1)!;
    // An arm that has swung over the head comes to rest a whole turn from where it began.
    const home = nearArm < -270 ? { nearArm: guard.nearArm - 360, nearForearm: guard.nearForearm - 360 } : {};
    // Keys that stop before 1 get a closing return to the guard.
    const all: Keys = end < 1 ? [[0, {}], ...keys, [1, home]] : [[0, {}], ...keys];
    // `seat` is merged last, so a rider's hips and feet stay seated whatever the strike asks for.
    const poses = all.map(([share, change]): [number, Pose] => [share, { ...guard, ...change, ...seat }]);
    return (share: number) => between(poses, share);
  };
  const strike = STRIKES[weapon] ?? SLASH;
  // Those who hurl or shoot repeat their strike as the second attack and cast as the third,
  // instead of thrusting and leaping.
  const fromAfar = strike === HURL || strike === SHOOT;
  return {
    stand: play(1.8, share => breathing(guard, share)),
    run: play(0.6, share => stride(guard, share), 2),
    attack: play(0.6, keyed(strike)),
    attack2: play(0.6, keyed(fromAfar ? strike : THRUST)),
    attack3: play(0.8, keyed(fromAfar ? CAST : LEAP)),
    stand2: play(0.9, keyed(CAST), 2),
    hit: play(0.4, keyed(FLINCH)),
    die: play(0.9, keyed(FALL), 0),
    ride_stand: play(1.8, share => breathing({ ...guard, ...SEATED }, share)),
    ride_run: play(0.6, share => breathing({ ...guard, ...SEATED, lean: -14, wind: 60 }, share), 2),
    ride_attack: play(0.6, keyed(strike, SEATED)),
    ride_hit: play(0.4, keyed(FLINCH, SEATED)),
  };
}
