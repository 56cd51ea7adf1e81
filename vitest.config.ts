import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'local/**/*.test.ts', 'scripts/**/*.test.ts', 'browser/**/*.test.ts'],
    silent: 'passed-only',
    setupFiles: ['./src/engine/headless/setup.ts'],
    // Files share one engine: each test starts with a fresh stage, clock and singletons, so they need no process of their own.
    isolate: false,
    pool: 'threads',
    // Whatever opens the first window draws the pictures that all windows share.
    testTimeout: 20_000,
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
