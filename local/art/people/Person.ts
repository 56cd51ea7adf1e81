/*
 * Describes how a person looks and fills in what a caller leaves open. `personOf` draws the basic
 * traits from one seed and lets chosen ones replace them, and the painters read the finished
 * record. `skinOf` turns the optional skin material into a tone.
 */
import { byLot } from '../brushes';
import { MATERIALS, type Material } from '../materials';
import { SKIN, type Tone } from '../palette';

/**
 * `satisfies` checks the tones yet keeps the literal keys, from which `Person.hair` takes its
 * type. Red is in no lot below, so it has to be chosen.
 */
export const HAIR = {
  black: { light: '#66738a', base: '#2d3445', dark: '#171b28', line: '#090b12' },
  brown: { light: '#b58560', base: '#69422f', dark: '#3a2019', line: '#170c09' },
  white: { light: '#ffffff', base: '#e4ebf3', dark: '#9eabc2', line: '#3d465c' },
  blue: { light: '#7fa9d6', base: '#31507f', dark: '#1b2b50', line: '#0b1226' },
  red: { light: '#ffb06b', base: '#d1502c', dark: '#862419', line: '#380c09' },
  violet: { light: '#a98fd0', base: '#56407e', dark: '#2f214d', line: '#130c24' },
} satisfies Record<string, Tone>;

/** How somebody looks. All but the sex may be left out, and is then drawn by lot. */
export interface Person {
  woman: boolean;
  garb: 'tunic' | 'robe' | 'armour';
  cloth: Material;
  trim: Material;
  weapon: 'sword' | 'sabre' | 'staff' | 'spear' | 'sceptre' | 'fan' | 'bow' | 'lute' | 'hammer';
  hair: keyof typeof HAIR;
  hairdo: 'ponytail' | 'topknot' | 'loose' | 'wild' | 'buns';
  headgear?: 'antlers' | 'plumes' | 'hat' | 'helmet' | 'ears' | 'horns' | 'flower';
  face?: 'beard' | 'mask' | 'skull';
  /**
   * Left out, it means SKIN. Any material here also brings flame eyes and fangs in the head
   * painter.
   */
  skin?: Material;
  /** What is seen behind them. */
  back?: 'cape' | 'halo' | 'tails';
}

/**
 * Shifting the seed by different amounts gives the traits different bits to draw from. Names
 * listed twice fill more places: tunic and robe two of five each, armour one. `chosen` is spread
 * last and so wins over the lot; headgear, face, skin and back have no lot and stay unset unless
 * chosen.
 */
export function personOf(seed: number, { woman, ...chosen }: Partial<Person> & { woman: boolean }): Person {
  const cloths = ['indigo', 'jade', 'cinnabar', 'silver', 'amethyst', 'water', 'ink', 'blossom', 'amber'] as const;
  return {
    woman,
    garb: byLot(['tunic', 'robe', 'armour', 'robe', 'tunic'], seed),
    cloth: byLot(cloths, seed >>> 3),
    trim: byLot(['gold', 'paper', 'blood', 'frost'], seed >>> 7),
    weapon: byLot(woman ? ['sword', 'fan', 'bow', 'lute', 'sceptre'] : ['sword', 'sabre', 'spear', 'fan'], seed >>> 10),
    hair: byLot(['black', 'brown', 'black', 'white', 'blue', 'violet'], seed >>> 14),
    hairdo: byLot(woman ? ['ponytail', 'buns', 'loose'] : ['ponytail', 'topknot', 'wild'], seed >>> 18),
    ...chosen,
  };
}

export const skinOf = ({ skin }: Person): Tone => (skin ? MATERIALS[skin] : SKIN);
