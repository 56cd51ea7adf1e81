// Measures what movies and bodies in motion cost the program in each frame, in a real browser.
import { ArtFiles } from '#local/content/ArtFiles';
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

export async function run(): Promise<BenchRow[]> {
  const art = new ArtFiles([]);
  const value = await measureInPage<number>('moviesPage.ts', path => art.find(path));
  return [{ name: 'movies: 100 frame animations and 50 skeletons in a frame', value, limit: 6, unit: 'ms' }];
}
