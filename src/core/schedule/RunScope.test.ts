import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { TweenMin } from '#core/tween/TweenMin';
import { passTime } from '#engine/headless/headless';
import { FrameManager } from './FrameManager';
import { RunScope } from './RunScope';

beforeEach(startCore);

test('calls come when their time is over, and a name keeps only the newest', () => {
  const scope = new RunScope();
  const calls: unknown[] = [];
  scope.after(100, () => calls.push('old'), 'name');
  scope.after(200, () => calls.push('new'), 'name');
  const stop = scope.pulse({ delay: 300, gap: 200, leading: true }, count => calls.push(count) > 2 && stop());
  passTime(250);
  expect([calls, scope.has('name')]).toEqual([['new'], false]);
  passTime(150);
  expect(calls).toEqual(['new', 1]);
  passTime(1000);
  expect(calls).toEqual(['new', 1, 2]);
});

test('the end takes back all of its own and nothing else, also from within a call', () => {
  const handlers = FrameManager.getInstance().frameHandlerDic;
  const before = handlers.size;
  const scope = new RunScope();
  const calls: string[] = [];
  const [killed, point] = [{ x: 0 }, { x: 0, y: 0 }];
  scope.tween(killed, { x: 1 }, 1000);
  TweenMin.kill(killed);
  TweenMin.to(point, 500, TweenMin.newTweenVO(), ['y', 100]);
  scope.tween(point, { x: 100 }, 1000, { complete: () => calls.push('tween') });
  scope.onEnd(() => calls.push('undo'));
  scope.after(100, () => {
    scope.end();
    scope.after(0, () => calls.push('late'));
  });
  scope.after(100, () => calls.push('second'));
  passTime(2000);
  expect(calls).toEqual(['undo']);
  expect(point.x).toBeLessThan(20);
  expect(point.y).toBe(100);
  expect(handlers.size).toBe(before);
});
