import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { TimeUtil } from '#core/text/TimeUtil';
import { passTime, setWallClock, takeFaults } from '#engine/headless/headless';
import { FrameManager } from './FrameManager';
import { TimerManager } from './TimerManager';

const order: unknown[] = [];
const caller = {};
const say = (...words: unknown[]) => order.push(...words);
const fail = () => {
  throw new Error('a timer fails');
};

/** What was called within some ms. */
function within(ms: number): unknown[] {
  passTime(ms);
  return order.splice(0);
}

beforeEach(() => {
  startCore();
  order.length = 0;
});

describe('a timeout', () => {
  test('comes once, with its arguments, at the first pass after its time', () => {
    TimerManager.setTimeout(say, caller, 500).push('a', 'b');
    TimerManager.setTimeout(say, caller, 0, 'soon').push('soon');
    expect([within(80), within(50), within(360), within(110), within(1000)]).toEqual([
      [],
      ['soon'],
      [],
      ['a', 'b'],
      [],
    ]);
  });

  test.each([
    ['keeps its time', false, 430],
    ['starts its delay anew with reset', true, 740],
  ])('that is set again %s and takes the new arguments', (_, reset, earliest) => {
    TimerManager.setTimeout(say, caller, 400).push('old');
    passTime(340);
    TimerManager.setTimeout(say, caller, 400, '', reset).push('new');
    expect([within(earliest - 340 - 40), within(150)]).toEqual([[], ['new']]);
  });

  test.each<[string, () => void, string[]]>([
    ['the last set first', () => {}, ['c', 'b', 'a']],
    [
      'by their time after one was set again',
      () => TimerManager.setTimeout(say, caller, 0, 'b').push('b'),
      ['a', 'c', 'b'],
    ],
  ])('comes with others that are due %s', (_, change, expected) => {
    const delays = { a: 10, b: 30, c: 20 };
    for (const [key, ms] of Object.entries(delays)) TimerManager.setTimeout(say, caller, ms, key).push(key);
    change();
    expect(within(120)).toEqual(expected);
  });

  const inOwnPass: [string, () => void, unknown[], unknown[]][] = [
    ['clear another', () => TimerManager.clearTimeout(say, caller, 'other'), ['self'], []],
    [
      'clear another and set it anew',
      () => {
        TimerManager.clearTimeout(say, caller, 'other');
        TimerManager.setTimeout(say, caller, 0, 'other').push('anew');
      },
      ['self'],
      ['anew'],
    ],
    [
      'put another off',
      () => TimerManager.setTimeout(say, caller, 50, 'other', true).push('later'),
      ['self'],
      ['later'],
    ],
    [
      'set itself again',
      () => TimerManager.setTimeout(say, caller, 0, 'self').push('again'),
      ['self', 'other'],
      ['again'],
    ],
    ['fail', fail, ['self', 'other'], []],
  ];
  test.each(inOwnPass)('may %s', (_, act, first, second) => {
    const run = () => {
      say('self');
      act();
    };
    TimerManager.setTimeout(say, caller, 10, 'other').push('other');
    TimerManager.setTimeout(run, caller, 10, 'self');
    expect([within(110), within(200)]).toEqual([first, second]);
    expect(takeFaults()).toHaveLength(act === fail ? 1 : 0);
  });

  test.each([
    ['one', false, false, [], ['b', 'other']],
    ['one at once', false, true, ['a'], ['b', 'other']],
    ['all of the pair', true, false, [], ['other']],
    ['all of the pair at once', true, true, ['a', 'b', 'c'], ['other']],
  ])('is taken back: %s', (_, all, run, now, later) => {
    for (const key of ['a', 'b', 'c']) TimerManager.setTimeout(say, caller, 10, key).push(key);
    TimerManager.setTimeout(say, {}, 10).push('other');
    if (!all) TimerManager.clearTimeout(say, caller, 'c');
    TimerManager.clearTimeout(say, caller, 'a', all, run);
    expect(order.splice(0)).toEqual(now);
    expect(within(120).sort()).toEqual(later);
  });
});

test('an interval keeps its first delay, comes once after a pause, and outlives its failures', () => {
  const tick = () => {
    say('tick');
    if (order.length === 1) fail();
  };
  TimerManager.setInterval(tick, caller, 200);
  TimerManager.setInterval(tick, caller, 5);
  expect([within(190), within(120).length]).toEqual([[], 1]);
  expect(takeFaults()).toHaveLength(1);
  const ticker = FrameManager.getInstance();
  ticker.stopFrameLoop();
  passTime(2000);
  ticker.startFrameLoop();
  expect(within(50)).toHaveLength(1);
  takeFaults();
  TimerManager.clearInterval(tick, caller);
  expect(within(1000)).toEqual([]);
});

test('what comes every second can be added once and removed', () => {
  const tick = () => say('second');
  TimerManager.addToSecond(tick, caller);
  TimerManager.addToSecond(tick, caller);
  expect(within(2100)).toEqual(['second', 'second']);
  TimerManager.removeFromSceond(tick, caller);
  expect(within(1100)).toEqual([]);
});

describe('a countdown', () => {
  const end = () => say('end');

  test('reports the seconds left and then its end', () => {
    TimerManager.startCountDown('gift', 3, caller, say, end);
    expect(within(5000)).toEqual([2, 1, 'end']);
  });

  test('hands its record on, goes on after a failure, and gives way to another of its key', () => {
    const params = { sec: 0, name: 'boss' };
    const report = (given: typeof params) => {
      say(given === params, given.sec);
      fail();
    };
    TimerManager.startCountDown('boss', 9, caller, say, end);
    TimerManager.startCountDown('boss', 2.5, caller, report, end, params);
    expect(within(5000)).toEqual([true, 2, true, 1, 'end']);
    expect(takeFaults()).toHaveLength(2);
  });

  test('is stopped silently', () => {
    TimerManager.startCountDown('gift', 1, caller, say, end);
    TimerManager.stopCoundDown('gift');
    expect(within(3000)).toEqual([]);
  });
});

test.each([
  ['back', -3_600_000],
  ['forward', 3_600_000],
])('everything comes in its time although the clock of the device is set %s', (_, shift) => {
  TimeUtil.setServerTime(0);
  TimerManager.setTimeout(say, caller, 500).push('timeout');
  TimerManager.setInterval(say, caller, 900, ['interval']);
  TimerManager.startCountDown('gift', 2, caller, null, () => say('end'));
  passTime(300);
  setWallClock(shift);
  expect([within(100), within(200), within(1200), within(700)]).toEqual([
    [],
    ['timeout'],
    ['interval'],
    ['interval', 'end'],
  ]);
});

test("a countdown ends in the server's time, also where the device has slept meanwhile", () => {
  TimerManager.startCountDown('gift', 60, caller, null, () => say('end'));
  passTime(5000);
  TimeUtil.setServerTime(TimeUtil.getMilliseconds() + 60_000);
  expect(within(1100)).toEqual(['end']);
});

test('the report names whoever waits', () => {
  class Tip {
    close() {}
  }
  const tip = new Tip();
  TimerManager.setTimeout(tip.close, tip, 100);
  TimerManager.setInterval(tip.close, tip, 100);
  const print = vi.spyOn(console, 'log').mockImplementation(() => {});
  TimerManager.instance.checkLoop();
  const lines = print.mock.calls.flat();
  print.mockRestore();
  expect(lines.slice(0, 5)).toEqual([
    'timeoutArr len:1',
    'Tip close',
    'intervalDic>>>>',
    'Tip close',
    'intervalDic len:1',
  ]);
  expect(lines).toEqual(expect.arrayContaining(['TimerManager frameLoop', 'FrameManager.onEnterFrame']));
});
