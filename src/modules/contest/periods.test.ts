import { expect, test } from 'vitest';
import { DAY_SECONDS, secondsToMidnight } from './periods';

test.each([
  ['Wednesday 22:30:15', new Date(2025, 0, 1, 22, 30, 15), 5385, 4],
  ['Sunday 23:59:30', new Date(2025, 0, 5, 23, 59, 30), 30, 0],
  ['Monday 22:00', new Date(2025, 0, 6, 22), 7200, 6],
])('on %s the day ends at midnight and the week with its Sunday', (_, now, seconds, days) => {
  expect([secondsToMidnight(now), secondsToMidnight(now, true)]).toEqual([seconds, seconds + days * DAY_SECONDS]);
});
