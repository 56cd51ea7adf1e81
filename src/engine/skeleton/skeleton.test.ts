/*
 * Checks the way from the bytes of a skeleton file to the meshes that are drawn, with files held
 * in memory in place of the network. Each test begins with a fresh set of files, changes entries
 * where it needs to before it loads, then reads times, edges, events or texture memory. One body
 * is written both as JSON and as binary bytes, so that both readers must give the same figures.
 */
import { createCanvas } from '@napi-rs/canvas';
import { Container } from 'pixi.js';
import { beforeEach, describe, expect, onTestFinished, test } from 'vitest';
import type { Rect } from '../display/Rect';
import { open, passTime, until } from '../headless/headless';
import { fetchers, loader, textures } from '../loading/index';
import { Skeleton } from './Skeleton';
import type { SkeletonMesh } from './SkeletonMesh';
import { SkeletonPicture } from './SkeletonPicture';
import { SkeletonTemplate } from './SkeletonTemplate';

const ATLAS = 'body.png\nsize:64,64\nfilter:Linear,Linear\nplate\nbounds:0,0,20,10\nball\nbounds:20,0,10,10\n';

const region = (width: number, more = {}) => ({ width, height: 10, ...more });

/** A plate 20 × 10 that slides 100 px to the right in a second; beside it whatever a test adds. */
const BODY = {
  bones: [{ name: 'root' }, { name: 'hip', parent: 'root', x: 0, y: 5 }],
  slots: [{ name: 'plate', bone: 'hip', attachment: 'plate' }],
  skins: [{ name: 'default', attachments: { plate: { plate: region(20) } } }],
  animations: {
    slide: { bones: { hip: { translatex: [{ value: 0 }, { time: 1, value: 100 }] } } },
    rest: {},
  },
};

const bytesOf = (text: string) => new TextEncoder().encode(text);

/** The same in the binary format. */
function binary(version = '4.0.31'): Uint8Array<ArrayBuffer> {
  // The format puts the high byte of a float first, Float32Array the low one on common machines,
  // hence the reversal: 1 becomes 3f 80 00 00.
  const float = (...values: number[]) =>
    values.flatMap(value => [...new Uint8Array(new Float32Array([value]).buffer)].reverse());
  // The length is written one too high, since 0 stands for no string at all. One byte for each
  // character holds for plain ASCII only.
  const text = (value: string) => [value.length + 1, ...bytesOf(value)];
  const none = (count: number) => new Array<number>(count).fill(0);
  const white = [255, 255, 255, 255];
  const bone = [...float(0, 0, 0, 1, 1, 0, 0, 0), 0, 0];
  // The two keys are time, x and y: 0, 0, 0 and 1, 100, 0. That is the slide of BODY, though with
  // both axes in one timeline.
  const slide = [1, 0, 1, 1, 1, 1, 2, 0, ...float(0, 0, 0), ...float(1, 100, 0), 0, ...none(6)];
  const plate = [1, 1, 0, 0, 0, ...float(0, 0, 0, 1, 1, 20, 10), ...white];
  // The order is fixed and nothing marks the fields, so one byte too many or too few shifts all
  // that follows. The 8 bytes of the hash and the length byte put the version at place 9, where
  // readData looks for it.
  return Uint8Array.from([
    ...[...none(8), ...text(version), ...float(0, 0, 20, 10), 0],
    ...[1, ...text('plate')],
    ...[2, ...text('root'), ...bone, ...text('hip'), 0, ...float(0, 0, 5, 1, 1, 0, 0, 0), 0, 0],
    ...[1, ...text('plate'), 1, ...white, ...white, 1, 0],
    ...none(3),
    ...[1, 0, ...plate],
    ...none(2),
    ...[2, ...text('slide'), ...slide, ...text('rest'), ...none(9)],
  ]);
}

let files: Record<string, Uint8Array<ArrayBuffer>>;

// Made anew for each test, because tests replace, add and delete entries.
beforeEach(() => {
  files = {
    'res/body.skel': bytesOf(JSON.stringify(BODY)),
    'res/binary.skel': binary(),
    'res/newer.skel': binary('4.0-from-4.1.24'),
    'res/body.atlas': bytesOf(ATLAS),
    'res/binary.atlas': bytesOf(ATLAS),
    'res/newer.atlas': bytesOf(ATLAS),
    'res/body.png': new Uint8Array(createCanvas(64, 64).toBuffer('image/png')),
  };
  // The entry is looked up when the file is asked for, so a test may still change it until then.
  fetchers.bytes = async url => files[url] ?? Promise.reject(new Error(`No file ${url}`));
});

async function load(url: string): Promise<SkeletonTemplate> {
  const template = new SkeletonTemplate();
  // Runs also after a test that fails. Where a test destroys the template itself, destroy is
  // called twice.
  onTestFinished(() => template.destroy());
  const news: unknown[] = [];
  template.on('loaded', news, () => news.push('loaded')).on('error', news, (fault: unknown) => news.push(fault));
  template.load(url);
  await until(() => news.length, url);
  // Whichever news came first decides. A fault is thrown on, so that the test fails with the real
  // cause.
  if (news[0] !== 'loaded') throw news[0];
  return template;
}

/** Left, top, right and bottom, as whole pixels. */
const edges = ({ x, y, width, height }: Rect) => [x, y, x + width, y + height].map(Math.round);

test.each(['res/body', 'res/binary.skel', 'res/newer.skel'])('%s is read, counted and released', async url => {
  const template = await load(url);
  const body = open(new Skeleton(template));
  expect([body.animations, body.skins, template.skeletons.size]).toEqual([
    [
      { name: 'slide', duration: 1000 },
      { name: 'rest', duration: 0 },
    ],
    ['default'],
    1,
  ]);
  body.play('slide');
  passTime(500);
  // After half of the slide the hip is at x 50 and the plate reaches 10 px to each side: 40 to 60.
  // The hip is 5 up and y points down on the stage, hence -10 to 0.
  expect(edges(body.bounds)).toEqual([40, -10, 60, 0]);
  const second = await load(url);
  body.destroy();
  template.destroy();
  // The second template still uses the page, so its 64 × 64 pixels of 4 bytes stay until that one
  // goes too.
  expect([template.skeletons.size, textures.memory]).toEqual([0, 64 * 64 * 4]);
  second.destroy();
  expect(textures.memory).toBe(0);
});

test('a page that is multiplied by its alpha is known as such before it goes to the graphics memory', async () => {
  // The page needs a url of its own, as both the mark for multiplied alpha and the count of users
  // go by url.
  files['res/glow.skel'] = files['res/body.skel']!;
  files['res/glow.png'] = files['res/body.png']!;
  files['res/glow.atlas'] = bytesOf(ATLAS.replace('body.png', 'glow.png\npma:true'));
  const { upload } = textures;
  const modes: string[] = [];
  // Notes the mode at the very moment of the upload; a mark that came later would not show here.
  textures.upload = source => modes.push(source.alphaMode);
  onTestFinished(() => void (textures.upload = upload));
  for (const url of ['res/body', 'res/glow']) await load(url);
  expect(modes).toEqual(['premultiply-alpha-on-upload', 'premultiplied-alpha']);
});

describe('a skeleton', () => {
  async function sliding() {
    const body = open(new Skeleton(await load('res/body')));
    const news: string[] = [];
    for (const type of ['complete', 'stopped']) body.on(type, news, () => news.push(type));
    return { body, news };
  }

  test('plays once, or over and over, at its rate', async () => {
    const { body, news } = await sliding();
    body.playbackRate = 2;
    body.play('slide', false, true, 400);
    passTime(250);
    // It starts at 400 and runs at double rate: 400 + 2 × 250 = 900.
    expect([body.currentTime, news]).toEqual([900, []]);
    passTime(250);
    // Another 500 would lead to 1400, so the time is held at the end, 1000. A single run raises
    // "stopped" and no "complete"; splice empties the list for the next part.
    expect([body.currentTime, body.playing, news.splice(0)]).toEqual([1000, false, ['stopped']]);
    body.play(0, true);
    passTime(1250);
    // 2 × 1250 = 2500 ms are two whole rounds, each with its "complete", and 500 ms of the third.
    expect([body.currentTime, news]).toEqual([500, ['complete', 'complete']]);
  });

  test('goes on where it is unless it is forced, changed or at its end', async () => {
    const { body } = await sliding();
    const next = (...args: Parameters<Skeleton['play']>) => {
      body.play(...args);
      return body.currentTime;
    };
    body.play('slide');
    passTime(300);
    expect(next('slide', false, false)).toBe(300);
    body.stop();
    passTime(300);
    // The 300 ms after the stop do not count, and play takes up the time at which it was stopped.
    expect(next('slide', false, false)).toBe(300);
    expect(next('slide')).toBe(0);
    passTime(1200);
    // 1200 ms went past the end at 1000, so there is nothing left to go on with and it begins
    // again.
    expect(next('slide', false, false)).toBe(0);
    passTime(300);
    expect(next('rest', true, false)).toBe(0);
    // "rest" has no timelines that could put the hip back. The 30 px from the slide must be gone
    // all the same.
    expect(edges(body.bounds)).toEqual([-10, -10, 10, 0]);
  });

  test('rests off the stage, holds a written time, and refuses what it lacks', async () => {
    const { body, news } = await sliding();
    body.play('slide', true);
    body.removeSelf();
    passTime(3000);
    // Three rounds would have fitted into this time, yet off the stage neither the time nor the
    // events go on.
    expect([body.currentTime, news]).toEqual([0, []]);
    open(body);
    passTime(100);
    expect(body.currentTime).toBe(117);
    body.currentTime = 800;
    passTime(100);
    // Writing the time ends the playing: at 800 the hip is at 80, the left edge at 80 - 10 = 70,
    // and the next 100 ms change nothing.
    expect([edges(body.bounds)[0], body.playing]).toEqual([70, false]);
    body.play('slide');
    body.init(body.template!);
    passTime(100);
    expect([body.playing, news]).toEqual([false, []]);
    expect(() => body.play('dance')).toThrow('res/body.skel has no animation "dance"');
    expect(() => new Skeleton().play(0)).toThrow();
    expect(() => new Skeleton(new SkeletonTemplate())).toThrow('not loaded');
  });
});

test('a skeleton keeps nothing of the one whose rig it takes over, and follows all that changes in an animation', async () => {
  const hip = (keys: object) => ({ bones: { hip: keys } });
  const fade = { plate: { alpha: [{ value: 1 }, { time: 1, value: 0 }] } };
  // Each of these tries a rule of changesOf. The scale in "fade" is steady and drops out of the
  // timelines, so it must be set apart from them; "late" has one value but no key at 0; "swing"
  // has equal keys with a curve that bulges between them.
  const animations = {
    ...BODY.animations,
    fade: { ...hip({ scale: [{ x: 2 }, { time: 1, x: 2 }] }), slots: fade },
    late: hip({ translatex: [{ time: 0.4, value: 30 }] }),
    swing: hip({
      translatex: [
        { value: 0, curve: [1 / 3, 40, 2 / 3, 40] },
        { time: 1, value: 0 },
      ],
    }),
  };
  files['res/body.skel'] = bytesOf(JSON.stringify({ ...BODY, animations }));
  const template = await load('res/body');
  const halfway = (animation?: string) => {
    const body = open(new Skeleton(template));
    const picture = body.surface.children[0] as SkeletonPicture;
    if (animation) body.play(animation);
    // Time 0 comes first, so that 500 is a step within an animation already begun, where steady
    // timelines are no longer applied.
    for (const time of [0, 500]) {
      body.currentTime = time;
      picture.onRender!(undefined as never);
    }
    const seen = [Math.round(picture.bounds.minX), picture.meshes[0]!.color >>> 24];
    // Gives the rig back, so the next call takes over the one this animation has posed.
    body.destroy();
    return seen;
  };
  // Left edges are the hip's x less half the plate: 50 - 10 for "slide", 0 - 2 × 10 for "fade", 30
  // - 10 for "late". The curve of "swing" is at 3/8 × (40 + 40) = 30 halfway. An alpha of 0.5
  // gives 127 of 255.
  expect(['slide', undefined, 'fade', 'fade', 'late', 'swing'].map(halfway)).toEqual([
    [40, 255],
    [-10, 255],
    [-20, 127],
    [-20, 127],
    [20, 255],
    [20, 255],
  ]);
});

test('parts that look alike are one mesh; others keep their order, blend mode, colour and clipping', async () => {
  const slot = (name: string, more = {}) => ({ name, bone: 'root', attachment: name, ...more });
  const mesh = {
    type: 'mesh',
    path: 'ball',
    uvs: [0, 0, 1, 0, 1, 1],
    triangles: [0, 1, 2],
    vertices: [0, 0, 9, 0, 9, 9],
  };
  const window = { type: 'clipping', end: 'cut', vertexCount: 4, vertices: [0, 0, 0, 5, 5, 5, 5, 0] };
  const attachments = {
    plate: { plate: region(20) },
    mesh: { mesh },
    light: { light: region(10, { path: 'ball' }) },
    shade: { shade: region(10, { path: 'ball', color: 'ff800080' }) },
    window: { window },
    gone: { gone: region(10, { path: 'ball', x: 50 }) },
    cut: { cut: region(20, { path: 'plate' }) },
    last: { last: region(20, { path: 'plate' }) },
  };
  const slots = [
    slot('last'),
    slot('plate'),
    slot('mesh'),
    slot('light', { blend: 'additive' }),
    slot('shade', { color: 'ffffff80' }),
    slot('window'),
    slot('gone', { blend: 'additive' }),
    slot('cut'),
  ];
  const sorted = { drawOrder: [{ offsets: [{ slot: 'last', offset: 7 }] }] };
  // In setup order "last" is drawn first; the offset of 7 moves it behind the other seven slots.
  const data = { ...BODY, slots, skins: [{ name: 'default', attachments }], animations: { sorted } };
  files['res/body.skel'] = bytesOf(JSON.stringify(data));
  const rig = (await load('res/body')).model!.takeRig();
  rig.wear(0);
  rig.pose(-1, 0);
  const picture = new SkeletonPicture();
  const scene = new Container({ isRenderGroup: true, children: [picture] }).renderGroup;
  const looks = ({ blendMode, tint, alpha, positions }: SkeletonMesh) => {
    const [xs, ys] = [0, 1].map(axis => positions.filter((_, i) => i % 2 === axis));
    const box = [Math.min(...xs!), Math.min(...ys!), Math.max(...xs!), Math.max(...ys!)];
    // Rounding can give -0, which toEqual tells apart from 0; "|| 0" makes them one.
    return [blendMode, tint, Number(alpha.toFixed(2)), box.map(edge => Math.round(edge) || 0)];
  };
  const light = ['add', 0xffffff, 1, [-5, -5, 5, 5]];
  // Both colours have alpha 80 in hex, about 0.5, and they multiply to 0.25.
  const shade = ['normal', 0xff8000, 0.25, [-5, -5, 5, 5]];
  picture.show(rig);
  // The first mesh joins "last", "plate" and "mesh", whose triangle reaches up to 9. "gone" lies
  // at 45 to 55, wholly outside the window, and leaves no mesh; "cut" shrinks to the window's 5 ×
  // 5.
  expect(picture.meshes.map(looks)).toEqual([
    ['normal', 0xffffff, 1, [-10, -5, 10, 9]],
    light,
    shade,
    ['normal', 0xffffff, 1, [0, 0, 5, 5]],
  ]);
  // Reset by hand, so that the next show alone decides it. The same pose must not make PixiJS
  // gather the scene anew.
  scene.structureDidChange = false;
  picture.show(rig);
  expect(scene.structureDidChange).toBe(false);
  rig.pose(0, 0);
  picture.show(rig);
  expect(scene.structureDidChange).toBe(true);
  // The clipping ends with "cut", so "last" is whole again and joins it in one mesh: -10 to 10.
  expect(picture.meshes.map(looks)).toEqual([
    ['normal', 0xffffff, 1, [-10, -5, 10, 9]],
    light,
    shade,
    ['normal', 0xffffff, 1, [-10, -5, 10, 5]],
  ]);
  expect(picture.meshes.every(({ indices }) => indices.length % 3 === 0)).toBe(true);
});

// Without bytes the file is missing. The binary file is cut right after the length of the slot's
// name, so reading runs past the end; half a JSON text still begins with a brace and fails in the
// parser.
test.each([
  ['a missing atlas', 'res/body.atlas', undefined],
  ['a missing page', 'res/body.png', undefined],
  ['a page that is no picture', 'res/body.png', bytesOf('<html>')],
  ['an atlas without the parts', 'res/body.atlas', bytesOf('body.png\nsize:64,64\n')],
  ['another format', 'res/body.skel', bytesOf('\0\0\0\0\0\0\0\0\u00073.8.99')],
  ['half a JSON text', 'res/body.skel', bytesOf(JSON.stringify(BODY).slice(0, 300))],
  ['half a binary file', 'res/body.skel', binary().slice(0, 120)],
])('%s is one error and leaves nothing behind', async (_, url, bytes) => {
  if (bytes) files[url] = bytes;
  else delete files[url];
  const template = new SkeletonTemplate();
  const faults: unknown[] = [];
  template.on('error', template, (fault: unknown) => faults.push(fault));
  template.load('res/body');
  await until(() => faults.length);
  // The error can come while other files are still under way; a second error or a page left in
  // memory would show only after they are done.
  await until(() => loader.running === 0);
  expect([faults.length, template.model, textures.memory]).toEqual([1, null, 0]);
});

test('a template that is destroyed while it loads says nothing more', async () => {
  const template = new SkeletonTemplate();
  const news: string[] = [];
  template.on('loaded', news, () => news.push('loaded')).on('error', news, () => news.push('error'));
  template.load('res/body');
  template.destroy();
  // A whole load of another template that uses the same page gives the destroyed one time to speak
  // up, if it still would.
  await load('res/binary');
  await until(() => loader.running === 0);
  expect([news, template.model]).toEqual([[], null]);
});
