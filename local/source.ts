import type { Server } from 'node:http';
import type { Plugin, ViteDevServer } from 'vite';
import { withPortal } from './portal';

const portal: Plugin = { name: 'portal', transformIndexHtml: (html, { path }) => withPortal(path, html) };

let vite: Promise<ViteDevServer> | undefined;

/** Serves and runs the project's source as it stands on the disk. Pages reload through the server, when one is given. */
export function source(server?: Server): Promise<ViteDevServer> {
  const reload = server ? { hmr: { server } } : { hmr: false, ws: false as const };
  vite ??= import('vite').then(({ createServer }) =>
    createServer({
      appType: 'mpa',
      logLevel: 'warn',
      plugins: [portal],
      // Pictures and the bench build into `.cache`, which is no reason to reload the page of whoever plays.
      server: { middlewareMode: true, watch: { ignored: ['**/.cache/**'] }, ...reload },
    }),
  );
  return vite;
}

export async function closeSource(): Promise<void> {
  const open = await vite;
  vite = undefined;
  await open?.close();
}

/** The pictures that the layouts need now. Code that Vite has made, as in tests, has the layouts with it. */
export async function currentLayoutPictures() {
  const module = import.meta.env
    ? await import('./layouts')
    : ((await (await source()).ssrLoadModule('/local/layouts.ts')) as typeof import('./layouts'));
  return module.layoutPictures();
}
