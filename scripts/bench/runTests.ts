import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import type { JsonTestResults } from 'vitest/reporters';

const RUNNER = ['node_modules/vitest/vitest.mjs', 'run', '--reporter', 'json', '--outputFile'];

export interface TestRun {
  readonly results?: JsonTestResults;
  /** Nothing but a test has failed. */
  readonly isWhole: boolean;
  /** What the run has complained of. */
  readonly errors: string;
}

/** Runs the tests of some files in a process of their own, with further variables in its environment. */
export async function runTests(files: string, variables: NodeJS.ProcessEnv): Promise<TestRun> {
  const folder = mkdtempSync(join(tmpdir(), 'tests-'));
  const report = join(folder, 'report.json');
  const runner = spawn(process.execPath, [...RUNNER, report, files], {
    env: { ...process.env, ...variables },
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  const [errors, [status]] = await Promise.all([text(runner.stderr), once(runner, 'close')]);
  const results: JsonTestResults | undefined = existsSync(report)
    ? JSON.parse(readFileSync(report, 'utf8'))
    : undefined;
  rmSync(folder, { recursive: true });
  return { results, isWhole: status === 0 || !!results?.numFailedTests, errors };
}
