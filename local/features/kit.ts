/*
 * Draws the small shared pictures and animations that several windows use. The painters for plates
 * and tags are made per quality, and namePlates pairs them under whatever file names a caller
 * gives, so other features can have the same set. Effects get the time with each frame and compute
 * everything from it, without any state between frames. The feature at the end only binds these
 * painters to file names and sizes.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, roundBox, shadowed, stroke, wash } from '../art/brushes';
import { type Effect, spark } from '../art/effects';
import { clear, GOLD, qualityTone } from '../art/palette';
import { prop } from '../art/props';
import type { FrameRequest } from '../art/request';
import type { Painter } from '../art/sketch';
import { write } from '../art/words';
import type { Feature } from '../Feature';

/**
 * Spreading the string gives one character for each quality, and the index plus 1 is that quality.
 * Another character adds a plate and a tag.
 */
const GRADES = [...'凡良上极仙神圣帝道'];

/** A hanging strip of silk that ends in a point. */
const namePlate =
  (quality: number): Painter =>
  (ink, { width, height }) => {
    const tone = qualityTone(quality);
    // The edge is the distance from the rim of the picture. At 56 by 208 an edge of 3 gives sides
    // from 3 to 53 and a point at 205; an edge of 8 gives the inner line, with its point at 200.
    const strip = (edge: number) =>
      new Path2D(
        `M${edge} ${edge}H${width - edge}V${height - 20 - edge / 2}L${width / 2} ${height - edge}L${edge} ${height - 20 - edge / 2}z`,
      );
    // The shadow is cast by a plain dark strip, which the gradient then covers exactly.
    shadowed(ink, [clear('#000000', 0.4), 4, 1], () => fill(ink, strip(3), tone.dark));
    fill(ink, strip(3), wash(ink, [0, 0, width, 0], tone.dark, tone.base, tone.dark));
    stroke(ink, strip(3), GOLD.base, 2);
    stroke(ink, strip(8), clear(GOLD.light, 0.5), 1);
  };

const gradeTag =
  (quality: number): Painter =>
  (ink, { text, width }) => {
    const tone = qualityTone(quality);
    const middle = width / 2;
    // The width alone places the disc, so the picture has to be square. At 56 the radii are 25 and
    // 22, which leaves a gold rim 3 wide.
    shadowed(ink, [clear('#000000', 0.4), 3, 1], () => fill(ink, disc(middle, middle, middle - 3), GOLD.base));
    fill(ink, disc(middle, middle, middle - 6), glow(ink, [middle, middle - 8, middle], tone.base, tone.dark));
    const colours = ['#ffffff', GOLD.light];
    write(ink, text, [middle, middle, width], {
      hand: 'brush',
      size: 30,
      colours,
      outline: tone.line,
      outlineWidth: 2,
    });
  };

/** What an orb in the middle leaves behind it on its way to the right. */
const trail: Painter = (ink, { width, height }) => {
  const [x, y] = [width / 2, height / 2];
  // The arc bulges to the right by 16, so the tail ends in a round head about the middle.
  const tail = new Path2D(`M0 ${y}L${x} ${y - 16}a16 16 0 0 1 0 32z`);
  fill(ink, tail, wash(ink, [0, 0, x, 0], clear(GOLD.base, 0), clear(GOLD.base, 0.6), GOLD.light));
};

/** Sparks that rise on both sides of a name. */
const risingSparks: Effect = (ink, { width, height, time }) => {
  for (let index = 0; index < 6; index++) {
    // While time goes from 0 to 1, a spark climbs a third of the way, to where the spark two
    // further on began. That one is on the same side, so the loop closes without a jump.
    const risen = (time / 3 + index / 6) % 1;
    // The sine is 0 at both ends of the climb, so a spark is invisible when it wraps from top to
    // bottom.
    const size = Math.sin(risen * Math.PI);
    spark(ink, index % 2 ? 16 : width - 16, 14 + (height - 28) * (1 - risen), 4 + 9 * size, clear(GOLD.light, size));
  }
};

/** Light that breathes round a button. */
const halo: Effect = (ink, { width, height, time }) => {
  // The strength swings between 0.3 and 1, so the light never goes out.
  const strength = 0.65 + 0.35 * Math.sin(time * 2 * Math.PI);
  const edge = roundBox(14, 14, width - 28, height - 28, 8);
  shadowed(ink, [clear('#ffb300', strength), 10, 0], () => stroke(ink, edge, clear('#ffd34d', strength), 3));
  spark(ink, 14 + time * (width - 28), 14, 10, GOLD.light);
  spark(ink, width - 14 - time * (width - 28), height - 14, 10, GOLD.light);
};

/** The plate and the tag of each quality, by the beginnings of their names. */
export const namePlates = (plate: string, tag: string) =>
  GRADES.flatMap((text, index): FrameRequest[] => [
    { name: `${plate}${index + 1}.png`, width: 56, height: 208, paint: namePlate(index + 1) },
    { name: `${tag}${index + 1}.png`, width: 56, height: 56, text, paint: gradeTag(index + 1) },
  ]);

/** The pictures of the parts that many windows share. */
export const kit: Feature = {
  pictures: [
    { name: 'res/bg/img_podium.png', kind: 'paleBackdrop', place: 'temple', time: 'day', width: 614, height: 388 },
    ...namePlates('res/ui/daolv/img_typeBg', 'res/ui/daolv/img_type'),
    { name: 'common/1.png', width: 138, height: 68, paint: trail },
  ],
  movies: {
    'res/animation/petName*.json': () => ({ effect: risingSparks, size: [84, 220] }),
    'res/animation/btnChangeEff.json': () => ({ effect: halo, size: [172, 82] }),
  },
  skeletons: { 'res/animation/gallery/fan.skel': () => prop('handheld-fan', 'gold') },
};
