import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { TimeUtil } from '#core/text/TimeUtil';
import { timers } from '#engine';
import { open, passTime } from '#engine/headless/headless';
import { CountdownLine } from './CountdownLine';

beforeEach(startCore);

test('it writes at once, rests off the stage, keeps its end, and ends once', () => {
  const line = Object.assign(new CountdownLine(), { endText: '已结束', endHandler: vi.fn() });
  line.countDown(65);
  expect(line.text).toBe('00:01:05');
  open(line);
  passTime(1100);
  expect(line.text).toBe('00:01:04');

  line.removeSelf();
  expect(timers.names().filter(name => name.startsWith('CountdownLine'))).toEqual([]);
  passTime(61_000);
  expect(open(line).text).toBe('00:00:03');
  passTime(10_000);
  expect([line.text, line.endHandler.mock.calls.length]).toEqual(['已结束', 1]);
});

test('a moment that has passed does not run the handler, which would ask the server again and again', () => {
  const line = open(Object.assign(new CountdownLine(), { endHandler: vi.fn() }));
  line.countTo(`${TimeUtil.getServerTime() - 5}`);
  passTime(2000);
  expect([line.text, line.endHandler.mock.calls.length]).toEqual(['00:00:00', 0]);
});
