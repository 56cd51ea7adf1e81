import { timers } from '#engine';
import { askAgain } from './alerts';

/** A lost file is asked for twice more, each time after a longer pause. */
const PAUSES_MS = [1000, 3000];

const pause = (ms: number) => new Promise<void>(resolve => timers.delay(ms, resolve));

/** Gets what the program cannot go on without. When it does not come, the player decides when to try again. */
export async function insist<T>(get: () => Promise<T | undefined>, complaint: string): Promise<T> {
  for (let attempt = 0; ; attempt++) {
    const got = await get().catch(fault => void console.error(fault));
    if (got !== undefined) return got;
    const ms = PAUSES_MS[attempt % (PAUSES_MS.length + 1)];
    await (ms ? pause(ms) : askAgain(complaint));
  }
}
