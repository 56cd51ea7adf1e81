import { fillIn } from './fillIn';

declare global {
  /** What Safari called AudioContext until 14.1. */
  var webkitAudioContext: typeof AudioContext | undefined;
}

const KEYS: Readonly<Record<number, string>> = { 9: 'Tab', 13: 'Enter', 27: 'Escape', 38: 'ArrowUp', 40: 'ArrowDown' };

/** What the game observes changes its size only with the window. */
class WindowObserver {
  constructor(private readonly changed: (entries: readonly never[]) => void) {}

  observe(): void {
    window.addEventListener('resize', () => this.changed([]));
  }
}

/** PixiJS has proxies only to warn of old names and to pass on a setting that the engine makes itself. */
function unwatched<T>(target: T): T {
  return target;
}

function append(this: Node, ...children: Node[]): void {
  for (const child of children) this.appendChild(child);
}

function fillInGetter<T extends object>(prototype: T, name: string, get: (this: T) => unknown): void {
  if (!(name in prototype)) Object.defineProperty(prototype, name, { get, configurable: true });
}

/** The request itself cannot be broken off, but the wait for it can. */
function teachFetchSignals(): void {
  const plainFetch = fetch.bind(window);
  window.fetch = (address, { signal, ...options } = {}) =>
    new Promise((resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      plainFetch(address, options).then(resolve, reject);
    });
}

function teachDecodingPromises({ prototype }: typeof AudioContext): void {
  const decode = prototype.decodeAudioData;
  prototype.decodeAudioData = function (bytes) {
    return new Promise((resolve, reject) => void decode.call(this, bytes, resolve, reject));
  };
}

/** What the pages of older browsers lack, as far as the game uses it. It asks what is missing: call it first. */
export function fillInPage(): void {
  const has = (name: string) => name in window;
  fillIn(window, { ResizeObserver: WindowObserver, Proxy: unwatched });
  fillIn(Element.prototype, { append });
  if (globalThis.webkitAudioContext) fillIn(window, { AudioContext: webkitAudioContext });
  fillInGetter(Node.prototype, 'isConnected', function () {
    return document.documentElement.contains(this);
  });
  fillInGetter(KeyboardEvent.prototype, 'key', function () {
    return KEYS[this.keyCode] ?? String.fromCharCode(this.keyCode).toLowerCase();
  });
  if (!has('AbortController')) teachFetchSignals();
  if (has('AudioContext') && AudioContext.prototype.decodeAudioData.length > 1) teachDecodingPromises(AudioContext);
  // PixiJS hears the mouse and touches then, but not that the system takes a touch over. At a blur all is let go.
  if (!has('PointerEvent')) window.addEventListener('touchcancel', () => window.dispatchEvent(new Event('blur')));
}
