import type { Path2D } from '@napi-rs/canvas';
import { paintJaw, paintRuff, paintSkull } from './beasts/heads';
import { disc, fill, glow, inField, line, part, roundBox, seedOf, stroke, wash } from './brushes';
import { bodyActor, castOf, mountActor } from './cast';
import { paintFigure } from './figure';
import { shadowFigure } from './floats';
import { clear, GOLD, JADE, PAPER, qualityTone, type Tone, toneOf } from './palette';
import { personActor } from './people/personActor';
import type { Ink, Painter, Sketch } from './sketch';

/** The body behind a picture's number is the one that its skeleton shows. A small number only counts people. */
const idIn = (name: string) => /\d{5,}/.exec(name)?.[0] ?? `${1 + (seedOf(name) % 2)}${name}`;

/** Head and shoulders in a field of 100. */
function bust(ink: Ink, { name, body }: Sketch): void {
  const cast = castOf(idIn(name), body);
  if ('woman' in cast) {
    const { joints, limbs } = personActor(cast).figure;
    ink.transform(0.62, 0, 0, 0.62, 44, 208);
    paintFigure(ink, { joints, limbs: limbs.filter(({ joint }) => !/weapon|Forearm|Hand|Drape/.test(joint)) });
    return;
  }
  ink.transform(0.66, 0, 0, 0.66, 36, 62);
  for (const paint of [paintRuff, paintJaw, paintSkull]) paint(ink, cast);
}

function clipped(ink: Ink, outline: Path2D, sketch: Sketch): void {
  ink.save();
  ink.clip(outline);
  inField(ink, sketch.width, sketch.height, () => bust(ink, sketch));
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

/** A monster's head: a beast's, unless its number or its feature says otherwise. */
export const beastPortrait: Painter = (ink, sketch) =>
  portrait(ink, /\d{5,}/.test(sketch.name) ? sketch : { ...sketch, name: `3000${sketch.seed}` });

/** The whole body, as large as the picture allows. */
export const standing: Painter = (ink, { name, width, height, body }) => {
  const cast = castOf(idIn(name), body);
  const scale = Math.min(height / 390, width / ('woman' in cast ? 340 : 420 * (cast.size ?? 1)));
  ink.transform(scale, 0, 0, scale, width / 2, height - 28 * scale);
  paintFigure(ink, shadowFigure);
  paintFigure(ink, bodyActor(idIn(name), body).figure);
};

/** The mount of the picture's number. */
export const mountPortrait: Painter = (ink, { name, width, height }) =>
  inField(ink, width, height, () => {
    ink.transform(0.215, 0, 0, 0.215, 50, 90);
    paintFigure(ink, mountActor(/\d+/.exec(name)?.[0] ?? name).figure);
  });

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
