// Measures what a crowded main scene costs the program in each frame, in a real browser.
import { startWorld } from '#local/server';
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

const FRAME_MS = 1000 / 60;

export async function run(): Promise<BenchRow[]> {
  const world = await startWorld();
  try {
    const value = await measureInPage<number>('scenePage.ts', async path => (await world.content.file(path))?.bytes);
    const name = 'scene: 30 walking actors with names and bars, 60 numbers and a moving camera in a frame';
    return [{ name, value, limit: FRAME_MS / 4, unit: 'ms' }];
  } finally {
    await world.close();
  }
}
