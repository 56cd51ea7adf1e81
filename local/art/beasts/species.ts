/*
 * Describes beasts as plain data and keeps the table of ready-made ones. A `Beast` names its parts
 * and materials, and painters elsewhere turn those names into shapes. Callers may spread an entry
 * of `SPECIES` and override single fields, as the cast and the mounts do, so entries should be
 * treated as read-only.
 */
import type { Material } from '../materials';

/** How a beast is built. Lengths are in figure pixels. */
export interface Beast {
  plan: 'walker' | 'serpent' | 'flier';
  head: 'canine' | 'feline' | 'boar' | 'croc' | 'snake' | 'horse' | 'dragon' | 'toad' | 'bird' | 'pincers';
  hide: Material;
  /** Mane, tail, wings and spines. */
  accent: Material;
  /** Half the length and half the height of the trunk, and how high the shoulder joint stands. */
  build: [long: number, deep: number, legs: number];
  /**
   * `TAILS` is typed by these names, so a new one doesn't compile until it has a painter there.
   */
  tail?: 'brush' | 'whip' | 'flame' | 'heavy' | 'sting' | 'plumes';
  /**
   * `paintTrunk` itself draws only the spines and the shell.
   */
  back?: 'spines' | 'shell' | 'wings' | 'webs';
  coat?: 'stripes' | 'spots' | 'scales';
  crown?: 'mane' | 'horns' | 'antlers' | 'ears';
  /** Bosses are larger than 1. */
  size?: number;
}

/**
 * `more` is spread last, so whatever it sets wins over the arguments before it.
 */
const walker = (head: Beast['head'], hide: Material, accent: Material, build: Beast['build'], more: Partial<Beast>) =>
  ({ plan: 'walker', head, hide, accent, build, ...more }) satisfies Beast;

/**
 * `satisfies` checks each entry yet keeps the exact keys, from which `Species` is made. `castOf`
 * picks by position in this table, so adding, removing or moving an entry changes which beast an
 * id stands for.
 */
export const SPECIES = {
  fox: walker('canine', 'flame', 'cinnabar', [58, 30, 66], { tail: 'brush' }),
  wolf: walker('canine', 'steel', 'iron', [74, 38, 84], { tail: 'brush', crown: 'mane' }),
  hound: walker('canine', 'shadow', 'frost', [70, 32, 92], { tail: 'flame', back: 'spines' }),
  boar: walker('boar', 'wood', 'iron', [76, 54, 62], { tail: 'whip', back: 'spines' }),
  tiger: walker('feline', 'amber', 'paper', [90, 44, 88], { tail: 'whip', coat: 'stripes' }),
  lion: walker('feline', 'gold', 'flame', [84, 46, 88], { tail: 'flame', crown: 'mane' }),
  bear: walker('feline', 'iron', 'bone', [84, 68, 84], {}),
  toad: walker('toad', 'leaf', 'jade', [58, 48, 42], { coat: 'spots' }),
  turtle: walker('snake', 'jade', 'ink', [80, 36, 46], { tail: 'whip', back: 'shell' }),
  crocodile: walker('croc', 'bronze', 'jade', [88, 34, 44], { tail: 'heavy', back: 'spines', coat: 'scales' }),
  lizard: walker('snake', 'gold', 'cinnabar', [62, 24, 46], { tail: 'heavy', crown: 'mane', coat: 'spots' }),
  scorpion: walker('pincers', 'amethyst', 'gold', [64, 28, 48], { tail: 'sting', coat: 'stripes' }),
  horse: walker('horse', 'silver', 'frost', [82, 40, 116], { tail: 'brush' }),
  qilin: walker('dragon', 'ink', 'gold', [82, 42, 114], { tail: 'flame', crown: 'antlers', coat: 'scales' }),
  snake: { plan: 'serpent', head: 'snake', hide: 'water', accent: 'frost', build: [0, 20, 0] },
  dragon: {
    plan: 'serpent',
    head: 'dragon',
    hide: 'jade',
    accent: 'gold',
    build: [0, 25, 0],
    crown: 'antlers',
    back: 'spines',
  },
  firebird: {
    plan: 'flier',
    head: 'bird',
    hide: 'cinnabar',
    accent: 'flame',
    build: [46, 32, 120],
    tail: 'plumes',
    back: 'wings',
  },
  roc: {
    plan: 'flier',
    head: 'bird',
    hide: 'wood',
    accent: 'gold',
    build: [58, 40, 120],
    tail: 'brush',
    back: 'wings',
    crown: 'mane',
  },
  bat: {
    plan: 'flier',
    head: 'feline',
    hide: 'shadow',
    accent: 'blood',
    build: [30, 30, 130],
    back: 'webs',
    crown: 'ears',
  },
} satisfies Record<string, Beast>;

export type Species = keyof typeof SPECIES;

/** About how wide a beast is without its tail, and how high its head stands. */
export function sizeOfBeast({ plan, build: [long, deep, legs], size = 1 }: Beast) {
  // A serpent has no legs or trunk length to add up, so its height is fixed. A fox gives 66 + 30 +
  // 80 = 176 high and 2 * 58 + 140 = 256 wide.
  const height = plan === 'serpent' ? 270 : legs + deep + (plan === 'flier' ? 110 : 80);
  return { width: Math.round((2 * long + 140) * size), height: Math.round(height * size) };
}
