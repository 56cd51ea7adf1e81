// `MONKEY_SEEDS=7 MONKEY_PRESSES=1000 npm test -- monkey.test` plays one game of the bench again; "1-50" are all of them.
import { expect, test } from 'vitest';
import { Monkey } from './Monkey';
import { seedsOf } from './seeds';

const { MONKEY_SEEDS = '3-5', MONKEY_PRESSES = 150 } = process.env;
const seeds = seedsOf(MONKEY_SEEDS);
const presses = Number(MONKEY_PRESSES);

test.each(seeds)('the game bears the monkey of seed %i', { timeout: 300_000 + 1000 * presses }, async seed => {
  const monkey = await Monkey.enter(seed);
  const findings = await monkey.play(presses);
  if (findings.length) expect.fail(findings.join('\n\n'));
});
