/** How far one joint strays from its rest over an animation, in even steps: degrees, pixels, factors. */
export interface Track {
  /** Turns to the left are positive. */
  turn?: number[];
  x?: number[];
  /** Up is positive. */
  y?: number[];
  grow?: number[];
  /** Opacity. */
  fade?: number[];
  /** At one speed, where others ease in and out of each step. */
  steady?: boolean;
}

export interface Motion {
  seconds: number;
  tracks: Record<string, Track>;
}

export type Motions = Record<string, Motion>;

/** The client asks for one motion under several names. */
export function named(motions: Motions, aliases: Record<string, string>): Motions {
  return {
    ...motions,
    ...Object.fromEntries(Object.entries(aliases).map(([name, motion]) => [name, motions[motion]!])),
  };
}

const ALIASES = {
  stand2: 'stand',
  stand3: 'stand',
  attack_stand: 'stand',
  attack_hold: 'stand',
  ride_stand: 'stand',
  walk: 'run',
  fly_run: 'run',
  ride_walk: 'run',
  ride_run: 'run',
  attack1: 'attack',
  attack2: 'attack',
  attack3: 'attack',
  attack1_pre: 'attack',
  attack1_rec: 'hit',
  hit_off: 'hit',
  entrance: 'hit',
};

export const HUMAN_MOTIONS = named(
  {
    stand: {
      seconds: 2,
      tracks: {
        chest: { y: [0, -3, 0], turn: [0, 0.6, 0] },
        head: { turn: [0, -1, 0] },
        hair: { turn: [0, 2, 0] },
        skirt: { turn: [0, 0.8, 0] },
        nearArm: { turn: [0, -3, 0] },
        farArm: { turn: [0, 3, 0] },
        weapon: { turn: [0, 4, 0] },
      },
    },
    run: {
      seconds: 0.64,
      tracks: {
        hip: { y: [0, 12, 0, 12, 0], turn: [-7, -7, -7, -7, -7] },
        head: { turn: [5, 3, 5, 3, 5] },
        hair: { turn: [-16, -22, -16, -22, -16] },
        skirt: { turn: [-6, -10, -6, -10, -6] },
        nearArm: { turn: [26, 0, -30, 0, 26] },
        farArm: { turn: [-30, 0, 26, 0, -30] },
        nearLeg: { turn: [-30, 0, 32, 0, -30] },
        farLeg: { turn: [32, 0, -30, 0, 32] },
      },
    },
    attack: {
      seconds: 0.6,
      tracks: {
        hip: { x: [0, -12, 34, 30, 0], turn: [0, 8, -12, -8, 0] },
        head: { turn: [0, -4, 8, 5, 0] },
        hair: { turn: [0, 10, -18, -10, 0] },
        nearArm: { turn: [0, 118, 52, 40, 0] },
        weapon: { turn: [0, 34, -34, -28, 0] },
        farArm: { turn: [0, -26, 30, 20, 0] },
        nearLeg: { turn: [0, -10, -24, -16, 0] },
        farLeg: { turn: [0, 8, 26, 18, 0] },
      },
    },
    hit: {
      seconds: 0.4,
      tracks: {
        hip: { x: [0, -22, -10, 0], turn: [0, 13, 6, 0] },
        head: { turn: [0, 12, 5, 0] },
        nearArm: { turn: [0, 34, 14, 0] },
        farArm: { turn: [0, 26, 10, 0] },
      },
    },
    die: {
      seconds: 1,
      tracks: {
        root: { turn: [0, 16, 62, 88, 86], y: [0, 6, 20, 28, 26], x: [0, -8, 40, 90, 90] },
        head: { turn: [0, 10, 4, -6, -6] },
        nearArm: { turn: [0, 40, 70, 30, 26] },
        farArm: { turn: [0, 30, 60, 24, 20] },
      },
    },
  },
  ALIASES,
);

export const BEAST_MOTIONS = named(
  {
    stand: {
      seconds: 2,
      tracks: { hip: { y: [0, -4, 0] }, head: { turn: [0, 3, 0], y: [0, -2, 0] }, tail: { turn: [0, 12, 0] } },
    },
    run: {
      seconds: 0.56,
      tracks: {
        hip: { y: [0, 18, 4, 18, 0], turn: [4, -3, -5, 2, 4] },
        head: { turn: [-4, 4, 6, 0, -4] },
        tail: { turn: [10, -12, -18, -4, 10] },
        nearArm: { turn: [34, 6, -34, -6, 34] },
        farArm: { turn: [20, -12, -26, 12, 20] },
        nearLeg: { turn: [-32, -4, 34, 6, -32] },
        farLeg: { turn: [-18, 12, 26, -10, -18] },
      },
    },
    attack: {
      seconds: 0.6,
      tracks: {
        hip: { x: [0, -26, 48, 30, 0], y: [0, -6, 26, 4, 0], turn: [0, 10, 4, -8, 0] },
        head: { turn: [0, 20, -22, -10, 0], x: [0, -6, 18, 8, 0] },
        nearArm: { turn: [0, 12, 58, 10, 0] },
        farArm: { turn: [0, 6, 40, 6, 0] },
        tail: { turn: [0, -20, 16, 8, 0] },
      },
    },
    hit: { seconds: 0.4, tracks: { hip: { x: [0, -26, -10, 0], turn: [0, 9, 4, 0] }, head: { turn: [0, 22, 8, 0] } } },
    die: {
      seconds: 1,
      tracks: {
        hip: { y: [0, 12, -44, -60, -58], turn: [0, 8, 3, 0, 0] },
        head: { turn: [0, 26, -8, -28, -26] },
        tail: { turn: [0, 20, 10, 34, 34] },
        nearArm: { turn: [0, 10, 66, 84, 84] },
        farArm: { turn: [0, 10, 58, 76, 76] },
        nearLeg: { turn: [0, -10, -66, -84, -84] },
        farLeg: { turn: [0, -10, -58, -76, -76] },
      },
    },
  },
  ALIASES,
);

/** For what floats: mounts of cloud, treasures, lights. */
export const FLOAT_MOTIONS = named(
  {
    stand: {
      seconds: 2.4,
      tracks: {
        body: { y: [0, 8, 0], turn: [0, 1.5, 0] },
        light: { turn: [0, -120, -240, -360], grow: [1, 1.08, 0.96, 1], steady: true },
      },
    },
    run: {
      seconds: 0.8,
      tracks: { body: { y: [0, 5, 0], turn: [-4, -6, -4] }, light: { turn: [0, -180, -360], grow: [1, 1.15, 1] } },
    },
    attack: {
      seconds: 0.6,
      tracks: { body: { x: [0, -14, 60, 0], turn: [0, 20, -30, 0] }, light: { grow: [1, 1.4, 1.8, 1] } },
    },
    hit: { seconds: 0.4, tracks: { body: { x: [0, -14, 0] } } },
    die: {
      seconds: 1,
      tracks: { body: { y: [0, -20, -30], grow: [1, 0.6, 0.01] }, light: { grow: [1, 1.6, 0.01] } },
    },
  },
  ALIASES,
);
