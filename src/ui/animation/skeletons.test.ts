/*
 * Checks how skeleton files are requested, shared, retried and released by TempletManager, and how
 * MovieBone plays what it gets from them. The fetchers are replaced by ones that record each
 * skeleton request and can hold or refuse it, so a test decides when an answer comes. Time moves
 * only through the headless helpers: passTime runs a given span, until waits for a condition. The
 * state is set up anew before each test, because the manager is a shared instance.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers, Handler, stage } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { skeletonFiles } from './headless';
import { MovieBone } from './MovieBone';
import { TempletManager } from './TempletManager';

const { skeleton, atlas } = skeletonFiles({ play: 0.5 });
/** The files that were asked for, in order. Those with "slow" in their name wait for the test, "lost" ones never come. */
let asked: string[];
/**
 * Releases the held requests, by full url. Calling an entry lets that one file arrive.
 */
let slow: Map<string, () => void>;

beforeEach(() => {
  startCore();
  asked = [];
  slow = new Map();
  fetchers.image = async () => ({ width: 64, height: 64 });
  // Atlases are answered before anything is recorded, so asked counts skeletons only. A lost file
  // is recorded before it fails, which makes each retry visible.
  fetchers.bytes = async (_, { url }) => {
    if (url.endsWith('.atlas')) return new TextEncoder().encode(atlas);
    asked.push(url.split('/').pop()!.replace('.skel', ''));
    if (url.includes('lost')) throw new Error('lost');
    if (url.includes('slow')) await new Promise<void>(resolve => slow.set(url, resolve));
    return new TextEncoder().encode(skeleton);
  };
});

const manager = () => TempletManager.instance;
const request = (name: string, priority = 1) => manager().getTempletVO(`res/atlas/eff/${name}`, name, priority)!;

/**
 * Waits until the request has reached the fetcher, since before that there is nothing to release.
 */
async function answer(name: string): Promise<void> {
  const url = `res/atlas/eff/${name}.skel`;
  await until(() => slow.has(url), name);
  slow.get(url)!();
  slow.delete(url);
}

// The four slow files take up all places. Answering slow2 frees one, and the other three pass
// through it in turn: next and middle have priority 1 and go before last with 3, and next was
// requested after middle.
test('four skeletons load at once; the others wait by priority, the latest request first', async () => {
  const first = ['slow1', 'slow2', 'slow3', 'slow4'].map(name => request(name));
  request('last', 3);
  request('middle');
  request('next');
  // A second request for the same file gives the same entry and adds nothing to asked.
  expect(request('slow1')).toBe(first[0]);
  await until(() => asked.length === 4);
  expect(manager().loadingCount).toBe(4);
  await answer('slow2');
  await until(() => asked.length === 7);
  expect(asked.slice(4)).toEqual(['next', 'middle', 'last']);
  expect(first.map(entry => entry.templet !== null)).toEqual([false, true, false, false]);
});

test('a skeleton file goes some time after its last skeleton', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const bone = open(MovieBone);
  // The entry was requested by a short path, yet it must also be found by its full address with
  // host and query.
  const full = 'https://cdn/game/res/atlas/eff/7.skel?v=3';
  bone.source = 'res/atlas/eff/7';
  await until(() => bone.numChildren);
  const entry = request('7');
  // Gives back the use that request took. The bone still shows the skeleton, so the entry outlives
  // the 20 seconds.
  manager().recycleTempletVO(full);
  passTime(20_000);
  expect(entry.isReleased).toBe(false);
  bone.removeSelf();
  passTime(7000);
  // This request comes within the waiting time and takes a new use, which keeps the entry until it
  // is recycled below.
  expect(request('7')).toBe(entry);
  passTime(20_000);
  expect(entry.isReleased).toBe(false);
  manager().recycleTempletVO(full);
  passTime(8200);
  expect([entry.isReleased, entry.templet]).toEqual([true, null]);
  expect(request('7')).not.toBe(entry);
  vi.restoreAllMocks();
});

// The first bone causes three fetches before it is told. The second is told without a fourth, so
// clearAll does not make the manager forget the failure.
test('whoever shows a lost file is told after three tries, and at once while it rests', async () => {
  const told: string[] = [];
  for (const name of ['first', 'second']) {
    const bone = open(MovieBone);
    bone.on('loaded', told, () => told.push(name));
    bone.source = 'res/atlas/eff/lost';
    await until(() => told.includes(name));
    bone.destroy();
    manager().clearAll();
  }
  expect([asked, manager().loadingCount]).toEqual([['lost', 'lost', 'lost'], 0]);
});

test('a file on its way is not given up because nobody waits; one that comes after a release reaches nobody', async () => {
  const entry = request('slow');
  const arrived = vi.fn();
  const handler = new Handler(null, arrived);
  entry.addLoadedCall(handler);
  // Disposing spares an entry that is still loading, with or without a waiting handler; clearAll
  // releases it all the same.
  manager().disposeTempletVO(entry.url);
  expect(entry.isReleased).toBe(false);
  entry.removeLoadedCall(handler);
  manager().disposeTempletVO(entry.url);
  expect(entry.isReleased).toBe(false);
  manager().clearAll();
  expect([entry.isReleased, manager().loadingCount]).toEqual([true, 0]);
  await answer('slow');
  // Loading another file to its end gives the late answer time to be handled before the check.
  const next = request('other');
  await until(() => next.templet);
  expect([arrived.mock.calls.length, entry.templet]).toEqual([0, null]);
});

test('a bone plays its rounds, hides and tells', async () => {
  const bone = open(MovieBone);
  const told: string[] = [];
  bone.loadedCallBack = new Handler(told, told.push, ['loaded']);
  bone.playEndCallBack = new Handler(told, told.push, ['end']);
  bone.source = 'res/atlas/eff/7';
  bone.play(2);
  await until(() => told.length);
  // One round takes 500 ms, so 300 ms lie within the first of two.
  passTime(300);
  expect([bone.isPlaying, bone.visible]).toEqual([true, true]);
  await until(() => told.length > 1);
  expect([told, bone.isPlaying, bone.visible]).toEqual([['loaded', 'end'], false, false]);
});

// play is called once only: the bone remembers that it loops while it is off the stage. The slow
// file arrives after 8 has replaced it and must not add a second child.
test('a looping bone goes on when it comes back, with what it shows by then', async () => {
  const bone = open(MovieBone);
  bone.source = 'res/atlas/eff/7';
  bone.play();
  await until(() => bone.numChildren);
  bone.removeSelf();
  expect([bone.numChildren, bone.isPlaying]).toEqual([0, false]);
  bone.source = 'res/atlas/eff/slow';
  stage.addChild(bone);
  bone.source = 'res/atlas/eff/8';
  await until(() => bone.numChildren);
  await answer('slow');
  passTime(100);
  expect([bone.numChildren, bone.isPlaying, bone.visible]).toEqual([1, true, true]);
});
