import { type FontSource, httpRequest, keepAsking } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';

const SHEET_MS = 10_000;

function loadFont(url: string): Promise<unknown> {
  const swan = GameGlobal.swan!;
  return new Promise((resolve, fail) =>
    swan.downloadFile!({
      url,
      success: ({ statusCode, tempFilePath }) =>
        statusCode === 200
          ? resolve(swan.loadFont!(tempFilePath!))
          : fail(new Error(`The server answers ${statusCode}`)),
      fail,
    }),
  );
}

/** Has the platform fetch the font files. Where it cannot, no character has a file, and the system's font serves. */
export function miniFonts(folder: string): FontSource {
  const { swan } = GameGlobal;
  const takesFonts = Boolean(swan?.loadFont && swan.downloadFile);
  return {
    readSheet: path => (takesFonts ? keepAsking(() => httpRequest({ url: folder + path, timeout: SHEET_MS })) : ''),
    load: path => keepAsking(() => loadFont(folder + path)),
  };
}
