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

async function loadFace(family: string, url: string): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${url}")`).load());
}

/** Takes the font files from the server that serves the page. */
export function pageFonts(folder = 'fonts/'): FontSource {
  return {
    readSheet: path => insist(() => httpRequest({ url: folder + path, timeout: LONGEST_SHEET_MS })),
    load: (path, family) => insist(() => loadFace(family, folder + path)),
  };
}
