// Lets the monkey play long. It needs what the tests have, so their runner runs it, a few games to a process.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import type { JsonTestResults } from 'vitest/reporters';
import { seedsOf } from '#local/monkey/seeds';
import type { BenchRow } from './BenchRow';

const {
  MONKEY_SEEDS = '1-50',
  MONKEY_PRESSES = '1000',
  MONKEY_PROCESSES = Math.ceil(availableParallelism() * 0.75),
} = process.env;
/** Each process loads the game and draws its pictures anew. */
const GAMES_A_PROCESS = 3;
const RUNNER = ['node_modules/vitest/vitest.mjs', 'run', 'local/monkey/monkey.test.ts', '--reporter', 'json'];

/** What went wrong in each of these games; nothing for a clean one. */
async function play(seeds: readonly number[], folder: string): Promise<(string | undefined)[]> {
  const report = join(folder, `${seeds[0]}.json`);
  const env = { ...process.env, MONKEY_SEEDS: seeds.join(), MONKEY_PRESSES };
  const runner = spawn(process.execPath, [...RUNNER, '--outputFile', report], {
    env,
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  const [errors, [status]] = await Promise.all([text(runner.stderr), once(runner, 'close')]);
  const results: JsonTestResults | undefined = existsSync(report)
    ? JSON.parse(readFileSync(report, 'utf8'))
    : undefined;
  const file = results?.testResults[0];
  const hasBroken = status !== 0 && !results?.numFailedTests;
  return seeds.map((_, index) => {
    const game = file?.assertionResults[index];
    if (game?.status === 'failed') return game.failureMessages!.join('\n');
    if (game?.status === 'passed' && !hasBroken) return undefined;
    return `The run of the seeds ${seeds} broke down. ${file?.message ?? ''}\n${errors.slice(-2000)}`;
  });
}

export async function run(): Promise<BenchRow[]> {
  const waiting = seedsOf(MONKEY_SEEDS);
  const presses = waiting.length * Number(MONKEY_PRESSES);
  const folder = mkdtempSync(join(tmpdir(), 'monkey-'));
  const failed: number[] = [];

  async function work(): Promise<void> {
    while (waiting.length) {
      const seeds = waiting.splice(0, GAMES_A_PROCESS);
      for (const [index, findings] of (await play(seeds, folder)).entries()) {
        console.log(`Seed ${seeds[index]}: ${findings ?? 'clean'}`);
        if (findings !== undefined) failed.push(seeds[index]!);
      }
    }
  }

  await Promise.all(Array.from({ length: Number(MONKEY_PROCESSES) }, work));
  rmSync(folder, { recursive: true });
  if (failed.length) console.log(`Findings in the seeds ${failed.sort((a, b) => a - b).join(', ')}.`);
  return [{ name: `monkey: ${presses} presses`, value: failed.length, limit: 0, unit: 'games with findings' }];
}
