// Measures the markup reader on texts that a stranger could write to stall it.
import '#engine/headless/navigator';
import { parseMarkup } from '#engine/text/markup';
import type { BenchRow } from './BenchRow';

const LENGTH = 200_000;

/** What stands before, the piece that is repeated, and what follows. */
const ATTACKS = [
  ['<u ', 'a', '>x</u>'],
  ['<', 'a', ''],
  ['<u a', ' ', '>x</u>'],
  ['<u ', 'a= ', '>x</u>'],
  ["<u style='", 'a', "'>x</u>"],
  ["<u style='a:", ' ', ";'>x</u>"],
  ['<br>', ' ', 'x'],
  ['', '<br ', ''],
  ['', '<u>', ''],
  ['', '&a', ''],
  ['&', 'a', ''],
  ['', '\n', ''],
] as const;

function timeOf([before, piece, after]: (typeof ATTACKS)[number]): number {
  const markup = before + piece.repeat(LENGTH / piece.length) + after;
  const start = performance.now();
  try {
    parseMarkup(markup, () => ({ width: 0, height: 0 }));
  } catch {
    // Refusing it is reading it too.
  }
  return performance.now() - start;
}

export async function run(): Promise<BenchRow[]> {
  return [
    {
      name: 'slowest hostile markup of 200,000 characters',
      value: Math.max(...ATTACKS.map(timeOf)),
      limit: 200,
      unit: 'ms',
    },
  ];
}
