import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Accounts } from './Accounts';
import { Content } from './Content';
import { features } from './features';
import { GameServer } from './GameServer';
import { LoginServer } from './LoginServer';
import { builtPages, noPages, type Pages, sourcePages } from './pages';
import { closeSource } from './source';

export interface WorldOptions {
  /** The first that may be taken; the next free one is. Default: any. */
  port?: number;
  /** What "/" serves: the source, transformed on the way; a folder with a build; or, by default, nothing. */
  page?: 'source' | { folder: string };
}

export interface World {
  /** Without a slash at the end. */
  readonly address: string;
  readonly content: Content;
  readonly game: GameServer;
  close(): Promise<void>;
}

/** Pages of other hosts may ask too, such as a release that is tried against this world. */
const FOR_ALL = { 'access-control-allow-origin': '*' };

async function pagesFor(page: WorldOptions['page'], server: Server): Promise<Pages> {
  if (page === 'source') return sourcePages(server);
  return page ? builtPages(page.folder) : noPages;
}

/** Listens on this machine only, on the port or the next one that is free. */
async function listen(server: Server, port: number): Promise<void> {
  server.listen(port, 'localhost');
  try {
    await once(server, 'listening');
  } catch (fault) {
    if ((fault as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw fault;
    await listen(server, port + 1);
  }
}

/** Starts everything that a deployment has round the client, in this process. */
export async function startWorld({ port = 0, page }: WorldOptions = {}): Promise<World> {
  const content = new Content(features);
  const accounts = new Accounts();
  const login = new LoginServer(accounts);
  const server = createServer((request, response) => void answer(request, response));
  const game = new GameServer(server, features, accounts);
  const pages = await pagesFor(page, server);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    try {
      const url = new URL(request.url!, `http://${request.headers.host}`);
      const reply = login.answer(url);
      if (reply) return void response.writeHead(reply.status, FOR_ALL).end(reply.text);
      const file = await content.file(decodeURIComponent(url.pathname.slice(1)));
      if (!file) return pages(request, response);
      response.writeHead(200, { 'content-type': file.type, ...FOR_ALL }).end(file.bytes);
    } catch (fault) {
      console.error(`${request.url!.split('?')[0]}: ${fault instanceof Error ? fault.message : fault}`);
      response.writeHead(500).end();
    }
  }

  await listen(server, port);
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const close = async () => {
    game.close();
    server.closeAllConnections();
    await new Promise(resolve => server.close(resolve));
    await closeSource();
  };
  return { address, content, game, close };
}
