// Lets the whole game dig by itself in a real browser: what a frame costs, and whether anything piles up.
import type { BenchRow } from './BenchRow';
import type { Measured } from './idlePage';
import { measureInGame } from './measureInGame';

const FRAME_MS = 1000 / 60;
const GROWTH = 'idle: more after 500 digs and 20 fights than after 50 and 2';

export async function run(): Promise<BenchRow[]> {
  // A limited pack would pop up on the way, and count as growth.
  const { frame, growth } = await measureInGame<Measured>('idlePage.ts', ['stoneQuickDig', 'limitGiftsSpent']);
  return [
    { name: 'idle: a frame of auto-dig under the main screen', value: frame, limit: FRAME_MS / 4, unit: 'ms' },
    { name: GROWTH, value: growth.nodes, limit: 0, unit: 'nodes' },
    // One comes and goes by itself. Those that pile up would do so with each fight.
    { name: GROWTH, value: growth.timers, limit: 5, unit: 'timers' },
    { name: GROWTH, value: growth.listeners, limit: 0, unit: 'listeners' },
  ];
}
