/*
 * Plays effects on a control of known size and reads back its place, scale, rotation and children.
 * Movies load asynchronously, so tests that depend on their frames wait with `loaded` before they
 * let time pass. The manager is a single object that outlives a test, while the control is new
 * each time. Movies come first, then motions of the control itself, and last the effects that a
 * scene's frames drive.
 */
import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { Box, image, layout, stage } from '#engine';
import { click, open, passTime, until } from '#engine/headless/headless';
import { serveMovies } from '#ui/animation/headless';
import type { MovieBitmap } from '#ui/animation/MovieBitmap';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { UIEffectManager } from './UIEffectManager';

/**
 * `addBtnEff` builds this same address from `glow`, and `addCommonBtnEff` gets that name from the
 * skin `common/glow.png`.
 */
const GLOW = 'res/animation/btn/glow.json';

let control: Box;
let effects: UIEffectManager;

beforeEach(() => {
  startCore();
  serveMovies({
    [GLOW]: 3,
    'res/animation/burst.json': 3,
    'res/animation/clickEff1.json': 3,
    'res/animation/panSuccess0.json': 3,
    'res/animation/panSuccess1.json': 3,
  });
  effects = UIEffectManager.getInstance();
  control = open(Box);
  // The odd width tells two middles apart: `width >> 1` gives 50 for button effects and rings,
  // while a click lands at 50.5.
  control.size(101, 60);
});

const loaded = (movie: MovieBitmap | null) => until(() => movie?.totalFrame, 'the frames');
/**
 * The cast filters nothing, so a plain `Box` among the children is counted too.
 */
const movies = () => control.children as MovieBitmap[];

test('a control has one effect of each name, which hides when it has played', async () => {
  control.addChild(new Box());
  const movie = UIEffectManager.addUIEff(GLOW, control, 2, { x: 5, y: 6, scale: 0.5, index: 0 });
  await loaded(movie);
  passTime(200);
  // Found again by its address, the movie takes the defaults for whatever is not given: y goes
  // from 6 to 0, scale from 0.5 to 1, and its place from the bottom to the top.
  expect(UIEffectManager.addUIEff(GLOW, control, 1, { x: 7 })).toBe(movie);
  expect([movies().indexOf(movie!), movies().length, movie!.x, movie!.y, movie!.scaleX]).toEqual([1, 2, 7, 0, 1]);
  // The round began anew with the second call. Three frames at 120 ms take about 360 ms, so it
  // still shows after 300 and is hidden after 500.
  passTime(300);
  expect(movie!.visible).toBe(true);
  passTime(200);
  expect([movie!.visible, movie!.parent]).toEqual([false, control]);
  expect([UIEffectManager.removeUIEff(GLOW, control), movie!.parent]).toEqual([movie, null]);
});

test('an endless effect that has left the stage stays hidden until it is added again', async () => {
  const movie = UIEffectManager.addBtnEff('glow', control);
  await loaded(movie);
  expect([movie!.x, movie!.y]).toEqual([50, 30]);
  // Leaving the stage stops and hides the movie, and coming back does not start it. Only adding it
  // again does, and that finds the same movie under the shared button name.
  control.removeSelf();
  stage.addChild(control);
  expect([movie!.visible, movie!.isPlaying]).toEqual([false, false]);
  UIEffectManager.addCommonBtnEff(Object.assign(control, { skin: 'common/glow.png' }));
  expect([movie!.visible, movies()]).toEqual([true, [movie]]);
  UIEffectManager.stopBtnEff(control);
  expect(movie!.visible).toBe(false);
});

test('frames may be given in place of an atlas, also without a name', () => {
  control.addChild(new Box());
  // A list of frames has no address to serve as a name. The look-up accepts only a `MovieBitmap`,
  // so the `Box` is not taken for the effect.
  const movie = UIEffectManager.addUIEff([Texture.WHITE, Texture.EMPTY], control)!;
  expect([movie.totalFrame, movies().length]).toEqual([2, 2]);
  expect(UIEffectManager.addUIEff('', control)).toBeNull();
});

test('a passing effect goes from one control to the next', async () => {
  const other = open(Box);
  UIEffectManager.playEff(control, GLOW, { x: 3 });
  const [movie] = movies();
  await loaded(movie!);
  // Both calls use the one movie kept for this, so the new parent takes it from the old one and x
  // falls back from 3 to 0.
  UIEffectManager.playEff(other, 'res/animation/burst.json');
  expect([movies(), other.children, movie!.x]).toEqual([[], [movie], 0]);
  control.removeSelf();
  expect(movie!.parent).toBe(other);
  await loaded(movie!);
  passTime(500);
  expect(other.children).toEqual([]);
});

test('a success is celebrated each time that its window shows', async () => {
  class Result extends layout({}, image('ground', { skin: 'res/bg/img_fight_victoryBg.png', y: 40 })) {}
  const panel = open(Result);
  // The second round finds both movies hidden by the closing. With `ground` still the second
  // child, no further movie was added behind it. That movie stands in the panel at 40 + 52 = 92,
  // the front one inside `ground` at 52.
  for (let time = 0; time < 2; time++) {
    UIEffectManager.addSuccessEff(panel);
    const [behind, ground] = panel.children;
    expect([ground, behind!.x, behind!.y, ground!.childAt(0)!.y]).toEqual([panel.ground, 362, 92, 52]);
    expect([behind!.visible, ground!.childAt(0)!.visible]).toEqual([true, true]);
    panel.removeSelf();
    open(panel);
  }
  UIEffectManager.addSuccessEff(control);
  expect(movies()).toEqual([]);
});

/**
 * `between` holds the exact lowest and highest value read during the whole run.
 */
type Motion = [name: string, start: () => void, stop: () => void, read: () => number, between: [number, number]];

test('stopped motions put a control back, and begin only once', () => {
  Object.assign(control, { y: 100, rotation: 20 });
  control.scale(2);
  const motions: Motion[] = [
    ['bob', () => effects.startMoveUpDown(control), () => effects.stopMoveUpDown(control), () => control.y, [100, 108]],
    ['pulse', () => effects.startScale(control), () => effects.stopScale(control), () => control.scaleY, [0.9, 2]],
    [
      'swing',
      () => effects.startRotationLeftRight(control),
      () => effects.stopRotationLeftRight(control),
      () => Math.round(control.rotation * 100) / 100,
      [12, 28],
    ],
  ];
  for (const [name, start, stop, read, [low, high]] of motions) {
    const rest = read();
    const seen: number[] = [];
    // Each motion is started again while it runs. If a later start took the current value for the
    // place of rest, the range or the final value would shift.
    for (let second = 0; second < 3; second++) {
      start();
      for (let frame = 0; frame < 60; frame++) {
        passTime();
        seen.push(read());
      }
    }
    expect([Math.min(...seen), Math.max(...seen)], name).toEqual([low, high]);
    stop();
    passTime(1000);
    expect(read(), name).toBe(rest);
  }
});

test('a pinned control moves too', () => {
  // Pinned 10 above the bottom of 60, it rests at 60 - 10 - 20 = 30 and bobs down to 38. Its x is
  // (101 - 20) / 2 = 40.5. After the stop the pin still holds: a height of 80 puts it at 50.
  const pinned = control.addChild(Object.assign(new Box(), { bottom: 10, centerX: 0, width: 20, height: 20 }));
  passTime();
  effects.startMoveUpDown(pinned);
  passTime(510);
  expect([Math.round(pinned.y), pinned.x]).toEqual([38, 40.5]);
  effects.stopMoveUpDown(pinned);
  control.height = 80;
  expect(pinned.y).toBe(50);
});

test('a counted pulse ends by itself', () => {
  effects.startScale(control, 1.2, 200, 1);
  passTime(210);
  expect(control.scaleX).toBeCloseTo(1.2, 1);
  passTime(1000);
  expect(control.scaleX).toBe(1);
  effects.startScale(control, 0.5, 100);
  passTime(110);
  // With 0 digits a difference below 0.5 passes, so any scale between 0 and 1 will do here, but
  // not the unchanged 1.
  expect(control.scaleX).toBeCloseTo(0.5, 0);
});

test('fading and spinning stay where they are stopped', () => {
  effects.startAlpha(control);
  effects.startRotation(control, 0.5);
  passTime(17 * 40);
  // The new spin replaces the old one: 40 frames of 0.5 give 20, then 10 frames of -0.5 bring it
  // to 15. If both ran on together, it would stay at 20.
  effects.startRotation(control, -0.5);
  passTime(17 * 10);
  effects.stopAlpha(control);
  effects.stopRotation(control);
  const { alpha, rotation } = control;
  expect(alpha).toBeGreaterThan(0.8);
  expect(rotation).toBeCloseTo(15);
  passTime(1000);
  expect([control.alpha, control.rotation]).toEqual([alpha, rotation]);
});

test('a wobble ends after its time', () => {
  const ended = vi.fn();
  effects.startDouDong(control, 10, 500, ended);
  passTime(450);
  expect([ended.mock.calls.length, control.rotation !== 0]).toEqual([0, true]);
  passTime(200);
  // The control keeps the angle at which the wobble ended, so it is compared with itself later and
  // not with 0.
  const { rotation } = control;
  passTime(200);
  expect([ended.mock.calls.length, control.rotation]).toEqual([1, rotation]);
});

test('a shake ends where the first one began', () => {
  control.move(50, 60);
  effects.startShake(control, 200);
  passTime(120);
  expect(Math.abs(control.x - 50)).toBeGreaterThan(0);
  // This one starts while the control is off its place, yet the end must be at 50, 60 and not
  // where the second shake found it.
  effects.startShake(control, 200);
  passTime(200);
  expect(control.x).not.toBe(50);
  passTime(400);
  expect([control.x, control.y]).toEqual([50, 60]);
  effects.startShake(control);
  passTime(60);
  // Breaking off leaves the control where the last jump had brought it, without the way back.
  effects.breakShake(control);
  const { x } = control;
  passTime(2000);
  expect([control.x, x === 50]).toEqual([x, false]);
});

test('what flies to a place shrinks about its middle and is gone', () => {
  control.move(10, 20);
  const arrived = vi.fn();
  effects.flyTo(control, [400, 500], 1000, { scale: 0.2, end: arrived });
  // The anchor moves to the middle, and the position moves by 50 and 30 with it, so the control
  // does not jump. Halfway the scale is (1 + 0.2) / 2 = 0.6.
  expect([control.x, control.y, control.anchorX]).toEqual([60, 50, 0.5]);
  passTime(500);
  expect(control.scaleX).toBeCloseTo(0.6, 1);
  passTime(600);
  // Scale and anchor are put back once it has left its parent, so it can be used again. The nested
  // list means one call without arguments.
  expect([control.parent, control.scaleX, control.anchorX, arrived.mock.calls]).toEqual([null, 1, 0, [[]]]);
});

test('a ripple shows where a control is pressed', async () => {
  effects.addClickEffect(control);
  click(control);
  const ripple = stage.children.at(-1) as MovieBitmap;
  expect([ripple.x, ripple.y]).toEqual([50.5, 30]);
  await loaded(ripple);
  passTime(500);
  expect(ripple.parent).toBeNull();
});

test('an icon has one ring', () => {
  // Hiding a ring that was never shown creates none.
  expect(effects.showCircleTo(control, false)).toBeUndefined();
  SharedTextures.funcIconCircle = [Texture.WHITE, Texture.EMPTY];
  const ring = effects.showCircleTo(control, true, { scale: 0.8 })!;
  expect([ring.x, ring.y, ring.isPlaying]).toEqual([50, 29, true]);
  // A ring that already shows is returned untouched, so the new x of 9 has no effect.
  expect([effects.showCircleTo(control, true, { x: 9 }), ring.x]).toEqual([ring, 50]);
  effects.showCircleTo(control, false);
  expect([movies(), ring.isPlaying]).toEqual([[], false]);
  // The list is static and would otherwise reach later tests.
  SharedTextures.funcIconCircle = [];
});

test('scene effects are driven until they are over', () => {
  const played: string[] = [];
  const make = (onlyKey: string, playFrame: () => void) => {
    const effect = { onlyKey, playFrame, dispose: () => played.push(`${onlyKey} gone`) };
    effects.addEffect(effect);
    return effect;
  };
  make('first', () => {
    played.push('first');
    // `second` is already in the list copied for this frame, so only the check before each call
    // keeps it from playing. It is also no longer there for `dispose`, which therefore reports
    // `first` alone.
    effects.onComplete(second);
  });
  const second = make('second', () => played.push('second'));
  effects.onEnterFrame(0);
  effects.dispose();
  effects.onEnterFrame(17);
  expect(played).toEqual(['first', 'first gone']);
  expect(() => new UIEffectManager()).toThrow();
});
