/** What has come since Safari 15, the first on iPhones that reads the current scripts. */
export const SINCE_SAFARI_15 = `
  Object.hasOwn Object.groupBy Array.prototype.at Array.prototype.findLast Array.prototype.findLastIndex
  Array.prototype.toSorted Array.prototype.toReversed Array.prototype.with String.prototype.at Promise.withResolvers
  Iterator structuredClone requestIdleCallback scheduler BroadcastChannel OffscreenCanvas
  AbortSignal.timeout AbortSignal.any AbortSignal.prototype.reason AbortSignal.prototype.throwIfAborted
  Crypto.prototype.randomUUID ResizeObserverEntry.prototype.devicePixelContentBoxSize Screen.prototype.orientation
  Document.prototype.fullscreenElement Element.prototype.requestFullscreen PointerEvent.prototype.getCoalescedEvents
`;

/** What has come to browsers since Chrome 48, as far as the game, PixiJS or a translator might reach for it. */
export const SINCE_CHROME_48 = `
  globalThis Proxy Reflect BigInt WeakRef FinalizationRegistry AggregateError Iterator queueMicrotask structuredClone
  URLSearchParams AbortController AbortSignal ResizeObserver IntersectionObserver PointerEvent OffscreenCanvas
  createImageBitmap ImageBitmap WebGL2RenderingContext
  Object.hasOwn Object.values Object.entries Object.fromEntries Object.getOwnPropertyDescriptors Object.groupBy
  Promise.allSettled Promise.any Promise.withResolvers Promise.prototype.finally
  Array.prototype.at Array.prototype.flat Array.prototype.flatMap Array.prototype.findLast Array.prototype.findLastIndex
  Array.prototype.toSorted Array.prototype.toReversed Array.prototype.with Array.prototype.values
  String.prototype.at String.prototype.padStart String.prototype.padEnd String.prototype.trimStart
  String.prototype.trimEnd String.prototype.matchAll String.prototype.replaceAll DataView.prototype.setBigUint64
  Element.prototype.append Element.prototype.prepend Element.prototype.replaceChildren Node.prototype.isConnected
  KeyboardEvent.prototype.key Event.prototype.composedPath NodeList.prototype.forEach Blob.prototype.arrayBuffer
  HTMLScriptElement.prototype.noModule TextMetrics.prototype.actualBoundingBoxLeft
  TextMetrics.prototype.actualBoundingBoxRight TextMetrics.prototype.actualBoundingBoxAscent
  TextMetrics.prototype.actualBoundingBoxDescent
`;

/** With these gone too, the language's first years are left. */
export const SINCE_ES5 = `${SINCE_CHROME_48}
  Promise Symbol Map Set WeakMap WeakSet URL fetch TextDecoder TextEncoder Object.assign Array.from Number.isNaN
  Array.prototype.includes Array.prototype.find String.prototype.includes String.prototype.startsWith
  String.prototype.endsWith Element.prototype.remove
`;

/** Runs in the page, ahead of its scripts. */
export function removeBuiltIns(paths: string): void {
  const { deleteProperty } = Reflect;
  for (const path of paths.trim().split(/\s+/).reverse()) {
    const names = path.split('.');
    const last = names.pop()!;
    const holder = names.reduce((outer, name) => outer?.[name as never], window as object);
    if (holder) deleteProperty(holder, last);
  }
}

/** Runs in the page too. Patterns made from texts lose the flags and groups that came later. */
export function removeNewerPatterns(): void {
  const Pattern = RegExp;
  function OlderPattern(source: string | RegExp, flags?: string): RegExp {
    const isNewer = /[^gim]/.test(flags ?? '') || /\(\?</.test(`${source}`);
    if (isNewer) throw new SyntaxError(`Invalid regular expression: /${source}/${flags}`);
    return new Pattern(source, flags);
  }
  OlderPattern.prototype = Pattern.prototype;
  for (const flag of ['sticky', 'dotAll', 'unicode']) delete Pattern.prototype[flag as never];
  Object.assign(window, { RegExp: OlderPattern });
}
