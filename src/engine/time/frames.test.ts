/*
 * Drives the shared timers, deferred calls and frame step through passTime and compares what was
 * logged, in order. The log array is also the caller that most calls are booked under, which is
 * why names() says Array. Reading it with taken empties it, so a later check sees only what came
 * afterwards.
 */
import { expect, test } from 'vitest';
import { frames, later, stage, timers } from '#engine';
import { passTime, takeFaults } from '../headless/headless';

const log: string[] = [];
const taken = () => log.splice(0);
const say = (word: string) => log.push(word);

test('a frame runs timers, then deferred calls, then draws, whatever throws on the way', () => {
  const broken = () => {
    say('broken');
    throw new Error('broken');
  };
  const { draw } = frames;
  frames.draw = () => {
    say('draw');
    throw new Error('no graphics');
  };
  later.add(log, say, ['later']);
  timers.loop(10, log, say, ['loop']);
  timers.once(10, stage, say, ['once']);
  timers.frameLoop(1, log, broken);
  passTime();
  expect([taken(), takeFaults().length]).toEqual([['once', 'loop', 'broken', 'later', 'draw'], 2]);
  passTime();
  frames.draw = draw;
  expect([taken(), takeFaults().length]).toEqual([['loop', 'broken', 'draw'], 2]);
  expect(timers.names()).toEqual(['Array.say', 'Array.broken']);
});

test('asking a timer again restarts its delay; a cleared one is silent', () => {
  timers.once(100, log, say, ['first']);
  passTime(90);
  timers.once(100, log, say, ['second']);
  const cancel = timers.delay(50, () => say('cancelled'));
  timers.delay(50, () => say('beside'));
  cancel();
  // Armed again at 90, the call is due at 190, so by 180 only the 50 ms delay that was not
  // cancelled has run.
  passTime(90);
  expect(taken()).toEqual(['beside']);
  passTime(20);
  expect(taken()).toEqual(['second']);
  timers.frameLoop(2, log, say, ['frame']);
  passTime(17 * 5);
  timers.clear(log);
  passTime(100);
  expect(taken()).toEqual(['frame', 'frame']);
});

test('deferred calls run once, first in, first out, with those that are asked for meanwhile', () => {
  const nested = () => {
    // This inner flush runs the third call and empties the queue. The outer flush reads the same
    // queue and count, so it goes on with the call added next.
    later.flush();
    later.add(log, say, ['again']);
  };
  later.add(log, say, ['old']);
  later.add(log, nested);
  later.add(stage, say, ['third']);
  later.add(log, say, ['new']);
  later.flush();
  expect(taken()).toEqual(['new', 'third', 'again']);

  // Each run books the next, so the queue never drains. Past 100,000 calls the flush reports one
  // fault and drops what is left.
  const endless = () => later.add(log, endless);
  endless();
  passTime();
  expect(takeFaults()).toHaveLength(1);
  later.add(log, say, ['alive']);
  passTime();
  expect(taken()).toEqual(['alive']);
});
