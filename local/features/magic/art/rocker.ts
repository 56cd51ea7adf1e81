/*
 * Turns a table of sizes and painters into picture requests, with each key as the name of its
 * file. `field` measures itself by the width it is given, while the other painters use fixed
 * coordinates, so their sizes in the table must change together with their paths.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, line, part, stroke, wash } from '#local/art/brushes';
import type { FrameRequest } from '#local/art/index';
import { CINNABAR, clear, GOLD, INK, JADE, type Tone } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';

/** A circle that fills its picture, so that the picture's size is the circle's. */
const field =
  (tone: Tone, strength: number): Painter =>
  (ink, { width }) => {
    // The edge is 4 wide and centred on the circle, so at a width of 200 the radius of 98 puts its
    // outer rim at 100. Height is not read, so the picture has to be square.
    const half = width / 2;
    const circle = disc(half, half, half - 2);
    fill(ink, circle, glow(ink, [half, half, half], clear(tone.base, strength / 3), clear(tone.base, strength)));
    stroke(ink, circle, tone.light, 4);
  };

const cancel: Painter = ink => {
  part(ink, disc(50, 50, 48), CINNABAR, 4);
  line(ink, 'M32 32L68 68M68 32L32 68', '#ffffff', 9);
};

const arrow: Painter = ink => {
  const shape = new Path2D('M2 26H250V2L318 40L250 78V54H2z');
  fill(ink, shape, wash(ink, [0, 0, 320, 0], clear(GOLD.base, 0.2), GOLD.light));
  stroke(ink, shape, clear(GOLD.dark, 0.8), 4);
};

const FRAMES: Record<string, [width: number, height: number, paint: Painter]> = {
  rocking_frame: [200, 200, field(INK, 0.6)],
  rocking_bar: [80, 80, ink => part(ink, disc(40, 40, 38), JADE, 4)],
  btnCancel: [100, 100, cancel],
  footRange: [400, 400, field(JADE, 0.3)],
  skillRange: [200, 200, field(GOLD, 0.6)],
  footAtkDir: [320, 80, arrow],
};

/** The stick with which skills are aimed, and its marks on the ground. */
export const rockerPictures: FrameRequest[] = Object.entries(FRAMES).map(([name, [width, height, paint]]) => {
  return { name: `mobileSkillRocking/${name}.png`, width, height, paint };
});
