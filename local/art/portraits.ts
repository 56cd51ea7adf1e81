import type { Path2D } from '@napi-rs/canvas';
import { beastFigure, beastHead, beastOf } from './beasts';
import { disc, fill, glow, inField, line, part, roundBox, seedOf, stroke, wash } from './brushes';
import { castOf } from './cast';
import { paintFigure } from './figure';
import { shadowFigure } from './floats';
import { humanFigure } from './humans';
import { clear, GOLD, JADE, PAPER, qualityTone, type Tone, toneOf } from './palette';
import { backHair, head, type Person, shoulders } from './people';
import type { Ink, Painter, Sketch } from './sketch';

function bust(ink: Ink, person: Person): void {
  ink.translate(50, 54);
  ink.scale(0.86, 0.86);
  ink.translate(-52, -48);
  backHair(ink, person, 66);
  shoulders(ink, person);
  head(ink, person);
}

/** The body behind a picture's number is the one that its skeleton shows. A small number only counts people. */
function castIn(name: string) {
  const body = /\d{4,}/.exec(name)?.[0];
  return castOf(body ?? `${1 + (seedOf(name) % 2)}${name}`);
}

function clipped(ink: Ink, outline: Path2D, { name, width, height }: Sketch): void {
  const cast = castIn(name);
  ink.save();
  ink.clip(outline);
  inField(ink, width, height, () => {
    if ('person' in cast) return bust(ink, cast.person);
    ink.translate(7, 9);
    ink.scale(0.86, 0.86);
    beastHead(ink, cast.beast);
  });
  ink.restore();
}

/** Head and shoulders without a ground: the ground and the frame are pictures of their own. */
export const portrait: Painter = (ink, sketch) =>
  clipped(ink, roundBox(4, 4, sketch.width - 8, sketch.height - 8, 10), sketch);

/** A round portrait with its ground and rim. */
export const medallion: Painter = (ink, sketch) => {
  const { width, height, seed } = sketch;
  const outline = disc(width / 2, height / 2, Math.min(width, height) / 2 - 3);
  const sky = toneOf((seed >>> 9) % 360, 0.25, 0.6);
  fill(ink, outline, wash(ink, [0, 0, 0, height], sky.dark, sky.base, sky.light));
  clipped(ink, outline, sketch);
  stroke(ink, outline, GOLD.line, 5);
  stroke(ink, outline, GOLD.base, 2.5);
};

/** The round portrait of a figure that new players choose, by its place among them. */
export const heroPortrait: Painter = (ink, sketch) =>
  medallion(ink, { ...sketch, name: `101${/\d+/.exec(sketch.name)?.[0] ?? 1}000` });

export const beastPortrait: Painter = (ink, { width, height, seed }) =>
  inField(ink, width, height, () => {
    ink.translate(5, 7);
    ink.scale(0.9, 0.9);
    beastHead(ink, beastOf(seed));
  });

/** The whole body, as tall as the picture allows. */
export const standing: Painter = (ink, { name, width, height }) => {
  const cast = castIn(name);
  const scale = Math.min(height / 372, width / 210);
  ink.translate(width / 2 - 10 * scale, height - 12 * scale);
  ink.scale(scale, scale);
  paintFigure(ink, shadowFigure);
  paintFigure(ink, 'person' in cast ? humanFigure(cast.person) : beastFigure(cast.beast));
};

/** A collector's card: a misty sky in the colour of its quality inside a gold frame. */
export function heroCard(tone: Tone): Painter {
  return (ink, { width, height }) => {
    const outline = roundBox(3, 3, width - 6, height - 6, 10);
    fill(ink, outline, wash(ink, [0, 0, 0, height], tone.dark, tone.base, tone.light));
    fill(
      ink,
      outline,
      glow(ink, [width / 2, height * 0.45, width * 0.7], clear(PAPER.light, 0.7), clear(PAPER.light, 0)),
    );
    stroke(ink, outline, GOLD.line, 6);
    stroke(ink, outline, wash(ink, [0, 0, width, height], GOLD.light, GOLD.base, GOLD.dark), 4);
    stroke(ink, roundBox(8, 8, width - 16, height - 16, 6), clear(GOLD.light, 0.7), 1);
  };
}

/** What lies behind a portrait: a misty sky in the colour of its grade. */
export function portraitGround(tone: Tone): Painter {
  return (ink, { width, height }) => {
    const path = roundBox(2, 2, width - 4, height - 4, 11);
    fill(ink, path, wash(ink, [0, 0, 0, height], tone.dark, tone.base, tone.light));
    fill(
      ink,
      path,
      glow(ink, [width / 2, height * 0.4, width * 0.55], clear(PAPER.light, 0.65), clear(PAPER.light, 0)),
    );
    stroke(ink, path, tone.line, 1.5);
  };
}

/** A frame round a portrait, richer with every kind. */
export const portraitFrame: Painter = (ink, { width, height, seed }) => {
  const tone = seed % 3 === 0 ? JADE : qualityTone(3 + (seed % 6));
  const outline = roundBox(4, 4, width - 8, height - 8, 11);
  stroke(ink, outline, GOLD.line, 8);
  stroke(ink, outline, wash(ink, [0, 0, width, height], GOLD.light, GOLD.base, GOLD.dark), 6);
  stroke(ink, outline, tone.base, 2);
  inField(ink, width, height, () => {
    for (const flip of [1, -1]) {
      ink.save();
      ink.translate(50, 0);
      ink.scale(flip, 1);
      part(ink, 'M-50 30c-2-18 8-30 26-28c-6 4-6 8-12 9c-6 2-8 6-14 19z', tone, 2);
      part(ink, 'M-50 72c0 16 8 28 26 26c-6-4-6-8-12-9c-6-2-8-6-14-17z', tone, 2);
      ink.restore();
    }
    part(ink, 'M50 1l9 8l-9 9l-9-9z', GOLD, 2);
    line(ink, 'M44 96h12', GOLD.light, 3);
  });
};
