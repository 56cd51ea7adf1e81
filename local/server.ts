// Features take names and numbers from the client, whose files may bring the engine with them.
import '#engine/headless/navigator';
import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { Accounts } from './Accounts';
import { Content } from './Content';
import { checkClashes } from './clashes';
import { mainScreenContent } from './content/mainScreen';
import type { Feature } from './Feature';
import { featuresByName } from './features';
import { GameServer } from './GameServer';
import { keepingOf } from './keeping';
import { LoginServer } from './LoginServer';
import { LongData, longPurses } from './longData';
import { builtPages, noPages, type Pages, sourcePages } from './pages';
import { PAY_PATH, takePayment } from './purchases';
import { situationReply } from './situationReply';
import { closeSource } from './source';
import { Troubles } from './Troubles';

export interface WorldOptions {
  /** The first that may be taken; the next free one is. Default: any. */
  port?: number;
  /** What "/" serves: the source, transformed on the way; a folder with a build; or, by default, nothing. */
  page?: 'source' | { folder: string };
  /** The real time, in ms. Default: the machine's. */
  now?: () => number;
  /** The way in which texts, lists, names and purses are as long as real servers may send them: see `longData.ts`. */
  long?: string;
  /** Further features, by name, for a test of the world itself. */
  features?: Readonly<Record<string, Feature>>;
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

/** What a request asks for, or nothing when it cannot be read. */
function addressOf(request: IncomingMessage): { url: URL; path: string } | undefined {
  try {
    const url = new URL(request.url!, `http://${request.headers.host}`);
    return { url, path: decodeURIComponent(url.pathname.slice(1)) };
  } catch {
    return undefined;
  }
}

async function paymentReply(game: GameServer, request: IncomingMessage): Promise<{ status: number; text: string }> {
  const order = Object.fromEntries(new URLSearchParams(await text(request)));
  return { status: 200, text: JSON.stringify(takePayment(game, order)) };
}

function gather(named: Readonly<Record<string, Feature>>): Feature[] {
  checkClashes(named);
  const features = Object.values(named);
  return [...features, mainScreenContent(features)];
}

/** Starts everything that a deployment has round the client, in this process. */
export async function startWorld(options: WorldOptions = {}): Promise<World> {
  const { port = 0, page, now = Date.now, long } = options;
  const features = gather({ ...featuresByName, ...options.features });
  const accounts = new Accounts(now);
  const server = createServer((request, response) => void answer(request, response));
  const game = new GameServer(server, features, accounts, now);
  const longData = long === undefined ? undefined : new LongData(long, game);
  const content = new Content(features, longData && (tables => longData.tables(tables)));
  if (longData) {
    game.link.reword = answer => longData.answer(answer);
    game.situations.always.push(longPurses);
  }
  const login = new LoginServer(accounts, game.situations);
  const pages = await pagesFor(page, server);
  const troubles = new Troubles();

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const asked = addressOf(request);
    if (!asked) return void response.writeHead(400).end();
    try {
      const ordered = troubles.order(asked.url);
      if (ordered !== undefined) return void response.writeHead(200, FOR_ALL).end(ordered);
      const reply =
        (await troubles.meet(asked.path)) ??
        (asked.url.pathname === PAY_PATH
          ? await paymentReply(game, request)
          : (login.answer(asked.url) ?? situationReply(game.situations, asked.url)));
      if (reply) return void response.writeHead(reply.status, FOR_ALL).end(reply.text);
      const file = await content.file(asked.path);
      if (!file) return await pages(request, response);
      response.writeHead(200, { 'content-type': file.type, ...keepingOf(asked.url), ...FOR_ALL }).end(file.bytes);
    } catch (fault) {
      console.error(`${request.url!.split('?')[0]}: ${fault instanceof Error ? fault.message : fault}`);
      if (!response.headersSent) response.writeHead(500);
      response.end();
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
