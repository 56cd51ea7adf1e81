import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ObjectPool } from '#core/objects/ObjectPool';
import { FrameManager } from '#core/schedule/FrameManager';
import { Box, type DrawCommand, fetchers, Handler, loader, type Skeleton } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { frameOf, serveMovies, skeletonFiles } from '#ui/animation/headless';
import { SheetData } from '#ui/animation/SheetData';
import { SpritesheetManager } from '#ui/animation/SpritesheetManager';
import { AnimEffect } from './AnimEffect';
import { StartType } from './EffBase';
import type { EffectEntry } from './placeOn';
import { UIEffectManager } from './UIEffectManager';

const IN_PLACE = -1;
const ENTRY: EffectEntry = { addToType: 5, posType: 1, offsetX: 3, offsetY: 4 };

let layer: Box;

beforeEach(() => {
  startCore();
  const effects = UIEffectManager.getInstance();
  FrameManager.getInstance().addFrameHandler(effects.onEnterFrame, effects);
  const directions = [0, 2, 4].map(direction => [`res/atlas/eff/12_${direction}.json`, 3]);
  serveMovies(Object.fromEntries(directions), { frameGap: '100,100,300' });
  layer = open(Box);
});

const command = (effect: AnimEffect) => effect.graphics.last as DrawCommand;
const sheetOf = () => SpritesheetManager.instance.getSpritesheet(new SheetData({ url: 'res/atlas/eff/12_' }), 0);
const make = (props: Partial<AnimEffect> = {}): AnimEffect => {
  const effect = layer.addChild(ObjectPool.getObject(AnimEffect));
  return Object.assign(effect, props);
};

async function start(type: number, props: Partial<AnimEffect> = {}): Promise<AnimEffect> {
  const sheet = sheetOf();
  await until(() => sheet.endFrame, 'the sheet');
  const effect = make(props);
  effect.init(12);
  effect.start(type);
  return effect;
}

/** The frames that are seen, each with the ms at which it began. */
function watch(effect: AnimEffect, ms: number): [frame: number | undefined, at: number][] {
  const seen: [number | undefined, number][] = [];
  for (let at = 17; at <= ms; at += 17) {
    passTime();
    const frame = effect.parent ? frameOf(effect.graphics) : undefined;
    if (frame !== seen.at(-1)?.[0]) seen.push([frame, at]);
  }
  return seen;
}
const framesIn = (effect: AnimEffect, ms: number) => watch(effect, ms).map(([frame]) => frame);

test('an effect plays once, or until its time is over, and goes back to its pool', async () => {
  const ended = vi.fn();
  const once = await start(IN_PLACE, { frameGap: 60, playEndHandler: new Handler(null, ended) });
  expect(framesIn(once, 400)).toEqual([0, 1, 2, undefined]);
  expect([ended.mock.calls.length, once.inPool, layer.numChildren]).toEqual([1, true, 0]);
  const timed = await start(IN_PLACE, { frameGap: 60, timeOut: 600 });
  expect(timed).toBe(once);
  expect(framesIn(timed, 580)).toEqual([0, 1, 2, 0, 1, 2, 0, 1, 2]);
  passTime(40);
  expect(timed.inPool).toBe(true);
});

test('an effect whose pictures are not there ends at once, unless it waits for them', async () => {
  const [hasty, patient] = [make(), make({ waitLoad: true, frameGap: 60 })];
  for (const effect of [hasty, patient]) {
    effect.init(12);
    effect.start(IN_PLACE);
  }
  passTime();
  expect([hasty.inPool, patient.inPool]).toEqual([true, false]);
  await until(() => frameOf(patient.graphics) === 0, 'the first frame');
  expect(framesIn(patient, 400)).toEqual([0, 1, 2, undefined]);
});

test('a delayed effect shows when its time has come', async () => {
  const effect = await start(StartType.withCast, { frameGap: 60, delayTime: 300 });
  expect(watch(effect, 340)).toEqual([[0, 17 * 18]]);
});

test('directions to the left show those to the right, mirrored', async () => {
  const effect = await start(StartType.withCast, { frameGap: 60, timeOut: 99_999 });
  const drawn = [];
  for (const direction of [6, 4, -1]) {
    effect.dir = direction;
    const sheet = effect.sheet!;
    await until(() => sheet.frameDatas[effect.resDir]?.frameDataList, 'the pictures');
    passTime(100);
    drawn.push([effect.resDir, command(effect).matrix!.a]);
  }
  expect(drawn).toEqual([
    [2, -1],
    [4, 1],
    [0, 1],
  ]);
});

test('an effect stands on its target', async () => {
  const target = { x: 500, y: 600, bodyHeight: 200, rideChangeH: -60 };
  const places: [entry: Partial<EffectEntry>, props: Partial<AnimEffect>, x: number, y: number][] = [
    [{}, {}, 503, 444],
    [{ posType: 0 }, {}, 503, 604],
    [{ posType: 2 }, { rideUp: 10 }, 503, 394],
    [{ addToType: 1 }, { x: 7 }, 7, -160],
    [{ addToType: 0, posType: 0 }, {}, 0, -60],
    [{}, { x: 1, y: 2, hasPosed: true }, 1, 2],
  ];
  for (const [entry, props, x, y] of places) {
    const effect = await start(StartType.withCast, { ...props, target, magicEff: { ...ENTRY, ...entry } });
    passTime();
    expect([effect.x, effect.y]).toEqual([x, y]);
    effect.dispose();
  }
});

test('an effect with a timetable keeps to the times of its frames', async () => {
  const timed = await start(StartType.byTimetable, { frameGap: 0 });
  expect(watch(timed, 600)).toEqual([
    [0, 17],
    [1, 17 * 7],
    [2, 17 * 13],
    [undefined, 17 * 31],
  ]);
  const dependent = await start(StartType.dependent, { frameGap: 0 });
  const now = FrameManager.currentTimer;
  expect(framesIn(dependent, 100)).toEqual([]);
  dependent.startDependPlay(1, [
    { startTime: now, delayTime: 100 },
    { startTime: now + 100, delayTime: 200 },
  ]);
  expect(framesIn(dependent, 700)).toEqual([1, 2, undefined]);
});

test('an effect may stay at its end until its time is over', async () => {
  const magicEff = { ...ENTRY, stopLast: 1 };
  const effect = await start(StartType.withCast, { frameGap: 60, timeOut: 2000, magicEff });
  expect(framesIn(effect, 1900)).toEqual([0, 1, 2]);
  effect.playComplete();
  expect(effect.inPool).toBe(false);
  passTime(200);
  expect(effect.inPool).toBe(true);
});

test('a callback at the end of a round may end the effect, which is then left alone', async () => {
  const effect = await start(IN_PLACE, { frameGap: 60, timeOut: 5000 });
  let next: AnimEffect | undefined;
  effect.completeCallBack = () => {
    effect.dispose();
    next = make({ frameGap: 60, timeOut: 5000, delayTime: 100 });
    next.init(12);
    next.start(IN_PLACE);
  };
  passTime(230);
  expect(next).toBe(effect);
  expect([frameOf(effect.graphics), effect.currentFram, effect.isPlaying]).toEqual([undefined, 0, true]);
  passTime(150);
  expect(frameOf(effect.graphics)).toBe(0);
});

test('a paused effect rests, and begins anew', async () => {
  const effect = await start(IN_PLACE, { frameGap: 60, timeOut: 5000 });
  passTime(100);
  effect.pause();
  expect([effect.visible, framesIn(effect, 300)]).toEqual([false, [1]]);
  effect.rePlay();
  expect([effect.visible, framesIn(effect, 100)]).toEqual([true, [0, 1]]);
});

const files = skeletonFiles({ burst: 0.5, glow: 0.5 });
const serveSkeletons = () => {
  fetchers.image = async () => ({ width: 64, height: 64 });
  fetchers.bytes = async (_, { url }) =>
    new TextEncoder().encode(url.endsWith('.atlas') ? files.atlas : files.skeleton);
};

test('a skeleton plays once or until its time is over, as fast as its target', async () => {
  serveSkeletons();
  const target = { x: 0, y: 0, bodyHeight: 200, rideChangeH: 0, animal: { playSpeed: 2 } };
  const effect = make({ dir: 4, target, actId: 1 });
  effect.init('fx', 1);
  effect.start();
  await until(() => effect.numChildren, 'the skeleton');
  const bone = effect.childAt(0) as Skeleton;
  expect([bone.scaleX, effect.scaleX, bone.playbackRate]).toEqual([-1, 0.4, 2]);
  effect.dir = 2;
  expect(bone.scaleX).toBe(1);
  passTime(230);
  expect(effect.inPool).toBe(false);
  passTime(200);
  expect([effect.inPool, effect.numChildren]).toEqual([true, 0]);
  const plain = make({ target, frameGap: 0 });
  plain.init('fx', 1);
  plain.start();
  expect((plain.childAt(0) as Skeleton).playbackRate).toBe(2);
  const timed = make({ timeOut: 1400 });
  timed.init('fx', 1, 0.5);
  timed.start();
  passTime(1300);
  expect([timed.numChildren, timed.scaleX]).toEqual([1, 0.5]);
  passTime(200);
  expect(timed.inPool).toBe(true);
  const cutShort = make({ timeOut: 9000 });
  cutShort.init('fx', 1);
  cutShort.start();
  passTime(700);
  cutShort.endAfterRound();
  passTime(200);
  expect(cutShort.inPool).toBe(false);
  passTime(200);
  expect(cutShort.inPool).toBe(true);
});

test('a skeleton that arrives late does not reach the next use, nor a layer that is gone', async () => {
  serveSkeletons();
  const effect = make();
  effect.init('fx', true);
  effect.start();
  effect.dispose();
  const next = make({ timeOut: 5000 });
  next.init(12);
  next.start();
  await until(() => !loader.running, 'the skeleton');
  passTime(100);
  expect([next === effect, next.numChildren]).toEqual([true, 0]);
  next.dispose();
  const last = make({ timeOut: 5000 });
  last.init('fx', true);
  last.start();
  expect(last.numChildren).toBe(1);
  layer.destroy();
  expect([last.inPool, last.numChildren, last.isPlaying]).toEqual([true, 0, false]);
});

test('one request that fails costs no effect, however short', async () => {
  const lasting: [resId: string, isSkeleton: boolean, timeOut: number][] = [
    ['12', false, 500],
    ['fx', true, 0],
  ];
  for (const [resId, isSkeleton, timeOut] of lasting) {
    if (isSkeleton) serveSkeletons();
    const { bytes } = fetchers;
    fetchers.bytes = async () => {
      fetchers.bytes = bytes;
      throw new Error('a hiccup');
    };
    const effect = make({ timeOut });
    effect.init(resId, isSkeleton);
    effect.start();
    await until(() => effect.inPool || effect.numChildren || frameOf(effect.graphics) !== undefined);
    expect([resId, effect.inPool]).toEqual([resId, false]);
    effect.dispose();
  }
});
