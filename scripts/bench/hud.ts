// Measures what the main screen costs the program, in a real browser.
import { startWorld } from '#local/server';
import type { BenchRow } from './BenchRow';
import type { Measured } from './hudPage';
import { measureInPage } from './measureInPage';

const FRAME_MS = 16.7;

export async function run(): Promise<BenchRow[]> {
  const world = await startWorld();
  try {
    // The callback answers a path with the bytes of the world's file, or with undefined where
    // there is none.
    const times = await measureInPage<Measured>('hudPage.ts', async path => (await world.content.file(path))?.bytes);
    // A quiet frame recurs all the time, so it gets 1 ms. The two bursts may each fill a whole
    // frame.
    return [
      { name: 'hud: a quiet frame with 25 icons and 12 worn pieces', value: times.quiet, limit: 1, unit: 'ms' },
      { name: 'hud: 100 red-point changes in one message', value: times.redPoints, limit: FRAME_MS, unit: 'ms' },
      { name: 'hud: 30 chat lines in one frame, the window open', value: times.chat, limit: FRAME_MS, unit: 'ms' },
    ];
  } finally {
    // The world is closed even when the page fails.
    await world.close();
  }
}
