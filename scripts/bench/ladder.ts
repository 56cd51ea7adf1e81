// Scrolls the map of the heroes' ladder in a real browser.
import type { BenchRow } from './BenchRow';
import { measureInGame } from './measureInGame';

export async function run(): Promise<BenchRow[]> {
  const value = await measureInGame<number>('ladderPage.ts', []);
  return [{ name: 'ladder: a frame of scrolling past its nine figures', value, limit: 16.7, unit: 'ms' }];
}
