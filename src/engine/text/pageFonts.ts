import { fetchers } from '../loading/fetchers';
import { pauseAfter } from '../loading/LostFiles';
import { httpRequest } from '../net/httpRequest';
import type { FontSource } from './fonts';

/** Both typefaces wait for the sheets: they are given up after these pauses. */
const SHEET_PAUSES_MS = [500, 2000];
const LONGEST_SHEET_MS = 15_000;

/** Asks again after each loss, as long as there is a pause for it. The engine's timers may not run yet. */
async function insist<T>(get: () => Promise<T>, pause: (losses: number) => number | undefined): Promise<T> {
  for (let losses = 1; ; losses++) {
    try {
      return await get();
    } catch (fault) {
      const ms = pause(losses);
      if (!ms) throw fault;
      await new Promise(resolve => setTimeout(resolve, ms));
    }
  }
}

/** A browser's own load of a font file cannot be given up. One that hangs would keep a connection from all other files. */
async function loadFont(family: string, url: string): Promise<void> {
  const { signal } = new AbortController();
  await fetchers.font(family, await fetchers.bytes(url, { url, signal, report: () => {} }));
}

/** Takes the font files from the server that serves the page. Without one, the system's font would stay. */
export function pageFonts(folder = 'fonts/'): FontSource {
  const readSheet = (path: string) => httpRequest({ url: folder + path, timeout: LONGEST_SHEET_MS });
  return {
    readSheet: path =>
      insist(
        () => readSheet(path),
        losses => SHEET_PAUSES_MS[losses - 1],
      ),
    load: (path, family) => insist(() => loadFont(family, folder + path), pauseAfter),
  };
}
