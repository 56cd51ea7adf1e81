/*
 * Checks the eases as plain functions of time, then tweens that run on display objects while
 * passTime lets the time go by. The eases are looked up by name, first for rules that hold for the
 * whole list, then for single values. The tween tests choose times at which a tween is halfway or
 * surely over, so that the expected numbers can be worked out by hand.
 */
import { Sprite } from 'pixi.js';
import { describe, expect, test } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { passTime, takeFaults } from '../headless/headless';
import { easeNamed, eases } from './eases';
import { Tween } from './Tween';

const KINDS = ['easeIn', 'easeOut', 'easeInOut'];
const FAMILIES = ['Linear', 'Quad', 'Cubic', 'Quart', 'Quint', 'Strong', 'Expo', 'Sine', 'Circ', 'Elastic', 'Back'];

test('every ease runs from the begin to the end, and none but linear ones in a straight line', () => {
  const names = [...FAMILIES, 'Bounce'].flatMap(family => KINDS.map(kind => `${family}.${kind}`));
  for (const name of names) {
    const ease = easeNamed(name);
    // With a duration of 0 the ease gives begin + change without a division, hence exactly 30.
    expect([ease(0, 10, 20, 400), ease(400, 10, 20, 400), ease(0, 10, 20, 0)], name).toEqual([
      expect.closeTo(10, 9),
      expect.closeTo(30, 9),
      30,
    ]);
    expect(Math.abs(ease(100, 0, 1, 400) - 0.25) < 1e-9, name).toBe(name.startsWith('Linear'));
  }
  // Functions are equal only when they are the same one, so this proves the fallback itself. The
  // last name would be found on a plain object, but not in a Map.
  expect([easeNamed('Linear.easeNone'), easeNamed('Qaud.easeIn'), easeNamed('constructor.name')]).toEqual(
    new Array(3).fill(eases.Linear.easeNone),
  );
});

// Back and Elastic take another constant for easeInOut, so they have rows of their own: Back at
// 0.25 is half of its wider curve at 0.5, -0.19936 / 2.
test.each([
  ['Quad.easeIn', 0.5, 0.25],
  ['Strong.easeOut', 0.5, 0.96875],
  ['Expo.easeIn', 0.5, 0.03125],
  ['Sine.easeInOut', 0.25, 0.14645],
  ['Circ.easeOut', 0.5, 0.86603],
  ['Elastic.easeOut', 0.5, 1.01563],
  ['Elastic.easeInOut', 0.25, 0.01197],
  ['Back.easeIn', 0.5, -0.0877],
  ['Back.easeInOut', 0.25, -0.09968],
  ['Bounce.easeOut', 0.5, 0.76563],
  ['Bounce.easeIn', 0.9, 0.92438],
])('%s has come to its place after %f of the time', (name, share, value) => {
  expect(easeNamed(name)(share * 100, 0, 1, 100)).toBeCloseTo(value, 4);
});

describe('a tween', () => {
  test('waits, moves through setters from the values of that moment, and ends once', () => {
    const seen: (string | number)[] = [];
    const bar = {
      length: 0,
      get progress() {
        return this.length;
      },
      set progress(value: number) {
        this.length = value;
        seen.push(Math.round(value));
      },
    };
    const complete = () => seen.push('complete');
    Tween.to(bar, { progress: 100 }, 170, { delay: 85, ease: eases.Quad.easeIn, complete });
    // Changed during the delay, so the tween starts from 50, not 0. Halfway, Quad.easeIn gives 50
    // + 50 * 0.25 = 62.5, rounded to 63.
    bar.length = 50;
    passTime(85 + 85);
    expect([seen[0], seen.at(-1)]).toEqual([50, 63]);
    passTime(200);
    expect(seen.slice(-2)).toEqual([100, 'complete']);
    expect(seen.filter(one => one === 'complete')).toHaveLength(1);
  });

  test('starts where the one that it replaces has come to, unless it runs beside it', () => {
    const node = new DisplayNode();
    const ended: string[] = [];
    Tween.to(node, { x: 100 }, 170, { complete: () => ended.push('first') });
    passTime(85);
    Tween.to(node, { x: 0 }, 170, { complete: () => ended.push('second') });
    Tween.to(node, { alpha: 0 }, 85, { beside: true, complete: () => ended.push('beside') });
    passTime(85);
    // The first tween came to 50; the second has gone half of the way from there to 0.
    expect([node.x, node.alpha]).toEqual([25, 0]);
    // The goal is the present 25, so halfway from -75 is -25.
    Tween.from(node, { x: -75 }, 170);
    expect(node.x).toBe(-75);
    passTime(85);
    expect(node.x).toBe(-25);
    Tween.clear(node);
    passTime(200);
    expect([node.x, ended]).toEqual([-25, ['beside']]);
  });

  test('may start the next one when it ends, and goes on when its target is destroyed', () => {
    const sprite = new Sprite();
    const ended: string[] = [];
    Tween.to(sprite, { x: 10 }, 50, {
      // The ended tween has left the running ones before this call, so the new one is not stopped
      // with it.
      complete: () => Tween.to(sprite, { x: 20 }, 50, { complete: () => ended.push('both') }),
    });
    passTime(70);
    sprite.destroy();
    passTime(70);
    expect([ended, takeFaults()]).toEqual([['both'], []]);
  });
});
