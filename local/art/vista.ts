/*
 * Paints two wide landscapes, one at night and one at dawn, from far to near: the sky first, then
 * peaks and clouds, and the closest things late. Each painter makes one dice function from the
 * sketch's seed and also hands it to its panorama. The order of the calls is therefore part of the
 * picture, as an extra roll shifts the numbers that later steps get. Heights are mostly shares of
 * the picture's height, which `at` turns into units.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, line, roundBox, stroke, wash } from './brushes';
import { Panorama } from './Panorama';
import { clear, GOLD } from './palette';
import { LIGHTS } from './places/lights';
import type { Ink, Painter } from './sketch';

/** Looks at the moon, the sword on the back and the robe in the wind. */
function wanderer(ink: Ink, x: number, y: number): void {
  const dark = '#0a1a26';
  ink.save();
  // The point given is where the feet stand: the shapes rise from about y 0 into negative y, and
  // the sword's end at -128 comes to about 147 above the ground after scaling.
  ink.translate(x, y);
  ink.scale(1.15, 1.15);
  for (const [shape, colour] of [
    ['M-9-88c-16 18-30 44-52 58c-8 6-20 8-26 4c14 12 34 10 44 4c-6 14-14 20-22 24c24 2 42-8 52-24z', '#173342'],
    ['M-8-92c8-6 18-6 22 2c6 26 10 60 12 92h-38c-2-32-6-60 4-94z', dark],
    ['M-6-92c-8 10-18 30-20 48l10 4c4-16 10-30 16-40z', dark],
    ['M-2-108c-2-10 6-16 12-12c4-6 10-4 10 0c-4 2-6 8-8 12zM-4-104c-12 6-20 18-32 22c14 2 26-4 34-14z', dark],
  ] as const)
    fill(ink, new Path2D(shape), colour);
  fill(ink, disc(4, -102, 9), dark);
  line(ink, 'M-26-46L30-128', dark, 4.2);
  line(ink, 'M22-122l10 8', GOLD.base, 3);
  // A thin bright edge on the right side, where the moon stands as seen from the figure.
  line(ink, 'M13-100c2 2 2 4 1 7M15-90c5 24 9 56 11 88', clear(LIGHTS.night.halo, 0.8), 1.8);
  ink.restore();
}

/** Mountains at night, a temple before the moon and somebody who looks at it: what players see first. */
export const moonlitTemple: Painter = (ink, { width, height, seed }) => {
  const roll = dice(seed);
  const scene = new Panorama(ink, LIGHTS.night, roll);
  const middle = width / 2;
  const at = (share: number) => height * share;
  scene.sky(width, at(0.66));
  scene.disc(middle + 30, at(0.452), 150);
  for (let i = 0; i < 5; i++) scene.drift(width * roll(), at(0.2 + roll() * 0.2), width * 0.2, 0.12);
  for (const { count, foot, spread, near } of [
    { count: 9, foot: 0.66, spread: 190, near: 0.05 },
    { count: 7, foot: 0.7, spread: 240, near: 0.35 },
  ]) {
    for (let i = 0; i < count; i++) {
      // Each peak keeps to the middle of its own slot, so they neither bunch up nor stand in even
      // steps. The first of 9 falls between 0.022 and 0.089 of the width.
      const x = ((i + 0.2 + roll() * 0.6) / count) * width;
      // Is 1 in the middle and 0 from 0.3 of the width away. As y grows downwards, it lowers the
      // tops near the middle and leaves the view open: at 0.15 of the width it is 0.5 and takes
      // 0.06 of the height off.
      const valley = Math.max(0, 1 - Math.abs(x - middle) / (width * 0.3));
      const top = at(0.39 + valley * 0.12 + roll() * 0.06);
      scene.peak({ x, top, foot: at(foot), spread: spread * (0.8 + roll() * 0.6), near });
    }
    for (let i = 0; i < 5; i++) scene.drift(width * ((i + roll()) / 5), at(foot - 0.06), width * 0.22, 0.3);
  }
  // Peak and pagoda share their x and almost their height, 0.502 and 0.505; move them together.
  scene.peak({ x: middle + 20, top: at(0.502), foot: at(0.8), spread: 380, near: 0.62, summit: 116 });
  scene.pagoda(middle + 20, at(0.505), 1.2, 5);
  scene.waterfall(middle + 66, at(0.58), 24, 200);
  scene.cranes(middle - 290, at(0.36), 4);
  scene.cloudSea(width, at(0.655), height);
  // Darkens the foot of the picture. Ledge, figure and bough come later and so keep their own
  // colours.
  fill(ink, roundBox(0, at(0.7), width, at(0.3)), wash(ink, [0, at(0.7), 0, height], clear('#06121b', 0), '#06121b'));
  scene.ledge(at(0.555), width * 0.39, 400);
  wanderer(ink, width * 0.346, at(0.566));
  scene.bough(width, at(0.385), 1.8);
};

/** A round stage of stone above the clouds. */
function stoneStage(ink: Ink, x: number, y: number): void {
  const stone = ['#d9d3bf', '#8fa3a0', '#4a6a72'];
  ink.save();
  ink.translate(x, y);
  // Squashes circles into ellipses, so all that follows can be drawn as if seen from above: radius
  // 400 becomes 108 high, and a drop of 70 about 19.
  ink.scale(1, 0.27);
  for (const [radius, drop] of [
    [400, 150],
    [330, 70],
  ] as const) {
    // The front wall of a tier: along the lower half of its foot from right to left, then back
    // along the lower half of its top, 70 higher.
    const side = new Path2D();
    side.arc(0, drop, radius, 0, Math.PI);
    side.arc(0, drop - 70, radius, Math.PI, 0, true);
    fill(ink, side, wash(ink, [-radius, 0, radius, 0], '#5f7f84', '#24454f', '#16323d'));
    fill(ink, disc(0, drop - 70, radius), wash(ink, [-radius, -radius, radius, radius], ...stone));
    stroke(ink, disc(0, drop - 70, radius - 10), clear(GOLD.light, 0.8), 5);
  }
  for (const radius of [250, 240, 120]) stroke(ink, disc(0, 0, radius), clear(GOLD.dark, 0.6), 4);
  for (let i = 0; i < 8; i++) {
    ink.save();
    ink.rotate((i * Math.PI) / 4);
    for (const row of [0, 1, 2]) {
      // The three bits of i choose the rows, 1 for a whole bar and 0 for a broken one, which gives
      // eight different signs. For i = 5, binary 101, rows 0 and 2 are whole and row 1 is broken.
      // Both kinds are 88 wide, as 36 + 16 + 36 is 88.
      const whole = (i >> row) & 1;
      line(ink, `M-44 ${-150 - row * 26}h${whole ? 88 : 36}${whole ? '' : 'm16 0h36'}`, clear('#3b4f50', 0.7), 11);
    }
    ink.restore();
  }
  fill(ink, disc(0, 0, 230), glow(ink, [0, 0, 230], clear('#fff6d8', 0.85), clear('#fff6d8', 0)));
  fill(ink, disc(0, 0, 120), glow(ink, [0, 0, 120], clear('#0c2531', 0.6), clear('#0c2531', 0)));
  ink.restore();
}

/** A stage above the clouds at daybreak, for whoever is about to set out. */
export const skyStage: Painter = (ink, { width, height, seed }) => {
  const roll = dice(seed);
  const scene = new Panorama(ink, LIGHTS.dawn, roll);
  const middle = width / 2;
  const at = (share: number) => height * share;
  scene.sky(width, at(0.6));
  scene.disc(middle, at(0.3), 170);
  for (let i = 0; i < 8; i++) scene.drift(width * roll(), at(0.12 + roll() * 0.25), width * 0.2, 0.3);
  for (let i = 0; i < 12; i++) {
    const x = ((i + 0.2 + roll() * 0.6) / 12) * width;
    const valley = Math.max(0, 1 - Math.abs(x - middle) / (width * 0.26));
    // One roll sets both nearness and breadth, so nearer peaks are also broader, from 170 up to
    // 250.
    const near = roll() * 0.4;
    scene.peak({ x, top: at(0.26 + valley * 0.16 + roll() * 0.08), foot: at(0.56), spread: 170 + near * 200, near });
  }
  scene.peak({ x: middle - 236, top: at(0.402), foot: at(0.58), spread: 220, near: 0.5, summit: 90 });
  scene.pagoda(middle - 236, at(0.405), 0.9, 4);
  scene.cranes(middle + 90, at(0.2), 5);
  scene.cloudSea(width, at(0.5), height);
  stoneStage(ink, middle, at(0.565));
  // Comes after the stage, so its lower part sinks into the dark as well.
  fill(
    ink,
    roundBox(0, at(0.62), width, at(0.38)),
    wash(ink, [0, at(0.62), 0, height], clear('#0c2531', 0), clear('#0c2531', 0.75), '#0c2531'),
  );
  scene.bough(width, at(0.33), 1.75);
};
