/*
 * Builds the requests for the pictures of the arts: book covers, type stamps, name slips and
 * quality badges. Each request pairs a file name with a painter or a kind, and the painter gets
 * the request's text and size back when it draws. The names carry the type, quality or resource id
 * by which a picture is found.
 */
import type { MiFaRow } from '#data/skills/MiFaConfig';
import { disc, fill, line, roundBox, shadowed, stroke, wash } from '#local/art/brushes';
import type { FrameRequest } from '#local/art/index';
import { GOLD, INK, PAPER, qualityTone, SILVER, type Tone } from '#local/art/palette';
import type { Ink, Painter } from '#local/art/sketch';
import { write } from '#local/art/words';

const QUALITIES = [1, 2, 3, 4, 5, 6, 7];
const TYPES = ['拳', '剑', '身', '心'];

const urlOf = (name: string) => `res/ui/miFa/img_${name}.png`;

/** A manual, bound with thread. */
export function paintBook(ink: Ink, tone: Tone): void {
  const pages = roundBox(20, 8, 130, 154, 5);
  const cover = roundBox(12, 4, 132, 154, 5);
  shadowed(ink, ['#0008', 5, 2], () => fill(ink, pages, PAPER.dark));
  stroke(ink, pages, PAPER.line, 1.5);
  fill(ink, cover, wash(ink, [12, 4, 144, 158], tone.light, tone.base, tone.dark));
  stroke(ink, cover, tone.line, 2);
  line(ink, 'M30 5V157M13 28H30M13 63H30M13 98H30M13 133H30', GOLD.light, 2);
}

/** The slip of paper on the cover, written from top to bottom. */
const slip: Painter = (ink, { text, width, height }) => {
  const paper = roundBox(3, 2, width - 6, height - 4, 3);
  // The characters share the height less 8 pixels at either end. At a height of 128, four
  // characters get 28 pixels each and are written at size 28, while two get 56 and stop at size
  // 32.
  const step = (height - 16) / text.length;
  const look = {
    hand: 'brush',
    size: Math.min(32, step),
    colours: [INK.dark, INK.line],
    outline: '',
    outlineWidth: 0,
  } as const;
  fill(ink, paper, PAPER.light);
  stroke(ink, paper, PAPER.line, 2);
  // Half a step centres each character in its share: the first of four lies at 8 + 14 = 22.
  // Spreading the text splits it by code point, so a rare character outside the basic plane stays
  // whole.
  for (const [index, char] of [...text].entries()) write(ink, char, [width / 2, 8 + step * (index + 0.5), width], look);
};

const stamp =
  (tone: Tone): Painter =>
  (ink, { text, width }) => {
    const middle = width / 2;
    const look = { hand: 'brush', size: 23, colours: [PAPER.light, GOLD.light], outline: '', outlineWidth: 0 } as const;
    fill(ink, disc(middle, middle, middle - 2), tone.line);
    stroke(ink, disc(middle, middle, middle - 2), GOLD.base, 2);
    write(ink, text, [middle, middle, width], look);
  };

/** All that `ArtPicture` shows of some arts. */
export function artPictures(arts: readonly Pick<MiFaRow, 'name' | 'resId'>[]): FrameRequest[] {
  // Silver comes first to take number 0, so that the index of every other tone equals its quality.
  const books = [SILVER, ...QUALITIES.map(qualityTone)].map((tone, quality) => {
    const paint: Painter = ink => paintBook(ink, tone);
    return { name: urlOf(`itemBg${quality}`), paint, text: `${quality}`, width: 160, height: 170 };
  });
  const stamps = QUALITIES.flatMap(quality =>
    TYPES.map((text, index) => {
      // The type stands before the quality: name2_5 is the sword stamp in the tone of quality 5.
      return {
        name: urlOf(`name${index + 1}_${quality}`),
        paint: stamp(qualityTone(quality)),
        text,
        width: 36,
        height: 36,
      };
    }),
  );
  const slips = arts.map(({ name, resId }) => ({
    name: urlOf(`type${resId}`),
    paint: slip,
    text: name,
    width: 48,
    height: 128,
  }));
  const seals = QUALITIES.map((quality): FrameRequest => ({ name: urlOf(`quality${quality}`), kind: 'badge' }));
  return [...books, ...stamps, ...slips, ...seals];
}
