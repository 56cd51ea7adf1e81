/*
 * Runs ScrollPicture headless against textures that have a size but no image. Each test registers
 * them by address, waits for isLoaded, then lets time pass and reads the drawn pieces back from
 * the picture's graphics. The strip tests share openStrip.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { type DrawCommand, textures } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { ScrollPicture } from './ScrollPicture';

beforeEach(startCore);

function addPicture(url: string, width: number, height: number): void {
  textures.add(url, new Texture({ source: new TextureSource({ width, height }) }));
}

const strip = (picture: ScrollPicture) => picture.graphics.children as DrawCommand[];

async function openStrip(speed: number): Promise<ScrollPicture> {
  addPicture('bg.jpg', 1000, 1280);
  const picture = open(ScrollPicture);
  // autoPlay and speed go in before bgUrls, since the finished load reads them to cut the picture
  // in three and to start the frame loop.
  Object.assign(picture, { autoPlay: true, speed, bgUrls: ['bg.jpg'] });
  await until(() => picture.isLoaded, 'the background');
  picture.resetSize(1800, 1280);
  return picture;
}

test('a still picture has its own size and goes with its file', async () => {
  addPicture('bg.jpg', 1500, 1334);
  const picture = open(ScrollPicture);
  picture.bgUrls = ['bg.jpg'];
  await until(() => picture.isLoaded, 'the background');
  expect([picture.width, picture.height, strip(picture).length]).toEqual([1500, 1334, 1]);
  picture.dispose();
  expect(textures.find('bg.jpg')).toBeUndefined();
});

test.each([
  ['left', -7],
  ['right', 9],
])('a strip that moves %s covers its box without end, its pieces in order', async (_, speed) => {
  const picture = await openStrip(speed);
  const widths = new Set<string>();
  for (let step = 0; step < 900; step++) {
    passTime();
    const pieces = strip(picture);
    // A frame fills up the strip before it moves it, so an edge may fall short by one step: 9 on
    // the left, or 7 before 1800.
    expect(pieces[0]!.x).toBeLessThanOrEqual(Math.max(speed, 0));
    expect(pieces.at(-1)!.x + pieces.at(-1)!.texture.width).toBeGreaterThanOrEqual(1800 + Math.min(speed, 0));
    widths.add(pieces.map(({ texture }) => texture.width).join());
  }
  // A row must be a run of the repeating widths; 334,334 would show a piece out of turn.
  expect([...widths].every(row => '333,333,334,'.repeat(5).includes(row))).toBe(true);
  expect(strip(picture).length).toBeLessThan(9);
});

// 1 / 0.25 is a whole number, so the strip waits 4 frames for one pixel; 1 / 0.3 is not, so it
// moves 0.3 each frame.
test.each([
  [0.25, 4, 1],
  [0.3, 1, 0.3],
  [3, 1, 3],
])('speed %d takes a step every %i frames', async (speed, frames, pixels) => {
  const picture = await openStrip(speed);
  // Moving right adds pieces at the front, so the last one stays the same.
  const { x } = strip(picture).at(-1)!;
  passTime(17 * frames);
  expect([picture.frameGap, strip(picture).at(-1)!.x - x]).toEqual([frames, expect.closeTo(pixels)]);
});

test('a decoration waits for the background and stands in its lower right corner', async () => {
  addPicture('tree.png', 200, 100);
  addPicture('bg.jpg', 720, 1600);
  const picture = open(ScrollPicture);
  picture.flowerUrl = 'tree.png';
  expect(picture.tree!.visible).toBe(false);
  picture.bgUrls = ['bg.jpg'];
  await until(() => picture.isLoaded, 'the background');
  // 960 is 0.75 of the stage's 1280, which is less than the picture's 1600; 190 is the width less
  // 10.
  expect(picture.tree).toMatchObject({ visible: true, x: 720, y: 960, pivotX: 190 });
  // The swing ends after 100 + 1100 ms and the next rests for 100, so 1250 falls between them.
  passTime(1250);
  expect(picture.tree!.rotation).toBeCloseTo(-7);
});
