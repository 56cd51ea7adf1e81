import { expect, test } from 'vitest';
import { Browser } from './browser';
import { LocalStore, type TextStorage } from './localStore';

function storage(room = 100): TextStorage & { texts: Map<string, string> } {
  const texts = new Map<string, string>();
  return {
    texts,
    getItem: key => texts.get(key) ?? null,
    setItem: (key, value) => {
      if (value.length > room) throw new Error('QuotaExceededError');
      texts.set(key, value);
    },
    removeItem: key => texts.delete(key),
    clear: () => texts.clear(),
  };
}

test('a store keeps texts and records, for the page at least when it is full or forbidden', () => {
  const page = storage(20);
  const store = new LocalStore(() => page);
  store.setJson('set', { sound: 1 });
  store.set('name', 'short');
  expect(new LocalStore(() => page).getJson('set')).toEqual({ sound: 1 });
  store.set('name', 'a text that is too long for it');
  expect([store.get('name'), page.texts.get('name')]).toEqual(['a text that is too long for it', 'short']);
  store.remove('name');
  expect([store.get('name'), store.getJson('name'), page.texts.has('name')]).toEqual([undefined, undefined, false]);

  const forbidden = new LocalStore(() => {
    throw new Error('SecurityError');
  });
  forbidden.set('consent', '1');
  expect([forbidden.get('consent'), forbidden.get('other')]).toEqual(['1', undefined]);
  forbidden.clear();
  expect(forbidden.get('consent')).toBeUndefined();
});

const WEBKIT = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';

test.each([
  [
    'an iPhone',
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_0) ${WEBKIT} Version/17.0 Mobile/15E148 Safari/604.1`,
    5,
    'mobile ios safari',
  ],
  [
    'an iPad',
    `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${WEBKIT} Version/17.0 Safari/605.1.15`,
    5,
    'mobile ios safari',
  ],
  ['a Mac', `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${WEBKIT} Version/17.0 Safari/605.1.15`, 0, 'pc safari'],
  [
    'an Android phone',
    `Mozilla/5.0 (Linux; Android 14; Pixel 8) ${WEBKIT} Chrome/126.0 Mobile Safari/537.36`,
    5,
    'mobile android',
  ],
  ['a PC', `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${WEBKIT} Chrome/126.0 Safari/537.36`, 0, 'pc'],
])('%s is told by its user agent', (_, userAgent, maxTouchPoints, facts) => {
  const browser = new Browser({ navigator: { userAgent, maxTouchPoints }, location: { search: '?server=3' } });
  expect((['mobile', 'pc', 'android', 'ios', 'safari'] as const).filter(fact => browser[fact]).join(' ')).toBe(facts);
  expect([browser.query.get('server'), browser.width]).toEqual(['3', 0]);
});
