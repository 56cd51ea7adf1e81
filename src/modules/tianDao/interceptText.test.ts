import { expect, test } from 'vitest';
import { type Intercepts, readIntercepts, writeIntercepts } from './interceptText';

const row = (index: number, check = 0, choose = 0, quality = 3) => ({ index, check, choose, quality });
const defaults: Intercepts = [0, 1, 2].map(() => [
  { type: 1, subType: 101, rows: [row(1), row(2)] },
  { type: 2, subType: 201, rows: [row(1)] },
]);

test('the stored text closes the last block of all bodies but the last, and is read back', () => {
  const body = '1aa101aa1_0_0_3bb2_0_0_3cc2aa201aa1_0_0_3';
  expect(writeIntercepts(defaults)).toBe(`${body}cc|${body}cc|${body}`);
  const text = `${body}cc|${body}cc|1aa101aa1_1_2_6bb2_0_4_3cc2aa201aa1_1_1_1`;
  expect(writeIntercepts(readIntercepts(text, defaults))).toBe(text);
  expect(writeIntercepts(readIntercepts('1aa101aa1_0_0_21', defaults))).toBe(writeIntercepts(defaults));
});

test.each([
  ['', [row(1), row(2)]],
  ['1aa101aa1_1_1_1bb5_1_2_4', [row(1, 1, 1, 1), row(2, 1, 2, 4)]],
  ['9aa901aa1_1_1_1cc1aa101aa1_1_x_5bb2_1__5', [row(1), row(2)]],
  ['|1aa101aa1_1_1_1', [row(1), row(2)]],
])('"%s" gives the first body its rows', (text, rows) => {
  expect(readIntercepts(text, defaults)[0]![0]!.rows).toEqual(rows);
});
