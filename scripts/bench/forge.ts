// Lets the whole game forge by itself in a real browser: what a frame costs, and whether anything piles up.
import type { BenchRow } from './BenchRow';
import type { Measured } from './forgePage';
import { measureInGame } from './measureInGame';

const FRAME_MS = 1000 / 60;
const GROWTH = 'forge: more after 200 forges than after 20';

export async function run(): Promise<BenchRow[]> {
  const { frame, growth } = await measureInGame<Measured>('forgePage.ts', ['baoJiaGod', 'baoJiaSuit']);
  return [
    { name: 'forge: a frame of quick auto-forging in its window', value: frame, limit: FRAME_MS / 4, unit: 'ms' },
    { name: GROWTH, value: growth.nodes, limit: 0, unit: 'nodes' },
    // Some timers outlast the count. Those that pile up would do so with each forge.
    { name: GROWTH, value: growth.timers, limit: 5, unit: 'timers' },
  ];
}
