import { addressOf, fetchers } from '#engine';
import { sharedAtlases } from './LoadPhases';

const { signal } = new AbortController();

/**
 * Has the browser keep the pictures that the main screen waits for, the largest part of the start on a slow link. They
 * come one after another: the login pages need the link too.
 */
export async function preloadPictures(isWanted: () => boolean): Promise<void> {
  for (const url of sharedAtlases().flatMap(([atlas]) => [atlas, atlas.replace(/\.json$/, '.png')])) {
    if (!isWanted()) return;
    await fetchers.bytes(addressOf(url), { url, signal, report: () => {} });
  }
}
