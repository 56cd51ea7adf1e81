/*
 * Describes the artwork of the wardrobe's window, together with the frames and bubbles that can be
 * worn. Tables give shapes, materials and words; `artwork` adds the paths and numbers, and `cloth`
 * spreads the result into its feature. The charmed painters draw a rim or a chat bubble first and
 * then set an icon on it.
 */
import { fill, roundBox, stroke } from '#local/art/brushes';
import type { Artwork, FrameRequest } from '#local/art/index';
import { KINDS } from '#local/art/kinds';
import { MATERIALS, type Material } from '#local/art/materials';
import { CINNABAR, clear, GOLD, INK } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { bubble, bubbleLook } from '../chat/pictures';
import { SPRITES } from './rows';

/**
 * The name is left out because it is made from the key under which the look stands.
 */
type Look = Omit<FrameRequest, 'name'>;
type Motif = readonly [shape: string, material: Material];

const TABS = { tab1: '形象', tab2: '头像', tab3: '称号' };
const SUB_TABS = { 1: '典藏', 2: '常服', 3: '头像', 4: '头像框', 5: '气泡', 7: '易容' };
/** Besides the frame that everybody has. */
const FRAMES: readonly Motif[] = [
  ['cloud', 'frost'],
  ['lotus', 'gold'],
  ['dragon-head', 'cinnabar'],
];
/**
 * The position decides the picture's number, from 1120001 to 1120004, right after the plain
 * bubble. Inserting one in the middle would renumber those behind it.
 */
const BUBBLES: readonly Motif[] = [
  ['quill-ink', 'ink'],
  ['flower-emblem', 'blossom'],
  ['polar-star', 'thunder'],
  ['bamboo', 'leaf'],
];

/**
 * Moves the origin and does not put it back, so it has to be a painter's last step.
 */
function paintCharm(...[ink, sketch, x, y, size]: [...Parameters<Painter>, number, number, number]): void {
  ink.translate(x, y);
  KINDS.icon.paint(ink, { ...sketch, text: '', width: size, height: size });
}

/** A rim in the colour of its charm, which sits on a corner. */
const charmedFrame: Painter = (ink, sketch) => {
  const tone = MATERIALS[sketch.material!];
  // The inset of 4 is half the widest stroke, so the rim just reaches the picture's edge.
  const outline = roundBox(4, 4, sketch.width - 8, sketch.height - 8, 11);
  // The same path is drawn from wide to narrow: 6 over 8 leaves a dark line of 1 on either side,
  // and 1.5 puts a light thread in the middle.
  for (const [colour, width] of [
    [tone.line, 8],
    [tone.base, 6],
    [tone.light, 1.5],
  ] as const)
    stroke(ink, outline, colour, width);
  paintCharm(ink, sketch, -2, sketch.height - 40, 42);
};

/** The charm sits on the corner that is never stretched. */
const charmedBubble: Painter = (ink, sketch) => {
  // The charm's material also serves as the bubble's tone, so the request must name one.
  bubble(MATERIALS[sketch.material!])(ink, sketch);
  // At a width of 147 the charm covers 99 to 129 across and 0 to 30 down, centred almost exactly
  // on the body's upper right corner at (115, 16).
  paintCharm(ink, sketch, sketch.width - 48, 0, 30);
};

/** Dark enough to stand out on paper. */
const selection: Painter = (ink, { width, height }) => {
  const outline = roundBox(4, 4, width - 8, height - 8, 11);
  stroke(ink, outline, CINNABAR.base, 7);
  stroke(ink, outline, GOLD.light, 2);
};

const frames: Record<string, Look> = {
  ...Object.fromEntries(Object.entries(TABS).map(([name, text]) => [name, { kind: 'caption', text }])),
  ...Object.fromEntries(Object.entries(SUB_TABS).map(([id, text]) => [`img_type${id}`, { kind: 'caption', text }])),
  img_title: { kind: 'title', text: '幻衣舫' },
  img_kjh: { kind: 'jadeRibbon', text: '可激活', height: 26 },
  img_select: { kind: 'selection', paint: selection },
  img_unLockbg: {
    kind: 'veil',
    width: 40,
    height: 40,
    paint: (ink, { width, height }) => fill(ink, roundBox(0, 0, width, height, 10), clear(INK.line, 0.5)),
  },
  img_popDi: { kind: 'card' },
  img_titleDi: { kind: 'card' },
  img_fazhe: { kind: 'pedestal' },
  img_name_bg: { kind: 'head' },
};

/**
 * Kind, width and path are the same for all scenes and are added in `artwork`.
 */
const scenes: Record<string, Look> = {
  img_clothBg: { place: 'lake', time: 'dusk', height: 350 },
  img_clothHeadBg: { place: 'blossoms', time: 'day', height: 422 },
  img_clothPopBg: { place: 'forest', time: 'dawn', height: 422 },
  buyBg: { place: 'heaven', time: 'night', height: 350 },
};

export const artwork: Artwork = {
  bodies: Object.fromEntries(SPRITES.map(({ res, body }) => [res, body])),
  pictures: [
    ...Object.entries(frames).map(([name, look]) => ({ ...look, name: `cloth/${name}.png` })),
    ...Object.entries(scenes).map(
      ([name, look]): FrameRequest => ({ ...look, kind: 'backdrop', width: 594, name: `res/bg/${name}.png` }),
    ),
    ...FRAMES.map(([shape, material], index) => {
      return { name: `res/head/${1_110_002 + index}.png`, shape, material, paint: charmedFrame };
    }),
    ...BUBBLES.map(([shape, material], index) => {
      return { ...bubbleLook, name: `res/head/${1_120_001 + index}.png`, shape, material, paint: charmedBubble };
    }),
  ],
};
