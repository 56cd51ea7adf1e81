/*
 * Paints the pictures that guides use: a pointing hand, a spotlight and a speaker above a text
 * plate. The painters hold fixed coordinates fitted to the sizes requested at the end, so a new
 * size there calls for new numbers here.
 */
import { cel, disc, fill, glow, line, roundBox, shadowed, stroke, wash } from '#local/art/brushes';
import { KINDS } from '#local/art/kinds';
import { GOLD, INK, SKIN } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';

/** Its fingertip is at 14, 6. */
const HAND =
  'M9 12 C7 3 18 0 21 8 L29 28 C30 21 39 21 41 28 C43 22 51 23 52 30 C56 26 62 29 63 36 L65 52 C66 60 63 65 61 69 L36 76 C28 69 16 62 9 53 C4 46 12 40 18 46 L23 50 Z';

const hand: Painter = ink => {
  shadowed(ink, ['rgba(0,0,0,0.5)', 4, 2], () => cel(ink, HAND, SKIN));
  line(ink, 'M29 28 L33 39 M41 28 L44 38 M52 30 L54 38', SKIN.line, 2);
  // The cuff is drawn last, so that it covers the open end of the wrist.
  cel(ink, 'M31 74 L64 64 L68 78 L36 88 Z', GOLD);
};

/** Black but for a soft round light. It lies in the square hole of the mask. */
const spotlight: Painter = (ink, { width, height }) => {
  // The repeated clear stops hold the middle open and push the darkening out towards the rim.
  const edge = ['#0000', '#0000', '#0000', '#0000', '#0000', '#000'];
  fill(ink, roundBox(0, 0, width, height), glow(ink, [width / 2, height / 2, width / 2], ...edge));
};

/** A fairy who looks over a dark plate for two lines of text. */
const speaker: Painter = (ink, sketch) => {
  // The shift is meant for the medallion alone; without the restore the plate and its studs would
  // move by 25, 26 as well.
  ink.save();
  ink.translate(25, 26);
  KINDS.medallion.paint(ink, { ...sketch, width: 130, height: 130 });
  ink.restore();
  // The medallion reaches down to 26 + 130 = 156, so the plate, drawn after it from 146, overlaps
  // its lowest 10.
  const plate = roundBox(1.5, 146, sketch.width - 3, 68, 12);
  fill(ink, plate, wash(ink, [0, 146, 0, 214], INK.dark, INK.line));
  stroke(ink, plate, GOLD.base, 2);
  for (const x of [16, sketch.width - 16]) fill(ink, disc(x, 146, 4), GOLD.light);
};

export const pictures: readonly FrameRequest[] = [
  { name: 'mainUI/img_guideA.png', kind: 'black', width: 74, height: 94, paint: hand },
  { name: 'common/guidecircel.png', kind: 'black', width: 200, height: 200, paint: spotlight },
  {
    name: 'res/bg/img_guideBg.png',
    kind: 'black',
    width: 180,
    height: 220,
    body: { woman: true, garb: 'robe', cloth: 'blossom', headgear: 'flower' },
    paint: speaker,
  },
  { name: 'res/bg/img_guideChat.png', kind: 'jadeRibbon', text: '点此与道友闲谈', width: 260, height: 44 },
];
