import { inAppShell } from './appShell';

/** Loads the page anew. Without a network it stays: the browser's error page would take its place. */
export function reloadPage(): boolean {
  if (globalThis.navigator?.onLine === false && !inAppShell()) return false;
  // Files that hang hold all connections to their server, and the new page would wait for one of them.
  globalThis.stop?.();
  globalThis.location?.reload();
  return true;
}
