import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers, type Handler, loader, Picture, stage, textures } from '#engine';
import { passTime, takeFaults, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { MainVersion } from '#launch/MainVersion';
import { LoaderEvent } from './LoaderEvent';
import type { LoadItem } from './LoadItem';
import { LoadPriority } from './LoadPriority';
import type { MapTile } from './TileQueue';
import { wqResManager } from './wqResManager';

/** Files that arrive when the test says so. Those whose url has "lost" in it never do. */
let begun: string[];
let answers: Map<string, (ok: boolean) => void>;

beforeEach(() => {
  startCore();
  begun = [];
  answers = new Map();
  fetchers.bytes = (_, { url, signal }) => {
    begun.push(url);
    return new Promise((resolve, reject) => {
      answers.set(url, ok => (ok ? resolve(new Uint8Array(1)) : reject(new Error('lost'))));
      signal.addEventListener('abort', () => reject(new Error('aborted')));
    });
  };
  fetchers.image = async (address, request) => {
    await fetchers.bytes(address, request);
    return { width: 512, height: 512 };
  };
});

async function answer(url: string, ok = true): Promise<void> {
  await until(() => answers.has(url), url);
  const settle = answers.get(url)!;
  answers.delete(url);
  settle(ok);
  await until(() => !wqResManager.instance.loadingRes.has(url), `the end of ${url}`);
}

/** Occupies the loader until the test lets go. */
function block(): () => void {
  loader.limit = 0;
  return () => {
    loader.limit = 1;
  };
}

async function loadAll(): Promise<string[]> {
  const order: string[] = [];
  while (!wqResManager.instance.isIdle) {
    await until(() => answers.size > 0);
    const [url] = [...answers.keys()];
    order.push(url!);
    await answer(url!);
    passTime();
  }
  return order;
}

test('what is urgent loads first, the newest first where order does not matter', async () => {
  const release = block();
  const manager = wqResManager.instance;
  const ask = (url: string, priority: number) => manager.add(url, 'binary', priority);
  for (const url of ['effect1', 'effect2']) ask(url, LoadPriority.MAGIC_EFFECT);
  for (const url of ['near1', 'near2']) ask(url, LoadPriority.NEAR_MAP);
  for (const url of ['other', 'cloth']) ask(url, LoadPriority.OTHER_MAP);
  ask('window', LoadPriority.MODULE);
  ask('other', LoadPriority.MODULE);
  ask('cloth', LoadPriority.NEAR_MAP);
  manager.add('first', 'binary', LoadPriority.NEAR_MAP, null, null, null, 0);
  release();
  expect(await loadAll()).toEqual(['window', 'first', 'near1', 'near2', 'cloth', 'other', 'effect2', 'effect1']);
});

test('everybody who waits is called, also after one that fails, and at once when the file is there', async () => {
  const manager = wqResManager.instance;
  const heard: unknown[] = [];
  const listener = {
    arrived: (kind: string, item: LoadItem<'image'>) => heard.push(kind, item.param?.width),
    withdrawn: () => heard.push('withdrawn'),
    fails: () => {
      throw new Error('of the listener');
    },
  };
  manager.on(LoaderEvent.ALL_COMPLETE, heard, () => heard.push('all'));
  manager.add('res/a.png?v=1', 'image', LoadPriority.IMAGE, listener.arrived, listener, ['early']);
  manager.add('res/a.png', 'image', LoadPriority.IMAGE, listener.withdrawn, listener);
  manager.removeEnd('res/a.png', listener.withdrawn, listener);
  manager.add('res/a.png', 'image', LoadPriority.IMAGE, listener.fails, listener);
  manager.add('res/a.png', 'image', LoadPriority.IMAGE, listener.arrived, {}, ['other']);
  await answer('res/a.png');
  passTime(50);
  expect(takeFaults()).toHaveLength(1);
  manager.add('res/a.png', 'image', LoadPriority.IMAGE, listener.arrived, listener, ['late']);
  expect(heard).toEqual(['early', 512, 'other', 512, 'all', 'late', 512]);

  loader.release('res/a.png');
  manager.add('res/a.png', 'image', LoadPriority.IMAGE, listener.arrived, listener, ['anew']);
  await answer('res/a.png');
  expect(heard.slice(7, 9)).toEqual(['anew', 512]);
});

test('whoever hears of a loss may ask again at once; for all others the file rests, and nothing is asked that nobody awaits', async () => {
  const manager = wqResManager.instance;
  const lost: string[] = [];
  const note = (url: string) => lost.push(url);
  const askWithNote = (url: string) => manager.add(url, 'binary', 11, null, null, null, -1, null, note);
  const open = (module: object) => manager.add('res/ui/bag.json', 'atlas', 0, null, module, null, -1, null, note);
  for (const module of [{}, {}]) open(module);
  manager.add('res/icon/1.png', 'image', LoadPriority.IMAGE);
  await answer('res/ui/bag.json', false);
  await answer('res/icon/1.png', false);
  expect(lost).toEqual(['res/ui/bag.json', 'res/ui/bag.json']);
  open({});
  await answer('res/ui/bag.json', false);
  begun = [];
  manager.add('res/icon/1.png', 'image', LoadPriority.IMAGE);
  passTime(1100);
  expect(begun).toEqual([]);
  askWithNote('res/icon/1.png');
  await answer('res/icon/1.png', false);
  const arrived: string[] = [];
  manager.add('res/icon/1.png', 'image', LoadPriority.IMAGE, ({ url }) => arrived.push(url));
  void loader.request('res/icon/1.png', 'image');
  await answer('res/icon/1.png');
  await until(() => arrived.length, 'what has come by another way');
  expect([lost.length, begun.length]).toEqual([4, 2]);
});

test('a window does not wait until all pictures have come that others wear', async () => {
  loader.limit = 1;
  const icons = [1, 2, 3].map(id => Object.assign(new Picture(), { skin: `res/icon/${id}.png` }));
  wqResManager.instance.add('res/ui/bag.json', 'atlas', LoadPriority.MODULE);
  await answer(icons[0]!.skin);
  await until(() => begun.length === 2);
  expect(begun[1]).toBe('res/ui/bag.json');
});

test('with a left map goes what waited for it, unless somebody still needs it', async () => {
  const release = block();
  const manager = wqResManager.instance;
  const ask = (url: string, priority: number, onError?: (url: string, isDropped: boolean) => void) =>
    manager.add(url, 'binary', priority, null, null, null, -1, null, onError);
  ask('own clothes', LoadPriority.CLOTH, (url, isDropped) => isDropped && ask(url, LoadPriority.CLOTH));
  ask('tile', LoadPriority.NEAR_MAP);
  ask('window', LoadPriority.MODULE);
  manager.changeMapRemoveLoad();
  release();
  expect(await loadAll()).toEqual(['window', 'own clothes']);
});

test('a file that the start needs is asked for with growing pauses, then whenever the player says so', async () => {
  const manager = wqResManager.instance;
  const questions: Handler[] = [];
  GameGlobal.showAlert = (_, yes) => {
    questions.push(yes!);
    return manager;
  };
  const arrived: string[] = [];
  const needed = ['res/a.xml', 'res/b.xml'];
  let damaged = 2;
  const isWhole = () => damaged-- <= 0;
  for (const url of needed) manager.addNeeded(url, 'binary', 1, item => arrived.push(item.url), isWhole);
  const lose = () => Promise.all(needed.map(url => answer(url, false)));
  await lose();
  passTime(900);
  expect(answers.size).toBe(0);
  passTime(200);
  await lose();
  passTime(3900);
  expect(answers.size).toBe(0);
  passTime(200);
  await lose();
  passTime(60_000);
  expect([answers.size, questions.length]).toEqual([0, 1]);
  questions[0]!.run();
  passTime(50);
  for (const url of needed) await answer(url);
  expect(arrived).toEqual([]);
  passTime(1100);
  for (const url of needed) await answer(url);
  expect(arrived).toEqual(needed);
});

test('a load that stands still is begun anew under another address, ahead of what is less urgent, and given up after the fifth time', async () => {
  loader.limit = 1;
  const manager = wqResManager.instance;
  const lost: string[] = [];
  manager.add('res/ui/bag.json', 'atlas', 0, null, null, null, -1, null, url => lost.push(url));
  manager.add('res/icon/1.png', 'image', LoadPriority.IMAGE);
  passTime(50_000);
  expect(begun.length).toBe(1);
  const versions = new Set<unknown>();
  for (let turn = 0; turn < 4; turn++) {
    passTime(3000);
    versions.add(MainVersion.renewed['res/ui/bag.json']);
    expect([begun.length, lost.length]).toEqual([turn + 2, 0]);
    passTime(49_000);
  }
  passTime(3000);
  expect([versions.size, lost, begun.slice(5)]).toEqual([4, ['res/ui/bag.json'], ['res/icon/1.png']]);
});

test('what the stage shows counts as used, what a closed window holds does not', async () => {
  const manager = wqResManager.instance;
  const page = createCanvas(8, 8).toBuffer('image/png');
  const atlas = JSON.stringify({ frames: { 'a.png': { frame: { x: 0, y: 0, w: 4, h: 4 } } }, meta: {} });
  fetchers.bytes = async address => new Uint8Array(address.endsWith('.json') ? Buffer.from(atlas) : page);
  manager.add('res/ui/tower.json', 'atlas', 0);
  await until(() => textures.find('tower/a.png'));
  const picture = new Picture();
  picture.skin = 'tower/a.png';
  expect(manager.getModuleResUseCount('tower')).toBe(0);
  stage.addChild(picture);
  expect([manager.getModuleResUseCount('tower'), manager.getModuleResUseCount('tow')]).toEqual([1, 0]);
  picture.removeSelf();
  expect(manager.getModuleResUseCount('tower')).toBe(0);
  expect(['itemRes', 'tower'].map(name => manager.isRecoverModuleRes(name))).toEqual([false, true]);
  manager.remove('res/ui/tower.json');
  expect([textures.memory, manager.hasResItem('res/ui/tower.json')]).toEqual([0, undefined]);
});

test('while memory is short, sheets are released every second and kept for less and less time', () => {
  const { memory } = wqResManager.instance;
  const calls = { warned: 0, batches: 0 };
  const kept = {
    disposeDec: 0.5,
    onWarningDispose: () => calls.warned++,
    batchDispose: () => calls.batches++,
  };
  memory.kept = kept;
  memory.WARN_MEMORY = -1;
  const shares: number[] = [];
  for (let second = 1; second <= 21; second++) {
    memory.check();
    shares.push(kept.disposeDec);
  }
  expect([shares[9], shares[10], shares[19], shares[20]]).toEqual([0.5, 0.25, 0.25, 0.125]);
  expect(calls).toEqual({ warned: 21, batches: 0 });
  memory.WARN_MEMORY = 0;
  memory.RECOVER_MEMORY = -1;
  for (let second = 0; second < 8; second++) memory.check();
  expect([kept.disposeDec, calls]).toEqual([0.5, { warned: 21, batches: 2 }]);
});

function tile(c: number, r: number, changes: Partial<MapTile> = {}): MapTile {
  const url = `res/map/7/7_r${r}_c${c}.jpg`;
  return { url, mapId: 7, c, r, isMain: true, isPreload: false, setBmp: () => {}, ...changes };
}

test('tiles load from the middle of the view outwards, those out of sight later', async () => {
  const release = block();
  const manager = wqResManager.instance;
  manager.tiles.view = {
    mapVO: { tileWidth: 256 },
    screenposx: 256 * 10,
    screenposy: 256 * 10,
    offScreenWidth: 256 * 3,
    offScreenHeight: 256 * 3,
  };
  const tiles: MapTile[] = [];
  for (let r = 9; r <= 13; r++) for (let c = 10; c <= 12; c++) tiles.push(tile(c, r));
  tiles.push(tile(24, 11), tile(13, 11, { isPreload: true }));
  for (const one of tiles) manager.setMapImg(one);
  passTime();
  release();
  const order = (await loadAll()).map(url => url.match(/\d+/g)!.slice(2).join());
  expect(order).toEqual([
    ...['11,11', '10,10', '10,11', '10,12', '11,12', '12,12', '12,11', '12,10', '11,10'],
    ...['9,10', '9,11', '9,12', '13,12', '13,11', '13,10'],
    '11,13',
  ]);
});

test('the tiles of further backgrounds load in the order in which they are asked for', async () => {
  const release = block();
  const tiles = [1, 2, 3].map(c => tile(c, 1, { isMain: false }));
  for (const one of tiles) wqResManager.instance.setMapImg(one);
  release();
  expect(await loadAll()).toEqual(tiles.map(({ url }) => url));
});

test('the tiles of a left map go one by one after a while, unless the map is seen again', async () => {
  const manager = wqResManager.instance;
  const tiles = [1, 2, 3].map(c => tile(c, 1, { isMain: false }));
  for (const one of tiles) manager.setMapImg(one);
  await loadAll();
  const held = () => tiles.filter(({ url }) => textures.find(url)).length;
  const left = { resourceId: 7, gridMap: 1 };
  manager.startDisposeMapBmpd(left, { resourceId: 8, gridMap: 1 });
  passTime(21_900);
  expect(held()).toBe(3);
  manager.setMapImg(tiles[0]!);
  passTime(1000);
  expect(held()).toBe(1);

  manager.leftMaps.isGridMap = () => false;
  manager.startDisposeMapBmpd(null, left);
  expect(held()).toBe(1);
  manager.startDisposeMapBmpd(null, { resourceId: 8, gridMap: 0 });
  expect([held(), textures.memory]).toEqual([0, 0]);
});
