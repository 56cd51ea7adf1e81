import { beforeEach, describe, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Handler } from '#engine';
import { takeFaults } from '#engine/headless/headless';
import { SeparateFrame } from './SeparateFrame';

const order: unknown[] = [];
const say = (...words: unknown[]) => order.push(...words);
const fail = () => {
  throw new Error('a job fails');
};
const KEY = SeparateFrame.ASTAR_FIND_PATH;

/** What each of some passes has run. */
function passes(count: number): unknown[][] {
  return Array.from({ length: count }, () => {
    SeparateFrame.execute();
    return order.splice(0);
  });
}

beforeEach(() => {
  startCore();
  order.length = 0;
});

describe('the next pass', () => {
  test('calls as often as it was asked to, the last first', () => {
    for (const word of ['a', 'b', 'c']) SeparateFrame.pushNextFrame(say, order, [word]);
    expect(passes(2)).toEqual([['c', 'b', 'a'], []]);
  });

  test('calls a caller and function once, as they were asked for first, unless they are taken back', () => {
    const other = {};
    SeparateFrame.pushOnceNextFrame(say, order, ['a']);
    SeparateFrame.pushOnceNextFrame(say, other, ['b']);
    SeparateFrame.pushOnceNextFrame(say, order, ['c']);
    expect(passes(2)).toEqual([['a', 'b'], []]);
    SeparateFrame.pushOnceNextFrame(say, order, ['d']);
    SeparateFrame.delNextFrame(say, order);
    SeparateFrame.delNextFrame(say, other);
    expect(passes(1)).toEqual([[]]);
  });

  test.each(['pushNextFrame', 'pushOnceNextFrame'] as const)('after %s may ask for the pass after it', push => {
    const again = () => {
      say('again');
      SeparateFrame[push](again, order);
    };
    SeparateFrame[push](again, order);
    expect(passes(3)).toEqual([['again'], ['again'], ['again']]);
  });

  test('goes on after a call that fails', () => {
    SeparateFrame.pushNextFrame(say, order, ['plain']);
    SeparateFrame.pushNextFrame(fail, order);
    SeparateFrame.pushOnceNextFrame(fail, order);
    SeparateFrame.pushOnceNextFrame(say, order, ['once']);
    expect(passes(2)).toEqual([['once', 'plain'], []]);
    expect(takeFaults()).toHaveLength(2);
  });
});

describe('a job list', () => {
  test('runs some jobs in each pass, in their order; a failed one counts and is gone', () => {
    SeparateFrame.push(fail, order, KEY, [], 3);
    for (const number of [1, 2, 3, 4]) SeparateFrame.push(say, order, KEY, [number], 3);
    expect(passes(3)).toEqual([[1, 2], [3, 4], []]);
    expect(takeFaults()).toHaveLength(1);
  });

  test('of single jobs keeps the first place and the last arguments', () => {
    const other = {};
    for (const [caller, word] of [
      [order, 'a'],
      [other, 'b'],
      [order, 'c'],
      [order, 'd'],
    ] as const) {
      SeparateFrame.pushOnce(say, caller, KEY, [word]);
    }
    SeparateFrame.push(say, other, KEY, ['e'], 0);
    expect(passes(3)).toEqual([['d'], ['e'], []]);
  });

  test('forgets one pair, or everything', () => {
    const other = {};
    for (const caller of [order, other, order]) SeparateFrame.push(say, caller, KEY, [caller === other]);
    SeparateFrame.remove(say, order, KEY);
    expect(passes(1)).toEqual([[true]]);
    SeparateFrame.push(say, order, KEY);
    SeparateFrame.delFrame(KEY);
    expect([passes(1), SeparateFrame.dict2.has(KEY)]).toEqual([[[]], false]);
  });
});

test('a sequence runs one handler in each pass and its end in the one after', () => {
  const handlers = ['a', 'b'].map(word => new Handler(order, say, [word]));
  SeparateFrame.eachFrameCallOne(
    [handlers[0]!, new Handler(order, fail), handlers[1]!],
    new Handler(order, say, ['end']),
  );
  SeparateFrame.eachFrameCallOne([], new Handler(order, say, ['empty']));
  expect(passes(5)).toEqual([['a', 'empty'], [], ['b'], ['end'], []]);
  expect([takeFaults().length, SeparateFrame.dict4.size]).toEqual([1, 0]);
});
