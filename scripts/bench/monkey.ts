// Lets the monkey play long. It needs what the tests have, so their runner runs it, and prints what it finds.
import { spawnSync } from 'node:child_process';
import type { BenchRow } from './BenchRow';

const GAMES = 50;
const PRESSES = 1000;

export async function run(): Promise<BenchRow[]> {
  const env = { ...process.env, MONKEY_SEEDS: `1-${GAMES}`, MONKEY_PRESSES: `${PRESSES}` };
  const words = ['node_modules/vitest/vitest.mjs', 'run', 'local/monkey/monkey.test.ts'];
  const { status } = spawnSync(process.execPath, words, { env, stdio: 'inherit' });
  return [{ name: `monkey: ${GAMES * PRESSES} presses`, value: Number(status !== 0), limit: 0, unit: 'failed runs' }];
}
