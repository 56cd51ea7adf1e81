/*
 * Holds the colours and the plant lists of each land as plain data. A drawing is handed one Look
 * and picks tones by their role, so the same drawing serves every land in other colours. The lists
 * hold names of stamps and not the drawings themselves, and the compiler rejects a name that is no
 * StampName.
 */
import type { Tone } from '#local/art/palette';
import type { Terrain } from '../Land';
import type { StampName } from './stamps';

/**
 * Reads four colours in a fixed order, light, base, dark and line, parted by single spaces:
 * spring's grass gets #c3d97c as its light and #2c5a44 as its line. A missing colour becomes an
 * empty string without an error, and a doubled space moves the rest on by one place.
 */
const tone = (colours: string): Tone => {
  const [light = '', base = '', dark = '', line = ''] = colours.split(' ');
  return { light, base, dark, line };
};

/** The colours of a land, and what grows there. What a list names twice is twice as common. */
export interface Look {
  readonly grass: Tone;
  /**
   * Also colours the ropes of a walk, tints its boards and gives the reeds their heads.
   */
  readonly soil: Tone;
  /**
   * The line colour of this tone also draws the trigrams on a terrace.
   */
  readonly stone: Tone;
  readonly rock: Tone;
  /** From the foam to the depths. */
  readonly water: Tone;
  /**
   * Walks use it too, for boards, posts and the dark underside.
   */
  readonly bark: Tone;
  readonly leaf: Tone;
  readonly bloom: Tone;
  /**
   * Besides the pine, the canes of bamboo, the fern and the stems of lilies take this tone.
   */
  readonly needles: Tone;
  readonly roof: Tone;
  /**
   * A single colour and not a Tone: paper lamps take it as their light shade, while halos and the
   * window of the stone lantern use it directly.
   */
  readonly lamp: string;
  /** Lies in patches over all. */
  readonly haze: string;
  /** In the wilderness: groves of one kind each, and what is low enough for its edge. */
  readonly tall: readonly StampName[];
  /**
   * A name may stand in several lists, as lilies do in nether's low and shore.
   */
  readonly low: readonly StampName[];
  /** On the open ground, along the water, and on it. */
  readonly strewn: readonly StampName[];
  readonly shore: readonly StampName[];
  readonly afloat: readonly StampName[];
}

/**
 * The Record demands an entry for each look a Terrain can have, so a new one there will not
 * compile until its colours and lists are added here.
 */
export const LOOKS: Readonly<Record<Terrain['look'], Look>> = {
  spring: {
    grass: tone('#c3d97c #8fbc62 #5a9558 #2c5a44'),
    soil: tone('#ecd9a8 #d6ba86 #a98a5c #6b5236'),
    stone: tone('#f1ecdc #d3d0bf #a3a79c #626c68'),
    rock: tone('#dfe3d6 #a3b0a8 #667a7c #33464b'),
    water: tone('#e9fbf0 #8edccb #3fa9b4 #23748f'),
    bark: tone('#a9805e #75503a #4a3024 #2a1a14'),
    leaf: tone('#d0e67e #6fae55 #2f7048 #1a4232'),
    bloom: tone('#fff0f2 #f8aec2 #cf6690 #7c3458'),
    needles: tone('#8fcf96 #3a8a6c #1d5a52 #0f3434'),
    roof: tone('#7cc7b2 #2f8873 #195447 #0c3029'),
    lamp: '#ffd98a',
    haze: '#fff6c8',
    tall: ['pine', 'crag', 'leafTree', 'bloomTree', 'bloomTree', 'leafTree', 'pine'],
    low: ['bush', 'bush', 'bush', 'bloomBush', 'rock'],
    strewn: ['tuft', 'tuft', 'tuft', 'tuft', 'flowers', 'flowers', 'fallen', 'pebbles'],
    shore: ['reeds', 'reeds', 'stone', 'pebbles'],
    afloat: ['lotus', 'fallen'],
  },
  marsh: {
    grass: tone('#a6cf9a #6fab84 #437f70 #1f4a4a'),
    soil: tone('#d3cfae #b3ae8a #85846a #4c5040'),
    stone: tone('#e4ece6 #bfccc8 #8ea3a3 #52686c'),
    rock: tone('#cfe0dc #8fa8ab #566f7c #283c4a'),
    water: tone('#e2f7f0 #86cfc0 #3b9498 #1b5a70'),
    bark: tone('#a58c68 #6f5a40 #453728 #261e17'),
    leaf: tone('#d4ec9a #7dbb72 #35795c #19443c'),
    bloom: tone('#ffffff #f6c4dc #c982b4 #74406e'),
    needles: tone('#b9e59a #58a872 #256a58 #113c38'),
    roof: tone('#8db4c9 #44708c #26455d #142838'),
    lamp: '#ffe6a6',
    haze: '#eafcf8',
    tall: ['crag', 'pine', 'bamboo', 'bamboo', 'willow', 'crag', 'bloomTree'],
    low: ['bush', 'bush', 'bloomBush', 'fern', 'rock'],
    strewn: ['tuft', 'tuft', 'tuft', 'tuft', 'flowers', 'pebbles'],
    shore: ['reeds', 'reeds', 'reeds', 'stone'],
    afloat: ['lotus'],
  },
  embers: {
    grass: tone('#f3d488 #dcab62 #b27a4a #74432f'),
    soil: tone('#fbe6bc #ecc896 #c0905f #7c5234'),
    stone: tone('#fbead2 #e5c8aa #b8927e #77534c'),
    rock: tone('#f2b184 #c4705a #7f3f4c #41213a'),
    water: tone('#fff4e0 #a4d8d0 #5aa2b0 #356a8c'),
    bark: tone('#9a6a4c #68402e #42261e #251310'),
    leaf: tone('#fff0a0 #f4bc44 #c0762a #6c3a1c'),
    bloom: tone('#ffb56a #ea5f34 #a62c2c #591824'),
    needles: tone('#b4c47a #6c8c58 #3c5a48 #22322e'),
    roof: tone('#ffe39a #e0a444 #9c6226 #55300f'),
    lamp: '#ffcf7d',
    haze: '#ffc48c',
    tall: ['crag', 'leafTree', 'bloomTree', 'bloomTree', 'leafTree', 'crag'],
    low: ['bush', 'bloomBush', 'rock', 'rock'],
    strewn: ['tuft', 'tuft', 'tuft', 'fallen', 'fallen', 'pebbles'],
    shore: ['stone'],
    afloat: ['fallen'],
  },
  nether: {
    grass: tone('#7c7aa4 #585882 #3c3c66 #1c1a38'),
    soil: tone('#aaa2bc #8a82a2 #615a80 #352f50'),
    stone: tone('#b9b8d2 #9191b2 #67688e #353556'),
    rock: tone('#9a9cc4 #5f6190 #383862 #17152e'),
    water: tone('#d6fff0 #62e6c8 #1f9c9c #14506e'),
    bark: tone('#9488ac #5a4c72 #342a4a #16112a'),
    leaf: tone('#a48ce0 #6a52a8 #3a2c70 #1b1440'),
    bloom: tone('#ff9a8c #ee3448 #9c1638 #4e0c28'),
    needles: tone('#6fb2b8 #356c84 #1f3e5c #101c36'),
    roof: tone('#8478b4 #4c4280 #2c2552 #14102c'),
    lamp: '#7dffd8',
    haze: '#9c8cf0',
    tall: ['pine', 'crag', 'deadTree', 'leafTree', 'deadTree', 'crag', 'pine'],
    low: ['bush', 'rock', 'lilies', 'lilies', 'lilies', 'crystals'],
    strewn: ['tuft', 'tuft', 'tuft', 'pebbles', 'pebbles', 'fallen'],
    shore: ['lilies', 'lilies', 'lilies', 'stone'],
    afloat: ['riverLamp'],
  },
};
