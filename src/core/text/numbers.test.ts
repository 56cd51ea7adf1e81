/*
 * Checks how numbers are written for display and read back from texts, along with base64 decoding
 * and the clean-up of prices and characters. NumberUtil takes its numerals and units from the
 * message catalogue, so the setup fills that before the cases run.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { GameParams } from '#launch/GameParams';
import { languageRows } from '#local/content/language';
import { core } from '#local/features/core';
import { ConvertUtil } from './ConvertUtil';
import { LanguageManager } from './LanguageManager';
import { NumberUtil } from './NumberUtil';

beforeEach(() => {
  startCore();
  LanguageManager.langParseJson(languageRows(core.texts!));
  // Has to follow the parsing of the rows, because init copies the numerals once through getLang
  // and would otherwise store bare numbers.
  NumberUtil.init();
});

// Decimals are cut, not rounded: 99,999,999 stays 9999.99万 and does not become 1亿. The tranWan
// case keeps its trailing zero, while tranWanAndYi drops them.
test.each([
  ['tranWanAndYi', 999_999, '999999'],
  ['tranWanAndYi', 1_234_567, '123.45万'],
  ['tranWanAndYi', -1_500_000, '-150万'],
  ['tranWanAndYi', 99_999_999, '9999.99万'],
  ['tranWanAndYi', 100_000_000, '1亿'],
  ['tranBaiWan', 1_234_567, '123万'],
  ['tranStone', 10_000, '1万'],
  ['tranStone', -250_000_000, '-2.5亿'],
  ['tranWan', 1_005_000, '100.50万'],
  ['tranYuanlin', 125_000, '12.5万'],
  ['tranYuanlin', 1_999_999, '199万'],
  ['tranExp', 123_456_789, '1亿2345万6789'],
  ['tranExp', 20_000, '2万'],
  ['tranHarm2', 123_456_789, '1亿2345万'],
  ['tran2', 7, '07'],
  ['tran_4', 12, '_0012_'],
  ['tranNumberToString', 1_234_567, '1,234,567'],
] as const)('%s writes %i as %s', (name, value, text) => {
  expect(ConvertUtil[name](value)).toBe(text);
});

test.each([
  [0.3, 2, '0.3'],
  [2.999, 2, '2.99'],
  [12, 2, '12'],
  [123.456, 0, '123'],
])('cuts %f to %i decimals: %s', (value, decimals, text) => {
  expect(ConvertUtil.passLastZero(value, decimals)).toBe(text);
});

// Runs of zeros shrink to one and those at the end go, so 10,005 passes through 一万零零零五. A 1 in the
// tens place is written as the unit alone. Six digits exceed the five place units and stay as they
// are.
test.each([
  [0, '零'],
  [10, '十'],
  [12, '十二'],
  [20, '二十'],
  [105, '一百零五'],
  [110, '一百十'],
  [10_005, '一万零五'],
  [30_000, '三万'],
  [123_456, '123456'],
])('%i reads %s', (value, text) => {
  expect(NumberUtil.toChineseNum(value)).toBe(text);
});

// The sign and the fraction are dropped before the digits are split into groups of four from the
// right.
test.each([
  [1234, '1234'],
  [-12_345.6, '1万2345'],
  [123_456_789, '1亿2345万6789'],
])('%f with units reads %s', (value, text) => {
  expect(NumberUtil.addCnUnit(value)).toBe(text);
});

test('only what is complete reads so', () => {
  // In binary, 0.07 × 100 is slightly above 7 and would round up to 8 if it were not first cut to
  // 12 digits. A tiny share still shows as 1, and 0.995 is held at 99.
  expect([0.07, 1e-12, 0.995, 1, 0, -1, undefined].map(NumberUtil.performat1_99)).toEqual([7, 1, 99, 100, 0, 0, 0]);
  expect([0.07, 1e-12, 0.999, 1, 0].map(share => NumberUtil.hpFormat(100, share))).toEqual([7, 1, 99, 100, 0]);
  expect([5, 100, 1234, 1250].map(NumberUtil.performat)).toEqual(['0.05%', '1%', '12.34%', '12.5%']);
});

test('reads numbers out of texts', () => {
  // The arrow function keeps the index that map passes from being taken as the separator.
  expect(['', 'null', undefined, '1,2'].map(text => NumberUtil.stringToNumArr(text))).toEqual([[], [], [], [1, 2]]);
  expect(['', '5', '1,2'].map(text => NumberUtil.stringToNumbers(text))).toEqual([0, 5, [1, 2]]);
  expect(['7', ' ', 'x', null].map(value => NumberUtil.toNumber(value, 3))).toEqual([7, 3, 3, 3]);
  expect(ConvertUtil.stringToPropVOs('1001,2,1|1002,5,0')).toEqual([
    { templateId: 1001, count: 2, bind: 1 },
    { templateId: 1002, count: 5, bind: 0 },
  ]);
  expect(ConvertUtil.toJson('a:1,b:x,c:null,d')).toEqual({ a: 1, b: 'x', c: undefined, d: undefined });
});

test('decodes base64 into bytes', () => {
  const bytes = String.fromCharCode(...Array.from({ length: 256 }, (_, i) => i));
  // Lengths 1, 2 and 3 cover two, one and no padding characters; 256 covers every byte value.
  for (const length of [0, 1, 2, 3, 256]) {
    expect(ConvertUtil.atob(btoa(bytes.slice(0, length)))).toBe(bytes.slice(0, length));
  }
  expect(() => ConvertUtil.atob('abcde')).toThrow('InvalidLengthError');
});

test('shows prices in the money of the edition, and no character that fonts lack', () => {
  expect(ConvertUtil.guoJiMoney('¥6元')).toBe('¥6元');
  // The flag is static and is read at each call, so the unchanged price has to be checked before
  // it is set.
  GameParams.farLand = true;
  expect(ConvertUtil.guoJiMoney('¥6元')).toBe('$6');
  expect([ConvertUtil.replaceSpace('清\u3000风\ue7fe'), ConvertUtil.trim('清\n风□')]).toEqual(['清 风 ', '清风']);
});
