// Measures how long a window takes to open and how many cells a long list keeps, in a real browser.
import { ArtFiles } from '#local/content/ArtFiles';
import { closeSource } from '#local/source';
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

interface Measured {
  readonly window: number;
  readonly cells: number;
}

export async function run(): Promise<BenchRow[]> {
  const art = new ArtFiles([]);
  const { window, cells } = await measureInPage<Measured>('controlsPage.ts', path => art.find(path)).finally(
    closeSource,
  );
  return [
    { name: 'controls: open a window of 150', value: window, limit: 16, unit: 'ms' },
    { name: 'controls: alive in a list of 10,000 rows, 8 of them in sight', value: cells, limit: 9, unit: 'cells' },
  ];
}
