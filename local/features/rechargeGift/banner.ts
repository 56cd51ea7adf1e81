/*
 * Paints a banner with a large gilded title and a smaller motto beneath it. The headline goes
 * first, without the words, and the words are then written over it.
 */
import { headline } from '#local/art/backdrops';
import { GOLD, INK, PAPER } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { write } from '#local/art/words';

/** A headline whose words keep to the left: controls lie on the right. */
export const banner: Painter = (ink, sketch) => {
  // Lines after the second are dropped.
  const [title = '', motto = ''] = sketch.text.split('\n');
  // A picture of 590 by 174 gives x 177, y 87 and a room of about 307.
  const [x, y, room] = [sketch.width * 0.3, sketch.height / 2, sketch.width * 0.52];
  headline(ink, { ...sketch, text: '' });
  const gilt = { colours: ['#ffffff', GOLD.light, GOLD.base], outline: GOLD.line, outlineWidth: 3.5 };
  write(ink, title, [x, y - 20, room], { hand: 'brush', size: 58, ...gilt });
  const plain = { colours: [PAPER.light, PAPER.base], outline: INK.line, outlineWidth: 2 };
  write(ink, motto, [x, y + 38, room], { hand: 'brush', size: 25, ...plain });
};
