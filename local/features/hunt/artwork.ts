/*
 * Requests the hunt's pictures and draws those that need their own painter: the prey, the two
 * scenes, the bow and its arrow. One list of scenes yields both the pictures of the cover and the
 * rows that place it, so the two share their numbering. Most painters are made by a function that
 * takes the look or the body and returns the drawing routine, which then gets the canvas and the
 * frame's size or seed. Position in a list decides the number in a file name, so reordering a list
 * changes which picture a table row shows.
 */
import { backdrop, type PlaceName } from '#local/art/backdrops';
import { cel, dice, disc, fill, line, oval, roundBox, stroke, wash } from '#local/art/brushes';
import type { Body } from '#local/art/cast';
import { bodyActor } from '#local/art/cast';
import { paintFigure } from '#local/art/figure';
import { CINNABAR, clear, GOLD, JADE, PAPER, SILVER, WOOD } from '#local/art/palette';
import type { TimeOfDay } from '#local/art/places/lights';
import { tuft } from '#local/art/plants';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import type { Drawing } from '../maps/art/brush';
import { bamboo, bloomBush, bush, leafTree, pine } from '../maps/art/flora';
import type { Look } from '../maps/art/looks';
import { LOOKS } from '../maps/art/looks';
import { rock } from '../maps/art/stones';

const AREA = { width: 603, height: 818 };
/**
 * Height at which the meadow begins. The farthest pieces have their foot at 424, some way below
 * it.
 */
const HORIZON = 340;

/** By quality: the beast, and the size of its picture. */
const PREY: readonly [body: Body, width: number, height: number, scale: number][] = [
  [{ species: 'fox' }, 170, 120, 0.52],
  [{ species: 'wolf' }, 190, 130, 0.48],
  [{ species: 'boar' }, 200, 150, 0.52],
  [{ species: 'tiger' }, 230, 160, 0.52],
  [{ species: 'qilin', hide: 'frost' }, 230, 186, 0.46],
];

/**
 * The point x, y is where the drawing's own origin lands in the scene, and the scale grows towards
 * the front to suggest depth.
 */
type Piece = readonly [drawing: Drawing, x: number, y: number, scale: number];

/** What stands in each scene, with its foot. Each piece hides some of the prey that stands behind it. */
// biome-ignore format: one scene a line
const SCENES: readonly { look: Look; place: PlaceName; time: TimeOfDay; pieces: readonly Piece[] }[] = [
  { look: LOOKS.spring, place: 'forest', time: 'day', pieces: [[bush, 150, 424, 0.9], [rock, 455, 426, 0.9], [leafTree, 590, 530, 1.3], [bloomBush, 262, 520, 1.1], [bush, 60, 630, 1.3], [rock, 362, 628, 1.3], [bloomBush, 545, 752, 1.6]] },
  { look: LOOKS.marsh, place: 'lake', time: 'dusk', pieces: [[rock, 72, 426, 0.9], [bush, 335, 424, 0.9], [pine, 4, 560, 1], [bush, 425, 520, 1.1], [bamboo, 572, 630, 1.3], [bush, 250, 628, 1.3], [rock, 62, 752, 1.6]] },
];

/**
 * Ids count from 1 and must match the file names huntBlock{id}/{uId}.png made in the pictures
 * below. The y is written 20 higher than the foot in the scene list: the first bush at 150, 424
 * gives id 1, uId 1 and "150,404".
 */
export const huntingBlock = SCENES.flatMap(({ pieces }, scene) =>
  pieces.map(([, x, y], place) => ({ id: scene + 1, uId: place + 1, blockXy: `${x},${y - 20}` })),
);

/**
 * The look is fixed first; the painter it returns reads size and seed from the sketch it is given.
 */
const meadow =
  ({ grass }: Look): Painter =>
  (ink, sketch) => {
    const { width, height, seed } = sketch;
    const roll = dice(seed);
    // The backdrop is drawn 80 beyond the horizon, to 420, and the ground is then painted over its
    // lower part. That overlap leaves no gap where the curved edge of the oval falls away at the
    // sides.
    backdrop(ink, { ...sketch, height: HORIZON + 80 });
    fill(
      ink,
      oval(width / 2, height, 1.6 * width, height - HORIZON),
      wash(ink, [0, HORIZON, 0, height], grass.light, grass.base, grass.dark),
    );
    // Each tuft takes two rolls, first its depth and then its x. Adding a roll or swapping them
    // changes the whole meadow for the same seed.
    for (let count = 0; count < 70; count++) {
      // Depth runs from 0.08 at the back to 1 at the bottom edge. It sets both place and size: 0.5
      // puts a tuft at y 340 + 0.5 * 478 = 579 with scale 1, so nearer grass is larger.
      const depth = 0.08 + 0.92 * roll();
      tuft(ink, [width * roll(), HORIZON + depth * (height - HORIZON), 0.5 + depth], clear(grass.line, 0.4));
    }
  };

const scenery =
  (look: Look, [drawing, x, y, scale]: Piece): Painter =>
  (ink, { seed }) => {
    // Moves the origin to the foot of the piece and scales around it, so the drawing can work in
    // its own coordinates and knows nothing of the scene.
    ink.transform(scale, 0, 0, scale, x, y);
    ink.lineCap = ink.lineJoin = 'round';
    drawing(ink, look, dice(seed));
  };

/**
 * Stands the figure's origin in the middle of the picture, 8 above the bottom edge. For the fox,
 * 170 by 120, that is 85, 112. The scale comes from the prey list and has to fit the figure into
 * that size.
 */
const beast =
  (body: Body, scale: number): Painter =>
  (ink, { width, height }) => {
    ink.transform(scale, 0, 0, scale, width / 2, height - 8);
    paintFigure(ink, bodyActor('3000000', body).figure);
  };

/** Its tip is at the right. */
const shaft: Painter = ink => {
  // The same line twice: the light one is half as wide, so 1.75 of the dark one shows on either
  // side as an outline.
  line(ink, 'M8 17H96', WOOD.line, 7);
  line(ink, 'M8 17H96', WOOD.light, 3.5);
  cel(ink, 'M2 6h18l12 11l-12 11h-18l10-11z', CINNABAR, 2);
  cel(ink, 'M88 8l22 9l-22 9l5-9z', SILVER, 2);
};

/**
 * The string is drawn bent back to 22, 65, and the bow goes over its ends afterwards.
 */
const bow: Painter = (ink, sketch) => {
  line(ink, 'M62 10L22 65L62 120', PAPER.light, 2);
  line(ink, 'M62 10Q116 65 62 120', WOOD.line, 11);
  line(ink, 'M62 10Q116 65 62 120', GOLD.base, 6);
  // Shifts the arrow so that its shaft, which starts at 8, 17, begins at 22, 65, exactly where the
  // string is bent. It has to come last, since it moves whatever is drawn after it.
  ink.translate(14, 48);
  shaft(ink, sketch);
};

const bowGround: Painter = (ink, { width }) => {
  // The rim is 4 wide and reaches 2 beyond the outline, so the inset of 3 keeps it inside the
  // frame. Only the width counts here, which suits a square picture.
  const outline = disc(width / 2, width / 2, width / 2 - 3);
  fill(ink, outline, clear(JADE.dark, 0.85));
  stroke(ink, outline, GOLD.base, 4);
};

/**
 * A band of light that fades to nothing at the left and right edges and is brightest in the
 * middle.
 */
const gleam: Painter = (ink, { width, height }) =>
  fill(
    ink,
    roundBox(0, 0, width, height),
    wash(ink, [0, 0, width, 0], clear('#ffffff', 0), clear('#ffffff', 0.9), clear('#ffffff', 0)),
  );

const HUNTER: Body = {
  woman: false,
  garb: 'tunic',
  cloth: 'wood',
  trim: 'amber',
  weapon: 'spear',
  headgear: 'hat',
  face: 'beard',
  hair: 'white',
};

/**
 * The numbered names follow list positions from 1: the five quality badges come from splitting one
 * string into its characters, the prey follow their quality, and the scenes and their pieces use
 * the same numbers as the huntingBlock rows.
 */
export const pictures: FrameRequest[] = [
  ...['狩 猎', '猎物争夺', '秘宝商店', '猎场清单'].map(
    (text, place): FrameRequest => ({ name: `hunt/title${place + 1}.png`, kind: 'title', text }),
  ),
  ...[...'凡良珍稀神'].map(
    (text, place): FrameRequest => ({ name: `hunt/img_quality${place + 1}.png`, kind: 'badge', text }),
  ),
  ...[1, 2, 3].map(
    (count): FrameRequest => ({ name: `huntGame/${count}.png`, kind: 'title', text: `${count}`, height: 200 }),
  ),
  ...PREY.map(([body, width, height, scale], place) => ({
    name: `huntAnim/img_${place + 1}.png`,
    width,
    height,
    paint: beast(body, scale),
  })),
  ...SCENES.flatMap(({ look, place, time, pieces }, scene) => [
    { name: `res/ui/huntGame/bg/${scene + 1}.png`, ...AREA, place, time, paint: meadow(look) },
    ...pieces.map((piece, index) => ({
      name: `huntBlock${scene + 1}/${index + 1}.png`,
      ...AREA,
      kind: 'icon' as const,
      paint: scenery(look, piece),
    })),
  ]),
  { name: 'hunt/lb1.png', kind: 'caption', text: '狩猎' },
  { name: 'hunt/lb2.png', kind: 'caption', text: '猎物争夺' },
  { name: 'hunt/btn_qd.png', shape: 'scroll-unfurled', material: 'paper', text: '清单' },
  { name: 'hunt/btn_tq.png', shape: 'crown', material: 'gold', text: '特权' },
  { name: 'hunt/btn_shop.png', shape: 'shop', material: 'cinnabar', text: '集市' },
  { name: 'hunt/img_ye.png', shape: 'herbs-bundle', material: 'leaf' },
  { name: 'hunt/img_dao.png', shape: 'bowie-knife', material: 'steel' },
  { name: 'hunt/img_hunter.png', kind: 'person', body: HUNTER, width: 220, height: 260 },
  { name: 'hunt/img_miBao.png', kind: 'ribbon', text: '秘宝商店', height: 36 },
  { name: 'hunt/img_privilege.png', place: 'forest', time: 'dusk', width: 560, height: 220 },
  { name: 'res/bg/img_huntBg1.png', place: 'forest', time: 'day' },
  { name: 'res/bg/img_huntBg2.png', place: 'forest', time: 'dawn' },
  { name: 'huntAnim/jian.png', width: 112, height: 34, kind: 'card', paint: shaft },
  { name: 'huntAnim/light.png', width: 70, height: 40, kind: 'card', paint: gleam },
  { name: 'huntGame/img_gong.png', kind: 'card', paint: bow },
  { name: 'huntGame/img_jainbg.png', kind: 'card', paint: bowGround },
  { name: 'huntGame/font_time.png', kind: 'whiteDigits', chars: '0123456789:', height: 24 },
  { name: 'huntGame/miss.png', kind: 'hit', text: '未命中', height: 44 },
  { name: 'huntGame/imgPi.png', shape: 'animal-hide', material: 'amber' },
  { name: 'huntGame/imgRou.png', shape: 'meat', material: 'cinnabar' },
  { name: 'huntGame/imgResult.png', kind: 'title', text: '狩猎结算', height: 84 },
  { name: 'huntGame/imgJilu.png', kind: 'title', text: '扫荡记录', height: 44 },
];
