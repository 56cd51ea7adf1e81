import { loader, timers } from '#engine';
import { MainVersion } from '#launch/MainVersion';
import { askAgain, LOST, tellLoss } from './alerts';

/** A lost file is asked for twice more, each time after a longer pause. */
const PAUSES_MS = [1000, 3000];
/** So many attempts the player gets at a time. */
const ROUND = PAUSES_MS.length + 1;

const pause = (ms: number) => new Promise<void>(resolve => timers.delay(ms, resolve));

/** Gets what the program cannot go on without. When it does not come, the player decides when to try again. */
export async function insist<T>(get: (attempt: number) => Promise<T | undefined>, complaint: string): Promise<T> {
  for (let attempt = 0; ; attempt++) {
    const got = await get(attempt).catch(fault => void console.error(fault));
    if (got !== undefined) return got;
    tellLoss();
    const ms = PAUSES_MS[attempt % ROUND];
    await (ms ? pause(ms) : askAgain(complaint, { tries: Math.floor(attempt / ROUND) }));
  }
}

/** The same for an atlas. A cache may hold a damaged one, so later attempts go past it. */
export function insistOnAtlas(url: string): Promise<unknown> {
  return insist(attempt => {
    if (attempt) MainVersion.renew(url);
    return loader.request(url, 'atlas');
  }, LOST);
}
