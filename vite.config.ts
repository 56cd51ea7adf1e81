import { defineConfig } from 'vite';

/** The development server, and the scripts for current browsers. `scripts/build.ts` makes the whole release. */
export default defineConfig({
  // The pages run from any folder, an app's package included.
  base: './',
  build: {
    // The scripts run from iOS 15 on, but that target would translate private fields, which makes them slow. The page's
    // probe has the newest syntax that this one leaves.
    target: 'safari16',
    chunkSizeWarningLimit: 4000,
    modulePreload: { polyfill: false },
    rollupOptions: {
      input: { client: 'src/entry/page.ts', game: 'src/game/index.ts' },
      // Entries are loaded with a version in their address: a file that imported one would run it a second time.
      preserveEntrySignatures: 'strict',
      // Skeletons come with those who use them, the role page and the game, not with the engine's index.
      treeshake: { moduleSideEffects: [{ test: /src\/engine\/skeleton\/|spine-core/, sideEffects: false }] },
      output: {
        // The console's tree and click trace show the names of classes.
        keepNames: true,
        // Filters against trackers refuse some names that modules may well have.
        chunkFileNames: 'assets/part-[hash].js',
        hashCharacters: 'hex',
      },
    },
  },
});
