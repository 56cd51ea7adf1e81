import type { WebSocket } from 'ws';
import type { MessageName, Messages, Part } from '#proto';
import { Cmd } from '#tables/Cmd';
import type { GameServer } from './GameServer';
import type { Role } from './Role';
import type { Store } from './Store';

/** Messages that travel under a number of their own. */
export type CommandName = MessageName & keyof typeof Cmd;

/** A client on its connection, and the role that it plays once it has logged in. */
export class Player {
  #role?: Role;
  /** Its features have told what nobody asks for. */
  greeted = false;

  constructor(
    readonly server: GameServer,
    private readonly socket: WebSocket,
  ) {}

  get loggedIn(): boolean {
    return this.#role !== undefined;
  }

  get role(): Role {
    if (!this.#role) throw new Error('The player has not logged in');
    return this.#role;
  }
  set role(role: Role) {
    this.#role = role;
  }

  /** What the world remembers of this role: `player.store.part('mail', () => [...samples])`. */
  get store(): Store {
    return this.role.store;
  }

  send<Name extends CommandName>(name: Name, fields = {} as Part<Messages[Name]>): void {
    const data = this.server.protocol.message(name).encode(fields);
    this.sendRaw(this.server.protocol.message('MsgBuf').encode({ cmd: Cmd[name], data }));
  }

  /** Answers a request that cannot be met. The client shows why. */
  refuse(message: string): void {
    this.send('Exception_C', { code: 1, message });
  }

  sendRaw(bytes: Uint8Array): void {
    const { link } = this.server;
    const frame = bytes.slice();
    const send = () => link.silent || this.socket.send(frame);
    if (link.delay) setTimeout(send, link.delay);
    else send();
  }

  /** Ends the connection as a lost network does. */
  cut(): void {
    this.socket.terminate();
  }
}
