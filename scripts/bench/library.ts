// Measures how fast the configuration library opens. No table may be read for it.
import '#engine/headless/navigator';
import { ConfigManager } from '#core/resources/ConfigManager';
import { library } from '#local/content/library';
import type { BenchRow } from './BenchRow';

const TABLES = 400;
const ROWS = 250;
const TURNS = 30;

/**
 * Row 10 has quality 10 % 9 = 1 and attr `101,70|102,130`.
 */
const row = (id: number) => ({ id, name: `法宝${id}`, quality: id % 9, attr: `101,${id * 7}|102,${id * 13}` });

/**
 * The shortest turn is the one least disturbed by other work on the machine.
 */
function best(task: () => void): number {
  let shortest = Number.POSITIVE_INFINITY;
  for (let turn = 0; turn < TURNS; turn++) {
    const start = performance.now();
    task();
    shortest = Math.min(shortest, performance.now() - start);
  }
  return shortest;
}

export async function run(): Promise<BenchRow[]> {
  const rows = Array.from({ length: ROWS }, (_, id) => row(id));
  // All 400 tables are made from the same 250 rows and differ only in name.
  const bytes = library(Object.fromEntries(Array.from({ length: TABLES }, (_, i) => [`table${i}`, rows])));
  const opening = best(() => {
    // Without the reset, later turns would open the library on top of the one before. It is part
    // of the measured time.
    ConfigManager.reset();
    ConfigManager.openLibrary(bytes);
  });
  const reading = best(() => ConfigManager.getJsonList('table7'));
  // The static ConfigManager would otherwise keep the test tables after the run.
  ConfigManager.reset();
  return [
    { name: `open a library of ${TABLES} tables`, value: opening, limit: 5, unit: 'ms' },
    { name: `read a table of ${ROWS} rows`, value: reading, limit: 2, unit: 'ms' },
  ];
}
