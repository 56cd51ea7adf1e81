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
  const all = { ...motions };
  for (const [name, motion] of Object.entries(aliases)) all[name] ??= all[motion]!;
  return all;
}

/** What stands in for an action that a figure has no motion of its own for. */
export const ALIASES = {
  stand2: 'stand',
  stand3: 'stand',
  attack_stand: 'stand',
  attack_hold: 'stand',
  walk: 'run',
  fly_run: 'run',
  attack1: 'attack',
  attack2: 'attack',
  attack3: 'attack',
  attack1_pre: 'stand2',
  attack1_rec: 'stand',
  hit_off: 'hit',
  entrance: 'stand2',
  ride_stand: 'stand',
  ride_attack_stand: 'ride_stand',
  ride_run: 'run',
  ride_walk: 'ride_run',
  ride_attack: 'ride_stand',
  ride_magic: 'ride_attack',
  ride_hit: 'hit',
  ride_die: 'die',
};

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
