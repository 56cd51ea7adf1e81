import { fetchers } from '../loading/fetchers';
import { keepAsking } from '../loading/keepAsking';
import { httpRequest } from '../net/httpRequest';
import type { FontSource } from './fonts';

/** Both typefaces wait for the sheets: they are given up after these pauses. */
const SHEET_PAUSES_MS = [500, 2000];
const LONGEST_SHEET_MS = 15_000;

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
      keepAsking(
        () => readSheet(path),
        losses => SHEET_PAUSES_MS[losses - 1],
      ),
    load: (path, family) => keepAsking(() => loadFont(family, folder + path)),
  };
}
