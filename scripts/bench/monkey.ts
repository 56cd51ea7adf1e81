// Lets the monkey play long. It needs what the tests have, so their runner runs it, a few games to a process.
import { availableParallelism } from 'node:os';
import { seedsOf } from '#local/monkey/seeds';
import type { BenchRow } from './BenchRow';
import { runTests } from './runTests';

const {
  MONKEY_SEEDS = '1-50',
  MONKEY_PRESSES = '1000',
  MONKEY_PROCESSES = Math.ceil(availableParallelism() * 0.75),
} = process.env;
/** Each process loads the game and draws its pictures anew. */
const GAMES_A_PROCESS = 3;

/** What went wrong in each of these games; nothing for a clean one. */
async function play(seeds: readonly number[]): Promise<(string | undefined)[]> {
  const variables = { MONKEY_SEEDS: seeds.join(), MONKEY_PRESSES };
  const { results, isWhole, errors } = await runTests('local/monkey/monkey.test.ts', variables);
  const file = results?.testResults[0];
  return seeds.map((_, index) => {
    const game = file?.assertionResults[index];
    if (game?.status === 'failed') return game.failureMessages!.join('\n');
    if (game?.status === 'passed' && isWhole) return undefined;
    return `The run of the seeds ${seeds} broke down. ${file?.message ?? ''}\n${errors.slice(-2000)}`;
  });
}

export async function run(): Promise<BenchRow[]> {
  const waiting = seedsOf(MONKEY_SEEDS);
  const presses = waiting.length * Number(MONKEY_PRESSES);
  const failed: number[] = [];

  async function work(): Promise<void> {
    while (waiting.length) {
      const seeds = waiting.splice(0, GAMES_A_PROCESS);
      for (const [index, findings] of (await play(seeds)).entries()) {
        console.log(`Seed ${seeds[index]}: ${findings ?? 'clean'}`);
        if (findings !== undefined) failed.push(seeds[index]!);
      }
    }
  }

  await Promise.all(Array.from({ length: Number(MONKEY_PROCESSES) }, work));
  if (failed.length) console.log(`Findings in the seeds ${failed.sort((a, b) => a - b).join(', ')}.`);
  return [{ name: `monkey: ${presses} presses`, value: failed.length, limit: 0, unit: 'games with findings' }];
}
