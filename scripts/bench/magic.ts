// Measures what many skills at once cost the program in each frame, in a real browser.
import { startWorld } from '#local/server';
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

const FRAME_MS = 1000 / 60;

export async function run(): Promise<BenchRow[]> {
  const world = await startWorld();
  try {
    const value = await measureInPage<number>('magicPage.ts', async path => (await world.content.file(path))?.bytes);
    const name = 'magic: ten casters that each play a skill a second, with split hits and numbers, in a frame';
    return [{ name, value, limit: FRAME_MS / 4, unit: 'ms' }];
  } finally {
    await world.close();
  }
}
