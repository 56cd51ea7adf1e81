import { expect, onTestFinished, test, vi } from 'vitest';
import { risingClock } from './risingClock';

test('time goes on from where it was when the device is set back, and follows when it is set forward', () => {
  const wall = vi.spyOn(Date, 'now');
  onTestFinished(() => wall.mockRestore());
  const now = risingClock();
  const times = [1000, 1010, 400, 420, 5000].map(time => {
    wall.mockReturnValue(time);
    return now();
  });
  expect(times).toEqual([1000, 1010, 1010, 1030, 5610]);
});
