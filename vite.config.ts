import { defineConfig } from 'vite';

export default defineConfig({
  // The pages run from any folder, an app's package included.
  base: './',
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rollupOptions: { input: ['index.html', 'video.html', 'login/video.html'] },
  },
});
