/*
 * Checks the masking of typed text.
 */
import { expect, test } from 'vitest';
import { WordFilter } from './WordFilter';

test('puts stars for markup and for illegal words, and refuses only what is empty', () => {
  const filter = WordFilter.getInstance();
  expect(filter.replaceHtml("<a href='x'>甲&乙</a>")).toBe("*a href='x'*甲*乙*/a*");
  // Each illegal word becomes a single star, and the star already typed stays, which makes three.
  expect(filter.legalizeWords('我是客服*客服')).toBe('我是***');
  expect([undefined, '', ' ', '客服'].map(name => filter.checkIllegal(name))).toEqual([true, true, false, false]);
});
