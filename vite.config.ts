import { defineConfig } from 'vite';

/** The development server, and the scripts for current browsers. `scripts/build.ts` makes the whole release. */
export default defineConfig({
  // The pages run from any folder, an app's package included.
  base: './',
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 4000,
    modulePreload: { polyfill: false },
    rollupOptions: {
      input: {
        client: 'src/entry/page.ts',
        game: 'src/game/index.ts',
        video: 'video.html',
        loginVideo: 'login/video.html',
      },
      // Entries are loaded with a version in their address: a file that imported one would run it a second time.
      preserveEntrySignatures: 'strict',
      // Skeletons come with those who use them, the role page and the game, not with the engine's index.
      treeshake: { moduleSideEffects: [{ test: /src\/engine\/skeleton\/|spine-core/, sideEffects: false }] },
      // The console's tree and click trace show the names of classes.
      output: { keepNames: true },
    },
  },
});
