import { fetchers } from '../loading/fetchers';
import { httpRequest } from '../net/httpRequest';
import type { FontSource } from './fonts';

/** A lost file is asked for again after these pauses: without it the system's font would stay. */
const PAUSES_MS = [500, 2000];
const LONGEST_SHEET_MS = 15_000;

async function insist<T>(get: () => Promise<T>): Promise<T> {
  for (const ms of PAUSES_MS) {
    try {
      return await get();
    } catch {
      await new Promise(resolve => setTimeout(resolve, ms));
    }
  }
  return get();
}

/** A browser's own load of a font file cannot be given up. One that hangs would keep a connection from all other files. */
async function loadFont(family: string, url: string): Promise<void> {
  const { signal } = new AbortController();
  await fetchers.font(family, await fetchers.bytes(url, { url, signal, report: () => {} }));
}

/** Takes the font files from the server that serves the page. */
export function pageFonts(folder = 'fonts/'): FontSource {
  return {
    readSheet: path => insist(() => httpRequest({ url: folder + path, timeout: LONGEST_SHEET_MS })),
    load: (path, family) => insist(() => loadFont(family, folder + path)),
  };
}
