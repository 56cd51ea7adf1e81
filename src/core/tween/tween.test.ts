/*
 * Checks tweens, moves, delayed calls and curves by letting simulated time pass and then comparing
 * the target's numbers and the recorded callbacks. Callbacks append words to one shared list, so a
 * single comparison shows both which of them ran and in what order. What TweenMin and TweenMove
 * have in common runs once for each kind through a small table of start and kill functions. The
 * expected numbers depend on when ticks fall, so a changed duration or step needs them worked out
 * again.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { eases } from '#engine';
import { passTime, setWallClock, takeFaults } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { type Orientation, type PathPoint, TBezierVO } from './TBezierVO';
import { TweenMin } from './TweenMin';
import { TweenMove } from './TweenMove';

const calls: unknown[] = [];
/**
 * An arrow function takes no notice of the caller it is applied to, so tests may pass any object
 * as caller, just to form a different pair.
 */
const say = (...words: unknown[]) => calls.push(...words);
const begin = () => say('begin');
const sprite = () => ({ x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1, rotation: 0 });
let target = sprite();

beforeEach(() => {
  startCore();
  // Emptied in place, because the list is a constant that the callbacks hold on to.
  calls.length = 0;
  target = sprite();
});

/** Both kinds, moving x to 100. */
const kinds: [string, (on: object, ms: number, delay?: number) => void, (on: object, complete?: boolean) => void][] = [
  [
    'TweenMin',
    (on, ms, delay) => {
      TweenMin.to(on, ms, TweenMin.newTweenVO(null, delay, begin, null, say, null, ['end']), ['x', 100]);
    },
    TweenMin.kill,
  ],
  [
    'TweenMove',
    (on, ms, delay) => {
      // Only x is given, so y, the scales and alpha stay NaN and are not driven.
      const vars = TweenMove.newTweenVO(100).init(null, delay, begin, null, say, null, ['end']);
      TweenMove.to(on, ms, vars);
    },
    TweenMove.kill,
  ],
];

describe.each(kinds)('a %s', (_, start, kill) => {
  test('waits, takes its start from the end of the delay, and ends once', () => {
    start(target, 500, 200);
    target.x = 50;
    passTime(190);
    expect(target.x).toBe(50);
    // The start is read at the first tick after the delay, so this 60 counts and neither the 0 nor
    // the 50 does. At 445 ms, 245 of the 500 ms have run: 60 + 40 * 245 / 500 = 79.6.
    target.x = 60;
    passTime(17 * 15);
    expect(target.x).toBeCloseTo(60 + (40 * 245) / 500, 9);
    passTime(500);
    expect([target.x, calls]).toEqual([100, ['begin', 'end']]);
    target.x = 1;
    passTime(50);
    expect(target.x).toBe(1);
  });

  test('whose time passes between two ticks ends in one', () => {
    start(target, 100, 100);
    // One tick of 5000 ms skips both the delay and the duration. The tween must still read its
    // start, call begin and then call end, all within that tick.
    passTime(5000, 5000);
    expect([target.x, calls]).toEqual([100, ['begin', 'end']]);
  });

  test('rests with the ticker', () => {
    start(target, 1000);
    FrameManager.getInstance().stopFrameLoop();
    passTime(500);
    expect(target.x).toBe(0);
    FrameManager.getInstance().startFrameLoop();
    passTime(17);
    // No step was made during the pause, but its time counts: 517 of 1000 ms have passed, hence
    // 51.7.
    expect(target.x).toBeCloseTo(51.7, 9);
  });

  test('is killed with all others of its target, silently or with its end', () => {
    const other = sprite();
    for (const on of [target, target, other]) start(on, 200);
    passTime(102);
    expect(calls.splice(0)).toEqual(['begin', 'begin', 'begin']);
    // Ends both tweens of the target without a callback, so the next kill finds none and adds no
    // word. The single 'end' comes from the other sprite, and x stays at 100 * 102 / 200 = 51.
    kill(target);
    kill(target, true);
    kill(other, true);
    passTime(500);
    expect([target.x, calls]).toEqual([51, ['end']]);
  });

  test('goes on when the clock of the device was set back', () => {
    start(target, 200);
    passTime(100);
    // A tween counts by the ticker's time, so a change of the wall clock must neither hold it up
    // nor end it early.
    setWallClock(-3_600_000);
    passTime(300);
    expect([target.x, calls]).toEqual([100, ['begin', 'end']]);
  });
});

test('a tween calls back after its delay and after each step but the last, with eased values', () => {
  const seen: number[] = [];
  const vars = TweenMin.newTweenVO(
    eases.Quad.easeIn,
    34,
    () => say('start'),
    calls,
    () => say('end'),
  );
  // The record's init has no place for this callback, so it is set on the field.
  vars.onFrameCall = () => seen.push(target.x);
  TweenMin.to(target, 34, vars, ['x', 100, 'missing', 5]);
  passTime(17 * 6);
  // The delay ends at 34 ms. Ticks at 34, 51 and 68 give ratios 0, 0.5 and 1, eased to 0, 25 and
  // 100. The tween ends only at a tick later than 68, and that last step makes no frame call.
  expect([seen, calls]).toEqual([
    [0, 25, 100],
    ['start', 'end'],
  ]);
  expect(target).toMatchObject({ x: 100, missing: 5 });
});

test('callbacks may end a tween and start another, which may reuse its object', () => {
  const restart = () => {
    TweenMin.kill(target);
    TweenMin.to(
      target,
      100,
      TweenMin.newTweenVO(null, 100, null, null, () => say('second')),
      ['x', 10],
    );
  };
  // The delay callback kills the very tween that is calling it. That tween must then stop without
  // writing x or saying 'first', even if its pooled object already serves the new one.
  TweenMin.to(
    target,
    100,
    TweenMin.newTweenVO(null, 20, restart, null, () => say('first')),
    ['x', 100],
  );
  passTime(100);
  expect([target.x, calls]).toEqual([0, []]);
  passTime(200);
  expect([target.x, calls]).toEqual([10, ['second']]);

  const again = () => TweenMin.to(target, 50, TweenMin.newTweenVO(), ['x', 30]);
  TweenMin.to(target, 50, TweenMin.newTweenVO(null, 0, null, null, again), ['x', 20]);
  // The completion callback starts a tween on the same target during the kill. The target's list
  // is taken out of the table beforehand, so the new tween is not ended with the old one and
  // reaches 30.
  TweenMin.kill(target, true);
  passTime(100);
  expect(target.x).toBe(30);
});

test('a move changes only what its record names, and nothing when it is there already', () => {
  TweenMove.to(target, 50, TweenMove.newTweenVO(5, undefined, 2));
  passTime(100);
  expect(target).toEqual({ ...sprite(), x: 5, scaleX: 2 });
  // x and y match the present place, so the move completes inside the call and the scales and
  // alpha are ignored.
  const vars = TweenMove.newTweenVO(5, 0, 9, 9, 0);
  TweenMove.to(target, 500, vars.setComplete(say, calls, ArrayUtil.newArray1('there')));
  passTime(100);
  expect([target.scaleX, calls]).toEqual([2, ['there']]);
  expect(() => TweenMove.to(null as never, 1, TweenMove.newTweenVO())).toThrow();
  expect(() => TweenMin.to(null as never, 1, TweenMin.newTweenVO())).toThrow();
});

test('a tween leaves alone what was destroyed meanwhile', () => {
  const destroyed = {
    destroyed: true,
    // With a setter alone, x reads as undefined and counts as 0. The move to 5 therefore does
    // start, and only the check of destroyed keeps the setter from throwing.
    set x(_: number) {
      throw new Error('destroyed');
    },
  };
  TweenMove.to(destroyed, 50, TweenMove.newTweenVO(5));
  passTime(100);
  expect(takeFaults()).toEqual([]);
});

describe('a delayed call', () => {
  test('comes at the first tick after its time, and replaces one of the same pair', () => {
    TweenMin.delayCall(100, say, calls).push('old');
    passTime(68);
    // Takes the place of 'old', which was due after 100 ms, and is itself due after 168. The call
    // below has another caller, so it is a pair of its own and waits beside this one.
    TweenMin.delayCall(100, say, calls).push('new', 1);
    TweenMin.delayCall(0, say, target).push('other');
    passTime(68);
    expect(calls.splice(0)).toEqual(['other']);
    passTime(68);
    expect(calls).toEqual(['new', 1]);
  });

  test('is taken back, or made at once; it may ask for itself again', () => {
    const again = () => {
      say('call');
      // This works because a call leaves the pending table before its function runs; otherwise the
      // new request would be removed along with the old one.
      TweenMin.delayCall(20, again, calls);
    };
    TweenMin.delayCall(20, again, calls);
    expect([TweenMin.killDelayCall(again, calls, true), calls]).toEqual([true, ['call']]);
    passTime(51);
    expect(calls).toEqual(['call', 'call']);
    expect([TweenMin.killDelayCall(again, calls), TweenMin.killDelayCall(again, calls)]).toEqual([true, false]);
    passTime(100);
    expect(calls).toHaveLength(2);
  });

  test('that fails is reported, or thrown at development', () => {
    const fail = () => {
      throw new Error('a call fails');
    };
    TweenMin.delayCall(20, fail, calls);
    TweenMin.killDelayCall(fail, calls, true);
    // Outside debug mode the error is recorded and killDelayCall returns normally; with debug at 1
    // it reaches the code that made the call.
    expect(takeFaults()).toHaveLength(1);
    GameParams.debug = 1;
    TweenMin.delayCall(20, fail, calls);
    expect(() => TweenMin.killDelayCall(fail, calls, true)).toThrow('a call fails');
  });
});

describe('along a curve', () => {
  function travel(kind: 'bezier' | 'bezierThrough', points: PathPoint[], orient: boolean | Orientation[] = false) {
    const vars = TweenMin.getTweenVO(TBezierVO);
    // The field that is not named stays null, and a null field starts no plugin.
    Object.assign(vars, { [kind]: points, orientToBezier: orient });
    TweenMin.to(target, 340, vars);
  }
  const near = (value: number) => expect.closeTo(value, 6);

  // The last two columns are x and y after 170 of 340 ms and at the end. In the second case the
  // values 0, 100, 200, 100 make two segments that meet at 150, the middle of 100 and 200.
  test.each<[string, 'bezier' | 'bezierThrough', PathPoint[], [number, number], [number, number]]>([
    [
      'towards a control point',
      'bezier',
      [
        { x: 100, y: 100 },
        { x: 200, y: 0 },
      ],
      [100, 50],
      [200, 0],
    ],
    ['towards two, through their middle', 'bezier', [{ x: 100 }, { x: 200 }, { x: 100 }], [150, 0], [100, 0]],
    [
      'through points on a line',
      'bezierThrough',
      [
        { x: 50, y: 10 },
        { x: 100, y: 20 },
      ],
      [50, 10],
      [100, 20],
    ],
    ['by a change from where it stood', 'bezier', [{ x: '50' }], [35, 0], [60, 0]],
  ])('a target moves %s', (_, kind, points, half, end) => {
    // Starting at 10 tells a change from a plain value: '50' must end at 60, with 35 halfway.
    if (points.length === 1) target.x = 10;
    travel(kind, points);
    passTime(170);
    expect([target.x, target.y]).toEqual(half.map(near));
    passTime(500);
    // Compared exactly, since a curve at factor 1 returns its stored end without arithmetic.
    expect([target.x, target.y]).toEqual(end);
  });

  test('and turns the way it goes', () => {
    travel(
      'bezier',
      [
        { x: 100, y: 0 },
        { x: 100, y: 100 },
      ],
      [['x', 'y', 'rotation', 10]],
    );
    passTime(17);
    // The path sets out to the right and finishes downwards, so the rotation goes from near 0 to
    // near 90, plus the 10 that is added. The look ahead makes both inexact, about 13.3 here and
    // 100.3 at the end, hence the loose precision.
    expect(target.rotation).toBeCloseTo(10, -1);
    passTime(500);
    expect(target.rotation).toBeCloseTo(100, 0);
    const second = sprite();
    target = second;
    travel('bezierThrough', [{ x: -100, y: 0 }], true);
    passTime(170);
    // Straight to the left, dy is 0 and dx negative, which gives half a turn.
    expect(second.rotation).toBe(180);
  });
});
