/*
 * Checks how catalogue texts are found and filled, and how white space is trimmed. A lookup tries
 * the game's table, then the client's, and falls back to the number itself. The filling and
 * trimming cases work on plain strings and load no table of their own.
 */
import { beforeEach, expect, test } from 'vitest';
import { catalogText, getLang } from '#core/globals';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { fetchers, loader } from '#engine';
import { languageFile, languageRows } from '#local/content/language';
import { library } from '#local/content/library';
import { LanguageManager } from './LanguageManager';
import { StringUtil } from './StringUtil';

beforeEach(startCore);

test('messages of the connection can be shown before any text is loaded', () => {
  expect(catalogText(999, 3)).toBe('请求超时，3秒后将重连服务器');
  expect(catalogText(12, 'a')).toBe('12');
});

test("the game's texts go before the client's, unless they are empty", async () => {
  // The fetcher has to be replaced before the request, and the request awaited before init, which
  // reads the client's list.
  fetchers.bytes = async () => new TextEncoder().encode(languageFile({ 1: 'client 1', 2: 'client 2', 997: 'new' }));
  await loader.request(ResPath.LANGUAGE_XML, 'text');
  ConfigManager.openLibrary(library({ Languages: languageRows({ 1: 'game {0}', 2: '' }) }));
  LanguageManager.init();
  // Text 2 is empty in the game's table and so falls through to the client's; 997 replaces a
  // built-in text, while 996 is still the built-in one.
  expect([1, 2, 997, 996, 3].map(getLang)).toEqual([
    'game {0}',
    'client 2',
    'new',
    '与服务器断开连接，请重新进入游戏',
    '3',
  ]);
  expect(catalogText('1', 'text')).toBe('game text');
});

// The last two columns differ in whether one place or every place of a placeholder is filled. An
// undefined value fills with nothing, whereas a place without a value stays.
test.each([
  ['{0}{0}', ['a'], 'a{0}', 'aa'],
  ['{0} {1} {2}', ['a', 'b', 'c', 'd'], 'a b c', 'a b c'],
  ['{0}级开启{1}', [50, undefined], '50级开启', '50级开启'],
  ['{0}!', ["$& $' $1"], "$& $' $1!", "$& $' $1!"],
  [undefined, ['a'], '', ''],
])('fills %j with %j', (text, values, first, every) => {
  expect(StringUtil.replace(text, ...values)).toBe(first);
  expect(LanguageManager.toMessage(text, ...values)).toBe(first);
  expect(StringUtil.substitute(text, ...values)).toBe(every);
  expect(StringUtil.substitute(text, values)).toBe(every);
});

test('trims the white space that texts use', () => {
  expect(StringUtil.trim('\u3000 \t清风\u3000明月\r\n\f')).toBe('清风\u3000明月');
  expect(StringUtil.trimArrayElements(' a , b ', ',')).toBe('a,b');
  expect(StringUtil.trim(undefined)).toBe('');
});
