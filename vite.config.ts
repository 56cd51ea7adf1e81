import { defineConfig, type Plugin } from 'vite';

/** Portals open the game in their frames by a page of its own name. */
const framePage: Plugin = {
  name: 'frame-page',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_options, files) {
      const page = files['index.html'];
      if (page?.type === 'asset') this.emitFile({ type: 'asset', fileName: 'indexFrame.html', source: page.source });
    },
  },
};

export default defineConfig({
  // The pages run from any folder, an app's package included.
  base: './',
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rollupOptions: {
      input: ['index.html', 'video.html', 'login/video.html'],
      // The console's tree and click trace show the names of classes.
      output: { keepNames: true },
    },
  },
  plugins: [framePage],
});
