import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, inField, part, roundBox, shadowed, stroke, wash } from './brushes';
import { MATERIALS } from './materials';
import { CINNABAR, clear, GOLD, INK, mix, type Tone, toneOf } from './palette';
import { shapeOf } from './shapes';
import type { Ink, Painter, Sketch } from './sketch';
import { TREASURES, treasureFor } from './treasures';
import { write } from './words';

/** Without a material, every name has a colour of its own. */
export function toneIn({ material, seed }: Sketch): Tone {
  return material ? MATERIALS[material] : toneOf((seed >>> 6) % 360, 0.5, 0.52);
}

/** Paints a picture's shape round a point. Without one, a name such as "pill3" tells it, and any other gets one by lot. */
export function paintShape(ink: Ink, sketch: Sketch, [x, y, size]: [number, number, number]): void {
  const named = TREASURES[/^[a-zA-Z]+/.exec(sketch.name)?.[0] as keyof typeof TREASURES];
  const shape = sketch.shape ? shapeOf(sketch.shape) : (named ?? treasureFor(sketch.seed));
  ink.save();
  ink.translate(x - size / 2, y - size / 2);
  inField(ink, size, size, () => shape(ink, toneIn(sketch)));
  ink.restore();
}

/** The name at an emblem's foot. */
function label(ink: Ink, { text, width, height }: Sketch): void {
  const size = Math.min(26, height * 0.26);
  write(ink, text, [width / 2, height - size * 0.62, width - 5], {
    hand: 'brush',
    size,
    colours: ['#ffffff', '#fffbe8', GOLD.light],
    outline: INK.line,
    outlineWidth: size * 0.14,
  });
}

/** A dark ground in the emblem's colour, with rays behind the middle. */
function radiant(ink: Ink, outline: Path2D, tone: Tone): void {
  const deep = mix(tone.line, '#0b1620', 0.45);
  fill(ink, outline, glow(ink, [50, 52, 56], mix(tone.dark, tone.line, 0.15), mix(tone.dark, deep, 0.7), deep));
  ink.save();
  ink.clip(outline);
  ink.translate(50, 50);
  for (let ray = 0; ray < 12; ray++) {
    ink.rotate(Math.PI / 6);
    fill(ink, new Path2D('M0 0L70 -8V8z'), clear(tone.light, 0.08));
  }
  ink.restore();
}

/** An emblem on a plate, which `ground` paints in a field of 100; `size` is the shape's in that field. */
function mounted(size: number, ground: (ink: Ink, tone: Tone) => void): Painter {
  return (ink, sketch) => {
    const { width, height, state, text } = sketch;
    if (state > 1) ink.translate(0, 1);
    inField(ink, width, height, () => {
      if (text) ink.transform(0.92, 0, 0, 0.92, 4, 0);
      ground(ink, toneIn(sketch));
      paintShape(ink, sketch, [50, 49, size]);
    });
    label(ink, sketch);
  };
}

const gilding = (ink: Ink) => wash(ink, [20, 4, 70, 96], GOLD.light, GOLD.base, GOLD.dark);

/** The bare thing, for item cells. */
export const icon = mounted(94, () => {});

/** A round button with a gold rim. */
export const emblem = mounted(70, (ink, tone) => {
  shadowed(ink, [clear('#0a1418', 0.55), 4, 2], () => fill(ink, disc(50, 49, 45), GOLD.line));
  fill(ink, disc(50, 49, 43.5), gilding(ink));
  fill(ink, disc(50, 49, 39.5), GOLD.line);
  radiant(ink, disc(50, 49, 38.3), tone);
});

/** A square tile, for skills and buffs. */
export const tile = mounted(80, (ink, tone) => {
  fill(ink, roundBox(1, 1, 98, 98, 11), GOLD.line);
  fill(ink, roundBox(2.2, 2.2, 95.6, 95.6, 10), gilding(ink));
  radiant(ink, roundBox(5, 5, 90, 90, 8), tone);
  stroke(ink, roundBox(5, 5, 90, 90, 8), GOLD.line, 1.2);
});

/** A shield with ribbons, for ranks and honours. */
export const crest = mounted(56, (ink, tone) => {
  part(ink, 'M26 56L8 88l16-3l7 13l19-26l19 26l7-13l16 3L74 56z', CINNABAR, 2.5);
  part(ink, 'M50 3C62 11 74 13 88 13C90 52 80 76 50 93C20 76 10 52 12 13C26 13 38 11 50 3z', GOLD, 2.5);
  const field = new Path2D('M50 10C60 16 70 18 82 19C83 50 74 71 50 85C26 71 17 50 18 19C30 18 40 16 50 10z');
  radiant(ink, field, tone);
  stroke(ink, field, GOLD.line, 1.5);
});

/** A thing on a lucky cloud, for the icons that stand over the scene. */
export const charm: Painter = (ink, sketch) => {
  const tone = toneIn(sketch);
  inField(ink, sketch.width, sketch.height, () => {
    fill(ink, disc(50, 46, 46), glow(ink, [50, 46, 46], tone.light, clear(tone.base, 0.6), clear(tone.base, 0)));
    const cloud = 'M14 84C2 82 3 66 15 66c0-11 15-14 20-6h30c5-8 20-5 20 6c12 0 13 16 1 18c-20 4-52 4-72 0z';
    part(ink, cloud, { light: '#ffffff', base: '#fdf3d8', dark: mix(tone.base, '#ffffff', 0.4), line: tone.line }, 2);
    paintShape(ink, sketch, [50, 41, 78]);
  });
  label(ink, sketch);
};
