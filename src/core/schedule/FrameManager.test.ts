/*
 * Drives the frame loop with a controlled clock and checks when a tick happens, what runs in it
 * and in which order, and what it measures. Most tests register callbacks on the shared ticker,
 * then let time pass with passTime. Where one tick must see an exact time, they replace
 * clock.steady and call onEnterFrame themselves. Callbacks note their calls in local lists, which
 * are compared at the end.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { clock, frames } from '#engine';
import { passTime, takeFaults } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { FrameManager } from './FrameManager';
import { SeparateFrame } from './SeparateFrame';

let ticker: FrameManager;

beforeEach(() => {
  startCore();
  ticker = FrameManager.getInstance();
});

test('ticks come at least 16 ms apart and bring the time that counts as now', () => {
  const times: number[] = [];
  const start = FrameManager.currentTimer;
  const note = (now: number) => times.push(now - start);
  ticker.addFrameHandler(note, times);
  // The time adds up to 10, 20, 35 and 51 ms. At 10 it is too early, 20 ticks, 35 is only 15 ms
  // later and is skipped, and 51 is 31 ms after the last tick.
  for (const ms of [10, 10, 15, 16]) passTime(ms);
  expect(times).toEqual([20, 51]);
  expect(FrameManager.currentTimer).toBe(start + 51);
  clock.steady = () => start + 51 + 7;
  expect([ticker.getFrameTime(), frames.elapsed()]).toEqual([7, 7]);
  expect(() => new FrameManager()).toThrow('单例类不能重复实例化');
});

test('a tick runs frame handlers, then the jobs of the pass, then tick objects', () => {
  const order: string[] = [];
  const say = (word: string) => () => order.push(word);
  // Registered in the reverse of the expected order, so the result cannot come from the order of
  // registration.
  ticker.addTick({ onTick: say('tick object') });
  SeparateFrame.pushNextFrame(say('job'), order);
  ticker.addFrameHandler(say('handler'), order);
  passTime();
  expect(order).toEqual(['handler', 'job', 'tick object']);
});

test('frame handlers come and go while they run', () => {
  const order: string[] = [];
  const caller = {
    first() {
      order.push('first');
      ticker.removeFrameHandler(caller.second, caller);
      ticker.removeFrameHandler(caller.third, caller);
      // Removed and added again, `third` counts as new: it misses this pass and moves to the end
      // of the next one.
      ticker.addFrameHandler(caller.third, caller);
    },
    second: () => order.push('second'),
    third: () => order.push('third'),
    fourth: () => order.push('fourth'),
  };
  const { first, second, third, fourth } = caller;
  for (const handler of [first, second, third, fourth, first]) ticker.addFrameHandler(handler, caller);
  ticker.addFrameHandler(fourth, {});
  passTime();
  expect(order).toEqual(['first', 'fourth', 'fourth']);
  // Left in place, `first` would take `third` out and add it anew in the second pass too, and
  // `third` would not be heard.
  ticker.removeFrameHandler(first, caller);
  order.length = 0;
  passTime();
  expect(order).toEqual(['fourth', 'fourth', 'third']);
  expect([ticker.hasFrameHandler(third, caller), ticker.hasFrameHandler(second, caller)]).toEqual([true, false]);
});

test('a handler that fails stops nothing, except in debug mode, and is called again', () => {
  let calls = 0;
  const fail = () => {
    throw new Error('a handler fails');
  };
  ticker.addFrameHandler(fail, ticker);
  ticker.addFrameHandler(() => calls++, ticker);
  passTime();
  GameParams.debugMode = true;
  passTime();
  // The first pass records a fault and still counts a call. In debug mode the failure ends the
  // pass before the counter, so there are two faults but one call.
  expect([calls, takeFaults().length]).toEqual([1, 2]);
});

// Below three standard frames the multiplier stays 1. At 70 ms it is the time over a 20 ms frame,
// 70 / 20 = 3.5, and the ticker counts as inactive.
test.each([
  ['a frame', 17, [1, 17], true],
  ['just under three standard frames', 59, [1, 59], true],
  ['a stall', 70, [3.5, 70], false],
])('after %s tick objects get their multiplier and the ms that passed', (_, ms, expected, active) => {
  const ticks: number[][] = [];
  const one = { onTick: (...args: number[]) => ticks.push(args) };
  const late = { onTick: () => ticks.push([]) };
  const adds = { onTick: () => ticker.addTick(late) };
  const gone = { onTick: () => ticks.push([]) };
  const removes = { onTick: () => ticker.removeTick(gone) };
  // A single entry in `ticks` proves three things: `one` runs once though added twice, `late`
  // waits, and `gone` is dropped before its turn.
  for (const ticked of [one, one, adds, removes, gone]) ticker.addTick(ticked);
  clock.steady = () => FrameManager.currentTimer + ms;
  ticker.onEnterFrame();
  expect([ticks, ticker.isActive]).toEqual([[expected], active]);
});

test('it rests while it is detached, and catches up in one tick', () => {
  const times: number[] = [];
  const start = FrameManager.currentTimer;
  ticker.addFrameHandler(now => times.push(now - start), times);
  ticker.stopFrameLoop();
  passTime(5000);
  expect([times, FrameManager.currentTimer]).toEqual([[], start]);
  ticker.startFrameLoop();
  ticker.startFrameLoop();
  // The 5000 ms spent detached are not lost: the first tick afterwards brings 5000 + 17.
  passTime(17);
  expect(times).toEqual([5017]);
});

test.each([
  [60, 'HIGH'],
  [55, 'MIDDLE'],
  [30, 'LOW'],
  [5, 'LOSE'],
] as const)('%i frames a second give the capability %s', (rate, level) => {
  expect(ticker.capability).toBe(FrameManager.LOSE);
  ticker.gameInited = true;
  const start = FrameManager.currentTimer + 1000;
  // Counting up to and including `rate` closes a full second: at 60 the ticks fall at 0, 16, 33
  // and so on to 1000 ms, never less than 16 ms apart.
  for (let frame = 0; frame <= rate; frame++) {
    clock.steady = () => start + Math.floor((frame * 1000) / rate);
    ticker.onEnterFrame();
  }
  expect([ticker.frameRate, ticker.capability, ticker.lowCount]).toEqual([
    rate,
    FrameManager[level],
    rate < 10 ? 2 : 0,
  ]);
});
