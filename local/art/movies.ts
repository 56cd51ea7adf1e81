/*
 * Turns the address of an animation into packed frames. The path is matched against an ordered
 * table of patterns, unless the caller brings a movie, and the entry found names the effect, the
 * canvas size and the tone. Each frame is painted on a canvas of its own with a rising time, then
 * all go to the packer together. A seed from the path stays the same for all frames and supplies
 * the hue where no tone is set.
 */
import { createCanvas } from '@napi-rs/canvas';
import { seedOf } from './brushes';
import * as effects from './effects';
import { type Piece, pack } from './packing';
import { CINNABAR, GOLD, JADE, qualityTone, SILVER, type Tone, toneOf } from './palette';

export interface Movie {
  effect: effects.Effect;
  /**
   * Size of the canvas for each frame, which is also the full size that the packer records after
   * trimming.
   */
  size: [width: number, height: number];
  /** Left out, it follows from the address. */
  tone?: Tone;
  text?: string;
  /**
   * Also the divisor of the time, so more frames give finer steps over the same span, not a longer
   * span.
   */
  frames?: number;
}

const FRAMES = 10;

/** The lights round rare items, from the sixth quality on, each in the colour of its cell. */
const RARITIES = [1, 2, 3, 4].map((step): [RegExp, Movie] => [
  new RegExp(`/item/effb${step}$`),
  { effect: effects.chase, size: [112, 112], tone: qualityTone(5 + step) },
]);

/** The first line that fits an address draws it. */
const MOVIES: readonly [address: RegExp, movie: Movie][] = [
  [/\/redPoint$/, { effect: effects.pulse, size: [44, 44] }],
  [/\/clickEff/, { effect: effects.ripple, size: [130, 130], tone: JADE }],
  [/\/fighting$/, { effect: effects.clash, size: [190, 190], tone: JADE }],
  [/\/panSuccess0$/, { effect: effects.radiance, size: [640, 300], tone: GOLD, frames: 12 }],
  [/\/panSuccess1$/, { effect: effects.twinkle, size: [600, 170], tone: GOLD, frames: 12 }],
  [/success\/.*sb$/, { effect: effects.news, size: [380, 170], tone: SILVER, text: '失败', frames: 6 }],
  [/success\//, { effect: effects.news, size: [380, 170], tone: GOLD, text: '成功', frames: 6 }],
  [/\/title\//, { effect: effects.honour, size: [232, 74] }],
  [/^res\/smile\//, { effect: effects.face, size: [44, 44], frames: 8 }],
  [/\/btn\/(btn_1|btn_2|btnEnter)/, { effect: effects.shine, size: [182, 72], tone: GOLD }],
  [/\/btn\//, { effect: effects.shine, size: [150, 60], tone: GOLD }],
  [/\/btnEnter$/, { effect: effects.shine, size: [300, 96], tone: GOLD }],
  ...RARITIES,
  [/\/item\//, { effect: effects.chase, size: [116, 116] }],
  [
    /(equipFrame|roleEquipChangeTipEff|TianFuActiveEff|petCallSelect)$/,
    { effect: effects.chase, size: [124, 124], tone: GOLD },
  ],
  [/reamlKuangEff$/, { effect: effects.chase, size: [206, 270], tone: GOLD }],
  [/xiuWeiProcessEff$/, { effect: effects.shine, size: [556, 40], tone: JADE }],
  [/xiuWeiMinProgEff$/, { effect: effects.shine, size: [300, 30], tone: JADE }],
  [/angerFull$/, { effect: effects.shine, size: [104, 12], tone: GOLD }],
  [/(equipFire|Fire)$/, { effect: effects.flame, size: [170, 190], tone: CINNABAR }],
  [/equipPath$/, { effect: effects.comet, size: [170, 64], tone: GOLD }],
  [/LineEff$/, { effect: effects.stream, size: [109, 370], tone: GOLD }],
  [
    /(Bao|bao|getEff|PointEff|digMine|Trigger|Together|drop\w*)$/i,
    { effect: effects.burst, size: [200, 200], tone: GOLD },
  ],
  [
    /(Up\w*|upgrade\d?|GetEff\d?|HeartFullEff|Complete|Light|Exit)$/i,
    { effect: effects.ascent, size: [240, 300], tone: GOLD, frames: 8 },
  ],
  [/^res\/atlas\/eff\//, { effect: effects.slash, size: [260, 260] }],
  [/./, { effect: effects.swirl, size: [170, 170] }],
];

/** The frames of an effect, packed, and how long each of them shows. */
export function filmOf(address: string, own?: Movie) {
  // Without its extension the path can meet patterns that end in $: 'a/redPoint.png' becomes
  // 'a/redPoint'.
  const path = address.replace(/\.\w+$/, '');
  // The last pattern fits any single character, so a path that is not empty finds an entry. Narrow
  // patterns must stay above broad ones: '/item/effb1' has to meet its rarity before '/item/'.
  const movie = own ?? MOVIES.find(([pattern]) => pattern.test(path))![1];
  const { effect, size, text = '', frames = FRAMES } = movie;
  // A final underscore and digit are dropped, so 'glow_1' and 'glow_2' share a seed and with it a
  // hue. 'glow_12' keeps its ending, as only one digit is matched.
  const seed = seedOf(path.replace(/_\d$/, ''));
  const [width, height] = size;
  const pieces = Array.from({ length: frames }, (_, i): Piece => {
    const canvas = createCanvas(width, height);
    const ink = canvas.getContext('2d');
    ink.lineCap = ink.lineJoin = 'round';
    // Time starts at 0 and stays below 1: ten frames run 0, 0.1 and so on to 0.9.
    effect(ink, {
      width,
      height,
      time: i / frames,
      tone: movie.tone ?? toneOf(seed % 360, 0.6, 0.58),
      text,
      seed,
    });
    // The packer may trim each frame differently, but it records the left and top offsets, from
    // which the frames can be lined up again.
    return { name: `${i}.png`, canvas, whole: false };
  });
  // One gap for each frame. The places come back in the order of the pieces, not in the order they
  // were laid, so place, gap and frame share an index.
  return { ...pack(pieces), gaps: pieces.map(() => 80) };
}
