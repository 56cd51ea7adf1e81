// Goes on the tour with long data of the second kind, through all situations; the tests take the first, and the usual state.
import type { BenchRow } from './BenchRow';
import { runTests } from './runTests';

export async function run(): Promise<BenchRow[]> {
  const { results, isWhole, errors } = await runTests('src/tools/tour/long', { LONG: 'large' });
  if (!results || !isWhole) throw new Error(`The tour broke down.\n${errors.slice(-2000)}`);
  const failed = results.testResults.flatMap(file => file.assertionResults).filter(({ status }) => status === 'failed');
  for (const { failureMessages } of failed) console.log(failureMessages!.join('\n'));
  return [{ name: 'long data: tour', value: failed.length, limit: 0, unit: 'legs with crowded places' }];
}
