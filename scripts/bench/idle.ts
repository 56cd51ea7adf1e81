// Lets the whole game dig by itself in a real browser: what a frame costs, and whether anything piles up.
import { TESTER } from '#local/Accounts';
import { startWorld } from '#local/server';
import type { BenchRow } from './BenchRow';
import type { Measured } from './idlePage';
import { measureInPage } from './measureInPage';

const FRAME_MS = 1000 / 60;

export async function run(): Promise<BenchRow[]> {
  const world = await startWorld();
  const { hostname: host, port } = new URL(world.address);
  const launch = Buffer.from(JSON.stringify({ ...world.game.accounts.givePass(TESTER, 1), host, port }));
  world.game.situations.choose(TESTER, ['stoneQuickDig']);
  try {
    const files = async (path: string) => (path === 'launch.json' ? launch : (await world.content.file(path))?.bytes);
    const { frame, growth } = await measureInPage<Measured>('idlePage.ts', files);
    return [
      { name: 'idle: a frame of auto-dig under the main screen', value: frame, limit: FRAME_MS / 4, unit: 'ms' },
      ...Object.entries(growth).map(([unit, value]) => {
        return { name: 'idle: more after 500 digs and 20 fights than after 50 and 2', value, limit: 0, unit };
      }),
    ];
  } finally {
    await world.close();
  }
}
