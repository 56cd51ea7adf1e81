/*
 * Follows an event from being raised to its listeners: which arguments arrive, in what order
 * listeners run, what a change made under way does, and what a failure stops. The event tests
 * register under the name 'event', raise it and compare what was recorded. They share one static
 * listener table, so they rely on startCore, run before each test, to leave it empty. The last
 * test covers the id counters.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { passTime, takeFaults } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { DispatchManager } from './DispatchManager';
import { IdGenerator } from './IdGenerator';

/**
 * Keeps each call's arguments as one list, so [[1, 2]] as a single value differs from 1 and 2.
 * `hear` needs `this`, hence the instance is also passed as caller.
 */
class Heard {
  readonly calls: unknown[][] = [];
  hear(...args: unknown[]) {
    this.calls.push(args);
  }
  fail() {
    throw new Error('a listener fails');
  }
}

beforeEach(startCore);

type Raise = (name: string) => void;

// The last two columns are what a listener hears without and with the bound 9. dispatchEvent
// spreads [1, [2]] one level, while dispatchEvent2 hands [1, 2] over whole and flattens it only
// behind bound arguments.
test.each<[string, Raise, unknown[], unknown[]]>([
  ['no payload', name => DispatchManager.dispatchEvent(name), [], [9]],
  ['a payload', name => DispatchManager.dispatchEvent(name, 0), [0], [9, 0]],
  ['a list as payload', name => DispatchManager.dispatchEvent(name, [1, [2]]), [1, [2]], [9, 1, [2]]],
  ['no values', name => DispatchManager.dispatchEventN(name), [], [9]],
  ['values', name => DispatchManager.dispatchEventN(name, 1, [2, 3]), [1, [2, 3]], [9, 1, [2, 3]]],
  ['one value', name => DispatchManager.dispatchEvent2(name, [1, 2]), [[1, 2]], [9, 1, 2]],
  ['two values', name => DispatchManager.dispatchEvent3(name, 1, [2]), [1, [2]], [9, 1, 2]],
  ['four values', name => DispatchManager.dispatchEvent5(name, 1, 2, 3, 4), [1, 2, 3, 4], [9, 1, 2, 3, 4]],
])('%s reach a listener, after its bound arguments', (_, raise, plain, bound) => {
  const heard = new Heard();
  const other = new Heard();
  DispatchManager.addEventListener('event', heard.hear, heard);
  DispatchManager.addEventListener('event', other.hear, other, [9]);
  raise('event');
  expect([heard.calls, other.calls]).toEqual([[plain], [bound]]);
});

test('the same function and caller count once, in their first place, with the arguments given last', () => {
  const order: string[] = [];
  const say = (word: string) => order.push(word);
  const [first, second] = [{}, {}];
  DispatchManager.addEventListener('event', say, first, ['old']);
  DispatchManager.addEventListener('event', say, second, ['second']);
  DispatchManager.addEventListener('event', say, first, ['new']);
  DispatchManager.dispatchEvent('event');
  expect(order).toEqual(['new', 'second']);
  DispatchManager.removeEventListener('event', say, first);
  DispatchManager.removeEventListener('event', say, second);
  // This caller never listened, so nothing matches. The event's table stays in the map even when
  // empty, so hasEventListeners is true until the event is cleared.
  DispatchManager.removeEventListener('event', say, {});
  expect(DispatchManager.hasEventListeners('event')).toBe(true);
  DispatchManager.removeAllEventListeners('event');
  expect(DispatchManager.hasEventListeners('event')).toBe(false);
});

describe('while an event is raised', () => {
  const order: unknown[] = [];
  const say = (word: unknown) => order.push(word);
  const callers = [{}, {}, {}] as const;
  // Clearing only drops the table from the map; the pass under way still holds it and runs to its
  // end, hence 1 and 2 in the last case.
  const whileRaised: [string, () => void, unknown[]][] = [
    ['a removed listener is not called', () => DispatchManager.removeEventListener('event', say, callers[1]), [2]],
    ['an added one waits', () => DispatchManager.addEventListener('event', say, {}, ['late']), [1, 2]],
    [
      'one that is added again takes its new arguments',
      () => DispatchManager.addEventListener('event', say, callers[1], ['new']),
      ['new', 2],
    ],
    [
      'one that was removed before it was added is new',
      () => {
        // Without this removal the next line would only swap the arguments and 'late' would be
        // heard at once. Now it counts as new and waits for another raise.
        DispatchManager.removeEventListener('event', say, callers[1]);
        DispatchManager.addEventListener('event', say, callers[1], ['late']);
      },
      [2],
    ],
    ['clearing the event does not stop it', () => DispatchManager.removeAllEventListeners('event'), [1, 2]],
  ];
  test.each(whileRaised)('%s', (_, change, expected) => {
    order.length = 0;
    // Listens first, so the change happens before either `say` has its turn.
    DispatchManager.addEventListener('event', change, callers[0]);
    DispatchManager.addEventListener('event', say, callers[1], [1]);
    DispatchManager.addEventListener('event', say, callers[2], [2]);
    DispatchManager.dispatchEvent('event');
    expect(order).toEqual(expected);
  });
});

test.each<[string, Raise, number]>([
  ['dispatchEvent goes on', name => DispatchManager.dispatchEvent(name), 1],
  ['dispatchEvent2 stops', name => DispatchManager.dispatchEvent2(name, 1), 0],
])('after a listener that fails %s', (_, raise, calls) => {
  const heard = new Heard();
  DispatchManager.addEventListener('event', heard.fail, heard);
  DispatchManager.addEventListener('event', heard.hear, heard);
  raise('event');
  // dispatchEvent guards each listener by itself, so `hear` still runs; dispatchEvent2 guards the
  // whole pass, so it does not. Either way one fault is recorded.
  expect([heard.calls.length, takeFaults().length]).toEqual([calls, 1]);
  GameParams.debugMode = true;
  expect(() => raise('event')).toThrow('a listener fails');
});

test('frameDispatch2 raises an event once, with the last value', () => {
  const heard = new Heard();
  DispatchManager.addEventListener('event', heard.hear, heard);
  for (const value of [1, 2, 3]) DispatchManager.frameDispatch2('event', value);
  expect(heard.calls).toEqual([]);
  passTime(200);
  expect(heard.calls).toEqual([[3]]);
});

test('ids are counted by kind', () => {
  // The function id is a negative number as text, and parseInt drops the 'timeout' suffix. The
  // kinds are drawn in turn to show that neither moves the other's count.
  const [id, key] = [Number(IdGenerator.newFunId()), Number.parseInt(IdGenerator.newTimeOutId(), 10)];
  expect([IdGenerator.newFunId(), IdGenerator.newTimeOutId()]).toEqual([`${id - 1}`, `${key + 1}timeout`]);
  expect(id).toBeLessThan(0);
});
