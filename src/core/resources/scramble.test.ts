import { expect, test } from 'vitest';
import { scramble, unscramble } from './scramble';

test('takes runs that grow by one from the two halves of the text', () => {
  expect(unscramble('|pjdh0xaAbcBCdefDEFghGHz')).toBe('abcdefghABCDEFGHz');
});

const long = Array.from({ length: 9001 }, (_, i) => String.fromCharCode(0x4e00 + i)).join('');

test('runs of the widest width are followed by runs of 32', () => {
  const widths1To64 = (64 * 65) / 2;
  const text = unscramble(`|pjdh1x${long}`);
  expect(text.slice(widths1To64, widths1To64 + 32)).toBe(long.slice(2 * widths1To64, 2 * widths1To64 + 32));
  expect(text[widths1To64 + 32]).toBe(long[2 * widths1To64 + 64]);
});

test('gives every text back, whatever its length', () => {
  for (const length of [0, 1, 2, 3, 7, 100, 2111, 2112, 4224, 9000, 9001]) {
    const text = long.slice(0, length);
    expect(unscramble(scramble(text))).toBe(text);
  }
  expect(scramble(long)).not.toContain(long.slice(0, 10));
});

test('returns a text without the mark unchanged', () => {
  for (const text of ['', '|MsgBuf|\n', '|pjdh', 'x|pjdh10ab']) expect(unscramble(text)).toBe(text);
});
