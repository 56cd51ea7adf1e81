/*
 * Keeps a table from material names to four-step tones, some taken whole from the palette and the
 * others built here. Two entries spread a palette tone and then replace two of its steps, so a
 * change to the palette still reaches the steps they keep. The table's keys give the type of valid
 * names, and a guard narrows a plain string to that type before it is used for a lookup.
 */
import { AMBER, CINNABAR, GOLD, INDIGO, INK, JADE, PAPER, SILVER, type Tone, WOOD } from './palette';

const tone = (light: string, base: string, dark: string, line: string): Tone => ({ light, base, dark, line });

/** What an emblem, a robe or a hide is made of. */
export const MATERIALS = {
  gold: GOLD,
  bronze: tone('#f0d39a', '#b5854a', '#5f6242', '#2b2a16'),
  silver: SILVER,
  steel: tone('#e8f3fa', '#93abbd', '#4a6178', '#1a2633'),
  iron: tone('#aab2bd', '#626b7a', '#353b49', '#12151d'),
  jade: { ...JADE, light: '#c8f5dc', base: '#4fb391' },
  stone: tone('#dedbd0', '#9b9a90', '#5d605c', '#272a29'),
  wood: WOOD,
  bone: tone('#fffcee', '#e6dabb', '#a8946a', '#453820'),
  paper: { ...PAPER, dark: '#cbb27c', line: '#57421f' },
  ink: INK,
  amber: AMBER,
  cinnabar: CINNABAR,
  indigo: INDIGO,
  leaf: tone('#e2f7a6', '#78bd4f', '#2f7440', '#12351f'),
  blossom: tone('#fff0f2', '#f59ab5', '#bd4a7a', '#531534'),
  amethyst: tone('#f1dcff', '#ae78e0', '#61389f', '#27124a'),
  flame: tone('#fff3a8', '#ff9a2e', '#d2321c', '#4d0f08'),
  frost: tone('#ffffff', '#a5e2f5', '#4c94cf', '#163a63'),
  water: tone('#c9f6ff', '#41aee0', '#1f56a8', '#0c2350'),
  thunder: tone('#ffffff', '#b9b4ff', '#5a4fe0', '#1b1555'),
  venom: tone('#f0ff9c', '#86c232', '#4b3f78', '#1c1433'),
  blood: tone('#ff9d8c', '#c9243a', '#6c0f2a', '#2b0512'),
  shadow: tone('#a892c9', '#54407a', '#2a1e45', '#0f0a1d'),
  light: tone('#ffffff', '#fff0b0', '#f0b84a', '#6b4410'),
} as const satisfies Record<string, Tone>;

export type Material = keyof typeof MATERIALS;

/**
 * Looks at the table's own keys alone, so 'toString' gives false, where the in operator would find
 * it on the prototype.
 */
export const isMaterial = (name: string): name is Material => Object.hasOwn(MATERIALS, name);
