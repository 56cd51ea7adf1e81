/*
 * Describes the pictures of the month card window. `card` paints a face from `FACES`, and
 * `pictures` asks for the large cards, two small ones, the background, the titles and a button.
 * The place of a face in `FACES` decides its file number, so reordering the list swaps the
 * pictures.
 */
import { backdrop } from '#local/art/backdrops';
import { fill, roundBox, wash } from '#local/art/brushes';
import { clear, GOLD, INK } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Motif, Painter } from '#local/art/sketch';
import { write } from '#local/art/words';
import { goldFrame } from '../pets/artwork';

/** A card: its emblem in a scene, and its name at the foot. */
const card: Painter = (ink, sketch) => {
  const { width, height, text } = sketch;
  // Darkness grows from half the height to 85% of it: on a card 258 high, from 129 to about 219.
  // The name at 78% stands on the dark part.
  const shade = wash(ink, [0, height * 0.5, 0, height * 0.85], clear(INK.line, 0), clear(INK.line, 0.9));
  const gilt = { colours: ['#ffffff', GOLD.light, GOLD.base], outline: GOLD.line, outlineWidth: width / 70 };
  backdrop(ink, sketch);
  fill(ink, roundBox(0, 0, width, height), shade);
  write(ink, text, [width / 2, height * 0.78, width * 0.8], { hand: 'brush', size: width / 4.2, ...gilt });
  // The order is that of layers: scene, shade, name, and the frame last so that nothing covers its
  // edge.
  goldFrame(ink, sketch);
};

const FACES: readonly (Motif & { text: string })[] = [
  { text: '月卡', place: 'lake', time: 'night', shape: 'moon', material: 'silver' },
  { text: '潜龙卡', place: 'peaks', time: 'dawn', shape: 'dragon-head', material: 'jade' },
  { text: '龙腾卡', place: 'heaven', time: 'dusk', shape: 'imperial-crown', material: 'gold' },
];

/**
 * Pages count from 1 and `FACES` from 0, so `img_small2` shows 潜龙卡 and `img_small3` shows 龙腾卡.
 */
export const pictures: FrameRequest[] = [
  ...FACES.map((face, place) => ({
    ...face,
    name: `monthCard2/img_card${place + 1}.png`,
    paint: card,
    width: 188,
    height: 258,
  })),
  ...[2, 3].map(page => ({ ...FACES[page - 1], name: `monthCard2/img_small${page}.png`, paint: card })),
  { name: 'res/ui/monthCard2/img_bg.jpg', place: 'stars', time: 'night' },
  { name: 'monthCard2/img_t1.png', kind: 'title', text: '月卡特权', height: 84 },
  { name: 'monthCard2/img_t2.png', kind: 'title', text: '终身特权', height: 84 },
  { name: 'monthCard2/img_sale.png', kind: 'title', text: '双卡秒杀', height: 46 },
  { name: 'monthCard2/btn_all.png', kind: 'fightButton' },
];
