/*
 * Checks price lookup over joined lists: "5,1,1" and "4,x" are dropped, so attempt 5 falls back to
 * attempt 3's price, 20.
 */
import { expect, test } from 'vitest';
import { attemptPrices, priceOfAttempt } from './attemptPrices';

test.each([
  ['the first list that has it', 3, 20],
  ['a later list', 6, 80],
  ['the nearest one before it', 5, 20],
  ['the first one listed', 1, 10],
])('an attempt takes its price from %s', (_, attempt, price) => {
  expect(priceOfAttempt(attemptPrices('2,10|3,20|5,1,1|4,x', undefined, '3,99|6,80'), attempt)).toBe(price);
});
