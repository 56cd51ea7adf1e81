/*
 * Gives one checker five answers in turn: the third empty one passes, and the page between them
 * does not count.
 */
import { expect, test } from 'vitest';
import { ResPath } from '#core/resources/ResPath';
import { dataFiles } from './LoadPhases';

test('a language file that is empty is asked for again, and has no rows if it stays so', () => {
  const isWhole = dataFiles().find(([url]) => url === ResPath.LANGUAGE_XML)![2]!;
  expect(['', '<html>', '', '', '{"id":1}\r\n  '].map(isWhole)).toEqual([false, false, false, true, true]);
});
