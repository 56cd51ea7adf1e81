import type { Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { MessageName } from '#proto';
import { commandNames } from '#tables/Cmd';
import type { Accounts } from './Accounts';
import type { Answers, Feature, RequestName } from './Feature';
import { Link } from './Link';
import { Player } from './Player';
import { wholeProtocol } from './protocol';

/** Where the game server listens, on the host and port of everything else. */
export const GAME_PATH = '/game';

const names = commandNames();
const WITHOUT_ROLE: ReadonlySet<string> = new Set<RequestName>(['Login_S', 'Create_S', 'Reload_S', 'Idle_S']);
const OUT_OF_TURN = 4000;
const UNREADABLE = 4001;

type Answer = (player: Player, request: object) => void;

/** Speaks the game protocol with the clients. What it answers is the features' business. */
export class GameServer {
  readonly players: ReadonlySet<Player>;
  readonly link: Link;
  /** Hears what the features forgot or got wrong. */
  onFault: (text: string) => void = console.error;
  readonly #players = new Set<Player>();
  readonly protocol = wholeProtocol();
  readonly #answers = new Map<string, Answer[]>();
  readonly #sockets = new WebSocketServer({ noServer: true });
  /** Who asked for a connection while the server was silent. */
  readonly #unheard: Duplex[] = [];

  constructor(
    server: Server,
    private readonly features: readonly Feature[],
    readonly accounts: Accounts,
  ) {
    this.players = this.#players;
    this.link = new Link(this.#players);
    for (const { answers = {} } of features) this.#take(answers);
    server.on('upgrade', (request, socket, head) => {
      if (!request.url?.startsWith(GAME_PATH)) return;
      if (this.link.silent) return void this.#unheard.push(socket);
      this.#sockets.handleUpgrade(request, socket, head, client => this.#welcome(client));
    });
  }

  close(): void {
    this.link.drop();
    for (const socket of this.#unheard) socket.destroy();
    this.#sockets.close();
  }

  /** The rows of a table, whichever features have brought them. */
  rows<Row extends object>(table: string): Row[] {
    return this.features.flatMap(({ tables }) => (tables?.[table] ?? []) as Row[]);
  }

  #take(answers: Answers): void {
    for (const [name, answer] of Object.entries(answers)) {
      this.#answers.set(name, [...(this.#answers.get(name) ?? []), answer as Answer]);
    }
  }

  #welcome(socket: WebSocket): void {
    const player = new Player(this, socket);
    this.#players.add(player);
    let received = 0;
    socket.on('message', (frame: Buffer) => {
      if (this.link.silent) return;
      try {
        const { cmd, data, v } = this.protocol.message('MsgBuf').decode(frame);
        if (Number(v) === ++received) this.#answer(player, names[cmd] ?? `${cmd}`, data);
        else socket.close(OUT_OF_TURN, `message ${v} in place of ${received}`);
      } catch (fault) {
        console.error('A message cannot be read:', fault);
        socket.close(UNREADABLE);
      }
    });
    socket.on('error', () => {});
    socket.on('close', () => this.#players.delete(player));
  }

  #answer(player: Player, name: string, data: Uint8Array): void {
    const answers = this.#answersFor(player, name);
    if (!answers) return;
    const request = this.protocol.message(name as MessageName).decode(data);
    this.link.onRequest?.(name, request, player);
    try {
      for (const answer of answers) answer(player, request);
    } catch (fault) {
      this.onFault(`The answer to ${name} throws: ${(fault as Error).stack}`);
    }
    if (name === 'EnterScene_S') this.#greet(player);
  }

  #answersFor(player: Player, name: string): readonly Answer[] | undefined {
    const answers = this.#answers.get(name);
    if (answers && (player.loggedIn || WITHOUT_ROLE.has(name))) return answers;
    if (answers) this.onFault(`${name} came before the login.`);
    else this.onFault(`Nobody answers ${name}: add it to the answers of the feature in local/features.`);
    return undefined;
  }

  /** A client has no ear for its features until its role enters the scene. */
  #greet(player: Player): void {
    if (player.greeted) return;
    player.greeted = true;
    for (const feature of this.features) feature.greet?.(player);
  }
}
