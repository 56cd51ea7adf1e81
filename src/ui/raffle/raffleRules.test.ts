/*
 * Pins `trackFill` between goals, exactly on one and past the last, and for surplus, duplicate and
 * missing goals.
 */
import { expect, test } from 'vitest';
import { trackFill } from './raffleRules';

const GOALS = [10, 30, 60, 100, 200];

test.each([
  [GOALS, 5, 23],
  [GOALS, 10, 119],
  [GOALS, 45, 219],
  [GOALS, 150, 409.5],
  [GOALS, 250, 423],
  [[...GOALS, 300], 250, 423],
  [[10, 10], 10, 138],
  [[], 10, 0],
])('with goals at %j, %i draws fill the track to %d', (goals, draws, fill) => {
  expect(trackFill(goals, draws)).toBe(fill);
});
