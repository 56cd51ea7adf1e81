/*
 * Checks the bars and floating texts over actors without a screen, on blank textures of known
 * width. Each test gets fresh maps, acts on a bar or on a map's top layer, and moves the clock
 * with passTime before it looks at the result. Times add up within a test, so its later
 * expectations rest on the earlier steps.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, test } from 'vitest';
import { hear } from '#core/headless';
import { SettingManager } from '#data/SettingManager';
import { textures } from '#engine';
import { passTime } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { put, startMaps } from '#world/actors/headless';
import { Monster } from '#world/actors/Monster';
import type { SceneMap } from '#world/map/SceneMap';
import { BloodBarMax } from './BloodBarMax';
import { BloodFont } from './BloodFont';
import type { BloodUI } from './BloodUI';

/**
 * Picture names by width in pixels. The keys arrive as strings, hence the Number below. The life
 * and anger bars are 100 wide, so their widths read as percentages.
 */
const PICTURES = {
  102: ['hp_myHpBarBg', 'hp_dqBarBg'],
  100: ['hp_myHpBar', 'hp_dqBar', 'zuzhouDigit'],
  30: ['add', 'reduce', 'reduceMin', 'baoJi', 'zuzhou', 'otherShanbi'],
};

let main: SceneMap;
let fight: SceneMap;
beforeEach(() => {
  ({ main, fight } = startMaps());
  for (const [width, names] of Object.entries(PICTURES)) {
    const picture = () => new Texture({ source: new TextureSource({ width: Number(width), height: 10 }) });
    for (const name of names) textures.add(`sceneRes/${name}.png`, picture());
  }
  SharedTextures.init();
});

const floating = (map: SceneMap) => map.topLayer.children as BloodUI[];

describe('a bar', () => {
  function barAt(hp: number): BloodBarMax {
    const bar = new BloodBarMax();
    bar.setBloodBarType();
    bar.setPerset(hp, 1000);
    passTime();
    return bar;
  }

  test('is empty and full only when the life points are, and slides after its first value', () => {
    // Rounding keeps the ends honest: 1 of 1000 would be 0.1 pixels but shows 1, 999 would be 99.9
    // but shows 99, and 2000 is held at 100.
    expect([0, 1, 999, 1000, 2000].map(hp => barAt(hp).hpWidth)).toEqual([0, 1, 99, 100, 100]);
    const bar = barAt(1000);
    bar.setHPVO({ value: '500', valueLimit: '1000' });
    passTime(68);
    expect(bar.hpWidth).toBeGreaterThan(50);
    expect(bar.hpWidth).toBeLessThan(100);
    passTime(100);
    expect(bar.hpWidth).toBe(50);
  });

  test('has a second row while there is anger, which glows when it is full', () => {
    const bar = barAt(1000);
    // One bar goes through these in order, so the last pair also shows that the second row and the
    // glow go away again.
    const looks = [
      [50, 100],
      [100, 100],
      [0, 0],
    ].map(([value = 0, valueLimit = 0]) => {
      bar.setDQVO({ value, valueLimit });
      passTime(200);
      return [bar.height, bar.dqWidth, !!bar.dqEff?.parent];
    });
    expect(looks).toEqual([
      [20, 50, false],
      [20, 100, true],
      [10, 0, false],
    ]);
  });
});

describe('numbers', () => {
  // Value, kind, scene and expected look. A plain -5 differs by scene, kind 66 takes the heal
  // digits in spite of the minus sign, and 0 of kind 0 draws nothing.
  test.each([
    [-5, 0, 'main', 'reduceDigitMin'],
    [-5, 0, 'fight', 'reduceDigit'],
    [-5, 1, 'fight', 'baoJiDigit'],
    [5, 1, 'fight', 'addDigit'],
    [-5, 66, 'fight', 'addDigit'],
    [-300, -1, 'fight', 'BloodPrefixDigit 39'],
    [0, -1, 'fight', 'BloodIconBmp 0'],
    [0, 0, 'fight', undefined],
  ])('%i of kind %i in the %s scene is drawn as %s', (value, kind, scene, look) => {
    const map = scene === 'main' ? main : fight;
    map.topLayer.hurtTextTip(undefined, put(Monster, map, 'wolf'), value, kind);
    const [shown] = floating(map);
    // The slice cuts the 9 characters of the folder and the 4 of the extension from the skin.
    // Other texts are told by class and width, and undefined stays undefined.
    const drawn =
      shown instanceof BloodFont ? shown.font.skin.slice(9, -4) : shown && `${shown.constructor.name} ${shown.mWidth}`;
    expect(drawn).toBe(look);
    passTime(1400);
    expect(floating(map)).toEqual([]);
  });

  test.each([
    [2, 1],
    [6, -1],
  ])('in the main scene one falls away from a caster who faces %i', (dir, side) => {
    const wolf = put(Monster, main, 'wolf', { mX: 4, mY: 4 });
    main.topLayer.hurtTextTip(put(Monster, main, 'me', { dir }), wolf, -5);
    passTime(600);
    expect(Math.sign(floating(main)[0]!.x - wolf.x)).toBe(side);
  });

  test('in a fight they stack in five steps, a heal higher, and begin anew when all have gone', () => {
    const wolf = put(Monster, fight, 'wolf', { mX: 4, mY: 9 });
    passTime();
    // Measures how far each text stands above a fixed point at the wolf. As y grows downwards, a
    // larger number is higher.
    const rises = (values: number[]) => {
      for (const value of values) fight.topLayer.hurtTextTip(undefined, wolf, value);
      passTime(700);
      return floating(fight).map(({ y }) => Math.round(wolf.y + wolf._headHeight + 30 - y));
    };
    // Steps are 50 apart, from 120 to 320. The sixth hit wraps to 120, and the heal takes the
    // second step, 170, plus 40.
    expect(rises([-1, -1, -1, -1, -1, -1, 1])).toEqual([120, 170, 220, 270, 320, 120, 210]);
    passTime(700);
    expect(rises([-1])).toEqual([120]);
    expect([2, 5].map(dir => fight.topLayer.bloodXRang(10, dir, 100))).toEqual([50, 10]);
  });

  test('what else a hit does follows it, on whom it names and while that one is there', () => {
    const [wolf, fox, owl] = ['wolf', 'fox', 'owl'].map(key => put(Monster, fight, key));
    const hp = { hp: { value: '70', valueLimit: '100' } } as never;
    fight.topLayer.hurtTextTip(undefined, wolf!, -1, 0, [
      { type: 5, changeValue: '-9' },
      { type: 6, changeValue: '-9', targetId: 'fox', hp },
      { type: 6, changeValue: '-9', targetId: 'nobody' },
      { type: 6, changeValue: '-9', targetId: 'owl' },
      { type: 6, changeValue: '-9' },
    ]);
    // The fox's life points change at once, while its text has yet to come: only the wolf's own
    // hit floats so far.
    expect([fox!.liveVO!.hp, floating(fight).length]).toEqual([70, 1]);
    // The new owl has the old one's key, yet the text meant for the old one must not pass to it.
    owl!.dispose();
    put(Monster, fight, 'owl');
    passTime(600);
    expect(floating(fight).map(({ owner }) => owner!.mParam)).toEqual(['wolf', 'fox', 'wolf']);
  });
});

test.each([
  [1, 200],
  [2, 100],
])('at speed %i the texts of one fighter show %i ms apart, the older above the newer', (speed, gap) => {
  SettingManager.playSpeed = speed;
  const effects = hear(ModuleCommand.PLAY_MAGIC_EFFECT);
  const wolf = put(Monster, fight, 'wolf', { mY: 9 });
  for (const text of ['a', 'b', 'c']) fight.topLayer.onStringBlood(wolf, text, text !== 'b');
  // The steps add up: at speed 1 the counts are taken after 40, 240 and 440 ms.
  const seen = [40, gap, gap].map(ms => {
    passTime(ms);
    return floating(fight).filter(text => text.visible).length;
  });
  expect(seen).toEqual([1, 2, 3]);
  expect(effects.map(([, id]) => id)).toEqual([100, 101, 100]);
  passTime(gap + 40);
  const [a, b, c] = floating(fight).map(({ y }) => y);
  expect([b! - a!, c! - b!]).toEqual([20, 20]);
  passTime(3000);
  expect(floating(fight)).toEqual([]);
  // The speed is static and outlives the test, so it goes back to 1.
  SettingManager.playSpeed = 1;
});
