import { type FontSource, HttpFailure, httpRequest, keepAsking } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';

const SHEET_MS = 10_000;

/** A host may have no fonts. Then nothing waits for them. */
async function readSheet(url: string): Promise<string> {
  try {
    return await httpRequest({ url, timeout: SHEET_MS });
  } catch (fault) {
    if (fault instanceof HttpFailure && fault.status === 404) return '';
    throw fault;
  }
}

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
    readSheet: path => (takesFonts ? keepAsking(() => readSheet(folder + path)) : ''),
    load: path => keepAsking(() => loadFont(folder + path)),
  };
}
