/*
 * Supplies the pictures and the glowing blade of the first recharge pages. Each tier contributes
 * five pictures, named by its `giftPackId` and worded from `TIERS`, so a new tier brings its own.
 * The painters here find their words in the `text` of the request and lay them out by fixed
 * distances, which ties the number of lines or characters to the picture's size.
 */
import { fill, line, roundBox, stroke } from '#local/art/brushes';
import { type Effect, radiance } from '#local/art/effects';
import { MATERIALS } from '#local/art/materials';
import { CINNABAR, clear, GOLD, INK, PAPER } from '#local/art/palette';
import type { Artwork, FrameRequest } from '#local/art/request';
import { shapeOf } from '#local/art/shapes';
import type { Painter } from '#local/art/sketch';
import { write } from '#local/art/words';
import { TIERS } from './tiers';

/**
 * The words `as const` keep the hand a literal type when these options are spread into a call.
 */
const GILT = {
  hand: 'brush' as const,
  colours: ['#ffffff', GOLD.light, GOLD.base],
  outline: GOLD.line,
  outlineWidth: 2,
};
const PLAIN = { hand: 'brush' as const, colours: [PAPER.light, PAPER.base], outline: INK.line, outlineWidth: 1.5 };

/** A dark tablet with a heading and some lines. */
const tablet: Painter = (ink, { width, height, text }) => {
  // The first line is the heading, the rest are the body. Splitting gives at least one piece, so
  // the default only satisfies the type.
  const [heading = '', ...lines] = text.split('\n');
  // The inset of 2 leaves room for the outer half of the border, which would otherwise be cut off
  // at the edge.
  const outline = roundBox(2, 2, width - 4, height - 4, 12);
  fill(ink, outline, clear(INK.line, 0.72));
  stroke(ink, outline, GOLD.base, 2);
  write(ink, heading, [width / 2, 44, width - 24], { ...GILT, size: 36 });
  // Ends as far from the right edge as it starts from the left: at a width of 212 it runs from 24
  // to 188.
  line(ink, `M24 78H${width - 24}`, clear(GOLD.light, 0.6), 1.5);
  // Three lines stand at 118, 170 and 222, which fits a height of 270. A fourth would land at 274,
  // below the edge.
  for (const [place, words] of lines.entries())
    write(ink, words, [width / 2, 118 + 52 * place, width - 24], { ...PLAIN, size: 27 });
};

/** A red tag with its words one below the other. */
const dayTag: Painter = (ink, { width, height, text }) => {
  const outline = roundBox(6, 1, width - 12, height - 2, 8);
  fill(ink, outline, CINNABAR.dark);
  stroke(ink, outline, GOLD.base, 2);
  // Spreading splits the text into characters, one to a row. Three of them stand at 17, 42 and 67
  // in a height of 84.
  for (const [place, word] of [...text].entries())
    write(ink, word, [width / 2, 17 + 25 * place, width], { ...GILT, size: 23 });
};

/** A blade that floats in its own light. */
const floatingBlade: Effect = (ink, moment) => {
  const { width, height, time } = moment;
  // Keeps whatever `radiance` does to the canvas state away from the blade.
  ink.save();
  radiance(ink, moment);
  ink.restore();
  // The sine makes one full swing of 8 pixels up and down while `time` grows by 1, so a loop of
  // that length closes without a jump. The 110 is half of 100 units at a scale of 2.2, which
  // brings the point 50, 50 of the shape to the middle.
  ink.translate(width / 2 - 110, height / 2 - 110 + 8 * Math.sin(2 * Math.PI * time));
  // Comes after the shift, as the distances above would otherwise be scaled too.
  ink.scale(2.2, 2.2);
  shapeOf('relic-blade')(ink, MATERIALS.thunder);
};

const FOLDER = 'res/ui/firstRecharge';
const BADGE = { kind: 'emblem', width: 96, height: 96 } as const;

/**
 * The number in a tier's file names is its `giftPackId`, such as `img_title9100.png`, while the
 * day tags count from 1.
 */
export const artwork: Artwork = {
  pictures: [
    ...TIERS.flatMap(({ row: { giftPackId: id, name }, title, motto, merits }): FrameRequest[] => [
      { name: `${FOLDER}/img_title${id}.png`, kind: 'title', text: title, height: 80 },
      { name: `${FOLDER}/img_min${id}.png`, kind: 'title', text: motto, height: 42 },
      { name: `${FOLDER}/img_right${id}.png`, paint: tablet, text: merits, width: 212, height: 270 },
      { name: `${FOLDER}/img_char${id}.png`, kind: 'ribbon', text: name, width: 190, height: 42 },
      { name: `${FOLDER}/img_char2_${id}.png`, kind: 'title', text: '三日连领', height: 52 },
    ]),
    ...[...'一二三'].map((day, place) => {
      // Gives `img_day1.png` to `img_day3.png`, which all tiers share.
      return {
        name: `firstRecharge/img_day${place + 1}.png`,
        paint: dayTag,
        text: `第${day}天`,
        width: 60,
        height: 84,
      };
    }),
    { name: `${FOLDER}/img_bg.jpg`, place: 'temple', time: 'dawn' },
    { name: 'firstRecharge/img_titleBg.png', kind: 'halo' },
    { name: 'firstRecharge/img_upTitle.png', kind: 'title', text: '侠客晋升', height: 72 },
    { name: 'firstRecharge/img_arrow.png', kind: 'down' },
    { name: 'firstRecharge/img_buyed.png', kind: 'seal', text: '已购买' },
    { name: 'firstRecharge/img_buyPre.png', kind: 'ribbon', text: '请先购买上一档', width: 216, height: 44 },
    { name: 'firstRecharge/btn_buy.png', kind: 'fightButton' },
    { name: 'firstRecharge/btn_skill.png', shape: 'crossed-swords', material: 'frost', text: '演示' },
    { name: 'firstRecharge/img_extr1.png', ...BADGE, shape: 'horse-head', material: 'gold', text: '绝版' },
    { name: 'firstRecharge/img_extr3.png', ...BADGE, shape: 'kimono', material: 'blossom', text: '衣橱' },
  ],
  movies: { [`${FOLDER}/first_*.json`]: () => ({ effect: floatingBlade, size: [340, 340], tone: GOLD, frames: 12 }) },
};
