// Measures a long list of item cells, in a real browser.
import { ArtFiles } from '#local/content/ArtFiles';
import { library } from '#local/content/library';
import { equip } from '#local/features/items/equipment';
import { closeSource } from '#local/source';
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

interface Measured {
  readonly time: number;
  readonly made: number;
}

export async function run(): Promise<BenchRow[]> {
  const art = new ArtFiles([]);
  const tables = library({ equip });
  const fileAt = (path: string) => (path === 'library.bin' ? tables : art.find(path));
  const { time, made } = await measureInPage<Measured>('cellsPage.ts', fileAt).finally(closeSource);
  return [
    { name: 'cells: open a list of 200 items', value: time, limit: 33, unit: 'ms' },
    { name: 'cells: made while it scrolls on', value: made, limit: 0, unit: 'cells' },
  ];
}
