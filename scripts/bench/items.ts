// Measures how long the item tables hold up a frame while they are read.
import '#engine/headless/navigator';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { Handler } from '#engine';
import { library } from '#local/content/library';
import { consumables } from '#local/features/items/consumables';
import { equip } from '#local/features/items/equipment';
import { gift, virtualItem } from '#local/features/items/otherItems';
import type { BenchRow } from './BenchRow';

/** The best turn counts, in which no other program held up a frame. */
const TURNS = 30;

/** So many rows like the samples, each with an id of its own. */
function manyOf(samples: readonly object[], count: number): object[] {
  return Array.from({ length: count }, (_, index) => {
    return { ...samples[index % samples.length], id: 100_000 + index, price: (index * 7919) % 10_007 };
  });
}

/** Reads the tables frame by frame and gives the time of the longest frame. */
function longestFrame(): number {
  const items = ItemConfig.getInstance();
  let isRead = false;
  items.callBack = new Handler(null, () => {
    isRead = true;
  });
  let start = performance.now();
  items.init();
  let longest = performance.now() - start;
  while (!isRead) {
    start = performance.now();
    SeparateFrame.execute();
    longest = Math.max(longest, performance.now() - start);
  }
  return longest;
}

export async function run(): Promise<BenchRow[]> {
  const bytes = library({
    consumables: manyOf(consumables, 4000),
    equip: manyOf(equip, 12_000),
    gift: manyOf(gift, 3000),
    virtualItem: manyOf(virtualItem, 1000),
  });
  const turns = Array.from({ length: TURNS }, () => {
    startCore();
    startGameData();
    ConfigManager.openLibrary(bytes);
    return longestFrame();
  });
  startCore();
  const name = 'items: longest frame while 20,000 rows are read';
  return [{ name, value: Math.min(...turns), limit: 16, unit: 'ms' }];
}
