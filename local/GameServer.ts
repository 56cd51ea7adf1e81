import type { Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { MessageName } from '#proto';
import { commandNames } from '#tables/Cmd';
import type { Accounts } from './Accounts';
import type { Feature, RequestName } from './Feature';
import type { Kinds } from './Kinds';
import { Link } from './Link';
import { type ClientSocket, Player } from './Player';
import { wholeProtocol } from './protocol';
import { Refusal } from './Refusal';
import { Situations } from './Situations';

/** Where the game server listens, on the host and port of everything else. */
export const GAME_PATH = '/game';

const names = commandNames();
const WITHOUT_ROLE: ReadonlySet<string> = new Set<RequestName>(['Login_S', 'Create_S', 'Reload_S', 'Idle_S']);
const OUT_OF_TURN = 4000;
const UNREADABLE = 4001;
const TICK_MS = 50;

type Answer = (player: Player, request: object) => void;

/** Speaks the game protocol with the clients. What it answers is the features' business. */
export class GameServer {
  readonly players: ReadonlySet<Player>;
  readonly link: Link;
  readonly situations: Situations;
  readonly protocol = wholeProtocol();
  /** Hears of the mistakes of whoever wrote a feature: a request that nobody answers, an answer that throws. */
  onFault = (message: string): void => console.error(message);

  readonly #players = new Set<Player>();
  readonly #answers: ReadonlyMap<string, Answer>;
  /** Each is told once. */
  readonly #faults = new Set<string>();
  readonly #sockets = new WebSocketServer({ noServer: true });
  /** Who asked for a connection while the server was silent. */
  readonly #unheard: Duplex[] = [];
  readonly #ticker = setInterval(() => this.tick(), TICK_MS).unref();

  /** Made-up players talk without being asked. Tests switch that off. */
  isLively = true;

  /** `now` is the real time; features go by their player's clock. */
  constructor(
    server: Server,
    readonly features: readonly Feature[],
    readonly accounts: Accounts,
    readonly now: () => number,
  ) {
    this.players = this.#players;
    this.link = new Link(this.#players);
    this.situations = new Situations(features);
    this.#answers = new Map(features.flatMap(({ answers = {} }) => Object.entries(answers) as [string, Answer][]));
    server.on('upgrade', (request, socket, head) => {
      socket.on('error', () => {});
      if (!request.url?.startsWith(GAME_PATH)) {
        // Pages from the source reload over a socket of their own.
        if (!request.headers['sec-websocket-protocol']?.startsWith('vite-')) socket.destroy();
      } else if (this.link.silent) this.#unheard.push(socket);
      else this.#sockets.handleUpgrade(request, socket, head, client => this.welcome(client));
    });
  }

  close(): void {
    clearInterval(this.#ticker);
    this.link.drop();
    for (const socket of this.#unheard) socket.destroy();
    this.#sockets.close();
  }

  /** The rows of a table, whichever features have brought them. */
  rows<Row extends object>(table: string): Row[] {
    return this.features.flatMap(({ tables }) => (tables?.[table] ?? []) as Row[]);
  }

  /** A table by kind, whichever features have filled it. */
  kinds<Table extends keyof Kinds>(table: Table): Map<number, Kinds[Table]> {
    const entries = this.features.flatMap(feature => Object.entries(feature[table] ?? {}));
    return new Map(entries.map(([kind, entry]) => [Number(kind), entry as Kinds[Table]]));
  }

  /** Does for every player what the time has brought. */
  tick(): void {
    for (const player of this.#players) player.tick();
  }

  /** Runs a feature's code. A refusal goes to the player, if he can hear it; anything else that it throws is a fault. */
  attempt(player: Player, what: string, run: () => void): void {
    try {
      run();
    } catch (thrown) {
      if (thrown instanceof Refusal && !player.isMuted)
        player.send('Exception_C', { code: 1, message: thrown.message });
      else this.#fault(`${what} throws: ${thrown instanceof Error ? thrown.stack : thrown}`);
    }
  }

  /** Takes a client that has connected. */
  welcome(socket: ClientSocket): void {
    const player = new Player(this, socket);
    this.#players.add(player);
    let received = 0;
    socket.on('message', (frame: Buffer) => {
      if (this.link.silent) return;
      try {
        const { cmd, data, v } = this.protocol.message('MsgBuf').decode(frame);
        if (Number(v) === ++received) this.#receive(player, names[cmd] ?? `${cmd}`, data);
        else socket.close(OUT_OF_TURN, `message ${Number(v)} in place of ${received}`);
      } catch (fault) {
        console.error('A message cannot be read:', fault);
        socket.close(UNREADABLE);
      }
    });
    socket.on('error', () => {});
    socket.on('close', () => this.#players.delete(player));
  }

  #fault(message: string): void {
    if (this.#faults.has(message)) return;
    this.#faults.add(message);
    this.onFault(message);
  }

  #receive(player: Player, name: string, data: Uint8Array): void {
    const answer = this.#answers.get(name);
    if (!answer)
      return void this.#fault(`Nobody answers ${name}: add it to the answers of the feature in local/features.`);
    const request = this.protocol.message(name as MessageName).decode(data);
    player.heardFrom();
    player.tick();
    this.attempt(player, `The answer to ${name}`, () => {
      if (!player.loggedIn && !WITHOUT_ROLE.has(name)) player.refuse('请先登录');
      this.link.onRequest?.(name, request, player);
      answer(player, request);
      if (!WITHOUT_ROLE.has(name)) player.deeds.add(name as RequestName);
      if (name === 'EnterScene_S') player.greet();
    });
    player.refresh();
  }
}
