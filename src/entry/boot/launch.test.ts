/*
 * Checks what is decided before the game's scripts are asked for: how launch values are completed,
 * which road a browser takes, where the scripts lie and with what query a failed start is
 * repeated. Cases lay their own facts over one shared page, and the browser globals are stubbed
 * before each test and put back after it.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import { chooseRoad, completeLaunch, retryQuery, scriptSource } from './launch';

const page = { search: '', userAgent: 'Chrome/126.0', root: 'https://game/', readsCurrent: true };

beforeEach(() => {
  vi.stubGlobal('localStorage', {});
  vi.stubGlobal('document', { createElement: () => ({ canPlayType: () => '' }) });
  onTestFinished(() => void vi.unstubAllGlobals());
});

test('a page without launch values starts as a guest on its own server', () => {
  const vars = completeLaunch(undefined, page);
  expect(vars).toMatchObject({ platform: 'qorv', loginUrl: page.root, cdnPath: page.root, testApp: 1, loaderDebug: 1 });
  // Without a debug value the comparison is with NaN, so this is no release and its version is the
  // time in ms.
  expect(Number(vars.clientVer)).toBeGreaterThan(1e12);
});

// The last row rests on the order of steps: the review account first turns debug from 1 to 0, and
// only then is the version built, in the long form of a release.
test.each<[LaunchVars, string, object]>([
  [{ debug: 0 }, '', { clientVer: '0.676_678', baseVer: '0.676', hideFuncs: ',70930,70258,70259,70260' }],
  [{ debug: 1 }, '?debug=2', { clientVer: '678' }],
  [{}, '?platform=WX', { discount: 0.01 }],
  [{ platform: 'CORVENT' }, '', { hideFuncs: '70955,70930,70258,70259,70260' }],
  [{ platform: 'QORV' }, '', { testApp: 1 }],
  [{ userName: 'reviewer', debug: 1, version: '5' }, '', { debug: 0, version: 0, clientVer: '0.676_678' }],
])('launch values %j at "%s" are completed', (given, search, expected) => {
  const { review } = deployment;
  // All tests share this object, so the account has to be taken out again after each row.
  review.releaseAccount = 'reviewer';
  onTestFinished(() => {
    review.releaseAccount = '';
  });
  expect(completeLaunch(given, { ...page, search })).toMatchObject(expected);
});

// A test phone is settled before Chrome's version is read, so Chrome/40 still gets the current
// scripts. Where the user agent names no Chrome, NaN < 49 is false and readsCurrent alone decides.
// The mark of a failed start counts only for a release.
test.each([
  ['a current browser', { debug: 0 }, {}, 'current'],
  ['an old Chrome', { debug: 0 }, { userAgent: 'Chrome/48.0' }, 'legacy'],
  ['an old iPhone', { debug: 0 }, { userAgent: 'Mobile Safari/604.1', readsCurrent: false }, 'legacy'],
  ['a release whose start failed', { debug: 0 }, { search: '?a=1&wqreload=1' }, 'legacy'],
  ['a development page whose start failed', {}, { search: '?wqreload=1' }, 'current'],
  ['an old Explorer', { debug: 0 }, { userAgent: 'Mozilla/4.0 (compatible; MSIE 8.0)' }, 'download'],
  ['a test phone', { platform: 'qorv' }, { userAgent: 'Android Chrome/40.0' }, 'current'],
  ['an old test phone', { platform: 'qorv' }, { userAgent: 'Mobile Safari/604.1', readsCurrent: false }, 'legacy'],
])('%s takes the right road', (_, vars, facts, road) => {
  expect(chooseRoad(vars, { ...page, ...facts })).toBe(road);
});

test('a browser without sound cannot run the game', () => {
  vi.stubGlobal('document', { createElement: () => ({}) });
  expect(chooseRoad({ debug: 0 }, page)).toBe('download');
});

test.each([
  ['a page', {}, undefined, { root: 'https://cdn/', query: '?v=7' }],
  ['an app shell', {}, 'conch', { root: '', query: '' }],
  ['an app shell of developers', { loaderDebug: 1 }, 'conch', { root: 'https://cdn/', query: '?v=7' }],
  ['a desktop client with files of its own', {}, 'local_client', { root: '', query: '' }],
])('where the scripts of %s come from', (_, vars, marker, source) => {
  if (marker) vi.stubGlobal(marker, {});
  expect(scriptSource({ cdnPath: 'https://cdn/', clientVer: '7', ...vars })).toEqual(source);
});

// Pieces with no name before "=" are dropped, here "=2" and "b", and so is the second "a". A name
// ends at the first "=", so "c=x=y" stays whole.
test.each([
  ['', '?wqreload=1'],
  ['?a=1%2B&=2&b&a=3&c=x=y', '?a=1%2B&c=x=y&wqreload=1'],
  ['?a=1&wqreload=1', undefined],
])('a failed start at "%s" is tried again at %s', (search, query) => {
  expect(retryQuery(search)).toBe(query);
});
