import { readFile } from 'node:fs/promises';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { join, normalize } from 'node:path';
import { contentType } from './contentType';
import { keepingOf } from './keeping';
import { serveStandIn } from './miniGame/serveStandIn';
import { withPortal } from './portal';
import { source } from './source';

export type Pages = (request: IncomingMessage, response: ServerResponse) => void | Promise<void>;

export const noPages: Pages = (_request, response) => void response.writeHead(404).end();

/** Pages from the source, each file transformed when the browser asks for it. */
export async function sourcePages(server: Server): Promise<Pages> {
  const vite = await source(server);
  return (request, response) => vite.middlewares(request, response);
}

/** Pages and scripts from a folder with a build, and a platform for the mini-game in it. */
export function builtPages(folder: string): Pages {
  return async (request, response) => {
    const url = new URL(request.url!, 'http://local');
    const path = normalize(decodeURIComponent(url.pathname));
    if (await serveStandIn(path, response)) return;
    const file = join(folder, path.endsWith('/') ? `${path}index.html` : path);
    try {
      const bytes = await readFile(file);
      response
        .writeHead(200, { 'content-type': contentType(file), ...keepingOf(url), 'access-control-allow-origin': '*' })
        .end(file.endsWith('.html') ? withPortal(path.replace(/\/$/, '/index.html'), `${bytes}`) : bytes);
    } catch {
      response.writeHead(404).end();
    }
  };
}
