/*
 * Paints and lists the pictures and movies of the ascension feature. Most entries only name a
 * kind, a shape or a place, with a text or a size. The few that need more bring a painter of their
 * own, which draws on the ink it is given and takes the size from the sketch. Order matters within
 * these painters: later strokes cover earlier ones, and a shift or clip holds for all that
 * follows.
 */
import { backdrop } from '#local/art/backdrops';
import { disc, fill, glow, line, oval, roundBox, stroke, wash } from '#local/art/brushes';
import { ascent, orbit, radiance } from '#local/art/effects';
import type { Artwork } from '#local/art/index';
import { KINDS } from '#local/art/kinds';
import { CINNABAR, CLOUD, clear, GOLD, INDIGO, JADE, type Tone } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { SKY } from '#modules/zdfs/view/ui/ZdfsTaskPanelUI';

/** The backdrop of the ladder and the sky above it are cut from one picture. */
const heavenFrom =
  (top: number): Painter =>
  (ink, sketch) => {
    // Moving the scene up by top brings the part below that height into view. With 0 the picture
    // shows the sky, with SKY what comes right under it.
    ink.translate(0, -top);
    // Name, seed and height override those of the sketch. They must be the same for both pictures,
    // or the two cuts would not come from one scene and would not meet at the seam.
    backdrop(ink, { ...sketch, name: 'ladder', seed: 7, height: SKY + 1560, place: 'heaven', time: 'dawn' });
  };

/** Day on the immortal side, night on the demons'. */
const twoWays: Painter = (ink, sketch) => {
  const { width, height } = sketch;
  // The day scene fills the whole picture first. The clip after it keeps the night scene to the
  // right half.
  backdrop(ink, { ...sketch, place: 'heaven', time: 'day' });
  ink.clip(roundBox(width / 2, 0, width / 2, height));
  backdrop(ink, { ...sketch, place: 'forge', time: 'night' });
  // The gold line starts at the middle and runs 4 to the right, so it lies inside the clip and
  // covers the seam.
  fill(ink, roundBox(width / 2, 0, 4, height), GOLD.base);
};

/** A pedestal that rests on a cloud. */
const platform: Painter = (ink, sketch) => {
  // The puffs are centred around x = 210. Those at index 0 and 3 sit higher, at 88, and the others
  // at 104: the first is at 60, 88.
  const puffs = [-150, -100, 100, 150, -40, 40].map((x, index) => oval(210 + x, index % 3 ? 104 : 88, 56, 32));
  // All outlines come before all fills. Each fill then hides the outlines that run inside the
  // cloud, and only its outer edge stays visible.
  for (const puff of puffs) stroke(ink, puff, clear(CLOUD.line, 0.6), 3);
  for (const puff of puffs) fill(ink, puff, wash(ink, [0, 60, 0, 140], CLOUD.light, CLOUD.dark));
  // A pedestal 300 wide, moved by 60, reaches from 60 to 360. Its middle is at 210, like that of
  // the cloud.
  ink.translate(60, 0);
  KINDS.pedestal.paint(ink, { ...sketch, width: 300, height: 112 });
};

/**
 * A glowing disc in the given tone with a thin gold ring at four fifths of its radius. Everything
 * is measured from the width alone, so it suits square pictures.
 */
const aura =
  (tone: Tone): Painter =>
  (ink, { width }) => {
    const middle = width / 2;
    const ring = disc(middle, middle, middle * 0.8);
    // The glow ends fully transparent at the rim, which leaves no hard edge.
    fill(
      ink,
      disc(middle, middle, middle),
      glow(ink, [middle, middle, middle], tone.light, clear(tone.base, 0.7), clear(tone.dark, 0)),
    );
    // The ring grows with the picture: at a width of 360 it is 4 thick.
    stroke(ink, ring, clear(GOLD.light, 0.8), width / 90);
  };

/**
 * A jade plate with a gold border and a small chevron pointing down. The inset of 1 leaves room
 * for the outer half of the border, which is 2 wide.
 */
const foldHandle: Painter = (ink, { width, height }) => {
  fill(ink, roundBox(1, 1, width - 2, height - 2, 8), JADE.base);
  stroke(ink, roundBox(1, 1, width - 2, height - 2, 8), GOLD.base, 2);
  line(ink, `M${width / 2 - 10} 8l10 8l10 -8`, GOLD.light, 3);
};

export const artwork: Artwork = {
  pictures: [
    { name: 'res/bg/img_zdfsBg5.jpg', paint: heavenFrom(0) },
    { name: 'res/bg/img_zdfsBg1.jpg', paint: heavenFrom(SKY) },
    { name: 'res/bg/img_zdfsBg2.jpg', paint: twoWays },
    { name: 'res/bg/img_zdfsBg3.png', paint: aura(CINNABAR), width: 360, height: 360 },
    { name: 'res/bg/img_zdfsBg4.png', paint: aura(INDIGO) },
    { name: 'res/bg/img_zdfsShenBg.jpg', place: 'temple', time: 'night' },
    { name: 'zdfs/img_title.png', kind: 'title', text: '登仙梯', height: 76 },
    { name: 'zdfs/btn_back.png', kind: 'back' },
    { name: 'zdfs/btn_lwhs.png', kind: 'back' },
    { name: 'zdfs/img_tai.png', paint: platform },
    // The spirit front as a whole, by the quality of its best piece.
    ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map(
      quality =>
        ({ name: `res/ui/spriteFront/${quality}.png`, kind: 'icon', shape: 'yin-yang', material: 'water' }) as const,
    ),
    { name: 'zdfs/img_wcrw.png', kind: 'ribbon', text: '未完成', height: 32 },
    { name: 'zdfs/img_ywc.png', kind: 'jadeRibbon', text: '已完成', height: 32 },
    { name: 'zdfs/img_jdfs.png', kind: 'fire', text: '点击飞升', height: 52 },
    { name: 'zdfs/img_zd.png', kind: 'emblem', shape: 'yin-yang', material: 'gold', text: '择道' },
    { name: 'zdfs/btn_1.png', kind: 'emblem', shape: 'lotus', material: 'frost', text: '修仙' },
    { name: 'zdfs/btn_2.png', kind: 'emblem', shape: 'oni', material: 'blood', text: '修魔' },
    { name: 'zdfs/img_n1.png', kind: 'title', text: '修仙大道', height: 60 },
    { name: 'zdfs/img_n2.png', kind: 'hit', text: '修魔大道', height: 60 },
    { name: 'zdfs/img_swhs.png', kind: 'title', text: '身外化身' },
    ...['元神', '阳神', '阴神'].map((text, index) => ({
      name: `zdfs/tab${index + 1}.png`,
      kind: 'caption' as const,
      text,
    })),
    { name: 'zdfs/btn_lh.png', kind: 'emblem', shape: 'cycle', material: 'amethyst', text: '轮回' },
    { name: 'zdfs/btn_xxtx.png', kind: 'crest', shape: 'enlightenment', material: 'light' },
    { name: 'zdfs/btn_fold.png', paint: foldHandle },
    { name: 'zdfs/img_sz.png', kind: 'caption', states: 1, text: '上 阵' },
    { name: 'zdfs/img_ysz.png', kind: 'jadeRibbon', text: '已上阵', height: 44 },
    { name: 'zdfs/img_1.png', paint: aura(JADE) },
  ],
  movies: {
    'res/animation/zdEff.json': () => ({ effect: radiance, size: [420, 420], tone: GOLD }),
    'res/animation/djfs.json': () => ({ effect: ascent, size: [220, 170], tone: GOLD }),
    'res/animation/xxEff.json': () => ({ effect: orbit, size: [310, 310], tone: INDIGO }),
    'res/animation/xmEff.json': () => ({ effect: orbit, size: [310, 310], tone: CINNABAR }),
  },
};
