import { expect, test } from 'vitest';
import { Utf8Decoder, Utf8Encoder } from './utf8';

test.each([
  ['nothing', ''],
  ['characters of every length', 'a\x7f\x80é\u07ff\u0800仙\uffff𠀀\u{10ffff}'],
  ['half a pair', 'a\ud840b'],
  ['a mark at the start', '\ufeff{}'],
  ['a long text', '修仙a'.repeat(5000)],
])('%s is written and read as browsers do', (_, text) => {
  const bytes = new TextEncoder().encode(text);
  expect(new Utf8Encoder().encode(text)).toEqual(bytes);
  expect(new Utf8Decoder().decode(bytes)).toBe(new TextDecoder().decode(bytes));
});

test.each([[[0x80]], [[0xe4, 0xbb]], [[0xc0, 0xbc]], [[0xed, 0xa0, 0x80]], [[0xff]]])(
  'the damaged bytes %j spoil nothing beside them',
  damaged => {
    expect(new Utf8Decoder().decode(new Uint8Array([0x61, ...damaged, 0x62]))).toBe('a\ufffdb');
  },
);
