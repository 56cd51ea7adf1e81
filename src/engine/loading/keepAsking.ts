import { pauseAfter } from './LostFiles';

/** Asks for a file until it comes, or as long as there is a pause after its losses. The engine's timers may not run yet. */
export async function keepAsking<T>(
  get: () => Promise<T>,
  pause: (losses: number) => number | undefined = pauseAfter,
): Promise<T> {
  for (let losses = 1; ; losses++) {
    try {
      return await get();
    } catch (fault) {
      const ms = pause(losses);
      if (!ms) throw fault;
      await new Promise(resolve => setTimeout(resolve, ms));
    }
  }
}
