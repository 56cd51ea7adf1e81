/*
 * Checks how differences and angles become directions, and how turns and angles wrap round.
 */
import { beforeEach, expect, test } from 'vitest';
import { DirectUtil } from './DirectUtil';

// The sector limits are static and a test below empties them, so each test starts from a reset.
beforeEach(DirectUtil.reset);

// For (3, 1) the angle is about 18.4 degrees: below the limit of 22.5 it is right (2), above the
// 13.3 for art it is down-right (3).
test.each([
  // A difference, and its direction in even sectors, for runners, and for art.
  [1, 2, 3, 3, 3],
  [1, 3, 4, 3, 3],
  [3, 1, 2, 2, 3],
  [-1, 0, 6, 6, 6],
  [-9, -1, 6, 6, 6],
  [-1, -3, 0, 7, 7],
  [0, 0, 4, -1, -1],
])('%i, %i points in the direction %i', (dx, dy, ...dirs) => {
  expect([DirectUtil.Diff2Dir(dx, dy), DirectUtil.Diff2RunDir(dx, dy), DirectUtil.Diff2ResDir(dx, dy)]).toEqual(dirs);
});

test('a sector begins at its lower limit, and what fits none faces down', () => {
  // 157.5 lies below no limit, so it wraps to left (6).
  expect([-157.5, 22.5, 157.5, Number.NaN].map(DirectUtil.angle2Dir)).toEqual([7, 3, 6, 4]);
  DirectUtil.angle = [];
  expect(DirectUtil.Diff2ResDir(1, 0)).toBe(4);
});

test('turns take the short way, and angles are folded', () => {
  // A difference of 6 becomes -2. A half turn is not shortened, so its sign decides the way.
  expect(DirectUtil.dirToDirOverDirs(0, 6)).toEqual([7, 6]);
  expect(DirectUtil.dirToDirOverDirs(0, 4)).toEqual([1, 2, 3, 4]);
  expect(DirectUtil.dirToDirOverDirs(4, 0)).toEqual([3, 2, 1, 0]);
  expect(DirectUtil.SideDirs2(7)).toEqual([7, 0, 6, 1, 5]);
  expect([270, -270, 540].map(DirectUtil.rotaionIn180)).toEqual([-90, 90, 180]);
  expect([-90, 180].map(DirectUtil.angleToDir)).toEqual([0, 6]);
  expect([-170, 50].map(DirectUtil.roundAngle)).toEqual([180, 45]);
});
