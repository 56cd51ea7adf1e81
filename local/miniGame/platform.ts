// A stand-in for a mini-game platform. It runs the built mini-game in a worker, without what only browsers have.
import type { MiniDevice } from '#platform/mini/MiniDevice';
import { callPhone, listen } from './link';
import type { Start } from './messages';
import { answer, createOffscreenCanvas, services } from './services';

declare const importScripts: (url: string) => void;

const NOT_HERE = `
  fetch Headers Request Response XMLHttpRequest WebSocket Blob URL URLSearchParams TextDecoder TextEncoder atob btoa
  AbortController AbortSignal OffscreenCanvas ImageBitmap createImageBitmap FontFace fonts WebGLRenderingContext
  WebGL2RenderingContext Worker WorkerGlobalScope navigator location crypto structuredClone queueMicrotask WeakRef
  FinalizationRegistry addEventListener importScripts
`;

/**
 * Bound while it still exists: importScripts is among the names taken away, yet the game's scripts
 * are loaded afterwards.
 */
const runScript = importScripts.bind(globalThis);
const origin = `${location.origin}/`;
const require = (path: string) => runScript(`${origin}minigame/${path}`);

function takeBrowserAway(): void {
  // The names are spread over the global object and its prototypes, so each link of the chain is
  // searched.
  for (let holder: object | null = globalThis; holder; holder = Object.getPrototypeOf(holder)) {
    // Sockets inherit from EventTarget.prototype as well. Deleting addEventListener there would
    // break connectSocket.
    const isShared = holder === EventTarget.prototype;
    for (const name of NOT_HERE.trim().split(/\s+/)) if (!isShared) Reflect.deleteProperty(holder, name);
  }
  // The inherited method is still there, so an own undefined has to cover it.
  Object.assign(globalThis, { addEventListener: undefined });
}

/**
 * The worker has a copy of its own, because the game reads without waiting. Each change replaces
 * the copy and sends all of it to the phone: setting b to 2 beside a = 1 sends both.
 */
function storageOf({ storage }: Start) {
  const keep = (next: Record<string, string>) => callPhone('keep', (storage = next));
  return {
    getStorageSync: key => storage[key] ?? '',
    setStorageSync: (key, value) => keep({ ...storage, [key]: value }),
    removeStorageSync: key => keep(Object.fromEntries(Object.entries(storage).filter(([one]) => one !== key))),
    clearStorageSync: () => keep({}),
  } satisfies Partial<MiniDevice>;
}

function deviceOf(start: Start): MiniDevice {
  const { canvas, width: windowWidth, height: windowHeight, density: pixelRatio, user } = start;
  // The first canvas that the game creates is the visible screen. Later ones are offscreen.
  const screens = [canvas];
  const questions: ((confirm: boolean) => void)[] = [];
  // Answers carry no number. They come in the order of the questions, so each belongs to the
  // oldest one still waiting.
  listen('Answer')(confirm => questions.shift()!(confirm));
  return {
    ...services,
    ...storageOf(start),
    getSystemInfoSync: () => ({ platform: 'android', system: 'Android 14', windowWidth, windowHeight, pixelRatio }),
    getLaunchOptionsSync: () => ({ query: {} }),
    createCanvas: () => (screens.pop() ?? createOffscreenCanvas()) as never,
    onTouchStart: listen('TouchStart'),
    onTouchMove: listen('TouchMove'),
    onTouchEnd: listen('TouchEnd'),
    onTouchCancel: listen('TouchCancel'),
    showKeyboard: ({ defaultValue }) => callPhone('keyboard', defaultValue),
    updateKeyboard: ({ value }) => callPhone('keyboard', value),
    hideKeyboard: () => callPhone('keyboard'),
    onKeyboardInput: listen('KeyboardInput'),
    onKeyboardConfirm: listen('KeyboardConfirm'),
    onKeyboardComplete: listen('KeyboardComplete'),
    onHide: listen('Hide'),
    onShow: listen('Show'),
    // The account name itself serves as the login code.
    login: options => answer(options, Promise.resolve({ code: user })),
    loadSubpackage(options) {
      // Being async, it turns an error thrown by the script into a rejection, and so into a call
      // of fail.
      const run = async () => require(`${options.name}/game.js`);
      answer(
        options,
        run().then(() => ({})),
      );
    },
    showModal(options) {
      // The question is queued before the phone is asked, so that its answer finds it.
      answer(options, new Promise(resolve => questions.push(confirm => resolve({ confirm }))));
      callPhone('ask', options.content, options.showCancel);
    },
    showLoading: ({ title }) => callPhone('wait', title),
    hideLoading: () => callPhone('wait'),
    restartMiniProgram: () => callPhone('restart'),
    exitMiniProgram: () => callPhone('exit'),
  };
}

// The order matters: the device is built while the browser's names exist, then these go, then the
// game's globals are set, and its first script runs last.
listen('Start')((start: Start) => {
  const host = { qq: deviceOf(start), require, openCacheFile: true, h5vars: { loginUrl: origin, debug: 0 } };
  takeBrowserAway();
  // Tests find the controls through the screen.
  Object.assign(globalThis, host, { phoneScreen: start.canvas });
  require('game.js');
});
