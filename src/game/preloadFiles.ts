import { ResPath } from '#core/resources/ResPath';
import { addressOf, fetchers } from '#engine';
import { dataFiles, sharedAtlases } from './LoadPhases';

const { signal } = new AbortController();

/**
 * Has the browser keep what the main screen waits for, which a slow link brings in half a minute. The files come one
 * after another, as long as the login pages need nothing.
 */
export async function preloadFiles(isWanted: () => Promise<boolean>): Promise<void> {
  ResPath.changeUrlByPlatform();
  const data = [ResPath.PROTO_LIB, ...dataFiles().map(([url]) => url)];
  const pictures = sharedAtlases().flatMap(([atlas]) => [atlas, atlas.replace(/\.json$/, '.png')]);
  for (const url of [...data, ...pictures]) {
    if (!(await isWanted())) return;
    await fetchers.bytes(addressOf(url), { url, signal, report: () => {} });
  }
}
