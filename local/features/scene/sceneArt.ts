import { Path2D } from '@napi-rs/canvas';
import { disc, fill, oval, roundBox, stroke } from '#local/art/brushes';
import { type Effect, spark } from '#local/art/effects';
import { CINNABAR, clear, GOLD, INK, type Tone } from '#local/art/palette';
import type { Artwork } from '#local/art/request';
import type { Painter } from '#local/art/sketch';

/** A ring that lies on the ground. */
const floorRing =
  (tone: Tone): Painter =>
  (ink, { width, height }) => {
    const ring = (inset: number) => oval(width / 2, height / 2, width / 2 - 2 * inset, height / 2 - inset);
    fill(ink, ring(3), clear(tone.base, 0.22));
    stroke(ink, ring(3), clear(tone.base, 0.9), 4);
    stroke(ink, ring(9), clear(tone.light, 0.7), 2);
  };

/** Dark, for light words. Its tail hangs at the lower left, outside what is stretched. */
const speech: Painter = (ink, { width, height }) => {
  const foot = height - 11;
  const path = roundBox(1, 1, width - 2, foot - 1, 8);
  path.addPath(new Path2D(`M12 ${foot - 1}L6 ${height - 1}L28 ${foot - 1}z`));
  stroke(ink, path, GOLD.base, 2.4);
  fill(ink, path, INK.dark);
};

/** An exclamation mark that bobs. */
const missionMark: Effect = (ink, { width, time }) => {
  ink.translate(width / 2, 5 + 3 * Math.sin(2 * Math.PI * time));
  for (const part of [new Path2D('M-7 2Q0-3 7 2L3 26H-3z'), disc(0, 36, 5)]) {
    stroke(ink, part, GOLD.line, 4);
    fill(ink, part, GOLD.base);
  }
};

const flake: Effect = (ink, { width, height, time }) =>
  spark(ink, width / 2, height / 2, width * (0.27 + 0.05 * Math.sin(2 * Math.PI * time)), '#ffffff');

/** A lotus that opens on the ground and fades. */
const lotusPrint: Effect = (ink, { width, height, time }) => {
  ink.globalAlpha = Math.min(1, 2 - 2 * time);
  ink.translate(width / 2, height / 2);
  ink.scale(0.6 + 0.4 * time, 0.3 + 0.2 * time);
  for (let petal = 0; petal < 6; petal++) {
    fill(ink, disc(18, 0, 12), '#f7b6cb');
    ink.rotate(Math.PI / 3);
  }
  fill(ink, disc(0, 0, 9), '#f6d76b');
};

/** What is seen round the actors. The snow and the footprint are for the gallery of the scenes. */
export const sceneArt: Artwork = {
  pictures: [
    { name: 'sceneRes/BubbleBg.png', width: 90, height: 52, paint: speech },
    { name: 'sceneRes/img_bossFloor.png', width: 200, height: 90, paint: floorRing(CINNABAR) },
    { name: 'res/icon/scene/footRange.png', width: 896, height: 448, paint: floorRing(GOLD) },
  ],
  movies: {
    'res/animation/mission/missionEff*.json': () => ({ effect: missionMark, size: [36, 54] }),
    'res/animation/weather/*.json': () => ({ effect: flake, size: [26, 26] }),
    'res/atlas/eff/9001_0.json': () => ({ effect: lotusPrint, size: [64, 36] }),
  },
};
