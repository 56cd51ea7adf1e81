import type { Server } from 'node:http';
import type { ViteDevServer } from 'vite';

let vite: Promise<ViteDevServer> | undefined;

/** Serves and runs the project's source as it stands on the disk. Pages reload through the server, when one is given. */
export function source(server?: Server): Promise<ViteDevServer> {
  vite ??= import('vite').then(({ createServer }) =>
    createServer({ appType: 'mpa', logLevel: 'warn', server: { middlewareMode: true, hmr: server && { server } } }),
  );
  return vite;
}

export async function closeSource(): Promise<void> {
  const open = await vite;
  vite = undefined;
  await open?.close();
}

/** The pictures that the layouts need now. Tests run through the source server already. */
export async function currentLayoutPictures() {
  const module = process.env.VITEST
    ? await import('./layouts')
    : ((await (await source()).ssrLoadModule('/local/layouts.ts')) as typeof import('./layouts'));
  return module.layoutPictures();
}
