import { inField } from './brushes';
import type { Actor, Limb } from './figure';
import { lightFigure } from './floats';
import { MATERIALS, type Material } from './materials';
import { FLOAT_MOTIONS, type Motion } from './motions';
import { shapeOf } from './shapes';

const rest = FLOAT_MOTIONS.stand!;

/** What a thing does while nothing else is asked of it. */
const HABITS = {
  float: rest,
  spin: { seconds: 6, tracks: { ...rest.tracks, body: { turn: [0, -120, -240, -360], steady: true } } },
  pulse: { seconds: 1.4, tracks: { body: { grow: [1, 1.1, 1] }, light: { grow: [0.8, 1.3, 0.8] } } },
  strike: {
    seconds: 0.8,
    tracks: {
      body: { turn: [0, 35, 50, -55, -45, 0], x: [0, -20, -30, 30, 26, 0], y: [0, 30, 44, -24, -16, 0] },
      light: { grow: [0.5, 0.5, 0.5, 1.5, 1.7, 0.5], fade: [0, 0, 0, 1, 0.5, 0] },
    },
  },
} satisfies Record<string, Motion>;

export interface PropLook {
  /** Width and height; 160 if left out. */
  size?: number;
  /** It floats, unless another habit is named. */
  habit?: keyof typeof HABITS;
  /** Further names under which the client asks for the habit. */
  actions?: readonly string[];
}

/** A skeleton of one thing before a turning light, round the origin. */
export function prop(shape: string, material: Material, look: PropLook = {}): Actor {
  const { size = 160, habit = 'float', actions = [] } = look;
  const tone = MATERIALS[material];
  const half = Math.ceil(size / 2);
  const thing: Limb = {
    joint: 'body',
    box: [-half, -half, half, half],
    paint: ink => {
      ink.translate(-half, -half);
      inField(ink, size, size, () => shapeOf(shape)(ink, tone));
    },
  };
  const habits = Object.fromEntries(['stand', ...actions].map(action => [action, HABITS[habit]]));
  return {
    figure: lightFigure(tone, Math.ceil(size * 0.62), thing),
    motions: { ...FLOAT_MOTIONS, ...habits },
  };
}
