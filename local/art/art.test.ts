/*
 * Checks the art generators by their output: atlases and movies are parsed back from their JSON,
 * pictures are decoded and measured, and skeletons are loaded and posed with the Spine runtime.
 * Most tests ask for a file by its resource address or by a request object and then look at sizes,
 * alpha values or bone positions. None compares against a stored image, so a drawing may change
 * its looks as long as these rules hold. The caching test swaps the painter for a counting mock.
 */
import {
  AtlasAttachmentLoader,
  MixBlend,
  MixDirection,
  Skeleton,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test, vi } from 'vitest';
import { ArtFiles } from '../content/ArtFiles';
import { features } from '../features';
import { PLACES, type PlaceName } from './backdrops';
import { fileEntry } from './files';
import { atlas, type FrameRequest, movie, picture, prop, sharedPictures, skeleton } from './index';
import { kept } from './kept';
import { shapeOf } from './shapes';

/**
 * `frame` is the rectangle on the atlas page and `sourceSize` the picture before its empty border
 * was cut. `spriteSourceSize` is how far inside that picture the cut rectangle begins.
 */
interface Frame {
  frame: { x: number; y: number; w: number; h: number; idx: number };
  spriteSourceSize: { x: number; y: number };
  sourceSize: { w: number; h: number };
}

const framesOf = (description: string) => JSON.parse(description).frames as Record<string, Frame>;

test('an atlas holds the asked pictures in order, each inked where its frame says', async () => {
  // Two requests share the name "a.png". Frames are keyed by name, so these five requests give
  // four keys.
  const requests: FrameRequest[] = [
    { name: 'btn_b.png', width: 150, height: 54, states: 3 },
    { name: 'a.png', kind: 'seal', text: '已领取' },
    { name: 'num.png', chars: '0123456789万', height: 20 },
    { name: 'empty.png', kind: 'empty' },
    { name: 'a.png', kind: 'lock' },
  ];
  const { description, pages } = await atlas('bag', requests);
  const frames = framesOf(description);
  expect(Object.keys(frames)).toEqual(['btn_b.png', 'a.png', 'num.png', 'empty.png']);
  expect(JSON.parse(description).meta).toMatchObject({ prefix: 'bag/', image: 'bag.png' });

  // What callers cut or stretch keeps its border, everything else loses it.
  expect(frames['btn_b.png']).toMatchObject({ frame: { w: 150, h: 162 }, spriteSourceSize: { x: 0, y: 0 } });
  // The strip holds 11 characters in cells of one width, so its width must divide by 11. Trimming
  // it would shift the cells.
  expect(frames['num.png']!.frame.w % 11).toBe(0);
  const { frame, spriteSourceSize: trim, sourceSize } = frames['a.png']!;
  expect(sourceSize).toEqual({ w: 120, h: 92 });
  expect(trim.x).toBeGreaterThan(0);
  expect(trim.x + frame.w).toBeLessThan(120);

  const page = await loadImage(pages[0]!);
  const ink = createCanvas(page.width, page.height).getContext('2d');
  ink.drawImage(page, 0, 0);
  // Every fourth byte of RGBA data is an alpha value.
  const alphas = ({ x, y, w, h }: Frame['frame']) => ink.getImageData(x, y, w, h).data.filter((_, i) => i % 4 === 3);
  expect(alphas(frame).some(alpha => alpha > 200)).toBe(true);
  // A single zero means that an empty picture still has a frame, of one transparent pixel.
  expect([...alphas(frames['empty.png']!.frame)]).toEqual([0]);
});

test('the nine-slice margins of shared pictures leave a middle to stretch', async () => {
  const pictures = sharedPictures('common');
  const frames = framesOf((await atlas('common', pictures)).description);
  for (const { name, grid = '' } of pictures) {
    // The order is top, right, bottom, left, and numbers left out count as 0. The sums must stay
    // strictly below the size, so that at least one pixel is left to stretch.
    const [top = 0, right = 0, bottom = 0, left = 0] = grid.split(',').map(Number);
    const { sourceSize } = frames[name]!;
    expect(left + right, name).toBeLessThan(sourceSize.w);
    expect(top + bottom, name).toBeLessThan(sourceSize.h);
  }
});

test('a file that layouts stretch is drawn at its natural size', async () => {
  // The top and bottom margins add up to 287 + 97 = 384, more than the 120 asked for. In the
  // natural height of 420 they leave 36 to stretch.
  const stretched = { name: '', width: 120, height: 120, grid: '287,0,97,0', text: undefined };
  const { width, height } = await loadImage(await picture('res/bg/img_fight_victoryBg.png', stretched));
  expect([width, height]).toEqual([720, 420]);
});

test('an unknown shape is a fault that offers the nearest ones', async () => {
  await expect(picture('res/icon/big/tigre-head_gold.png')).rejects.toThrow(/"tigre-head".*tiger-head/);
});

test('every shape that a feature or a sample row names is there', () => {
  const rows: { icon?: unknown }[] = features.flatMap(({ tables = {} }) => Object.values(tables).flat());
  const named = [
    ...features.flatMap(({ pictures = [] }) => pictures),
    ...rows.map(({ icon }) => fileEntry(`res/icon/big/${icon}.png`)),
  ].flatMap(one => one?.shape ?? []);
  // Guards the loop below, which would pass without checking anything if the list came out empty.
  expect(named).toContain('saddle');
  for (const shape of named) expect(() => shapeOf(shape)).not.toThrow();
});

test.each(Object.keys(PLACES) as PlaceName[])('the place "%s" leaves no gap, upright or wide', async place => {
  for (const [width, height] of [
    [90, 190],
    [200, 50],
  ] as const) {
    const ink = createCanvas(width, height).getContext('2d');
    ink.drawImage(await loadImage(await picture('a.png', { name: '', place, width, height })), 0, 0);
    // The canvas starts transparent, so a spot that the place leaves unpainted shows as an alpha
    // below 160.
    expect(ink.getImageData(0, 0, width, height).data.some((value, i) => i % 4 === 3 && value < 160)).toBe(false);
  }
});

test('what features name holds over what an address suggests, an exact address over a pattern', async () => {
  // "2.skel" fits both the pattern and the exact address, "1.skel" only the pattern. The action's
  // name tells which entry drew the file.
  const files = new ArtFiles([
    { skeletons: { 'res/animation/x/*.skel': () => prop('anvil', 'iron', { actions: ['any'] }) } },
    { skeletons: { 'res/animation/x/2.skel': () => prop('anvil', 'gold', { actions: ['exact'] }) } },
    { bodies: { 1999000: { species: 'snake' } } },
  ]);
  const read = async (address: string) => JSON.parse(`${await files.find(address)}`);
  expect((await read('res/animation/x/1.skel')).animations).toHaveProperty('any');
  expect((await read('res/animation/x/2.skel')).animations).toHaveProperty('exact');
  expect((await read('res/atlas/hum/cloth/1999000.skel')).bones).toContainEqual(
    expect.objectContaining({ name: 'jaw' }),
  );
});

test('a drawing outlasts its process, until its request or its painter changes', async () => {
  // A fresh name keeps drawings from earlier runs from answering the first call.
  const name = crypto.randomUUID();
  const draw = vi.fn(async () => Buffer.from('drawn'));
  // The new map stands for the empty memory of a new process, so a drawing that is found again
  // must have been kept elsewhere.
  const inNewProcess = (request: object) => kept(request, draw, new Map());
  await inNewProcess({ name, paint: () => 1 });
  expect(`${await inNewProcess({ name, paint: () => 1 })}`).toBe('drawn');
  expect(draw).toHaveBeenCalledTimes(1);
  await inNewProcess({ name, paint: () => 2 });
  // The painter is back to the first one, so only the added width sets this request apart. With
  // the changed painter before it, that makes three drawings.
  await inNewProcess({ name, paint: () => 1, width: 2 });
  expect(draw).toHaveBeenCalledTimes(3);
});

test('a movie has a display time for each frame', async () => {
  const { description, pages } = await movie('res/atlas/eff/1001_0.json');
  const count = Object.keys(framesOf(description)).length;
  expect(count).toBeGreaterThan(5);
  expect(JSON.parse(description).meta.frameGap.split(',')).toHaveLength(count);
  // A PNG file begins with one non-text byte, followed by these three letters.
  expect(pages[0]!.subarray(1, 4).toString()).toBe('PNG');
});

test.each([
  ['a man', 'res/atlas/hum/cloth/1001.skel', 280],
  ['a woman', 'res/atlas/hum/cloth/2001.skel', 280],
  ['a monster', 'res/atlas/hum/cloth/3001.skel', 100],
  ['a mount', 'res/atlas/hum/horse/1.skel', 80],
])('the skeleton of %s reads, stands on its foot point and moves', async (_, address, height) => {
  const files = await skeleton(address);
  const regions = new TextureAtlas(files.atlas);
  const data = new SkeletonJson(new AtlasAttachmentLoader(regions)).readSkeletonData(files.skeleton);
  const body = new Skeleton(data);
  // Spine's y axis points up and the foot point is at 0, so the figure may reach less than 20
  // below it.
  expect(data.y).toBeGreaterThan(-20);
  expect(data.y + data.height).toBeGreaterThan(height);
  for (const name of ['stand', 'run', 'attack', 'attack3', 'stand2', 'hit', 'die', 'ride_run']) {
    const animation = data.findAnimation(name)!;
    const poseAt = (share: number) => {
      // Starts each sample from the rest pose, so that nothing of the motion tried before carries
      // over.
      body.setToSetupPose();
      animation.apply(body, 0, animation.duration * share, false, [], 1, MixBlend.setup, MixDirection.mixIn);
      // World values are stale until this runs. `a` and `b` are compared too, because a bone that
      // turns in place keeps its position.
      body.updateWorldTransform();
      return body.bones.flatMap(({ a, b, worldX, worldY }) => [a, b, worldX, worldY]);
    };
    expect(poseAt(0.4), name).not.toEqual(poseAt(0));
    expect(poseAt(0.4).every(Number.isFinite), name).toBe(true);
  }
});
