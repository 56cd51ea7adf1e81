/*
 * Exercises the loading code through its public entry, using the shared loader, textures and
 * fetchers. Most tests point the loader's root at a server that hands out the table of small
 * generated files; others replace fetchers.bytes or the global fetch to decide when an answer
 * comes or fails. Requests then run through decoding to textures and skins, and the tests compare
 * recorded urls, shares, errors and widths. Where time matters, it is moved by hand, either with
 * passTime or with the fake timers of vitest.
 */
import { createCanvas } from '@napi-rs/canvas';
import { Sprite, type Texture } from 'pixi.js';
import { expect, onTestFinished, test, vi } from 'vitest';
import { passTime, until } from '../headless/headless';
import { serve } from '../headless/server';
import { timers } from '../time/Timers';
import { cutTexture, fetchers, isOpaque, isReady, loader, Skin, textures, trimOf, urlOf } from './index';

/** A picture whose left half is empty. */
function picture(width: number, height: number, type: 'image/png' | 'image/webp' = 'image/png'): Buffer {
  // With a width of 16, columns 0 to 7 stay transparent and 8 to 15 are filled, which gives
  // isOpaque both answers within one picture.
  const canvas = createCanvas(width, height);
  canvas.getContext('2d').fillRect(width / 2, 0, width / 2, height);
  return canvas.toBuffer(type as 'image/png');
}

/**
 * The trim is deliberately unlike the frame, so a mix-up of the two shows: a frame of 8 by 6 has
 * an untrimmed size of 18 by 16. The idx picks the page among the atlas's pictures.
 */
const frame = (x: number, y: number, w: number, h: number, idx = 0) => ({
  frame: { x, y, w, h, idx },
  spriteSourceSize: { x: 3, y: 4 },
  sourceSize: { w: w + 10, h: h + 10 },
});

const atlas = (frames: object, meta: object) => JSON.stringify({ frames, meta });

/**
 * Keeps the urls in the order of their errors, repeats included, so a test can check both the
 * sequence and that nothing was raised twice.
 */
function listenToErrors(): string[] {
  const errors: string[] = [];
  loader.on('error', errors, (url: string) => errors.push(url));
  return errors;
}

/**
 * The bag lists b before a, so sorted frames would be noticed, and its second frame lies on the
 * second page. The broken atlases each fail at another step: text.json while parsing, frames.json
 * at the check for frames, page.json when its picture is fetched, and index.json when a frame asks
 * for page 1 of an atlas that has just page 0.
 */
const files = {
  'res/ui/bag.json': atlas(
    { 'b.png': frame(0, 0, 8, 8), 'a.png': frame(4, 0, 8, 6, 1) },
    { image: 'bag.png,bag1.webp', frameGap: '80,80' },
  ),
  'res/ui/bag.png': picture(16, 16),
  'res/ui/bag1.webp': picture(16, 8, 'image/webp'),
  'login/res/atlas1/comp2.json': atlas({ 'txtBg.png': frame(0, 0, 4, 4) }, { image: 'page.png' }),
  'login/res/atlas1/page.png': picture(4, 4),
  'res/atlas/eff/1_0.json': atlas({ '1.png': frame(0, 0, 4, 4) }, { image: '1_0.png' }),
  'res/atlas/eff/1_0.png': picture(4, 4),
  'res/ui/named.json': atlas({ '1.png': frame(0, 0, 4, 4) }, { image: 'bag.png', prefix: 'common/' }),
  'res/icon/1.png': picture(20, 10),
  'res/config/proto.xml': '{ "not": "xml" }',
  'res/broken/text.json': '{ "frames": ',
  'res/broken/frames.json': '{ "meta": {} }',
  'res/broken/page.json': atlas({ '1.png': frame(0, 0, 4, 4) }, { image: 'nowhere.png' }),
  'res/broken/index.json': atlas({ '1.png': frame(0, 0, 4, 4, 1) }, { image: 'whole.png' }),
  'res/broken/whole.png': picture(4, 4),
  'res/broken/picture.png': 'no picture',
};

test('files become what the caller asks for, by plain urls, from the versioned address', async () => {
  const asked: string[] = [];
  loader.root = await serve(files);
  loader.address = url => `${url}?v=7`;
  const { bytes } = fetchers;
  // Notes each address without the root and passes the request on, so the list counts real fetches
  // and not calls of the loader.
  fetchers.bytes = (address, request) => {
    asked.push(address.slice(loader.root.length));
    return bytes(address, request);
  };
  expect(await loader.request('res/config/proto.xml', 'text')).toBe('{ "not": "xml" }');
  expect(await loader.request('res/config/proto.xml', 'json')).toEqual({ not: 'xml' });
  expect((await loader.request('res/config/proto.xml', 'binary'))?.length).toBe(16);
  expect((await loader.request('res/icon/1.png', 'image'))?.width).toBe(20);
  // The same url was fetched three times, once for each kind: what was made for one kind does not
  // serve another.
  expect(asked).toEqual([...new Array(3).fill('res/config/proto.xml?v=7'), 'res/icon/1.png?v=7']);

  // The root and the query are stripped, which leaves res/icon/1.png. The texture made before is
  // found under that name despite the other version, and the fetch count stays at four.
  const again = await loader.request(`${loader.root}res/icon/1.png?v=6`, 'image');
  expect(again).toBe(textures.find('res/icon/1.png'));
  expect(urlOf(again!)).toBe('res/icon/1.png');
  expect(asked).toHaveLength(4);
});

test('an atlas gives its frames in order, with trims beside the textures', async () => {
  loader.root = await serve(files);
  const bag = await loader.request('res/ui/bag.json', 'atlas');
  expect(bag).toMatchObject({ prefix: 'bag/', frames: ['bag/b.png', 'bag/a.png'], meta: { frameGap: '80,80' } });
  expect(textures.frames('res/ui/bag.json')).toBe(bag!.frames);
  const texture = textures.find('bag/a.png')!;
  expect(texture).toMatchObject({ width: 8, height: 6, trim: undefined });
  expect(trimOf(texture)).toEqual({ x: 3, y: 4, width: 18, height: 16 });
  // The frame begins at column 4 of its page and the filled half at column 8, so its own columns 0
  // to 3 are empty. 3.9 is floored to 3, 4 is the first filled column, and 8 lies outside a frame
  // 8 wide.
  expect([isOpaque(texture, 3.9, 2), isOpaque(texture, 4, 2), isOpaque(texture, 8, 2)]).toEqual([false, true, false]);
  // Four bytes for each pixel of both pages: (256 + 128) * 4 = 1536.
  expect(textures.memory).toBe((16 * 16 + 16 * 8) * 4);
  expect(textures.pictures[1]).toEqual({ url: 'res/ui/bag1.webp', width: 16, height: 8, bytes: 16 * 8 * 4 });

  await loader.loadAll(['login/res/atlas1/comp2.json', 'res/atlas/eff/1_0.json', 'res/ui/named.json'], 'atlas');
  await until(() => textures.frames('res/ui/named.json') && loader.running === 0);
  // Three ways to a prefix: the file's name, the whole path for an atlas below res/atlas/, and the
  // one given in meta. The folder atlas1 does not count as res/atlas/, so comp2 keeps its short
  // name.
  const urls = ['comp2/txtBg.png', 'res/atlas/eff/1_0/1.png', 'common/1.png'];
  expect(urls.map(url => textures.find(url)?.width)).toEqual([4, 4, 4]);
});

test('what is missing or damaged raises one error, completes empty and leaves nothing pending', async () => {
  loader.root = await serve(files);
  const errors = listenToErrors();
  const broken = ['text', 'frames', 'page', 'index', 'missing'].map(name => `res/broken/${name}.json`);
  for (const url of broken) expect(await loader.request(url, 'atlas'), url).toBeUndefined();
  expect(await loader.request('res/broken/text.json', 'json')).toBeUndefined();
  expect(await loader.request('res/broken/picture.png', 'image')).toBeUndefined();
  // A missing page is reported under the url of its atlas, not its own. The file text.json stands
  // here twice because it was asked for as two kinds.
  expect(errors).toEqual([...broken, 'res/broken/text.json', 'res/broken/picture.png']);
  expect([loader.running, textures.memory]).toEqual([0, 0]);

  const list = await new Promise(resolve =>
    loader.loadAll(['res/icon/2.png', 'res/icon/1.png'], 'image', { complete: resolve }),
  );
  // The list keeps the order of the request, with undefined in the place of the file that failed.
  expect(list).toEqual([undefined, textures.find('res/icon/1.png')]);
  loader.load('res/icon/3.png', 'image');
  await until(() => errors.includes('res/icon/3.png'));
});

test('the most urgent file loads first, a few at once, and a cancelled one is heard of no more', async () => {
  const begun: string[] = [];
  const answers = new Map<string, () => void>();
  fetchers.bytes = (_, { url, report }) => {
    begun.push(url);
    report(0.5);
    // The answer is held back until the test calls the stored function, so the test decides when a
    // place becomes free.
    return new Promise(resolve => answers.set(url, () => resolve(new Uint8Array(1))));
  };
  const done: string[] = [];
  const shares: number[] = [];
  const ask = (url: string, priority: number) =>
    loader.load(url, 'binary', { priority, complete: () => done.push(url), progress: share => shares.push(share) });
  loader.limit = 2;
  for (const [url, priority] of [
    ['a', 5],
    ['b', 5],
    ['c', 5],
    ['d', 5],
    ['e', 1],
    ['f', 9],
  ] as const)
    ask(url, priority);
  // Asking again with a smaller number moves f from the end of the queue to before c and d; it is
  // still fetched once.
  ask('f', 2);
  // Although e is more urgent, it has to wait: a and b took both places before it was asked for.
  expect([begun, loader.running]).toEqual([['a', 'b'], 2]);

  const list = new Promise(resolve => loader.loadAll(['c'], 'binary', { complete: resolve }));
  // Cancelling a running file frees its place for e. Cancelling c, which still waits, completes
  // its list with undefined.
  loader.cancel('a');
  loader.cancel('c');
  expect(await list).toEqual([undefined]);
  expect([begun, loader.running]).toEqual([['a', 'b', 'e'], 2]);
  // The cancelled a is answered as well, to show that its late bytes neither complete anything nor
  // are kept.
  for (const url of ['a', 'b', 'e', 'f', 'd']) {
    await until(() => answers.has(url));
    answers.get(url)!();
  }
  await until(() => loader.running === 0);
  expect(begun).toEqual(['a', 'b', 'e', 'f', 'd']);
  expect(done).toEqual(['b', 'e', 'f', 'f', 'd']);
  // Each fetch reports once: a before it was cancelled, then b, e and d, and f to both of its
  // callers, which makes 1 + 3 + 2 = 6.
  expect(shares.length).toBe(6);
  expect(loader.held('a', 'binary')).toBeUndefined();
});

test('a skin follows its texture: files on demand, frames with their atlas, null while there is none', async () => {
  loader.root = await serve(files);
  const shown: (number | null)[] = [];
  const skin = new Skin(texture => shown.push(texture?.width ?? null));
  skin.url = 'bag/b.png';
  expect([shown, skin.loaded]).toEqual([[null], false]);
  await loader.request('res/ui/bag.json', 'atlas');
  expect([shown, skin.texture]).toEqual([[null, 8], textures.find('bag/b.png')]);
  loader.release('res/ui/bag.json');
  loader.release('res/ui/unknown.json');
  await loader.request('res/ui/bag.json', 'atlas');
  // Taking the entries out empties the list, so each later check sees what was shown since the one
  // before.
  expect(shown.splice(0)).toEqual([null, 8, null, 8]);

  skin.url = 'res/icon/1.png';
  await until(() => skin.loaded);
  // The skin still wears the picture, so it must survive this call. After the next change of url
  // nobody does, and the same call removes it.
  loader.releaseUnused();
  expect(shown.splice(0)).toEqual([null, 20]);
  skin.url = 'res/icon/missing.png';
  await until(() => loader.running === 0);
  loader.releaseUnused();
  skin.url = '';
  // One null comes from each change of url; the failed load itself shows nothing more.
  expect(shown).toEqual([null, null]);
  expect(textures.find('res/icon/1.png')).toBeUndefined();
});

test('parts of a picture live without it, and what still draws a released one draws nothing', async () => {
  loader.root = await serve(files);
  const whole = (await loader.request('res/icon/1.png', 'image')) as Texture;
  const cells = textures.cells('res/icon/1.png', 8);
  expect(textures.cells('res/icon/1.png', 8)).toBe(cells);
  // Eight cells across 20 pixels are 2.5 wide each, so the cell at index 3 begins at 7.5.
  expect([cells.length, cells[3]!.frame.x, cells[3]!.width]).toEqual([8, 7.5, 2.5]);
  cutTexture(whole, 1, 1, 3, 3).destroy();
  expect(isReady(whole)).toBe(true);

  const part = cutTexture(whole, 5, 5, 3, 3);
  const drawn = new Sprite(whole);
  loader.release(`${loader.root}res/icon/1.png`);
  passTime();
  expect([whole, part, cells[0]!].map(isReady)).toEqual([false, false, false]);
  // The sprite keeps its measures while the source behind it has shrunk to a single pixel in
  // width.
  expect([drawn.width, drawn.height, whole.source.pixelWidth]).toEqual([20, 10, 1]);
  expect(textures.cells('res/icon/1.png', 8)).toEqual([]);
  expect(textures.memory).toBe(0);
});

test('a file is lost when it hangs, however many small ones come, but not while a slow link is busy with others', async () => {
  vi.useFakeTimers();
  let link!: ReadableStreamDefaultController<Uint8Array>;
  const large = new ReadableStream({ start: controller => void (link = controller) });
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    if (address.includes('large')) return new Response(large);
    if (address.includes('small')) return new Response('{}');
    // Hangs until the signal aborts, as a request does whose server stays mute.
    return new Promise((_, reject) => signal!.addEventListener('abort', () => reject(new Error('given up'))));
  });
  // Registered before the first check, so that real time and the real fetch return even when the
  // test fails.
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    loader.reset();
  });
  const errors = listenToErrors();
  for (const name of ['first', 'large', 'last']) void loader.request(`res/${name}.json`, 'json');
  for (let part = 0; part < 30; part++) {
    // A space, which JSON.parse skips in front of the closing braces. Thirty of them, two seconds
    // apart, keep the link busy for a minute.
    link.enqueue(new Uint8Array([0x20]));
    await vi.advanceTimersByTimeAsync(2000);
  }
  expect(errors).toEqual([]);
  link.enqueue(new TextEncoder().encode('{}'));
  link.close();
  for (let second = 0; second < 16; second++) {
    void loader.request(`res/small${second}.json`, 'json');
    await vi.advanceTimersByTimeAsync(1000);
  }
  // The large file is absent here because it was completed; the two that hang are lost although a
  // small file came every second.
  expect(errors).toEqual(['res/first.json', 'res/last.json']);
});

test('a lost picture is asked for again for as long as a control wears it, however many do and how often', async () => {
  loader.root = await serve(files);
  const firsts: boolean[] = [];
  loader.on('error', firsts, (_url: string, _fault: unknown, isFirst: boolean) => firsts.push(isFirst));
  const { bytes } = fetchers;
  fetchers.bytes = async () => {
    throw new Error('offline');
  };
  const skin = new Skin(() => {});
  const other = new Skin(() => {});
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      // The second control takes the picture off and on every other second, which must not bring a
      // request before the rest is over.
      other.url = second % 2 ? '' : 'res/icon/1.png';
      skin.url ||= 'res/icon/1.png';
      passTime(1000);
      await until(() => loader.running === 0);
    }
  };
  await pass(64);
  // The first loss falls at the end of second 1. Rests of 1, 2, 4, 8, 16 and 32 seconds add up to
  // 63, so the seventh loss comes at second 64.
  expect(firsts).toEqual([true, ...new Array(6).fill(false)]);
  await pass(120);
  // From here the rest is held at 60 seconds, which gives two more losses in 120.
  expect(firsts).toHaveLength(9);
  fetchers.bytes = bytes;
  await pass(60);
  expect([skin.loaded, timers.pending]).toEqual([true, []]);
});

test('a lost picture that nobody wears any more is forgotten, and asked for when it is worn again', async () => {
  const errors = listenToErrors();
  loader.root = await serve({});
  const skin = new Skin(() => {});
  skin.url = 'res/icon/missing.png';
  await until(() => errors.length, 'the loss');
  skin.url = '';
  // One second of rest and the 60 for which the count outlives it make 61, so by now the loss is
  // forgotten and no timer is left.
  passTime(62_000);
  expect([loader.running, timers.pending]).toEqual([0, []]);
  skin.url = 'res/icon/missing.png';
  await until(() => errors.length === 2, 'another request');
});
