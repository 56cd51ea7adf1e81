import { type FontSource, httpRequest } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';

const SHEET_MS = 10_000;

function loadFont(url: string): Promise<unknown> {
  const swan = GameGlobal.swan!;
  return new Promise((resolve, fail) =>
    swan.downloadFile!({
      url,
      success: ({ statusCode, tempFilePath }) => resolve(statusCode === 200 && swan.loadFont!(tempFilePath!)),
      fail,
    }),
  );
}

/** Has the platform fetch the font files. Where it cannot, no character has a file, and the system's font serves. */
export function miniFonts(folder: string): FontSource {
  const { swan } = GameGlobal;
  const takesFonts = Boolean(swan?.loadFont && swan.downloadFile);
  return {
    readSheet: path => (takesFonts ? httpRequest({ url: folder + path, timeout: SHEET_MS }).catch(() => '') : ''),
    load: path => loadFont(folder + path),
  };
}
