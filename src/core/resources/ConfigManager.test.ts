import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers, loader } from '#engine';
import { passTime, takeFaults } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { library } from '#local/content/library';
import { ConfigManager } from './ConfigManager';
import { ResPath } from './ResPath';

beforeEach(startCore);

/** A library with tables as they stand in their files. */
function openTexts(texts: Record<string, string>): void {
  ConfigManager.openLibrary(zipSync(Object.fromEntries(Object.entries(texts).map(([k, v]) => [k, strToU8(v)]))));
}

test('opens the library that the loader holds, and works without one', async () => {
  fetchers.bytes = async () => library({ skill: [{ id: 1, name: '御剑术' }], empty: [] });
  ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
  expect(ConfigManager.getJsonList('skill')).toEqual([]);
  await loader.request(ResPath.XML_LIB_URL, 'binary');
  ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
  expect(ConfigManager.getJsonList('skill')).toEqual([{ id: 1, name: '御剑术' }]);
  expect(ConfigManager.getJsonList('empty')).toEqual([]);
});

test('inflates a table only when it is read', () => {
  const bytes = library({ broken: Array.from({ length: 50 }, (_, id) => ({ id })), whole: [{ id: 1 }] });
  bytes.fill(0xff, 40, 60);
  ConfigManager.openLibrary(bytes);
  expect(ConfigManager.getJsonList('whole')).toEqual([{ id: 1 }]);
  expect(() => ConfigManager.getJsonList('broken')).toThrow();
});

test('refuses what is no archive', () => {
  expect(() => ConfigManager.openLibrary(strToU8('<html>not found</html>'.repeat(9)))).toThrow('no ZIP archive');
});

test.each([
  ['ends with an empty line', '{"id":1}\r\n{"id":2}\r\n\r\n', 2, 2],
  ['does not end its last line', '{"id":1}\r\n{"id":2}', 2, 2],
  ['holds nothing but line breaks', '\r\n\r\n', 0, 0],
  ['is empty', '', 0, undefined],
  ['ends its lines with LF', '{"id":1}\n{"id":2}\n', 2, 1],
])('reads a table that %s', (_, text, rows, lines) => {
  openTexts({ table: text });
  expect(ConfigManager.getJsonList('table')).toHaveLength(rows);
  expect(ConfigManager.getJsonLen('table')).toBe(lines);
});

test('leaves damaged rows out and reports each', () => {
  openTexts({ table: '{"id":1}\r\n{"id":2,\r\nnull\r\n{"id":3}' });
  expect(ConfigManager.getJsonList('table')).toEqual([{ id: 1 }, { id: 3 }]);
  expect(takeFaults()).toHaveLength(2);
});

test('a number may stand in quotes; what no number would be written as stays a text', () => {
  const cells = { a: '12', b: '-0.5', c: '007', d: '1.0', e: '', f: '9007199254740993', g: '12,3', h: 'NaN', i: null };
  openTexts({ table: `${JSON.stringify(cells)}\r\n` });
  const row = { ...cells, a: 12, b: -0.5 };
  const rows = [ConfigManager.getJsonOne('table', 0), ...ConfigManager.eachRow('table')];
  expect([...rows, ...ConfigManager.getJsonList('table')]).toEqual([row, row, row]);
});

test('gives the same rows one by one, however the table is cut while it is inflated', () => {
  const rows = Array.from({ length: 4000 }, (_, id) => ({ id, name: `第${id * 7919}号灵石`, power: Math.sqrt(id) }));
  ConfigManager.openLibrary(library({ table: rows }));
  expect([...ConfigManager.eachRow('table')]).toEqual(rows);
  expect([...ConfigManager.eachRow('none')]).toEqual([]);
});

test('keeps a row that was read alone until all rows are read', () => {
  openTexts({ table: '{"id":1}\r\n{"id":2}\r\n' });
  const row = ConfigManager.getJsonOne('table', 1);
  expect(row).toEqual({ id: 2 });
  expect(ConfigManager.getJsonOne('table', 1)).toBe(row);
  ConfigManager.getJsonList('table');
  expect(ConfigManager.getJsonOne('table', 1)).not.toBe(row);
  expect([ConfigManager.getJsonOne('table', 2), ConfigManager.getJsonOne('none', 0)]).toEqual([undefined, undefined]);
});

test('files lines by a number, up to the first missing table', () => {
  const [first, quoted, again] = ['{"id":7,"a":1}', '{"id":"7"}', '{"id":7,"a":2}'];
  openTexts({ one: `${first}\r\n${quoted}\r\n{"x":1}\r\n`, two: again, three: '{"id":9}' });
  const cache: Record<string, string> = {};
  const owners: Record<string, string> = {};
  ConfigManager.setJsonStrCache(['one', 'two', 'none', 'three'], 'id', cache, owners);
  expect(cache).toEqual({ 7: again, '"7"': quoted });
  expect(owners).toEqual({ 7: 'two', '"7"': 'one' });

  const lists: Record<string, string[]> = {};
  ConfigManager.setJsonStrCache(['one', 'two'], 'id', lists, undefined, true);
  expect(lists).toEqual({ 7: [first, again], '"7"': [quoted] });
});

test('reads large tables in slices, one after the other, with the same rows as at once', () => {
  openTexts({ large: '{"id":1}\r\n{"id":2}\r\nbad\r\nnull\r\n{"id":3}', next: '{"id":4}\r\n', read: '{"id":5}' });
  const seen: unknown[] = [];
  const note = (rows: object[]) => seen.push(rows);
  const noteToo = (rows: object[]) => seen.push(rows.length);
  ConfigManager.getJsonListDelay('large', seen, note, 2);
  ConfigManager.getJsonListDelay('large', seen, note, 2);
  ConfigManager.getJsonListDelay('large', seen, noteToo, 2);
  ConfigManager.getJsonListDelay('next', seen, note);
  ConfigManager.getJsonLen('read');
  ConfigManager.getJsonListDelay('read', seen, note);
  passTime();
  expect(seen).toEqual([]);
  passTime();
  expect(seen).toEqual([[{ id: 1 }, { id: 2 }, { id: 3 }], 3]);
  expect(takeFaults()).toHaveLength(2);
  passTime(100);
  expect(seen.slice(2)).toEqual([[{ id: 4 }], [{ id: 5 }]]);
  ConfigManager.getJsonListDelay('none', seen, note);
  expect(seen.at(-1)).toEqual([]);
});

test.each([
  ['attack.mp3', 'res/soundMobile/attack.wav'],
  ['a.b.mp3', 'res/soundMobile/a.b.wav'],
  ['attack', 'res/soundMobile/attack.wav'],
  ['.mp3', 'res/soundMobile/.mp3.wav'],
  ['res/av/theme.mp3', 'res/av/theme.mp3'],
  ['', ''],
])('finds the sound %j', (name, path) => {
  expect(ResPath.getSoundUrl(name)).toBe(path);
});

test('platforms may have libraries of their own', () => {
  const urls = ['WXTest', 'kz', 'else'].map(platform => {
    GameParams.platform = platform;
    ResPath.changeUrlByPlatform();
    return ResPath.XML_LIB_URL;
  });
  expect(urls).toEqual(['res/xmllib_miniGame01z/xmllib.lib', 'res/xmllib_farland/xmllib.lib', 'res/xmllib/xmllib.lib']);
});
