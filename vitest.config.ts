import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** The browser and the tour take longer than anything else, so they set out first. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const place = ({ moduleId }: TestSpecification) => Number(!/\/(browser|tour)\//.test(moduleId));
    return (await super.sort(files)).sort((a, b) => place(a) - place(b));
  }
}

// The same zone on every machine. Its clocks change, so that some days have 23 or 25 hours.
process.env.TZ = 'Europe/Berlin';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'local/**/*.test.ts', 'scripts/**/*.test.ts', 'browser/**/*.test.ts'],
    silent: 'passed-only',
    setupFiles: ['./src/engine/headless/setup.ts'],
    // Files share one engine: each test starts with a fresh stage, clock and singletons, so they need no process of their own.
    isolate: false,
    pool: 'threads',
    sequence: { sequencer: LongestFirst },
    // What has not changed is not translated again.
    experimental: { fsModuleCache: true },
    // Whichever test comes first in a thread loads the whole game and draws the pictures that all windows share.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // PixiJS in one file loads ten times faster than in six hundred.
    deps: {
      optimizer: {
        ssr: {
          enabled: true,
          include: ['pixi.js', 'pixi.js/events', 'pixi.js/unsafe-eval', '@esotericsoftware/spine-core'],
        },
      },
    },
  },
});
