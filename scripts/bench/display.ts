// Measures the display list and its texts against plain PixiJS, in a real browser.
import type { BenchRow } from './BenchRow';
import { measureInPage } from './measureInPage';

export async function run(): Promise<BenchRow[]> {
  const { commands, labels } = await measureInPage<{ commands: number; labels: number }>('displayPage.ts');
  const unit = 'times PixiJS';
  return [
    { name: 'display: move 3,000 draw commands', value: commands, limit: 1.2, unit },
    { name: 'display: change 200 labels', value: labels, limit: 0.15, unit },
  ];
}
