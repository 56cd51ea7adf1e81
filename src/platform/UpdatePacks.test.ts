/*
 * Runs whole updates against a shell and a content server made of stubs. `files` is what the
 * server holds, `cache` what the shell remembers and `installs` how it treats a pack; `installed`
 * and `shown` record what came of it. Each call of `update` makes a new updater, so a second run
 * in a test knows of the first only through `cache`.
 */
import { createHash } from 'node:crypto';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { UpdatePacks } from './UpdatePacks';

type Install = (report: (status: string, percent: number) => void, complete: (path: string) => void) => void;

const CONTENT = 'https://content/';
/**
 * Two entries name app 1.0.0 and the last match counts, so a shell of that version starts at pack
 * 2. Its version is a number here and has to come out as the text '2'.
 */
const LIST = [
  { v: 'a', app: '1.0.0' },
  { v: 2, app: '1.0.0' },
  { v: '3', app: '2' },
  { v: '4', app: '1.2.0' },
];

/** Files of the content server under "update/". */
let files: Record<string, string>;
/** What the shell remembers. */
let cache: Map<string, string>;
/** What the shell does with a pack, by name; else it is installed at once. */
let installs: Record<string, Install>;
let installed: string[];
/** What the player sees. */
let shown: unknown[][];

const update = () =>
  new Promise<string>(onComplete => {
    const onStart = (...state: unknown[]) => shown.push(state);
    void new UpdatePacks({ onStart, onZipProgress: percent => shown.push([percent]), onComplete }).run();
  });

beforeEach(() => {
  startCore();
  GameParams.cdnPath = CONTENT;
  files = { 'lastVersion.txt': '4', 'versionList.json': JSON.stringify({ versionList: LIST }) };
  cache = new Map();
  installs = {};
  installed = [];
  shown = [];
  // An address outside "update/" or without its random query gives no match; the throw then ends
  // the run as 'fail updatecache'.
  GameGlobal.httpLoad = (url, _, onOk, onFail) => {
    const text = files[/^https:\/\/content\/update\/(.+)\?(?:rand|v)=[\d.]+$/.exec(url)![1]!];
    if (text === undefined) onFail?.();
    else onOk(text);
  };
  vi.stubGlobal('appcache', {
    getResourceID: (name: string) => cache.get(name) ?? '',
    setResourceID: (name: string, value: string) => void cache.set(name, value),
  });
  vi.stubGlobal('fs_rm', (path: string) => installed.push(path));
  vi.stubGlobal('updateByZip', (url: string, report: Parameters<Install>[0], complete: (path: string) => void) => {
    const name = url.replace(`${CONTENT}update/`, '');
    const install = installs[name] ?? (() => complete(`/files/${name}`));
    install(report, complete);
  });
  onTestFinished(() => void vi.unstubAllGlobals());
});

test('packs after the last one are installed in their order', async () => {
  installs['3.zip'] = (report, complete) => {
    report('downloading', 50);
    report('downloadOK', 100);
    complete('/files/3.zip');
  };
  cache.set('lastzipversion', '2');
  expect(await update()).toBe('success');
  expect([installed, cache.get('lastzipversion')]).toEqual([['/files/3.zip', '/files/4.zip'], '4']);
  // Packs 3 and 4 are missing, hence a total of 2. The last [1, 2] is the start of pack 4, which
  // reports no progress.
  expect(shown).toEqual([[0, 2], [50], [1, 2, '正在解压zip...'], [1, 2]]);
  // Once the line break is trimmed off, 4 equals what is remembered, so the absent list is not
  // asked for.
  files = { 'lastVersion.txt': '4\r\n' };
  expect(await update()).toBe('success');
});

test('a new shell begins after the last pack that it was delivered with', async () => {
  files['lastVersion.txt'] = '2';
  expect([await update(), cache.get('lastzipversion'), installed]).toEqual(['success', '2', []]);
  cache.clear();
  files['lastVersion.txt'] = '4';
  // The number 2 matches the app '2' of pack 3, so only pack 4 is left.
  GameParams.h5vars = { appVersion: 2 };
  expect([await update(), installed]).toEqual(['success', ['/files/4.zip']]);
});

const list = (...versionList: unknown[]) => ({ 'versionList.json': JSON.stringify({ versionList }) });

// Each row spoils a state that would succeed. The resVerNum results differ by place: 9 is not in
// the list; with 4 held and 5 newest nothing is left to install; with 5 newest, packs 3 and 4 go
// in without reaching it.
test.each<[string, () => unknown]>([
  ['fail no appcache', () => vi.stubGlobal('appcache', undefined)],
  ['fail no https', () => Object.assign(GameParams, { cdnPath: 'http://content/' })],
  ['fail no lastVersion', () => delete files['lastVersion.txt']],
  ['fail no versionList', () => Object.assign(files, { 'versionList.json': '' })],
  ['fail resoveJson versionList', () => Object.assign(files, { 'versionList.json': '<html>' })],
  ['fail resoveJson versionList', () => Object.assign(files, list(...LIST, { v: '../../main', app: '' }))],
  ['fail resoveJson versionList', () => Object.assign(files, list(null))],
  ['fail no resVerNum1', () => cache.set('lastzipversion', '9')],
  ['fail no resVerNum2', () => Object.assign(files, { 'lastVersion.txt': '5' }) && cache.set('lastzipversion', '4')],
  ['fail no resVerNum3', () => Object.assign(files, { 'lastVersion.txt': '5' })],
  ['fail updatecache', () => Object.assign(installs, { '3.zip': ((_, done) => done('/files/x.zip')) as Install })],
  ['fail updatecache', () => vi.stubGlobal('updateByZip', undefined)],
])('"%s" ends the update', async (result, spoil) => {
  spoil();
  expect(await update()).toBe(result);
});

test('after an error the shell may go on by itself, else the update ends', async () => {
  let complete = (_path: string) => {};
  installs['3.zip'] = (report, done) => {
    report('downloadError', 0);
    complete = done;
  };
  const late = update();
  // The pack has no digest, so its start is shown and the shell is called in one step: once
  // something is shown, `complete` is set.
  await until(() => shown.length, 'the pack');
  passTime(20_000);
  complete('/files/3.zip');
  expect(await late).toBe('success');

  cache.set('lastzipversion', '2');
  shown = [];
  const lost = update();
  await until(() => shown.length, 'the pack');
  // Past the 30 seconds of patience the path is empty and does not match '3.zip'. Pack 3 is not
  // remembered, so another run would begin with it again.
  passTime(31_000);
  expect([await lost, cache.get('lastzipversion')]).toEqual(['fail updatecache', '2']);
});

test('a pack that is not what the list promises never reaches the shell', async () => {
  const bytes = new TextEncoder().encode('pack');
  const sha256 = createHash('sha256').update(bytes).digest('hex');
  Object.assign(files, list({ v: '2', app: '1.0.0' }, { v: '3', sha256 }, { v: '4', sha256: sha256.toUpperCase() }));
  fetchers.bytes = async address => (address.endsWith('/4.zip') ? new Uint8Array(4) : bytes);
  expect([await update(), installed]).toEqual(['fail digest', ['/files/3.zip']]);
  fetchers.bytes = async () => bytes;
  // The second run goes on from the remembered pack 3 and adds pack 4 alone. Its digest in
  // capitals is lowered when the list is read.
  expect([await update(), installed]).toEqual(['success', ['/files/3.zip', '/files/4.zip']]);
});
