/*
 * Checks how the host side reads its surroundings: stored texts, the user agent, how a phone is
 * held, and the room that a keyboard takes. The first tests pass plain objects in place of the
 * page's own. The later ones work on the shared stage: they fit it to a page, press controls
 * through it, or let followPage and KeyboardRoom react to a page that changes its size. What is
 * replaced globally for followPage is put back when that test ends.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Box } from '../controls/Box';
import { pointer } from '../display/Pointer';
import { stage } from '../display/Stage';
import { click, open, passTime } from '../headless/headless';
import { TextInput } from '../text/TextInput';
import { Browser, browser, useBrowser } from './browser';
import { fitStage } from './drawStage';
import { followPage, type PageRenderer } from './followPage';
import { KeyboardRoom } from './KeyboardRoom';
import { LocalStore, type TextStorage } from './localStore';
import { fitScreen, type Turn, turnOf } from './screen';

/**
 * `room` limits the length of each single value, not the sum of all of them.
 */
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
  // These 30 characters do not fit into 20, so the page's storage throws and keeps "short". The
  // store holds the new text itself and prefers it when asked. Removing has to clear both places,
  // or the old text would show again.
  store.set('name', 'a text that is too long for it');
  expect([store.get('name'), page.texts.get('name')]).toEqual(['a text that is too long for it', 'short']);
  store.remove('name');
  expect([store.get('name'), store.getJson('name'), page.texts.has('name')]).toEqual([undefined, undefined, false]);

  // Here asking for the storage throws already. The store asks anew at each access and catches the
  // error there, so making the store does not fail.
  const forbidden = new LocalStore(() => {
    throw new Error('SecurityError');
  });
  forbidden.set('consent', '1');
  expect([forbidden.get('consent'), forbidden.get('other')]).toEqual(['1', undefined]);
  forbidden.clear();
  expect(forbidden.get('consent')).toBeUndefined();
});

const WEBKIT = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';

// The iPad and the Mac send the same user agent; the number of touch points alone tells them
// apart.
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
  // The facts are joined in the order of this list, which the expected texts must follow.
  expect((['mobile', 'pc', 'android', 'ios', 'safari'] as const).filter(fact => browser[fact]).join(' ')).toBe(facts);
  expect([browser.query.get('server'), browser.width]).toEqual(['3', 0]);
});

const LYING = { width: 720, height: 360 };
const heldAs = (type: string) => ({ screen: { orientation: { type } } });

// With its keyboard open the upright phone has a page of 360 × 300, wider than high, so its
// orientation type decides. The window on the tablet is higher than wide, which gives 0 before the
// type is looked at.
test.each<[string, typeof LYING, Parameters<typeof turnOf>[1], Turn]>([
  ['a phone on its left side', LYING, heldAs('landscape-primary'), -90],
  ['a phone on its right side', LYING, heldAs('landscape-secondary'), 90],
  ['an old iPhone on its left side', LYING, { screen: {}, orientation: 90 }, -90],
  ['an old iPhone on its right side', LYING, { screen: {}, orientation: -90 }, 90],
  ['an upright phone whose keyboard leaves little', { width: 360, height: 300 }, heldAs('portrait-primary'), 0],
  ['a high window on a tablet that lies', { width: 500, height: 700 }, heldAs('landscape-primary'), 0],
])('the stage stands upright on %s', (_, page, held, turn) => {
  expect(turnOf(page, held)).toBe(turn);
});

test.each<[Turn, number[]]>([
  [-90, [40, 330]],
  [90, [680, 30]],
])('a stage turned by %i degrees fills the page, and is pressed where it is seen', (turn, place) => {
  const resize = vi.fn();
  // Turned, the page offers 360 × 720, and the scale is the smaller of 360 / 720 and 720 / 1280,
  // so 0.5. The stage becomes 720 × 1440. Density 2 makes that one device pixel for each design
  // pixel, and the canvas gets the two lengths swapped.
  fitStage(stage, { resize }, fitScreen('fill', { width: 720, height: 1280 }, LYING, turn), 2);
  stage.frame = () => ({ left: 0, top: 0, pixel: 0.5 });
  expect([stage.width, stage.height, resize.mock.lastCall]).toEqual([720, 1440, [1440, 720]]);
  const control = stage.addChild(new Box()).size(100, 100).move(60, 80);
  // At -90 the corner (60, 80) lands on the canvas at (80, 720 - 60), and half of that is (40,
  // 330) on the page.
  const { x, y } = stage.toPage(control);
  expect([x, y].map(Math.round)).toEqual(place);
  click(control);
  expect([pointer.x, pointer.y].map(Math.round)).toEqual([110, 130]);
});

test('whoever hears that the stage has turned can ask where the page shows it', () => {
  // Kept before useBrowser replaces it, since the import shows whatever browser is current.
  const pc = browser;
  onTestFinished(() => {
    useBrowser(pc);
    vi.unstubAllGlobals();
  });
  useBrowser(new Browser({ navigator: { userAgent: 'Android' } }));
  let pageResized = () => {};
  class Observer {
    constructor(changed: () => void) {
      // Keeps what followPage wants called, so that the test itself decides when the page has
      // changed its size.
      pageResized = changed;
    }
    observe(): void {}
  }
  const screen = { orientation: { type: 'portrait-primary' } };
  vi.stubGlobal('window', { devicePixelRatio: 2, screen, addEventListener: () => {} });
  vi.stubGlobal('ResizeObserver', Observer);

  const style = { width: '' };
  const getBoundingClientRect = () => ({ left: 0, top: 0, width: Number.parseFloat(style.width) });
  const canvas = { width: 0, height: 0, style, getBoundingClientRect };
  const resize = (width: number, height: number) => Object.assign(canvas, { width, height });
  const parent = { clientWidth: 360, clientHeight: 720 };
  const fit = { parent: parent as HTMLElement, width: 720, height: 1280, mode: 'fill' } as const;
  followPage(stage, { canvas, resize } as unknown as PageRenderer, fit);

  const pixels: number[] = [];
  stage.on('resize', pixels, () => pixels.push(stage.frame().pixel));
  screen.orientation.type = 'landscape-primary';
  Object.assign(parent, { clientWidth: 720, clientHeight: 360 });
  pageResized();
  // The canvas is 1440 wide by now and 720 on the page, hence 0.5. Were its style still the
  // upright 360px when the stage tells its new size, this would be 0.25.
  expect([stage.turn, pixels]).toEqual([-90, [0.5]]);
});

test('a page that is shorter while the player types has lost its height to the keyboard, unless it stays so', () => {
  const field = open(new TextInput()).size(200, 40);
  const keyboard = new KeyboardRoom(stage);
  const whole = { width: 360, height: 720 };
  const left = { width: 360, height: 400 };
  expect(keyboard.addTo(whole)).toEqual(whole);
  click(field);
  expect([keyboard.addTo(left), keyboard.height]).toEqual([whole, 320]);
  field.focused = false;
  passTime(500);
  // Half a second after the last call with the focus the keyboard still counts as open. This call
  // does not extend the time, so after another 1000 ms the limit of one second is passed and the
  // short page is taken as the whole one.
  expect(keyboard.addTo(left)).toEqual(whole);
  passTime(1000);
  expect([keyboard.addTo(left), keyboard.height]).toEqual([left, 0]);
});
