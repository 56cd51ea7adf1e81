/*
 * Lists the kinds of picture that can be asked for, binding a painter to the size, number of
 * states and characters used when a request names none. Small builders set these defaults and
 * decide whether the empty border is kept; the painters themselves come from the neighbouring
 * modules. In index.ts, kindFor picks an entry and paint calls its painter once per state. Kinds
 * whose look depends on a number wait for the sketch's name before they choose a tone, so one
 * entry serves a whole series of names.
 */
import { backdrop, headline, paleBackdrop } from './backdrops';
import { barFill, barGround, bead, field, rail } from './bars';
import { brand, signboard } from './brand';
import { arrow, button, roundButton, tab } from './buttons';
import { orbit } from './effects';
import { charm, crest, emblem, icon, tile } from './emblems';
import * as marks from './marks';
import {
  AMBER,
  CINNABAR,
  CLOUD,
  clear,
  GOLD,
  INDIGO,
  INK,
  JADE,
  mix,
  PAPER,
  qualityTone,
  SILVER,
  type Tone,
  toneOf,
} from './palette';
import { dialogFrame, fanfare, halo, nameBand, pedestal, plate, popupFrame, rule, windowFrame } from './plates';
import {
  beastPortrait,
  heroCard,
  medallion,
  mountPortrait,
  portrait,
  portraitFrame,
  portraitGround,
  standing,
} from './portraits';
import { doorLeaf, inkWash, landscape } from './scenery';
import { shapeOf } from './shapes';
import type { Painter } from './sketch';
import { TREASURES } from './treasures';
import { moonlitTemple, skyStage } from './vista';
import { caption, digits, ribbon, seal, shout, title } from './words';

/**
 * What a request falls back on. Its own width, height, states and characters go before the values
 * here, so a painter must work from the sketch it is given and not count on the default size.
 */
export interface Kind {
  /**
   * Called once for each state, with the origin at that state's corner. A request that brings its
   * own painter replaces this one but keeps the other defaults.
   */
  paint: Painter;
  /** Size of one state where the request names none; one number is the height of words, as wide as their text. */
  size: [width: number, height: number] | number;
  /**
   * The states lie below one another on one canvas, so a button of 170 by 60 with three states
   * fills 170 by 180. Left out, it counts as one.
   */
  states?: number;
  /** Characters of a strip whose request names none. */
  chars?: string;
  /** Cut or stretched by its full size, so its empty border must stay. */
  whole?: boolean;
}

/**
 * For frames, buttons and grounds whose empty edge is part of the measure. The size is that of a
 * single state, not of the whole stack.
 */
const whole = (paint: Painter, width: number, height: number, states?: number): Kind => ({
  paint,
  size: [width, height],
  states,
  whole: true,
});
/**
 * For pictures that may lose their empty border when packed. One number makes a square: 96 alone
 * gives 96 by 96. The border stays after all when a request brings nine-slice margins or more than
 * one state.
 */
const trimmed = (paint: Painter, width: number, height = width): Kind => ({ paint, size: [width, height] });
/**
 * The single number is the height; sizeOf derives the width from the text. At height 48, five
 * characters take 5 * 48 * 0.92 + 16 = 236.8, which is rounded up to 237, and shorter texts are
 * measured as if they had two characters. Naming the states, even as 1, keeps the border, because
 * stacked states can only be told apart by their full height.
 */
const words = (paint: Painter, height: number, states?: number): Kind => ({
  paint,
  size: height,
  states,
  whole: states !== undefined,
});

/**
 * The border must stay, because the place of a digit follows from equal cells: at height 36 each
 * is round(20.16) = 20 wide, so the digit 7 starts at x 140. A request with other characters
 * replaces the ten digits and gets its width from their count.
 */
const strip = (tone: Tone, height: number): Kind => ({
  paint: digits(tone),
  size: height,
  chars: '0123456789',
  whole: true,
});

/** The last number in a picture's name: its quality, grade or place. */
const numberIn = (name: string) => Number(/(\d+)(?!.*\d)/.exec(name)?.[1] ?? 2);
/**
 * Puts off the choice of painter until a sketch arrives, since the number stands in its name.
 * "slot4" gives 4, "a12b7" gives 7, and a name without digits gives 2. The folder has been cut off
 * by then, so digits in it do not count. The number is passed on as it is, and the callers bring
 * it into range: the plaque turns 9 into 2 + 9 % 8 = 3, and the medal turns whatever lies above 3
 * into 0, because marks.medal has tones for 0 to 3 only.
 */
const byNumber =
  (paint: (value: number) => Painter): Painter =>
  (ink, sketch) =>
    paint(numberIn(sketch.name))(ink, sketch);

/** How many pictures the lights round a highlighted icon have. */
const ORBIT_FRAMES = 10;
/**
 * The number in the name is the position in the round: a name that ends in 3 is drawn at time 0.3.
 * Frame 0 stands at time 0 and frame 10 at time 1. The seed is passed through unchanged.
 */
const orbitFrame = byNumber(frame => (ink, { width, height, seed }) => {
  orbit(ink, { width, height, time: frame / ORBIT_FRAMES, tone: GOLD, text: '', seed });
});

/**
 * Spread into the plate of the card, which adds its own colours and hairline.
 */
const light = { rim: GOLD, radius: 7 };

/** What stands for an attribute, by the start of its key. */
const ATTRIBUTES: readonly [key: RegExp, shape: string][] = [
  [/gongJi/i, 'broadsword'],
  [/fangYu/i, 'checked-shield'],
  [/hp/i, 'heart-plus'],
  [/minJie/i, 'wingfoot'],
  [/baoJi/i, 'bright-explosion'],
  [/lianJi/i, 'triple-scratches'],
  [/shanBi/i, 'dodging'],
  [/fanJi/i, 'sword-clash'],
  [/xiXue/i, 'heart-drop'],
  [/jiYun/i, 'knocked-out-stars'],
];

/** Icons named after a quality, such as "hpMax3": the word tells the shape, the number the colour. */
const gradedIcon: Painter = (ink, sketch) => {
  // A shape named by the request goes first, then the first pattern in the list that fits. The
  // patterns are not tied to the start of the name and ignore case, so their order decides when
  // two of them fit. "hpMax3" meets /hp/i and becomes a heart-plus; a name that fits none becomes
  // a yin-yang.
  const shape = sketch.shape ?? ATTRIBUTES.find(([key]) => key.test(sketch.name))?.[1] ?? 'yin-yang';
  // Only the last digit picks the colour, so 3 and 13 look alike.
  marks.thing(shapeOf(shape), qualityTone(numberIn(sketch.name) % 10))(ink, sketch);
};

/**
 * Keyed by the names in TREASURES. A treasure without an entry here is painted in jade, so a new
 * one needs a line only if it should differ.
 */
const THING_TONES: Record<string, Tone> = {
  coin: GOLD,
  ingot: GOLD,
  gourd: AMBER,
  crystal: toneOf(196, 0.62, 0.56),
  lotus: toneOf(336, 0.55, 0.68),
  peach: toneOf(346, 0.6, 0.68),
  jadeDisc: JADE,
  cloud: CLOUD,
  lantern: CINNABAR,
  pill: CINNABAR,
  letter: CINNABAR,
  banner: CINNABAR,
  scroll: INDIGO,
  pearl: toneOf(262, 0.5, 0.6),
};

/**
 * Makes a kind of each treasure under the treasure's own name, 96 by 96 with its border free to be
 * cut. Object.fromEntries forgets the exact keys, and the cast brings them back for KindName.
 * KINDS spreads these first, so an entry written there under the same name would take the
 * treasure's place.
 */
const things = Object.fromEntries(
  Object.entries(TREASURES).map(([name, treasure]) => [
    name,
    trimmed(marks.thing(treasure, THING_TONES[name] ?? JADE), 96),
  ]),
) as Record<keyof typeof TREASURES, Kind>;

/** Every kind of picture, by the name under which requests ask for it. */
export const KINDS = {
  ...things,
  empty: trimmed(() => {}, 1),

  mainButton: whole(button(JADE), 170, 60, 3),
  secondButton: whole(button(INDIGO), 170, 60, 3),
  fightButton: whole(button(CINNABAR), 170, 60, 3),
  priceButton: whole(button(AMBER), 142, 50, 3),
  smallButton: whole(button(INK), 80, 32, 3),
  emblem: whole(emblem, 92, 92, 1),
  close: whole(roundButton('close', CINNABAR), 54, 54, 3),
  back: whole(roundButton('back'), 62, 62, 3),
  help: whole(roundButton('help', INDIGO), 42, 42, 1),
  add: whole(roundButton('plus'), 44, 44, 3),
  less: whole(roundButton('minus'), 44, 44, 3),
  most: whole(roundButton('most'), 44, 44, 3),
  least: whole(roundButton('least'), 44, 44, 3),
  next: whole(roundButton('next', AMBER), 52, 52, 3),
  detail: whole(roundButton('detail', INDIGO), 42, 42, 3),
  refresh: whole(roundButton('turn'), 46, 46, 3),
  swap: whole(roundButton('swap'), 46, 46, 3),
  play: whole(roundButton('play', CINNABAR), 40, 40, 1),
  tab: whole(tab, 150, 62, 2),
  checkBox: whole(marks.checkBox, 34, 34, 2),
  combo: whole(field(true), 200, 41, 3),
  input: whole(field(false), 160, 40, 1),
  rail: whole(rail, 260, 30, 1),
  bead: whole(bead, 34, 34, 1),
  bar: whole(barGround, 300, 23, 1),
  barFill: whole(barFill(JADE), 300, 23, 1),
  goldFill: whole(barFill(GOLD), 300, 23, 1),
  redFill: whole(barFill(CINNABAR), 300, 23, 1),

  window: whole(windowFrame, 720, 460),
  dialog: whole(dialogFrame, 460, 300),
  popup: whole(popupFrame, 220, 180),
  nameBand: whole(nameBand, 464, 110),
  card: whole(plate({ ...light, colours: ['#fffaf0', '#f6ecd6', '#eadbb9'], hairline: 2 }), 240, 110),
  inset: whole(
    plate({
      colours: ['#e9dfc6', '#f5eedb', '#f9f3e4'],
      rim: { light: '#cdbd94', base: '#d9caa3', dark: '#eee3c8', line: PAPER.line },
      rimWidth: 1.5,
      radius: 8,
    }),
    120,
    100,
  ),
  row: whole(
    plate({
      colours: ['#f7efdc', '#efe4c8'],
      rim: { light: '#e9dcb9', base: '#d4c394', dark: '#bfa971', line: PAPER.line },
      rimWidth: 1,
      radius: 5,
    }),
    200,
    43,
  ),
  white: whole(plate({ colours: ['#fffdf6', '#faf4e4'], radius: 8 }), 120, 100),
  tooltip: whole(
    plate({ colours: ['#070d11', '#0a1318', '#101d23'], rim: GOLD, rimWidth: 1.5, radius: 8, hairline: 2 }),
    200,
    140,
  ),
  dark: whole(plate({ colours: [clear(INK.line, 0.88), clear(INK.line, 0.88)], radius: 6 }), 90, 30),
  veil: whole(plate({ colours: [clear('#0a1317', 0.6), clear('#0a1317', 0.6)], radius: 0 }), 12, 12),
  black: whole(plate({ colours: ['#070d10', '#070d10'], radius: 0 }), 12, 12),
  amount: whole(
    plate({
      colours: ['#060b0e', '#0f1a1f'],
      rim: { light: GOLD.dark, base: GOLD.base, dark: GOLD.light, line: GOLD.line },
      rimWidth: 1.5,
      radius: 16,
    }),
    160,
    32,
  ),
  head: whole(
    plate({ colours: [mix(JADE.base, INK.base, 0.3), JADE.dark], rim: GOLD, rimWidth: 1.5, radius: 8, notched: true }),
    300,
    44,
  ),
  band: whole(
    plate({ colours: ['#f9e9bd', '#e9cd8b', '#d9b469'], rim: GOLD, rimWidth: 1.5, radius: 6, notched: true }),
    300,
    42,
  ),
  bubble: whole(marks.bubble, 180, 84),
  rule: whole(rule, 440, 8),
  selection: whole(marks.selection, 104, 104),
  fanfare: whole(fanfare, 720, 420),
  plaque: { paint: byNumber(value => ribbon(qualityTone(2 + (value % 8)))), size: [150, 40] },

  title: words(title(GOLD), 48),
  darkTitle: words(title({ light: INK.base, base: INK.dark, dark: INK.line, line: PAPER.light }, false), 40),
  caption: words(caption, 40, 2),
  ribbon: words(ribbon(CINNABAR), 28),
  jadeRibbon: words(ribbon(JADE), 28),
  seal: trimmed(seal(CINNABAR), 120, 92),
  jadeSeal: trimmed(seal(JADE), 120, 92),
  greySeal: trimmed(seal({ light: '#b8c0bd', base: '#76827f', dark: '#4d5957', line: '#2c3534' }), 120, 92),
  hit: words(shout(CINNABAR), 54),
  heal: words(shout(JADE), 54),
  magic: words(shout(toneOf(268, 0.5, 0.62)), 54),
  fire: words(shout(AMBER), 54),
  digits: strip(GOLD, 28),
  whiteDigits: strip({ light: '#ffffff', base: '#e8efee', dark: INK.dark, line: INK.line }, 24),
  redDigits: strip(CINNABAR, 36),
  greenDigits: strip({ light: '#e2ffd9', base: '#64c66a', dark: '#2a7c3a', line: '#0e3a1a' }, 36),
  purpleDigits: strip(toneOf(268, 0.55, 0.66), 36),
  amberDigits: strip(AMBER, 36),

  brand: { paint: brand, size: [480, 270] },
  signboard: whole(signboard, 521, 424),

  redPoint: trimmed(marks.redPoint, 32),
  ageMark: whole(marks.ageMark, 76, 84),
  jadeLamp: trimmed(marks.lamp(JADE), 26),
  redLamp: trimmed(marks.lamp(CINNABAR), 26),
  goldLamp: trimmed(marks.lamp(GOLD), 26),
  blueLamp: trimmed(marks.lamp(INDIGO), 26),
  greyLamp: trimmed(marks.lamp({ light: '#d5dad7', base: '#8d9794', dark: '#5a6462', line: '#353d3c' }), 26),
  tick: trimmed(marks.tick, 52),
  lock: trimmed(marks.padlock, 34),
  star: { ...trimmed(marks.star, 28), whole: true },
  moon: trimmed(marks.moon, 28),
  fresh: trimmed(marks.newMark, 42),
  openLetter: trimmed(marks.openLetter, 96),
  plus: trimmed(marks.plus, 52),
  arrow: trimmed(arrow('right', AMBER), 44),
  up: trimmed(arrow('up', { light: '#c5f7b2', base: '#4fb35a', dark: '#267437', line: '#0f3b1a' }), 26),
  down: trimmed(arrow('down', CINNABAR), 26),
  medal: { paint: byNumber(value => marks.medal(value <= 3 ? value : 0)), size: [60, 60] },
  plainMedal: trimmed(marks.medal(0), 60),
  badge: { paint: byNumber(value => marks.gem(qualityTone(value % 10))), size: [46, 46] },
  jadeBadge: trimmed(marks.gem(JADE), 46),
  redBadge: trimmed(marks.gem(CINNABAR), 46),
  slot: { paint: byNumber(value => marks.slot(value)), size: [98, 98], whole: true },
  plainSlot: whole(marks.slot(null), 98, 98),
  orbit: whole(orbitFrame, 112, 112),
  ring: trimmed(marks.circle(GOLD), 180),
  halo: trimmed(halo(GOLD), 160, 160),
  pedestal: trimmed(pedestal, 260, 110),
  shadow: {
    paint: halo({ light: '#0a161a', base: '#0a161a', dark: '#0a161a', line: '#0a161a' }),
    size: [90, 34],
    whole: true,
  },
  nothing: trimmed(marks.emptyNest, 260, 240),
  ornament: trimmed(title(GOLD), 110, 26),

  icon: trimmed(icon, 96),
  tile: whole(tile, 84, 84),
  crest: trimmed(crest, 84),
  charm: whole(charm, 92, 92),
  gradedIcon: trimmed(gradedIcon, 84),
  portrait: whole(portrait, 108, 108),
  mount: trimmed(mountPortrait, 90),
  medallion: whole(medallion, 108, 108),
  portraitGround: { paint: byNumber(value => portraitGround(qualityTone(value % 10))), size: [108, 108], whole: true },
  jadeGround: whole(portraitGround(JADE), 78, 60),
  redGround: whole(portraitGround(CINNABAR), 78, 60),
  portraitFrame: whole(portraitFrame, 108, 108),
  beast: whole(beastPortrait, 108, 108),
  person: trimmed(standing, 260, 420),
  heroCard: { paint: byNumber(value => heroCard(qualityTone(value % 10))), size: [200, 300], whole: true },

  backdrop: whole(backdrop, 720, 1280),
  paleBackdrop: whole(paleBackdrop, 614, 900),
  headline: whole(headline, 614, 200),
  moonlitTemple: whole(moonlitTemple, 1640, 1720),
  skyStage: whole(skyStage, 1640, 1720),
  landscape: whole(landscape(1), 720, 1280),
  arena: whole(landscape(0.4), 720, 1560),
  inkWash: whole(inkWash, 720, 1000),
  leftDoor: whole(doorLeaf(-1), 720, 1560),
  rightDoor: whole(doorLeaf(1), 720, 1560),
  silver: trimmed(halo(SILVER), 120),
} satisfies Record<string, Kind>;

/**
 * Follows the table by itself: a new entry in KINDS is at once a valid name. This works because
 * KINDS is checked with "satisfies"; annotated as a Record<string, Kind> it would accept every
 * string here.
 */
export type KindName = keyof typeof KINDS;
